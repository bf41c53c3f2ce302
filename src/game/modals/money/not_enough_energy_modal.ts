// Energy has run out: tells when it will be full again and offers to refill it. It doesn't know what the player
// wanted to do; its opener repeats that.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { Widget } from "#engine/ui/widget";
import { SpendMoneyCommand } from "../../client/meta/money/spend_money_command";
import { askServer } from "../../client/ui/dialogs/ask_server";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { ShopItemWidget } from "../../client/ui/shop/shop_item_widget";
import { Config } from "../../core/config";
import { LocalizedString } from "../../core/l10n/localized_string";
import { TransitionLog } from "../../core/log/transition_log";
import { Modal } from "../../core/navigation/modal";
import { Server } from "../../core/network/server";
import { VideoAds } from "../../core/platform/video_ads";
import { serverNow } from "../../core/profile/server_time";
import { game } from "../../globals";
import type { TextKey } from "../../l10n/strings";

/** Where a card stands on the background: its own x on the background's, as fractions. */
const CARD_PLACES = { alone: [0.5, 0.5], left: [0, 0.1055], right: [1, 0.8945] } as const;
/**
 * The height on the background, as a fraction, at which the lower edge of each card rests.
 */
const CARDS_BOTTOM = 0.9004;

/** Who lacks campaign energy tells for which mission. */
interface MissionOpener {
  /**
   * Needed only for the campaign's video reward, where videoCustomId casts the opener to this
   * type.
   */
  getMissionInfo(): { missionUid: string };
}

/**
 * Puts up one or two offer cards above a running energy bar. The opener given as `ctx` is kept
 * untouched and handed back in the events, and the type parameter lets listeners receive it with
 * its own type. A paid refill closes the dialog only when the server grants it; a video closes it
 * before the ad begins.
 */
export class NotEnoughEnergyModal<Opener = unknown> extends Modal {
  /** Until when (ms since 1970) the mission workflow repeats a refused request after a refill. */
  static __repeatAutoFightFail: number | undefined;
  static __repeatFightStartFail: number | undefined;

  /** After `closed`. */
  readonly energyRestored = new Event<[opener: Opener]>("NotEnoughEnergyModal.restored");
  /** The player has been told of it already, and the dialog stays. */
  readonly restoreFailed = new Event<[opener: Opener]>("NotEnoughEnergyModal.failed");
  /**
   * Sent after `closed` and before the ad is asked for, so it says nothing about a reward.
   */
  readonly watchVideoClicked = new Event<[modal: Modal]>("NotEnoughEnergyModal.video");
  protected override rootWidget = loadLayout("ui:shared/restore_energy_modal.json");
  private readonly ui = Widget.buildChildrenMap(this.rootWidget);
  private readonly __adsName = "Default";

  /** `pvp`: the arena's energy instead of the campaign's. */
  constructor(
    private readonly ctx: Opener,
    private readonly pvp = false,
  ) {
    super();
    this.init();
  }

  private init(): void {
    const { ui, pvp } = this;
    const { icon, cost } = this.__getEnergyInfo();
    const title = pvp ? "not_enough_pvp_energy" : "not_enough_pve_energy";
    ui.require("title", Label).setText(new LocalizedString(title));
    if (pvp) ui.require("energy_icon", Image).setBitmap("textures_ui:ico_power_pvp");
    // Settled once, while the dialog is built: ads that become available later add no card. It
    // also decides whether the paid card stands alone in the middle or moves to the right.
    const hasVideo =
      Config.VIDEO_ENABLED &&
      (pvp ? VideoAds.isAvailableForArena() : VideoAds.isAvailableForAutofight());

    const restore = this.addCard("restore_all_energy", `${icon}_2`, hasVideo ? "right" : "alone");
    restore.getRootWidget().setName("btn_restore");
    restore.setPrice(cost, "hard");
    restore.clicked.connect(this, this.__handleRestorePressed);
    if (hasVideo) {
      const video = this.addCard("restore_energy", `${icon}_1`, "left");
      video.getRootWidget().setName("btn_video");
      video.setPrice(String(new LocalizedString("restore_free")), "video");
      video.clicked.connect(this, this.__handleWatchVideoPressed);
    }

    const bar = ui.require("energy_bar", ProgressBar);
    // Replaces the update hook of this one bar, so each of its updates recomputes the value and
    // the timer from the profile. The direct call that follows fills them in before the first
    // update.
    bar.__updateSelf = () => this.__updateProgressBar(bar);
    this.__updateProgressBar(bar);
    ui.require("btn_close", Button).onClicked.connect(this, this.__handleClosePressed);
  }

  override onEnter(): void {
    game.LogService.addEntry(this.pvp ? TransitionLog.PvpEnergy : TransitionLog.PveEnergy);
  }

  private addCard(title: TextKey, icon: string, place: keyof typeof CARD_PLACES): ShopItemWidget {
    const card = new ShopItemWidget();
    card.setBackground("textures_ui:fr_energy");
    card.noBackgroundHl();
    card.setTitle(title);
    card.setBigIcon(icon);
    for (const name of ["header", "price_text"]) card.__ui.require(name, Label).setFontSize(20);
    card.__ui.require("item_icon", Image).setSizeFromParent(0.9, 0.6);
    const root = card.getRootWidget();
    const [own, parent] = CARD_PLACES[place];
    root.setSize("0.2593vh", "0.3574vh");
    // The card's own point is laid on the background's. On a background 1000 wide, the left card
    // starts at 105.5 and the right one ends at 894.5, which leaves equal margins.
    root.setAnchor({ x: parent, y: CARDS_BOTTOM }, { x: own, y: 1 });
    this.ui.require("background", Widget).addChild(root);
    return card;
  }

  /**
   * Picks the arena's or the campaign's fields by a prefix, such as "pvpEnergy" or "pveEnergy". It
   * reads the profile anew on each call, so the bar and the price don't rely on values from when
   * the dialog opened.
   */
  private __getEnergyInfo() {
    const resources = game.Profile.getResources();
    const kind = this.pvp ? "pvp" : "pve";
    return {
      energy: resources[`${kind}Energy`],
      energyMax: resources[`${kind}EnergyMaxValue`],
      cost: resources[`${kind}EnergyRestoreCost`],
      /** ms for each point, and the server's time at which the first began. */
      restoreTime: resources[`${kind}EnergyRestoreTime`],
      restoreStartTime: resources[`${kind}EnergyRestoreStartTime`],
      icon: `textures_ui:ico_energy${this.pvp ? "_pvp" : ""}`,
    };
  }

  private __updateProgressBar(bar: ProgressBar): void {
    // A new login has no profile for a while.
    if (!game.has("Profile")) return;
    const { energy, energyMax, restoreTime, restoreStartTime } = this.__getEnergyInfo();
    const now = serverNow();
    // Time already spent on the point now growing. Without a start time it is 0, and a start that
    // lies ahead of the server clock is also held at 0. The remainder drops whole points: with
    // 600000 ms per point and 1500000 ms passed, 300000 is left.
    const intoPoint = Math.max(0, now - (restoreStartTime ?? now)) % restoreTime;
    // Energy at or above the maximum needs no time, so the result can't go negative. At 3 of 10,
    // with the 300000 ms from above, it is 7 * 600000 - 300000 = 3900000 ms, or 65 minutes.
    const untilFull = energyMax > energy ? (energyMax - energy) * restoreTime - intoPoint : 0;
    bar.setValue(energy / energyMax);
    this.ui.require("energy_lbl", Label).setText(`${energy}/${energyMax}`);
    const time = NumberFormatter.millisecondsToString(untilFull, true);
    this.ui.require("timer_lbl", Label).setText(time);
  }

  private __handleRestorePressed(): void {
    const price = { hard: this.__getEnergyInfo().cost, soft: 0 };
    // The refill is requested only from the callback given to the command, never straight from the
    // press. The cost is read again at this moment.
    new SpendMoneyCommand(price, () => this.restore(), this).execute();
  }

  /**
   * Asks the server for the refill of the right kind. A grant closes the dialog and then tells the
   * opener; a failure only notifies `restoreFailed`, so the player can try again.
   */
  private restore(): void {
    askServer(this.pvp ? Server.restorePvpEnergy : Server.restorePveEnergy, undefined, {
      name: "restoreEnergy",
      host: this.getScene()?.getRootWidget() ?? this.rootWidget,
      onGranted: this.lifetime.guard(() => this.__handleRestoreSuccess()),
      onFailed: this.lifetime.guard(() => this.restoreFailed.notify(this.ctx)),
    });
  }

  private __handleRestoreSuccess(): void {
    // `closed` goes first, so an opener that repeats its action on `energyRestored` does so after
    // the dialog has announced its end.
    this.closed.notify(this);
    this.energyRestored.notify(this.ctx);
  }

  private __handleWatchVideoPressed(): void {
    this.closed.notify(this);
    this.watchVideoClicked.notify(this);
    // This callback is not wrapped in lifetime.guard like those in restore(): the dialog has
    // already announced its closing when the reward comes, and the opener still has to hear of it.
    VideoAds.showForReward(this.__adsName, this.videoCustomId(), () =>
      this.energyRestored.notify(this.ctx),
    );
  }

  /** Tells the server whom to reward, and for what. */
  private videoCustomId(): string | undefined {
    // Without a profile there is no player to name, and the ad is requested without an id.
    if (!game.has("Profile")) return undefined;
    const playerId = game.Profile.getId();
    // Three parts split by semicolons: kind, mission, player. The arena has no mission but keeps
    // the empty place, so player 42 gives "pvp;;42", against "pve;m7;42" for mission m7.
    if (this.pvp) return `pvp;;${playerId}`;
    // The cast is unchecked: an opener for campaign energy must have getMissionInfo, or this
    // throws once the video card is pressed. The paid refill makes no such demand.
    return `pve;${(this.ctx as MissionOpener).getMissionInfo().missionUid};${playerId}`;
  }

  private __handleClosePressed(): void {
    this.closed.notify(this);
  }
}
