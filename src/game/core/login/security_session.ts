// One login's session: keeps itself alive while frames come, and ends when the program has slept too long.
import { EventType } from "#game_core/model/enums";
import { platform } from "#platform/platform";
import { newLocalEvent } from "../../client/events/new_local_event";
import { game } from "../../globals";
import { Config } from "../config";
import { Server } from "../network/server";
import { Platform } from "../platform/platform";

/** Goes before all other events. */
const TIMEOUT_PRIORITY = 99;
/** Updates from this priority on, and all interval timers, stand still until the next session. */
const PAUSED_PRIORITY = 1;

export class SecuritySession {
  sentRequests = 0;
  /** Those that have not ended yet. */
  openRequests = 0;
  /** HTTP status of the request that ended last; 0 when the line was cut. */
  lastStatus = 0;
  private state: "new" | "running" | "over" = "new";
  private refreshedMs = Number.NEGATIVE_INFINITY;
  private lastUpdateMs: number | undefined;

  constructor(private readonly uid: string) {}

  getUid(): string {
    return this.uid;
  }

  /** Called when the profile is there. */
  start(): void {
    if (game.has("targetsToResume")) {
      platform.scheduler.resumeTargets(game.targetsToResume);
      game.drop("targetsToResume");
    }
    this.state = "running";
    if (Platform.getRunningPlatform() === "kongregate") tellPortal();
    platform.scheduler.scheduleUpdate(this);
  }

  update(): void {
    if (this.state !== "running" || this.checkTimeout()) return;
    const now = platform.now();
    // The distance alone: the device's clock may be set back.
    if (Math.abs(now - this.refreshedMs) < Config.SESSION_REFRESH_SECONDS * 1000) return;
    this.refreshedMs = now;
    Server.loadResources(undefined);
  }

  /** True when the time since the last frame was too long: the session is over then. */
  checkTimeout(): boolean {
    const now = platform.now();
    const sleptMs = now - (this.lastUpdateMs ?? now);
    if (sleptMs >= Config.SESSION_TIMEOUT_SECONDS * 1000) {
      const lastSynced = new Date(this.lastUpdateMs ?? now).toISOString();
      platform.log.error(`Session: timed out! Last synced at ${lastSynced}`);
      this.invalidate();
      return true;
    }
    this.lastUpdateMs = now;
    return false;
  }

  /** The game stands still until a new login has followed. */
  invalidate(): void {
    this.retire();
    this.holdTimers();
    game.eventsQueue.enqueueEvent(newLocalEvent(EventType.SessionTimeout), TIMEOUT_PRIORITY);
  }

  /** Those that run now stand still until the next session starts. */
  holdTimers(): void {
    const before = game.has("targetsToResume") ? game.targetsToResume : [];
    const held = platform.scheduler.pauseAllTargetsWithMinPriority(PAUSED_PRIORITY);
    game.targetsToResume = [...before, ...held];
  }

  isOver(): boolean {
    return this.state === "over";
  }

  /** Another session takes its place. */
  retire(): void {
    this.state = "over";
    platform.scheduler.unscheduleUpdate(this);
  }

  /**
   * The server knows the session no more. True when a new login follows; while the login that made the
   * session is still under way, that login has to tell the player.
   */
  endedByServer(): boolean {
    if (this.state === "running") this.invalidate();
    return this.state === "over";
  }
}

/** The portal counts how many players got as far as the game. */
function tellPortal(): void {
  const api = platform.host.portal?.api as {
    stats?: { submit(name: string, value: number): void };
  };
  api?.stats?.submit("loaded", 1);
}
