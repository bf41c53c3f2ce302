/*
 * Gathers the providers and value tables that fight code reads, so that one object can be passed
 * around instead of nine. The setters only store the reference they are given: nothing is copied
 * or checked, and a second call replaces the first. Whoever builds the object must call the
 * setters before anything reads the fields.
 */
import type { BalanceValues } from "./balance_values";
import type {
  IAbilityProvider,
  IConsumableProvider,
  IHeroProvider,
  IItemProvider,
  IMobProvider,
  ISkillProvider,
} from "./providers";
import type { HeroLevelProgression } from "./units/hero_level_progression";
import type { HeroLevelValues } from "./units/hero_level_values";

/** All that a fight needs of the catalogue in one object; each field is set once at the start. */
export class Balance {
  /**
   * "declare" gives the type alone and creates no property, so a field reads as undefined until
   * its setter has run.
   */
  declare abilities: IAbilityProvider;
  declare skills: ISkillProvider;
  declare consumables: IConsumableProvider;
  declare heroes: IHeroProvider;
  /** The player's own items, set anew with each profile. */
  declare items: IItemProvider;
  declare mobs: IMobProvider;
  declare heroLevelProgression: HeroLevelProgression;
  declare heroLevelValues: HeroLevelValues;
  declare balanceValues: BalanceValues;

  setAbilitiesProvider(abilities: IAbilityProvider): void {
    this.abilities = abilities;
  }

  setSkillsProvider(skills: ISkillProvider): void {
    this.skills = skills;
  }

  setConsumablesProvider(consumables: IConsumableProvider): void {
    this.consumables = consumables;
  }

  setHeroesProvider(heroes: IHeroProvider): void {
    this.heroes = heroes;
  }

  setItemsProvider(items: IItemProvider): void {
    this.items = items;
  }

  /**
   * Unlike the other setters, it hands the provider back for use in the same expression.
   */
  setMobsProvider(mobs: IMobProvider): IMobProvider {
    this.mobs = mobs;
    return mobs;
  }

  setHeroLevelProgression(progression: HeroLevelProgression): void {
    this.heroLevelProgression = progression;
  }

  setHeroLevelValues(values: HeroLevelValues): void {
    this.heroLevelValues = values;
  }

  setBalanceValues(values: BalanceValues): void {
    this.balanceValues = values;
  }
}
