// What only a phone offers besides its store: energy for a video, and the question for a rating.
import { describe, expect, test } from "vitest";
import { Navigator } from "#game/core/navigation/navigator";
import { RateUsService } from "#game/core/platform/rate_us_service";
import { VideoAds } from "#game/core/platform/video_ads";
import { game } from "#game/globals";
import type { VideoListener } from "#platform/phone/videos";
import { platform } from "#platform/platform";
import { openPreview } from "../play/missions";
import { play } from "../play/play";
import type { VisitOptions } from "../play/visit";
import type { Visitor } from "../play/visitor";

const MISSION = "arc01_step009_point001";
/**
 * What the mission takes, and also what a video brings. An account with 1 has 4 after the video
 * and 1 again once the mission has begun.
 */
const COST = 3;
const START = "campaign/startMission";
const REWARD = "videos/reward";

/**
 * Leaves the visitor at the offer to restore energy: with 1 left and a mission that costs 3, the
 * fight cannot begin. The phone is Android unless a test asks for something else.
 */
async function runOutOfEnergy(options: VisitOptions = { phone: "android" }): Promise<Visitor> {
  const visitor = await play(
    { act: 2, edit: (player) => Object.assign(player.energy.pve, { value: 1 }) },
    options,
  );
  // Marks the rating question as already shown, or it could lie over the map. The reload lets the
  // game start with that mark in place.
  visitor.tab.storage.setItem("rate_us.shown", "1");
  await visitor.reload();
  await openPreview(visitor, MISSION);
  await visitor.tap("btn_fight");
  await visitor.sees("btn_restore");
  return visitor;
}

const energyOf = async (visitor: Visitor) => (await (await visitor.me()).state()).energy.pve.value;

describe("a video", () => {
  test("brings the mission's energy only when it is watched to its end", async () => {
    const visitor = await runOutOfEnergy();
    for (const end of ["cancel", "fail"] as const) {
      await visitor.tap("btn_video");
      await visitor.phone[end]();
      expect([visitor.network.sent(START), await energyOf(visitor)]).toEqual([[], 1]);
      // The offer closes with a video that is broken off, so it is opened anew for the next round.
      await visitor.tap("btn_fight");
    }
    await visitor.doubleTap("btn_video");
    // The reward is given but its first answer is lost, so the client has to ask again. Had the
    // second request paid too, the account would hold 4 in the end instead of 1 + 3 - 3 = 1.
    visitor.network.drop(REWARD, "after");
    await visitor.phone.agree();
    await visitor.isOn("FightScene");
    expect([visitor.network.sent(START).length, await energyOf(visitor)]).toEqual([1, 1]);
    // The double tap on the button must not leave a second video waiting behind the first.
    expect(visitor.phone.sheet).toBeUndefined();
  });

  test("whose answers are lost has brought its energy all the same", async () => {
    const visitor = await runOutOfEnergy();
    await visitor.tap("btn_video");
    // With three answers lost, the client stops waiting and does not start the mission. The energy
    // has been given all the same, so a plain tap on the fight button is enough below.
    visitor.network.drop(REWARD, "after", 3);
    await visitor.phone.agree();
    expect(visitor.network.sent(START)).toEqual([]);
    await visitor.tap("btn_fight");
    await visitor.isOn("FightScene");
  });

  test("starts nothing for who has left the screen before its reward came", async () => {
    const visitor = await runOutOfEnergy();
    await visitor.tap("btn_video");
    // Holds the answer back until `release` is called, which leaves time to go back in between.
    // The reward still arrives, in the account and in the client, but no mission starts on a
    // screen that the player has left.
    const release = visitor.network.delay(REWARD);
    await visitor.phone.agree();
    await visitor.tap("btn_back");
    release();
    await visitor.settle();
    expect([visitor.network.sent(START), await energyOf(visitor)]).toEqual([[], 1 + COST]);
    expect(game.Profile.getResources().pveEnergy).toBe(1 + COST);
  });

  // The empty options stand for a page without a phone. The second row is a phone on which test
  // payments are not allowed.
  test.each<VisitOptions>([{}, { phone: "ios", settings: { allowsTestPayments: false } }])(
    "is not offered with %j",
    async (options) => {
      expect((await runOutOfEnergy(options)).shows("btn_video")).toBe(false);
    },
  );

  test("counts once, in whatever order and however often the phone reports", async () => {
    await play({}, { phone: "ios" });
    let listener: VideoListener = {};
    // Catches the listener that the game hands to the phone, so that the test can send reports in
    // any order. It has to be in place before the first video is asked for.
    platform.phone!.videos.setListener = (newer) => {
      listener = newer;
    };
    // Energy needs both "rewarded" and "closed", in either order, while the daily tasks count at
    // "rewarded" alone. So a lone "rewarded" gives 0 and 1, and the long row with three rewards
    // and two closings still gives 1 and 1.
    for (const [reports, forEnergy, forTasks] of [
      [["dismissed", "closed", "closed"], 0, 0],
      [["rewarded"], 0, 1],
      [["closed", "rewarded"], 1, 1],
      [["rewarded", "rewarded", "closed", "rewarded", "closed"], 1, 1],
    ] as const) {
      const count = (show: (heard: () => void) => void) => {
        let times = 0;
        show(() => times++);
        for (const report of reports) listener[report]?.("Default", 1);
        return times;
      };
      const energy = count((heard) => VideoAds.showForReward("Default", undefined, heard));
      expect([energy, count(VideoAds.showForDailyTasks)], `${reports}`).toEqual([
        forEnergy,
        forTasks,
      ]);
    }
  });
});

describe("the question for a rating", () => {
  async function isAsked(visitor: Visitor): Promise<boolean> {
    Navigator.startOrContinueCampaignFromMap();
    await visitor.isOn("CampaignMapScene");
    // The question may come a little after the map, so the screen has to come to rest before
    // anyone says that it is missing.
    await visitor.rest();
    return visitor.shows("rate_us_rate");
  }

  test.each([
    { answer: "rate_us_rate", sheet: "review" },
    { answer: "rate_us_later", sheet: undefined },
  ])("comes until it is answered with $answer", async ({ answer, sheet }) => {
    const visitor = await play({ act: 2 }, { phone: "ios" });
    expect(await isAsked(visitor)).toBe(true);
    // A reload without an answer must not count as one. Either answer does, even "later", but just
    // the first opens the phone's own sheet.
    await visitor.reload();
    expect(await isAsked(visitor)).toBe(true);
    await visitor.tap(answer);
    expect([visitor.phone.sheet?.kind, Navigator.currentModals.length]).toEqual([sheet, 0]);
    await visitor.reload();
    expect(await isAsked(visitor)).toBe(false);
  });

  test("comes neither on a page nor before its point is passed", async () => {
    expect(await isAsked(await play({ act: 2 }))).toBe(false);
    // This account stands at the point that triggers the question and has not passed it yet, which
    // is the last moment without one.
    const early = await play({ at: RateUsService.TRIGGER_POINT }, { phone: "android" });
    expect(await isAsked(early)).toBe(false);
  });
});
