// The pictures of an offer that can be tapped. They are layouts that the server sends along, one a language.
import { SerializationService } from "#engine/reflect/serialization_service";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import { describeError } from "#platform/describe_error";
import { Platform } from "../../../core/platform/platform";
import { game } from "../../../globals";
import { NumberFormatter } from "../numbers/number_formatter";
import type { OfferEntry } from "./offer_entry";

/** Under which the log reports a picture that cannot be built. */
const CATEGORIES = {
  previewLayout: "specialEvent.previewWidget",
  dashboardLayout: "specialEvent.dashboardWidget",
} as const;

/** Of each offer the pictures that have failed, by language and kind. */
const failed = new WeakMap<OfferEntry, string[]>();

/** Nothing when the layout is missing or faulty; that is logged once and not tried again. */
export function buildOfferPicture(
  entry: OfferEntry,
  kind: keyof typeof CATEGORIES,
): Button | undefined {
  const language = Platform.getStoredLocale();
  const name = `${language} ${kind}`;
  const failures = failed.get(entry) ?? [];
  if (failures.includes(name)) return undefined;
  try {
    const picture = SerializationService.deserialize(entry.offer.localization[language]?.[kind]);
    if (!(picture instanceof Button)) throw new Error("Its root is no button");
    showOfferCountdown(picture, entry);
    return picture;
  } catch (error) {
    failed.set(entry, [...failures, name]);
    game.log.error(`Offer ${entry.offer.uid}, ${name}: ${describeError(error)}`, CATEGORIES[kind]);
    return undefined;
  }
}

/** On the layout's "timer_lbl", when it has one. */
export function showOfferCountdown(root: Widget, { timeChecker }: OfferEntry): void {
  const timer = root.findChildByName("timer_lbl", true);
  if (!(timer instanceof Label)) return;
  timer.__updateSelf = () =>
    timer.setText(NumberFormatter.millisecondsToString(timeChecker.getTimeLeft(), true));
}
