// One step of a tutorial. Whatever it shows, locks or listens to hangs on its lifetime, so that it leaves nothing
// behind however it ends. A step that cannot go on gives up, which ends its tutorial.
import { Event } from "#engine/events/event";
import type { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import type { Length } from "#engine/units";
import { describeError } from "#platform/describe_error";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Lifetime, type Stop } from "../../../core/navigation/lifetime";
import { rootOf } from "../../../core/navigation/root_of";
import { runningScene } from "../../../core/navigation/running_scene";
import type { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import type { TextKey } from "../../../l10n/strings";
import { InfoPopup, type TailSide } from "../../ui/popups/info_popup";
import type { FibbetModal } from "../../ui/tutorial/fibbet_modal";
import { highlight, makeDarkening, spotlight } from "../../ui/tutorial/highlight";
import { TutorialTouches } from "../../ui/tutorial/tutorial_touches";
import type { TutorialContext } from "./tutorial_context";

export type SceneClass<Made extends Scene> = abstract new (...args: never[]) => Made;

/** A button that should lead to another screen has failed when its own is still there after that. */
const LEAVING_S = 1;

/** Px from the edge of a tip, with its shadow, to its text. */
const TIP_MARGIN = 36;

/** A longer text is broken at that width. */
export function makeTooltip(text: TextKey, width: Length): InfoPopup {
  const tooltip = new InfoPopup(false, 1);
  tooltip.setName("tutorial_tip");
  tooltip.setWidth(width);
  tooltip.setText(new LocalizedString(text));
  tooltip.updateOrigin({ left: TIP_MARGIN, right: TIP_MARGIN, bottom: TIP_MARGIN });
  return tooltip;
}

export class TutorialStep<On extends Scene = Scene> {
  readonly gaveUp = new Event<[reason: string]>("tutorial.step_gave_up");
  protected readonly name: string = "";
  protected readonly lifetime = new Lifetime();

  /** What must outlast the step hangs on `wholeRun`. */
  constructor(
    protected scene: On,
    protected readonly onStepCompleted: Event,
    protected readonly context: TutorialContext,
    protected readonly wholeRun: Lifetime,
  ) {}

  start(): void {}

  /** Also of a step that was not completed. */
  finish(): void {
    this.lifetime.end();
  }

  /** As it travels to the server. */
  getName(): string {
    return this.name;
  }

  protected get root(): Widget {
    return rootOf(this.scene);
  }

  // ───────── how it ends ─────────

  protected readonly complete = this.lifetime.guard(() => this.onStepCompleted.notify());

  protected readonly giveUp = this.lifetime.guard((reason: string) => this.gaveUp.notify(reason));

  /** When it has been true for so many seconds on end. */
  protected giveUpWhen(reason: string, isHopeless: () => boolean, seconds = 0): void {
    let lastedS = 0;
    this.everyFrame((dt) => {
      lastedS = isHopeless() ? lastedS + dt : 0;
      if (lastedS > seconds) this.giveUp(reason);
    });
  }

  protected needs(what: string, owner: Lifetime): void {
    this.lifetime.onEnd(owner.onEnd(() => this.giveUp(`${what} has gone`)));
  }

  /** The step plays on the running screen, which must be of that class and stay. */
  protected stayOn(screen: SceneClass<On>): void {
    this.beginOn(screen);
    this.needs("its screen", this.scene.whileShown);
  }

  /** For a step that leads away from the running screen. */
  protected beginOn(screen: SceneClass<On>): void {
    const scene = runningScene();
    if (!(scene instanceof screen)) throw new Error(`${screen.name} is not on show`);
    this.scene = scene;
  }

  /** Completes when that screen comes after a tap on one of the buttons; gives up on any other, and on none. */
  protected leadTo(
    screen: SceneClass<Scene>,
    buttons: readonly Button[],
    appeared = game.services.gameEvents.onNewSceneAppeared,
  ): void {
    const { whileShown } = this.scene;
    this.on(appeared, (scene) => {
      if (scene instanceof screen) this.complete();
      else if (whileShown.isOver) this.giveUp("another screen came");
    });
    let wasTapped = false;
    for (const button of buttons) {
      this.on(button.onClicked, () => {
        wasTapped = true;
      });
    }
    const isStillHere = () => wasTapped && runningScene() === this.scene;
    this.giveUpWhen(`${screen.name} did not come`, isStillHere, LEAVING_S);
    // A screen that comes without a word, such as the dashboard.
    const isElsewhere = () => (runningScene() ?? this.scene) !== this.scene;
    this.giveUpWhen("another screen came", isElsewhere, LEAVING_S);
  }

  // ───────── signals and time: a handler that fails gives up ─────────

  protected on<Args extends unknown[]>(
    signal: Event<Args>,
    act: NoInfer<(...args: Args) => void>,
  ): Stop {
    return this.lifetime.listen(signal, this.watched(act));
  }

  protected after(ms: number, act: () => void): void {
    this.lifetime.after(ms, this.watched(act));
  }

  protected everyFrame(act: (dt: number) => void): Stop {
    return this.lifetime.every(0, this.watched(act));
  }

  private watched<Args extends unknown[]>(act: (...args: Args) => void) {
    return (...args: Args) => {
      try {
        act(...args);
      } catch (problem) {
        this.giveUp(describeError(problem));
      }
    };
  }

  // ───────── what it shows; each lasts until the step ends or it is stopped ─────────

  protected add(widget: Widget): Stop {
    this.root.addChild(widget);
    return this.lifetime.onEnd(() => widget.removeFromParent());
  }

  protected reveal(widget: Widget): Stop {
    widget.setHidden(false);
    return this.lifetime.onEnd(() => widget.setHidden(true));
  }

  /** Dims all that the screen shows so far, and draws a ring around the control. */
  protected darken(around?: Widget): Stop {
    const layer = makeDarkening();
    layer.setHidden(false);
    const stop = this.add(layer);
    if (around) highlight(layer.requireChild("hl", Widget), around);
    return stop;
  }

  /** Only the control shines, for as long as it can be pressed. */
  protected select(layer: Widget, control: Widget): void {
    this.lifetime.onEnd(spotlight(layer, control, this.root));
    this.everyFrame(() => layer.setVisible(isUsable(control)));
  }

  protected speak(guide: FibbetModal, onTap: () => void = this.complete): Stop {
    const close = this.lifetime.onEnd(() => guide.close());
    this.on(guide.bodyClicked, onTap);
    guide.show(this.scene);
    return close;
  }

  protected point(tooltip: InfoPopup, control: Widget, tail: TailSide, host = this.root): Stop {
    const remove = this.lifetime.onEnd(() => tooltip.removePopup());
    control.getTopmostAncestor().__updateLayout();
    tooltip.show(host);
    tooltip.hugText();
    tooltip.pointAt(control, tail);
    return remove;
  }

  protected allowOnly(control: Widget, root = this.root): Stop {
    return this.lifetime.onEnd(new TutorialTouches(control).installOn(root));
  }

  /** The player would be left with nothing to press. */
  protected needsControl(control: Widget): void {
    this.giveUpWhen(`"${control.getName()}" cannot be pressed`, () => !isUsable(control));
  }
}

function isUsable(control: Widget): boolean {
  const parent = control.getParent();
  if (control.isHidden() || control.isDisabled()) return false;
  return parent ? isUsable(parent) : control.getCurrentContext() !== undefined;
}
