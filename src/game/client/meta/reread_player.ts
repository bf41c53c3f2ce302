// A request without an answer may have arrived all the same, and a refused one may have rested on an outdated
// state. It is never sent again: the server is asked what the player holds now.

import type { CampaignState } from "#game_core/campaign/campaign_state";
import type { Player } from "#game_core/model/player/player";
import type { LoadProfileAnswer } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { platform } from "#platform/platform";
import { runningScene } from "../../core/navigation/running_scene";
import { Server } from "../../core/network/server";
import { game } from "../../globals";
import { tellAccountLevel } from "../events/tell_account_level";
import { adoptItems, belongingsOf } from "./items/adopt_items";
import { EquipmentSaver } from "./items/equipment_saver";
import { tellOfNewStock } from "./stock";

const CATCH_UP_INTERVAL_S = 2;
/** What a fight uses up and brings is counted on them, and a reading would count it a second time. */
const FIGHT_SCREENS = [
  "FightScene",
  "MissionProgressFightScene",
  "FightResultScene",
  "OpenContainersScene",
  "HeroUnlockScene",
] as const;

/** `onDone` gets the server's player, or nothing when he could not be had either: then he is read later. */
export function rereadPlayer(onDone?: (held?: Player) => void): void {
  // A login is under way, and reads everything.
  if (!game.has("PlayerEntity")) return;
  const giveUp = () => {
    game.isBehindServer = true;
    onDone?.();
  };
  const read = () => {
    game.drop("isBehindServer");
    const onAnswer = (answer: LoadProfileAnswer) => {
      if (!answer.success || !answer.state) return giveUp();
      const held = adopt(answer);
      onDone?.(held);
    };
    Server.reloadProfile(undefined, onAnswer, giveUp);
  };
  EquipmentSaver.of(game.PlayerEntity).afterSaves(read, read);
}

/** Once a run: a reading that failed is made up for as soon as the server is heard from again. */
export function keepUpWithServer(): void {
  const catchUp = () => {
    if (!game.has("isBehindServer") || !game.session.isInTouch()) return;
    // The reading would hold what an answer on its way is about to add.
    if (game.session.openRequests > 0) return;
    const scene = runningScene();
    if (scene && !FIGHT_SCREENS.some((name) => scene instanceof game.classes[name])) rereadPlayer();
  };
  platform.scheduler.schedule({}, "catch up", catchUp, CATCH_UP_INTERVAL_S);
}

function adopt(answer: Extract<LoadProfileAnswer, { success: true }>): Player {
  const held = SerializationService.deserialize<Player>(answer.state);
  adoptPassedPoints(SerializationService.deserialize<CampaignState>(answer.campaignState));
  adoptHeroes(held);
  adoptStock(held);
  adoptItems(belongingsOf(held));
  if (game.services.has("offerService")) {
    game.services.offerService.keepOnly(answer.updates?.specialEvents ?? []);
  }
  tellAccountLevel(answer.resources?.level ?? 0);
  return held;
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
  tellOfNewStock();
}
