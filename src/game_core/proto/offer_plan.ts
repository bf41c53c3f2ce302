// A special offer as the pack holds it for the server, which begins it for each player by himself.
import type { SpecialOfferRecord } from "./api";

export interface OfferGoods {
  /** In the unit of the premium packs. */
  price: number;
  hard: number;
  softCurrency: number;
  itemUids: string[];
}

export interface OfferPlan
  extends Pick<SpecialOfferRecord, "uid" | "type" | "priority" | "param" | "localization"> {
  /** It begins when the account is first seen at this level or above. */
  fromLevel: number;
  durationMs: number;
  /** Of a "SHOP_OFFER". They are sold as a premium pack that has the offer's uid. */
  goods?: OfferGoods;
}
