// Lets only chosen widgets be pressed, for tutorials and announcements; installed on a screen's root for
// a while. A tap beside the chosen widgets can shake them or call a function.
import { engine } from "../globals";
import { DefaultTouchesInterceptionStrategy } from "./default_touches_interception_strategy";
import { ignoresTouch, isSecondTap, noteClick } from "./double_tap";
import type { Touch } from "./touch";
import type { Widget } from "./widget";

export class SelectiveTouchesInterceptionStrategy extends DefaultTouchesInterceptionStrategy {
  private readonly enabledWidgets: Widget[] = [];
  private usesDisabledArea = false;
  private disabledAreaFunction: (() => void) | undefined;
  /** Those that may turn out to be a tap beside the chosen widgets. */
  private readonly touches = new WeakSet<Touch>();

  addEnabledWidget(widget: Widget): void {
    this.enabledWidgets.push(widget);
  }

  /** Whether a tap that nobody took is answered at all. */
  setUseDisabledAreaFunction(use: boolean): void {
    this.usesDisabledArea = use;
  }

  /** Called in place of the shaking. */
  setDisabledAreaFunction(onTap: (() => void) | undefined): void {
    this.disabledAreaFunction = onTap;
  }

  override onTouchBegan(_widget: Widget, touch: Touch): boolean {
    // From speech to speech an ignored tap doesn't start the time again: who taps quickly gets on.
    const isNextSpeech = engine.lastClick?.control instanceof SelectiveTouchesInterceptionStrategy;
    const isTooSoon = isNextSpeech ? isSecondTap : ignoresTouch;
    if (!isTooSoon(this, touch)) this.touches.add(touch);
    for (const receiver of this.receivers()) receiver.onTouchBegan(touch);
    return true;
  }

  override onTouchEnded(_widget: Widget, touch: Touch): boolean {
    // Everybody gets the end, also after one has taken it.
    const taken = this.receivers().filter((receiver) => receiver.onTouchEnded(touch));
    const isBeside = taken.length === 0 && this.touches.has(touch);
    if (isBeside && this.usesDisabledArea) this.answerTapBeside(touch);
    return true;
  }

  /** All that can be pressed. */
  receivers(): Widget[] {
    const modal = this.getCurrentModal();
    return modal ? [...this.enabledWidgets, modal] : [...this.enabledWidgets];
  }

  private answerTapBeside(touch: Touch): void {
    if (this.disabledAreaFunction) {
      noteClick(this, touch);
      this.disabledAreaFunction();
      return;
    }
    for (const widget of this.enabledWidgets) widget.runAction(engine.client.shake(1, 15, 20, 0));
  }
}
