import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import type { Unit } from "../unit";
import { FightBehavior } from "./fight_behavior";

/** Fires an ability once, at a random enemy, when its time has come and its caster is able to. */
export class UseAbilityTimer extends FightBehavior {
  /** Seconds of frame time. */
  private elapsed = 0;
  private readonly delay: number;
  private abilityUsed = false;

  constructor(
    private readonly ability: Ability,
    caster: Unit,
  ) {
    super(caster, "");
    this.delay = Number(ability.triggerProperties?.get("delay") ?? 0);
  }

  /** Nothing turns the attacks on again. */
  override init(): void {
    const isResting = this.ability.triggerProperties?.get("disable_autoattacks") === true;
    this.owner.setAttackingActive(!isResting);
  }

  override onTick(calc: Calculator, dt: number): void {
    this.elapsed += dt;
    const { owner } = this;
    if (this.abilityUsed || this.elapsed < this.delay || !owner.canCast(calc)) return;
    const position = calc.scale.get_position();
    // What is due at this moment goes first, and may be a stun that costs the order.
    if (calc.scale.hasEvent((event) => event.position === position)) return;
    const enemies = calc.field.getEnemyParty(owner.getPartyId());
    const target = enemies && calc.getRandomUnit(enemies.id);
    if (!target) return;
    owner.useAbility(calc, [target], position, this.ability.id);
    this.abilityUsed = true;
  }

  override onDeath(): boolean {
    return !this.abilityUsed && !this.owner.isDead();
  }

  toString(): string {
    return "[behaviour UseAbilityTimer]";
  }
}
