// A timed or lasting condition that lies on units: its base, which is also the plainest marker.
import type { EffectDescription } from "../../balance/effect_description";
import type { Calculator } from "../calculator";
import type { FormulaContext } from "../composite/formula_context";
import { readNumber, readText } from "../description_value";
import { classNamed } from "../fight_classes";
import { FightObject } from "../fight_object";
import type { Unit } from "../unit";

export class Effect extends FightObject {
  description!: EffectDescription;
  caster!: Unit;
  targets: Unit[] = [];
  calculator!: Calculator;
  /** Shared by all effects of one cast. */
  params!: FormulaContext;

  constructor() {
    super("");
  }

  /** An effect of the class that the description names; nobody has it yet. */
  static instantiate(
    description: EffectDescription,
    caster: Unit,
    targets: readonly Unit[],
    params: FormulaContext,
    calculator: Calculator,
  ): Effect {
    const effect = classNamed(calculator.classes.effects, description.name, "effect")();
    effect.objectId = calculator.generateObjectId();
    effect.description = description;
    effect.caster = caster;
    effect.targets = [...targets];
    effect.calculator = calculator;
    effect.params = params;
    return effect;
  }

  /** It has just joined the active effects. */
  init(): void {}

  tick(): void {}

  /** It has just left the active effects: takes back from every target what `init` did. */
  remove(): void {}

  /** An auto-attack of any two units is about to strike. */
  onAttack(_attacker: Unit, _target: Unit): void {}

  onDealDamage(
    _attacker: Unit | undefined,
    _target: Unit,
    _damage: number,
    _damageType: string,
  ): void {}

  /** A property of the description, worked out with the variables of the cast. */
  protected calcValue(key: string): number {
    return readNumber(this.description, key, this.params);
  }

  protected calcText(key: string): string {
    return readText(this.description, key, this.params);
  }

  override toString(): string {
    return this.description.id;
  }
}
