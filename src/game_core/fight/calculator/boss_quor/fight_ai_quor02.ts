/*
 * Runs a fight in which the boss never attacks and only his shield and his robots matter. The
 * spawn hook puts him in his slot, stops his attacks, gives him the shield and then queues the
 * printing scene. From then on each tick has the places beside him refilled from the pool, so
 * deaths need no answer of their own.
 */
import type { Calculator } from "../../calculator";
import { BossSlot } from "../../fight_constants";
import { FightAI } from "../generic/fight_ai";
import { addEnemy, makeMob, refillBesideBoss, stopAttacksForGood } from "../generic/staging";
import { activateSkill, startPrinting, turnToWork } from "./activate_skill";
import { QuorVeshBossUid } from "./quor_units";

/**
 * Shared by the boss and the robots that join him.
 */
const Level = 24;

/** The boss behind a shield as strong as himself, with robots coming without end. */
export class FightAIQuor02 extends FightAI {
  readonly mobUidPool = [
    "alien_robotSpider_range1h",
    "alien_robotSpider_range1hPlasma",
    "alien_robotSpider_range1hLaser",
    "alien_robotSpider_range1hTesla",
    "alien_robotSpider_range2hLaser",
    "alien_robotSpider_range2hRifle",
    "alien_robotSpider_range2hPlasma",
    "alien_robotSpider_range2hTesla",
    "alien_robotSpider_melee1h",
    "alien_robotHeavy_meleeUnarmed",
    "alien_robotHeavy_melee1h",
    "alien_robotHeavy_range2hPlasma",
    "alien_robotHeavy_range2hLazer",
    "alien_robotHeavy_range2hMachinegun",
    "alien_robotHeavy_range2hTesla",
    "alien_robotMedium_melee1hSword",
    "alien_robotMedium_melee1hClub",
    "alien_robotMedium_range2hLazer",
    "alien_robotMedium_range2hRifle",
    "alien_robotMedium_range2hTesla",
    "alien_robotMedium_range2hPlasma",
  ];

  override onSpawnRightParty(calc: Calculator): void {
    const boss = addEnemy(calc, makeMob(calc, QuorVeshBossUid, Level), BossSlot, {
      appearDelay: calc.random() * 1.5,
      isNewUnit: true,
      attachFibbet: true,
    });
    stopAttacksForGood(calc, boss);
    // The shield's strength is read from the boss just placed, so it follows his level: with 500
    // maximum health it starts at 500.
    activateSkill(calc, "skill_quor_boss_shield_damagable", boss, boss.getMaxHealth());
    // Queued ahead of the turn and the printing, which belong after the boss's set-up.
    calc.cmd.wait(boss.objectId, "setup_finished");
    turnToWork(calc, boss);
    startPrinting(calc, boss);
  }

  override onTick(calc: Calculator, _dt: number): void {
    refillBesideBoss(calc, this.mobUidPool, Level);
  }

  /**
   * Empty on purpose of the override: the inherited version would call a reserve into the freed
   * slot, while here onTick does the refilling.
   */
  override onUnitDeath(): void {}
}
