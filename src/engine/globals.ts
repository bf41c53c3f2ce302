// What many parts of the framework and the client reach as a global. The application fills it when it
// is constructed; tests start afresh with resetEngine().
import type { Application } from "./application";
import type { MusicPlayer } from "./audio/music_player";
import { type ClientServices, defaultClientServices } from "./client_services";
import type { Assets } from "./resources/assets";
import { DefaultTouchesInterceptionStrategy } from "./ui/default_touches_interception_strategy";

class EngineGlobals {
  private parts: { application: Application; assets: Assets; musicPlayer: MusicPlayer } | undefined;
  client: ClientServices = defaultClientServices();

  get isRunning(): boolean {
    return this.parts !== undefined;
  }

  get application(): Application {
    return this.require().application;
  }

  get assets(): Assets {
    return this.require().assets;
  }

  get musicPlayer(): MusicPlayer {
    return this.require().musicPlayer;
  }

  /** Called by the application alone. */
  start(parts: { application: Application; assets: Assets; musicPlayer: MusicPlayer }): void {
    this.parts = parts;
  }

  reset(): void {
    this.parts = undefined;
    this.client = defaultClientServices();
    DefaultTouchesInterceptionStrategy.getInstance().removeCurrentModal();
  }

  private require() {
    if (!this.parts) throw new Error("Application instance is not created.");
    return this.parts;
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
