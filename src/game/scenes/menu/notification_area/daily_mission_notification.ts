// Tells on the map that a daily mission is done, and leads to the dashboard, where its reward waits.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import type { DailyMission } from "../../../client/meta/daily_missions/daily_missions_service";
import { showMissionReward, taskText } from "../../../client/ui/menu/daily_mission_texts";
import { Navigator } from "../../../core/navigation/navigator";

/**
 * Writes a mission's task and reward into a button once, in the constructor, and does not follow
 * later changes of the mission. The notification area decides when a notice appears and goes, and
 * it listens to `widgetClicked` to learn of a tap.
 */
export class DailyMissionNotification {
  readonly widgetClicked = new Event<[widget: Widget]>("dailyMissionNotification.clicked");
  private readonly root = loadLayout("ui:shared/daily_mission_notification.json", Button);

  constructor(mission: DailyMission) {
    this.root.requireChild("task_lbl", Label).setText(taskText(mission));
    showMissionReward(this.root, mission);
    this.root.onClicked.connect(() => {
      // Told before the navigation starts, so that the area can take the notice out of its column
      // first.
      this.widgetClicked.notify(this.root);
      Navigator.showDashboard();
    });
  }

  getRootWidget(): Widget {
    return this.root;
  }
}
