// Asset ids, sizes and places that everything around a fight shares.
import { engine } from "#engine/globals";
import { units } from "#engine/units";
import { Target } from "#game_core/model/enums";
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import { PartyPositions } from "../../player/party_positions";

/** The height in px that fight pictures, particles and models are drawn for. */
const DRAWN_FOR_HEIGHT = 750;
/** Width to height of the narrowest screen on which six units at full size stand clear of each other. */
const ROOMY_ASPECT = 1.62;
const ARC_FIGHT_BUNDLES = Array.from({ length: 9 }, (_, arc) => `arcs_arc0${arc}_fight`);

type InParty = { readonly partyId: number | undefined } | null | undefined;

export class Utils {
  static getShadowResId(): string {
    return "fight:shadow.png";
  }

  static getAnimControllerResId(animationSetId: string): string {
    return `common:${animationSetId}`;
  }

  /** Undefined when no mounted bundle holds the hero's model. */
  static getHeroModelResId(resId: string): string | undefined {
    return findModel(`${resId}_sd`);
  }

  static getMobModelResId(resId: string): string {
    return findModel(resId) ?? `fight:${resId}`;
  }

  static getWeaponModelResId(resId: string): string {
    return `fight:weapons/${resId}`;
  }

  /** Multiplies the scale of everything shown in a fight. */
  static getScaleFactor(): number {
    return units.map("1vh") / DRAWN_FOR_HEIGHT;
  }

  /** Multiplies the size of the units on the field: 1 on a wide screen, less on a narrow one. */
  static getCrowdFactor(): number {
    return Math.min(1, units.map("1vw") / units.map("1vh") / ROOMY_ASPECT);
  }

  /** Of the first one that stands in a party; fractions of the scene's size. */
  static getPartyCenter(targets: readonly InParty[]): Point {
    const partyId = targets.find((target) => target?.partyId !== undefined)?.partyId;
    const slots = PartyPositions[partyId ?? -1];
    if (!slots) return { x: 0.5, y: 0.5 };
    const mean = (axis: "x" | "y") =>
      slots.reduce((sum, slot) => sum + slot[axis], 0) / slots.length;
    return { x: mean("x"), y: mean("y") };
  }

  static getPartyCenterInWorldSpace(targets: readonly InParty[]): Point {
    const { x, y } = Utils.getPartyCenter(targets);
    const { width, height } = platform.director.getRunningScene() ?? platform.view.getDesignSize();
    return { x: x * width, y: y * height };
  }

  static shuffle(list: unknown[]): void {
    for (let i = list.length; i > 0; i--) {
      const j = Math.floor(platform.random() * i);
      [list[i - 1], list[j]] = [list[j], list[i - 1]];
    }
  }

  static getRandomEncounterMissionUid(): string {
    return "random_encounter";
  }

  static isAreaOfEffTarget(target: Target): boolean {
    return target === Target.EnemyParty || target === Target.AllyParty;
  }

  static isPositiveTarget(target: Target): boolean {
    return target === Target.AllyHero || target === Target.AllyParty || target === Target.Self;
  }
}

function findModel(folder: string): string | undefined {
  return ARC_FIGHT_BUNDLES.map((bundle) => `${bundle}:${folder}`).find((id) =>
    engine.assets.getUrl(`${id}/skeleton.json`),
  );
}
