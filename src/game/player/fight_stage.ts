// What the played objects need of the scenes they play on.

import type { Widget } from "#engine/ui/widget";
import type { Mission } from "#game_core/campaign/mission";
import type { Calculator } from "#game_core/fight/calculator";
import type { CommandArguments } from "#game_core/fight/commands_queue";
import type { Ability } from "#game_core/fight/composite/ability";
import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import type { Point } from "#platform/geometry";
import type { Scene } from "#platform/nodes/scene";
import type { SceneNode } from "#platform/nodes/scene_node";
import type { UnitObject } from "./objects/unit_object";

/** Holds the units' nodes, and the effects that the fight puts among them. */
export interface UnitsRoot extends SceneNode {
  addUnit(unit: UnitObject): void;
  /** Disposes of the unit's node and takes it off; nothing when the unit is not there. */
  removeUnit(unit: UnitObject): void;
}

/** Enough to show units: the walk between two fights offers no more. */
export interface UnitStage extends Scene {
  getGameObjectsRootNode(): UnitsRoot;
}

/** A text shown to the player: what `LocalizedString` and `RawString` make. */
export interface ShownText {
  toString(): string;
}

export type FightResult = CommandArguments["victory"];

/** The fight's own scene. */
export interface FightStage extends UnitStage {
  readonly calculator: Calculator;
  readonly __abilities: readonly { startCooldown(seconds: number): void }[];
  readonly __consumables: readonly {
    getConsumableId(): string | null | undefined;
    setUsed(): void;
  }[];
  /** Background and units together: what shakes in a heavy impact. */
  getGameObjectsLayer(): SceneNode;
  getRootWidget(): Widget | undefined;
  /** Counts: every true needs its false. */
  setPause(paused: boolean): void;
  /** While true, standing still counts as no failure. */
  setStatePause(paused: boolean): void;
  isPauseMenuActive(): boolean;
  showErrorModal(): void;
  showDamage(position: Point, text: ShownText, style: string): void;
  showAbilityName(name: ShownText): void;
  /** Nothing shows the slot dead and locked. */
  setAbilityToSlot(abilities: readonly Ability[] | undefined, index: number): void;
  setConsumableToSlot(index: number, consumable: ConsumableDescription, count: number): void;
  enableAbility(partyId: number, index: number, enabled: boolean): void;
  /** What the unit in that slot was to cast is not cast. */
  takeBackAbility(partyId: number, index: number): void;
  updateRage(partyId: number, value: number, max: number): void;
  /** The mission that was started last; undefined before the first. */
  getCampaignMission(): Mission | undefined;
  /** Introduces a mob that the player has not met, and at the end notifies its `mobAnnounced`. */
  announceMob(unit: UnitObject): void;
  /** Calls `onEnd` at once when there is no such dialogue. */
  runDialogue(dialogueId: string, onEnd: () => void): void;
  onVictory(result: FightResult): void;
  onDefeat(result: FightResult): void;
}
