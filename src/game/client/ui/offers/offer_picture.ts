// What an offer shows: layouts that the server sends along, one set a language.
import { SerializationService } from "#engine/reflect/serialization_service";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { describeError } from "#platform/describe_error";
import { Platform } from "../../../core/platform/platform";
import { game } from "../../../globals";
import { NumberFormatter } from "../numbers/number_formatter";
import type { OfferEntry } from "./offer_entry";

/** Under which the log reports a layout that cannot be built. */
const CATEGORIES = {
  contentsLayout: "specialEvent.modal",
  previewLayout: "specialEvent.previewWidget",
  dashboardLayout: "specialEvent.dashboardWidget",
} as const;

type LayoutKind = keyof typeof CATEGORIES;

/** Of each offer the layouts that have failed, by language and kind. */
const failed = new WeakMap<OfferEntry, string[]>();
const nameOf = (kind: LayoutKind) => `${Platform.getStoredLocale()} ${kind}`;

/** In the player's language, with the countdown running on its "timer_lbl". Throws when there is none. */
export function loadOfferLayout({ offer, timeChecker }: OfferEntry, kind: LayoutKind): Widget {
  const layout = offer.localization[Platform.getStoredLocale()]?.[kind];
  const root = SerializationService.deserialize(layout);
  if (!(root instanceof Widget)) throw new Error("It is no widget");
  const timer = root.findChildByName("timer_lbl", true);
  if (timer instanceof Label) {
    timer.__updateSelf = () =>
      timer.setText(NumberFormatter.millisecondsToString(timeChecker.getTimeLeft(), true));
  }
  return root;
}

/** Whether that layout has been tried in the player's language, and could not be built. */
export function hasFailed(entry: OfferEntry, kind: LayoutKind): boolean {
  return failed.get(entry)?.includes(nameOf(kind)) ?? false;
}

/** Nothing when `build` throws; that is logged once and not tried again. */
export function tryOfferLayout<Built>(
  entry: OfferEntry,
  kind: LayoutKind,
  build: () => Built,
): Built | undefined {
  if (hasFailed(entry, kind)) return undefined;
  try {
    return build();
  } catch (error) {
    const name = nameOf(kind);
    failed.set(entry, [...(failed.get(entry) ?? []), name]);
    game.log.error(`Offer ${entry.offer.uid}, ${name}: ${describeError(error)}`, CATEGORIES[kind]);
    return undefined;
  }
}

/** A picture that can be tapped; nothing when its layout is missing or faulty. */
export function buildOfferPicture(
  entry: OfferEntry,
  kind: "previewLayout" | "dashboardLayout",
): Button | undefined {
  return tryOfferLayout(entry, kind, () => {
    const picture = loadOfferLayout(entry, kind);
    if (!(picture instanceof Button)) throw new Error("Its root is no button");
    return picture;
  });
}
