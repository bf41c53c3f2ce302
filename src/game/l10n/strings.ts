// All texts of the game by language and key.

/** One table of both languages, such as the texts of the shop. */
export type StringTable = Readonly<Record<"en" | "ru", Readonly<Record<string, string>>>>;

/** Of a key that stands in two tables the later table's text wins. */
const TABLES: readonly StringTable[] = [];

export const strings: StringTable = {
  en: Object.assign({}, ...TABLES.map((table) => table.en)),
  ru: Object.assign({}, ...TABLES.map((table) => table.ru)),
};
