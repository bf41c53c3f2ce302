// Fights against the teams of other players, who need not be there.

import { Feature } from "#game_core/model/enums";
import { ARENA_STATS, CharacterLevel } from "#game_core/model/units/character_level";
import type * as api from "#game_core/proto/api";
import { pick } from "#game_core/random";
import { countForDailyMissions, DailyMissionType } from "../account/daily_missions";
import { earnExperience } from "../campaign/rewards";
import { PlayerRecords } from "../player/player_records";
import type { ArenaMatch, HeroState, OpenArenaFight, PlayerState } from "../player/player_state";
import { chooseSlots, settleStock } from "../player/stock";
import { isTraining } from "../player/training_run";
import type { Turn } from "../player/turn";
import type { Fields } from "../request/endpoint";
import { Refusal } from "../request/refusal";

/** The opponent is one of so many that are closest in rating. */
const CANDIDATES = 8;

/** No fight lasts so long. Until then a login may be that of a second tab. */
const FORGOTTEN_AFTER_MS = 30 * 60_000;

/** Soft currency for each hero level. */
const VICTORY_PAY = 60;
const DEFEAT_PAY = 20;
const SKIP_PRICE = 10;
/** Shares of what a mission of the team's level would bring. */
const VICTORY_EXPERIENCE = 1 / 2;
const DEFEAT_EXPERIENCE = 1 / 10;
/** A mission brings this part of what a level needs. */
const MISSION_SHARE = 1 / 6;

/** Most that one fight changes a rating, and the lead at which one side wins ten times as often. */
const RATING_STEP = 32;
const TENFOLD_LEAD = 400;

type OpponentFields = Fields<api.PvpOpponentAnswer>;

/** Asking again brings the same opponent: another one has his price. */
export function requestOpponent(
  turn: Turn,
  { heroes }: { heroes: (string | null)[] },
): OpponentFields {
  const { player, unlocks } = turn;
  const chosen = heroes.filter((heroId) => heroId !== null);
  const isTeam =
    chosen.length > 0 &&
    new Set(chosen).size === chosen.length &&
    chosen.every((heroId) => turn.hero(heroId));
  if (!isTeam || unlocks.isFeatureLocked(Feature.Arena)) throw new Refusal("NOT_ALLOWED");
  forfeitFight(turn);
  player.pvpTeam = heroes;
  return matchAnswer(turn, player.match ?? findMatch(turn));
}

/** Who cannot pay keeps the opponent. */
export function repickOpponent(turn: Turn, { matchId }: { matchId: number }): OpponentFields {
  const { player } = turn;
  const { match } = player;
  if (!match) throw new Refusal("NOT_FOUND");
  if (match.id !== matchId || player.soft < match.skipPrice) return matchAnswer(turn, match);
  player.soft -= match.skipPrice;
  return matchAnswer(turn, findMatch(turn));
}

export function startArenaFight(
  turn: Turn,
  {
    matchId,
    equippedConsumables,
  }: { matchId: number; equippedConsumables: Parameters<typeof chooseSlots>[1] },
): Fields<api.StartPvpFightAnswer> {
  const { player } = turn;
  // A start that is asked for again is the same fight, and costs nothing.
  const fight =
    player.arenaFight?.matchId === matchId ? player.arenaFight : openFight(turn, matchId);
  if (arenaTeam(turn).some(isTraining)) throw new Refusal("BUSY");
  fight.slots = chooseSlots(turn, equippedConsumables);
  return { id: fight.id };
}

function openFight({ player, store, now }: Turn, matchId: number): OpenArenaFight {
  const { match, energy } = player;
  if (match?.id !== matchId) throw new Refusal("NOT_FOUND");
  if (energy.pvp.value < 1) throw new Refusal("NOT_ENOUGH_ENERGY");
  energy.pvp.value -= 1;
  const { opponentId } = match;
  player.match = undefined;
  player.arenaFight = { id: store.nextId("fight"), matchId, opponentId, startedAt: now, slots: [] };
  return player.arenaFight;
}

export function finishArenaFight(
  turn: Turn,
  end: { id: number; victory: boolean; consumableInventory: ReadonlyMap<string, number> },
): Fields<api.FinishPvpFightAnswer> {
  const { player } = turn;
  if (player.lastArenaAnswer?.id === end.id) {
    return player.lastArenaAnswer.fields as Fields<api.FinishPvpFightAnswer>;
  }
  const fight = player.arenaFight;
  if (fight?.id !== end.id) throw new Refusal("NOT_FOUND");
  const amount = settleStock(player, fight.slots, end.consumableInventory);
  countForDailyMissions(turn, DailyMissionType.UseConsumables, { amount });
  if (end.victory) countForDailyMissions(turn, DailyMissionType.WinArenaFights);

  const softCurrency = (end.victory ? VICTORY_PAY : DEFEAT_PAY) * meanLevel(turn);
  player.soft += softCurrency;
  const fields = {
    units: arenaExperience(turn, end.victory),
    softCurrency,
    rating: closeFight(turn, fight, { isVictory: end.victory, at: turn.now }),
  };
  player.lastArenaAnswer = { id: end.id, fields };
  return fields;
}

export function forfeitForgottenFight(turn: Turn): void {
  const fight = turn.player.arenaFight;
  if (fight && turn.now - fight.startedAt >= FORGOTTEN_AFTER_MS) forfeitFight(turn);
}

/** A fight whose end was never told is lost, and pays nothing. It may be closed days later. */
function forfeitFight(turn: Turn): void {
  const fight = turn.player.arenaFight;
  if (fight) closeFight(turn, fight, { isVictory: false, at: fight.startedAt });
}

/** Returns the change of the player's rating. */
function closeFight(
  turn: Turn,
  fight: OpenArenaFight,
  { isVictory, at }: { isVictory: boolean; at: number },
): number {
  turn.player.arenaFight = undefined;
  turn.player.lastArenaFightAt = at;
  return settleRatings(turn, fight.opponentId, isVictory);
}

function arenaTeam(turn: Turn): HeroState[] {
  return turn.player.pvpTeam.flatMap((heroId) => (heroId && turn.hero(heroId)) || []);
}

function meanLevel(turn: Turn): number {
  const levels = arenaTeam(turn).map(({ level }) => level);
  return Math.round(levels.reduce((sum, level) => sum + level, 0) / Math.max(1, levels.length));
}

function findMatch(turn: Turn): ArenaMatch {
  const { player, playerId, store, unlocks, random, world } = turn;
  const arenaLevel = unlocks.getLevelUnlock(Feature.Arena);
  const current = player.match?.opponentId ?? playerId;
  const candidates = store.ranking.nearest(playerId, current, arenaLevel, CANDIDATES);
  const opponentId = pick(candidates, random);
  if (opponentId === undefined) throw new Refusal("NOT_FOUND");
  const match = {
    id: store.nextId("match"),
    opponentId,
    skipPrice: SKIP_PRICE * meanLevel(turn),
    opponent: describeOpponent(store.players.get(opponentId)!.state, world),
  };
  player.match = match;
  return match;
}

function matchAnswer({ player }: Turn, { id, skipPrice, opponent }: ArenaMatch): OpponentFields {
  return { rating: player.rating, match: { matchId: id, skipPrice, opponent } };
}

function describeOpponent(opponent: PlayerState, world: Turn["world"]): ArenaMatch["opponent"] {
  const records = new PlayerRecords(opponent, world);
  const chosen = opponent.pvpTeam.some((heroId) => heroId) ? opponent.pvpTeam : opponent.team;
  const defaults = CharacterLevel.MakeDefaultStats();
  const heroes = chosen.flatMap((heroId) => {
    const state = opponent.heroes.find((hero) => hero.heroId === heroId);
    if (!state) return [];
    const hero = records.hero(state);
    const attributes = records.statsOf(hero);
    const stats = Object.fromEntries(
      ARENA_STATS.map((stat) => [stat, attributes.get(stat)?.eval() ?? defaults.get(stat) ?? 0]),
    );
    return [{ uid: hero.heroId, level: hero.levelId, power: hero.power, stats }];
  });
  const consumables = opponent.equippedConsumables.map((id) => {
    const number = id === null ? 0 : (opponent.consumables[id] ?? 0);
    return { id: number > 0 ? id : null, number };
  });
  const { name, rating, avatarUrl } = opponent;
  return { name, rating, avatarUrl, heroes, consumables };
}

function arenaExperience(turn: Turn, isVictory: boolean) {
  const needed = turn.world.heroLevels.getExperience(meanLevel(turn) + 1);
  const share = isVictory ? VICTORY_EXPERIENCE : DEFEAT_EXPERIENCE;
  const amount = Math.round(needed * MISSION_SHARE * share);
  const heroIds = arenaTeam(turn).map(({ heroId }) => heroId);
  return earnExperience(turn, heroIds, amount).map(({ id, xp, level, earnedXp }) => {
    return { id, xp, level, earnedXp };
  });
}

/**
 * What one wins the other loses. Made-up players keep their ratings, as they keep their strength: else those who
 * grow past them would push them down among the beginners. Returns the player's change.
 */
function settleRatings({ player, store }: Turn, opponentId: number, isVictory: boolean): number {
  const opponent = store.players.get(opponentId)!.state;
  const expected = 1 / (1 + 10 ** ((opponent.rating - player.rating) / TENFOLD_LEAD));
  const change = Math.round(RATING_STEP * ((isVictory ? 1 : 0) - expected));
  const before = player.rating;
  player.rating = Math.max(0, before + change);
  if (!store.players.isMadeUp(opponentId)) {
    opponent.rating = Math.max(0, opponent.rating - change);
    store.players.save(opponentId, opponent);
  }
  return player.rating - before;
}
