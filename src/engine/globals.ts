// What many parts of the framework and the client reach as a global. The application fills it when it
// is constructed; tests start afresh with resetEngine().
import { assert } from "#platform/assert";
import type { Application } from "./application";
import type { MusicPlayer } from "./audio/music_player";
import { type ClientServices, defaultClientServices } from "./client_services";
import type { Assets } from "./resources/assets";
import { DefaultTouchesInterceptionStrategy } from "./ui/default_touches_interception_strategy";
import type { Click } from "./ui/double_tap";
import type { Touch } from "./ui/touch";

class EngineGlobals {
  private running: Application | undefined;
  client: ClientServices = defaultClientServices();
  /** The latest of each finger. A scene may have two contexts, and widgets of both see one record for a touch. */
  touches = new Map<Touch["id"], Touch>();
  lastClick: Click | undefined;

  get isRunning(): boolean {
    return this.running !== undefined;
  }

  get application(): Application {
    assert(this.running, "Application instance is not created.");
    return this.running;
  }

  get assets(): Assets {
    return this.application.assets;
  }

  get musicPlayer(): MusicPlayer {
    return this.application.musicPlayer;
  }

  /** Called by the application alone. */
  start(application: Application): void {
    this.running = application;
  }

  reset(): void {
    this.running = undefined;
    this.client = defaultClientServices();
    this.touches = new Map();
    this.lastClick = undefined;
    DefaultTouchesInterceptionStrategy.getInstance().removeCurrentModal();
  }
}

export const engine = new EngineGlobals();

/** Services that are not given keep their present value. */
export function setClientServices(services: Partial<ClientServices>): void {
  engine.client = { ...engine.client, ...services };
}

export function resetEngine(): void {
  engine.reset();
}
