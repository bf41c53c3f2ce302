// A running offer, as the offers' service hands it to what shows it.
import { Event } from "#engine/events/event";
import type { Widget } from "#engine/ui/widget";
import type { SpecialOfferRecord } from "#game_core/proto/api";
import { clockOffset, serverNow } from "../../../core/profile/server_time";

/** A device whose clock is this far ahead ends no offer, and shows a time that stands still. */
const UNTRUSTED_OFFSET_MS = 7 * 24 * 60 * 60 * 1000;
const STANDING_TIME_MS = 10_000;

export class OfferEntry {
  /** It was bought, here or elsewhere. */
  readonly sold = new Event("offer.sold");
  readonly timeChecker: OfferCountdown;

  constructor(
    readonly offer: SpecialOfferRecord,
    /** Notified by a tapped picture of the offer; the service opens the offer's dialog. */
    readonly onClicked: Event<[entry: OfferEntry, widget: Widget]>,
  ) {
    this.timeChecker = new OfferCountdown(offer.date_end, this);
  }
}

/** It has no timer: the end is found by whoever asks. */
class OfferCountdown {
  /** At every question that finds no time left. */
  readonly timeIsUP = new Event<[entry: OfferEntry]>();

  constructor(
    /** Server ms. */
    readonly endTime: number,
    readonly offerData: OfferEntry,
  ) {}

  /** ms, never below 0. */
  getTimeLeft(): number {
    if (clockOffset() >= UNTRUSTED_OFFSET_MS) return STANDING_TIME_MS;
    const timeLeft = Math.max(0, this.endTime - serverNow());
    if (timeLeft === 0) this.timeIsUP.notify(this.offerData);
    return timeLeft;
  }
}
