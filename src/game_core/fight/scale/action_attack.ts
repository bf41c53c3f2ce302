// A unit's auto-attack turn: whom it strikes. The blow itself is `AttackAction`.
import { AttackAction } from "../attack_action";
import type { Calculator } from "../calculator";
import type { Effect } from "../effects/effect";
import type { PriorityChange } from "../effects/priority_change";
import type { Unit } from "../unit";
import type { IEventAction } from "./i_event_action";

export class ActionAttack implements IEventAction {
  constructor(private readonly attacker: Unit) {}

  run(calc: Calculator): void {
    const { attacker } = this;
    if (!attacker.getIsAttackingActive()) {
      const position = calc.scale.get_position();
      calc.trace?.(`[${position}] ${attacker} wanted to attack, but is disabled`);
      return;
    }
    const target = this.selectAttackTarget(attacker, calc);
    if (target) new AttackAction(attacker, target).execute(calc);
  }

  /** Effects that steer attacks come before the unit's own choice. */
  selectAttackTarget(attacker: Unit, calc: Calculator): Unit | undefined {
    const enemies = calc.field.getEnemyParty(attacker.getPartyId());
    if (!enemies) return undefined;
    let focused: Unit | undefined;
    let picked: Unit | undefined;
    let priorityChange: Effect | undefined;
    for (const effect of calc.effectsManager.effects) {
      const target = effect.targets[0];
      switch (effect.description.name) {
        case "Focus":
          if (target?.party === enemies) focused = target;
          break;
        case "PickTarget":
          if (effect.caster === attacker && target?.isInParty()) picked ??= target;
          break;
        case "PriorityChange":
          // One that lies on the attacker's own side is for the others.
          if (target?.party === enemies) priorityChange ??= effect;
          break;
      }
    }
    return (
      focused ??
      picked ??
      this.chooseByChangedPriority(calc, priorityChange as PriorityChange | undefined) ??
      attacker.selectAttackTarget(calc, enemies.units)
    );
  }

  /** The effect's target with the effect's chance, else one of the units beside it. */
  private chooseByChangedPriority(
    calc: Calculator,
    effect: PriorityChange | undefined,
  ): Unit | undefined {
    const target = effect?.targets[0];
    const party = target?.party;
    if (!effect || !party || party.getNumberOfUnits() < 2) return undefined;
    if (calc.random() <= effect.getValue()) return target;
    const others = party.units.filter((unit) => unit && unit !== target);
    return this.attacker.selectAttackTarget(calc, others);
  }
}
