// The looks of all mobs, faction by faction.
import type { MobLook } from "./mob_look";
import { ALIEN_LOOKS } from "./mobs/aliens";
import { CHOSEN_LOOKS, DARK_HERO_LOOKS } from "./mobs/chosen";
import { CODEXAR_LOOKS } from "./mobs/codexar";
import { DEMON_LOOKS } from "./mobs/demons";
import { DUSKFALL_LOOKS } from "./mobs/duskfall";
import { MINION_LOOKS } from "./mobs/minions";
import { OSKELT_LOOKS } from "./mobs/oskelt";
import { PLAGUE_SOLDIER_LOOKS } from "./mobs/plague_soldiers";
import { SERPENT_LOOKS } from "./mobs/serpents";

export const MOB_LOOKS = [
  ...DEMON_LOOKS,
  ...SERPENT_LOOKS,
  ...OSKELT_LOOKS,
  ...DUSKFALL_LOOKS,
  ...ALIEN_LOOKS,
  ...CODEXAR_LOOKS,
  ...PLAGUE_SOLDIER_LOOKS,
  ...MINION_LOOKS,
  ...CHOSEN_LOOKS,
  ...DARK_HERO_LOOKS,
] as const satisfies readonly MobLook[];

/** Mobs that fights need but that have no look here: a boss that its script dresses, and numbers. */
type MobWithoutLookId = "alien_quorVesh" | "alien_shield_fightConfig";

export type MobId = (typeof MOB_LOOKS)[number]["mobs"][number] | MobWithoutLookId;
