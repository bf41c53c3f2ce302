// All texts of the game by language and key. The lines of the story join them with the campaign's data.
import { campaign as campaignEn } from "./en/campaign";
import { dialogues as dialoguesEn } from "./en/dialogues";
import { heroes as heroesEn } from "./en/heroes";
import { items as itemsEn } from "./en/items";
import { mobAbilities as mobAbilitiesEn } from "./en/mob_abilities";
import { mobs as mobsEn } from "./en/mobs";
import * as uiEn from "./en/ui";
import { campaign as campaignRu } from "./ru/campaign";
import { dialogues as dialoguesRu } from "./ru/dialogues";
import { heroes as heroesRu } from "./ru/heroes";
import { items as itemsRu } from "./ru/items";
import { mobAbilities as mobAbilitiesRu } from "./ru/mob_abilities";
import { mobs as mobsRu } from "./ru/mobs";
import * as uiRu from "./ru/ui";

export type Language = "en" | "ru";

/** Of a key that stands in two tables the later table's text wins: some villains go by a short name. */
const en = {
  ...uiEn.ui,
  ...heroesEn,
  ...mobsEn,
  ...mobAbilitiesEn,
  ...campaignEn,
  ...dialoguesEn,
  ...itemsEn,
  ...uiEn.shop,
  ...uiEn.tutorial,
};

/** Every text that the program itself holds. */
export type TextKey = keyof typeof en;

const ru: Record<TextKey, string> = {
  ...uiRu.ui,
  ...heroesRu,
  ...mobsRu,
  ...mobAbilitiesRu,
  ...campaignRu,
  ...dialoguesRu,
  ...itemsRu,
  ...uiRu.shop,
  ...uiRu.tutorial,
};

export const strings: Readonly<Record<Language, Record<string, string>>> = { en, ru };
