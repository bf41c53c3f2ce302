// The timed actions. Times are in seconds; positions and turns are in the target's own coordinates.
import type { Point } from "../geometry";
import { Action, type ActionTarget } from "./action";
import { RepeatForever, Sequence, Spawn } from "./composition";
import { IntervalAction } from "./interval_action";

export function delayTime(seconds: number): Action {
  return new IntervalAction(seconds);
}

export function callFunc(callback: () => void): Action {
  return new Moment(callback);
}

export function sequence(...actions: Action[]): Action {
  return new Sequence(actions);
}

export function spawn(...actions: Action[]): Action {
  return new Spawn(actions);
}

export function repeatForever(action: Action): Action {
  return new RepeatForever(action);
}

export function moveTo(seconds: number, x: number, y: number): Action {
  return new Move(seconds, (from) => ({ x: x - from.x, y: y - from.y }));
}

export function moveBy(seconds: number, x: number, y: number): Action {
  return new Move(seconds, () => ({ x, y }));
}

export function scaleTo(seconds: number, x: number, y = x): Action {
  return new Change(seconds, (target) => {
    const { scaleX, scaleY } = target;
    return (progress) => {
      target.scaleX = between(scaleX, x, progress);
      target.scaleY = between(scaleY, y, progress);
    };
  });
}

/** Multiplies the scale of each axis, so a mirrored target stays mirrored. */
export function scaleBy(seconds: number, x: number, y = x): Action {
  return new Change(seconds, (target) => {
    const { scaleX, scaleY } = target;
    return (progress) => {
      target.scaleX = between(scaleX, scaleX * x, progress);
      target.scaleY = between(scaleY, scaleY * y, progress);
    };
  });
}

/** Clockwise. */
export function rotateBy(seconds: number, degrees: number): Action {
  return new Change(seconds, (target) => {
    const { rotationX = 0, rotationY = 0 } = target;
    return (progress) => {
      target.rotationX = rotationX + degrees * progress;
      target.rotationY = rotationY + degrees * progress;
    };
  });
}

export function fadeIn(seconds: number): Action {
  return fadeTo(seconds, 255);
}

export function fadeOut(seconds: number): Action {
  return fadeTo(seconds, 0);
}

/** Opacity from 0 to 255, starting at the present one. */
export function fadeTo(seconds: number, opacity: number): Action {
  return new Change(seconds, (target) => {
    const from = target.opacity ?? 255;
    return (progress) => {
      target.opacity = between(from, opacity, progress);
    };
  });
}

export function tintTo(seconds: number, r: number, g: number, b: number): Action {
  return new Change(seconds, (target) => {
    const from = target.color ?? { r: 255, g: 255, b: 255 };
    return (progress) => {
      target.color = {
        ...from,
        r: between(from.r, r, progress),
        g: between(from.g, g, progress),
        b: between(from.b, b, progress),
      };
    };
  });
}

export function show(): Action {
  return new Moment((target) => {
    target.visible = true;
  });
}

export function hide(): Action {
  return new Moment((target) => {
    target.visible = false;
  });
}

export function removeSelf(cleanup = true): Action {
  return new Moment((target) => target.removeFromParent?.(cleanup));
}

/** Shows one picture after the other; the first one at once. */
export function animate(
  frames: readonly { getTexture(): unknown }[],
  secondsEach: number,
  loops = 1,
): Action {
  const total = frames.length * loops;
  return new Change(total * secondsEach, (target) => {
    let shown = -1;
    const showFrame = (progress: number) => {
      // The tiny addition keeps a frame that is due exactly now from being missed by a rounding error.
      const index = Math.min(total - 1, Math.floor(progress * total + 1e-6));
      if (index === shown || total === 0) return;
      shown = index;
      target.setSpriteFrame?.(frames[index % frames.length]!);
    };
    showFrame(0);
    return showFrame;
  });
}

function between(from: number, to: number, progress: number): number {
  return progress === 1 ? to : from + (to - from) * progress;
}

/** A change over time: `begin` reads the target's start and returns what shows a progress. */
class Change extends Action {
  private showProgress: ((progress: number) => void) | undefined;

  constructor(
    duration: number,
    private readonly begin: (target: ActionTarget) => (progress: number) => void,
  ) {
    super(duration);
  }

  override start(target: ActionTarget): void {
    super.start(target);
    this.showProgress = this.begin(target);
  }

  override update(progress: number): void {
    this.showProgress?.(progress);
  }

  override clone(): Action {
    return new Change(this.duration, this.begin);
  }
}

/** Something that happens once, in the action's first step. */
class Moment extends Action {
  constructor(private readonly happen: (target: ActionTarget) => void) {
    super(0);
  }

  override update(): void {
    this.happen(this.target);
  }

  override clone(): Action {
    return new Moment(this.happen);
  }
}

/** Takes along what others move the target meanwhile, so two moves at a time add up. */
class Move extends Action {
  private from: Point = { x: 0, y: 0 };
  private last: Point = { x: 0, y: 0 };
  private way: Point = { x: 0, y: 0 };

  constructor(
    duration: number,
    private readonly wayFrom: (start: Point) => Point,
  ) {
    super(duration);
  }

  override start(target: ActionTarget): void {
    super.start(target);
    const { x, y } = target.getPosition();
    this.from = { x, y };
    this.last = { x, y };
    this.way = this.wayFrom(this.from);
  }

  override update(progress: number): void {
    const now = this.target.getPosition();
    if (now.x !== this.last.x) this.from.x += now.x - this.last.x;
    if (now.y !== this.last.y) this.from.y += now.y - this.last.y;
    this.target.setPosition(
      this.from.x + this.way.x * progress,
      this.from.y + this.way.y * progress,
    );
    // Read back: a target may round, and that is no move of somebody else's.
    const { x, y } = this.target.getPosition();
    this.last = { x, y };
  }

  override clone(): Action {
    return new Move(this.duration, this.wayFrom);
  }
}
