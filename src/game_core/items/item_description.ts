import type { Rarity } from "../model/enums";

/** One kind of item. */
export class ItemDescription {
  declare uid: string;
  declare rarity: Rarity;
  /** Hero level needed to wear it. */
  declare requiredLevel?: number;
  /** Localization keys joined by ";", shown in reverse order. */
  declare nameKey: string;
  declare descriptionKey: string;
  declare iconResourceId: string;
}
