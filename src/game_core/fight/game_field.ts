import { PartyLeft, PartyRight } from "./fight_constants";
import { Party } from "./party";
import type { Unit } from "./unit";

/** The two parties of a fight. */
export class GameField {
  readonly left: Party;
  readonly right: Party;

  constructor(leftPartySize: number, rightPartySize: number) {
    this.left = new Party(PartyLeft, leftPartySize);
    this.right = new Party(PartyRight, rightPartySize);
  }

  setUnit(partyId: number, slot: number, unit: Unit): void {
    this.getPartyForId(partyId)?.setUnit(slot, unit);
  }

  getPartyForId(id: number): Party | undefined {
    if (id === PartyLeft) return this.left;
    return id === PartyRight ? this.right : undefined;
  }

  getEnemyParty(id: number): Party | undefined {
    if (id === PartyLeft) return this.right;
    return id === PartyRight ? this.left : undefined;
  }

  /** Nobody for a unit without a party. */
  listEnemiesOf(unit: Unit): Unit[] {
    return this.getEnemyParty(unit.getPartyId())?.getUnits() ?? [];
  }

  listAllUnits(): Unit[] {
    return [...(this.left.getUnits() ?? []), ...(this.right.getUnits() ?? [])];
  }

  /** Moves the unit in slot `index` of one party into slot `slot` of the other. */
  changeUnitParty(index: number, partyId: number, slot: number): void {
    const party = this.getPartyForId(partyId);
    const unit = party?.getUnit(index);
    if (!party || !unit) return;
    party.removeUnit(unit);
    this.getEnemyParty(partyId)?.setUnit(slot, unit);
  }
}
