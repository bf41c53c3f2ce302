// Follows the texts that the compiler cannot see: those that layouts, data and abilities name.
import { expect, test } from "vitest";
import { addTexts, strings } from "#game/l10n/strings";
import { AbilitiesCreation } from "#game_core/balance/abilities_creation";
import { HeroLevelValuesCreation } from "#game_core/balance/hero_level_values_creation";
import { CharacterClassEnum, Rarity, UnitSpecies } from "#game_core/model/enums";
import { DescriptionConverter } from "#game_core/rules/description_converter";
import { makeWorld } from "#pack/data/world";
import { FONT_LETTERS } from "#pack/interface/fonts";
import { LAYOUTS } from "#pack/layouts/files";
import { makeDialogueTexts } from "#pack/story/dialogue_texts";
import { CONTAINERS, PREMIUM_PACKS, SPHERE_PACKS } from "#server/world/shop_goods";

const LANGUAGES = ["en", "ru"] as const;

const world = makeWorld();
// The dialogues' texts are not among the strings until they are added, and the tests below look
// them up there.
addTexts(makeDialogueTexts());
const abilities = AbilitiesCreation.getAbilitiesDatabase();
const heroes = world.heroes.getAll();
/** The numbers of a boss's shield lie among the mobs without being one. */
const mobs = [...world.mobs.map.values()].filter((mob) => mob.nameKey);

/** Layouts name texts at any depth: by a key, or as "${key}" inside a composed text. */
function keysIn(node: unknown): string[] {
  // Plain values end the descent. Arrays are objects too, so Object.values goes through lists and
  // nodes alike.
  if (typeof node !== "object" || node === null) return [];
  const { __class, key, text } = node as Record<string, unknown>;
  // A composed string's class does not begin with this prefix, so its own key is not collected,
  // only the names inside its text.
  const own = typeof __class === "string" && __class.startsWith("game.core.l10n.Localized");
  // A text such as "${gold} of ${cost}" gives the two names gold and cost.
  const composed =
    __class === "game.core.l10n.ContextAwareString" ? String(text).matchAll(/\$\{([^}]+)\}/g) : [];
  return [
    ...(own ? [String(key)] : []),
    ...Array.from(composed, ([, name]) => name!),
    ...Object.values(node).flatMap(keysIn),
  ];
}

/**
 * An ability without a description throws here, which fails the row that asked for it.
 */
const nameOf = (abilityId: string) => abilities.getAbilityDescription(abilityId)!.nameKey;

/** The card of an aiming demon shows the shot itself. */
const shownOnCard = (abilityId: string) =>
  abilityId === "abl_daemon_small_range2h" ? "abl_daemon_small_range2hShoot" : abilityId;

// Each row pairs a label with a function that gathers keys. The functions run inside the test, so
// when one throws, its own row fails and the others still report.
test.each<[string, () => readonly string[]]>([
  ["layouts", () => keysIn(LAYOUTS)],
  ["heroes", () => heroes.flatMap((hero) => [hero.getNameKey(), hero.getHistory()])],
  [
    "heroes' abilities",
    () =>
      heroes.flatMap((hero) => {
        // Each hero must have a default character with a primary ability; the row breaks on one
        // who has not.
        const id = hero.getDefaultCharacter()!.primaryAbilityId!;
        return [nameOf(id), abilities.getAbilityDescription(id)!.descriptionText!];
      }),
  ],
  ["mobs", () => mobs.map((mob) => mob.nameKey)],
  [
    "mobs that are introduced",
    () => mobs.filter((mob) => mob.announceable).map((mob) => mob.descriptionKey),
  ],
  ["abilities that flash in fights", () => [...abilities.map.keys()].map(nameOf)],
  [
    "enemy cards",
    () =>
      mobs.flatMap(({ primaryAbilityId: id }) =>
        id ? [`${nameOf(shownOnCard(id))}_description`] : [],
      ),
  ],
  [
    "items",
    () =>
      world.items.descriptions
        .getAll()
        .flatMap((item) => [...item.nameKey.split(";"), item.descriptionKey]),
  ],
  [
    "consumables",
    () =>
      world.consumables.getConsumables().flatMap((rune) => [rune.consumableName, rune.description]),
  ],
  [
    "acts",
    () => world.campaign.arcs.getArcs().flatMap((arc) => [arc.arcNameKey, arc.arcDescriptionKey]),
  ],
  [
    "missions",
    // One mission belongs to no point and is never shown.
    () => world.campaign.missions.map(({ uid }) => uid).filter((uid) => uid !== "random_encounter"),
  ],
  [
    "dialogues",
    () =>
      [...world.dialogs.map.values()].flatMap(({ phrases }) =>
        phrases.flatMap((phrase) => [phrase.phraseKey, phrase.speakerNameKey]),
      ),
  ],
  [
    "names that the program builds",
    () => [
      ...UnitSpecies.values.map(({ name }) => `character_type_${name}`),
      ...CharacterClassEnum.values.map(({ name }) => `character_class_${name}`),
      ...Rarity.values.map(({ name }) => `item_rarity_${name}`),
      ...[1, 2, 3, 4, 5, 6, 7].map((number) => `fight_critical_${number}`),
      ...[2, 3, 4, 5].flatMap((slot) => [`slot_${slot}`, `slot_text_${slot}`]),
      ...PREMIUM_PACKS.flatMap(({ tag }) => (tag ? [`shop_badge_${tag}`] : [])),
    ],
  ],
  [
    "goods",
    () => [
      ...PREMIUM_PACKS.flatMap((pack) => [pack.nameKey, pack.descriptionKey]),
      ...SPHERE_PACKS.map((pack) => pack.name),
      ...CONTAINERS.flatMap(({ uid }) => [`${uid}_name`, `${uid}_description`]),
    ],
  ],
])("both languages hold the texts of %s", (_, keysOf) => {
  // Many sources name the same key again and again; the set reports a missing one once per
  // language.
  const keys = new Set(keysOf());
  // Without this, a source that yields nothing would pass, as no key could be missing from it.
  expect(keys.size).toBeGreaterThan(0);
  // Gives the language before the key, as in "ru slot_2", so the failure tells where to add the
  // text.
  const missing = LANGUAGES.flatMap((language) =>
    [...keys].filter((key) => !(key in strings[language])).map((key) => `${language} ${key}`),
  );
  expect(missing).toEqual([]);
});

// Converts the description of each ability in both languages at a low, a middle and a high level,
// and searches the finished text for signs of a failed replacement.
test("every description is filled with numbers that make sense", () => {
  const values = HeroLevelValuesCreation.makeHeroLevelValues();
  const converter = new DescriptionConverter(values);
  const odd: string[] = [];
  for (const ability of abilities.map.values()) {
    for (const language of LANGUAGES) {
      const template = strings[language][`${ability.nameKey}_description`];
      // An ability without such a text is passed over here. Where a card needs one, the row of
      // enemy cards reports it missing.
      if (!template) continue;
      for (const level of [1, 14, 40]) {
        // The power comes from the same table of values that the converter was given, so the
        // numbers belong to the level being tried.
        const stats = { ability_power: values.getAbilityPower(level) };
        const text = converter.convertAbilityDescription(
          level,
          stats,
          ability,
          template,
          world.balanceValues,
        );
        // A token left over, no number, a nought, or more digits than anybody reads.
        const isOdd =
          /[A-Z]+\d*_|DAMAGE|EFF\d|N\d|NaN|undefined|Infinity|(?<![\d.])0(?![\d.])|\.\d{3}/;
        // "10" and "0.5" pass, since their noughts touch a digit or a point. A nought standing
        // alone is caught, and so is "0.125" for its three decimals. The whole text goes into the
        // message, so the odd spot can be read there.
        if (isOdd.test(text)) odd.push(`${language} ${ability.id} at level ${level}: ${text}`);
      }
    }
  }
  expect(odd).toEqual([]);
});

test("both languages name the same parameters", () => {
  // Sorted, because word order differs between languages: "${a} of ${b}" and "${b}: ${a}" count as
  // equal. Repeats are kept, so a parameter used twice in one language must be used twice in the
  // other. A text without parameters gives an empty string.
  const parametersOf = (text: string) => [...(text.match(/\$\{\w+\}/g) ?? [])].sort().join();
  // Goes by the English keys; one that is absent in Russian makes the match throw, and the test
  // fails.
  const different = Object.keys(strings.en).filter(
    (key) => parametersOf(strings.en[key]!) !== parametersOf(strings.ru[key]!),
  );
  expect(different).toEqual([]);
});

test("the fonts have every letter", () => {
  // A set of a string splits it by code points, so a sign made of a surrogate pair is looked up
  // whole.
  const letters = new Set(
    LANGUAGES.flatMap((language) => Object.values(strings[language])).join(""),
  );
  // A line break is not drawn, so it needs no letter in the font.
  const missing = [...letters].filter(
    (letter) => letter !== "\n" && !FONT_LETTERS.includes(letter),
  );
  expect(missing).toEqual([]);
});

test("villains go by the short names of the dialogues", () => {
  expect([strings.ru.df_vakrin, strings.ru.df_grausel]).toEqual(["Vakrin", "Grausel"]);
});
