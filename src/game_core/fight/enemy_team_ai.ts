// Plays the enemy party: which unit casts its ability, on whom, and when a heal is used. It acts only
// through the calculator's operations that the player's screen uses too.
import { chooseAbilityId, chooseAbilityTargets } from "./ability_choice";
import type { Calculator } from "./calculator";
import type { ConsumableSlot } from "./consumable_slot";
import { PartyRight } from "./fight_constants";
import type { Unit } from "./unit";

/** Share of its health at which a unit gets a heal. */
const HEAL_THRESHOLD = 0.75;
const HEAL_DELAY_SECONDS = 1;
/** Heals of this strength and above are kept. */
const STRONGEST_HEAL = 100;

interface HealTrigger {
  /** Seconds still to wait. */
  delay: number;
  target: Unit;
  consumableIndex: number;
}

export class EnemyTeamAI {
  /** The unit whose ability the AI waits to cast; it does not try another meanwhile. */
  private selectedUnit: Unit | undefined;
  private consumablesUseTriggers: HealTrigger[] = [];

  constructor(private readonly calculator: Calculator) {}

  useAbility(): void {
    const calc = this.calculator;
    if (!this.selectedUnit?.isInParty() || !this.selectedUnit.getPrimaryAbility()) {
      this.selectedUnit = calc.getRandomUnitWithAbility(PartyRight);
    }
    const unit = this.selectedUnit;
    const ability = unit?.getPrimaryAbility();
    if (!unit || !ability?.precondition?.check(calc, unit)) return;
    const targets = chooseAbilityTargets(calc, unit, ability);
    if (targets.length === 0) return;
    calc.clearTargets();
    for (const target of targets) calc.addTargetUnit(target);
    const slot = calc.field.right.findUnitPosition(unit);
    calc.useAbility(PartyRight, slot, chooseAbilityId(calc, ability));
    this.selectedUnit = undefined;
  }

  useHealConsumable(): void {
    const { right } = this.calculator.field;
    // First, because most enemies bring none.
    const slot = findHeal(right.consumables);
    if (!slot || this.isConsumableQueued(slot.index)) return;
    const weakest = findWeakest(right.units);
    if (!weakest || weakest.getNormalizedHealth() > HEAL_THRESHOLD) return;
    this.consumablesUseTriggers.push({
      delay: HEAL_DELAY_SECONDS,
      target: weakest,
      consumableIndex: slot.index,
    });
  }

  isConsumableQueued(slot: number): boolean {
    return this.consumablesUseTriggers.some((trigger) => trigger.consumableIndex === slot);
  }

  /** `dt` is frame time in seconds. A heal whose unit has died meanwhile is kept. */
  update(dt: number): void {
    if (this.consumablesUseTriggers.length === 0) return;
    for (const trigger of this.consumablesUseTriggers) trigger.delay -= dt;
    const due = this.consumablesUseTriggers.filter(({ delay }) => delay <= 0);
    this.consumablesUseTriggers = this.consumablesUseTriggers.filter(({ delay }) => delay > 0);
    for (const { target, consumableIndex } of due) {
      this.calculator.clearTargets();
      if (!target.isDead()) this.calculator.addTargetUnit(target);
      this.calculator.useConsumable(PartyRight, consumableIndex, true);
    }
  }
}

/** The lowest share of health below full; the first of equals. */
function findWeakest(units: readonly (Unit | undefined)[]): Unit | undefined {
  let weakest: Unit | undefined;
  let lowest = 1;
  for (const unit of units) {
    const health = unit?.getNormalizedHealth() ?? 1;
    if (health < lowest) {
      lowest = health;
      weakest = unit;
    }
  }
  return weakest;
}

/** The weakest unused heal. */
function findHeal(slots: readonly ConsumableSlot[]): ConsumableSlot | undefined {
  let weakest: ConsumableSlot | undefined;
  let lowest = STRONGEST_HEAL;
  for (const slot of slots) {
    if (slot.number <= 0 || slot.isUsed || slot.consumable?.consumableClassName !== "Heal")
      continue;
    const heal = Number(slot.consumable.properties.get("heal"));
    if (heal < lowest) {
      lowest = heal;
      weakest = slot;
    }
  }
  return weakest;
}
