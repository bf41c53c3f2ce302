// The ordinary course of a fight: line-ups take their slots, reserves follow the fallen. Scripted
// fights build on it.
import type { Team } from "../../../model/player/team";
import type { Calculator, Placement } from "../../calculator";
import { Dictionary } from "../../dictionary";
import type { Effect } from "../../effects/effect";
import { PartyLeft, PartyRight } from "../../fight_constants";
import type { TeamMember } from "../../team_member";
import { Unit } from "../../unit";
import type { IFightAI, UnitEntry } from "../i_fight_ai";

/** The first auto-attack falls within so many seconds of the entrance. */
const FIRST_ATTACK_SECONDS = 1.5;
/**
 * Fixed, unlike the random share of a first attack: a reserve entering at scale position 10 is due
 * at 10.5.
 */
const RESERVE_ATTACK_SECONDS = 0.5;

/**
 * Both line-ups pass through addUnitToFight, which either places a unit or stacks it as a reserve;
 * onUnitDeath later draws from that stack through callReserve. Subclasses override single hooks
 * and share the four lists.
 */
export class FightAI implements IFightAI {
  readonly unitsLeft: Unit[] = [];
  readonly unitsRight: Unit[] = [];
  /** Reserves: the one added last enters first. */
  readonly unitsLeftStack: Unit[] = [];
  /**
   * Entering the field takes a unit off its stack, but the unitsLeft and unitsRight lists keep it,
   * even after its death.
   */
  readonly unitsRightStack: Unit[] = [];

  onSpawnLeftParty(calc: Calculator, team: Team): void {
    this.spawn(calc, team, PartyLeft);
  }

  onSpawnRightParty(calc: Calculator, team: Team): void {
    this.spawn(calc, team, PartyRight);
  }

  private spawn(calc: Calculator, team: Team, partyId: number): void {
    for (const [slot, member] of team.characters.entries()) {
      // Drawn for each member, also for one that ends up in reserve, so the sequence of random
      // numbers does not depend on who finds a slot.
      const appearDelay = calc.random();
      const attachFibbet = partyId === PartyLeft;
      this.addUnitToFight(calc, member, partyId, slot, { appearDelay, attachFibbet });
    }
  }

  /**
   * Gives undefined only for an unknown party. A unit sent to the reserve is returned as well, so
   * a result does not prove that it stands on the field.
   */
  addUnitToFight(
    calc: Calculator,
    member: TeamMember,
    partyId: number,
    slot: number,
    entry: UnitEntry = {},
  ): Unit | undefined {
    const party = calc.field.getPartyForId(partyId);
    if (!party) return undefined;
    const [units, stack] =
      partyId === PartyLeft
        ? [this.unitsLeft, this.unitsLeftStack]
        : [this.unitsRight, this.unitsRightStack];
    const unit = new Unit(calc.generateObjectId(), member, calc.balance);
    units.push(unit);
    // With three slots and five members, slots 3 and 4 lie beyond the field and their units wait;
    // so does a unit whose slot is already taken.
    if (slot >= party.units.length || party.hasUnitInPosition(slot)) {
      stack.push(unit);
      return unit;
    }
    const state = entry.isNewUnit ? describeNewUnit(unit) : undefined;
    calc.bindUnit(party, slot, unit, entry.presentation, state);
    const attackPosition = calc.scale.get_position() + calc.random() * FIRST_ATTACK_SECONDS;
    // The computed position comes after the spread and so wins over one in the entry. At scale
    // position 10 a random 0.4 gives 10 + 0.4 * 1.5 = 10.6.
    calc.setUnit(party, slot, unit, { ...entry, attackPosition });
    return unit;
  }

  onUnitDeath(calc: Calculator, _unit: Unit, partyId: number, slot: number): void {
    this.callReserve(calc, partyId, slot, () => ({
      attackPosition: calc.scale.get_position() + RESERVE_ATTACK_SECONDS,
      appearDelay: calc.random(),
    }));
  }

  /** Nothing happens without a reserve, and chance is not asked either. */
  protected callReserve(
    calc: Calculator,
    partyId: number,
    slot: number,
    placement: () => Placement,
  ): void {
    const party = calc.field.getPartyForId(partyId);
    const reserve = (partyId === PartyLeft ? this.unitsLeftStack : this.unitsRightStack).pop();
    if (!party || !reserve) return;
    calc.bindUnit(party, slot, reserve);
    // The placement is computed only here, once a reserve is certain, so that a call without one
    // draws no random numbers.
    calc.setUnit(party, slot, reserve, placement());
  }

  /**
   * This hook and the two below do nothing in an ordinary fight; scripts override those they need.
   */
  onTick(_calc: Calculator, _dt: number): void {}

  onDamageReceived(_calc: Calculator, _unit: Unit, _damage: number): void {}

  onEffectUsed(_calc: Calculator, _effect: Effect, _target: Unit): void {}
}

/** What the presentation needs to build a unit that was in neither line-up. */
export function describeNewUnit(unit: Unit): Dictionary {
  const state = Dictionary.fromMap({ level_id: unit.levelId, unit_id: unit.getId() });
  return Dictionary.fromMap({ is_mob: unit.isMob(), state });
}
