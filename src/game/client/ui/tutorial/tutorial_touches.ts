// Lets only what a tutorial points at be pressed. A dialog that opens meanwhile has the touches until it has gone,
// and keeps them when the tutorial ends first.
import {
  DefaultTouchesInterceptionStrategy,
  isInside,
} from "#engine/ui/default_touches_interception_strategy";
import { SelectiveTouchesInterceptionStrategy } from "#engine/ui/selective_touches_interception_strategy";
import type { WheelScroll } from "#engine/ui/touch";
import type { Widget } from "#engine/ui/widget";

const shared = () => DefaultTouchesInterceptionStrategy.getInstance();

export class TutorialTouches extends SelectiveTouchesInterceptionStrategy {
  /** The open dialog, if the tutorial plays in it or over it. */
  private ownDialog: Widget | undefined;

  constructor(...controls: Widget[]) {
    super();
    for (const control of controls) this.addEnabledWidget(control);
    const dialog = shared().getCurrentModal();
    if (dialog && controls.some((control) => isInside(control, dialog))) this.coverDialog();
  }

  /** The dialog that is open now gets no more than the chosen controls do. */
  coverDialog(): void {
    this.ownDialog = shared().getCurrentModal();
  }

  /** Returns what gives the root its former touches back, unless others have been installed since. */
  installOn(root: Widget): () => void {
    const before = root.getTouchesHandler();
    root.setTouchesHandler(this);
    return () => {
      if (root.getTouchesHandler() === this) root.setTouchesHandler(before);
    };
  }

  override setCurrentModal(widget: Widget | null | undefined): void {
    shared().setCurrentModal(widget);
  }

  override removeCurrentModal(): void {
    shared().removeCurrentModal();
  }

  override getCurrentModal(): Widget | undefined {
    const dialog = shared().getCurrentModal();
    return dialog === this.ownDialog ? undefined : dialog;
  }

  override receivers(): Widget[] {
    const dialog = this.getCurrentModal();
    return dialog ? [dialog] : super.receivers();
  }

  /** A list must not roll away from under the highlight. */
  override onMouseScroll(_widget: Widget, scroll: WheelScroll): boolean {
    return this.getCurrentModal()?.onMouseScroll(scroll) ?? true;
  }
}

/** Until the returned function is called no dialog has the touches: what lies above the dialogs can be pressed. */
export function suspendDialogs(): () => void {
  const suspended = shared().getModals();
  shared().removeCurrentModal();
  return () => {
    for (const dialog of [...suspended, ...shared().getModals()]) shared().setCurrentModal(dialog);
  };
}
