// Makes the server's word on items and equipment the player's own.
import type { RangedItemDatabase } from "#game_core/model/databases/ranged_item_database";
import type { Inventory } from "#game_core/model/items/inventory";
import type { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { game } from "../../../globals";

export interface Belongings {
  inventory: Inventory;
  itemsDatabase: RangedItemDatabase;
  playerHeroes: readonly Pick<PlayerHero, "heroId" | "equipment" | "power">[];
}

/** The heroes stay the objects that screens hold. Listeners of the profile's items and heroes are told. */
export function adoptItems({ inventory, itemsDatabase, playerHeroes }: Belongings): void {
  const player = game.PlayerEntity;
  player.setInventory(inventory);
  player.setItemDatabase(itemsDatabase);
  game.Balance.setItemsProvider(itemsDatabase);
  game.EquipmentService.setInventory(inventory);
  game.EquipmentService.setRealInventory(itemsDatabase);
  for (const { heroId, equipment, power } of playerHeroes) {
    const hero = player.getPlayerHeroById(heroId);
    if (hero) Object.assign(hero, { equipment, power });
  }
  game.Profile.getItems().stateChangedNotify();
  for (const { heroId } of playerHeroes) game.Profile.getHeroes().stateChangedNotify(heroId);
}

/** `state`: the whole player, as the server sends him. */
export function belongingsIn(state: string): Belongings {
  return belongingsOf(SerializationService.deserialize<Player>(state));
}

export function belongingsOf({ inventory, localItemDatabase, playerHeroes }: Player): Belongings {
  return { inventory, itemsDatabase: localItemDatabase, playerHeroes };
}
