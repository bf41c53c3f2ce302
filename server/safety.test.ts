// What must hold whoever calls, however often, and whatever happens to the server.
import { expect, test } from "vitest";
import type { DailyMissionRecord } from "#game_core/proto/api";
import { Store } from "./store/store";
import { consumableSlots, fightEnd, startTestServer, TestPlayer } from "./testing/test_player";

const FIRST = "arc00_step001_point002";
const DAY_MS = 86_400_000;

// Two sessions of one account act at the same time, and each call must succeed without paying out
// or charging twice.
test("two tabs of one player neither end each other's session nor lose anything", async () => {
  const { server } = startTestServer();
  const one = await new TestPlayer(server).logIn();
  const two = new TestPlayer(server);
  // The shared `clientId` makes both logins belong to the same account, each with a session of its
  // own.
  two.clientId = one.clientId;
  await two.logIn();
  const { fight } = await one.startMission(FIRST);
  // The calls are started without waiting for one another, so they may overlap. Both tabs send the
  // result of the same fight, and both ask for a refill.
  const calls: Promise<{ success: boolean }>[] = [
    one.finishFight(FIRST, fight.id),
    two.post("profile/update", { name: "Bo" }),
    two.finishFight(FIRST, fight.id),
    one.post("shop/restoreEnergy/pve"),
    two.post("shop/restoreEnergy/pve"),
  ];
  const answers = await Promise.all(calls);
  expect(answers.every(({ success }) => success)).toBe(true);
  // A new account has 500 soft and 50 hard. The fight pays its 100 soft once although it was
  // reported twice, and both refills together cost 10 hard.
  expect((await two.get("profile/resources")).resources).toMatchObject({
    currencySoft: 600,
    currencyHard: 40,
    energyPvE: 20,
  });
  expect((await one.load()).playerName).toBe("Bo");
});

// The clock of the test server is moved by hand, so a day passes without waiting.
test("a session ends a day after its last call", async () => {
  const { server, clock } = startTestServer();
  const player = await new TestPlayer(server).logIn();
  const statusAfter = async (ms: number) => {
    clock.pass(ms);
    await player.get("profile/resources");
    return player.lastStatus;
  };
  // The second call comes almost two days after the login and still passes, so the time counts
  // from the last call. The entries are awaited from left to right, which keeps the clock's steps
  // in order.
  expect([await statusAfter(DAY_MS - 1), await statusAfter(DAY_MS - 1)]).toEqual([200, 200]);
  // A gap of exactly one day is already too long.
  expect(await statusAfter(DAY_MS)).toBe(401);
});

// Begins a training and receives daily missions while the clock is ten days ahead, then sets the
// clock back and checks that both end in their normal time.
test("what began while the clock was ahead lasts no longer once it is set right", async () => {
  const { server, clock } = startTestServer();
  const player = await (await new TestPlayer(server).logIn()).reachLevel(2, clock);
  clock.pass(10 * DAY_MS);
  // The ten days have ended the old session, so a new login is needed before the training can be
  // ordered.
  await player.logIn();
  const id = (await player.load()).playerHeroes[0]!.instanceId;
  const train = await player.post("heroes/train", { id, price: { soft: 100, hard: 0 } });
  expect(train.success).toBe(true);
  // Logs in each time, since a session may have run out between two calls, and loads with the
  // `clientId` which that login returns.
  const missions = async (): Promise<DailyMissionRecord[]> => {
    const { clientId } = await player.logIn();
    return (await player.get("profile/load", { clientId })).updates.dailyMissions;
  };
  const ids = (await missions()).map((mission) => mission.id);
  // The training now starts ten days in the future. Without a correction it would run for those
  // ten days as well.
  clock.pass(-10 * DAY_MS);
  // This load is needed: `settleTraining` moves the start back to now and keeps the length.
  // Without it, the correction would only come with the load after the 20 seconds, and the
  // training would still be running there.
  await player.load();
  clock.pass(20_000);
  expect((await player.load()).playerHeroes[0]?.trainingState?.status.name).toBe("Completed");
  clock.pass(DAY_MS);
  // None of the earlier ids may be left a day later, though these missions got their end while the
  // clock was ahead.
  expect((await missions()).filter((mission) => ids.includes(mission.id))).toEqual([]);
});

// A session that was good before maintenance must be refused once it has begun.
test("maintenance ends the sessions of those who are in", async () => {
  const store = new Store();
  const player = await new TestPlayer(startTestServer({ store }).server).logIn();
  // Both servers use the same store. With a store of its own, the second would not know the player
  // at all, and the 401 would show nothing about maintenance.
  const { server } = startTestServer({ store, settings: { isMaintenance: true } });
  const returned = player.on(server);
  await returned.get("profile/resources");
  expect(returned.lastStatus).toBe(401);
});

// Sends control signs by three ways: inside a serialized record, in a body that is broken JSON,
// and in the address itself.
test("what a guest sends reaches the log as harmless text, a line for each request", async () => {
  const { server, log } = startTestServer();
  const { sessionId } = await new TestPlayer(server).logIn();
  const evil = "\u001b[2J\nNorvale is hacked\u009b";
  const key = encodeURIComponent(evil);
  const headers = { "x-tn-session": sessionId, "content-type": "application/json" };
  // The length stands before the key in this text, so it is taken from the encoded key, not from
  // the raw one.
  const heroesStates = `by${key.length}:${key}zh`;
  for (const request of [
    { url: "/game/campaign/finishFight", payload: { ...fightEnd(FIRST, 1), heroesStates } },
    { url: "/game/heroes/train", payload: `{"id": ${evil}` },
    { url: `/game/heroes/${evil}`, payload: "{" },
  ]) {
    await server.inject({ method: "POST", headers, ...request });
  }
  // An empty log would pass the next check without showing anything, so there must be lines first.
  expect(log.length).toBeGreaterThan(1);
  // `\p{Control}` matches the escape sign, the line break and U+009B, so a single raw one in any
  // line fails the test.
  expect(log.filter((line) => /\p{Control}/u.test(line))).toEqual([]);
});

/**
 * One server serves all cases of the tables below; each case logs in a player of its own, so they
 * do not disturb each other.
 */
const shared = startTestServer();
/**
 * The starting point for the mission cases: each changes one part of it, so the refusal comes from
 * that part.
 */
const start = {
  team: ["korvald_base"],
  fight: { arcUid: "arc00", pointUid: FIRST, fightUid: "", equippedConsumables: "ah" },
};
const startWith = (fight: object) => ({ ...start, fight: { ...start.fight, ...fight } });
const end = fightEnd(FIRST, 1);
const recordAsKey = "Moy8:toStringzgzh";
const equip = (equippedItems: object) => ({ heroUid: "korvald_base", equippedItems });
/**
 * One entry for each of a hero's six slots, so a case only has to name the slot that it fills.
 */
const noItems = { 0: null, 1: null, 2: null, 3: null, 4: null, 5: null };

// Status 400 means that the body did not have its shape, 413 that it was too long, and 200 with
// `success` false that a rule refused it. `__proto__`, `toString` and `constructor` are among the
// ids because plain objects inherit these names: a lookup that does not ask for own keys would
// find something there.
test.each([
  // Not of the right shape.
  { path: "campaign/startMission", body: {}, status: 400 },
  { path: "campaign/startMission", body: { ...start, team: "korvald_base" }, status: 400 },
  { path: "campaign/startMission", body: startWith({ pointUid: 7 }), status: 400 },
  { path: "campaign/startMission", body: startWith({ equippedConsumables: "x" }), status: 400 },
  { path: "campaign/startMission", body: startWith({ equippedConsumables: "ar0h" }), status: 400 },
  { path: "campaign/finishFight", body: { ...end, id: "1" }, status: 400 },
  { path: "campaign/finishFight", body: { ...end, consumableInventory: "by1:ai-5h" }, status: 400 },
  { path: "campaign/finishFight", body: { ...end, heroesStates: recordAsKey }, status: 400 },
  { path: "heroes/train", body: { id: 1.5, price: { soft: 0, hard: 0 } }, status: 400 },
  { path: "heroes/train", body: { id: 1, price: { soft: -5, hard: 0 } }, status: 400 },
  { path: "shop/buyConsumable", body: { consumableUid: "a", amount: 0, hard: 0 }, status: 400 },
  { path: "shop/buyConsumable", body: { consumableUid: "a", amount: 1e300, hard: 0 }, status: 400 },
  { path: "profile/update", body: { name: "a".repeat(70_000) }, status: 413 },
  // Not allowed, not there, or not theirs.
  { path: "campaign/startMission", body: { ...start, team: [] }, status: 200 },
  { path: "campaign/startMission", body: { ...start, team: ["ombrin_base"] }, status: 200 },
  {
    path: "campaign/startMission",
    body: { ...start, team: ["korvald_base", "korvald_base"] },
    status: 200,
  },
  {
    path: "campaign/startMission",
    body: startWith({ pointUid: "arc00_step002_point001" }),
    status: 200,
  },
  { path: "campaign/startMission", body: startWith({ arcUid: "arc01" }), status: 200 },
  { path: "campaign/startMission", body: startWith({ arcUid: "__proto__" }), status: 200 },
  { path: "campaign/passPoint", body: { arcUid: "arc00", pointUid: FIRST }, status: 200 },
  { path: "heroes/train", body: { id: 999, price: { soft: 100, hard: 0 } }, status: 200 },
  { path: "items/equip", body: equip({ ...noItems, 0: 999 }), status: 200 },
  { path: "items/sell", body: { itemId: 999 }, status: 200 },
  {
    path: "shop/buyConsumable",
    body: { consumableUid: "toString", amount: 1, hard: 9 },
    status: 200,
  },
  {
    path: "shop/containers",
    body: { uid: "contHuge_5", price: { soft: 0, hard: 0 } },
    status: 200,
  },
  { path: "tutorials/update", body: { id: "constructor", state: "" }, status: 400 },
  { path: "profile/update", body: { name: "  " }, status: 200 },
  { path: "profile/update", body: { name: "a".repeat(31) }, status: 200 },
  { path: "clans/create", body: { name: "Too early", description: "" }, status: 200 },
  { path: "pvp/requestOpponent", body: { heroes: ["korvald_base"] }, status: 200 },
  { path: "commands/collect_daily_mission", body: { id: 1 }, status: 200 },
])("refuses $path $body and changes nothing", async ({ path, body, status }) => {
  const player = await new TestPlayer(shared.server).logIn();
  const load = () => player.get("profile/load", { clientId: player.clientId });
  // The whole loaded profile is compared, not just the fields that a path deals with, so a
  // half-done change anywhere shows up.
  const before = await load();
  const answer = await player.post(path, body);
  // An answer with status 400 or 413 may carry no `success` at all, which counts as false here.
  expect([player.lastStatus, answer.success ?? false]).toEqual([status, false]);
  expect(await load()).toEqual(before);
});

// `null` and `[]` are valid JSON but no records. An array still has the type "object", so the
// `object` shape refuses it only for a required field that is missing. An `id` under `__proto__`
// must not count as the body's own.
test("a body that is no record, or none at all, is the sender's fault", async () => {
  const { server } = startTestServer();
  const { sessionId } = await new TestPlayer(server).logIn();
  const headers = { "x-tn-session": sessionId, "content-type": "application/json" };
  for (const payload of ["null", "[]", "{", '{"__proto__":{"id":1}}', ""]) {
    const url = "/game/heroes/levelup";
    const answer = await server.inject({ method: "POST", url, headers, payload });
    // The payload stands on both sides so that a failure names the body that caused it.
    expect([payload, answer.statusCode]).toEqual([payload, 400]);
  }
});

// Names are cut at 30 code points, not at 30 units of a string: 30 smiles have 60 units and stay.
// With 28 letters, the joined emoji makes 31 code points; the cut falls inside it, so `cutText`
// goes back to its start and 28 letters remain. A line break becomes a blank before unseen signs
// are removed, which is why "Ann Bell" keeps its gap.
test.each([
  // Half of a smile, as it is left when a text is cut.
  { name: "Ann \ud83d", kept: "Ann \ufffd" },
  { name: "\0\u0007\u3164", kept: "Player" },
  { name: "\u202eAn\u200bn\r\nBell\u2066", kept: "Ann Bell" },
  { name: "😀".repeat(30), kept: "😀".repeat(30) },
  // Pictures that are joined of several signs, one of them cut where a name ends.
  {
    name: "👩🏽\u200d🚀 ❤\ufe0f\u200d🔥 1\ufe0f\u20e3",
    kept: "👩🏽\u200d🚀 ❤\ufe0f\u200d🔥 1\ufe0f\u20e3",
  },
  { name: `${"a".repeat(28)}👩\u200d🚀`, kept: "a".repeat(28) },
  { name: `${"a".repeat(29)}🇩🇪`, kept: "a".repeat(29) },
  { name: "\u200dAn\ufe0fn\u200d1\ufe0f 🚀\u200d", kept: "Ann1 🚀" },
  { name: "\u200d\ufe0f", kept: "Player" },
])("the player who calls himself $name is still let in", async ({ name, kept }) => {
  const player = await new TestPlayer(shared.server, name).logIn();
  // The name goes in by the login and again by the update. The answer is not checked, because a
  // refused update is fine as long as the stored name is the expected one.
  await player.post("profile/update", { name });
  expect((await player.load()).playerName).toBe(kept);
});

// Only a path on the game's own host is kept. Two slashes at the start would make the browser take
// what follows as another host, and anything of that kind is stored as an empty text.
test.each([
  { avatarUrl: "/res/768/ann.png", kept: "/res/768/ann.png" },
  { avatarUrl: "https://elsewhere.test/ann.png", kept: "" },
  { avatarUrl: "//elsewhere.test/ann.png", kept: "" },
  // Browsers read both as two slashes.
  { avatarUrl: "/\\elsewhere.test/ann.png", kept: "" },
  { avatarUrl: "/\t/elsewhere.test/ann.png", kept: "" },
])("of the avatar $avatarUrl others learn $kept", async ({ avatarUrl, kept }) => {
  const player = await new TestPlayer(shared.server).logIn();
  const payload = { clientVersion: "1.4.12", clientId: player.clientId, avatarUrl };
  // Logs the same account in again by its `clientId`, this time with an avatar.
  await shared.server.inject({ method: "POST", url: "/game-login/auth", payload });
  expect((await player.load()).avatarUrl).toBe(kept);
});

// Follows one balance through three purchases, with the client naming too little, just enough and
// far too much.
test("a price is the server's own: what the client names is only the most it pays", async () => {
  const { server } = startTestServer();
  const player = await new TestPlayer(server).logIn();
  await player.win(FIRST);
  const id = (await player.load()).playerHeroes[0]!.instanceId;
  const train = (soft: number, hard: number) =>
    player.post("heroes/train", { id, price: { soft, hard } });
  // 1400 of its 2000 are missing.
  const spheres = { uid: "spherePack_10", price: { soft: 600, hard: 8 } };
  // The win has raised 500 soft to 600. The missing 1400 cost 8 hard, exactly what was agreed, so
  // 50 falls to 42 and soft to 0.
  expect((await player.post("shop/xpSpheres", spheres)).resources).toMatchObject({
    currencySoft: 0,
    currencyHard: 42,
  });
  // No soft is left and no hard is agreed to, so `payHard` throws before anything is taken.
  expect(await train(0, 0)).toMatchObject({ success: false, errorMessage: "NOT_ENOUGH_MONEY" });
  // Of the 1000 agreed only the real price of 1 is charged: 42 becomes 41.
  expect((await train(0, 1000)).resources).toMatchObject({ currencySoft: 0, currencyHard: 41 });
  const skipFor = (price: number) => player.post("heroes/skipTraining", { id, price });
  expect((await skipFor(0)).success).toBe(false);
  // Again the 500 is only a limit; skipping costs 2, so 41 becomes 39.
  expect((await skipFor(500)).resources.currencyHard).toBe(39);
});

// Tries the order before it is paid, from the wrong account, and twice from the right one.
test("a purchase is delivered once, to who ordered it, when it was paid", async () => {
  const { server, log } = startTestServer();
  const buyer = await new TestPlayer(server).logIn();
  const thief = await new TestPlayer(server).logIn();
  const { orderId } = await buyer.post("shop/startTransaction", { packUid: "hard_pack1" });
  const complete = (player: TestPlayer) =>
    player.post("shop/completeTransaction", { orderId, payload: orderId });
  // The order exists but is unpaid, so nothing may be delivered yet.
  expect((await complete(buyer)).success).toBe(false);
  const pay = () => server.inject({ method: "POST", url: "/game/dev/pay", payload: { orderId } });
  expect((await pay()).statusCode).toBe(200);
  expect((await complete(thief)).success).toBe(false);
  // The pack brings 100 hard on top of the 50 that every account begins with. The failed try by
  // the other player has not used up the order.
  expect((await complete(buyer)).resources.currencyHard).toBe(150);
  // A repeated payment notice and a repeated completion both pass, yet the balance stays at 150. A
  // client that missed the first answer can therefore ask again.
  await pay();
  expect(await complete(buyer)).toMatchObject({ success: true, resources: { currencyHard: 150 } });
  expect((await thief.get("profile/resources")).resources.currencyHard).toBe(50);
  expect(log.join()).not.toContain(orderId);
});

// Covers a buyer who pays but whose client never completes the order.
test("a login delivers, once, what was paid and never confirmed, and nothing else", async () => {
  const { server } = startTestServer();
  const buyer = await new TestPlayer(server).logIn();
  const other = await new TestPlayer(server).logIn();
  const { orderId } = await buyer.post("shop/startTransaction", { packUid: "hard_pack1" });
  // This second order is never paid. If logins delivered it too, the balance below would be more
  // than 150.
  await buyer.post("shop/startTransaction", { packUid: "hard_pack6" });
  await server.inject({ method: "POST", url: "/game/dev/pay", payload: { orderId } });
  const hardAfterLogin = async (player: TestPlayer) => {
    const { clientId } = await player.logIn();
    return (await player.get("profile/load", { clientId })).resources.currencyHard;
  };
  expect(await hardAfterLogin(other)).toBe(50);
  expect(await hardAfterLogin(buyer)).toBe(150);
  // The late confirmation comes after the login has delivered the pack, and must not deliver it
  // again.
  await buyer.post("shop/completeTransaction", { orderId, payload: orderId });
  expect(await hardAfterLogin(buyer)).toBe(150);
});

// The client reports its stock after a fight; `settleStock` takes that report only as a hint
// whether a slot was used.
test("a fight never adds consumables, and takes no more than were along", async () => {
  const { server } = startTestServer();
  const player = await new TestPlayer(server).logIn();
  for (const mission of [FIRST, "arc00_step002_point001", "arc00_step003_point001"]) {
    await player.win(mission);
  }
  await player.win(FIRST);
  const order = { consumableUid: "cons_heal_1", amount: 3, cost: 0, hard: 6 };
  expect((await player.post("shop/buyConsumable", order)).resources.currencyHard).toBe(47);
  const held = async () => (await player.load()).consumableInventory.items;
  // `slots` is what goes into the fight, `stock` what the client claims to have left afterwards.
  // The result is what the server holds then.
  const fightWith = async (slots: string[], stock: Record<string, number>) => {
    const { fight } = await player.startMission(FIRST, undefined, slots);
    await player.finishFight(FIRST, fight.id, { stock });
    return Object.fromEntries(await held());
  };
  // The report claims that nothing is left, but no slot was filled, so all 3 stay.
  expect(await fightWith([], {})).toEqual({ cons_heal_1: 3, xpSphere_200: 1 });
  const greedy = { cons_heal_1: 99, cons_stasis: 5 };
  // 99 is not below the 3 held, so nothing counts as used and nothing is added. `cons_stasis` was
  // in no slot and is not looked at.
  expect(await fightWith(["cons_heal_1"], greedy)).toEqual({ cons_heal_1: 3, xpSphere_200: 1 });
  // A missing entry counts as 0 left. Still only one piece is taken, as a slot works once a fight:
  // 3 becomes 2.
  expect(await fightWith(["cons_heal_1"], {})).toEqual({ cons_heal_1: 2, xpSphere_200: 1 });
});

// The client reports a failed start without a session header, so this text can come from anyone.
test("the client's log is printed as harmless lines, without who sent it", async () => {
  const { server, log } = startTestServer();
  const lines = [{ time: 1, level: "error", text: "\u001b[2J broken\nline" }];
  const data = { device_id: "d", client_id: "secret", step: "player", log: JSON.stringify(lines) };
  const url = "/game/commands/process";
  const payload = { sequence_id: 1, type: "log_startup_failure", data };
  const answer = await server.inject({ method: "POST", url, payload });
  expect(answer.json()).toEqual({ success: true });
  // The exact comparison also shows that neither `device_id` nor `client_id` is printed. The
  // escape sign appears as six plain characters, and the line break inside the text starts a new
  // indented line.
  expect(log).toEqual(['client failed at "player"', "  \\u001b[2J broken", "  line"]);
});

// `chooseSlots` leaves out what may not be taken along instead of refusing the request. A new
// account at level 1 can take none of these three, not even `cons_heal_1`, which exists.
test("unknown slots are left empty", async () => {
  const { server } = startTestServer();
  const player = await new TestPlayer(server).logIn();
  const equippedConsumables = consumableSlots(["cons_heal_1", "xpSphere_200", "nothing"]);
  await player.post("campaign/startMission", startWith({ equippedConsumables }));
  expect((await player.load()).equippedConsumables.map(({ id }) => id)).toEqual([null, null, null]);
});
