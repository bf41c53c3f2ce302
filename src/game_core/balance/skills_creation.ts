/*
 * Turns the SKILLS table into a new SkillDatabase on each call: every row becomes a
 * SkillDescription under its key, with the row's class name.
 */
import { SkillDatabase } from "../model/databases/skill_database";
import { SkillDescription } from "../model/units/skill_description";
import { toLookMap } from "../visuals/look";
import { SKILLS, type SkillRow } from "./skills";

export class SkillsCreation {
  static create(): SkillDatabase {
    const database = new SkillDatabase();
    for (const [id, row] of Object.entries<SkillRow>(SKILLS)) {
      const skill = new SkillDescription(id);
      skill.className = row.class;
      // A row without properties skips the setter, so its description stays as constructed.
      if (row.properties) skill.setProperties(toLookMap(row.properties));
      database.add(skill);
    }
    return database;
  }
}
