/*
 * Plays the daily missions through a test server whose clock the tests move by hand. Each test
 * brings a player to level 2 or 3, since no tasks are given below level 2, and reads the list from
 * the updates of an answer. The tasks are drawn by chance: two tests rely on a particular draw,
 * the others let days pass in waitForTask until the wanted type appears.
 */
import { expect, test } from "vitest";
import type { DailyMissionRecord } from "#game_core/proto/api";
import { Store } from "../store/store";
import { startTestServer, type TestClock, TestPlayer } from "../testing/test_player";

const DAY_MS = 86_400_000;

test("three tasks a day: done, collected once, and others the next day", async () => {
  const { server, clock } = startTestServer();
  const player = await (await new TestPlayer(server).logIn()).reachLevel(2, clock);
  const missions = async (): Promise<DailyMissionRecord[]> =>
    (await player.get("profile/resources")).updates.dailyMissions;

  const today = await missions();
  expect(today).toHaveLength(3);
  const counts = (type: number) => today.find((mission) => mission.type === type);
  // By chance of the seed: to win missions is among them.
  const wins = counts(1)!;
  expect(wins).toMatchObject({ status: 0, progress: 0, params: { n1: 3, n2: 1 } });
  const collect = () => player.post("commands/collect_daily_mission", { id: wins.id });
  expect((await collect()).success).toBe(false);
  for (const progress of [1, 2, 3]) {
    const { updates } = await player.win("arc00_step001_point002");
    expect(updates.dailyMissions).toHaveLength(3);
    // The target is 3, so wins 1 and 2 leave the status at 0 (running) and the third turns it to 1
    // (done).
    expect(updates.dailyMissions).toContainEqual(
      expect.objectContaining({ id: wins.id, progress, status: progress < 3 ? 0 : 1 }),
    );
  }
  const { currencyHard } = (await player.get("profile/resources")).resources;
  await collect();
  // The balance was read before the first tap, so it must grow by the reward exactly once, though
  // this second tap also succeeds.
  const again = await collect();
  expect(again).toMatchObject({ success: true, rewards: { account: {} } });
  expect(again.resources.currencyHard).toBe(currencyHard + wins.rewards.account.hard!);

  clock.pass(DAY_MS);
  await player.logIn();
  const tomorrow = await missions();
  expect(tomorrow).toHaveLength(3);
  expect(tomorrow.filter(({ id }) => today.some((mission) => mission.id === id))).toEqual([]);
});

test("a mission won just after midnight counts for the new day", async () => {
  const { server, clock } = startTestServer();
  const player = await (await new TestPlayer(server).logIn()).reachLevel(2, clock);
  const { fight } = await player.startMission("arc00_step001_point002");
  // This still crosses midnight, unless the fight began exactly on it. The list is renewed before
  // the win is counted, so a fresh task shows progress 1.
  clock.pass(DAY_MS - 1);
  const { updates } = await player.finishFight("arc00_step001_point002", fight.id);
  // By chance of the seed: to win missions is among them.
  expect(updates.dailyMissions).toContainEqual(
    expect.objectContaining({ type: 1, status: 0, progress: 1 }),
  );
});

/** Chance gives it on one of the next days. */
async function waitForTask(
  wanted: number,
  player: TestPlayer,
  clock: TestClock,
): Promise<DailyMissionRecord | undefined> {
  // The clock moves first, so today's tasks are not looked at. After 20 days without the type,
  // undefined makes the caller's toMatchObject fail.
  for (let day = 0; day < 20; day++) {
    clock.pass(DAY_MS);
    await player.logIn();
    const { updates } = await player.get("profile/resources");
    const task = updates.dailyMissions.find(({ type }: DailyMissionRecord) => type === wanted);
    if (task) return task;
  }
  return undefined;
}

test("the task to reach a rank counts the ranks reached", async () => {
  const { server, clock } = startTestServer();
  const player = await (await new TestPlayer(server).logIn()).reachLevel(2, clock);
  // A new task of this type takes over the player's level at once: 2 of 4.
  expect(await waitForTask(8, player, clock)).toMatchObject({
    status: 0,
    progress: 2,
    params: { n1: 4 },
  });
});

test("the task to upgrade names the level of an item that the player has", async () => {
  const store = new Store();
  const { server, clock } = startTestServer({ store });
  const player = await (await new TestPlayer(server).logIn()).reachLevel(3, clock);
  const { id, state } = store.players.findByClientId(player.clientId)!;
  Object.assign(state, { items: { 1: { uid: "common_hp_05", rank: 0 } }, inventory: [1] });
  store.players.save(id, state);
  // The replaced items leave one candidate for the lowest level, hence 5; with nothing to upgrade,
  // n2 would be 1.
  expect(await waitForTask(2, player, clock)).toMatchObject({ params: { n1: 1, n2: 5 } });
});
