// Where the client's picture of the player differs from what the server has stored.
import { DailyMissionsService } from "#game/client/meta/daily_missions/daily_missions_service";
import { serverNow } from "#game/core/profile/server_time";
import { game } from "#game/globals";
import type { CampaignState } from "#game_core/campaign/campaign_state";
import type { Player } from "#game_core/model/player/player";
import type { PlayerResources } from "#game_core/model/player/player_resources";
import { completedTutorials } from "#server/account/tutorials";
import { campaignState } from "#server/campaign/progress_records";
import { refillEnergy } from "#server/player/energy";
import { PlayerRecords } from "#server/player/player_records";
import { energyRules } from "#server/world/account_levels";
import { DataFiles } from "#server/world/data_files";
import { World } from "#server/world/world";
import { PACK_FOLDER } from "./server/backstage";
import type { Visitor } from "./visitor";

/**
 * Compares two pictures of one player by gathering named facts from each and setting their JSON
 * side by side. factsOf builds the common part from the same model types for both, so a difference
 * lies in the data and not in how it was read. Tutorials and daily missions are kept in different
 * forms, so inClient and onServer each bring their own to one shape. The server's side is rebuilt
 * from the stored state, with energy brought up to date first, and it also asks the client which
 * lessons are over.
 */
type Facts = Record<string, unknown>;

/**
 * The server stores a word where the client has a constant of its service; onServer translates
 * before it compares and sorts.
 */
const STATUSES = {
  running: DailyMissionsService.MissionStatusActive,
  done: DailyMissionsService.MissionStatusCompleted,
  collected: DailyMissionsService.MissionStatusCollected,
};

let world: World | undefined;

/** One line for each. `hasFought`: the server hears of a team, and of thrown runes, only with a fight. */
export async function findDifferences(visitor: Visitor, hasFought = false): Promise<string[]> {
  // The array is filled from left to right, so the client is read only after the server's answers
  // have come.
  const [server, client] = [await onServer(visitor), inClient()];
  // Names from both sides, so a fact that only one of them has is reported too, with undefined for
  // the other.
  const facts = Object.keys({ ...client, ...server });
  return facts.flatMap((fact) => {
    if (fact === "team" && !hasFought) return [];
    // Order within a list counts here, hence the sorting elsewhere. Undefined equals an absent
    // fact, but null does not.
    const [shown, stored] = [client[fact], server[fact]].map((value) => JSON.stringify(value));
    return shown === stored ? [] : `${fact}: ${shown} in the client, ${stored} on the server`;
  });
}

function inClient(): Facts {
  const { PlayerEntity, Profile, CampaignProgressService, services } = game;
  const daily = services.dailyMissionsService.getCurrentMissions();
  return {
    ...factsOf(PlayerEntity, Profile.getResources(), CampaignProgressService.campaignState),
    tutorials: lessonsOver().sort(),
    "daily missions": daily.map(({ id, status, progress }) => [id, status, progress]).sort(),
  };
}

async function onServer(visitor: Visitor): Promise<Facts> {
  world ??= new World(DataFiles.ofPack(PACK_FOLDER));
  const me = await visitor.me();
  const state = await me.state();
  // The client's clock lags behind by as much as its last answer was late.
  for (const kind of ["pve", "pvp"] as const) {
    // Has to run before PlayerRecords takes the state, or the energy of the last save would be
    // compared.
    refillEnergy(state.energy[kind], energyRules(kind, state.level), serverNow());
  }
  const player = new PlayerRecords(state, world).whole(me.id, await me.clanId());
  const { tutorials, dailyMissions: daily } = state;
  // A lesson that the server counts as completed stays in if its entry says Completed or Skipped,
  // or if the client lists it too.
  return {
    ...factsOf(player, player.playerResources, campaignState(state)),
    // What the player has learned without a lesson, the client hears at the next login.
    tutorials: completedTutorials(state)
      .filter((id) => /Completed|Skipped/.test(tutorials[id] ?? "") || lessonsOver().includes(id))
      .sort(),
    "daily missions": daily
      .map(({ id, status, progress }) => [id, STATUSES[status], progress])
      .sort(),
  };
}

function lessonsOver(): string[] {
  const running = game.services.tutorialService.getRunningTutorialId();
  return game.Profile.getCompletedTutorials().filter((id) => id !== running);
}

function factsOf(player: Player, resources: PlayerResources, campaign: CampaignState): Facts {
  const { level, reputation, softCurrency, hardCurrency, pvpRating } = resources;
  // toSorted makes a copy, so the client's live inventory keeps its order. Empty places of the
  // team drop out, while guests are only counted.
  const facts: Facts = {
    ...{ level, reputation, softCurrency, hardCurrency, pvpRating },
    energy: [resources.pveEnergy, resources.pveEnergyMaxValue],
    "arena energy": [resources.pvpEnergy, resources.pvpEnergyMaxValue],
    name: player.playerName,
    clan: player.clanId ?? null,
    team: player.team.filter(Boolean),
    guests: player.tempPlayerHeroes.length,
    inventory: player.inventory.itemIds.toSorted(),
    "mission under way": campaign.currentMissionState?.missionUid,
  };
  for (const hero of player.playerHeroes) {
    const { instanceId, levelId, exp, power, availableSlotsNumber: slots, status } = hero;
    const worn = hero.equipment.map(({ itemId }) => itemId ?? null);
    // The server raises him once the player has seen the card.
    const growth = game.Profile.levelUpsToSee.has(hero.heroId)
      ? "a card waits"
      : { levelId, exp, power, slots, status: status.name };
    // Both sides ask the client's Profile about a waiting card, so growth is then equal, while
    // instanceId and worn are still compared.
    facts[hero.heroId] = { instanceId, growth, worn };
  }
  for (const { id, description, rank } of player.localItemDatabase.map.values()) {
    facts[`item ${id}`] = [description.uid, rank];
  }
  // An amount of 0 becomes undefined and so equals a consumable that the other side doesn't list.
  for (const [id, amount] of player.consumableInventory.items) facts[id] = amount || undefined;
  for (const [arcId, points] of campaign.openedArcsPassedPoints) {
    facts[arcId] = "open";
    // Missing stars count as 0, but a point that only one side lists still differs: 0 against
    // undefined.
    for (const { uid, earnedStarsAmount } of points) facts[uid] = earnedStarsAmount ?? 0;
  }
  return facts;
}
