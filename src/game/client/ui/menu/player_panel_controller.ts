// The bar along the top of the screens between fights: who plays, his money and his energies. It follows the
// profile frame by frame.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { Feature } from "#game_core/model/enums";
import { platform } from "#platform/platform";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import { Navigator } from "../../../core/navigation/navigator";
import type { ProfileResources } from "../../../core/profile/profile_resources";
import { serverNow } from "../../../core/profile/server_time";
import { game } from "../../../globals";
import { EffectChangeNumber } from "../numbers/effect_change_number";
import { NumberFormatter } from "../numbers/number_formatter";
import { LoadAvatar } from "../players/load_avatar";
import { InfoPopup } from "../popups/info_popup";

/**
 * Fills the top bar from the profile at each update. What `shown` holds decides how money appears:
 * a change from one frame to the next is counted on the label, while one that fell into a gap or a
 * pause is written at once. Both ways store the new sum, so the other finds nothing left to do.
 * The remaining values are simply rewritten.
 */
const CURRENCIES = ["soft", "hard"] as const;
/**
 * Each name begins profile fields and widget names alike: "pvp" leads to `pvpEnergyMaxValue` and
 * "pvp_timer", so a new entry needs them all.
 */
const ENERGIES = ["pve", "pvp"] as const;

export class PlayerPanelController {
  private readonly panel = loadLayout("ui:menu/player_panel/player_panel.json");
  private readonly ui = Widget.buildChildrenMap(this.panel);
  /** What the labels show or are counting towards. */
  private readonly shown = { soft: 0, hard: 0 };
  /** Number of the last frame that it was updated in: under another screen it misses some. */
  private lastFrame = Number.NEGATIVE_INFINITY;

  /** Adds the panel to the parent, with which it lives and ends. */
  constructor(private readonly parent: Widget) {
    LoadAvatar(this.ui.require("player_avatar", Image), game.PlayerEntity.avatarUrl);
    this.ui.require("player_info", Button).onClicked.connect(() => Navigator.showDashboard());
    const lock = this.ui.require("pvp_block_locked", Button);
    lock.onClicked.connect(() => this.explainLock(lock));
    // Runs before the panel joins its parent, so that it appears filled. With `lastFrame` still at
    // minus infinity the money does not count up from 0.
    this.update();
    parent.addChild(this.panel);
    this.panel.addComponent(this);
  }

  update(): void {
    // Leaving before `lastFrame` is stored turns the time without a profile into a gap, so the
    // next profile's money is set at once.
    if (!game.has("Profile")) return;
    const frame = platform.director.getFrameNumber();
    // The screen above has told of it already.
    if (frame > this.lastFrame + 1) this.showMoneyAtOnce();
    this.lastFrame = frame;
    const resources = game.Profile.getResources();
    this.updateName();
    this.ui.require("player_level", Label).setText(String(resources.level));
    this.ui.require("acc_lvl_progress", ProgressBar).setValue(resources.getRankProgress());
    for (const kind of CURRENCIES) this.countMoney(kind, resources[`${kind}Currency`]);
    for (const kind of ENERGIES) this.showEnergy(kind, resources);
    const isLocked = game.UnlockFeatureInfoService.isFeatureLocked(Feature.Arena);
    this.ui.require("pvp_block", Widget).setHidden(isLocked);
    this.ui.require("pvp_block_locked", Button).setVisible(isLocked);
  }

  updateName(): void {
    this.ui.require("player_name", Label).setText(game.PlayerEntity.getPlayerName());
  }

  onPause(): void {
    platform.log.log("PlayerPanelController: onPause");
  }

  /** What was spent or won meanwhile is not counted up. */
  onResume(): void {
    if (game.has("Profile")) this.showMoneyAtOnce();
    platform.log.log("PlayerPanelController: onResume");
  }

  /**
   * A count still under way stops at its next update, if it then finds a text other than its own.
   */
  private showMoneyAtOnce(): void {
    const resources = game.Profile.getResources();
    for (const kind of CURRENCIES) {
      this.shown[kind] = resources[`${kind}Currency`];
      const text = NumberFormatter.numberToStringWithSpace(this.shown[kind]);
      this.ui.require(`${kind}_currency`, Label).setText(text);
    }
  }

  /**
   * `shown` takes the target as soon as the count starts, or the next frame would start another.
   * If 170 arrives while 100 is still counting to 150, the new count replaces the old and begins
   * at 150, whatever the label reads.
   */
  private countMoney(kind: (typeof CURRENCIES)[number], amount: number): void {
    if (amount === this.shown[kind]) return;
    const label = this.ui.require(`${kind}_currency`, Label);
    const { numberToStringWithSpace } = NumberFormatter;
    new EffectChangeNumber(label, this.shown[kind], amount, numberToStringWithSpace).start();
    this.shown[kind] = amount;
  }

  private showEnergy(kind: (typeof ENERGIES)[number], resources: ProfileResources): void {
    const energy = resources[`${kind}Energy`];
    const max = resources[`${kind}EnergyMaxValue`];
    this.ui.require(`${kind}_energy`, Label).setText(`${energy}/${max}`);
    this.ui.require(`${kind}_energy_bar`, ProgressBar).setValue(energy / max);

    const timer = this.ui.require(`${kind}_timer`, Label);
    const since = resources[`${kind}EnergyRestoreStartTime`];
    const pointMs = resources[`${kind}EnergyRestoreTime`];
    const isRefilling = typeof since === "number" && energy < max;
    timer.setVisible(isRefilling);
    // The remainder is the time already spent on the current point: at 300000 ms a point and
    // 720000 ms since the start, 120000 are spent and "3:00" is left. An exact multiple shows the
    // full "5:00".
    if (isRefilling) timer.setText(minutesAndSeconds(pointMs - ((serverNow() - since) % pointMs)));
  }

  /** Below the lock, right edge to right edge. */
  private explainLock(lock: Widget): void {
    const acc_lvl = game.UnlockFeatureInfoService.getLevelUnlock(Feature.Arena);
    const popup = new InfoPopup();
    popup.setWidth("0.315vw");
    popup.setText(new LocalizedVariableString("locked_pvp_energy", { acc_lvl }));
    popup.show(this.parent);
    popup.setTailSide(InfoPopup.TailTop);
    const { x, y } = lock.getOrigin();
    const { width, height } = lock.getSize();
    popup.setOrigin(x + width - popup.getWidth(), y + height + units.map("0.018vh"));
    // The lock's middle, measured from the popup's left edge: for a lock 100 wide and a popup of
    // 300 it is 250, before the small offset. `setTailSide` has centred the tail, so this must
    // follow it.
    const tailX = popup.getWidth() - width / 2 + units.map("0.006vw");
    popup.tail.setOrigin(tailX, popup.tail.getOrigin().y);
    popup.setBigButton();
  }
}

/** "0:00", "1:01", "75:00". */
function minutesAndSeconds(ms: number): string {
  // Rounds down: 61999 ms is "1:01", and the last second reads "0:00".
  const seconds = Math.floor(ms / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, "0")}`;
}
