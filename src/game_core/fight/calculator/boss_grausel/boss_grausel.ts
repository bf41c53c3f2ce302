/*
 * Assembles a mech from three units, a body and two arms, and restores their health from a saved
 * state. The constructor leaves the body unable to attack; spawn then places all parts in the
 * right party, where the arms act on their own. A report of damage checks the arms and lets the
 * body attack once both are dead, and remove takes away the parts still alive.
 */
import type { Calculator } from "../../calculator";
import type { TeamMember } from "../../team_member";
import type { Unit } from "../../unit";
import { firstBossAttack, makeMob } from "../generic/staging";
import type { GrauselSaveState } from "./grausel_save_state";
import { GrauselBodyUnit, GrauselMachineGunUnit, GrauselPlasmaGunUnit } from "./grausel_units";

/** The mech as a whole: a body that rests while one of its arms still shoots. */
export class BossGrausel {
  static readonly Uid = "df_grausel";
  static readonly BodyIndex = 2;
  static readonly LeftArmIndex = 0;
  static readonly RightArmIndex = 1;

  readonly grauselLeftArm: GrauselMachineGunUnit;
  readonly grauselRightArm: GrauselPlasmaGunUnit;
  readonly grauselBody: GrauselBodyUnit;

  constructor(calc: Calculator, member: TeamMember, state: GrauselSaveState) {
    // One id for all three units, so commands sent for an arm address the object bound for the
    // body.
    const id = calc.generateObjectId();
    const { balance } = calc;
    const left = makeMob(calc, "df_grausel_machineGun", member.levelId, 0);
    const right = makeMob(calc, "df_grausel_plasmaGun", member.levelId, 0);
    this.grauselLeftArm = new GrauselMachineGunUnit(id, left, balance);
    this.grauselRightArm = new GrauselPlasmaGunUnit(id, right, balance);
    this.grauselBody = new GrauselBodyUnit(
      id,
      member,
      balance,
      this.grauselLeftArm,
      this.grauselRightArm,
    );
    this.grauselLeftArm.setHealth(state.df_grausel_machineGun);
    this.grauselRightArm.setHealth(state.df_grausel_plasmaGun);
    this.grauselBody.setHealth(state.df_grausel);
    // Within this class only onDamageReceived lifts this, so the body waits for a hit even after
    // both arms have fallen.
    this.grauselBody.setAttackingActive(false);
  }

  /** Only the body is bound and announced: it carries the arms. */
  spawn(calc: Calculator, units: Unit[]): void {
    const party = calc.field.right;
    const { grauselBody, grauselLeftArm, grauselRightArm } = this;
    calc.bindUnit(party, BossGrausel.BodyIndex, grauselBody, "GrauselUnitObject");
    calc.setUnit(party, BossGrausel.BodyIndex, grauselBody, {
      attackPosition: firstBossAttack(calc),
      transferAnimation: "transfer_move",
    });
    const arms = [grauselLeftArm, grauselRightArm];
    // The arms skip calc.bindUnit and calc.setUnit, so their steps are done one by one: field
    // slot, active-time line, status bar, then start.
    calc.field.setUnit(party.id, BossGrausel.LeftArmIndex, grauselLeftArm);
    calc.field.setUnit(party.id, BossGrausel.RightArmIndex, grauselRightArm);
    for (const arm of arms) arm.addToScale(calc.scale, firstBossAttack(calc));
    for (const part of [grauselBody, ...arms]) part.sendCommandAboutRefreshStatusBar(calc.cmd);
    for (const arm of arms) calc.startUnit(arm);
    // Appended to the caller's array, body first.
    units.push(grauselBody, ...arms);
  }

  remove(calc: Calculator): void {
    // Dead parts are skipped; the arms go without a transfer animation of their own.
    if (!this.grauselBody.isDead()) calc.removeUnit(this.grauselBody, "transfer_move");
    for (const arm of [this.grauselLeftArm, this.grauselRightArm]) {
      if (!arm.isDead()) calc.removeUnit(arm);
    }
  }

  /** The body was hit: once both arms are gone it fights itself. */
  onDamageReceived(): void {
    if (this.grauselLeftArm.isDead() && this.grauselRightArm.isDead()) {
      this.grauselBody.setAttackingActive(true);
    }
  }

  getGrauselHealth(): number {
    return this.grauselBody.getNormalizedHealth();
  }
}
