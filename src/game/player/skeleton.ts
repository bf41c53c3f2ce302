// A model in the client: a skeleton that a state machine animates, at a speed of its own, and that runs
// small tasks after every step.
import type { AnimationController } from "#engine/anim/animation_controller";
import type { AnimationObject } from "#engine/anim/animation_state";
import { engine } from "#engine/globals";
import { platform } from "#platform/platform";
import { SkeletonNode } from "#platform/skeleton/skeleton_node";

/** A task that runs after each step of the skeleton until it is complete. */
export interface Fragment {
  isComplete(): boolean;
  run(): void;
}

export class Skeleton extends SkeletonNode implements AnimationObject {
  private controller: AnimationController | undefined;
  private readonly fragments: Fragment[] = [];
  private speed = 1;

  /** `id` names the model's folder, such as "fight:weapons/rifle". */
  static load(id: string, scale: number): Skeleton {
    const url = (file: string) => {
      const found = engine.assets.getUrl(`${id}/${file}`);
      if (!found)
        throw new Error(`No bundle holds "${id}/${file}": add the model to the asset pack`);
      return found;
    };
    const skeleton = new Skeleton(url("skeleton.json"), url("skeleton.atlas"), scale);
    skeleton.name = id;
    return skeleton;
  }

  /** The controller enters its default state at once; the earlier one forgets its listeners. */
  setAnimationController(controller: AnimationController | undefined): void {
    this.controller?.cleanup();
    this.controller = controller;
    controller?.setObject(this);
    controller?.reset();
  }

  addFragment(fragment: Fragment): void {
    this.fragments.push(fragment);
  }

  removeFragment(fragment: Fragment): void {
    const index = this.fragments.indexOf(fragment);
    if (index >= 0) this.fragments.splice(index, 1);
  }

  startAnimation(track: number, name: string, loop: boolean): void {
    this.setAnimation(track, name, loop);
  }

  setAnimationSpeed(speed: number): void {
    this.speed = Math.max(0, speed);
  }

  getAnimationSpeed(): number {
    return this.speed;
  }

  /** By the time of the last frame, whatever is passed. */
  override update(_dt: number): void {
    this.step(platform.director.getLastFrameInterval() * this.speed);
    this.controller?.update();
    let index = 0;
    while (index < this.fragments.length) {
      const fragment = this.fragments[index]!;
      if (fragment.isComplete()) {
        this.removeFragment(fragment);
      } else {
        fragment.run();
        // It may have taken itself off.
        if (this.fragments[index] === fragment) index++;
      }
    }
  }
}
