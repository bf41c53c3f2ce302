// The tables through which names from the simulation and the catalogue reach the code that plays them.
// They are filled by fillFightTables (fill_fight_tables.ts); here is what an entry must offer.
import type { UnitPresentation } from "#game_core/fight/commands_queue";
import type { Dictionary } from "#game_core/fight/dictionary";
import type { TeamMember } from "#game_core/fight/team_member";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { MobState } from "#game_core/model/units/mob_state";
import type { Point } from "#platform/geometry";
import type { IAction } from "./actions/action";
import type { PlayerObject } from "./objects/player_object";
import type { UnitObject } from "./objects/unit_object";
import type { Player } from "./player";
import type { Skeleton } from "./skeleton";

/** A unit that an action is aimed at; `uid` tells which part of one that has several. */
export interface TargetUnit {
  unit: UnitObject;
  uid: string | undefined;
}

export interface IAttackActionBuilder {
  /** `animTriggerId` is a trigger of the animation controller, such as "on_attack". */
  build(
    attacker: UnitObject,
    target: UnitObject,
    damageHandler: (() => void) | undefined,
    animTriggerId: string,
  ): IAction;
}

export interface ITransferActionBuilder {
  /** Frees the unit at its end, then calls `onEnd`. `delay` is in seconds. */
  build(
    unit: UnitObject,
    delay: number,
    from: Point,
    to: Point,
    layer: number,
    onEnd: () => void,
  ): IAction;
}

/** Turns a unit, jumping it to another place or on the spot. */
export interface IDirectionActionBuilder {
  /** Frees the unit at its end, then calls `onEnd`. */
  build(
    unit: UnitObject,
    delay: number,
    from: Point,
    to: Point,
    layer: number,
    direction: number,
    onEnd: () => void,
  ): IAction;
}

export interface IAbilityActionBuilder {
  /** `visuals` is the "visuals" argument of "use_ability"; there is at least one target. */
  build(
    caster: UnitObject,
    targets: readonly TargetUnit[],
    visuals: Dictionary,
    abilityId: string,
    onStarted?: () => void,
  ): IAction;
}

export interface WeaponController {
  /** Once for each shot or blow of its slot. */
  onFire(): void;
}

export type WeaponControllerFactory = (
  weapon: Skeleton | undefined,
  soundId: string | null | undefined,
) => WeaponController;

export type UnitClass = new (
  objectId: string,
  state: MobState | PlayerHero,
  player: Player,
  partyId: number,
  teamMember: TeamMember,
) => UnitObject;

export type CustomObjectClass = new (
  objectId: string,
  player: Player,
  info: Dictionary | undefined,
) => PlayerObject;

export type AttackTemplate = "ranged" | "ranged_flamethrower" | "melee" | "oskelt_melee";
export type TransferTemplate =
  "transfer_move" | "transfer_anim" | "transfer_instantly" | "transfer_oskelt";
export type AbilityTemplate =
  | "attack_ranged"
  | "attack_ranged_aim"
  | "attack_melee"
  | "attack_thunderbolt"
  | "attack_orveil"
  | "attack_bombardment"
  | "attack_flamethrower"
  | "area"
  | "area_melee"
  | "area_solvane"
  | "attack"
  | "use"
  | "empty";
export type WeaponTemplate = "default" | "animatedMeleeWeapon" | "hero";

export interface FightTables {
  attacks: Record<AttackTemplate, IAttackActionBuilder>;
  transfer: Record<TransferTemplate, ITransferActionBuilder>;
  direction: Record<"change_dir", IDirectionActionBuilder>;
  abilities: Record<AbilityTemplate, IAbilityActionBuilder>;
  weapons: Record<WeaponTemplate, WeaponControllerFactory>;
  units: Record<UnitPresentation, UnitClass>;
  customObjects: Record<"HatchwayPlayerObject", CustomObjectClass>;
}

/** The names come from data, so a lookup may find nothing. */
type Entries<T extends keyof FightTables> = FightTables[T][keyof FightTables[T]];
type Lookup = { readonly [T in keyof FightTables]: Map<string, Entries<T>> };

export const fightTables: Lookup = {
  attacks: new Map(),
  transfer: new Map(),
  direction: new Map(),
  abilities: new Map(),
  weapons: new Map(),
  units: new Map(),
  customObjects: new Map(),
};

/** Later entries replace earlier ones of the same name. */
export function addToFightTables(
  tables: {
    readonly [T in keyof FightTables]?: Partial<FightTables[T]>;
  },
): void {
  for (const [table, entries] of Object.entries(tables)) {
    const held = fightTables[table as keyof FightTables] as Map<string, unknown>;
    for (const [name, entry] of Object.entries(entries)) held.set(name, entry);
  }
}
