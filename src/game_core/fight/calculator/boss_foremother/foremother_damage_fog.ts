import { Utils } from "../../../formula/utils";
import { StatsDatabase } from "../../../model/databases/stats_database";
import type { Calculator } from "../../calculator";
import { FightBehavior } from "../../runtime/fight_behavior";
import { shareDamage } from "../../runtime/share_damage";
import type { Unit } from "../../unit";

/** The part of the owner's ability power that the fog deals. */
const PowerShare = 0.8;

/** Strikes all enemies of its owner at regular times. */
export class ForemotherDamageFog extends FightBehavior {
  private timer = 0;

  constructor(
    private readonly formula: string,
    owner: Unit,
    /** Seconds of frame time. */
    private readonly cooldown: number,
  ) {
    super(owner, "");
  }

  /** A long frame brings one strike, not several. */
  override onTick(calc: Calculator, dt: number): void {
    const { owner } = this;
    if (owner.isDead() || !owner.isInParty()) return;
    this.timer += dt;
    if (this.timer < this.cooldown) return;
    this.timer = 0;
    const ability_power = owner.getStat(StatsDatabase.StatAbilityPower);
    const variables = new Map(Object.entries({ ability_power, n1: PowerShare }));
    const damage = Utils.evaluate(this.formula, variables);
    for (const enemy of calc.field.listEnemiesOf(owner)) shareDamage(calc, owner, enemy, damage);
  }

  override onDeath(_calc: Calculator, unit: Unit): boolean {
    return unit !== this.owner;
  }

  toString(): string {
    return "[foremother_damage_fog]";
  }
}
