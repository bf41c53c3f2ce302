// The three parts of the mech: they share one object id, so the arms' commands have names of their own.
import type { Balance } from "../../../model/balance";
import { StatsDatabase } from "../../../model/databases/stats_database";
import type { Calculator } from "../../calculator";
import type { CommandArguments, CommandsQueue } from "../../commands_queue";
import type { Hit } from "../../hit";
import { PopupText } from "../../popup_text";
import type { TeamMember } from "../../team_member";
import { Unit } from "../../unit";

/** Auto-attacks choose the body as long as it stands. */
abstract class GrauselArmUnit extends Unit {
  /**
   * Goes into the names of the arm's commands: "plasma_gun" turns a death into on_plasma_gun_death
   * and an attack into attack_plasma_gun. A getter sits on the prototype, so it can be read even
   * while a base constructor is still running, when a field of the subclass would not be set yet.
   */
  protected abstract get gun(): "machine_gun" | "plasma_gun";

  override setState(member: TeamMember, balance: Balance): void {
    super.setState(member, balance);
    // Comes after super.setState, so that the zero has the last word over whatever the member's
    // stats bring. A unit without this attribute is left as it is.
    this.attributes.get(StatsDatabase.StatPriority)?.setBaseValue(0);
  }

  override sendCommandAboutDeath(cmd: CommandsQueue, args: CommandArguments["on_death"]): void {
    cmd.push(this.objectId, `on_${this.gun}_death`, args);
  }

  override sendCommandAboutDamageReceived(
    cmd: CommandsQueue,
    args: CommandArguments["on_damage_received"],
  ): void {
    cmd.push(this.objectId, `on_${this.gun}_damage_received`, args);
  }

  override sendCommandAboutDamageText(calc: Calculator, damage: number, hit: Hit): void {
    const data = PopupText.makeData(damage, hit, calc.random);
    // The command name is handed over because the object id alone would not tell this arm's damage
    // text from that of the body.
    PopupText.show(calc.cmd, this.objectId, data, `on_${this.gun}_show_popup_text`);
  }

  override sendCommandAboutAttack(cmd: CommandsQueue, args: CommandArguments["attack"]): void {
    cmd.push(this.objectId, `attack_${this.gun}`, args);
  }

  override sendCommandAboutRefreshStatusBar(cmd: CommandsQueue): void {
    cmd.push(this.objectId, `refresh_${this.gun}_health_bar`, {
      value: this.getNormalizedHealth(),
    });
  }
}

export class GrauselMachineGunUnit extends GrauselArmUnit {
  protected get gun() {
    return "machine_gun" as const;
  }
}

export class GrauselPlasmaGunUnit extends GrauselArmUnit {
  protected get gun() {
    return "plasma_gun" as const;
  }

  override setState(member: TeamMember, balance: Balance): void {
    super.setState(member, balance);
    // The call above runs through GrauselArmUnit, so this arm gets the zero priority too; the
    // skill is then added to the list which that call left.
    this.skills.push(balance.skills.getSkill("skill_infected", 1));
  }
}

/** Takes its arms along when it falls. */
export class GrauselBodyUnit extends Unit {
  constructor(
    objectId: string,
    member: TeamMember,
    balance: Balance,
    readonly machineGun: GrauselMachineGunUnit,
    readonly plasmaGun: GrauselPlasmaGunUnit,
  ) {
    super(objectId, member, balance);
  }

  override handleDeath(
    calc: Calculator,
    attacker: Unit | undefined,
    args: CommandArguments["on_death"],
  ): void {
    // The body's own death is handled first, the arms follow.
    super.handleDeath(calc, attacker, args);
    for (const arm of [this.machineGun, this.plasmaGun]) {
      // An arm shot off earlier must not die a second time: with the machine gun gone and the
      // plasma gun standing, only the plasma gun is reported here.
      if (!arm.isDead()) calc.onUnitDeath(arm);
    }
  }
}
