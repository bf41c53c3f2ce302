// A request without an answer may have arrived all the same, and a refused one may have rested on an outdated
// state. It is never sent again: the server is asked what the player holds now.
import type { CampaignState } from "#game_core/campaign/campaign_state";
import type { Player } from "#game_core/model/player/player";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { Server } from "../../core/network/server";
import { game } from "../../globals";
import { tellAccountLevel } from "../events/tell_account_level";
import { adoptItems, belongingsOf } from "./items/adopt_items";
import { EquipmentSaver } from "./items/equipment_saver";

/** `onDone` gets the server's player, or nothing when he could not be had either. */
export function rereadPlayer(onDone?: (held?: Player) => void): void {
  // A login is under way, and reads everything.
  if (!game.has("PlayerEntity")) return;
  EquipmentSaver.of(game.PlayerEntity).afterSaves(() =>
    Server.reloadProfile(
      undefined,
      (answer) => {
        if (!answer.success || !answer.state) return onDone?.();
        const held = SerializationService.deserialize<Player>(answer.state);
        adoptPassedPoints(SerializationService.deserialize<CampaignState>(answer.campaignState));
        adoptHeroes(held);
        adoptStock(held);
        adoptItems(belongingsOf(held));
        tellAccountLevel(answer.resources?.level ?? 0);
        onDone?.(held);
      },
      () => onDone?.(),
    ),
  );
}

/** Whether a mission is under way stays its workflow's business. */
function adoptPassedPoints({ openedArcsPassedPoints }: CampaignState): void {
  game.CampaignProgressService.campaignState.openedArcsPassedPoints = openedArcsPassedPoints;
}

/** Not their trainings: for the server one lasts until its card is confirmed, and the card would come twice. */
function adoptHeroes({ playerHeroes }: Player): void {
  for (const held of playerHeroes) {
    const { exp, levelId, availableSlotsNumber } = held;
    const hero = game.PlayerEntity.getPlayerHeroById(held.heroId);
    if (hero) Object.assign(hero, { exp, levelId, availableSlotsNumber });
    else game.Profile.getHeroes().add(held);
  }
}

function adoptStock({ consumableInventory }: Player): void {
  game.PlayerEntity.setConsumableInventory(consumableInventory);
  const consumables = game.Profile.getConsumables();
  consumables.matchSlotsToStock();
  consumables.stateChangedNotify();
}
