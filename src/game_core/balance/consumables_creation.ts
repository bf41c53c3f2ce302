// Makes the consumable records that the data file is written from.
import { getSoundFullPath } from "../fight/player_utils";
import { ConsumableDatabase } from "../model/databases/consumable_database";
import { ConsumableDescription } from "../model/items/consumable_description";
import { toLookMap } from "../visuals/look";
import { particles } from "../visuals/presets";
import { CONSUMABLES, type ConsumableRow } from "./consumables";

export class ConsumablesCreation {
  static getConsumablesDatabase(): ConsumableDatabase {
    const database = new ConsumableDatabase();
    // Widens the literal rows to ConsumableRow, so that fields which some of them lack can be
    // read.
    for (const [id, row] of Object.entries<ConsumableRow>(CONSUMABLES)) {
      database.add(describeConsumable(id, row));
    }
    return database;
  }
}

function describeConsumable(id: string, row: ConsumableRow): ConsumableDescription {
  const consumable = new ConsumableDescription(id);
  // All three text keys hang on this one: "xpSphere_200" gets "cons_sphere_exp_200", then the same
  // with "_desc" and "_eff_desc", while its id stays as it is.
  const nameKey = row.nameKey ?? id;
  consumable.setConsumableName(nameKey);
  consumable.setDescription(`${nameKey}_desc`);
  consumable.setPropertyDescription(`${nameKey}_eff_desc`);
  consumable.setConsumableClassName(row.class);
  if (row.targeting) consumable.setTargeting(row.targeting);
  // The picture follows `icon`, not the id: "cons_stasis" shows "cons_heal_large", and
  // "cons_heal_large_ui" as its big one.
  consumable.setSmallIconResourceId(`textures_ui:consumables/${row.icon}`);
  consumable.setBigIconResourceId(`textures_ui:consumables/${row.icon}_ui`);
  if (row.sound) consumable.setSoundResourceId(getSoundFullPath(row.sound));
  // Set without a condition, so the cost of 0 of "xpSphere_200" is written too.
  consumable.setCost(row.cost);
  consumable.costType = row.costType;
  consumable.requiredAccLvl = row.level;
  if (row.damageType) consumable.setDamageType(row.damageType);
  if (row.formula) consumable.setAffectFormula(row.formula);
  if (row.properties) consumable.setProperties(toLookMap(row.properties));
  // The particles go under "target" and are given the bone "ch_attach_body".
  if (row.particles) {
    consumable.setVisuals(toLookMap({ target: particles(row.particles, "ch_attach_body") }));
  }
  return consumable;
}
