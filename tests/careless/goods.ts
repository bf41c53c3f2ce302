// What the player owns, as the client and the server each have it.
import { game } from "#game/globals";
import type { PlayerState } from "#server/player/player_state";

type Goods = Record<string, (string | number)[]>;

/** One line for each kind of which one side has what the other lacks. */
export function findOtherGoods(stored: PlayerState): string[] {
  const [client, server] = [clientGoods(), serverGoods(stored)];
  const surplus = (one: Goods[string], other: Goods[string]) =>
    one.filter((entry, index) => !other.includes(entry) || one.indexOf(entry) < index);
  return Object.keys(client).flatMap((kind) => {
    const ours = surplus(client[kind]!, server[kind]!);
    const theirs = surplus(server[kind]!, client[kind]!);
    return ours.length + theirs.length > 0 ? `${kind}: client [${ours}], server [${theirs}]` : [];
  });
}

function clientGoods(): Goods {
  const player = game.PlayerEntity;
  const stock = player.getConsumableInventory();
  return {
    "spare items": player.getInventory().itemIds,
    heroes: player
      .getPlayerHeroes()
      .map(({ heroId, levelId, exp }) => `${heroId} ${levelId} ${exp}`),
    stock: consumableIds().map((id) => `${id} ${stock.getItemAmount(id)}`),
  };
}

function serverGoods({ inventory, heroes, consumables }: PlayerState): Goods {
  return {
    "spare items": inventory,
    heroes: heroes.map(({ heroId, level, exp }) => `${heroId} ${level} ${exp}`),
    stock: consumableIds().map((id) => `${id} ${consumables[id] ?? 0}`),
  };
}

function consumableIds(): string[] {
  return game.ConsumablesDatabase.getConsumables().map(({ id }) => id);
}
