// Makes the ability database out of the tables.
import { AbilityDatabase } from "../model/databases/ability_database";
import { AbilityTrigger, AreaAttackType } from "../model/enums";
import { AbilityDescription } from "../model/units/ability_description";
import { toLookMap } from "../visuals/look";
import { ABILITY_TABLES } from "./abilities";
import type { AbilityLook, AbilityRow } from "./ability_row";
import type { EffectDescription } from "./effect_description";
import { EFFECTS } from "./effects";
import { describeEffect, EffectsCreation } from "./effects_creation";

export class AbilitiesCreation {
  /** A new database at every call; an id that stands in two tables fails. */
  static getAbilitiesDatabase(): AbilityDatabase {
    const database = new AbilityDatabase();
    for (const table of ABILITY_TABLES) {
      // The type argument widens the literal rows to AbilityRow, so that optional fields can be
      // read from every one.
      for (const [id, row] of Object.entries<AbilityRow>(table)) {
        database.add(describeAbility(id, row));
      }
    }
    return database;
  }
}

/**
 * Optional parts are set only where the row states them; otherwise the description keeps its own
 * defaults.
 */
function describeAbility(id: string, row: AbilityRow): AbilityDescription {
  const ability = AbilityDescription.create(
    id,
    row.icon,
    row.cooldown,
    row.rage,
    row.target,
    row.damageType,
    row.oneByOne ? AreaAttackType.OneByOne : AreaAttackType.AtOnce,
  );
  // Settled first because the description key builds on it: "abl_hero_basic" states neither, so
  // its keys are "abl_hero_basic" and "abl_hero_basic_description".
  const nameKey = row.nameKey ?? id;
  ability.setNameKey(nameKey);
  // Null and absent differ here: null skips the call, absent passes and takes the default key.
  if (row.descriptionKey !== null) {
    ability.setDescriptionText(row.descriptionKey ?? `${nameKey}_description`);
  }
  ability.setAbilityClassName(row.class);
  if (row.formula) ability.setDamageFormula(row.formula);
  if (row.effects) ability.setEffects(effectsOf(row));
  if (row.properties) ability.setProperties(toLookMap(row.properties));
  if (row.timer) {
    ability.setTrigger(AbilityTrigger.Timer);
    ability.setTriggerProperties(toLookMap(row.timer));
  }
  // The row holds the class, not an instance, so each description gets a precondition of its own.
  if (row.precondition) ability.setPrecondition(new row.precondition());
  if (row.look) addLook(ability, row.look);
  return ability;
}

/**
 * An `effectsOn` goes into a copy of the effect's row, so the row in EFFECTS keeps its own target
 * for the other abilities that list it.
 */
function effectsOf({ effects = [], effectsOn }: AbilityRow): EffectDescription[] {
  return effects.map((id) =>
    effectsOn
      ? describeEffect(id, { ...EFFECTS[id], on: effectsOn })
      : EffectsCreation.getEffect(id),
  );
}

/**
 * A part missing from this list would be dropped silently, even if a row states it.
 */
const LOOK_PARTS = ["unit", "projectiles", "target", "muzzle", "flare"] as const;

function addLook(ability: AbilityDescription, look: AbilityLook): void {
  for (const part of LOOK_PARTS) {
    const effect = look[part];
    if (effect) ability.visuals[part] = toLookMap(effect);
  }
}
