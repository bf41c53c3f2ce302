/*
 * Follows heroes through the collection screen, from experience and training to the level cap,
 * then opens the list with all heroes owned. The first account gives its three leading heroes
 * different states, and the walk visits them in that order, reaching the second and third through
 * avatar1 and avatar2.
 */
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import type { Route } from "../play/tour/route";

const BESIDE_POPUPS = { x: 200, y: 300 };

export const routes: Route[] = [
  {
    name: "raising heroes",
    account: {
      act: 2,
      level: 12,
      heroLevel: 9,
      consumables: 12,
      // Roles go by position in the player's hero list, so the avatar taps in the walk depend on
      // this order. The third hero is set to level 15, over the account's heroLevel of 9.
      edit({ heroes: [gaining, ready, capped] }) {
        gaining!.exp = 2500;
        ready!.exp = 1_000_000;
        capped!.level = 15;
      },
    },
    async walk(visitor, stop) {
      Navigator.showHeroesCollection();
      await visitor.isOn("HeroesCollectionScene");
      await stop("gaining");
      await visitor.tap("ability_btn");
      await stop("ability");
      await visitor.tap(BESIDE_POPUPS);
      await visitor.tap("exp_sphere_block");
      await visitor.tap("btn_plus");
      await stop("orbs");
      await visitor.tap("btn_close");
      await visitor.tap("avatar1");
      await stop("ready");
      await visitor.tap("btn_train");
      await visitor.passTime(15_000);
      await stop("training");
      await visitor.tap("avatar2");
      await visitor.tap("lvl_cap_block");
      await stop("level_cap");
      await visitor.tap(BESIDE_POPUPS);
      await visitor.tap("lock");
      await stop("locked");
    },
  },
  {
    name: "raising all twenty-four",
    account: { heroes: "all", level: 30, heroLevel: 25 },
    async walk(visitor, stop) {
      // Picks the active hero by place in the list, well past the first ones.
      const activeHeroId = game.Profile.getHeroes().getByIndex(13)!.heroId;
      Navigator.showHeroesCollection({ activeHeroId });
      await visitor.isOn("HeroesCollectionScene");
      await stop("full_list");
      await visitor.tap("exp_sphere_block");
      await stop("no_orbs");
    },
  },
];
