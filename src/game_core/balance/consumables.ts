// The runes for fights and the experience sphere.
import type { CONSUMABLE_CLASSES } from "../fight/consumables/consumable_classes";
import { CostType, DamageType, Target } from "../model/enums";
import type { Look } from "../visuals/look";

export interface ConsumableRow {
  /** Localization key; the id when absent. */
  nameKey?: string;
  /** Class of the fight that performs it; "SphereExp" is for heroes outside fights. */
  class: keyof typeof CONSUMABLE_CLASSES | "SphereExp";
  targeting?: Target;
  cost: number;
  costType: CostType;
  /** Account level from which it can be bought and used. */
  level: number;
  damageType?: DamageType;
  formula?: string;
  properties?: Look;
  /** Picture among those of the consumables; the shop's big one has "_ui" behind its name. */
  icon: string;
  sound?: string;
  /** Particles on each unit it works on. */
  particles?: string;
}

const HEAL = {
  class: "Heal",
  costType: CostType.Hard,
  formula: "heal * max_health / 100.0",
  sound: "heal",
  particles: "ps_heal_t",
} as const;

export const CONSUMABLES = {
  cons_heal_1: {
    ...HEAL,
    targeting: Target.AllyHero,
    cost: 2,
    level: 2,
    properties: { heal: 50 },
    icon: "cons_heal_small",
  },
  cons_heal_2: {
    ...HEAL,
    targeting: Target.AllyHero,
    cost: 3,
    level: 7,
    properties: { heal: 100 },
    icon: "cons_heal_medium",
  },
  cons_healAll_1: {
    ...HEAL,
    targeting: Target.AllyParty,
    cost: 5,
    level: 2,
    properties: { heal: 40 },
    icon: "cons_healall_small",
  },
  cons_dispel: {
    class: "Dispel",
    targeting: Target.Hero,
    cost: 2,
    costType: CostType.Hard,
    level: 11,
    icon: "cons_dispel",
    sound: "heal",
    particles: "ps_heal_t",
  },
  cons_stasis: {
    class: "Stasis",
    targeting: Target.Hero,
    cost: 3,
    costType: CostType.Hard,
    level: 11,
    properties: { duration: 8, n2: 8 },
    icon: "cons_heal_large",
    sound: "heal",
    particles: "ps_heal_t",
  },
  cons_damageAll_1: {
    class: "Damage",
    targeting: Target.EnemyParty,
    cost: 5,
    costType: CostType.Hard,
    level: 7,
    damageType: DamageType.Physical,
    // Between the damages n1 and n2 of the power steps p1 and p2 around the power of the own side.
    formula: "n1 + (power - p1)/(p2 - p1) * (n2 - n1)",
    icon: "cons_damageall",
    sound: "hit_daemon_01",
    particles: "ps_electricity_t",
  },
  xpSphere_200: {
    nameKey: "cons_sphere_exp_200",
    class: "SphereExp",
    cost: 0,
    costType: CostType.Soft,
    level: 1,
    properties: { value: 200 },
    icon: "cons_sphere_exp",
  },
} as const satisfies Record<string, ConsumableRow>;
