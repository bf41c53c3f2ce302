// What the player owns, as the client and the server each have it.
import { game } from "#game/globals";
import type { PlayerState } from "#server/player/player_state";

type Goods = Record<string, (string | number)[]>;

/** One line for each kind of which one side has what the other lacks. */
export function findOtherGoods(stored: PlayerState): string[] {
  const [client, server] = [clientGoods(stored), serverGoods(stored)];
  const surplus = (one: Goods[string], other: Goods[string]) =>
    one.filter((entry, index) => !other.includes(entry) || one.indexOf(entry) < index);
  return Object.keys(client).flatMap((kind) => {
    const ours = surplus(client[kind]!, server[kind]!);
    const theirs = surplus(server[kind]!, client[kind]!);
    return ours.length + theirs.length > 0 ? `${kind}: client [${ours}], server [${theirs}]` : [];
  });
}

function clientGoods(stored: PlayerState): Goods {
  const player = game.PlayerEntity;
  const stock = player.getConsumableInventory();
  const heroes = player.getPlayerHeroes();
  return {
    "spare items": player.getInventory().itemIds,
    heroes: heroes.map(({ heroId, levelId, exp }) => heroLine(stored, heroId, levelId, exp)),
    stock: consumableIds().map((id) => `${id} ${stock.getItemAmount(id)}`),
  };
}

function serverGoods(stored: PlayerState): Goods {
  return {
    "spare items": stored.inventory,
    heroes: stored.heroes.map(({ heroId, level, exp }) => heroLine(stored, heroId, level, exp)),
    stock: consumableIds().map((id) => `${id} ${stored.consumables[id] ?? 0}`),
  };
}

/** The client empties a hero's experience when his training ends, the server when the card of it has been seen. */
function heroLine(stored: PlayerState, heroId: string, level: number, exp: number): string {
  const trains = stored.heroes.some((hero) => hero.heroId === heroId && hero.training);
  return `${heroId} ${level} ${trains ? "in training" : exp}`;
}

function consumableIds(): string[] {
  return game.ConsumablesDatabase.getConsumables().map(({ id }) => id);
}
