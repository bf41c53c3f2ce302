import { Effect } from "./effect";

/** Takes a flat amount off the ability damage of its targets; the latest such effect counts. */
export class AbilityDamageDebuff extends Effect {
  override init(): void {
    const value = Math.ceil(this.calcValue("value"));
    for (const target of this.targets) target.setAbilityDamageDebuff(value);
  }

  override remove(): void {
    for (const target of this.targets) target.setAbilityDamageDebuff(0);
  }
}
