import type { Event } from "#engine/events/event";
import type { Widget } from "#engine/ui/widget";
import type { SpecialOfferRecord } from "#game_core/proto/api";

/** A running offer, as the offers' service hands it to what shows it. */
export interface OfferEntry {
  readonly offer: SpecialOfferRecord;
  /** Notified by a tapped picture of the offer; the service opens the offer's dialog. */
  readonly onClicked: Event<[entry: OfferEntry, widget: Widget]>;
  /** ms, never below 0. The call that finds 0 makes the service drop the offer. */
  readonly timeChecker: { getTimeLeft(): number };
}
