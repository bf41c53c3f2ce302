// Training: experience fills a level, time and money lead to the next.

import { TimersService } from "#game_core/model/player/timers_service";
import type * as api from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { experienceMissing, levelCap } from "../campaign/rewards";
import { trainingRecord } from "../player/player_records";
import type { HeroState } from "../player/player_state";
import { EXPERIENCE_SPHERE, takeConsumable } from "../player/stock";
import { isTraining, levelUp, settleTraining } from "../player/training_run";
import type { Turn } from "../player/turn";
import { payHard, paySoft } from "../player/wallet";
import type { Fields } from "../request/endpoint";
import { Refusal } from "../request/refusal";

/** Hard currency by which the client's price may lag behind: it was read a moment earlier. */
const PRICE_DELAY = 1;

/** Hard currency for skipping the whole of a training. */
const skipCostOf = (seconds: number) => 2 + Math.floor(seconds / 240);

/**
 * Starts a training, or answers with the one already running. A repeated request skips the whole
 * block, so it neither pays again nor moves the end.
 */
export function trainHero(
  turn: Turn,
  { id, price }: { id: number; price: api.Price },
): Fields<api.TrainAnswer> {
  const { player, now, world } = turn;
  const hero = turn.heroByInstance(id);
  if (!isTraining(hero)) {
    // A training that is over must become a level first: the checks, the cost and the time below
    // all go by hero.level.
    confirmTraining(turn, hero);
    if (!isReadyForTraining(turn, hero)) throw new Refusal("NOT_ALLOWED");
    // The cost is looked up under the level to be reached, the time under the present one: a hero
    // at level 1 pays the cost of 2 and waits the time of 1.
    paySoft(player, world.heroLevels.getCost(hero.level + 1), price, world);
    const seconds = world.heroLevels.getTrainingTimeInSeconds(hero.level);
    // Moments are in milliseconds, the time in seconds: 600 seconds end at now + 600,000, with a
    // skip cost of 2 + 2 = 4.
    hero.training = {
      startedAt: now,
      endsAt: now + seconds * 1000,
      skipCost: skipCostOf(seconds),
    };
  }
  return { trainingState: SerializationService.serialize(trainingRecord(hero.training!)) };
}

export function skipTraining(turn: Turn, { id, price }: { id: number; price: number }): object {
  const { player, now } = turn;
  const hero = turn.heroByInstance(id);
  const { training } = hero;
  // Nothing left to skip means nothing to pay, so a repeated request costs no second time.
  if (!training || training.isDone) return {};
  const { startedAt, endsAt, skipCost } = training;
  // The price is worked out here from the training's own times. The client's figure only goes
  // along for comparison, raised by one: an offer of 2 is passed on as 3.
  const own = TimersService.getCurrentSkipCost(startedAt, endsAt, now, skipCost);
  payHard(player, own, price + PRICE_DELAY);
  training.endsAt = now;
  settleTraining(hero, now);
  return {};
}

/** The player has seen that the training is over. */
export function levelUpHero(turn: Turn, { id }: { id: number }): Fields<api.HeroLevelUpAnswer> {
  const hero = turn.heroByInstance(id);
  // Before the end this changes nothing, and the hero is sent back at the old level.
  confirmTraining(turn, hero);
  return { hero: SerializationService.serialize(turn.records.hero(hero)) };
}

/**
 * Fills the present level and no further. With 100 missing, a sphere worth 200 adds 100 and the
 * rest is lost.
 */
export function useSpheres(
  turn: Turn,
  { heroId, consumables }: { heroId: number; consumables: { uid: string; amount: number }[] },
): Fields<api.ApplySphereAnswer> {
  const { player, world, records } = turn;
  const hero = turn.heroByInstance(heroId);
  confirmTraining(turn, hero);
  const missing = experienceMissing(turn, hero);
  if (missing === 0) throw new Refusal("NOT_ALLOWED");
  let gained = 0;
  for (const { uid, amount } of consumables) {
    const sphere = world.consumables.getConsumable(uid);
    // An unknown uid gives undefined here and is refused like any other consumable that is no
    // sphere.
    if (sphere?.consumableClassName !== EXPERIENCE_SPHERE) throw new Refusal("NOT_ALLOWED");
    takeConsumable(player, uid, amount);
    gained += amount * Number(sphere.properties.get("value"));
  }
  hero.exp += Math.min(gained, missing);
  return {
    consumableInventory: SerializationService.serialize(records.consumables()),
    heroXp: hero.exp,
  };
}

function confirmTraining({ world, now }: Turn, hero: HeroState): void {
  levelUp(hero, world.heroLevels.getMaxLevelId(), now);
}

/**
 * A full level is not enough: at the cap for this turn the hero has to wait, however much
 * experience there is.
 */
function isReadyForTraining(turn: Turn, hero: HeroState): boolean {
  return hero.level < levelCap(turn) && experienceMissing(turn, hero) === 0;
}
