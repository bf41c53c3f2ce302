// The dashboard's corner with the missions of the day. It takes the offer's room too when there is none.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import { VideoAds } from "../../../core/platform/video_ads";
import { game } from "../../../globals";
import { DailyMissionRow } from "./daily_mission_row";
import type { CornerWidget } from "./widgets_block";

/**
 * Wraps each child of the layout's list in a row and deals the current missions out to the rows by
 * index on each `updateState`. A row past the last mission gets undefined and hides, and a mission
 * past the last row is not shown. The refresh button only starts a video ad; new missions reach
 * the rows through the next `updateState`.
 */
export class DailyMissionWidget implements CornerWidget {
  private readonly root = loadLayout("ui:menu/dashboard/daily_missions_widget.json");
  private readonly list = this.root.requireChild("missions_list", Widget);
  private readonly rows = this.list.getChildren().map((row) => new DailyMissionRow(row));
  private bigMode = false;

  constructor(bigMode: boolean) {
    this.root
      .requireChild("btn_refresh", Button)
      .onClicked.connect(() =>
        VideoAds.showForDailyTasks(() =>
          game.log.log("DailyMissionWidget: video ad watched, refreshing list of daily tasks"),
        ),
      );
    this.updateState(bigMode);
    // The map's notification area draws its mission notices from this same section.
    game.Profile.getNotifications().clear("dailyMission");
  }

  getRootWidget(): Widget {
    return this.root;
  }

  updateState(bigMode: boolean): void {
    // The field starts as false, so a first call with false keeps the layout's own widths. Later
    // only a change of mode resizes the root and the rows.
    if (bigMode !== this.bigMode) {
      this.bigMode = bigMode;
      const width = bigMode ? "1.222vh" : "0.8598vh";
      for (const widget of [this.root, ...this.list.getChildren()]) widget.setWidth(width);
    }
    const missions = game.services.dailyMissionsService.getCurrentMissions();
    for (const [index, row] of this.rows.entries()) row.show(missions[index]);
    this.root.requireChild("no_missions", Widget).setVisible(missions.length === 0);
  }
}
