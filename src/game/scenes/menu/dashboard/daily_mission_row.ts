// One mission of the day: task, progress, time left, and its reward, which can be claimed here.
import { engine } from "#engine/globals";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { Widget } from "#engine/ui/widget";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import {
  type DailyMission,
  DailyMissionsService,
} from "../../../client/meta/daily_missions/daily_missions_service";
import { showMissionReward, taskText } from "../../../client/ui/menu/daily_mission_texts";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { serverNow } from "../../../core/profile/server_time";
import { game } from "../../../globals";

/**
 * Binds one row of the layout to a mission object and keeps it current. `show` takes the mission
 * for the row's place, fills in what stays fixed for it, such as picture and reward, and ends in
 * `update`, which reads status, progress and time left afresh on each call. The status picks which
 * of these four parts are visible, and a part not listed for it is hidden.
 */
const PARTS = ["time_and_reward_block", "reward_block", "btn_collect", "collected_block"] as const;

/** Which of the parts are shown. Another status leaves the row as it is. */
const PARTS_BY_STATUS: Partial<Record<number, readonly (typeof PARTS)[number][]>> = {
  [DailyMissionsService.MissionStatusActive]: ["time_and_reward_block", "reward_block"],
  [DailyMissionsService.MissionStatusCompleted]: ["btn_collect"],
  [DailyMissionsService.MissionStatusCollected]: ["time_and_reward_block", "collected_block"],
};

export class DailyMissionRow {
  private readonly ui: ChildrenMap;
  private mission: DailyMission | undefined;
  /**
   * The progress last written to the label and the bar. Frames in which it has not moved skip
   * building the text again.
   */
  private shownProgress: number | undefined;

  constructor(private readonly root: Widget) {
    this.ui = Widget.buildChildrenMap(root);
    this.ui.require("btn_collect", Button).onClicked.connect(() => {
      // The mission is looked up at the moment of the press, so this one connection serves
      // whichever mission the row holds by then.
      if (this.mission) game.services.dailyMissionsService.collectMissionReward(this.mission.id);
    });
    root.addComponent(this);
  }

  /** Without a mission the row hides. */
  show(mission: DailyMission | undefined): void {
    this.root.setVisible(mission !== undefined);
    // Compared as objects, before the field is overwritten: a mission changed in place is not
    // filled again, while a new object is, even with the same id.
    if (mission && mission !== this.mission) this.fill(mission);
    this.mission = mission;
    this.update();
  }

  /** Every frame: answers change the mission in place, and a claimed reward must not stay on offer. */
  update(): void {
    const { mission, ui } = this;
    if (!mission) return;
    const parts = PARTS_BY_STATUS[mission.status];
    // For an active mission this shows `time_and_reward_block` and `reward_block` and hides
    // `btn_collect` and `collected_block`.
    if (parts) for (const name of PARTS) ui.require(name, Widget).setVisible(parts.includes(name));
    if (mission.progress !== this.shownProgress) this.showProgress(mission);
    const leftMs = mission.expiresAt.getTime() - serverNow();
    ui.require("timer_lbl", Label).setText(NumberFormatter.millisecondsToString(leftMs));
  }

  private fill(mission: DailyMission): void {
    const { ui } = this;
    ui.require("active_state", Widget).setHidden(false);
    const icon = `textures_ui:daily_mission_${mission.type}`;
    const hasIcon = !!engine.assets.getPictureUrl(icon);
    ui.require("mission_icon_block", Widget).setVisible(hasIcon);
    if (hasIcon) ui.require("mission_icon", Image).setBitmap(icon);
    for (const block of ["reward_block", "btn_reward_block"]) {
      showMissionReward(ui.require(block, Widget), mission);
    }
    // Called without comparing first: two missions can both stand at 0, and `update` would then
    // see no change and leave the old task text.
    this.showProgress(mission);
  }

  private showProgress(mission: DailyMission): void {
    const { progress, params } = mission;
    this.shownProgress = progress;
    // With `n1` 5 and progress 2 the text ends in " (2 / 5)" and the bar stands at 0.4. A task to
    // be done once gets no count.
    const count = params.n1 === 1 ? "" : ` (${progress} / ${params.n1})`;
    this.ui.require("task_lbl", Label).setText(`${taskText(mission)}${count}`);
    this.ui.require("task_bar", ProgressBar).setValue(progress / params.n1);
  }
}
