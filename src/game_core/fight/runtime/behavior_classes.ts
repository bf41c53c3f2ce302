import type { ClassTable, MakeBehavior } from "../fight_classes";

/** The fight behaviours by the names that the catalogue gives them. */
export const BEHAVIOR_CLASSES: ClassTable<MakeBehavior> = {};
