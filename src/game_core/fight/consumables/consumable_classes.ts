import type { ClassTable, MakeConsumable } from "../fight_classes";
import { Damage } from "./damage";
import { Dispel } from "./dispel";
import { Heal } from "./heal";
import { Stasis } from "./stasis";

/** The fight's consumables by the names that the catalogue gives them. */
export const CONSUMABLE_CLASSES = {
  Heal: () => new Heal(),
  Damage: () => new Damage(),
  Dispel: () => new Dispel(),
  Stasis: () => new Stasis(),
} satisfies ClassTable<MakeConsumable>;
