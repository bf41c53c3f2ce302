// A request without an answer may have arrived all the same, and a refused one may have rested on an outdated
// picture: the transport notes that the client is behind the server. Nothing is sent again, but once the line is
// good the player is read anew. So he is when the tab is shown again: he may have played in another one. What has
// come out different the screens hear through the profile.

import type { CampaignState } from "#game_core/campaign/campaign_state";
import type { Player } from "#game_core/model/player/player";
import type { LoadProfileAnswer } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { platform } from "#platform/platform";
import { runningScene } from "../../core/navigation/running_scene";
import { Server } from "../../core/network/server";
import { tellUnheard } from "../../core/network/unheard_messages";
import { Platform } from "../../core/platform/platform";
import { game } from "../../globals";
import { tellAccountLevel } from "../events/tell_account_level";
import { adoptItems, belongingsOf } from "./items/adopt_items";
import { EquipmentSaver } from "./items/equipment_saver";
import { tellOfNewStock } from "./stock";
import { takeOver } from "./take_over";

const CATCH_UP_INTERVAL_S = 1;
/** What a fight uses up and brings is counted on them, and a reading would count it a second time. */
const FIGHT_SCREENS = [
  "FightScene",
  "MissionProgressFightScene",
  "FightResultScene",
  "OpenContainersScene",
  "HeroUnlockScene",
] as const;

/**
 * For who can't go on before he knows, behind the connecting dialog; for all others `keepUpWithServer` does it.
 * `onDone` also comes when the player could not be had either: then he is read later.
 */
export function rereadPlayer(onDone: () => void): void {
  // A login is under way, and reads everything.
  if (!game.has("PlayerEntity")) return;
  const read = () => {
    game.drop("isBehindServer");
    const onAnswer = (answer: LoadProfileAnswer) => {
      adopt(answer);
      onDone();
    };
    Server.reloadProfile(undefined, onAnswer, onDone);
  };
  EquipmentSaver.of(game.PlayerEntity).afterSaves(read, read);
}

/** Once a run: whenever the client is behind, it reads unseen until an answer comes. */
export function keepUpWithServer(): void {
  platform.scheduler.schedule({}, "catch up", catchUp, CATCH_UP_INTERVAL_S);
}

/** The tab is shown again. */
export function readAfterAbsence(): void {
  // During a login, too: its answer may have been on its way already.
  game.isBehindServer = true;
  if (!game.has("PlayerEntity") || game.session.isOver()) return;
  // After a long time a new login is due, and reads everything.
  if (!game.session.checkTimeout()) catchUp();
}

function catchUp(): void {
  if (isQuiet()) tellUnheard(() => isQuiet() && readUnseen());
}

/** A reading would hold what an answer on its way is about to add. */
function isQuiet(): boolean {
  return game.has("PlayerEntity") && game.session.openRequests === 0;
}

function readUnseen(): void {
  const scene = runningScene();
  const isSafe = scene && !FIGHT_SCREENS.some((name) => scene instanceof game.classes[name]);
  if (!game.has("isBehindServer") || !isSafe) return;
  game.drop("isBehindServer");
  const { session } = game;
  const sentBefore = session.sentRequests + 1;
  Server.loadProfile(Platform.getStoredClientId(), undefined, (answer) => {
    // The player went on meanwhile: it may hold less than he has now.
    if (session.sentRequests > sentBefore) game.isBehindServer = true;
    else adopt(answer);
  });
}

function adopt(answer: LoadProfileAnswer): void {
  if (!answer.success || !answer.state) {
    game.isBehindServer = true;
    return;
  }
  const held = SerializationService.deserialize<Player>(answer.state);
  const { playerName, tempPlayerHeroes, consumableInventory } = held;
  const { PlayerEntity: player, Profile: profile } = game;
  profile.paidMissionUid = answer.paidMissionUid;
  const isProgressNew = adoptProgress(SerializationService.deserialize(answer.campaignState));
  const isPlayerNew = takeOver(player, { playerName, tempPlayerHeroes });
  if (isProgressNew || isPlayerNew) profile.changed.notify();
  adoptHeroes(held);
  if (takeOver(player, { consumableInventory })) tellOfNewStock();
  adoptItems(belongingsOf(held));
  if (game.services.has("offerService")) {
    game.services.offerService.keepOnly(answer.updates?.specialEvents ?? []);
  }
  tellAccountLevel(answer.resources?.level ?? 0);
  profile.readAnew.notify();
}

/** The point that he is at stays: he may have gone on to another. */
function adoptProgress({ openedArcsPassedPoints, currentMissionState }: CampaignState): boolean {
  const { campaignState } = game.CampaignProgressService;
  return takeOver(campaignState, { openedArcsPassedPoints, currentMissionState });
}

function adoptHeroes({ playerHeroes }: Player): void {
  const heroes = game.Profile.getHeroes();
  for (const held of playerHeroes) {
    const { heroId, exp, levelId, availableSlotsNumber, status, trainingState } = held;
    // For the server his training lasts until the player has seen that it is over: the card would come twice.
    if (game.Profile.levelUpsToSee.has(heroId)) continue;
    const hero = game.PlayerEntity.getPlayerHeroById(heroId);
    const growth = { exp, levelId, availableSlotsNumber, status, trainingState };
    if (!hero) heroes.add(held);
    if (!hero || takeOver(hero, growth)) heroes.stateChangedNotify(heroId);
  }
}
