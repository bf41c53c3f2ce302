// Binds several enemies: whoever of them is hit by the owner's party, the others feel it.
import type { EffectDescription } from "../../balance/effect_description";
import { frames, toLookMap } from "../../visuals/look";
import type { Calculator } from "../calculator";
import type { FormulaContext } from "../composite/formula_context";
import { readNumber } from "../description_value";
import { hideEffect, showEffect } from "../effect_admission";
import type { Unit } from "../unit";
import { FightBehavior } from "./fight_behavior";
import { endOthersOfParty, shareDamage } from "./share_damage";

const CHAINS_VISUAL = toLookMap({
  id: "chains",
  type: "spritesheet",
  scale: 1,
  resource_id: frames("fight:spritesheets/orveil_chains_debuff/fx_chain_attack_debuff01", 8),
  delta: 0.07,
  iterations: -1,
  bone_id: "ch_attach_body",
  local: true,
});

/**
 * Each blow by the owner's party passes through in two steps. `onDealDamage` works out the shares
 * and hurts the other chained units at once; `onDamageReceived` then swaps the hit unit's damage
 * for its own share.
 */
export class Chains extends FightBehavior {
  /** The chained units; set by whoever casts the chains. */
  targets: Unit[] = [];
  /** Hit a moment ago and about to take the damage. */
  private mainTarget: Unit | undefined;
  /**
   * Means something only while `mainTarget` is set; both are written together in `onDealDamage`.
   */
  private chainsDamageTarget = 0;
  /** The hit unit's share of the damage, that of the others together, and what both get on top. */
  private readonly value1: number;
  private readonly value2: number;
  private readonly value3: number;

  constructor(
    readonly description: EffectDescription,
    owner: Unit,
    context: FormulaContext,
    objectId: string,
  ) {
    super(owner, objectId);
    this.value1 = readNumber(description, "value_1", context);
    this.value2 = readNumber(description, "value_2", context);
    this.value3 = readNumber(description, "value_3", context);
  }

  override init(calc: Calculator): void {
    const { owner, objectId, description, targets } = this;
    // Earlier chains of the party are found by the text of `toString`, so that text is more than a
    // label for the log.
    endOthersOfParty(calc, this.toString(), owner);
    showEffect(calc, { objectId, description, caster: owner, targets });
    // Whoever has left its party by now gets no visual and doesn't count when shares are divided.
    // The filter also makes a new array, so `onDeath` can cut it without touching the caster's
    // list.
    this.targets = this.targets.filter((unit) => unit.isInParty());
    for (const unit of this.targets) {
      calc.cmd.push(unit.objectId, "spritesheet_effect", CHAINS_VISUAL);
    }
  }

  override destroy(calc: Calculator): void {
    for (const unit of this.targets) {
      // The id has to match the one in `CHAINS_VISUAL`.
      calc.cmd.push(unit.objectId, "remove_spritesheet_effect", { id: "chains" });
    }
    hideEffect(calc, this.objectId);
  }

  override onDealDamage(
    calc: Calculator,
    attacker: Unit | undefined,
    hit: Unit,
    damage: number,
  ): void {
    const { party } = this.owner;
    if (!attacker || !party || attacker.party !== party) return;
    this.chainsDamageTarget = Math.ceil(damage * this.value1 + this.value3);
    this.mainTarget = hit;
    // The hit unit counts in the divisor too: with three chained, 70 gives 24 to each of the two
    // others.
    const share = Math.ceil((damage * this.value2 + this.value3) / this.targets.length);
    // This list is built afresh, so a share that kills may shorten `targets` during the loop.
    for (const enemy of calc.field.listEnemiesOf(this.owner)) {
      const isChained = this.targets.includes(enemy);
      if (isChained && enemy !== hit && enemy.isInParty())
        shareDamage(calc, attacker, enemy, share);
    }
  }

  /** What a shield has swallowed stays swallowed. */
  override onDamageReceived(
    _calc: Calculator,
    unit: Unit,
    _attacker: Unit | undefined,
    damage: number,
  ): number | undefined {
    if (unit !== this.mainTarget) return undefined;
    // Forgotten before the damage is looked at, or a swallowed blow would leave its number behind
    // for the next hit.
    this.mainTarget = undefined;
    return damage > 0 ? this.chainsDamageTarget : undefined;
  }

  override onDeath(calc: Calculator, unit: Unit): boolean {
    if (unit === this.owner) {
      // Without this, the timer of chains whose caster is dead would still fire.
      calc.scale.removeEvents(this);
      return false;
    }
    const index = this.targets.indexOf(unit);
    // Later blows are divided among those who are left.
    if (index >= 0) this.targets.splice(index, 1);
    return true;
  }

  toString(): string {
    return "[chains]";
  }
}
