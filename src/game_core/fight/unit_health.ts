// Healing, and damage that passes the ability damage rule by: consumables, boss scripts, self-damage.
import type { Calculator } from "./calculator";
import { Dictionary } from "./dictionary";
import { abilityHit } from "./hit";
import { PopupText } from "./popup_text";
import type { Unit } from "./unit";
import type { ValueItem } from "./value";

export type MaybeUnits = readonly (Unit | undefined)[];

/**
 * When healing, the caster only appears in the trace; when damaging, it is the attacker of the
 * hit.
 */
export interface HealthChange {
  caster?: Unit | undefined;
  /** A visual record whose "target" entry plays on each unit. */
  visuals?: ReadonlyMap<string, ValueItem> | undefined;
}

export function healUnits(
  calc: Calculator,
  units: MaybeUnits,
  healPoints: number,
  { caster, visuals }: HealthChange = {},
): void {
  // Written as a negation so that NaN is turned away along with zero and negative amounts.
  if (!(healPoints > 0)) return;
  for (const unit of units) {
    if (!unit?.isInParty()) continue;
    const maxHealth = unit.getMaxHealth();
    // Capped at the maximum: at 95 of 100 a heal of 10 counts as 5, and the popup says +5.
    const health = Math.min(maxHealth, unit.health + healPoints);
    const healed = health - unit.health;
    unit.health = health;
    if (caster) calc.trace?.(`Unit (${caster.objectId}) healed (${unit.objectId}) : ${healed};`);
    calc.cmd.push(unit.objectId, "on_heal", { health_value: health / maxHealth });
    // Only the popup is rounded. A heal of 0.4 raises health and sends `on_heal`, but shows no
    // text.
    const shown = Math.round(healed);
    if (shown > 0) {
      PopupText.show(calc.cmd, unit.objectId, { isNum: true, text: `+${shown}`, style: "heal" });
    }
    playOnTarget(calc, unit, visuals);
  }
}

/** Effects and behaviours hear of one call once, for its first target. */
export function damageUnits(
  calc: Calculator,
  units: MaybeUnits,
  damage: number,
  damageType: string,
  { caster, visuals }: HealthChange = {},
): void {
  // An empty first slot ends the whole call, whoever stands in the later ones.
  if (!units[0] || !(damage > 0)) return;
  for (const [index, unit] of units.entries()) {
    if (!unit?.isInParty()) continue;
    // Told before the hit lands, while the target still has its former health and its place in the
    // party.
    if (index === 0) calc.onDealDamage(caster, unit, damage, damageType);
    unit.onDamageReceived(calc, abilityHit(caster, damageType, damage));
    playOnTarget(calc, unit, visuals);
  }
}

function playOnTarget(calc: Calculator, unit: Unit, visuals: HealthChange["visuals"]): void {
  // An entry of another kind than a dictionary is ignored without an error.
  const record = visuals?.get("target");
  if (record instanceof Dictionary) calc.cmd.push(unit.objectId, "particle_effect", record);
}
