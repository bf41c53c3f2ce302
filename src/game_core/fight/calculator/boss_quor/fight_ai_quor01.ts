// The alien boss changes sides in the middle of the opening. Behind his shield nothing hurts him:
// turrets must fall for an energy cell to come, and only cells take the shield down.
import type { Team } from "../../../model/player/team";
import type { Calculator } from "../../calculator";
import { Dictionary } from "../../dictionary";
import { BossSlot, PartyLeft, PartyRight, PlayerObjectID } from "../../fight_constants";
import type { Unit } from "../../unit";
import { FightAI } from "../generic/fight_ai";
import { addEnemy, makeMob, pause, showDialog, stopAttacksForGood } from "../generic/staging";
import { activateSkill, startPrinting, turnToWork } from "./activate_skill";
import { configure, type QuorFightConfig } from "./quor_fight_config";
import { EnergyCellUid, QuorVeshBossUid, TurretUid } from "./quor_units";

/** The slot among the heroes where the boss stands at first. */
const GuestSlot = 1;
const TurretsForCell = 2;

export class FightAIQuor01 extends FightAI {
  private config!: QuorFightConfig;
  /** Since the last energy cell. */
  private turretKillsCounter = 0;
  /** Cells on the field; times in seconds left. */
  private energyCellsInternal: { unit: Unit; time: number }[] = [];

  override onSpawnLeftParty(calc: Calculator, team: Team): void {
    this.config = configure(calc.balance.mobs);
    const hatches = [0, 1].map((position) => addHatch(calc, position));
    const boss = this.spawnWithBoss(calc, team);
    stopAttacksForGood(calc, boss);
    activateSkill(calc, "skill_quor_boss_shield", boss, this.config.quor_shield_capacity);
    pause(calc, 2);
    showDialog(calc, "arc04_dlg48");
    calc.changeUnitParty(boss, BossSlot);
    pause(calc, 1);
    showDialog(calc, "arc04_dlg49");
    const displaced = team.characters[GuestSlot];
    if (displaced) {
      const entry = { appearDelay: 0.5, attachFibbet: true };
      this.addUnitToFight(calc, displaced, PartyLeft, GuestSlot, entry);
    }
    pause(calc, 1);
    for (const hatch of hatches) calc.cmd.push(hatch, "open_hatch");
    turnToWork(calc, boss);
    pause(calc, 0.5);
    startPrinting(calc, boss);
  }

  /** The boss takes the place of the second hero, also in a team of one. */
  private spawnWithBoss(calc: Calculator, team: Team): Unit {
    const members = [...team.characters];
    members[GuestSlot] = makeMob(calc, QuorVeshBossUid, this.config.quor_level_id);
    // Passes over the gap that a team without heroes leaves.
    members.forEach((member, slot) => {
      this.addUnitToFight(calc, member, PartyLeft, slot, {
        appearDelay: calc.random() * 1.5,
        isNewUnit: slot === GuestSlot,
        attachFibbet: true,
      });
    });
    return calc.field.left.getUnit(GuestSlot)!;
  }

  override onSpawnRightParty(): void {}

  override onTick(calc: Calculator, dt: number): void {
    for (const slot of calc.field.right.getFreeSlotsIndices([BossSlot])) {
      if (this.turretKillsCounter < TurretsForCell) {
        this.addMachine(calc, TurretUid, this.config.turret_level_id, slot);
      } else {
        this.addEnergyCell(calc, slot);
      }
    }
    this.energyCellsInternal = this.energyCellsInternal.filter((cell) => {
      if (cell.unit.isDead()) return false;
      if (cell.time > 0) {
        cell.time -= dt;
        return true;
      }
      calc.removeUnit(cell.unit, "transfer_anim");
      return false;
    });
  }

  private addEnergyCell(calc: Calculator, slot: number): void {
    const { energy_cell_level_id, quor_shield_damage, energy_cell_life_time } = this.config;
    const unit = this.addMachine(calc, EnergyCellUid, energy_cell_level_id, slot);
    stopAttacksForGood(calc, unit);
    activateSkill(calc, "skill_quor_energy_cell", unit, quor_shield_damage);
    this.energyCellsInternal.push({ unit, time: energy_cell_life_time });
    this.turretKillsCounter = 0;
  }

  private addMachine(calc: Calculator, uid: string, levelId: number, slot: number): Unit {
    return addEnemy(calc, makeMob(calc, uid, levelId), slot, {
      appearDelay: calc.random() * 1.5,
      isNewUnit: true,
      transferAnimation: "transfer_anim",
      presentation: "ReactorGuardUnitObject",
    });
  }

  override onUnitDeath(calc: Calculator, unit: Unit, partyId: number, slot: number): void {
    super.onUnitDeath(calc, unit, partyId, slot);
    if (unit.getId() === TurretUid) this.turretKillsCounter++;
  }
}

/** Returns the object id of the hatch. */
function addHatch(calc: Calculator, position: number): string {
  const object_id = calc.generateObjectId();
  calc.cmd.push(PlayerObjectID, "add_custom_object", {
    object_id,
    class_name: "HatchwayPlayerObject",
    info: Dictionary.fromMap({ party_id: PartyRight, position }),
  });
  return object_id;
}
