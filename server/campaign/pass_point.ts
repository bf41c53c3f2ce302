/*
 * Passes the points of a map that have no fight. Once the point proves reachable and of the right
 * type, a first pass is recorded and rewarded, while a repeat gets the same next arc but no second
 * reward.
 */
import { PointType } from "#game_core/model/enums";
import type * as api from "#game_core/proto/api";
import type { PointAddress } from "../player/player_state";
import type { Turn } from "../player/turn";
import type { Fields } from "../request/endpoint";
import { Refusal } from "../request/refusal";
import { grantHero, isPassed, markPassed, playablePoint } from "./map";

/** Dialogues and gates; a passed one only becomes the current point. */
export function passPoint(
  turn: Turn,
  address: PointAddress,
): Omit<Fields<api.PassPointAnswer>, "account"> {
  const { player } = turn;
  const point = playablePoint(turn, address);
  const isGate = point.type === PointType.Gate;
  if (!isGate && point.type !== PointType.Dialogue) throw new Refusal("NOT_ALLOWED");
  if (isGate && player.level < point.conditions.accountLvl) throw new Refusal("NOT_ALLOWED");
  // Must be asked before markPassed, after which it would be true for a first pass too.
  if (isPassed(turn, address)) {
    player.currentPoint = address;
    // The first answer may have been lost.
    return { nextArcUid: turn.world.arcOpenedBy.get(address.pointUid) };
  }
  const nextArcUid = markPassed(turn, address);
  const reward = point.rewards?.account;
  if (!reward) return { nextArcUid };
  // Currencies are added here without being listed in the answer's rewards, which name only the
  // hero.
  player.soft += reward.softCurrency ?? 0;
  player.hard += reward.hard ?? 0;
  const unlockedHero = reward.unlockedHero ? grantHero(turn, reward.unlockedHero) : undefined;
  return { nextArcUid, rewards: { account: { unlockedHero } } };
}
