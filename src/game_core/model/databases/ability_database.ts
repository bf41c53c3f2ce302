/*
 * Holds ability descriptions by id and turns them into fight abilities on request. The
 * descriptions are shared by all callers, while a fight ability is built for each request.
 */
import { Ability } from "../../fight/composite/ability";
import type { IAbilityProvider } from "../providers";
import type { AbilityDescription } from "../units/ability_description";
import { addEntry } from "./add_entry";
import { LoadableDatabase } from "./loadable_database";

export class AbilityDatabase extends LoadableDatabase implements IAbilityProvider {
  /** In the order stored. */
  map = new Map<string, AbilityDescription>();

  /**
   * Returns the description it was given, once addEntry has accepted its id.
   */
  add(ability: AbilityDescription): AbilityDescription {
    addEntry(this.map, ability.id, ability, "AbilityDatabase", "ability");
    return ability;
  }

  getAbilityDescription(id: string): AbilityDescription | undefined {
    return this.map.get(id);
  }

  /** A new fight ability at every call. */
  getAbility(id: string): Ability | undefined {
    const description = this.map.get(id);
    // An unknown id passes through as undefined, and no ability is built.
    return description && new Ability(description);
  }
}
