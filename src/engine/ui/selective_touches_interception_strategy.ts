// Lets only chosen widgets be pressed, for tutorials and announcements; installed on a screen's root for
// a while. A tap beside the chosen widgets can shake them or call a function.
import { engine } from "../globals";
import { DefaultTouchesInterceptionStrategy } from "./default_touches_interception_strategy";
import type { Touch } from "./touch";
import type { Widget } from "./widget";

export class SelectiveTouchesInterceptionStrategy extends DefaultTouchesInterceptionStrategy {
  private readonly enabledWidgets: Widget[] = [];
  private usesDisabledArea = false;
  private disabledAreaFunction: (() => void) | undefined;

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
    for (const receiver of this.receivers()) receiver.onTouchBegan(touch);
    return true;
  }

  override onTouchEnded(_widget: Widget, touch: Touch): boolean {
    // Everybody gets the end, also after one has taken it.
    const taken = this.receivers().filter((receiver) => receiver.onTouchEnded(touch));
    if (taken.length === 0 && this.usesDisabledArea) this.answerTapBeside();
    return true;
  }

  /** All that can be pressed. */
  receivers(): Widget[] {
    const modal = this.getCurrentModal();
    return modal ? [...this.enabledWidgets, modal] : [...this.enabledWidgets];
  }

  private answerTapBeside(): void {
    if (this.disabledAreaFunction) this.disabledAreaFunction();
    else
      for (const widget of this.enabledWidgets) widget.runAction(engine.client.shake(1, 15, 20, 0));
  }
}
