// Times the client's script in a visit, frame by frame: touches, timers, the server's answers, the step and the
// drawing, with the garbage collection that falls into them. Not in it: the visitor's own searching, sound, the
// unpacking of files behind a loading screen, and the start of WebGL.
import type { WebGLRenderer } from "pixi.js";
import { graphics } from "#platform/drawing/graphics";
import { nextInstanceId } from "#platform/nodes/instance_id";
import { type HeadlessPlatform, platform } from "#platform/platform";
import type { Venue } from "../../play/venue";

/** After the first that draws a screen: by then the server has answered, and its lists are drawn too. */
const FRAMES_TO_FILL = 4;
/** What goes on behind them is the start's work, not their filling. */
const LOADING_SCREENS = ["PreloadScene", "LoginScene"];

/** By a screen's name the ms of each of its openings. */
export type Openings = Record<string, number[]>;

/** A node or a widget. */
interface Made {
  __instanceId: number;
}

interface Frame {
  ms: number;
  /** Nodes and widgets with a lower number were made by its end. */
  nextId: number;
}

export class Stopwatch {
  readonly venue: Venue;
  private readonly frames: Frame[] = [];
  private readonly openings: { name: string; built: number; drawn: number }[] = [];
  private readonly screens = new WeakSet<object>();
  private readonly gl = (graphics()!.renderer as WebGLRenderer).gl;
  private ms = 0;
  private hasDrawn = false;
  private onFrame: ((ms: number) => void) | undefined;

  constructor(page: Venue & { draw(): void }) {
    // Every call to WebGL is made, but no pixel is filled: without a graphics card that takes most of the machine.
    this.gl.enable(this.gl.RASTERIZER_DISCARD);
    (this.gl.canvas as HTMLCanvasElement).hidden = true;
    this.venue = {
      ...page,
      onPlatform: () => {
        page.onPlatform?.();
        const headless = platform as HeadlessPlatform;
        const { input, step } = headless;
        headless.step = (seconds) => this.time(() => step(seconds));
        const dispatch = input.dispatchTouch.bind(input);
        input.dispatchTouch = (...touch) => this.time(() => dispatch(...touch));
      },
      afterFrame: () => {
        this.time(page.draw);
        return this.endFrame();
      },
    };
  }

  /** Adds to the frame that is under way. */
  time(script: () => void): void {
    const start = performance.now();
    script();
    this.ms += performance.now() - start;
  }

  /** The ms of each frame of the play after which `counts` says yes. */
  async record(counts: () => boolean, play: () => Promise<void>): Promise<number[]> {
    const times: number[] = [];
    this.onFrame = (ms) => counts() && times.push(ms);
    await play();
    this.onFrame = undefined;
    return times;
  }

  /** For a widget that was put on the running screen as it was made. */
  watchPanel(name: string, widget: Made): void {
    const built = this.frameThatMade(widget);
    this.openings.push({ name, built, drawn: built });
  }

  /** Each is the sum of the frame that built it, the first that drew it, and those that fill it. */
  getOpenings(): Openings {
    const times: Openings = {};
    this.openings.forEach(({ name, built, drawn }, index) => {
      // A screen that is left at once doesn't pay for the next.
      const next = this.openings[index + 1]?.built ?? Number.POSITIVE_INFINITY;
      const last = LOADING_SCREENS.includes(name)
        ? drawn
        : Math.min(drawn + FRAMES_TO_FILL, next - 1);
      const frames = this.frames.filter(
        (_, at) => at === built || at === drawn || (at > drawn && at <= last),
      );
      times[name] = [...(times[name] ?? []), frames.reduce((sum, { ms }) => sum + ms, 0)];
    });
    return times;
  }

  private watchScreen(): void {
    const scene = platform.director.getRunningScene();
    if (!scene || this.screens.has(scene)) return;
    this.screens.add(scene);
    // The page's very first picture sets up the canvas, and belongs to the start.
    if (!this.hasDrawn) {
      this.hasDrawn = true;
      return;
    }
    const name = scene.constructor.name.replace(/^_|\d+$/g, "");
    this.openings.push({ name, built: this.frameThatMade(scene), drawn: this.frames.length - 1 });
  }

  private frameThatMade({ __instanceId }: Made): number {
    return this.frames.findIndex(({ nextId }) => nextId > __instanceId);
  }

  private async endFrame(): Promise<void> {
    const { gl, ms } = this;
    this.ms = 0;
    this.frames.push({ ms, nextId: nextInstanceId() });
    this.watchScreen();
    this.onFrame?.(ms);
    // Until the browser has done what it was given: else frames would wait for those before them.
    gl.getError();
    await new Promise(requestAnimationFrame);
  }
}
