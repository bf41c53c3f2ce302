import { StatsDatabase } from "../../model/databases/stats_database";
import type { Unit } from "../unit";
import { ActionAttack } from "./action_attack";
import { ATBEvent } from "./atb_event";

/** Slowing effects may add up to a standstill and beyond; a unit keeps at least this pace. */
const MIN_PACE = 0.1;

/** A unit's auto-attack, which comes round for as long as the unit stands on the field. */
export class ATBEventAttack extends ATBEvent {
  private readonly unit: Unit;

  constructor(unit: Unit, position: number) {
    super(unit, position, new ActionAttack(unit));
    this.unit = unit;
  }

  override process(): boolean {
    this.position += this.interval();
    return true;
  }

  /** Whoever was slowed waits from now on no longer than usual. */
  override resumePace(now: number): void {
    this.position = Math.min(this.position, now + this.interval());
  }

  private interval(): number {
    const interval = Math.max(this.unit.getStat(StatsDatabase.StatAttackSpeed), MIN_PACE);
    return interval / Math.max(this.unit.getStat(StatsDatabase.StatAttackSpeedSpeedup), MIN_PACE);
  }
}
