// Every status effect that abilities, skills and consumables put on units, one row each.
// Texts are formulas over the numbers of whoever casts: "n1" to "n6" are properties of the casting
// ability, skill or consumable, so one effect serves many of them with different strengths.
import type { EFFECT_CLASSES } from "../fight/effects/effect_classes";
import type { BEHAVIOR_CLASSES } from "../fight/runtime/behavior_classes";
import { type DamageType, EffectRecastBehavior, EffectTarget } from "../model/enums";
import { ModifierType } from "../model/units/modifier";
import type { EffectVisuals } from "./effect_builder";

/**
 * describeEffect splits a row in two: class, on, recast, persistent and visuals go to the
 * builder's own methods, and the remaining fields are passed on together as params. A new field
 * added here therefore travels with the params unless it is also picked out there. Nothing in this
 * table evaluates a formula; it stays text.
 */
export interface EffectRow {
  /** Class of the effect, or of the fight behaviour, that carries it out. */
  class: EffectClassName;
  /** Whom it lands on; the targets of the ability when absent. */
  on?: EffectTarget;
  /**
   * The builder is told of it only when the row sets it. Add appears once, for eff_infected; the
   * focus, chains, reflectShield, stasis and absorption rows use Replace.
   */
  recast?: EffectRecastBehavior;
  /** Stays when its caster dies. */
  persistent?: true;
  /**
   * A row may do without, as eff_shield and eff_cocoon do; the builder's visuals step is then
   * skipped.
   */
  visuals?: EffectVisuals;

  /** Seconds; without it the effect has no scheduled end. */
  duration?: string;
  /**
   * Text of a formula, either a bare property such as "n1" or a product such as "ability_power *
   * n2". With an ability power of 200 and n2 = 0.5 the product is 100.
   */
  value?: string;
  /**
   * Set by the damage-over-time rows. The slot is not the same for all: eff_dot reads n5,
   * eff_dot_bleed n4 and eff_dot_poison n3, so the caster must fill the slot of the very effect it
   * names.
   */
  ticks?: string;
  /**
   * The name of the type rather than the DamageType object, which keeps the row plain data.
   */
  damage_type?: DamageType["name"];
  /**
   * Carries the direction of the change, so a lowering row writes its value as a plain "n1"
   * without a minus sign. Goes together with attribute_id; modifies() sets both.
   */
  modifier_type?: ModifierType;
  /**
   * Key of a stat. "attack", "critical", "priority" and "ability_power" are also keys in the level
   * stats of the heroes; "dodge" and "income_damage_mod" are not.
   */
  attribute_id?: string;
  /** True: the first living target only. */
  singleton?: boolean;
  run_ability_on_remove?: string;
  aim_anim_set_id?: string;
  /**
   * Used by the speed rows and kept apart from the strength: eff_buff_speed takes value from n1
   * and this from n2, so one can be tuned without the other.
   */
  value_anim?: string;
  /**
   * Tells a gain from a loss where the rest of the row does not: eff_buff_speed and
   * eff_debuff_speed differ in this flag alone.
   */
  positive?: boolean;
  /** Ends of the range of ability power, as multiples of the reference power of the level. */
  ap_min?: string;
  /**
   * With 2 here and a reference power of 100, as at level 1, the upper end lies at an ability
   * power of 200. The slot varies: n6 through FROM_N3_TO_N6, n5 in eff_buff_crit_apScaling, n4 in
   * eff_buff_speed_ap_scale.
   */
  ap_max?: string;
  /** What the effect is worth at those ends. */
  x_min?: string;
  /**
   * The x_ pair belongs to eff_buff_speed_ap_scale; the ApScaling rows state their worth as
   * value_min and value_max instead.
   */
  x_max?: string;
  value_min?: string;
  value_max?: string;
  /**
   * The three numbered values serve eff_chains: two bare properties, and a third that is
   * multiplied by the ability power.
   */
  value_1?: string;
  value_2?: string;
  value_3?: string;
}

/**
 * Both tables come in through type-only imports, which vanish at run time, so the names are
 * checked without this data loading the fight classes. A row whose class is a key of neither table
 * does not compile.
 */
export type EffectClassName = keyof typeof EFFECT_CLASSES | keyof typeof BEHAVIOR_CLASSES;

/**
 * Returns an object rather than a string so that it can be a row's whole visuals or be spread into
 * particles(). icon("speed") gives the id "fight:icons/speed".
 */
const icon = (name: string) => ({ icon_id: `fight:icons/${name}` });

/** An icon, and particles on the unit: all the time ("loop") or at each tick. */
const particles = (template: "loop" | "tick", iconName: string, name: string, bone: string) => ({
  template,
  ...icon(iconName),
  bone_id: bone,
  particles_id: `common:particles/${name}`,
});

/**
 * Silence, focus and stun last without ticking, hence "loop". The three looks for damage below use
 * "tick", and the rows that carry them all set ticks.
 */
const SILENCED = particles("loop", "silence", "ps_silence_t", "ch_attach_head");
const FOCUSED = particles("loop", "focus", "ps_focus_t", "ch_attach_body");
/**
 * One object shared by eff_stun, eff_blind and eff_stasis, so an edit here shows on all three.
 */
const STUNNED = particles("loop", "stun", "ps_stun_t", "ch_attach_head");
/**
 * Shared by four rows: eff_dot, eff_dot_bleed, eff_dot_bleedLurran and eff_dot_bleed_poison.
 */
const BLEEDING = particles("tick", "bleed", "ps_bleed_t", "ch_attach_body");
const POISONED = particles("tick", "poison", "ps_poison_t", "ch_attach_shadow");
const BURNING = particles("tick", "fire", "ps_fire_t", "ch_attach_shadow");

/**
 * The part of a row that must agree with itself, meant to be spread into it. Without "as const"
 * the class would widen to string and no longer fit EffectClassName.
 */
const modifies = (type: ModifierType, stat: string) =>
  ({ class: "AttributeModifier", modifier_type: type, attribute_id: stat }) as const;
const adds = (stat: string) => modifies(ModifierType.Flat, stat);
/**
 * Relative to what the unit has, so a stat that starts at 0 gains nothing from it; such a stat
 * needs adds().
 */
const raises = (stat: string) => modifies(ModifierType.Increase, stat);
/**
 * Lowering is not always a harm: eff_buff_defence lowers income_damage_mod to protect its bearer,
 * while eff_debuff_damageIncome raises the same stat.
 */
const lowers = (stat: string) => modifies(ModifierType.Decrease, stat);
/**
 * The class must come after the spread to replace "AttributeModifier". The other way round the row
 * would stay a plain modifier, which has no value to work with because these rows give only a
 * range.
 */
const addsByPower = (stat: string) => ({ ...adds(stat), class: "ApScaling" }) as const;
const raisesByPower = (stat: string) => ({ ...raises(stat), class: "ApScaling" }) as const;
const lowersByPower = (stat: string) => ({ ...lowers(stat), class: "ApScaling" }) as const;

/** What it is worth at the lower and the upper end, and where these lie. */
const FROM_N3_TO_N6 = { value_min: "n3", value_max: "n4", ap_min: "n5", ap_max: "n6" };

/**
 * The slots are numbered row by row: the duration is n1 in eff_silence, n2 in eff_stun, n3 in
 * eff_focus and n4 in eff_chains. Giving an ability another effect can therefore mean moving its
 * numbers too. The key becomes the id of the effect, so renaming one breaks lookups by text. "as
 * const satisfies" checks each row against EffectRow yet keeps the keys literal, which EffectId
 * relies on.
 */
export const EFFECTS = {
  eff_infected: {
    recast: EffectRecastBehavior.Add,
    persistent: true,
    ...raises("income_damage_mod"),
    value: "n1",
    visuals: icon("eff_infected"),
  },
  eff_buff_dodge: { on: EffectTarget.Caster, persistent: true, ...adds("dodge"), value: "n1" },
  eff_silence: { class: "Silence", duration: "n1", visuals: SILENCED },
  eff_focus_enemy_hero: {
    class: "Focus",
    on: EffectTarget.EnemyHero,
    recast: EffectRecastBehavior.Replace,
    duration: "n3",
    visuals: FOCUSED,
  },
  eff_focus: {
    class: "Focus",
    recast: EffectRecastBehavior.Replace,
    duration: "n3",
    visuals: FOCUSED,
  },
  eff_focus_target: {
    class: "Focus",
    recast: EffectRecastBehavior.Replace,
    duration: "n3",
    visuals: FOCUSED,
  },
  eff_aimTrigger: {
    class: "AimTrigger",
    persistent: true,
    duration: "n2",
    run_ability_on_remove: "aim_ability_id",
    aim_anim_set_id: "anim_controller",
    visuals: icon("apDebuff"),
  },
  eff_aimTrigger_self: {
    class: "AimTrigger",
    on: EffectTarget.Caster,
    persistent: true,
    duration: "n2",
    run_ability_on_remove: "aim_ability_id",
    aim_anim_set_id: "anim_controller",
    visuals: icon("apDebuff"),
  },
  eff_buff_defence: {
    ...lowers("income_damage_mod"),
    value: "n1",
    duration: "n2",
    visuals: icon("defenceBuff"),
  },
  eff_debuff_attack: {
    ...lowers("attack"),
    value: "n2",
    duration: "n3",
    visuals: icon("attackDebuff"),
  },
  eff_debuff_damageIncome: {
    ...raises("income_damage_mod"),
    value: "n2",
    duration: "n3",
    visuals: icon("apDebuff"),
  },
  eff_debuff_rageIncome: {
    ...lowers("income_damage_mod"),
    value: "n3",
    duration: "n2",
    visuals: icon("apDebuff"),
  },
  eff_debuff_abilityDmg: {
    class: "AbilityDamageDebuff",
    value: "ability_power * n2",
    duration: "n3",
    visuals: icon("defenceDebuff"),
  },
  eff_dot: {
    class: "DamageOverTime",
    value: "dot_formula",
    duration: "n3",
    ticks: "n5",
    damage_type: "Unclassified",
    visuals: BLEEDING,
  },
  eff_dot_bleed: {
    class: "DamageOverTime",
    value: "dot_formula",
    duration: "n3",
    ticks: "n4",
    damage_type: "Unclassified",
    visuals: BLEEDING,
  },
  eff_dot_bleedLurran: {
    class: "DamageOverTimeNoRage",
    value: "dot_formula",
    duration: "n3",
    ticks: "n4",
    damage_type: "Unclassified",
    visuals: BLEEDING,
  },
  eff_dot_bleed_poison: {
    class: "DamageOverTime",
    value: "dot_formula",
    duration: "n3",
    ticks: "n4",
    damage_type: "Unclassified",
    visuals: BLEEDING,
  },
  eff_dot_poison: {
    class: "DamageOverTime",
    value: "dot_formula",
    duration: "n2",
    ticks: "n3",
    damage_type: "Toxic",
    visuals: POISONED,
  },
  eff_dot_fire: {
    class: "DamageOverTime",
    value: "dot_formula",
    duration: "n3",
    ticks: "n4",
    damage_type: "Fire",
    visuals: BURNING,
  },
  eff_dot_fire_by_healh: {
    class: "DamageOverTime",
    value: "dot_formula",
    duration: "n2",
    ticks: "n3",
    damage_type: "Fire",
    visuals: BURNING,
  },
  eff_buff_critInfinity: {
    on: EffectTarget.Caster,
    ...raises("critical"),
    value: "n2",
    visuals: icon("attackBuff"),
  },
  eff_debuff_critChance: {
    ...lowers("critical"),
    value: "n2",
    duration: "n3",
    visuals: icon("attackDebuff"),
  },
  eff_buff_attack: {
    ...raises("attack"),
    value: "n1",
    duration: "n2",
    visuals: icon("attackBuff"),
  },
  eff_buff_priority: { ...raises("priority"), value: "n3", duration: "n2", visuals: icon("focus") },
  eff_buff_speed: {
    class: "SpeedModifier",
    value: "n1",
    duration: "n3",
    value_anim: "n2",
    positive: true,
    singleton: false,
    visuals: icon("speed"),
  },
  eff_buff_speed_ap_scale: {
    class: "SpeedModifierAp",
    duration: "n2",
    value_anim: "n1",
    ap_min: "n3",
    ap_max: "n4",
    x_min: "n5",
    x_max: "n6",
    positive: true,
    singleton: false,
    visuals: icon("speed"),
  },
  eff_debuff_speed: {
    class: "SpeedModifier",
    value: "n1",
    duration: "n3",
    value_anim: "n2",
    positive: false,
    singleton: false,
    visuals: icon("speed"),
  },
  eff_chains: {
    class: "Chains",
    on: EffectTarget.EnemyParty,
    recast: EffectRecastBehavior.Replace,
    duration: "n4",
    value_1: "n1",
    value_2: "n2",
    value_3: "ability_power * n3",
    singleton: true,
    visuals: icon("chains"),
  },
  eff_shield: {
    class: "EffectShield",
    value: "ability_power * n1",
    duration: "n2",
    singleton: false,
  },
  eff_reflectShield: {
    class: "ReflectShield",
    recast: EffectRecastBehavior.Replace,
    value: "n1",
    duration: "n2",
  },
  eff_stun: { class: "Stun", duration: "n2", visuals: STUNNED },
  eff_blind: { class: "Blind", value: "n1", duration: "n2", singleton: false, visuals: STUNNED },
  eff_pickTarget: { class: "PickTarget" },
  eff_priorityChange: { class: "PriorityChange", value: "n1", duration: "n2" },
  eff_life_steal: { class: "LifeSteal", value: "n4", duration: "n3" },
  eff_dodge_apScaling: {
    // Nobody dodges by nature, so there is nothing to multiply.
    ...addsByPower("dodge"),
    duration: "n2",
    ...FROM_N3_TO_N6,
    visuals: icon("defenceBuff"),
  },
  eff_buff_crit_apScaling: {
    ...raisesByPower("critical"),
    duration: "n1",
    value_min: "n2",
    value_max: "n3",
    ap_min: "n4",
    ap_max: "n5",
    visuals: icon("luck"),
  },
  eff_buff_defence_apScaling_dorren: {
    ...lowersByPower("income_damage_mod"),
    duration: "n2",
    ...FROM_N3_TO_N6,
    visuals: icon("dorren"),
  },
  eff_buff_defence_apScaling: {
    ...lowersByPower("income_damage_mod"),
    duration: "n2",
    ...FROM_N3_TO_N6,
  },
  eff_buff_ap_apScaling: {
    ...raisesByPower("ability_power"),
    duration: "n2",
    ...FROM_N3_TO_N6,
  },
  eff_cocoon: { class: "Cocoon", value: "n1", duration: "n2" },
  eff_stasis: {
    class: "Stasis",
    recast: EffectRecastBehavior.Replace,
    duration: "duration",
    visuals: STUNNED,
  },
  eff_absorption_damage: {
    class: "AbsorptionDamage",
    recast: EffectRecastBehavior.Replace,
    duration: "duration",
  },
} as const satisfies Record<string, EffectRow>;

/**
 * Asking getEffect with this type yields a description without undefined; any other string takes
 * the looser overload, whose result has to be checked.
 */
export type EffectId = keyof typeof EFFECTS;
