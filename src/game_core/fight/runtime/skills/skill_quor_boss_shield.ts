import type { SkillDescription } from "../../../model/units/skill_description";
import type { Calculator } from "../../calculator";
import { PlayerObjectID } from "../../fight_constants";
import { PopupText } from "../../popup_text";
import type { Unit } from "../../unit";
import { Shield } from "../shield";
import { readSkillNumber } from "./skill";

/** Seconds after a hit on the boss at which the heroes wonder why nothing happens. */
const DIALOG_DELAY = 1;

/** A shield as strong as the boss; hits wear it down like any other. */
export class SkillQuorBossShieldDamagable extends Shield {
  constructor(description: SkillDescription, owner: Unit, objectId: string) {
    super(owner, objectId);
    this.setCapacity(readSkillNumber(description, "n1"));
  }

  override toString(): string {
    return "[quor_shield]";
  }
}

/** Hits pass without a trace: only destroyed energy cells weaken it. */
export class SkillQuorBossShield extends SkillQuorBossShieldDamagable {
  private isDialogToCome = true;
  private dialogTimer = 0;

  override onTick(calc: Calculator, dt: number): void {
    if (!this.isDialogToCome || this.dialogTimer <= 0) return;
    this.dialogTimer -= dt;
    if (this.dialogTimer > 0) return;
    this.isDialogToCome = false;
    calc.cmd.push(PlayerObjectID, "show_dialog", { dialog_id: "arc04_dlg50" });
    calc.cmd.wait(PlayerObjectID, "dialog_finished");
  }

  protected override onOwnerHurt(calc: Calculator, damage: number): number {
    this.owner.earnIncomeRage(calc, damage);
    const popup = { isNum: false, text: "fight_absorb", style: "shield" } as const;
    PopupText.show(calc.cmd, this.owner.objectId, popup);
    this.dialogTimer = DIALOG_DELAY;
    return 0;
  }

  damageShield(calc: Calculator, damage: number): void {
    this.weaken(calc, damage);
    if (this.shieldValue === 0) calc.removeBehavior(this);
  }
}
