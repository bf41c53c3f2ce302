// A visitor who plays missions by their preview, and their fights to the end: a new player at any mission each time.
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { CONSUMABLES } from "#game_core/balance/consumables";
import { HEROES } from "#game_core/balance/heroes";
import { ACTS } from "#pack/data/campaign/acts";
import { layOut } from "#pack/data/campaign/map";
import { platform } from "#platform/platform";
import type { Account } from "../play/account";
import { openPreview } from "../play/missions";
import { Brawl, type Surroundings } from "./brawl";
import type { Chance } from "./chance";

/** But the very first, which has no preview. */
const MISSIONS = ACTS.flatMap(layOut)
  .flatMap(({ uid, row }) => (row && "fights" in row ? uid : []))
  .slice(1);
const RUNES = Object.entries(CONSUMABLES).flatMap(([id, { class: kind }]) =>
  kind === "SphereExp" ? [] : id,
);
const HERO_IDS = Object.keys(HEROES).map((name) => `${name}_base`);
/** Of the account: opens all slots, too. */
const LEVEL_OF_ALL_RUNES = 20;
/** What the mission's result and the way to its next fight are tapped through by. */
const NEXT_FIGHT = "btn_fight";

export class Campaigner {
  /** Begun, to be played to their end. */
  fights = 0;

  constructor(private readonly around: Surroundings) {}

  /** To its result, or to the first fight that is lost. */
  async playMission(): Promise<void> {
    const { visitor, chance, note } = this.around;
    const uid = chance.oneOf(MISSIONS)!;
    note(`a new player comes to ${uid}`);
    // On a phone the question would lie over the map.
    visitor.tab.storage.setItem("rate_us.shown", "1");
    await visitor.begin(accountAt(uid, chance));
    await openPreview(visitor, uid);
    // One of the heroes drawn may be the enemy here.
    if (!visitor.shows(NEXT_FIGHT)) return;
    do {
      await visitor.tap(NEXT_FIGHT);
      await visitor.pressOn(isFighting, "No fight came");
      const scene = platform.director.getRunningScene() as FightScene;
      this.fights += 1;
      await new Brawl(scene, this.around).play();
      const isOver = () =>
        visitor.shows(NEXT_FIGHT) || platform.director.getRunningScene() !== scene;
      await visitor.pressOn(isOver, "Nothing follows the fight");
      await visitor.settle();
    } while (visitor.shows(NEXT_FIGHT));
  }
}

const isFighting = () => {
  const scene = platform.director.getRunningScene();
  return scene instanceof FightScene && scene.state === FightScene.StateFight;
};

/** With the story's heroes or any others, and with runes in all slots. */
function accountAt(uid: string, chance: Chance): Account {
  const team = chance.happens(0.7) ? drawThree(HERO_IDS, chance) : undefined;
  return {
    at: uid,
    level: LEVEL_OF_ALL_RUNES,
    consumables: 3,
    heroes: team ?? [],
    edit(player) {
      player.equippedConsumables = drawThree(RUNES, chance);
      player.team = team ?? player.team;
    },
  };
}

function drawThree(ids: readonly string[], chance: Chance): string[] {
  const drawn = new Set<string>();
  while (drawn.size < 3) drawn.add(chance.oneOf(ids)!);
  return [...drawn];
}
