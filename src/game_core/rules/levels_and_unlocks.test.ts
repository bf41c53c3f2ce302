/*
 * Checks the rules that tie levels to what they bring: experience and training times of heroes,
 * what an account level opens, and when a mission may be fought automatically. Expected numbers
 * are written out as literals, many of them on both sides of a threshold, so a boundary that moves
 * by one fails a named case. The level and training tests share one small table of three levels
 * and a server that does nothing. The unlock and autofight tests build a campaign of a single arc
 * through the same helper, then put the services on top of it.
 */
import { expect, test } from "vitest";
import { Arc } from "../campaign/arc";
import { CampaignProgressService } from "../campaign/campaign_progress_service";
import { CampaignState } from "../campaign/campaign_state";
import { FightInfo } from "../campaign/fight_info";
import { Mission } from "../campaign/mission";
import { PassedPointState } from "../campaign/passed_point_state";
import { Point } from "../campaign/point";
import { PointOpenConditions } from "../campaign/point_open_conditions";
import { BalanceValues } from "../model/balance_values";
import { ArcDatabase } from "../model/databases/arc_database";
import { MissionsDatabase } from "../model/databases/missions_database";
import { MobDatabase } from "../model/databases/mob_database";
import { PointsDatabase } from "../model/databases/points_database";
import { Feature, HeroStatus, PointType, TrainingStatus } from "../model/enums";
import { PlayerHero } from "../model/player/player_hero";
import { record } from "../model/record";
import { HeroLevelProgression } from "../model/units/hero_level_progression";
import { HeroLevelValues } from "../model/units/hero_level_values";
import { TrainingService } from "../training/training_service";
import { TrainingState } from "../training/training_state";
import { AutofightPrecondition } from "./autofight_precondition";
import { PowerCalculatorImpl } from "./power_calculator_impl";
import { UnlockFeatureInfoService } from "./unlock_feature_info_service";

/**
 * Index 0 belongs to level 1, so level 2 needs levels[1] = 100 experience and its training time is
 * trainingTimes[1] = 60 seconds. Level 3 is the highest one here, which the training cases below
 * rely on.
 */
const progression = record(HeroLevelProgression, {
  levels: [0, 100, 250],
  costs: [0, 10, 25],
  trainingTimes: [20, 60, 0],
});

test("level tables answer 0 outside their levels", () => {
  const levels = [0, 1, 2, 3, 4];
  expect(levels.map((level) => progression.getExperience(level))).toEqual([0, 0, 100, 250, 0]);
  expect(levels.map((level) => progression.getTrainingTimeInSeconds(level))).toEqual([
    0, 20, 60, 0, 0,
  ]);
  // The levels come in pairs around each step: the count rises on reaching 4, 7, 12 and 15, and
  // level 50 still has the 6 slots of level 15.
  expect([3, 4, 6, 7, 11, 12, 14, 15, 50].map((level) => progression.getSlotsCount(level))).toEqual(
    [2, 3, 3, 4, 4, 5, 5, 6, 6],
  );
});

test("the reference ability power goes on to the highest level", () => {
  const values = new HeroLevelValues();
  // Here the index is the level itself, unlike in the progression above: level 1 reads 100 and
  // level 2 reads 140. Levels past the given values are still answered, and faster than in a
  // straight line, since 40 more a level would bring level 50 to 2060 and not 15684. Level 60 gets
  // the same answer as level 50.
  values.setAbilityPowerValues([0, 100, 140]);
  expect([1, 2, 50, 60].map((level) => values.getAbilityPower(level))).toEqual([
    100, 140, 15684, 15684,
  ]);
});

/**
 * The calls do nothing, so whatever state the training tests see changed was changed by the
 * service itself.
 */
const server = { sendToTraining() {}, skipTraining() {}, applyExpSphere() {} };

// Readiness looks at the experience of the next level: a hero of level 2 needs the 250 of level 3,
// reached exactly by 249 + 1. A hero of level 3 has no next level, and the table answers 0 for
// level 4, so without a case of its own 9999 experience would count as enough.
test.each([
  { levelId: 2, exp: 249, extra: 0, isReady: false },
  { levelId: 2, exp: 249, extra: 1, isReady: true },
  { levelId: 2, exp: 250, extra: 0, isReady: true },
  { levelId: 3, exp: 9999, extra: 0, isReady: false },
])("level $levelId with $exp + $extra experience: $isReady", ({ levelId, exp, extra, isReady }) => {
  const hero = record(PlayerHero, { levelId, exp });
  const service = new TrainingService(progression, server);
  expect(service.isHeroReadyForTraining(hero, extra)).toBe(isReady);
});

test("a training is completed while the hero still trains", () => {
  const service = new TrainingService(progression, server);
  const hero = record(PlayerHero, { status: HeroStatus.Training });
  // The hero's status says training, but no training state has been given yet, and that must
  // answer false instead of failing.
  expect(service.isTrainingCompleted(hero)).toBe(false);
  hero.trainingState = record(TrainingState, { status: TrainingStatus.Training });
  service.completeTraining(hero);
  expect(service.isTrainingCompleted(hero)).toBe(true);
  // The completed training state is still on the hero, so this shows that the hero's own status
  // has to agree as well.
  hero.status = HeroStatus.Available;
  expect(service.isTrainingCompleted(hero)).toBe(false);
});

/**
 * The arc lists the uids in the order of the given points, and the points database gets both the
 * points and the arc that names them. Callers refer to the arc by its id, arc00.
 */
function campaignOf(points: Point[]) {
  const arcs = new ArcDatabase();
  const arc = new Arc("arc00");
  arc.pointsUids = points.map(({ uid }) => uid);
  arcs.add(arc);
  return { arcs, points: new PointsDatabase(points, arcs) };
}

function gate(uid: string, accountLvl: number): Point {
  const conditions = record(PointOpenConditions, { accountLvl });
  return record(Point, { uid, type: PointType.Gate, conditions });
}

// Level 0 lies below every table entry and gives zeros with all four levelled features locked.
// Levels 4 and 5 sit on either side of the second hero cap, so 5 turns into 10, and level 30 is
// past the last entry, where the totals stay but nothing new opens.
test.each([
  { level: 0, caps: 0, slots: 0, features: [], locked: 4, gate: undefined, newCap: undefined },
  {
    level: 4,
    caps: 5,
    slots: 1,
    features: [Feature.Arena],
    locked: 1,
    gate: "a",
    newCap: undefined,
  },
  { level: 5, caps: 10, slots: 1, features: [Feature.Clans], locked: 0, gate: "c", newCap: 10 },
  { level: 30, caps: 40, slots: 3, features: [], locked: 0, gate: undefined, newCap: undefined },
])("account level $level opens what it should", (expected) => {
  // Two gates share level 4 on purpose: the service names one gate for a level, and the case
  // expects the first, a.
  const { arcs, points } = campaignOf([gate("a", 4), gate("b", 4), gate("c", 5)]);
  // The case itself serves as the account's resources, since the service reads nothing but its
  // level.
  const service = new UnlockFeatureInfoService(expected, arcs, points, new BalanceValues());
  expect({
    level: expected.level,
    caps: service.getHeroesMaxLevel(),
    slots: service.getConsumablesSlotsNumber(),
    features: service.getNewFeatures(),
    locked: Feature.values.filter((feature) => service.isFeatureLocked(feature)).length,
    gate: service.getNewGate()?.pointUid,
    newCap: service.getNewHeroesMaxLvl(),
  }).toEqual(expected);
  expect([0, 1, 2, 3, 4].map((count) => service.getConsumableSlotsLvlUnlock(count))).toEqual([
    1,
    2,
    6,
    8,
    undefined,
  ]);
});

// The answers have an order: with 1 star and a hero of level 7 both complaints apply, and the
// stars win. For a mission of level 10 a hero of level 8 is still strong enough and one of level 7
// is not.
test.each([
  { stars: undefined, hero: 10, answer: "UncompletedMission" },
  { stars: 1, hero: 7, answer: "NotEnoughStars" },
  { stars: 2, hero: 7, answer: "WeakHero" },
  { stars: 2, hero: 8, answer: "Ok" },
])("$stars stars and a hero of level $hero: $answer", ({ stars, hero, answer }) => {
  const uid = "arc00_a";
  const fights = [new FightInfo(), new FightInfo()];
  const missions = new MissionsDatabase([record(Mission, { uid, level: 10, fights })]);
  const { points } = campaignOf([record(Point, { uid, type: PointType.Mission })]);
  const progress = new CampaignProgressService(new CampaignState(), points);
  progress.openArc("arc00");
  progress.setCurrentPoint("arc00", uid);
  // Without stars no passed point is stored, and that absence is what makes the mission
  // uncompleted.
  if (stars) {
    const state = record(PassedPointState, { uid, earnedStarsAmount: stars });
    progress.campaignState.addPassedPoint("arc00", state);
  }
  const powers = new PowerCalculatorImpl(new BalanceValues());
  // The first hero is far above the mission's level, so a refusal shows that one weak hero is
  // enough and that the team's average, 13.5 with a hero of level 7, does not make up for it.
  const team = [new PlayerHero("a", 20), new PlayerHero("b", hero)];
  const result = new AutofightPrecondition().check(
    team,
    missions,
    powers,
    new MobDatabase(),
    progress,
  );
  expect(result.name).toBe(answer);
});
