/*
 * Passes the whole target list to the inherited firing step; the first flame's end still frees the
 * caster.
 */
import type { TargetUnit } from "../fight_tables";
import { AttackFlamethrower } from "./attack_flamethrower";

/** A beam to each target. */
export class AttackOrveil extends AttackFlamethrower {
  protected override aimedAt(targets: readonly TargetUnit[]): readonly TargetUnit[] {
    return targets;
  }
}
