/*
 * Feeds mission lists and claims to the daily missions service and checks what the player gets
 * from them: notices, order, the reward's icon and the dialog after a failed claim. State changes
 * are made by handing over whole lists in sequence, since the service compares a new list with
 * what it holds.
 */
import { expect, test } from "vitest";
import type { DailyMissionRecord } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { game } from "../../../globals";
import { startTestGame } from "../../../testing/test_game";
import { DailyMissionsService } from "./daily_missions_service";

type Reward = DailyMissionRecord["rewards"]["account"];

/**
 * The id doubles as the expiry in milliseconds after the epoch, so mission 2 must come back with
 * `new Date(2)`.
 */
const mission = (id: number, status: number, account: Reward = {}): DailyMissionRecord => ({
  id,
  type: 1,
  params: { n1: 3 },
  status,
  progress: status,
  expiresAt: SerializationService.serialize(new Date(id)),
  rewards: { account },
});

// A notice needs a change to status 1 in a mission already held. In 0, 1, 1, 3 that happens once;
// in 1, 1 the mission arrives completed and then stays so; 0, 3 skips the status.
test.each([
  { statuses: [1, 1], notices: [] },
  { statuses: [0, 1, 1, 3], notices: [4] },
  { statuses: [0, 3], notices: [] },
])("a mission that goes through $statuses leaves the notices $notices", ({ statuses, notices }) => {
  const { run, logIn } = startTestGame();
  logIn();
  const service = new DailyMissionsService();
  for (const status of statuses) service.updateState([mission(4, status)]);
  run();
  expect(game.Profile.getNotifications().getNotificationList("dailyMission")).toEqual(notices);
  expect(service.getMissionById(4)?.status).toBe(statuses.at(-1));
});

// After the second list the service holds 1, 2, 3, because 3 is appended and 2 is updated in
// place. Dropping the unlisted 1 leaves 2, 3, although the server named 3 first.
test("missions keep their order of coming, and go when the server drops them", () => {
  const service = new DailyMissionsService();
  service.updateState([mission(1, 0), mission(2, 0)]);
  service.updateState([mission(3, 0), mission(2, 0)]);
  expect(service.getCurrentMissions()).toMatchObject([
    { id: 2, expiresAt: new Date(2) },
    { id: 3 },
  ]);
});

// The first positive amount wins, in the order hard, reputation, soft currency, and then the first
// consumable. Zero counts as absent, and a consumable other than the sphere has an amount but no
// icon.
test.each<[Reward, string | undefined, number | undefined]>([
  [{ hard: 5, softCurrency: 50 }, "textures_ui:ico_hard", 5],
  [{ hard: 0, reputation: 0, softCurrency: 50 }, "textures_ui:ico_soft", 50],
  [
    { consumables: [{ consumableUid: "xpSphere_200", amount: 2 }] },
    "textures_ui:ico_sphere_small",
    2,
  ],
  [{ consumables: [{ consumableUid: "cons_heal_1", amount: 1 }] }, undefined, 1],
  [{ consumables: [] }, undefined, undefined],
])("the reward %j is shown as %s, %s", (reward, icon, amount) => {
  const service = new DailyMissionsService();
  service.updateState([mission(1, 0, reward)]);
  expect(service.getMissionRewardInfo(1)).toEqual({ icon, amount });
});

test.each([{ success: false }, 500])(
  "a claim answered %j is sent once, told, and can be repeated",
  (answer) => {
    const { server, platform, run, logIn, shows } = startTestGame();
    platform.log.level = "off";
    logIn();
    const path = "commands/collect_daily_mission";
    server.set(path, answer);
    const service = new DailyMissionsService();
    service.collectMissionReward(4);
    // Ignored, because the first claim for this id is still waiting for its answer.
    service.collectMissionReward(4);
    run();
    expect([server.sentTo(path).length, shows("btn_block")]).toEqual([1, true]);
    // The failure has released the id, so this claim goes out again.
    service.collectMissionReward(4);
    expect(server.sentTo(path)).toHaveLength(2);
  },
);
