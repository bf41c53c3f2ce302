// One state of a model's animation: what it plays and when it is left.
import type { AnimationTransition } from "../reflect/layout_file";
import type { AnimationController } from "./animation_controller";

/** What a controller drives, usually a skeleton. */
export interface AnimationObject {
  startAnimation(track: number, animation: string, loop: boolean): void;
  /** Always true for a looping animation. */
  isAnimating(track: number): boolean;
}

export class AnimationState {
  name = "";
  anim = "";
  loop = false;
  /** Name of the state entered when the animation has ended. */
  exit: string | undefined;
  trackIndex = 0;
  transitions: AnimationTransition[] = [];

  connect(transition: AnimationTransition): void {
    this.transitions.push(transition);
  }

  enter(object: AnimationObject): void {
    object.startAnimation(this.trackIndex, this.anim, this.loop);
  }

  /** The name of the state to enter next; the exit comes before all transitions. */
  check(controller: AnimationController): string | undefined {
    if (this.exit && !controller.getObject()?.isAnimating(this.trackIndex)) return this.exit;
    return this.transitions.find((transition) => holds(transition, controller))?.state;
  }
}

function holds(transition: AnimationTransition, controller: AnimationController): boolean {
  if (transition.type === "trigger") return controller.resetTrigger(transition.name);
  const value = controller.getValue(transition.name);
  if (transition.type === "equal") return value === transition.value;
  if (typeof value !== "number") return false;
  return transition.type === "lequal" ? value <= transition.value : value >= transition.value;
}
