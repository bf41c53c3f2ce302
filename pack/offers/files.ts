// The special offers: a file for the server, and their pictures for the client.
import type { OfferPlan } from "#game_core/proto/offer_plan";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { packFileOf } from "../interface/picture";
import type { PackFile } from "../pack_file";
import { layoutsOf } from "./layouts";
import { OFFERS, type Offer } from "./offers";
import { pictures } from "./pictures";

function planOf(offer: Offer): OfferPlan {
  // Theme and words are taken out because the plan has no such fields: they reach the server only
  // within the finished layouts. Whatever else an offer holds goes into the plan unchanged.
  const { theme: _theme, words: _words, ...terms } = offer;
  return { ...terms, localization: { en: layoutsOf(offer, "en"), ru: layoutsOf(offer, "ru") } };
}

export const files: readonly PackFile[] = [
  {
    bundle: "offers",
    path: "Offers.json",
    key: "",
    // All offers go through one call, as a single list, and the layouts are built only when the
    // builder asks for this file.
    make: () =>
      JSON.stringify({ content: SerializationService.serializeLinked(OFFERS.map(planOf)) }),
  },
  ...pictures.map(packFileOf),
];
