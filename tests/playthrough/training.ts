// On the heroes' screen: orbs for who lacks little, a training for who is ready, and the wait for its end.
import { spheresInStock } from "#game/client/meta/stock";
import { isAtLevelCap } from "#game/client/ui/heroes/hero_state";
import { game } from "#game/globals";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Guest } from "./guest";

/**
 * orbsMissing divides by this, so it has to agree with what one orb really gives; otherwise the
 * hero gets too few or too many.
 */
const EXP_OF_AN_ORB = 200;
/** Each takes a tap. */
const MOST_ORBS_AT_ONCE = 40;

const costOfTraining = ({ levelId }: PlayerHero) => game.TrainingService.getTrainCost(levelId);

/** Gold that he keeps for the next two trainings of each. */
export const savingsFor = (team: readonly PlayerHero[]) =>
  2 * team.reduce((sum, hero) => sum + costOfTraining(hero), 0);

/**
 * Asks canRise twice: once so as not to open the screen for nothing, and again before each hero,
 * because the orbs and gold given to one may be lacking for the next.
 */
export async function train(guest: Guest, team: readonly PlayerHero[]): Promise<void> {
  if (!team.some(canRise)) return;
  const { visitor } = guest;
  await visitor.tap("btn_heroes");
  await guest.carryOn();
  for (const hero of team) {
    if (!canRise(hero)) continue;
    await chooseHero(guest, hero);
    await giveOrbs(guest, orbsMissing(hero));
    await guest.open("btn_train");
    if (!hero.trainingState)
      throw new Error(`${hero.heroId} does not train\n${visitor.describe()}`);
  }
  // A hero who does not train counts as 0, so the latest end wins and one leap of time finishes
  // the trainings of the whole team.
  const ends = team.map(({ trainingState }) => trainingState?.completionTime.getTime() ?? 0);
  await visitor.passTime(Math.max(...ends) - visitor.server.now());
  await guest.toMap();
}

/** On the heroes' screen. */
export async function chooseHero(guest: Guest, hero: PlayerHero): Promise<void> {
  // The avatars are numbered by the place in the profile's full list of heroes, not by the place
  // in the team.
  await guest.reach(`avatar${game.Profile.getHeroes().getAll().indexOf(hero)}`);
}

function canRise(hero: PlayerHero): boolean {
  return (
    !isAtLevelCap(hero) &&
    orbsMissing(hero) <= Math.min(spheresInStock(), MOST_ORBS_AT_ONCE) &&
    costOfTraining(hero) <= game.Profile.getResources().softCurrency
  );
}

/**
 * Rounds up, as orbs cannot be split: 450 missing points take 3 orbs. Experience beyond the next
 * level would give a negative number, hence the floor of 0.
 */
function orbsMissing({ levelId, exp }: PlayerHero): number {
  const missing = game.HeroLevelProgression.getExperience(levelId + 1) - exp;
  return Math.max(0, Math.ceil(missing / EXP_OF_AN_ORB));
}

async function giveOrbs(guest: Guest, amount: number): Promise<void> {
  if (amount === 0) return;
  await guest.open("exp_sphere_block");
  // Counts from 1 because one orb is taken as chosen when the block opens: 3 orbs need two taps.
  for (let chosen = 1; chosen < amount; chosen++) await guest.visitor.tap("btn_plus");
  await guest.open("btn_apply");
}
