import type { Unit } from "./unit";

/** A blow on its way to a unit. */
export interface Hit {
  attacker: Unit | undefined;
  /** Name of a `DamageType`. */
  damageType: string;
  /** Picks the sound of the hit; "default" when not given. */
  weaponType?: string | undefined;
  damage: number;
  /** 2 for a critical hit, else 1. */
  critical: number;
  /** True for all damage but that of auto-attacks. */
  ability: boolean;
  dodged: boolean;
}

/** The blow of an ability, effect or behaviour: never critical, never dodged. */
export function abilityHit(attacker: Unit | undefined, damageType: string, damage: number): Hit {
  return { attacker, damageType, damage, critical: 1, ability: true, dodged: false };
}
