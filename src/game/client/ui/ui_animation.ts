import type { Widget } from "#engine/ui/widget";

/** Something that moves in a screen's interface. */
export interface UiAnimation {
  /** Seconds since the last frame. True while it goes on. */
  update(dt: number): boolean;
}

/** Runs the animations side by side with the widget's frames, each until it ends. */
export function animate(host: Widget, ...animations: UiAnimation[]): void {
  let running = animations;
  const component = {
    update(dt: number) {
      running = running.filter((animation) => animation.update(dt));
      if (running.length === 0) host.removeComponent(component);
    },
  };
  host.addComponent(component);
}

/** `run` gets the seconds since the delay has passed; that frame counts whole. */
export function afterDelay(delay: number, run: (elapsed: number) => boolean): UiAnimation {
  let waited = 0;
  let elapsed = 0;
  return {
    update(dt) {
      waited += dt;
      if (waited < delay) return true;
      elapsed += dt;
      return run(elapsed);
    },
  };
}
