import type { ClassTable, MakeEffect } from "../fight_classes";

/** The effect classes by the names that the catalogue gives them. */
export const EFFECT_CLASSES: ClassTable<MakeEffect> = {};
