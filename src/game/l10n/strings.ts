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
function mergeStringTables() {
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
  const ru: Record<keyof typeof en, string> = {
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
  return { en, ru };
}

const tables = mergeStringTables();

/** Every text that the program itself holds. */
export type TextKey = keyof typeof tables.en;

/** Texts by language and key. */
export type Texts = Readonly<Record<Language, Readonly<Record<string, string>>>>;

export const strings: Texts = tables;

/** For texts that come with data: the lines of the story. */
export function addTexts(texts: Texts): void {
  Object.assign(tables.en, texts.en);
  Object.assign(tables.ru, texts.ru);
}
