/*
 * Fills a Balance with all that a fight looks up. Abilities, skills, runes, heroes and hero level
 * values come from the game's own catalogue, while mobs and items are handed in by the caller.
 * Each call makes a new Balance, so callers that must agree on its contents should share one.
 */
import { AbilitiesCreation } from "#game_core/balance/abilities_creation";
import { ConsumablesCreation } from "#game_core/balance/consumables_creation";
import { HeroLevelValuesCreation } from "#game_core/balance/hero_level_values_creation";
import { HeroesCreation } from "#game_core/balance/heroes_creation";
import { SkillsCreation } from "#game_core/balance/skills_creation";
import { Balance } from "#game_core/model/balance";
import { BalanceValues } from "#game_core/model/balance_values";
import type { IItemProvider, IMobProvider } from "#game_core/model/providers";

/** The catalogue as it is, with the mobs and items that the caller has. */
export function makeFightBalance(mobs: IMobProvider, items: IItemProvider): Balance {
  const balance = new Balance();
  balance.setAbilitiesProvider(AbilitiesCreation.getAbilitiesDatabase());
  balance.setSkillsProvider(SkillsCreation.create());
  balance.setConsumablesProvider(ConsumablesCreation.getConsumablesDatabase());
  balance.setHeroesProvider(HeroesCreation.getHeroDatabase());
  balance.setItemsProvider(items);
  balance.setMobsProvider(mobs);
  // Nothing is set on these values here; they stay as the constructor leaves them.
  balance.setBalanceValues(new BalanceValues());
  balance.setHeroLevelValues(HeroLevelValuesCreation.makeHeroLevelValues());
  return balance;
}
