// How many whole fights of three against three one core plays in a second, without a screen.
import { CalculatorFactory } from "#game_core/fight/calculator/calculator_factory";
import { seededRandom } from "#game_core/random";
import { StatisticsCollector } from "#game_core/statistics/statistics_collector";
import { arenaBalance, type FightPlan, planFight } from "../fight/arena";
import { playHeroes } from "../fight/stand_in_player";

const FEWEST_FIGHTS = 1000;

/** Different line-ups, over and over. */
const LINE_UPS = 200;
const WARM_UP_MS = 1000;
const MEASURED_MS = 3000;
/** Frame time of a step, in seconds: events fall due at the same moments whatever it is. */
const STEP_SECONDS = 0.1;

interface FightsResult {
  fightsPerSecond: number;
  /** Average length of a fight on its own line. */
  fightSeconds: number;
}

export function benchFights(): boolean {
  const plans = Array.from({ length: LINE_UPS }, (_, index) => threeAgainstThree(index));
  playFor(WARM_UP_MS, plans);
  const { fightsPerSecond, fightSeconds } = playFor(MEASURED_MS, plans);
  console.log(
    `fights of 3 against 3       ${fightsPerSecond.toFixed(0)} a second on one core, at least ${FEWEST_FIGHTS}; ${fightSeconds.toFixed(0)} s each on their own line`,
  );
  return fightsPerSecond >= FEWEST_FIGHTS;
}

function threeAgainstThree(index: number): FightPlan {
  // Every fourth seed is a scripted fight.
  const seed = index * 4 + 1;
  const plan = planFight(seed, seededRandom(seed));
  plan.right.characters.length = 3;
  return plan;
}

function playFor(durationMs: number, plans: readonly FightPlan[]): FightsResult {
  const start = performance.now();
  let fights = 0;
  let seconds = 0;
  while (performance.now() - start < durationMs) {
    seconds += play(plans[fights % plans.length]!, fights);
    fights++;
  }
  const fightsPerSecond = (fights * 1000) / (performance.now() - start);
  return { fightsPerSecond, fightSeconds: seconds / fights };
}

function play({ left, right }: FightPlan, seed: number): number {
  const calc = CalculatorFactory.makeDefaultCalculator(undefined, seededRandom(seed));
  calc.init(arenaBalance, new StatisticsCollector(), undefined, left, right);
  while (!calc.finished) {
    playHeroes(calc);
    calc.update(STEP_SECONDS);
    while (calc.cmd.pop());
  }
  return calc.scale.get_position();
}
