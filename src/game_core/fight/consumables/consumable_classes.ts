import type { ClassTable, MakeConsumable } from "../fight_classes";

/** The fight's consumables by the names that the catalogue gives them. */
export const CONSUMABLE_CLASSES: ClassTable<MakeConsumable> = {};
