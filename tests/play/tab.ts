// The client in its tab: started as the page starts it, but on the stepped clock and with seeded chance.
import { resetEngine } from "#engine/globals";
import { livePools } from "#engine/resources/live_pools";
import { CampaignMissionWorkflow } from "#game/client/meta/campaign/campaign_mission_workflow";
import { CampaignWorkflow } from "#game/client/meta/campaign/campaign_workflow";
import { ClansWorkflow } from "#game/client/meta/clans/clans_workflow";
import { CallbackPurchasesService } from "#game/client/meta/purchases/callback_purchases_service";
import { Navigator } from "#game/core/navigation/navigator";
import { inapps } from "#game/core/platform/inapps";
import type { Language } from "#game/core/platform/platform";
import { resetGame } from "#game/globals";
import { NotEnoughEnergyModal } from "#game/modals/money/not_enough_energy_modal";
import { alreadyAnnouncedMobs } from "#game/player/mob_announcement";
import { MissionInfoController } from "#game/scenes/campaign/mission_info/mission_info_controller";
import { LoaderScene } from "#game/scenes/login/loader/loader_scene";
import { startClient } from "#game/start_client";
import { DamageCalculator } from "#game_core/fight/damage_calculator";
import { type Random, seededRandom } from "#game_core/random";
import type { Size } from "#platform/geometry";
import type { HttpRequest } from "#platform/host/http_request";
import { RememberedStorage } from "#platform/host/key_value_storage";
import { Logger } from "#platform/host/logger";
import { type FileAccess, requestAddress } from "#platform/loading/files";
import { type HeadlessPlatform, platform, startHeadlessPlatform } from "#platform/platform";
import { Errands } from "./errands";
import type { Handset } from "./handset";
import type { Venue } from "./venue";

/**
 * Noon UTC on 3 June 2024, since months count from 0. The tab's clock reads this until the first
 * load, which counts on from it.
 */
export const FIRST_VISIT_MS = Date.UTC(2024, 5, 3, 12);

/**
 * Call load first: until then there is no platform to step, resize or put to sleep, and the clock
 * stands still. Storage, errors, size, clock and chance carry over from load to load, while the
 * platform and the errands are made anew.
 */
export class Tab {
  /** Outlasts reloads. */
  readonly storage = new RememberedStorage();
  /** The client's log at its highest level. */
  readonly errors: string[] = [];
  errands = new Errands();
  private platform: HeadlessPlatform | undefined;
  /**
   * One generator for the life of the tab: a reload goes on in its sequence instead of starting it
   * again from the seed.
   */
  private readonly random: Random;

  constructor(
    private readonly venue: Venue,
    public size: Size,
    seed: number,
    private readonly handset?: Handset,
  ) {
    this.random = seededRandom(seed);
  }

  now(): number {
    return this.platform?.now() ?? FIRST_VISIT_MS;
  }

  /** Nothing of the page before is left but its storage. */
  load(
    page: {
      name: string;
      language: Language;
      portal: object;
      http(): HttpRequest;
      isLineCut(): boolean;
    },
    awayMs = 0,
  ): void {
    // Read before the platform is replaced, so that the new page goes on from the time of the old
    // one, plus the time away.
    const nowMs = this.now() + awayMs;
    // Has to come before fileAccess, which holds on to the queue it finds. What the former page
    // still asks for lands in its own queue, which step no longer runs.
    this.errands = new Errands();
    const { name, language: locale } = page;
    const files = this.fileAccess(page.isLineCut);
    const phone = this.handset?.switchOn(locale, this.storage, files);
    const platform = startHeadlessPlatform(this.size, files, phone);
    this.platform = platform;
    // Sets the new clock to nowMs, whatever it starts at: a first load with awayMs 1000 begins one
    // second after FIRST_VISIT_MS.
    platform.advanceMs(nowMs - platform.now());
    const ignore = () => {};
    // In place before startClient, so that the client's first reads already meet the kept storage
    // and the seeded chance.
    Object.assign(platform, {
      storage: this.storage,
      random: this.random,
      http: page.http,
      log: new Logger({ log: ignore, warn: ignore, error: (text) => this.errors.push(text) }),
    });
    if (phone) {
      platform.deviceLanguage = () => locale;
    } else {
      platform.host.profile = {
        platform: "local",
        name,
        uid: "",
        token: "",
        avatar_url: "",
        locale,
      };
      platform.host.portal = { kind: "portal", api: page.portal };
    }
    // Only now, since a venue may put its own things into the platform that has just started, as
    // the one in the page does with its textures.
    this.venue.onPlatform?.();
    this.venue.onResize?.(this.size);
    forgetClient();
    startClient();
  }

  /** One frame, after all that was asked for has been fetched. */
  async step(seconds: number): Promise<void> {
    // Answers come in before the frame, so the frame already sees them however long the fetching
    // really took.
    if (!this.errands.isEmpty) await this.errands.run();
    this.platform?.step(seconds);
    if (this.venue.afterFrame) await this.venue.afterFrame();
  }

  /** The window is dragged, the phone turned, or full screen comes or goes. */
  resize(size: Size): void {
    // Kept for the next load, which starts its platform at this size.
    this.size = size;
    this.venue.onResize?.(size);
    this.platform?.resizeFrame(size);
  }

  hide(): void {
    const { lifecycle } = platform;
    lifecycle.onBeforePause?.();
    lifecycle.onAfterPause?.();
  }

  show(): void {
    const { lifecycle } = platform;
    lifecycle.onBeforeResume?.();
    lifecycle.onAfterResume?.();
  }

  /** Time without frames. */
  sleep(ms: number): void {
    // Moves the clock only: no errand is run, so files asked for still wait for the next step.
    this.platform?.advanceMs(ms);
  }

  private fileAccess(isLineCut: () => boolean): FileAccess {
    const { venue, errands, handset } = this;
    return {
      // Whether the line is cut is asked when the errand runs, not when the file is requested.
      fetch: (url, done) =>
        errands.add(async () => {
          // A phone's files lie on it.
          if (!handset && isLineCut()) {
            done(undefined, "the line is cut", true);
            return;
          }
          // "./a.png", "/a.png" and "a.png" all become "/a.png".
          const address = requestAddress(url).replace(/^(\.?\/)?/, "/");
          done(await venue.file(address), "there is no such file");
        }),
      decodePicture(bytes, done) {
        // Decoding starts at once; only handing over the picture waits for the errands.
        const picture = venue.decodePicture(bytes);
        errands.add(async () => done(await picture));
      },
      addFont: (family, bytes, done) =>
        errands.add(() => venue.addFont(family, bytes).then(() => done(true))),
    };
  }
}

/** All that the client keeps in its modules, which a real reload would load anew. */
function forgetClient(): void {
  resetEngine();
  // Emptied in place, because an imported binding can't be assigned and other modules hold the
  // same array.
  livePools.length = 0;
  resetGame();
  Navigator.reset();
  LoaderScene.loaderScene = undefined;
  inapps.reset();
  CallbackPurchasesService.__context = undefined;
  CampaignMissionWorkflow.current = undefined;
  MissionInfoController.instance = undefined;
  NotEnoughEnergyModal.__repeatAutoFightFail = undefined;
  NotEnoughEnergyModal.__repeatFightStartFail = undefined;
  CampaignWorkflow.__instance = undefined;
  ClansWorkflow.__instance = undefined;
  DamageCalculator.setImplementation(undefined);
  alreadyAnnouncedMobs.length = 0;
}
