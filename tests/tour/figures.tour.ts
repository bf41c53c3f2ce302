/*
 * Walks a visitor through screens where heroes and enemies are drawn large: team replacement,
 * level-up, unlock notice, enemy card, mission result, a podium line-up and a grid of hero boxes.
 * Most are opened through Navigator, while the line-up and the grid are put together here on a
 * bare scene from openStage. Game state is changed in memory just before the screen that shows it,
 * so the order of the steps matters.
 */
import { Widget } from "#engine/ui/widget";
import { PLAIN_PODIUM } from "#game/client/ui/heroes/character_node";
import { HeroFigure } from "#game/client/ui/heroes/hero_figure";
import { TextureFlatColorEffect } from "#game/client/ui/render_targets/texture_flat_color_effect";
import { Navigator } from "#game/core/navigation/navigator";
import { giveRoot } from "#game/core/navigation/root_of";
import { Scene } from "#game/core/navigation/scene";
import { game } from "#game/globals";
import { CharacterDescriptionModal } from "#game/modals/heroes/character_description_modal";
import { CharacterNodesController } from "#game/scenes/shared/character_node/character_nodes_controller";
import { platform } from "#platform/platform";
import type { Route } from "../play/tour/route";

/**
 * Takes the short name, so hero("cindra") looks up cindra_base. The non-null assertion checks
 * nothing at run time, so a misspelt name surfaces later, where the hero is used.
 */
const hero = (name: string) => game.PlayerEntity.getPlayerHeroById(`${name}_base`)!;

function openStage(): { scene: Scene; root: Widget } {
  const scene = new Scene();
  Scene.attachBackground(scene, "textures:ui/team_select/new/bg_center_team");
  platform.director.pushScene(scene);
  return { scene, root: giveRoot(scene, 1) };
}

export const routes: Route[] = [
  {
    name: "a hero is replaced and levels up",
    account: { act: 4, heroLevel: 11 },
    async walk(visitor, stop) {
      const team = game.Profile.getTeam();
      // This hero is put on the disabled list so that the tap on cindra_base below leads to the
      // forbidden state and not to a swap.
      const disabledHeroesUids = [hero("cindra").heroId];
      const playerHeroData = { playerHero: team[0], position: 0, disabledHeroesUids };
      Navigator.navigateToHeroSelection({ team, playerHeroData });
      await visitor.isOn("TeamReplaceScene");
      await stop("replacement");
      await visitor.tap("cindra_base");
      await stop("replacement_forbidden");
      Navigator.showModal(new game.classes.HeroesLevelUpModal("korvald_base"));
      await stop("level_up");
      await visitor.tap("ability_btn");
      await stop("level_up_ability");
    },
  },
  {
    name: "heroes and enemies in large",
    account: { act: 3, heroes: "all" },
    async walk(visitor, stop) {
      Navigator.showUnlockedHeroNotification(hero("solvane"));
      await visitor.isOn("HeroUnlockScene");
      await stop("new_hero");
      await visitor.tap("btn1");
      await stop("synergy");
      await visitor.tap({ x: 5, y: 5 });

      const mob = game.MobDatabase.getMob("daemon_small_range2h")!;
      Navigator.showModal(new CharacterDescriptionModal(mob, 7));
      await stop("enemy_card");
      await visitor.tap("btn_close");

      const team = ["korvald", "ombrin", "quor"].map(hero);
      team[0]!.exp = game.HeroLevelProgression.getExperience(team[0]!.levelId + 1);
      // Must come before initialTeamState is built, since that copies levelId: the second hero
      // enters the result already at the maximum level.
      team[1]!.levelId = game.UnlockFeatureInfoService.getHeroesMaxLevel();
      const initialTeamState = team.map(({ levelId }) => ({ level: levelId, exp: 0 }));
      // Agrees with the exp given to the first hero above, whose starting state has exp 0; the
      // other two earn nothing.
      const earnedTeamXp = [team[0]!.exp, 0, 0];
      const gains = {
        softCurrency: 1250,
        reputation: 40,
        shouldShowStars: true,
        earnedStars: 2,
        maxStars: 3,
      };
      Navigator.showMissionResult(
        { victory: true, team, initialTeamState, earnedTeamXp, ...gains },
        () => {},
      );
      await visitor.wait(5);
      await stop("result");

      const { scene, root } = openStage();
      const lineUp = new CharacterNodesController(scene, root);
      lineUp.addCharacters(["wenna", "pibbo", "dorren"].map(hero), PLAIN_PODIUM);
      lineUp.setReplaceCharacterButtons(true);
      lineUp.showPower();
      await visitor.rest();
      await visitor.tap("btn_edit");
      await stop("line_up");
    },
  },
  {
    name: "all heroes in their boxes",
    account: { heroes: "all" },
    async walk(_visitor, stop) {
      const { root } = openStage();
      const [width, height] = [root.getWidth() / 7, root.getHeight() / 4];
      const heroes = game.PlayerEntity.getPlayerHeroes();
      const looks = [
        ...heroes.map(() => ({ podium: PLAIN_PODIUM })),
        { effect: new TextureFlatColorEffect({ r: 0, g: 0, b: 0, a: 1 }) },
      ];
      // There is one more look than there are heroes, so the last index wraps round to hero 0,
      // drawn again in flat black. With 24 heroes that is index 24: 24 % 24 = 0, in column 3 of
      // row 3, counted from 0. Seven columns by four rows hold 28 boxes; more looks would run past
      // the root.
      looks.forEach((look, index) => {
        const box = new Widget(root);
        box.setSize(width - 8, height - 8);
        // The offset of 4 and the size cut by 8 leave 4 free on each side of a cell, so 8 between
        // neighbours.
        box.setOrigin((index % 7) * width + 4, Math.floor(index / 7) * height + 4);
        new HeroFigure(box).show(heroes[index % heroes.length]!, look);
      });
      await stop("all_heroes");
    },
  },
];
