// The stack of scenes. It changes at once; the scenes' hooks run at the end of the frame.
import { platform } from "../globals";
import { runAll } from "../run_all";
import type { Scene } from "./scene";

export interface Director {
  /** The scene on show: the old one until the change has happened, the new one already in its `onEnter`. */
  getRunningScene(): Scene | undefined;
  /** Takes the place of the top scene. */
  runScene(scene: Scene): void;
  /** Covers the top scene, which is kept. */
  pushScene(scene: Scene): void;
  popScene(): void;
  /** Seconds of the last frame, capped and scaled: the same number that updates and actions get. */
  getLastFrameInterval(): number;
  /** Grows by one with every frame. */
  getFrameNumber(): number;
  getSceneCount(): number;
  /** Another scene comes at the end of this frame. */
  isChanging(): boolean;
  /** The top one last. */
  getScenes(): readonly Scene[];
}

export class SceneDirector implements Director {
  private running: Scene | undefined;
  private readonly stack: Scene[] = [];
  /** Taken off the stack and not cleaned up yet. */
  private readonly leaving = new Set<Scene>();
  private frameInterval = 0;
  private frameNumber = 0;

  getRunningScene(): Scene | undefined {
    return this.running;
  }

  runScene(scene: Scene): void {
    while (this.stack.at(-1)?.isCover) this.drop();
    this.drop();
    this.stack.push(scene);
  }

  pushScene(scene: Scene): void {
    this.stack.push(scene);
  }

  popScene(): void {
    if (this.stack.length > 0) this.drop();
    else platform.log.error("popScene(): there is no scene to take away");
  }

  getLastFrameInterval(): number {
    return this.frameInterval;
  }

  getSceneCount(): number {
    return this.stack.length;
  }

  isChanging(): boolean {
    return this.stack.at(-1) !== this.running;
  }

  getScenes(): readonly Scene[] {
    return this.stack;
  }

  getFrameNumber(): number {
    return this.frameNumber;
  }

  setLastFrameInterval(seconds: number): void {
    this.frameNumber += 1;
    this.frameInterval = seconds;
  }

  /** Lets the requested change happen: only the scene that is on top by now is entered. */
  changeScene(): void {
    if (this.stack.length === 0 && this.leaving.size > 0) this.keepLastScene();
    const hooks = [
      () => this.isChanging() && this.running?.onExit(),
      () => this.cleanUpLeaving(),
      () => this.enterTop(),
    ];
    runAll(hooks, (hook) => hook());
  }

  private cleanUpLeaving(): void {
    const scenes = [...this.leaving].filter((scene) => !this.stack.includes(scene));
    this.leaving.clear();
    runAll(scenes, (scene) => scene.cleanup());
  }

  private enterTop(): void {
    const next = this.stack.at(-1);
    if (!next || next === this.running) return;
    this.running = next;
    next.onEnter();
  }

  private drop(): void {
    const scene = this.stack.pop();
    if (!scene) return;
    this.leaving.delete(scene);
    this.leaving.add(scene);
  }

  private keepLastScene(): void {
    // The one that was taken off last lay at the bottom.
    const last = [...this.leaving].at(-1)!;
    this.leaving.delete(last);
    this.stack.push(last);
    platform.log.error("popScene(): the last scene stays, for nothing follows it");
  }
}
