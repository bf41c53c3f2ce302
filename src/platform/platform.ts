// The layer's one global object and its two starts: in a page, and without one.
import type { ActionManager } from "./actions/action_manager";
import { SteppedActionManager } from "./actions/action_manager";
import { setGraphics } from "./drawing/graphics";
import { Screen } from "./drawing/screen";
import { FittedView, type View } from "./drawing/view";
import type { Size } from "./geometry";
import { platform } from "./globals";
import { type AudioOutput, openAudio, SilentAudio } from "./host/audio_output";
import { BrowserHostPage, HeadlessHostPage, type HostPage } from "./host/host_page";
import { FetchRequest, type HttpRequest } from "./host/http_request";
import { type KeyValueStorage, RememberedStorage } from "./host/key_value_storage";
import { type LifecycleHooks, watchPage } from "./host/lifecycle";
import { Logger } from "./host/logger";
import { type Input, InputRouter } from "./input/input";
import { listenToPage } from "./input/page_input";
import type { FileAccess } from "./loading/files";
import { LineNotice } from "./loading/line_notice";
import { MemoryFiles } from "./loading/memory_files";
import { PageFiles } from "./loading/page_files";
import { FileLoader, type ResourceLoader } from "./loading/resource_loader";
import { TextureCache } from "./loading/texture_cache";
import { type Director, SceneDirector } from "./nodes/director";
import type { Phone } from "./phone/phone";
import { stepFrame } from "./time/frame";
import { startFrameLoop } from "./time/frame_loop";
import { FrameScheduler, type Scheduler } from "./time/scheduler";
import { PageTimers, SteppedTimers, type Timers } from "./time/timers";

export { platform };

export interface Platform {
  director: Director;
  scheduler: Scheduler;
  actions: ActionManager;
  view: View;
  input: Input;
  textures: TextureCache;
  loader: ResourceLoader;
  audio: AudioOutput;
  storage: KeyValueStorage;
  timers: Timers;
  lifecycle: LifecycleHooks;
  host: HostPage;
  /** A new request. */
  http: () => HttpRequest;
  /** Even over [0, 1). */
  random: () => number;
  /** Wall clock in ms since 1970, never scaled. */
  now: () => number;
  log: Logger;
  /** Whether this is a phone's build; only then is there a `phone`. */
  isNative: boolean;
  phone: Phone | undefined;
  /** "en" */
  deviceLanguage(): string;
  /** "Windows" */
  operatingSystem(): string;
}

export interface HeadlessPlatform extends Platform {
  /** One frame that took so much real time; timers fall due before it. */
  step(seconds?: number): void;
  /** Moves timers and wall clock without a frame. */
  advanceMs(ms: number): void;
  /** As if the window had been given this size. */
  resizeFrame(size: Size): void;
  /** What the loader finds, unless the start was given other files. */
  files: MemoryFiles;
}

const PHONE_SYSTEMS = { android: "Android", ios: "iOS" };

/** Parts that work the same with and without a page. */
function makeParts(readFrameSize: () => Size, phone: Phone | undefined) {
  const director = new SceneDirector();
  const lifecycle: LifecycleHooks = {};
  return {
    director,
    scheduler: new FrameScheduler(),
    actions: new SteppedActionManager(),
    view: new FittedView(readFrameSize, () => director.getRunningScene()?.getContentSize()),
    input: new InputRouter(),
    lifecycle,
    http: () => new FetchRequest(),
    random: Math.random,
    log: new Logger(),
    isNative: phone !== undefined,
    phone,
  };
}

/** Puts the game into the page element and starts the frame loop. Throws a `NoWebGLError` where it cannot draw. */
export async function startPlatform(canvasHolder: HTMLElement, phone?: Phone): Promise<Platform> {
  const readFrameSize = () => ({
    width: canvasHolder.clientWidth * window.devicePixelRatio,
    height: canvasHolder.clientHeight * window.devicePixelRatio,
  });
  const parts = makeParts(readFrameSize, phone);
  const audio = openAudio();
  const loader = new FileLoader(phone?.files ?? new PageFiles());
  Object.assign(platform, parts, {
    loader,
    audio,
    timers: new PageTimers(),
    textures: makeTextures(loader),
    storage: phone?.storage ?? new RememberedStorage(() => window.localStorage),
    host: new BrowserHostPage(canvasHolder),
    now: () => Date.now(),
    deviceLanguage: () => navigator.language.slice(0, 2).toLowerCase(),
    operatingSystem: () => (phone ? PHONE_SYSTEMS[phone.system] : systemName(navigator.userAgent)),
  });
  const screen = await Screen.open(canvasHolder, parts.view);
  new ResizeObserver(() => parts.view.onFrameChange?.()).observe(canvasHolder);
  listenToPage(canvasHolder, parts.input, parts.view);
  for (const gesture of ["pointerdown", "pointerup", "keydown"]) {
    window.addEventListener(gesture, () => audio.unlock(), true);
  }
  watchPage(
    parts.lifecycle,
    () => audio.pause(),
    () => audio.resume(),
  );
  const lineNotice = new LineNotice(canvasHolder);
  startFrameLoop((seconds) => {
    lineNotice.update(screen.isLost);
    // He sees nothing: the game waits as it does in a hidden tab.
    if (screen.isLost) return;
    try {
      stepFrame(parts, seconds);
    } finally {
      screen.draw(parts.director.getRunningScene());
    }
  });
  return platform;
}

/** Everything starts afresh at each call, so every test can have its own. */
export function startHeadlessPlatform(
  frameSize: Size = { width: 1024, height: 768 },
  otherFiles?: FileAccess,
  phone?: Phone,
): HeadlessPlatform {
  setGraphics(undefined);
  const parts = makeParts(() => frameSize, phone);
  const timers = new SteppedTimers(Date.UTC(2024, 0, 1));
  const files = new MemoryFiles(timers);
  const loader = new FileLoader(phone?.files ?? otherFiles ?? files);
  loader.retryDelayMs = 0;
  loader.retryOfferS = 0;
  return Object.assign(platform, parts, {
    loader,
    files,
    timers,
    textures: makeTextures(loader),
    audio: new SilentAudio(),
    storage: phone?.storage ?? new RememberedStorage(),
    host: new HeadlessHostPage(),
    now: () => timers.now(),
    deviceLanguage: () => "en",
    operatingSystem: () => (phone ? PHONE_SYSTEMS[phone.system] : "Linux"),
    advanceMs: (ms: number) => timers.advance(ms),
    resizeFrame(size: Size): void {
      frameSize = size;
      parts.view.onFrameChange?.();
    },
    step(seconds = 1 / 60): void {
      timers.advance(seconds * 1000);
      stepFrame(parts, seconds);
    },
  });
}

function makeTextures(loader: FileLoader): TextureCache {
  return new TextureCache(
    (url, done) => loader.fetchPicture(url, done),
    (text) => platform.log.error(text),
  );
}

function systemName(userAgent: string): string {
  const systems = [
    ["Android", "Android"],
    ["iPhone", "iOS"],
    ["iPad", "iOS"],
    ["Windows", "Windows"],
    ["Mac OS", "OS X"],
    ["Linux", "Linux"],
  ] as const;
  return systems.find(([sign]) => userAgent.includes(sign))?.[1] ?? "Unknown";
}
