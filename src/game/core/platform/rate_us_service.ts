// Asks the player once to rate the game in the phone's store. Pages have no store: nothing happens there.
import { EventType } from "#game_core/model/enums";
import { platform } from "#platform/platform";
import { newLocalEvent } from "../../client/events/new_local_event";
import { game } from "../../globals";

const ANSWERED = "rate_us.shown";

export class RateUsService {
  /** The point whose passing brings the question, and its arc. */
  static readonly TRIGGER_POINT = "arc01_step012_point001";
  private static readonly TRIGGER_ARC = "arc01";

  private __wasShown = platform.storage.getItem(ANSWERED) === "1";

  /** Called whenever the campaign map comes up. */
  trigger(): void {
    if (this.__wasShown || !platform.isNative) return;
    const passed = game.CampaignProgressService.getArcProgress(RateUsService.TRIGGER_ARC) ?? [];
    if (!passed.some(({ uid }) => uid === RateUsService.TRIGGER_POINT)) return;
    platform.log.log("RateUs: triggering");
    this.__wasShown = true;
    game.eventsQueue.enqueueEvent(newLocalEvent(EventType.RateUs));
  }

  rate(): void {
    this.remember();
    platform.phone?.requestReview();
  }

  later(): void {
    this.remember();
  }

  cancel(): void {
    this.remember();
  }

  private remember(): void {
    platform.storage.setItem(ANSWERED, "1");
  }
}
