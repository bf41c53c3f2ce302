// What an item gives, read from the name of its type.
import { grownValue } from "#game_core/balance/levels/hero_growth";
import { Modifier, ModifierType } from "#game_core/model/units/modifier";
import type { ItemType } from "./item_types";

/** Of a plain hero at level 1. */
const MAIN_STATS = {
  hp: ["health", 2175],
  at: ["attack", 100],
  ap: ["ability_power", 100],
} as const;

type MainGift = keyof typeof MAIN_STATS;

/** Per cent of the plain hero's stat. */
const SHARES = { common: 8, rare: 12, epic: 18 } as const;

type Rarity = keyof typeof SHARES;

/** Two main stats get less each. */
const SHARED = 0.6;
/** What a single stat of an epic item gets more. */
const DOUBLE = 1.2;
const GROWTH_PER_RANK = 0.15;

const CRITICAL = { common: 0.01, rare: 0.02, epic: 0.03 } as const;
const RAGE = { common: 0.2, rare: 0.3, epic: 0.5 } as const;
const DAMAGE = { common: 0.05, rare: 0.08, epic: 0.12 } as const;

const SECOND_STATS = {
  crit: ["critical", CRITICAL],
  rageIn: ["rage_income", RAGE],
  dDemons: ["dam_daemon", DAMAGE],
  dHumans: ["dam_human", DAMAGE],
  dAlien: ["dam_alien", DAMAGE],
  dTech: ["dam_tech", DAMAGE],
  dCrystals: ["dam_crystal", DAMAGE],
} as const;

type SecondGift = keyof typeof SECOND_STATS;

interface Gifts {
  rarity: Rarity;
  main: MainGift[];
  isDouble: boolean;
  second: SecondGift | undefined;
}

const isMain = (gift: string): gift is MainGift => gift in MAIN_STATS;
const isSecond = (gift: string): gift is SecondGift => gift in SECOND_STATS;

function giftsOf(type: ItemType): Gifts {
  const [rarity, ...gifts] = type.split("_");
  const isDouble = /^d(Hp|At|Ap)$/.test(gifts[0]!);
  if (isDouble) gifts[0] = gifts[0]!.slice(1).toLowerCase();
  return {
    rarity: rarity as Rarity,
    main: gifts.filter(isMain),
    isDouble,
    second: gifts.find(isSecond),
  };
}

/** The same stats in the same order at every rank: screens compare them one by one. */
export function modifiersOf(type: ItemType, level: number, rank: number): Modifier[] {
  const { rarity, main, isDouble, second } = giftsOf(type);
  const share = SHARES[rarity] * (main.length > 1 ? SHARED : 1) * (isDouble ? DOUBLE : 1);
  const shareAt = (ofRank: number) => share * (1 + GROWTH_PER_RANK * ofRank);
  const modifiers = main.map((gift) => {
    const [statId, plain] = MAIN_STATS[gift];
    const valueAt = (ofRank: number) => grownValue(Math.round(plain * shareAt(ofRank)), level);
    // Rounding would swallow what a rank adds to a small value.
    const value = Math.max(valueAt(rank), valueAt(0) + rank);
    return new Modifier(ModifierType.Flat, statId, value);
  });
  if (second) {
    const [statId, values] = SECOND_STATS[second];
    modifiers.push(new Modifier(ModifierType.Flat, statId, values[rarity]));
  }
  return modifiers;
}

/** Adjectives exist for these pairs of gifts. */
const NAMED_SECOND: { readonly [Gift in SecondGift]?: string } = {
  crit: "Crit",
  rageIn: "Rage",
  dDemons: "DDemons",
  dCrystals: "DCrystals",
};

/** Which adjective stands before the item's name. */
export function nameSetOf(type: ItemType): string {
  const { rarity, main, second } = giftsOf(type);
  // Nothing epic is "basic".
  const other = rarity === "epic" ? main[0]! : "base";
  if (main.length > 1) return other;
  if (!second) return main[0]!;
  const suffix = NAMED_SECOND[second];
  return suffix ? main[0]! + suffix : other;
}
