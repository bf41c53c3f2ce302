// Enters what a mission or a container has brought into the player's records. Money and energy come with every answer's
// resources and are not counted here.
import { EventType } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import type { AccountRewardsAnswer, HeroRewardAnswer } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { newLocalEvent } from "../events/new_local_event";
import type { FightResultRewards, MissionResultData } from "./mission_result_data";
import { tellOfNewStock } from "./stock";

/**
 * The four lists run in parallel: the same index means the same hero in each.
 */
type HeroesPart = Required<
  Pick<MissionResultData, "team" | "earnedTeamXp" | "initialTeamState" | "newSlot">
>;

/** In the order of the answer. */
export function takeHeroesRewards(units: readonly HeroRewardAnswer[]): HeroesPart {
  const part: HeroesPart = { team: [], earnedTeamXp: [], initialTeamState: [], newSlot: [] };
  for (const { id, xp, level, power, slots, earnedXp } of units) {
    const hero = game.Profile.getHeroes().getByUid(id);
    // An unknown hero is left out of all four lists, which keeps them aligned, but they may then
    // be shorter than `units`.
    if (!hero) {
      platform.log.error(`Rewards for "${id}", whom the player does not have`);
      continue;
    }
    // Level and experience are copied before `Object.assign` overwrites them below; later the old
    // values would be lost.
    part.initialTeamState.push({ level: hero.levelId, exp: hero.exp });
    // This too needs the old count: a hero with 2 slots and an answer of 3 has a new one, and 3 is
    // noted for him.
    const hasNewSlot = hero.availableSlotsNumber < slots;
    if (hasNewSlot) game.Profile.__heroNewSlot.set(id, slots);
    Object.assign(hero, { exp: xp, levelId: level, power, availableSlotsNumber: slots });
    // The player's own hero object goes into the list, already holding the new values.
    part.team.push(hero);
    part.earnedTeamXp.push(earnedXp);
    part.newSlot.push(hasNewSlot);
  }
  return part;
}

export function takeAccountRewards(
  rewards: Partial<AccountRewardsAnswer>,
): Required<Pick<FightResultRewards, "items" | "consumables">> {
  const items = rewards.items ? SerializationService.deserialize<Item[]>(rewards.items) : [];
  const player = game.PlayerEntity;
  for (const item of items) {
    // The item itself goes into the database, while the inventory and the event carry only its id.
    player.getItemDatabase().add(item);
    player.getInventory().addItemId(item.id);
    game.eventsQueue.enqueueEvent(newLocalEvent(EventType.NewItem, { objectId: item.id }));
  }
  const consumables = (rewards.consumables ?? []).flatMap(({ consumableUid, amount }) => {
    const consumable = game.ConsumablesDatabase.getConsumable(consumableUid);
    // An amount whose consumable is not in the database is neither stored nor returned.
    if (!consumable) return [];
    player.getConsumableInventory().addItem(consumableUid, amount);
    return [{ consumable, amount }];
  });
  // Observers are told once, after everything has been entered, and not at all when nothing of
  // that sort came.
  if (items.length > 0) game.Profile.getItems().stateChangedNotify();
  if (consumables.length > 0) tellOfNewStock();
  return { items, consumables };
}
