/*
 * Stores skill descriptions by uid and can be loaded whole from a text. Empty and repeated uids
 * are refused by addEntry, and every lookup returns the shared description.
 */
import type { ISkillProvider } from "../providers";
import type { SkillDescription } from "../units/skill_description";
import { addEntry } from "./add_entry";
import { LoadableDatabase } from "./loadable_database";

export class SkillDatabase extends LoadableDatabase implements ISkillProvider {
  /** In the order stored. */
  map = new Map<string, SkillDescription>();

  add(skill: SkillDescription): void {
    addEntry(this.map, skill.uid, skill, "SkillDatabase", "skill");
  }

  /** Skills have no levels; callers pass 1. */
  getSkill(id: string, _level?: number): SkillDescription | undefined {
    return this.map.get(id);
  }
}
