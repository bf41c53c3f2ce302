import type { DialogTriggerType } from "../model/enums";
import type { IMobProvider } from "../model/providers";
import type { IPowerCalculator } from "../rules/i_power_calculator";
import type { DialogTrigger } from "./dialog_trigger";

export interface FightEnemy {
  /** Mob id, or hero id when it is no mob. */
  id: string;
  levelId: number;
  power: number;
  isMob: boolean;
}

/** One fight of a mission. */
export class FightInfo {
  fightBackgroundResId = "";
  iconResId = "";
  declare uid: string;
  declare nameKey: string;
  declare descriptionKey: string;
  declare dialogues?: DialogTrigger[] | null;
  /** In slot order; a fourth waits in reserve. */
  declare enemies?: FightEnemy[] | null;

  getUid(): string {
    return this.uid;
  }

  getFightBackgroundResId(): string {
    return this.fightBackgroundResId;
  }

  setFightBackgroundResId(id: string): void {
    this.fightBackgroundResId = id;
  }

  getEnemies(): FightEnemy[] | null | undefined {
    return this.enemies;
  }

  addEnemy(id: string, levelId: number, power: number, isMob: boolean): void {
    this.enemies ??= [];
    this.enemies.push({ id, levelId, power, isMob });
  }

  getDialogWithType(type: DialogTriggerType): DialogTrigger | undefined {
    return this.dialogues?.find((trigger) => trigger.type === type);
  }

  hasDialogWithType(type: DialogTriggerType): boolean {
    return this.getDialogWithType(type) !== undefined;
  }

  /** The enemies' team power: mobs count with the power of their level, others with their own. */
  evalPower(powerCalculator: IPowerCalculator, mobs: IMobProvider): number {
    if (!this.enemies) throw new Error(`Fight "${this.uid}" has no enemies`);
    return powerCalculator.calculateTeamPower(
      this.enemies.map((enemy) => (enemy.isMob ? mobPower(enemy, mobs) : enemy.power)),
    );
  }
}

function mobPower({ id, levelId }: FightEnemy, mobs: IMobProvider): number {
  const mob = mobs.getMob(id);
  if (!mob) throw new Error(`There is no mob "${id}"`);
  const level = mob.getLevel(levelId);
  if (!level) console.log(`Failed to get levels stats for mob ${id} for level ${levelId}`);
  return level?.power ?? 0;
}
