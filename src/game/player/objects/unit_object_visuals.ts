// How one unit attacks, moves and stands: a copy of what the catalogue says about its kind.
import { Dictionary } from "#game_core/fight/dictionary";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Character } from "#game_core/model/units/character";
import type { Mob } from "#game_core/model/units/mob";
import { MobState } from "#game_core/model/units/mob_state";
import type { VisualMap } from "#game_core/model/units/visual_map";
import { game } from "../../globals";

export type UnitState = MobState | PlayerHero;

export interface AttackVisuals {
  projectiles?: Dictionary;
  flare?: Dictionary;
  muzzle?: Dictionary;
  /** Shown on whoever is hit. */
  target?: Dictionary;
  /** `template` names the attack builder. */
  ranged?: Dictionary;
  melee?: Dictionary;
  /** `attack_speed` and `ability_speed` */
  unit?: Dictionary;
}

export interface UnitVisuals {
  attack: AttackVisuals;
  /** `anim_speed` holds the speeds of idle, hit and death. */
  unit?: Dictionary;
  transferTemplate?: string;
  /** Where it always faces: 1 right, -1 left; absent: as its slot says. */
  direcion?: number;
  /** Gap in px that it keeps to a target it strikes; the model set-up fills it in when absent. */
  width?: number;
}

/** The catalogue's record of the unit: a mob, or the variant of a hero. */
export function describeUnit(state: UnitState): Mob | Character {
  if (state instanceof MobState) {
    const mob = game.MobDatabase.getMob(state.getMobId());
    if (!mob) throw new Error(`No mob "${state.getMobId()}" in the mob database`);
    return mob;
  }
  const character = game.CharactersDatabase.getHero(state.getHeroId())?.getCharacter(
    state.getCharacterId(),
  );
  if (!character) throw new Error(`No hero "${state.getHeroId()}" in the hero database`);
  return character;
}

export class UnitObjectVisuals {
  readonly __visuals: UnitVisuals = { attack: {} };
  readonly __projectiles: Dictionary | undefined;

  constructor(state: UnitState) {
    const configured = describeUnit(state).visuals;
    if (!configured) return;
    const visuals = this.__visuals;
    const { attack } = configured;
    for (const part of ATTACK_PARTS) {
      const map: VisualMap | undefined = attack[part];
      if (map) visuals.attack[part] = Dictionary.fromMap(map);
    }
    if (configured.unit) visuals.unit = Dictionary.fromMap(configured.unit);
    // Heroes always jump in, unless the fight says otherwise.
    if (state instanceof MobState) visuals.transferTemplate = configured.transferTemplate;
    if (configured.direction !== undefined) visuals.direcion = configured.direction;
    if (configured.width !== undefined) visuals.width = configured.width;
    this.__projectiles = visuals.attack.projectiles;
  }

  apply(unit: { visuals: UnitVisuals; projectiles: Dictionary | undefined }): void {
    unit.visuals = this.__visuals;
    unit.projectiles = this.__projectiles;
  }
}

const ATTACK_PARTS = [
  "projectiles",
  "flare",
  "muzzle",
  "target",
  "ranged",
  "melee",
  "unit",
] as const satisfies readonly (keyof AttackVisuals)[];
