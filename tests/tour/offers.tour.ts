/*
 * Visits three offers, the starter pack on entering and the other two from the map, then pays for
 * the starter pack and waits for its container to open.
 */
import { game } from "#game/globals";
import { withDailyMissions } from "../play/daily_missions";
import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "three offers, and one of them bought",
    account: {
      act: 3,
      level: 7,
      offers: true,
      edit: withDailyMissions(
        { level: 12, progress: 2 },
        { type: 3, progress: 1 },
        { type: 7, target: 1, status: "done", progress: 1 },
      ),
    },
    async walk(visitor, stop) {
      await visitor.sees("btn");
      await stop("starter_pack");
      await visitor.tap("btn_close");
      await stop("dashboard");

      await visitor.tap("btn_continue");
      await visitor.isOn("CampaignMapScene");
      game.Profile.getNotifications().addNotification("dailyMission", 9002);
      await visitor.reads("daily_mission_complete");
      await stop("map");
      // These uids serve both as the name of the widget to tap and as the name of the stop.
      for (const uid of ["second_rune_slot", "race_for_fame"]) {
        await visitor.tap(uid);
        await stop(uid);
        await visitor.tap("btn_close");
      }

      // The purchase comes last and reopens the pack that was closed without buying at the start.
      await visitor.tap("starter_pack");
      await visitor.tap("btn");
      await visitor.payBox.pay();
      await visitor.reads("container_opened");
      await stop("bought");
    },
  },
];
