// What a player does with his items: the team wears the best, the rest is melted into them.
import { Feature } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import { equipItems, upgradeItem } from "#server/heroes/items";
import type { HeroState } from "#server/player/player_state";
import type { Turn } from "#server/player/turn";

/** In terms of a hero's power; the second gifts weigh little. */
const WEIGHTS: Readonly<Record<string, number>> = { health: 1 / 15, attack: 1, ability_power: 1 };

const worthOf = ({ modifiers }: Item) =>
  modifiers.reduce((sum, { statId, value }) => sum + value * (WEIGHTS[statId] ?? 0), 0);
const levelOf = (item: Item) => item.description.requiredLevel ?? 1;

function bestFirst({ player, records }: Turn): Item[] {
  const items = Object.keys(player.items).map((id) => records.item(Number(id))!);
  return items.sort((one, other) => worthOf(other) - worthOf(one));
}

/** The best first, dealt out in turn. */
export function dress(turn: Turn, team: readonly HeroState[]): void {
  const free = bestFirst(turn);
  const outfits = team.map(() => ({ 0: null, 1: null, 2: null, 3: null, 4: null, 5: null }));
  for (let slot = 0; slot < 6; slot++) {
    for (const [place, { level }] of team.entries()) {
      const index = free.findIndex((item) => levelOf(item) <= level);
      if (index < 0 || slot >= turn.world.heroLevels.getSlotsCount(level)) continue;
      Object.assign(outfits[place]!, { [slot]: free.splice(index, 1)[0]!.id });
    }
  }
  for (const [place, { heroId }] of team.entries()) {
    equipItems(turn, { heroUid: heroId, equippedItems: outfits[place]! });
  }
}

/** Raises the best worn item that can be afforded by one rank, and keeps `savings` for trainings. */
export function upgradeOne(turn: Turn, team: readonly HeroState[], savings: number): void {
  if (turn.unlocks.isFeatureLocked(Feature.ItemUpgrade)) return;
  const { upgradeCosts } = turn.world;
  const wornIds = team.flatMap(({ slots }) => slots);
  const items = bestFirst(turn);
  const lowest = Math.min(...team.map(({ level }) => level));
  const spare = items.filter(
    (item) => turn.player.inventory.includes(item.id) && levelOf(item) <= lowest,
  );
  for (const item of items.filter(({ id }) => wornIds.includes(id))) {
    const next = [item.description.rarity, levelOf(item), item.rank + 1] as const;
    const soft = upgradeCosts.getCostGold(...next);
    if (soft < 0 || soft > turn.player.soft - savings) continue;
    let missing = upgradeCosts.getCostPoints(...next);
    const sourceItems: number[] = [];
    for (const { id, fusionPoints } of spare.toReversed()) {
      if (missing <= 0) break;
      missing -= fusionPoints;
      sourceItems.push(id);
    }
    if (missing > 0) return;
    upgradeItem(turn, {
      itemId: item.id,
      itemRank: next[2],
      price: { soft, hard: 0 },
      sourceItems,
    });
    return;
  }
}
