// Ways into any fight of the campaign without its mission, for journeys and tours.
import { TeamMember } from "#game/client/fight/team_member";
import { makeFightSceneConstructionInfo } from "#game/client/meta/fight/make_fight";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import type { UnitObject } from "#game/player/objects/unit_object";
import type { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { findFight } from "#game/scenes/fight/testing/open_fight";
import { MaxRage, PartyLeft, PartyRight } from "#game_core/fight/fight_constants";
import type { Account } from "./account";
import type { Visitor } from "./visitor";

export interface StagedFight {
  uid: string;
  /** By slot. */
  heroes: readonly string[];
}

/** Has seen every act. */
export const VETERAN: Account = { act: 8, heroes: "all" };

/** The widest at the edge, the tallest in front, the longest gun in the middle. */
const BULKY = ["zerethan_base", "korvald_base", "wenna_base"];

export const BOSS_FIGHTS = {
  fibbet: { uid: "arc01_step016_point002_fight03", heroes: BULKY },
  oskelt: { uid: "arc02_step011_point001_fight02", heroes: BULKY },
  vakrin: { uid: "arc03_step004_point003_fight03", heroes: BULKY },
  grausel: { uid: "arc03_step010_point003_fight01", heroes: BULKY },
  quor: { uid: "arc04_step010_point003_fight02", heroes: BULKY },
  foremother: { uid: "arc05_step009_point001_fight01", heroes: BULKY },
  general: { uid: "arc06_step010_point001_fight03", heroes: BULKY },
} satisfies Record<string, StagedFight>;

/** Against dark doubles, with heroes who all leave effects. */
export const FULL_FIGHT: StagedFight = {
  uid: "arc07_step001_point006_fight02",
  heroes: ["galdemar_base", "brannoc_base", "tamsel_base"],
};

/** Those who stand on the field, the heroes first. */
export function unitsOf(scene: FightScene): UnitObject[] {
  const units = scene.player.selectCharacters((unit) => unit?.hasModel() === true);
  return [...new Set(units.flatMap((unit) => unit ?? []))];
}

/** What the navigator starts it from; the heroes are given the enemies' level. */
export function makeFight({ uid, heroes }: StagedFight) {
  const info = makeFightSceneConstructionInfo(findFight(uid));
  const { level } = info.__enemiesTeamMembers[0]!;
  for (const hero of game.Profile.getHeroes().getAll()) hero.levelId = level;
  info.__playerTeamMembers = heroes.map((id) => new TeamMember(id, level, 0, false, ""));
  return info;
}

/** Returns once the first enemies have come and everybody stands in his place. */
export async function openFight(visitor: Visitor, fight: StagedFight): Promise<FightScene> {
  Navigator.startFight(makeFight(fight));
  await visitor.settle();
  const scene = await visitor.enterFight();
  await untilAllStand(visitor, scene);
  return scene;
}

const isAtRest = (unit: UnitObject) => !unit.isBusy() && unit.getCurrentAnimState() !== "hit";

async function untilAllStand(visitor: Visitor, scene: FightScene): Promise<void> {
  const isReady = () => {
    const units = unitsOf(scene);
    const hasEnemies = units.some(({ partyId }) => partyId === PartyRight);
    const hasBegun = scene.calculator.scale.get_position() > 0;
    return hasEnemies && hasBegun && units.every(isAtRest);
  };
  for (;;) {
    await visitor.until(() => visitor.shows("skip_dialog_button") || isReady(), "Nobody stands");
    if (!visitor.shows("skip_dialog_button")) return;
    await visitor.skipStory();
  }
}

/** At the first target, with rage given for it; returns as it lands. `whileAiming` runs under the marks. */
export async function castAbility(
  visitor: Visitor,
  scene: FightScene,
  slot: number,
  whileAiming?: () => Promise<void>,
): Promise<void> {
  scene.calculator.field.left.addRage(MaxRage);
  scene.updateRage(PartyLeft, MaxRage, MaxRage);
  await visitor.tap(`btn_ability_${slot + 1}`);
  const selection = await visitor.until(() => scene.getSelectTargetWorkflow(), "Nothing to aim at");
  await whileAiming?.();
  let hasLanded = false;
  scene.player.getSlot(PartyLeft, slot).character?.abilityUsed.connect(() => {
    hasLanded = true;
  });
  const { x, y } = selection.getTargets()[0]!.getPosition();
  await visitor.tap({ x, y: scene.height - y });
  await visitor.until(() => hasLanded, "The ability does not land");
}
