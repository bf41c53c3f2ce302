// All abilities, in the order in which the catalogue holds them.
import { DamageType, Target } from "../model/enums";
import { ALIEN_ABILITIES } from "./abilities/aliens";
import { CHOSEN_ABILITIES } from "./abilities/chosen";
import { CODEXAR_ABILITIES } from "./abilities/codexar";
import { DEMON_ABILITIES } from "./abilities/demons";
import { DUSKFALL_ABILITIES } from "./abilities/duskfall";
import { HERO_ABILITIES } from "./abilities/heroes";
import { MINION_ABILITIES } from "./abilities/minions";
import { PLAGUE_SOLDIER_ABILITIES } from "./abilities/plague_soldiers";
import { SERPENT_ABILITIES } from "./abilities/serpents";
import type { AbilityRow } from "./ability_row";

/**
 * `as const satisfies` checks the rows against AbilityRow and still keeps the literal ids, which
 * AbilityId is made of. A plain type annotation would widen them to string.
 */
const BASIC_ABILITIES = {
  abl_hero_basic: {
    icon: "textures_ui:abilities_fist_red",
    cooldown: 4.5,
    rage: 16,
    target: Target.EnemyHero,
    damageType: DamageType.Unclassified,
    class: "DamageAbility",
    formula: "ability_power * cd * n1",
    properties: { n1: 1 },
    look: { unit: { template: "attack" } },
  },
} as const satisfies Record<string, AbilityRow>;

/**
 * A table counts only once it is listed here: both the database and AbilityId are drawn from this
 * list.
 */
export const ABILITY_TABLES = [
  BASIC_ABILITIES,
  HERO_ABILITIES,
  DEMON_ABILITIES,
  SERPENT_ABILITIES,
  DUSKFALL_ABILITIES,
  ALIEN_ABILITIES,
  CODEXAR_ABILITIES,
  PLAGUE_SOLDIER_ABILITIES,
  MINION_ABILITIES,
  CHOSEN_ABILITIES,
] as const satisfies readonly Record<string, AbilityRow>[];

/**
 * The condition holds for every table and is there to split the union. `keyof` on the union itself
 * would give only the ids that all tables share.
 */
type KeyOfEach<Table> = Table extends unknown ? keyof Table : never;
export type AbilityId = KeyOfEach<(typeof ABILITY_TABLES)[number]>;
