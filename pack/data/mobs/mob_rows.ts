// The rows of all mobs, by id.
import { UnitSpecies } from "#game_core/model/enums";
import type { MobId } from "#game_core/visuals/mob_looks";
import { ALIEN_MOBS } from "./aliens";
import { CHOSEN_MOBS } from "./chosen";
import { CODEXAR_MOBS } from "./codexar";
import { DEMON_MOBS } from "./demons";
import { DUSKFALL_MOBS } from "./duskfall";
import { MINION_MOBS } from "./minions";
import type { MobRow, MobTraits } from "./mob_row";
import { PLAGUE_SOLDIER_MOBS } from "./plague_soldiers";
import { SERPENT_MOBS } from "./serpents";

/** Numbers of a boss fight that no unit has. */
export const SHIELD_ID = "alien_shield_fightConfig";

/**
 * The underscore after Infected matters: daemon_smallInfected_range2hTutorial matches and may go
 * without a row, but plagSolider_generalInfected ends there, counts as healthy and must have one.
 */
type InfectedId = Extract<MobId, `${string}Infected_${string}`>;
type HealthyId = Exclude<MobId, InfectedId | typeof SHIELD_ID>;

/** An infected mob without a row is the healthy one with crystal in its veins. */
export const ROWS: Readonly<Record<HealthyId, MobRow>> & { readonly [Id in InfectedId]?: MobRow } =
  {
    ...DEMON_MOBS,
    ...SERPENT_MOBS,
    ...DUSKFALL_MOBS,
    ...ALIEN_MOBS,
    ...CODEXAR_MOBS,
    ...PLAGUE_SOLDIER_MOBS,
    ...MINION_MOBS,
    ...CHOSEN_MOBS,
  };

/**
 * A row of its own always wins. Otherwise the first "Infected" is cut from the id, so
 * daemon_mediumInfected_spearTutorial borrows from daemon_medium_spearTutorial.
 */
export function rowOf(id: MobId): MobRow {
  const rows: Readonly<Record<string, MobRow>> = ROWS;
  const row = rows[id];
  if (row) return row;
  const healthy = rows[id.replace("Infected", "")];
  if (!healthy) throw new Error(`Mob "${id}" has neither a row nor a healthy form`);
  const [body, weapon, ability, traits] = healthy;
  const crystal: MobTraits = {
    species: UnitSpecies.Crystal,
    skin: "infected",
    skill: "skill_infected",
  };
  // Crystal comes last to replace the healthy species, skin and skill; role and announced pass
  // through. The healthy row itself is not changed.
  return [body, weapon, ability, { ...traits, ...crystal }];
}

/**
 * Looks at the role of the body and not at one given by traits, so a trait cannot make a boss.
 */
export function isBoss(id: MobId): boolean {
  const [{ role }] = rowOf(id);
  return role === "boss" || role === "bigBoss";
}
