/*
 * Plays arena fights, clan life, boards and profiles through the requests of test players and
 * checks the answers. Most tests share one server and one clock, so players, clans and passed time
 * carry over from test to test, in the order written. Time moves only when the clock is changed,
 * and made-up players act on a player's next request, so a test passes time and then asks. Tests
 * that reach into the store or need an undisturbed world start their own server.
 */
import { existsSync } from "node:fs";
import { expect, test } from "vitest";
import type { Clan } from "#game_core/clans/clan";
import type { ClanDetails } from "#game_core/clans/clan_details";
import type { ClanInvitation } from "#game_core/clans/clan_invitation";
import type { Message } from "#game_core/clans/message";
import type { Event } from "#game_core/events/event";
import { ConsumableInventory } from "#game_core/model/items/consumable_inventory";
import type { PlayerProfile } from "#game_core/model/player/player_profile";
import type { Id } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { newPlayer } from "../player/new_player";
import { MAX_MEMBERS } from "../store/clans";
import { Store } from "../store/store";
import { read, startTestServer, TestPlayer } from "../testing/test_player";

const HOUR_MS = 3_600_000;

const readAll = <Held>(texts: string[]) => texts.map((text) => read<Held>(text));

const { server, clock } = startTestServer();
/**
 * This always uses the shared server and clock, so tests with their own server spell out the same
 * steps.
 */
const arrive = async (name: string, level: number) =>
  (await new TestPlayer(server, name).logIn()).reachLevel(level, clock);
const idOf = async (player: TestPlayer) => (await player.load()).id;

/**
 * The report of a finished fight as the client sends it. Victory is only what the client claims:
 * the tests below always claim it, and the server decides whether it still counts.
 */
const fightEnd = (id: Id, victory: boolean) => ({
  id,
  victory,
  units: [{ id: "korvald_base", health: 10 }],
  consumableInventory: SerializationService.serialize(new ConsumableInventory()),
  statistics: "",
});

test("an arena fight costs one energy, pays once and moves the rating", async () => {
  const player = await arrive("Ann", 4);
  const { match, rating } = await player.post("pvp/requestOpponent", {
    playerId: 1,
    heroes: ["korvald_base", null, null],
  });
  expect(rating).toBe(1000);
  expect(match.opponent.heroes.length).toBeGreaterThan(0);
  expect(match.opponent.heroes[0]?.stats?.health).toBeGreaterThan(1000);

  const other = (await player.post("pvp/repickOpponent", { matchId: match.matchId })).match;
  expect(other.opponent.name).not.toBe(match.opponent.name);
  const { matchId } = other;
  const start = () => player.post("pvp/startFight", { matchId, equippedConsumables: "ah" });
  const { id } = await start();
  // A repeated start must return the fight already begun, with the energy at 4 after both calls
  // together.
  expect(await start()).toMatchObject({ id, resources: { energyPvP: 4 } });

  // Read after the start and before the end, so that the difference is the pay for this fight
  // alone.
  const soft = (await player.get("profile/resources")).resources.currencySoft;
  const end = await player.post("pvp/finishFight", fightEnd(id, true));
  expect(end.units).toEqual([{ id: "korvald_base", xp: 100, level: 1, earnedXp: 0 }]);
  expect(end.rating).toBeGreaterThan(0);
  expect(end.resources).toMatchObject({
    pvpRating: 1000 + end.rating,
    currencySoft: soft + end.softCurrency,
  });
  // A second report of the same fight gets the same rating change and the same totals, so a client
  // may repeat it without being paid twice.
  const again = await player.post("pvp/finishFight", fightEnd(id, true));
  expect([again.rating, again.resources]).toEqual([end.rating, end.resources]);

  const { top100 } = await player.post("leaderboards/players_24h");
  expect(top100.map((entry: { name: string }) => entry.name)).toContain("Ann");
});

const seek = (player: TestPlayer) =>
  player.post("pvp/requestOpponent", { heroes: ["korvald_base"] });
/**
 * Asks for an opponent again even if one was offered before. An offered match stays until it is
 * fought, so this begins that very match.
 */
const begin = async (player: TestPlayer) => {
  const { match } = await seek(player);
  const start = { matchId: match.matchId, equippedConsumables: "ah" };
  return { match, id: (await player.post("pvp/startFight", start)).id };
};

// The winner gains 16 in both cases. A real rival falls from 1000 to 984, while a made-up one
// keeps his 1000.
test.each([
  { opponent: "a real player", clientId: "rival", loses: 16 },
  { opponent: "a made-up one", clientId: undefined, loses: 0 },
])("what $opponent loses to his equal in the arena", async ({ clientId, loses }) => {
  const store = new Store();
  const { server, clock } = startTestServer({ store });
  const player = await (await new TestPlayer(server).logIn()).reachLevel(4, clock);
  // The client id makes the difference: a player stored without one counts as made-up.
  const rival = store.players.add(newPlayer("Rival", "", 1), clock.ms, clientId);
  // This must come first, since it puts the match into the player's state. The lines below swap
  // its opponent for the rival and save it, and begin then finds the changed match.
  await seek(player);
  const { id, state } = store.players.findByClientId(player.clientId)!;
  state.match!.opponentId = rival;
  store.players.save(id, state);
  const fight = await begin(player);
  expect((await player.post("pvp/finishFight", fightEnd(fight.id, true))).rating).toBe(16);
  expect(store.players.get(rival)!.state.rating).toBe(1000 - loses);
});

test("an opponent stays until he is fought, and a fight that is abandoned is lost", async () => {
  const player = await arrive("Runaway", 4);
  const offered = (await seek(player)).match;
  const { match, id } = await begin(player);
  expect(match).toEqual(offered);

  // Asking for the next opponent while a fight is open gives that fight up: the rating has dropped
  // by the time of this answer, and the victory reported afterwards is refused without changing
  // it.
  const next = await seek(player);
  expect(next.match.matchId).not.toBe(match.matchId);
  expect(next.rating).toBeLessThan(1000);
  const late = await player.post("pvp/finishFight", fightEnd(id, true));
  expect([late.success, late.resources.pvpRating]).toEqual([false, next.rating]);
});

// After one minute a login does not end the fight. After 30 it is lost and counts for today. After
// 3000 minutes, which is 50 hours, it is lost as well, but the loss must be dated near the fight
// and not at the login, so it is too old for the day's board.
test.each([
  { minutes: 1, isLost: false, isOfToday: false },
  { minutes: 30, isLost: true, isOfToday: true },
  { minutes: 3000, isLost: true, isOfToday: false },
])(
  "a login $minutes min into an arena fight: lost $isLost, on the day's board $isOfToday",
  async ({ minutes, isLost, isOfToday }) => {
    // The cases share a server, so each needs its own name to be told apart on the board.
    const player = await arrive(`Absent ${minutes}`, 4);
    await begin(player);
    clock.pass(minutes * 60_000);
    await (await player.logIn()).load();
    const { top100, resources } = await player.post("leaderboards/players_24h");
    expect(resources.pvpRating < 1000).toBe(isLost);
    expect(top100.some(({ name }) => name === player.name)).toBe(isOfToday);
  },
);

test("an arena fight that took more than a day is on the board of the day on which it ends", async () => {
  const player = await arrive("Sleeper", 4);
  const { id } = await begin(player);
  // The open tab goes on asking.
  for (const hours of [12, 13]) {
    // 12 and 13 hours make 25, more than a day since the start. There is no login in between, so
    // the fight stays open, and its end must be dated by the finish to be on the board.
    clock.pass(hours * HOUR_MS);
    await player.get("profile/resources");
  }
  expect((await player.post("pvp/finishFight", fightEnd(id, true))).success).toBe(true);
  const { top100 } = await player.post("leaderboards/players_24h");
  expect(top100.map(({ name }) => name)).toContain(player.name);
});

test("a board names the best hundred in order, and the player's neighbours when he is behind them", async () => {
  const player = await arrive("Late", 1);
  const { top100, toparound } = await player.post("leaderboards/players");
  const ratings = top100.map((entry: { pvpRating: number }) => entry.pvpRating);
  // Sorts a copy, because sort works in place and would otherwise compare the array with itself.
  expect(ratings).toEqual([...ratings].sort((a, b) => b - a));
  expect([top100.length, top100[0].position, top100[99].position]).toEqual([100, 1, 100]);
  const own = toparound.findIndex((entry: { name: string }) => entry.name === "Late");
  // Five neighbours come before him, so his index is 5. An empty list would give -1 and fail here.
  expect(own).toBe(5);
  expect(toparound[own].position).toBe(toparound[0].position + 5);
});

test("a clan from its founding to its end", async () => {
  const founder = await arrive("Founder", 5);
  const friend = await arrive("Friend", 5);
  // The friend took his time.
  await founder.logIn();
  const [founderId, friendId] = [await idOf(founder), await idOf(friend)];

  // The spaces around the name are cut off. Below, a name that differs only in case counts as
  // taken, and a search ignores case and outer spaces too.
  const founded = await founder.post("clans/create", { name: " The Few ", description: "" });
  const clan = read<ClanDetails>(founded.details);
  expect(clan).toMatchObject({ name: "The Few", membersList: [founderId], adminId: founderId });
  const copy = await friend.post("clans/create", { name: "the few", description: "" });
  expect(copy).toMatchObject({ success: false, errorMessage: "ALREADY_EXISTS" });
  const found = await friend.post("clans/list", { query: "FEW " });
  expect(readAll<Clan>(found.clans).map(({ id }) => id)).toEqual([clan.id]);

  const { id } = clan;
  await friend.post("clans/join", { id });
  // Asking twice must leave a single request.
  await friend.post("clans/join", { id });
  const asked = readAll<ClanInvitation>((await friend.get("clans/join_requests")).requests);
  expect(asked).toHaveLength(1);
  const query = { id: String(id) };
  expect((await friend.get("clans/invitations", query)).success).toBe(false);
  // Looked up by player, since made-up players may have asked to join as well.
  const request = readAll<ClanInvitation>(
    (await founder.get("clans/invitations", query)).invitations,
  ).find(({ playerId }) => playerId === friendId);
  const accept = { clanId: id, id: request!.id, accept: true };
  expect((await friend.post("clans/update_invitation", accept)).success).toBe(false);
  // Members are listed in the order of joining, and the clan's rating is the sum of theirs: 1000 +
  // 1000.
  expect(await founder.post("clans/update_invitation", accept)).toMatchObject({
    membersList: [founderId, friendId],
    clanRating: 2000,
  });
  expect((await friend.load()).clanId).toBe(id);

  // Outer spaces are cut, but the tags are kept as text.
  const said = await founder.post("clans/send_message", { clanId: id, text: " <b>Hi</b> " });
  expect(readAll<Message>(said.messages)).toMatchObject([
    { senderId: founderId, text: "<b>Hi</b>" },
  ]);
  const { updates } = await friend.get("profile/resources");
  expect(readAll<Event>(updates.events)).toMatchObject([
    { type: { name: "IncomingMessage" }, objectId: id },
  ]);
  // An event is delivered once, so the same request now brings none.
  expect((await friend.get("profile/resources")).updates.events).toEqual([]);
  const stranger = await arrive("Stranger", 1);
  expect((await stranger.post("clans/messages", { clanId: id })).success).toBe(false);

  const kick = { clanId: id, playerId: founderId };
  expect((await friend.post("clans/kick", kick)).success).toBe(false);
  // The admin's place passes to the member of longest standing, here the friend. When he leaves as
  // the last one, the clan is gone.
  await founder.post("clans/leave", { id });
  const left = read<ClanDetails>((await friend.get("clans/get", query)).clan);
  expect(left).toMatchObject({ membersList: [friendId], adminId: friendId });
  await friend.post("clans/leave", { id });
  expect((await friend.get("clans/get", query)).success).toBe(false);
});

test("a clan of made-up players lets a player in after a while and greets him, also in a refusal", async () => {
  const player = await arrive("Lonely", 5);
  const [clan] = readAll<Clan>((await player.post("clans/list")).clans);
  const clanId = clan!.id;
  await player.post("clans/join", { id: clanId });
  // Asked at the same moment as the request to join, so it is too early for an answer.
  expect((await player.get("profile/resources")).clanId).toBeNull();
  clock.ms += 10_000;
  // Admission comes before the request itself is handled: by now he is in a clan and cannot found
  // one. The refusal still has to carry the new clan and the event, or the client would miss them.
  const refused = await player.post("clans/create", { name: "Too late", description: "" });
  expect(refused).toMatchObject({ success: false, clanId });
  expect(readAll<Event>(refused.updates.events)).toMatchObject([{ objectId: clanId }]);
  const { messages } = await player.post("clans/messages", { clanId });
  expect(readAll<Message>(messages)).toMatchObject([{ text: expect.stringContaining("Lonely") }]);
});

const found = async (founder: TestPlayer, name: string) =>
  read<ClanDetails>((await founder.post("clans/create", { name })).details).id;
const requestsTo = async (admin: TestPlayer, clanId: number) =>
  readAll<ClanInvitation>(
    (await admin.get("clans/invitations", { id: String(clanId) })).invitations,
  );
/** Returns the ids of the new members. */
const acceptAll = async (admin: TestPlayer, clanId: number) => {
  const requests = await requestsTo(admin, clanId);
  for (const { id } of requests) {
    await admin.post("clans/update_invitation", { clanId, id, accept: true });
  }
  return requests.map(({ playerId }) => playerId);
};
/** What made-up players had to say by now is heard. */
const passMoment = async (player: TestPlayer) => {
  // Ten seconds is the wait for an admission. The request after it is needed, since nothing
  // happens without one.
  clock.pass(10_000);
  return player.get("profile/resources");
};

test("who has just logged in or, made up, written in a clan was there just now, also by a clock set back", async () => {
  const founder = await arrive("Host", 5);
  const members = await acceptAll(founder, await found(founder, "The Welcome"));
  const id = [await idOf(await arrive("New", 1)), ...members];
  const expectSeenNow = async () => {
    const profiles = readAll<PlayerProfile>((await founder.post("profile/get", { id })).profiles);
    const now = new Date(clock.ms);
    expect(profiles.map(({ lastSeenAt }) => lastSeenAt)).toEqual(id.map(() => now));
  };
  await expectSeenNow();
  // The times noted before now lie an hour ahead and must be shown as the present. The clock is
  // put right at the end because later tests share it.
  clock.pass(-HOUR_MS);
  await expectSeenNow();
  clock.pass(HOUR_MS);
});

test.each([false, true])(
  "a made-up player who inherits a clan answers old requests, unless another clan was asked since: %s",
  async (asksAnother) => {
    const founder = await arrive("Leaver", 5);
    const player = await arrive("Patient", 5);
    const clanId = await found(founder, `The Left ${asksAnother}`);
    // The made-up applicants are let in before the player asks. So there is someone to inherit the
    // clan, and the player's own request stays unanswered.
    await acceptAll(founder, clanId);
    await player.post("clans/join", { id: clanId });
    expect((await passMoment(player)).clanId).toBeNull();
    await founder.post("clans/leave", { id: clanId });
    const another = readAll<Clan>((await player.post("clans/list", { query: "Tea" })).clans)[0]!.id;
    if (asksAnother) await player.post("clans/join", { id: another });
    // Both clans could take him once the founder has left, and the latest request wins.
    expect((await passMoment(player)).clanId).toBe(asksAnother ? another : clanId);
  },
);

test.each([false, true])(
  "who stays away for a month holds no made-up player's clan full, and no made-up players in his own, left: %s",
  async (hasLeft) => {
    const store = new Store();
    const { server, clock } = startTestServer({ store });
    const [clan] = store.clans.find("");
    // Stores a real player, since he has a client id, who is last seen now and never comes back.
    const leave = (name: string) => store.players.add(newPlayer(name, "", 1), clock.ms, name);
    // The record is a snapshot, so its member count stays as it was before the filling. The check
    // after the month relies on that.
    for (let count = clan!.memberCount; count < MAX_MEMBERS; count++) {
      store.clans.addMember(clan!.id, leave(`Gone ${count}`));
    }
    const founder = leave("Founder");
    const deserted = store.clans.add("Deserted", founder)!;
    // Binds every free made-up player, so the new clan below can only get applicants if this one
    // lets them go.
    for (const id of store.clans.madeUpWithoutClan()) store.clans.addMember(deserted, id);
    if (hasLeft) store.clans.removeMember(deserted, founder);

    const player = await (await new TestPlayer(server).logIn()).reachLevel(5, clock);
    const places = async () => {
      const clans = readAll<Clan>((await player.post("clans/list")).clans);
      return clans.find(({ id }) => id === clan!.id)!.membersNumber;
    };
    expect(await places()).toBe(MAX_MEMBERS);
    // One day more than the 30 after which an absent player gives up his place.
    clock.pass(31 * 24 * HOUR_MS);
    await player.logIn();
    expect(await places()).toBe(clan!.memberCount);
    await player.post("clans/create", { name: "New" });
    const { clanId } = await player.get("profile/resources");
    const { invitations } = await player.get("clans/invitations", { id: String(clanId) });
    expect(invitations).toHaveLength(3);
  },
);

test("a player who inherits a clan is asked to let others in", async () => {
  const founder = await arrive("Leaver", 5);
  const heir = await arrive("Heir", 5);
  const clanId = await found(founder, "The Legacy");
  await heir.post("clans/join", { id: clanId });
  await acceptAll(founder, clanId);
  // The heir is not yet admin, so nothing is sent and his next moment is ten seconds off, not an
  // hour. That is why one more moment after the founder's leaving is enough.
  await passMoment(heir);
  await founder.post("clans/leave", { id: clanId });
  await passMoment(heir);
  expect(await requestsTo(heir, clanId)).toHaveLength(3);
});

test.each([
  ["ru_RU", true],
  ["en", false],
  [undefined, false],
])("who last logged in with the locale %s is greeted in Russian: %s", async (locale, isRussian) => {
  const player = await (await arrive("Guest", 5)).logIn(locale);
  const clanId = readAll<Clan>((await player.post("clans/list")).clans)[0]!.id;
  await player.post("clans/join", { id: clanId });
  await passMoment(player);
  const { messages } = await player.post("clans/messages", { clanId });
  // Messages come newest first, so this is his own greeting even if the clan has greeted others
  // before.
  const greeting = readAll<Message>(messages)[0]!;
  expect(/[а-я]/.test(greeting.text)).toBe(isRussian);
});

test("made-up players have faces and runes, and some of them are online", async () => {
  // A world without the other tests' players.
  const { server, clock } = startTestServer();
  const player = await (await new TestPlayer(server).logIn()).reachLevel(4, clock);
  const id = Array.from({ length: 30 }, (_, index) => index + 1);
  const profiles = readAll<PlayerProfile>((await player.post("profile/get", { id })).profiles);
  const online = profiles.filter(({ lastSeenAt }) => lastSeenAt.getTime() === clock.ms);
  // Each is online for 75 of every 300 minutes, a quarter, which makes seven or eight of 30,
  // besides the admins, who always are. With a clock at the start of a round, id 3 stands at 339 %
  // 300 = 39 minutes and is online, while id 1 at 113 was last there 38 minutes ago.
  expect(online.length).toBeGreaterThan(3);
  expect(online.length).toBeLessThan(15);
  // A player without a picture is looked up as "none", which is meant to be missing, so he fails
  // the test too.
  expect(profiles.filter(({ avatarUrl }) => !existsSync(`build/${avatarUrl || "none"}`))).toEqual(
    [],
  );
  const heroes = ["korvald_base", null, null];
  const { match } = await player.post("pvp/requestOpponent", { playerId: 1, heroes });
  expect(match.opponent.consumables[0]).toMatchObject({ id: expect.any(String), number: 1 });
});

test("others see a player's name, level and team, never more", async () => {
  const ann = await arrive("Ann", 1);
  const id = await idOf(ann);
  const { profiles } = await ann.post("profile/get", { id: [id, 999_999] });
  // The comparison is exact, so any further field with a value fails it. The unknown id simply has
  // no profile.
  expect(readAll<PlayerProfile>(profiles)).toEqual([
    {
      id,
      name: "Ann",
      level: 1,
      rating: 1000,
      lastSeenAt: new Date(clock.ms),
      avatarUrl: "",
    },
  ]);
  expect((await ann.get("players/get", { id: String(id) })).profile).toEqual({
    team: { power: 362, heroes: [{ uid: "korvald_base", level: 1 }] },
    clan: "",
  });
});
