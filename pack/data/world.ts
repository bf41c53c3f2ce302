// The whole world as records: what the data files hold.
import { ConsumablesCreation } from "#game_core/balance/consumables_creation";
import { HeroesCreation } from "#game_core/balance/heroes_creation";
import { BalanceValues } from "#game_core/model/balance_values";
import { makeCampaign } from "./campaign/campaign";
import { makeDialogDatabase } from "./dialogues/dialogue_database";
import { makeHeroProgression } from "./hero_progression";
import { makeItemDatabases } from "./items/item_databases";
import { makeMobDatabase } from "./mobs/mob_database";

/**
 * Taken from what makeWorld returns, so a record added there appears here by itself.
 */
export type World = ReturnType<typeof makeWorld>;

export function makeWorld() {
  // Order matters: the campaign is built from the mobs and items, and the dialogs from the places
  // of the campaign. The world holds the very databases the campaign was given, so they must not
  // be made a second time below.
  const mobs = makeMobDatabase();
  const items = makeItemDatabases();
  const campaign = makeCampaign(mobs, items);
  return {
    heroes: HeroesCreation.getHeroDatabase(),
    heroProgression: makeHeroProgression(),
    consumables: ConsumablesCreation.getConsumablesDatabase(),
    balanceValues: new BalanceValues(),
    items,
    mobs,
    campaign,
    dialogs: makeDialogDatabase(campaign.places),
  };
}
