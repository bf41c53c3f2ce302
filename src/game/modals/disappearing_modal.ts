// A toast: a few words that pop up in the middle of the screen and leave over its upper edge.
import { loadLayout } from "#engine/reflect/load_layout";
import { HorizontalAlignment, VerticalAlignment } from "#engine/ui/alignment";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import type { TextValue } from "#engine/ui/text_style";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { callFunc, delayTime, moveTo, scaleTo, sequence } from "#platform/actions/actions";
import { easeBackIn } from "#platform/actions/easing";
import { Modal } from "../core/navigation/modal";

/**
 * The toast lives for 0.2 + 0.5 + 0.4 = 1.1 s in all.
 */
const SECONDS = { grow: 0.2, stay: 0.5, leave: 0.4 };
/** Px from the popup's edge to the text: the frame's shadow and rim. */
const INSET = 36;

/**
 * Needs no press to go: the last step of its own animation notifies `closed`.
 */
export class DisappearingModal extends Modal {
  protected override rootWidget = loadLayout("ui:shared/general_popup.json");

  constructor(text: TextValue) {
    super();
    this.__init(text);
  }

  private __init(text: TextValue): void {
    const popup = this.rootWidget;
    popup.setSize("0.548vh", "0.2vh");
    // Read back after `setSize`, which was given shares of the screen; the label and the position
    // below are computed from these numbers.
    const { width, height } = popup.getSize();
    const background = popup.requireChild("background", ProgressBar);
    background.setBackgroundBitmap("textures:ui/frames/fr_popup_grey");
    // The layout is shared with other popups, and a toast uses neither its title nor its tail.
    for (const name of ["title", "tail"]) popup.requireChild(name, Widget).setHidden(true);
    const label = popup.requireChild("text", Label);
    label.setText(text);
    label.setFontColor({ r: 255, g: 255, b: 255, a: 255 });
    label.setAlignment(HorizontalAlignment.Center, VerticalAlignment.Center);
    label.setOrigin(INSET, INSET);
    // The inset counts on both sides: a popup 400 wide leaves 400 - 72 = 328 for the text.
    label.setSize(width - 2 * INSET, height - 2 * INSET);

    // Half of the space that is left over centres the popup: 1000 wide with a popup of 400 gives
    // an `x` of 300. The way out uses the same `x`, so the toast leaves straight upwards.
    const x = (units.map("1vw") - width) / 2;
    popup.setOrigin(x, (units.map("1vh") - height) / 2);
    popup.setScale(0.1);
    // The steps run one after another. Moving to `-height` puts the whole popup above the upper
    // edge before `closed` is sent, so it does not vanish in sight.
    popup.runAction(
      sequence(
        scaleTo(SECONDS.grow, 1),
        delayTime(SECONDS.stay),
        easeBackIn(moveTo(SECONDS.leave, x, -height)),
        callFunc(() => this.closed.notify(this)),
      ),
    );
  }
}
