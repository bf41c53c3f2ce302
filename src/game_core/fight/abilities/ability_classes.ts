// The ability classes by the names that the catalogue gives them. Most are a list of steps.
import { CompositeAbility } from "../composite/composite_ability";
import type { ClassTable, MakeAbility } from "../fight_classes";
import { ChainsAbilityActionImpl } from "./chains_ability_action_impl";
import { ChangeFormAbilityActionImpl } from "./change_form_ability_action_impl";
import { ClearEffectsActionImpl } from "./clear_effects_action_impl";
import { DamageAbilityActionImpl } from "./damage_ability_action_impl";
import { DamageSelfDamageTargetCustomAbility } from "./damage_self_damage_target_custom_ability";
import { EffectsAbilityActionImpl } from "./effects_ability_action_impl";
import { HealAbilityActionImpl } from "./heal_ability_action_impl";
import { RageLoseAbilityActionImpl } from "./rage_lose_ability_action_impl";
import { SpawnAbilityActionImpl } from "./spawn_ability_action_impl";
import { StealHealthActionImpl } from "./steal_health_action_impl";
import { SuicideAbility } from "./suicide_ability";
import { SuicideAbilityActionImpl } from "./suicide_ability_action_impl";

// Steps have no state, so one of each serves all abilities.
const damage = new DamageAbilityActionImpl();
/**
 * Shared by four entries of the table, as `damage` is by six: a change to one step's behaviour
 * reaches each ability that lists it, and a field added to a step would be shared by them all.
 */
const effects = new EffectsAbilityActionImpl();
const heal = new HealAbilityActionImpl();
const chains = new ChainsAbilityActionImpl();
const changeForm = new ChangeFormAbilityActionImpl();
const spawn = new SpawnAbilityActionImpl();
const clearEffects = new ClearEffectsActionImpl();
const stealHealth = new StealHealthActionImpl();
const rageLose = new RageLoseAbilityActionImpl();
const suicide = new SuicideAbilityActionImpl();

/**
 * Each entry is a function, so every call makes a new ability around the shared steps. `satisfies`
 * checks the entries yet keeps the exact names as keys.
 */
export const ABILITY_CLASSES = {
  DamageAbility: () => new CompositeAbility([damage]),
  EffectsAbility: () => new CompositeAbility([effects]),
  DamageAndEffectsAbility: () => new CompositeAbility([damage, effects]),
  HealAbility: () => new CompositeAbility([heal]),
  HealAndEffectsAbility: () => new CompositeAbility([heal, effects]),
  ChainsAbility: () => new CompositeAbility([chains]),
  ChangeFormAbility: () => new CompositeAbility([changeForm]),
  SpawnAbility: () => new CompositeAbility([spawn]),
  DamageAndClearEffectsCustomAbility: () => new CompositeAbility([damage, clearEffects]),
  // The health gained comes from a fresh auto-attack of the caster, not from the damage step: a
  // hit of 1000 by a hero with attack 5 heals 5.
  DamageAndHealCustomAbility: () => new CompositeAbility([damage, stealHealth]),
  // A pool smaller than the drain is left whole, not emptied.
  DamageAndLoseRageCustomAbility: () => new CompositeAbility([damage, rageLose]),
  // The caster's own death is listed last, after what it does to others.
  DamageAndEffectWithSuicideCustomAbility: () => new CompositeAbility([damage, effects, suicide]),
  // Not a plain list of steps, because the blow to the target depends on the caster surviving its
  // own.
  DamageSelfDamageTargetCustomAbility: () => new DamageSelfDamageTargetCustomAbility(),
  // Has its own class as well: here the death is told before the damage to the target.
  SuicideAbility: () => new SuicideAbility(),
} satisfies ClassTable<MakeAbility>;
