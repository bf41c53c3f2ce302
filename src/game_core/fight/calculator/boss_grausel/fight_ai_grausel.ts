// The mech's fights of one mission: it escapes from the first two, and keeps its wounds until the
// last. Its soldiers take the places of whatever part of it falls.
import type { MissionState } from "../../../campaign/mission_state";
import type { Team } from "../../../model/player/team";
import type { Calculator } from "../../calculator";
import { PartyRight } from "../../fight_constants";
import { Unit } from "../../unit";
import { FightAI } from "../generic/fight_ai";
import { BossGrausel } from "./boss_grausel";
import { readSaveState } from "./grausel_save_state";

/** Share of the body's health at which the boss escapes, by the number of fights behind him. */
const EscapeHealth = [0.7, 0.4];

export class FightAIGrausel extends FightAI {
  private grausel: BossGrausel | undefined;
  private grauselEscaped = false;

  constructor(private readonly missionState: MissionState | undefined) {
    super();
  }

  override onSpawnRightParty(calc: Calculator, team: Team): void {
    for (const member of team.characters) {
      if (!member.isMob) continue;
      if (member.id === BossGrausel.Uid) {
        this.grausel = new BossGrausel(calc, member, readSaveState(this.missionState));
        this.grausel.spawn(calc, this.unitsRight);
      } else {
        const unit = new Unit(calc.generateObjectId(), member, calc.balance);
        this.unitsRight.push(unit);
        this.unitsRightStack.push(unit);
      }
    }
  }

  /** The health before the blow decides; the blow that drives him off still lands. */
  override onDamageReceived(calc: Calculator, unit: Unit, _damage: number): void {
    const { grausel } = this;
    if (!grausel || unit !== grausel.grauselBody || this.grauselEscaped) return;
    grausel.onDamageReceived();
    const escapeHealth = EscapeHealth[this.missionState?.finishedFightsUids.length ?? 0] ?? 0;
    if (grausel.getGrauselHealth() <= escapeHealth) this.grauselEscape(calc, grausel);
  }

  private grauselEscape(calc: Calculator, grausel: BossGrausel): void {
    grausel.remove(calc);
    this.grauselEscaped = true;
    for (const slot of calc.field.right.getFreeSlotsIndices()) {
      this.callReserve(calc, PartyRight, slot, () => ({
        attackPosition: calc.scale.get_position() + 1.5,
        appearDelay: 1 + calc.random() * 1.5,
      }));
    }
  }

  isGrauselEscaped(): boolean {
    return this.grauselEscaped;
  }
}
