// What a player does with his items: the team wears the best, the rest is melted into them.

import type { ItemUpgradeCostsDatabase } from "#game_core/model/databases/item_upgrade_costs_database";
import { Feature } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { equipItems, upgradeItem } from "#server/heroes/items";
import type { HeroState } from "#server/player/player_state";
import type { Turn } from "#server/player/turn";

/** In terms of a hero's power; the second gifts weigh little. */
const WEIGHTS: Readonly<Record<string, number>> = { health: 1 / 15, attack: 1, ability_power: 1 };

const worthOf = ({ modifiers }: Item) =>
  modifiers.reduce((sum, { statId, value }) => sum + value * (WEIGHTS[statId] ?? 0), 0);
const levelOf = (item: Item) => item.description.requiredLevel ?? 1;

export const bestFirst = (items: readonly Item[]) =>
  items.toSorted((one, other) => worthOf(other) - worthOf(one));

interface Wearer {
  level: number;
  slots: number;
}

/** What each wears: the best first, dealt out in turn. */
export function dealOut(items: readonly Item[], team: readonly Wearer[]): Item[][] {
  const free = bestFirst(items);
  const outfits = team.map((): Item[] => []);
  for (let slot = 0; slot < PlayerHero.equipmentSlotsNumber; slot++) {
    for (const [place, { level, slots }] of team.entries()) {
      const index = free.findIndex((item) => levelOf(item) <= level);
      if (index >= 0 && slot < slots) outfits[place]!.push(...free.splice(index, 1));
    }
  }
  return outfits;
}

/** Those that the weakest hero could wear, and nobody does; the poorest first. */
export const spareOnes = (unworn: readonly Item[], lowestLevel: number) =>
  bestFirst(unworn.filter((item) => levelOf(item) <= lowestLevel)).toReversed();

/** The best worn item whose next rank that much gold pays, if the spare ones suffice for it. */
export function chooseUpgrade(
  worn: readonly Item[],
  spare: readonly Item[],
  costs: ItemUpgradeCostsDatabase,
  gold: number,
): { item: Item; soft: number; material: Item[] } | undefined {
  for (const item of bestFirst(worn)) {
    const next = [item.description.rarity, levelOf(item), item.rank + 1] as const;
    const soft = costs.getCostGold(...next);
    if (soft < 0 || soft > gold) continue;
    let missing = costs.getCostPoints(...next);
    const material: Item[] = [];
    for (const source of spare) {
      if (missing <= 0) break;
      missing -= source.fusionPoints;
      material.push(source);
    }
    return missing > 0 ? undefined : { item, soft, material };
  }
  return undefined;
}

const itemsOf = ({ player, records }: Turn) =>
  Object.keys(player.items).map((id) => records.item(Number(id))!);

export function dress(turn: Turn, team: readonly HeroState[]): void {
  const { heroLevels } = turn.world;
  const wearers = team.map(({ level }) => ({ level, slots: heroLevels.getSlotsCount(level) }));
  for (const [place, outfit] of dealOut(itemsOf(turn), wearers).entries()) {
    const bare = { 0: null, 1: null, 2: null, 3: null, 4: null, 5: null };
    const equippedItems = Object.assign(
      bare,
      outfit.map(({ id }) => id),
    );
    equipItems(turn, { heroUid: team[place]!.heroId, equippedItems });
  }
}

/** Raises one item by one rank, and keeps `savings` for trainings. */
export function upgradeOne(turn: Turn, team: readonly HeroState[], savings: number): void {
  if (turn.unlocks.isFeatureLocked(Feature.ItemUpgrade)) return;
  const { player, world } = turn;
  const among = (ids: readonly (number | null)[]) =>
    itemsOf(turn).filter(({ id }) => ids.includes(id));
  const worn = among(team.flatMap(({ slots }) => slots));
  const spare = spareOnes(among(player.inventory), Math.min(...team.map(({ level }) => level)));
  const chosen = chooseUpgrade(worn, spare, world.upgradeCosts, player.soft - savings);
  if (!chosen) return;
  upgradeItem(turn, {
    itemId: chosen.item.id,
    itemRank: chosen.item.rank + 1,
    price: { soft: chosen.soft, hard: 0 },
    sourceItems: chosen.material.map(({ id }) => id),
  });
}
