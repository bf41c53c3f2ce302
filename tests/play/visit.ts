// One visit to the game: a server, a tab, the line between them, and time. The visitor adds eyes and fingers.
import type { Language } from "#game/core/platform/platform";
import { LoaderScene } from "#game/scenes/login/loader/loader_scene";
import { PreloadScene } from "#platform/loading/preload_scene";
import type { PhoneSystem } from "#platform/phone/phone";
import { platform } from "#platform/platform";
import type { Settings } from "#server/settings";
import type { Account } from "./account";
import { Handset } from "./handset";
import { Network } from "./network";
import { PayBox } from "./pay_box";
import { ServerPlayer, ServerSide } from "./server_side";
import { shownTexts, shownWidgets, textOfWidget } from "./sight/on_show";
import { Tab } from "./tab";
import type { Venue } from "./venue";

export const FRAME_S = 1 / 60;
/** Frames without a request or a new screen after which an action has had its effect. */
const QUIET_FRAMES = 4;
/** Of the game's time. */
const LONGEST_WAIT_S = 30;
const LONGEST_MOTION_S = 4;
/** Less than what ends a session. */
const STRIDE_MS = 200_000;
/** What the client says of a request that failed. */
const LOST_CONNECTION =
  /^Server: (error invoking|status)|LoginWorkflow: login (failed|success = false)/;

export interface VisitOptions {
  /** 1366 by default; the height is 768. */
  width?: number;
  language?: Language;
  seed?: number;
  /** Plays the phone's build. */
  phone?: PhoneSystem;
  settings?: Partial<Settings>;
  /** Runs before the page is loaded, to plan mishaps for the login. */
  before?(visit: Visit): void | Promise<void>;
}

export class Visit {
  readonly server: ServerSide;
  readonly network: Network;
  readonly payBox: PayBox;
  readonly tab: Tab;
  /** Longer frames are a slower machine's, and make long visits cheaper. */
  frameS = FRAME_S;
  private readonly handset: Handset | undefined;
  private readonly expectedErrors: RegExp[] = [];
  private name = "Player";

  constructor(
    protected readonly venue: Venue,
    private readonly options: VisitOptions,
  ) {
    this.handset = options.phone && new Handset(options.phone, () => this.settle());
    const size = { width: options.width ?? 1366, height: 768 };
    this.tab = new Tab(venue, size, options.seed ?? 1, this.handset);
    this.server = new ServerSide(venue.backstage, () => this.tab.now());
    this.network = new Network(
      (call, refusal) => this.server.request(call, refusal),
      () => this.tab.errands,
      (text) => this.tab.errors.push(text),
    );
    this.payBox = new PayBox(
      async (orderId) => {
        const headers = { "Content-Type": "application/json" };
        const call = { url: "/game/dev/pay", headers, body: JSON.stringify({ orderId }) };
        return (await this.server.request({ method: "POST", ...call })).status === 200;
      },
      () => this.settle(),
    );
  }

  get phone(): Handset {
    if (!this.handset) throw new Error('This visit has no phone: give it the option "phone"');
    return this.handset;
  }

  /** Without an account he has never been here, and stands before the welcome screen. */
  async begin(account: Account | undefined): Promise<this> {
    const { seed = 1, settings, before } = this.options;
    await this.venue.backstage.open(this.tab.now(), seed, settings);
    if (account) {
      const { clientId } = await this.server.addPlayer(account);
      this.name = account.name ?? this.name;
      this.tab.storage.setItem("client_id", clientId);
      this.tab.storage.setItem("login.type", "3");
    }
    await before?.(this);
    await this.reload();
    return this;
  }

  /** The visitor's own player on the server. */
  async me(): Promise<ServerPlayer> {
    const clientId = this.tab.storage.getItem("client_id") ?? "";
    const id = await this.venue.backstage.findPlayer(clientId);
    if (id === undefined) throw new Error("The visitor has not logged in yet");
    return new ServerPlayer(this.server, id, clientId);
  }

  /** `awayMs` pass while the tab is closed. */
  async reload(awayMs = 0): Promise<void> {
    await this.startLoading(awayMs);
    await this.settle();
  }

  /** A reload that is not waited for. */
  async startLoading(awayMs = 0): Promise<void> {
    const { name, payBox: portal, network, options } = this;
    // What has been sent arrives, but nobody hears the answer.
    await this.tab.errands.run();
    await this.handset?.install((address) => this.venue.file(address));
    portal.order = undefined;
    const language = options.language ?? "en";
    const line = { http: () => network.newRequest(), isLineCut: () => network.isDown };
    this.tab.load({ name, language, portal, ...line }, awayMs);
  }

  /** Stores the choice as the settings do, and reloads. */
  changeLanguage(language: Language): Promise<void> {
    this.tab.storage.setItem("cfg.locale", language);
    return this.reload();
  }

  /** Full screen, a dragged window or a turned phone; px of the device. Screens that come later fit it. */
  async resizeWindow(width: number, height: number): Promise<void> {
    this.tab.resize({ width, height });
    await this.settle();
  }

  // ───────── time ─────────

  /** Frame by frame. */
  async wait(seconds: number): Promise<void> {
    const { frameS } = this;
    for (let frame = 0; frame < seconds / frameS - 1e-6; frame++) await this.tab.step(frameS);
  }

  /** Minutes and hours with the game open, in a few long frames: the session lives on. */
  async passTime(ms: number): Promise<void> {
    for (let left = ms; left > 0; left -= STRIDE_MS) {
      await this.tab.step(FRAME_S);
      await this.tab.step(Math.min(left, STRIDE_MS) / 1000);
    }
    await this.settle();
  }

  /** The machine sleeps: no frames. From four minutes on that ends the session. */
  async sleep(ms: number): Promise<void> {
    this.expectError(/^Session: timed out/);
    this.tab.sleep(ms);
    await this.settle();
  }

  /** Returns what the condition gave as soon as that is truthy; `what` is for the message when it never is. */
  async until<Value>(
    condition: () => Value,
    what: string | (() => string) = `Never true: ${condition}`,
    seconds = LONGEST_WAIT_S,
  ): Promise<NonNullable<Value>> {
    for (let waited = 0; waited <= seconds; waited += this.frameS) {
      const value = condition();
      if (value) return value;
      await this.tab.step(this.frameS);
    }
    throw new Error(`${typeof what === "string" ? what : what()}\n${this.describe()}`);
  }

  /** The player turns to another tab and plays there; this one is hidden meanwhile, then shown again. */
  async elsewhere(act: (me: ServerPlayer) => Promise<unknown>): Promise<void> {
    this.tab.hide();
    await act(await this.me());
    this.tab.show();
    await this.settle();
  }

  /** Until all answers that aren't held back have come, and the screen that follows from them. */
  async settle(): Promise<void> {
    let scene: unknown;
    let quiet = 0;
    await this.until(() => {
      const running = platform.director.getRunningScene();
      const isBusy = !this.tab.errands.isEmpty || running !== scene || isLoading(running);
      scene = running;
      quiet = isBusy ? 0 : quiet + 1;
      return quiet > QUIET_FRAMES;
    }, "The client never comes to rest");
  }

  /** Until no widget has moved or changed its text for a while; what never stops is waited out. */
  async rest(): Promise<void> {
    await this.settle();
    let before = "";
    for (let waited = 0; waited < LONGEST_MOTION_S; waited += 0.4) {
      const now = JSON.stringify(
        shownWidgets().map(({ widget, box }) => [box, textOfWidget(widget)]),
      );
      if (now === before) return;
      before = now;
      await this.wait(0.4);
    }
  }

  // ───────── the log ─────────

  /** Such lines are no flaw from now on. Those of a planned mishap never are. */
  expectError(pattern: RegExp): void {
    this.expectedErrors.push(pattern);
  }

  /** What has come into the log since the last call, and nobody expected. */
  takeErrors(): string[] {
    const expected = [
      ...this.expectedErrors,
      ...(this.network.wasDisturbed ? [LOST_CONNECTION] : []),
    ];
    return this.tab.errors.splice(0).filter((text) => !expected.some((one) => one.test(text)));
  }

  /** What is on show, for messages and for whoever writes a test. */
  describe(): string {
    const names = new Set(shownWidgets().flatMap(({ widget }) => widget.getName() || []));
    return [
      `screen: ${platform.director.getRunningScene()?.constructor.name}`,
      `texts: ${shownTexts().join(" | ")}`,
      `widgets: ${[...names].join(" ")}`,
      ...this.tab.errors.slice(-5).map((text) => `log: ${text}`),
    ].join("\n");
  }
}

/** A phone's loader has come to rest when it offers to try again. */
function isLoading(scene: unknown): boolean {
  return scene instanceof PreloadScene || (scene instanceof LoaderScene && scene._loader.visible);
}
