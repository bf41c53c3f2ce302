/*
 * Two special units for the foremother fight: the body changes only how its death is announced,
 * the tentacle only how it picks its target.
 */
import type { Balance } from "../../../model/balance";
import type { Calculator } from "../../calculator";
import type { CommandArguments, CommandsQueue } from "../../commands_queue";
import type { TeamMember } from "../../team_member";
import { Unit } from "../../unit";

/** Retreats instead of falling: it stays on screen after its death. */
export class ForemotherBodyUnit extends Unit {
  override sendCommandAboutDeath(cmd: CommandsQueue, args: CommandArguments["on_death"]): void {
    // The spread comes first, so false wins over any death_behaviour the caller gave.
    super.sendCommandAboutDeath(cmd, { ...args, death_behaviour: false });
  }
}

/** Strikes whoever stands in one slot, and nobody else. */
export class ForemotherTentacleUnit extends Unit {
  constructor(
    objectId: string,
    member: TeamMember,
    balance: Balance,
    private readonly attackPosition: number,
  ) {
    super(objectId, member, balance);
  }

  override selectAttackTarget(
    _calc: Calculator,
    targets: readonly (Unit | undefined)[],
    limitTargetsTo?: readonly (Unit | undefined)[],
  ): Unit | undefined {
    // An empty limit counts as none. With nobody in the slot the result is undefined, not another
    // target.
    const candidates = limitTargetsTo?.length ? limitTargetsTo : targets;
    return candidates.find((unit) => unit?.party?.findUnitPosition(unit) === this.attackPosition);
  }
}
