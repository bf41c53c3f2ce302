// All endpoints of the game service. What is sent is checked by the shape beside the path.

import { collectDailyMission } from "./account/daily_missions";
import { loadProfile, loadResources, updateProfile } from "./account/profile";
import { updateTutorial } from "./account/tutorials";
import { autoFight } from "./campaign/auto_fight";
import { finishFight } from "./campaign/finish_fight";
import { abortMission, startFight, startMission } from "./campaign/missions";
import { passPoint } from "./campaign/pass_point";
import { levelUpHero, skipTraining, trainHero, useSpheres } from "./heroes/heroes";
import { equipItems, sellItem, upgradeItem } from "./heroes/items";
import type { Turn } from "./player/turn";
import { type Endpoint, get, post } from "./request/endpoint";
import {
  bool,
  id,
  idText,
  int,
  list,
  nullable,
  object,
  optional,
  price,
  shownText,
  text,
  uid,
} from "./request/shape";
import {
  consumablePack,
  consumableSlots,
  consumableStock,
  heroesHealth,
  tutorialState,
} from "./request/tagged";
import { completeTransaction, listPremiumPacks, startTransaction } from "./shop/payments";
import {
  buyConsumable,
  buyContainer,
  buySpherePack,
  listContainers,
  listSpherePacks,
  restoreEnergy,
} from "./shop/shop";
import { finishArenaFight, repickOpponent, requestOpponent, startArenaFight } from "./social/arena";
import { listMessages, sendMessage } from "./social/clan_chat";
import {
  answerRequest,
  createClan,
  getClan,
  joinClan,
  kickMember,
  leaveClan,
  listClans,
  listOwnRequests,
  listRequestsToClan,
} from "./social/clans";
import { listBestClans, listPlayers, listPlayersOfTheDay } from "./social/leaderboards";
import { getPlayer, getProfiles, MAX_PROFILES } from "./social/other_players";

/**
 * For endpoints whose handler needs nothing from the request. The two restoreEnergy paths use it
 * as well, because their handlers are told which energy to restore when the table is built.
 */
const nothing = object({});
/**
 * Left as bare fields rather than an object shape, so that finishFight and abortMission can spread
 * them beside fields of their own. The names are those of PointAddress, which lets passPoint use
 * the checked request as an address directly.
 */
const point = { arcUid: uid, pointUid: uid };
/**
 * Serves startFight as the whole request and startMission as its nested fight, so a change here
 * reaches both. startMission ignores the fightUid sent and opens the mission's first fight;
 * startFight compares it with the next fight due.
 */
const fightStart = object({ ...point, fightUid: uid, equippedConsumables: consumableSlots });
/**
 * The order counts: a mission keeps the team as sent, and finishFight reads health_0 for the first
 * hero, health_1 for the second and so on. Unlike the arena's list of heroes, this one takes no
 * null, so a free place has to be left out.
 */
const team = list(uid, 3);
/**
 * Null is accepted beside an id, so that a place can be sent without an item.
 */
const itemId = nullable(id);
/**
 * The places are keyed 0 to 5 and none is optional: a place without an item is sent as null, not
 * omitted.
 */
const equipment = object({ 0: itemId, 1: itemId, 2: itemId, 3: itemId, 4: itemId, 5: itemId });
/** More than anyone can pay, and small enough to count with. */
const amount = int(1, 1_000_000);

/** A fight's end tells of every hit. */
const fightLimit = { bodyLimit: 4 * 1024 * 1024 };
/**
 * Adds the account's level to the answer whether the action succeeds or is refused: a new player
 * whose autoFight is refused still gets level 1. The handlers that use it leave "account" out of
 * their return types for this reason. The level is read from the turn's player when the function
 * is called, not when the table is built.
 */
const showsLevel = { always: ({ player }: Turn) => ({ account: { level: player.level } }) };

/**
 * Each row joins a method and path to the shape of the request, its handler and, where needed,
 * options. Handlers declare the fields they expect and rely on the shape for them, so a field
 * added or renamed must change in both places. A path may appear twice when the methods differ, as
 * shop/xpSpheres does for listing and buying. finishFight spreads two options together, which
 * works because their keys differ. Shapes check form only: whether a point is open or the energy
 * suffices is decided in the handlers, which refuse by throwing.
 */
export const ENDPOINTS: readonly Endpoint[] = [
  get("profile/load", object({ clientId: text(100) }), loadProfile),
  get("profile/resources", nothing, loadResources),
  post("profile/update", object({ name: shownText(1000) }), updateProfile),
  post("tutorials/update", object({ id: uid, state: tutorialState }), updateTutorial),

  post("campaign/passPoint", object(point), passPoint, showsLevel),
  post("campaign/startMission", object({ team, fight: fightStart }), startMission),
  post("campaign/startFight", fightStart, startFight),
  post(
    "campaign/finishFight",
    object({
      ...point,
      id,
      victory: bool,
      consumableInventory: consumableStock,
      missionState: text(10_000),
      heroesStates: heroesHealth,
    }),
    finishFight,
    { ...showsLevel, ...fightLimit },
  ),
  post("campaign/autoFight", object({ missionUid: uid, team }), autoFight, showsLevel),
  post("campaign/abortMission", object({ ...point, missionId: id }), abortMission),

  post("heroes/train", object({ id, price }), trainHero),
  post("heroes/skipTraining", object({ id, price: int(0) }), skipTraining),
  post("heroes/levelup", object({ id }), levelUpHero),
  post(
    "heroes/useSphere",
    object({ heroId: id, consumables: list(consumablePack, 10) }),
    useSpheres,
  ),
  post("items/equip", object({ heroUid: uid, equippedItems: equipment }), equipItems),
  post("items/sell", object({ itemId: id }), sellItem),
  post(
    "items/upgrade",
    object({ itemId: id, itemRank: int(1), price, sourceItems: list(id, 1000) }),
    upgradeItem,
  ),

  post("shop/restoreEnergy/pve", nothing, restoreEnergy("pve")),
  post("shop/restoreEnergy/pvp", nothing, restoreEnergy("pvp")),
  post("shop/buyConsumable", object({ consumableUid: uid, amount, hard: int(0) }), buyConsumable),
  get("shop/xpSpheres", nothing, listSpherePacks),
  post("shop/xpSpheres", object({ uid, price }), buySpherePack),
  get("shop/containers", nothing, listContainers),
  post("shop/containers", object({ uid, price }), buyContainer),
  get("shop/premiumPacks", nothing, listPremiumPacks),
  post("shop/startTransaction", object({ packUid: uid }), startTransaction),
  post(
    "shop/completeTransaction",
    object({ orderId: text(100), payload: optional(text(20_000)) }),
    completeTransaction,
  ),
  post("commands/collect_daily_mission", object({ id }), collectDailyMission),

  post("pvp/requestOpponent", object({ heroes: list(nullable(uid), 3) }), requestOpponent),
  post("pvp/repickOpponent", object({ matchId: id }), repickOpponent),
  post(
    "pvp/startFight",
    object({ matchId: id, equippedConsumables: consumableSlots }),
    startArenaFight,
  ),
  post(
    "pvp/finishFight",
    object({ id, victory: bool, consumableInventory: consumableStock }),
    finishArenaFight,
    fightLimit,
  ),

  post("profile/get", object({ id: list(id, MAX_PROFILES) }), getProfiles),
  get("players/get", object({ id: idText }), getPlayer),
  post("leaderboards/players", nothing, listPlayers),
  post("leaderboards/players_24h", nothing, listPlayersOfTheDay),
  post("leaderboards/clans", nothing, listBestClans),

  post("clans/list", object({ query: optional(shownText(100)) }), listClans),
  get("clans/get", object({ id: idText }), getClan),
  post("clans/create", object({ name: shownText(1000) }), createClan),
  post("clans/join", object({ id }), joinClan),
  post("clans/leave", object({ id }), leaveClan),
  get("clans/join_requests", nothing, listOwnRequests),
  get("clans/invitations", object({ id: idText }), listRequestsToClan),
  post("clans/update_invitation", object({ clanId: id, id, accept: bool }), answerRequest),
  post("clans/kick", object({ clanId: id, playerId: id }), kickMember),
  post("clans/messages", object({ clanId: id }), listMessages),
  post("clans/send_message", object({ clanId: id, text: shownText(20_000) }), sendMessage),
];
