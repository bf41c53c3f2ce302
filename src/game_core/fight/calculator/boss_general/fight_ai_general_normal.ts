import type { Team } from "../../../model/player/team";
import type { Calculator } from "../../calculator";
import { BossSlot, PartyRight } from "../../fight_constants";
import type { Unit } from "../../unit";
import { FightAI } from "../generic/fight_ai";

/** The share of his health below which the general leaves. */
const RetreatHealth = 0.5;

/** The general stands among his soldiers and walks off before he could fall. */
export class FightAIGeneralNormal extends FightAI {
  static readonly GeneralUid = "plagSolider_general";

  override onSpawnRightParty(calc: Calculator, { characters }: Team): void {
    const isGeneral = ({ id }: { id: string }) => id === FightAIGeneralNormal.GeneralUid;
    const general = characters.find(isGeneral);
    if (general) {
      const appearDelay = calc.random() * 1.5;
      this.addUnitToFight(calc, general, PartyRight, BossSlot, { appearDelay });
    }
    for (const [slot, member] of characters.entries()) {
      if (isGeneral(member)) continue;
      this.addUnitToFight(calc, member, PartyRight, slot, { appearDelay: calc.random() });
    }
  }

  /** Asked before the damage lands, so no blow can kill him; a reserve takes his place. */
  override onDamageReceived(calc: Calculator, unit: Unit, damage: number): void {
    if (unit.getId() !== FightAIGeneralNormal.GeneralUid || !unit.party) return;
    if ((unit.health - damage) / unit.getMaxHealth() >= RetreatHealth) return;
    const slot = unit.party.findUnitPosition(unit);
    calc.removeUnit(unit, "transfer_move");
    this.onUnitDeath(calc, unit, PartyRight, slot);
  }
}
