/*
 * Plays the campaign through the server's own paths, each test with a new player on a server of
 * its own. The expected numbers follow from a start with 500 soft currency and 20 energy, FIRST
 * costing 1 energy and SECOND 3. FIRST ends with its first won fight, while SECOND goes on after
 * one, so the tests of unfinished missions use SECOND.
 */
import { expect, test } from "vitest";
import { consumableSlots, startTestServer, TestPlayer } from "../testing/test_player";

const FIRST = "arc00_step001_point002";
const SECOND = "arc00_step002_point001";

async function newPlayer() {
  const { server, clock } = startTestServer();
  const player = await new TestPlayer(server).logIn();
  // Asks the server anew at each call, so a test can compare balances before and after a step.
  const balances = async () => (await player.get("profile/resources")).resources;
  return { player, clock, balances };
}

test("a mission whose start was answered in vain is given back without a second charge", async () => {
  const { player } = await newPlayer();
  const first = await player.startMission(FIRST);
  const again = await player.startMission(FIRST);
  // No fight is won yet, so the second start counts as a repeat: the open fight keeps its id, and
  // only the run gets a new one.
  expect(again.fight).toEqual(first.fight);
  // 20 - 1 = 19; a second charge would leave 18.
  expect(again.resources.energyPvE).toBe(19);
  // The word that the first was left comes late.
  const point = { arcUid: "arc00", pointUid: FIRST };
  // Names the first run's id, which the repeat has replaced, so abortMission leaves the current
  // run alone and the fight can still be won.
  await player.post("campaign/abortMission", { ...point, missionId: first.mission.id });
  expect((await player.finishFight(FIRST, again.fight.id)).finishMissionResult?.victory).toBe(true);
});

test("a result sent twice is paid once and answered twice", async () => {
  const { player } = await newPlayer();
  const { fight } = await player.startMission(FIRST);
  const first = await player.finishFight(FIRST, fight.id);
  const again = await player.finishFight(FIRST, fight.id);
  // The second answer comes from lastFightAnswer, which is looked up by fight id before the run
  // is, as the run has ended by then.
  expect(again.finishMissionResult).toEqual(first.finishMissionResult);
  // 500 + 100 once; a second payment would make it 700.
  expect(again.resources.currencySoft).toBe(600);
});

test.each([
  { what: "of a fight that never was", id: 999 },
  { what: "of a mission that was given up", abort: true },
])("the end $what brings nothing and leads back to the map", async ({ id, abort }) => {
  const { player } = await newPlayer();
  const { fight } = await player.startMission(FIRST);
  const point = { arcUid: "arc00", pointUid: FIRST };
  // An id of -1 ends whichever run is under way, which also clears its fight, so the real fight id
  // no longer matches anything.
  if (abort) await player.post("campaign/abortMission", { ...point, missionId: -1 });
  const end = await player.finishFight(FIRST, id ?? fight.id);
  expect(end.success).toBe(true);
  // The team is still listed, with 0 earned experience, because unknownFight passes it through
  // earnExperience with an amount of 0.
  expect(end.finishMissionResult).toMatchObject({
    victory: false,
    rewards: { heroes: { units: [{ id: "korvald_base", earnedXp: 0 }] } },
  });
  expect(end.resources.currencySoft).toBe(500);
});

test("a fight out of its turn counts for nothing", async () => {
  const { player } = await newPlayer();
  await player.win(FIRST);
  await player.startMission(SECOND);
  // With no fight won, the mission expects its first fight. startFight still hands out a fresh id
  // for this one but does not store it as the open fight, so its end is treated as unknown.
  const last = { arcUid: "arc00", pointUid: SECOND, fightUid: `${SECOND}_fight03` };
  const start = { ...last, equippedConsumables: consumableSlots([]) };
  const { id } = await player.post("campaign/startFight", start);
  expect((await player.finishFight(SECOND, id)).finishMissionResult?.victory).toBe(false);
});

test("a defeat ends the mission with a quarter of the experience", async () => {
  const { player, balances } = await newPlayer();
  const { fight } = await player.startMission(FIRST);
  const end = await player.finishFight(FIRST, fight.id, { victory: false });
  // A quarter of 100 experience is 25. The exact match also shows that a defeat brings no account
  // rewards at all.
  expect(end.finishMissionResult?.rewards).toEqual({
    heroes: { units: [expect.objectContaining({ earnedXp: 25 })] },
  });
  // The energy stays spent: 20 - 1 = 19.
  expect(await balances()).toMatchObject({ currencySoft: 500, energyPvE: 19 });
});

test("stars, health of bosses and the first victory's prize", async () => {
  const { player } = await newPlayer();
  await player.win(FIRST);
  const { fight } = await player.startMission(SECOND);
  const enemies = { df_grausel: 0.7 };
  // A hero at health 0 costs the star, but the fight is still won and the mission goes on, hence
  // no finishMissionResult yet.
  const end = await player.finishFight(SECOND, fight.id, { health: [0], enemies });
  expect(end.finishMissionResult).toBeUndefined();
  expect(end.missionState).toContain("earnedStarsAmountz");
  // The health 0.7 lies between 0 and 1, so it is kept for the next fight; the serialized state
  // carries it URI-encoded.
  expect(end.missionState).toContain(encodeURIComponent(JSON.stringify(enemies)));

  const hard = async () => (await player.win(SECOND)).finishMissionResult.rewards.account.hard;
  // The second win finds the point already passed, so the hard currency falls from 3 to 0.
  expect([await hard(), await hard()]).toEqual([3, 0]);
});

test("the automatic fight wants every star, and pays without the first victory's prize", async () => {
  const { player } = await newPlayer();
  const auto = () =>
    player.post("campaign/autoFight", { missionUid: FIRST, team: ["korvald_base"] });
  // Even a refusal carries the account's level.
  expect(await auto()).toMatchObject({ success: false, account: { level: 1 } });
  const { fight } = await player.startMission(FIRST);
  // Won without a star, so the point is passed and yet the next automatic fight is refused.
  await player.finishFight(FIRST, fight.id, { health: [0] });
  expect((await auto()).success).toBe(false);
  await player.win(FIRST);
  const answer = await auto();
  expect(answer.rewards.account).toMatchObject({ softCurrency: 100, hard: 0 });
  // Three paid victories, two fought and one automatic: 20 - 3 = 17 energy and 500 + 3 * 100 = 800
  // soft currency. The two refusals cost nothing.
  expect(answer.resources).toMatchObject({ energyPvE: 17, currencySoft: 800 });
});

test("energy comes back with time, up to its maximum", async () => {
  const { player, clock, balances } = await newPlayer();
  await player.win(FIRST);
  await player.win(SECOND);
  const started = clock.ms;
  // 20 - 1 - 3 = 16.
  expect(await balances()).toMatchObject({ energyPvE: 16, pveEnergyRestoreStartTime: started });
  clock.pass(2.5 * 45_000);
  await player.logIn();
  // Two and a half intervals give two points, 16 + 2 = 18. The start time moves on by two whole
  // intervals only, so the half already waited is not lost.
  expect(await balances()).toMatchObject({
    energyPvE: 18,
    pveEnergyRestoreStartTime: started + 2 * 45_000,
  });
  clock.pass(86_400_000);
  await player.logIn();
  // A day would restore far more than is missing; the value stops at 20 and no restoring is under
  // way any more.
  expect(await balances()).toMatchObject({ energyPvE: 20, pveEnergyRestoreStartTime: null });
});
