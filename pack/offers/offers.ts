// The special offers: when they run, what they sell and what they say. None begins before rank 5, when the
// guide has shown all that he has to show.
import type { OfferPlan } from "#game_core/proto/offer_plan";
import type { ThemeName } from "./pictures";

/**
 * All of it is shown as raw text, and each language has to fit the same places, since the layouts
 * don't grow with the words.
 */
export interface OfferWords {
  /**
   * Shown three times: as the dialog's title, on the ribbon in the corner and, in the narrowest
   * place, on the preview.
   */
  title: string;
  /** A few words under the picture. */
  teaser: string;
  /**
   * An offer with goods leaves it a height of 108 above the row of goods, one without 266, so only
   * the latter has room for paragraphs parted by an empty line.
   */
  text: string;
  /** On the dialog's button. That of a shop offer gets its price from the client. */
  action: string;
}

/**
 * A plan as the server knows it, except that theme and words stand in for the localization, which
 * planOf makes from them. A field added here goes to the server too, unless planOf takes it out.
 */
export interface Offer extends Omit<OfferPlan, "localization"> {
  theme: ThemeName;
  /**
   * Both languages are required: an offer that lacks one doesn't compile.
   */
  words: Record<"en" | "ru", OfferWords>;
}

/**
 * Durations are in milliseconds: 72 hours make 259,200,000.
 */
const HOUR_MS = 3_600_000;

/**
 * Words that don't depend on the offer. `epicItem` stands under each item on sale whatever its uid
 * says, so goods of another rarity would need a word of their own.
 */
export const COMMON_WORDS = {
  en: { timeLeft: "Ends in", epicItem: "Epic" },
  ru: { timeLeft: "Осталось", epicItem: "Эпический" },
};

/**
 * The uid also names the offer's buttons in the corner and on the map. `goods` is what turns the
 * dialog into a shop window, not `type`: the layouts never look at the type.
 */
export const OFFERS: readonly Offer[] = [
  {
    uid: "starter_pack",
    type: "SHOP_OFFER",
    priority: 30,
    fromLevel: 5,
    durationMs: 72 * HOUR_MS,
    goods: {
      price: 2,
      hard: 300,
      softCurrency: 5000,
      itemUids: ["epic_dHp_rageIn_05", "epic_dAt_crit_05"],
    },
    theme: "treasure",
    words: {
      en: {
        title: "Starter Pack",
        teaser: "Shards, gold and epic gear",
        text: "Two epic items for heroes of level 5, and enough in the purse to look the part. Sold only once!",
        action: "Buy",
      },
      ru: {
        title: "Набор новичка",
        teaser: "Осколки, золото и вещи",
        text: "Две эпические вещи для героев 5 уровня и кошелёк им под стать. Продаётся только один раз!",
        action: "Купить",
      },
    },
  },
  {
    uid: "second_rune_slot",
    type: "INFORMATION",
    priority: 10,
    fromLevel: 6,
    durationMs: 24 * HOUR_MS,
    theme: "runes",
    words: {
      en: {
        title: "More Runes",
        teaser: "A second slot is open",
        text: "From rank 6 on your team takes two kinds of runes into a fight, and from rank 8 on three.\n\nTap a slot before the mission to fill it. Runes that you don't use stay yours.",
        action: "Got it",
      },
      ru: {
        title: "Больше рун",
        teaser: "Открыта вторая ячейка",
        text: "С 6 ранга команда берёт в бой два вида рун, а с 8 ранга — три.\n\nНажми на ячейку перед миссией, чтобы заполнить её. Неиспользованные руны останутся у тебя.",
        action: "Понятно",
      },
    },
  },
  {
    uid: "race_for_fame",
    type: "EVENT",
    priority: 20,
    fromLevel: 7,
    durationMs: 48 * HOUR_MS,
    param: "game://leaderboards",
    theme: "fame",
    words: {
      en: {
        title: "Race for Fame",
        teaser: "Who rules the Arena?",
        text: "Every victory in the Arena lifts your name in the Hall of Fame.\n\nSee who stands above you, pick a fight, and become the Hero of the Day!",
        action: "To the Hall of Fame",
      },
      ru: {
        title: "Гонка за славой",
        teaser: "Кто правит ареной?",
        text: "Каждая победа на арене поднимает твоё имя в Зале славы.\n\nПосмотри, кто стоит выше тебя, вступай в бой и стань Героем дня!",
        action: "В Зал славы",
      },
    },
  },
];
