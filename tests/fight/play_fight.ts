/*
 * Drives a fight from its plan to its result without a screen. One random source is made from the
 * seed and serves the planning first and the calculator afterwards. The loop then presses the
 * buttons, advances the time and plays the queued commands until the calculator is finished. The
 * result is picked from the victory or defeat command as it passes through the presentation, so
 * commands must be played before the result is read.
 */
import type { Calculator } from "#game_core/fight/calculator";
import { CalculatorFactory } from "#game_core/fight/calculator/calculator_factory";
import type { AnyCommand } from "#game_core/fight/commands_queue";
import type { Balance } from "#game_core/model/balance";
import { type Random, seededRandom } from "#game_core/random";
import { StatisticsCollector } from "#game_core/statistics/statistics_collector";
import { arenaBalance, type FightPlan, planFight, type Wishes } from "./arena";
import { playHeroes } from "./stand_in_player";
import { StandInPresentation } from "./stand_in_presentation";

/** Frame time of a step, in seconds. */
const STEP_SECONDS = 0.1;
/** No fight lasts longer on its own line, in seconds. */
const LONGEST_FIGHT_SECONDS = 3600;

export interface Watcher {
  onStart?(calc: Calculator): void;
  onStep?(calc: Calculator): void;
  onCommand?(command: AnyCommand, calc: Calculator): void;
  onEnd?(calc: Calculator): void;
}

export interface Manner {
  /** Presses the buttons before each step. */
  hand?: (calc: Calculator) => void;
  stepSeconds?: number;
}

export interface FightReport {
  result: "victory" | "defeat";
  seconds: number;
}

/** The same seed and wishes give the same fight. */
export function playFight(seed: number, wishes: Wishes = {}, watcher: Watcher = {}): FightReport {
  // Planning and fight share this generator, so one more draw while planning shifts the later
  // draws of the fight.
  const random = seededRandom(seed);
  return playPlan(planFight(seed, random, wishes), arenaBalance, random, watcher);
}

export function playPlan(
  { fightInfo, missionState, left, right }: FightPlan,
  balance: Balance,
  random: Random,
  watcher: Watcher = {},
  { hand = playHeroes, stepSeconds = STEP_SECONDS }: Manner = {},
): FightReport {
  const calc = CalculatorFactory.create(fightInfo, missionState, undefined, random);
  let result: FightReport["result"] | undefined;
  const presentation = new StandInPresentation((command) => {
    if (command.name === "victory" || command.name === "defeat") result = command.name;
    watcher.onCommand?.(command, calc);
  });
  // Comes before init, so a watcher can take hold of the calculator before the sides are handed to
  // it.
  watcher.onStart?.(calc);
  calc.init(balance, new StatisticsCollector(), undefined, left, right);
  // Plays what init has queued, before the first step adds more.
  presentation.play(calc.cmd);
  while (!calc.finished) {
    hand(calc);
    calc.update(stepSeconds);
    // Runs before the step's commands are played: if a watcher throws here, onCommand never hears
    // of them.
    watcher.onStep?.(calc);
    presentation.play(calc.cmd);
    if (calc.scale.get_position() > LONGEST_FIGHT_SECONDS) {
      throw new Error(`Still undecided after ${LONGEST_FIGHT_SECONDS} s`);
    }
  }
  watcher.onEnd?.(calc);
  if (!result) throw new Error("The fight ended without a result");
  return { result, seconds: calc.scale.get_position() };
}
