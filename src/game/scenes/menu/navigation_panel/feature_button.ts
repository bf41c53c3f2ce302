// One destination of the navigation panel: its picture and caption, its count of news, and its lock.
import { Event } from "#engine/events/event";
import { ImageButton } from "#engine/ui/image_button";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import type { Feature } from "#game_core/model/enums";
import { showBadge } from "../../../client/ui/menu/badge";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import type { NotificationSection } from "../../../core/profile/profile_notifications";
import { game } from "../../../globals";
import type { TextKey } from "../../../l10n/strings";

/**
 * Shows one destination and, when pressed, either opens it or reports why it is locked. A button
 * starts out as unlocked; `refresh`, which the panel repeats, asks for the real lock and repaints
 * only when the answer differs from the stored one. `press` goes by that stored answer, so it
 * agrees with the picture on screen.
 */
const LOCKED = { r: 158, g: 158, b: 158, a: 255 };
/** Of a caption whose lock has just opened. */
const UNLOCKED = { r: 238, g: 15, b: 78, a: 255 };

export interface Destination {
  caption: TextKey;
  /** The pressed and the locked picture have "_pressed" and "_locked" behind this name. */
  icon: string;
  /**
   * Called apart from its object, so an implementation must not rely on `this` being the
   * destination. The panel passes arrow functions.
   */
  open(): void;
  news?: NotificationSection;
  /**
   * Without it the button can never be locked. The text named by `reason` receives the required
   * level as `acc_lvl`.
   */
  lock?: { feature: Feature; reason: TextKey };
}

export class FeatureButton {
  readonly lockPressed = new Event<[icon: Widget, reason: LocalizedVariableString]>();
  private readonly icon: ImageButton;
  private readonly caption: Label;
  /**
   * Because this starts as false, a feature that was open all along keeps the caption colour of
   * the layout. `UNLOCKED` is used only after this same button has been locked before.
   */
  private isLocked = false;

  constructor(
    private readonly root: Widget,
    private readonly destination: Destination,
  ) {
    this.icon = root.requireChild("icon", ImageButton);
    this.caption = root.requireChild("name_lbl", Label);
    this.caption.setText(new LocalizedString(destination.caption));
    this.showIcon();
    this.icon.onClicked.connect(this, this.press);
  }

  refresh(): void {
    const { news, lock } = this.destination;
    // Stands before the early return, since the count of news can change while the lock does not.
    if (news) showBadge(this.root, "notif_lbl", news);
    const isLocked = !!lock && game.UnlockFeatureInfoService.isFeatureLocked(lock.feature);
    if (isLocked === this.isLocked) return;
    this.isLocked = isLocked;
    this.caption.setFontColor(isLocked ? LOCKED : UNLOCKED);
    this.showIcon();
  }

  private showIcon(): void {
    const name = `textures_ui:${this.destination.icon}`;
    const normal = this.isLocked ? `${name}_locked` : name;
    // A locked button does not react visibly to a press: for "ico_arena" all three states use
    // "textures_ui:ico_arena_locked".
    const pressed = this.isLocked ? normal : `${name}_pressed`;
    this.icon.setStates({ normal, pressed, disabled: normal });
  }

  private press(): void {
    const { lock, open } = this.destination;
    if (lock && this.isLocked) {
      const acc_lvl = game.UnlockFeatureInfoService.getLevelUnlock(lock.feature);
      // The icon goes along so that the listener can point its explanation at it.
      this.lockPressed.notify(this.icon, new LocalizedVariableString(lock.reason, { acc_lvl }));
    } else open();
  }
}
