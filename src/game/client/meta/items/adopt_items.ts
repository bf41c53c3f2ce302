// Makes the server's word on items and equipment the player's own.
import type { RangedItemDatabase } from "#game_core/model/databases/ranged_item_database";
import type { Inventory } from "#game_core/model/items/inventory";
import type { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { game } from "../../../globals";
import { takeOver } from "../take_over";

export interface Belongings {
  inventory: Inventory;
  itemsDatabase: RangedItemDatabase;
  playerHeroes: readonly Pick<PlayerHero, "heroId" | "equipment" | "power">[];
}

/**
 * The heroes stay the objects that screens hold. Listeners of the profile's items and heroes are told of what is
 * different.
 */
export function adoptItems({ inventory, itemsDatabase, playerHeroes }: Belongings): void {
  const player = game.PlayerEntity;
  let areItemsNew = takeOver(player, { inventory, localItemDatabase: itemsDatabase });
  game.Balance.setItemsProvider(player.getItemDatabase());
  game.EquipmentService.setInventory(player.getInventory());
  game.EquipmentService.setRealInventory(player.getItemDatabase());
  const changedHeroes = playerHeroes.filter(({ heroId, equipment, power }) => {
    const hero = player.getPlayerHeroById(heroId);
    if (!hero) return false;
    const isOutfitNew = takeOver(hero, { equipment });
    areItemsNew ||= isOutfitNew;
    return takeOver(hero, { power }) || isOutfitNew;
  });
  if (areItemsNew) game.Profile.getItems().stateChangedNotify();
  for (const { heroId } of changedHeroes) game.Profile.getHeroes().stateChangedNotify(heroId);
}

/** `state`: the whole player, as the server sends him. */
export function belongingsIn(state: string): Belongings {
  return belongingsOf(SerializationService.deserialize<Player>(state));
}

export function belongingsOf({ inventory, localItemDatabase, playerHeroes }: Player): Belongings {
  return { inventory, itemsDatabase: localItemDatabase, playerHeroes };
}
