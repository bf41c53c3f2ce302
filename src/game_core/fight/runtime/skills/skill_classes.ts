import type { ClassTable, MakeSkill } from "../../fight_classes";

/** The skill classes by the names that the catalogue gives them. */
export const SKILL_CLASSES: ClassTable<MakeSkill> = {};
