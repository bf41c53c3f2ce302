import type { Team } from "../../model/player/team";
import type { Calculator } from "../calculator";
import type { TransferAnimation, UnitPresentation } from "../commands_queue";
import type { Effect } from "../effects/effect";
import type { TeamMember } from "../team_member";
import type { Unit } from "../unit";

/** How a unit that is added to a fight comes in. */
export interface UnitEntry {
  /** Seconds before it walks in; 0 when not given. */
  appearDelay?: number;
  /** Set for a unit that was in neither line-up, so that the presentation can build it. */
  isNewUnit?: boolean;
  /** The unit's own way when not given. */
  transferAnimation?: TransferAnimation;
  /** "UnitObject" when not given. */
  presentation?: UnitPresentation;
  /** Whether the guide character rides along. */
  attachFibbet?: boolean;
}

/** Places the units of both parties and may script the fight while it runs. */
export interface IFightAI {
  /** Every unit ever made for a side, in order of creation; read after the fight. */
  readonly unitsLeft: Unit[];
  readonly unitsRight: Unit[];
  onTick(calc: Calculator, dt: number): void;
  /** The unit has left its slot and the active-time line; its effects and skills still stand. */
  onUnitDeath(calc: Calculator, unit: Unit, partyId: number, slot: number): void;
  /** Told of the damage as offered, before behaviours may change it. */
  onDamageReceived(calc: Calculator, unit: Unit, damage: number): void;
  onEffectUsed(calc: Calculator, effect: Effect, target: Unit): void;
  onSpawnLeftParty(calc: Calculator, team: Team): void;
  onSpawnRightParty(calc: Calculator, team: Team): void;
  addUnitToFight(
    calc: Calculator,
    member: TeamMember,
    partyId: number,
    slot: number,
    entry?: UnitEntry,
  ): Unit | undefined;
  /** Only fights whose boss brings minions in offer it; the spawn ability calls it. */
  spawnMinionUnit?(calc: Calculator): void;
}
