import type { Team } from "../../../model/player/team";
import type { Calculator } from "../../calculator";
import { BossSlot, PartyRight } from "../../fight_constants";
import type { Unit } from "../../unit";
import { FightAI } from "../generic/fight_ai";
import { refillBesideBoss } from "../generic/staging";

const ReinforcementLevel = 30;

/** The infected general never runs out of soldiers; only his own death ends the fight. */
export class FightAIGeneralInfected extends FightAI {
  static readonly GeneralUid = "plagSolider_generalInfected";

  readonly mobUidPool = [
    "plagSolider_eliteInfected_range2h",
    "plagSolider_eliteInfected_range2hRocket",
    "plagSolider_eliteInfected_range2hShotgun",
    "plagSolider_eliteInfected_range1h",
    "plagSolider_scientist_mage",
  ];
  private general: Unit | undefined;

  override onSpawnRightParty(calc: Calculator, { characters }: Team): void {
    const member = characters.find(({ id }) => id === FightAIGeneralInfected.GeneralUid);
    if (!member) return;
    const appearDelay = calc.random() * 1.5;
    this.general = this.addUnitToFight(calc, member, PartyRight, BossSlot, { appearDelay });
  }

  /** Also false for a fight without him, which is won at once instead of lasting for ever. */
  isGeneralAlive(): boolean {
    return this.general?.isDead() === false;
  }

  override onTick(calc: Calculator, _dt: number): void {
    refillBesideBoss(calc, this.mobUidPool, ReinforcementLevel);
  }

  override onUnitDeath(): void {}
}
