// The lock on a slot that a new level has opened: it stands for a moment, its number swells and fades, it bursts.
import { CSpline } from "#engine/math/c_spline";
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import type { UiAnimation } from "../../../client/ui/ui_animation";
import { LocalizedString } from "../../../core/l10n/localized_string";

/**
 * Plays a short effect over a slot: the constructor adds a layout to the background's parent under
 * the same anchor, and update() moves it along one clock until it removes itself. The clock starts
 * below zero, so the lock first stands still for a second. The number then pulses, and from the
 * middle of the pulse it fades while the film runs.
 */
export const SLOT_OPENING_BUNDLE = "res/inventory_768.json";

const FRAMES = 40;
const FRAMES_A_SECOND = 24;
const DELAY_S = 1;
const PULSE_S = 0.5;
/**
 * Counted from the end of the delay: 40 / 24 + 0.5 is about 2.17 s. The film starts at 0.25 s and
 * reaches its last picture at about 1.88 s, which then stays until the end.
 */
const LENGTH_S = FRAMES / FRAMES_A_SECOND + PULSE_S;

export class SlotOpening implements UiAnimation {
  private readonly root = loadLayout("ui:team/inventory/slot_opening.json");
  private readonly film = this.root.requireChild("film", Image);
  private readonly level = this.root.requireChild("level_lbl", Label);
  private readonly pulse = CSpline.through([0, 0], [0.5, 1], [1, 0]);
  private elapsedS = -DELAY_S;

  /** It lies over `background` and all its neighbours. */
  constructor(background: Widget, slotIndex: number) {
    const anchor = background.getAnchor();
    if (anchor) this.root.setAnchor(anchor);
    this.root.setName("slot_opening");
    this.level.setText(new LocalizedString(`slot_${slotIndex}`));
    this.showFrame(0);
    background.getParent()?.addChild(this.root);
  }

  update(dt: number): boolean {
    this.elapsedS += dt;
    if (this.elapsedS >= LENGTH_S) {
      this.remove();
      return false;
    }
    const t = Math.max(0, Math.min(this.elapsedS / PULSE_S, 1));
    this.level.setScale(1 + 0.4 * this.pulse.getValue(t));
    if (t >= 0.5) {
      // Alpha falls from 255 at t = 0.5 to 0 at t = 1.
      this.level.setAlpha(255 * (1 - 2 * (t - 0.5)));
      this.showFrame(Math.floor((this.elapsedS - PULSE_S / 2) * FRAMES_A_SECOND));
    }
    return true;
  }

  remove(): void {
    this.root.removeFromParent();
  }

  /** The pictures are numbered backwards. */
  private showFrame(frame: number): void {
    // Frame 0 gives picture 40 and frame 39 picture 1; the lower limit holds later frames on
    // picture 1.
    this.film.setBitmap(`inventory:slot_animation/1 (${Math.max(1, FRAMES - frame)})`);
  }
}
