// Brings a new player to where a test wants him, by the server's own rules as far as the story goes.

import type { Point } from "#game_core/campaign/point";
import { PointType } from "#game_core/model/enums";
import { pick } from "#game_core/random";
import { TUTORIAL_IDS } from "#game_core/tutorial/tutorial_ids";
import { grantHero, markPassed } from "#server/campaign/map";
import { passPoint } from "#server/campaign/pass_point";
import { rewardVictory } from "#server/campaign/rewards";
import { giveItems } from "#server/player/item_gifts";
import { addConsumable } from "#server/player/stock";
import type { Turn } from "#server/player/turn";
import { energyRules } from "#server/world/account_levels";
import type { World } from "#server/world/world";
import type { Account } from "../account";

/**
 * Turns a fresh player into the one an account describes. The story is played first, point by
 * point through the arcs up to a goal, with the rewards and map marks of the server's own
 * functions. The account's wishes are then laid over the result, so what they set replaces what
 * the story left. Items are drawn with the turn's random numbers, and a clan can be joined or
 * founded with made-up players as company.
 */
const RICHES = 1_000_000;
/**
 * giveAnyItems tries ranks 0 to 19 and keeps those for which the item has stats.
 */
const MOST_RANKS = 20;
const CHAT = [
  "Welcome to the clan!",
  "Has anybody got past the third act? My team falls in the last fight every time, whoever stands in front.",
  "Take a healer along.",
];

export function prepareAccount(turn: Turn, account: Account): void {
  const { player, world } = turn;
  const storyLevel = playStory(turn, goalOf(world, account));
  player.level = account.level ?? player.level;
  // Reputation gathered in the story is dropped only when the account names a level; otherwise
  // both stay as the story left them.
  if (account.level !== undefined) player.reputation = 0;
  if (account.rich) Object.assign(player, { soft: RICHES, hard: RICHES });

  const { heroes = [] } = account;
  const joining = heroes === "all" ? world.heroes.getAll().map(({ id }) => id) : heroes;
  for (const uid of joining) grantHero(turn, { uid, level: 1, instanceId: 0 });
  // Without a wish, heroes get the level of the hardest mission won, held to the cap: 12 with a
  // cap of 10 gives 10. A level that is asked for is not capped.
  const level = account.heroLevel ?? Math.min(storyLevel, turn.unlocks.getHeroesMaxLevel());
  for (const hero of player.heroes) Object.assign(hero, { level, exp: 0 });

  giveAnyItems(turn, account.items ?? 0);
  if (account.consumables) {
    for (const { id } of world.consumables.getConsumables()) {
      addConsumable(player, id, account.consumables);
    }
  }
  if (account.clan) enterClan(turn, account.clan);
  for (const kind of ["pve", "pvp"] as const) {
    // Comes after the level is settled, since the maximum depends on it.
    player.energy[kind] = { value: energyRules(kind, player.level).max };
  }
  // An end at time 0 is long past, so no offer is running unless the account wants them.
  if (!account.offers)
    player.offerEnds = Object.fromEntries(world.offers.map(({ uid }) => [uid, 0]));
  player.events = [];
  const { tutorials: unseen = [] } = account;
  // With nothing named, all tutorials count as completed; with "all", none is marked here.
  const seen = unseen === "all" ? [] : TUTORIAL_IDS.filter((id) => !unseen.includes(id));
  for (const id of seen) player.tutorials[id] = "Completed";
}

/** Uid of the first point that stays unplayed; none when the whole story is wanted. */
function goalOf({ arcs, points }: World, { act, at }: Account): string | undefined {
  const roads = arcs.getArcs().map(({ id }) => points.getPoints(id));
  if (at && !roads.flat().some(({ uid }) => uid === at)) throw new Error(`No point "${at}"`);
  // With neither at nor act, only the opening point gets played. Act 0 stops before the first
  // point, and an act beyond the last arc gives undefined, which means the whole story.
  return at ?? (act === undefined ? roads[0]![0]!.nextPointsUids[0] : roads[act]?.[0]?.uid);
}

/** Gates stay shut unless the goal lies behind one. Returns the level of the hardest mission won. */
function playStory(turn: Turn, goal: string | undefined): number {
  let level = 1;
  for (const { id: arcUid } of turn.world.arcs.getArcs()) {
    const points = new Map(turn.world.points.getPoints(arcUid).map((point) => [point.uid, point]));
    const open = [...points.values()].slice(0, 1);
    // Two roads may lead to one point; this set keeps it from being queued and rewarded twice.
    const seen = new Set(open);
    while (open.length > 0) {
      // Checked before a point is taken out, so the goal itself stays open and unplayed.
      if (open.some(({ uid }) => uid === goal)) return level;
      const index = open.findIndex(({ type }) => type !== PointType.Gate);
      // Only gates are left. If the goal is not in this arc, the arc ends here; otherwise index -1
      // becomes 0 below and the first gate is passed.
      if (index < 0 && !points.has(goal ?? "")) break;
      const point = open.splice(Math.max(index, 0), 1)[0]!;
      level = Math.max(level, pass(turn, arcUid, point));
      for (const next of point.nextPointsUids.flatMap((uid) => points.get(uid) ?? [])) {
        if (!seen.has(next)) open.push(next);
        seen.add(next);
      }
    }
  }
  return level;
}

/** Returns the level of the point's mission, 0 without one. */
function pass(turn: Turn, arcUid: string, point: Point): number {
  const address = { arcUid, pointUid: point.uid };
  if (point.type !== PointType.Mission) {
    // Lifts the account to the level that the point demands before passing it; a higher level
    // stays.
    turn.player.level = Math.max(turn.player.level, point.conditions?.accountLvl ?? 0);
    passPoint(turn, address);
    return 0;
  }
  const mission = turn.world.missions.getMission(point.uid)!;
  rewardVictory(turn, mission, [], true);
  markPassed(turn, address, 3);
  return mission.level;
}

function giveAnyItems(turn: Turn, count: number): void {
  const { world, random } = turn;
  const ranks = Array.from({ length: MOST_RANKS }, (_, rank) => rank);
  const kinds = Array.from({ length: count }, () => {
    const { uid } = pick(world.items.getAll(), random)!;
    // If no rank has stats, pick finds nothing and the rank falls back to 0.
    const known = ranks.filter((rank) => world.itemStats.get(uid, rank));
    return { uid, rank: pick(known, random) ?? 0 };
  });
  giveItems(turn, kinds);
}

function enterClan({ store, playerId, player, now }: Turn, role: "member" | "admin"): void {
  const { clans, players } = store;
  // Candidates are made-up players with ids below the new one who have no clan yet.
  const free = Array.from({ length: playerId - 1 }, (_, index) => index + 1).filter(
    (id) => players.isMadeUp(id) && clans.clanOf(id) === undefined,
  );
  const id = role === "admin" ? clans.add(`Company of ${player.name}`, playerId) : 1;
  if (id === undefined) throw new Error(`Two admins are named ${player.name}`);
  if (role === "member") clans.addMember(id, playerId);
  else {
    // splice takes them out of the list, so the three who ask to join are not among the twelve
    // members.
    for (const member of free.splice(0, 12)) clans.addMember(id, member);
    for (const asking of free.splice(0, 3)) clans.addRequest(id, asking);
  }
  // A clan that already has messages keeps its chat as it is, so a second newcomer doesn't repeat
  // these lines.
  if (clans.messagesOf(id).length > 0) return;
  const others = clans.membersOf(id).filter((member) => member !== playerId);
  CHAT.forEach((text, index) => {
    // Ten minutes apart: the three lines were sent 30, 20 and 10 minutes before now. Each needs a
    // different member besides the player.
    const sentAt = now - (CHAT.length - index) * 600_000;
    clans.addMessage(id, { senderId: others[index]!, text, sentAt });
  });
}
