import type { ClassTable, MakeEffect } from "../fight_classes";
import { AbilityDamageDebuff } from "./ability_damage_debuff";
import { AimTrigger } from "./aim_trigger";
import { ApScaling } from "./ap_scaling";
import { AttributeModifier } from "./attribute_modifier";
import { DamageOverTime } from "./damage_over_time";
import { DamageOverTimeNoRage } from "./damage_over_time_no_rage";
import { Effect } from "./effect";
import { PickTarget } from "./pick_target";
import { PriorityChange } from "./priority_change";
import { Silence } from "./silence";
import { Stun } from "./stun";

/** The effect classes by the names that the catalogue gives them. */
export const EFFECT_CLASSES = {
  AttributeModifier: () => new AttributeModifier(),
  ApScaling: () => new ApScaling(),
  AbilityDamageDebuff: () => new AbilityDamageDebuff(),
  DamageOverTime: () => new DamageOverTime(),
  DamageOverTimeNoRage: () => new DamageOverTimeNoRage(),
  Stun: () => new Stun(),
  Stasis: () => new Stun(),
  Silence: () => new Silence(),
  AimTrigger: () => new AimTrigger(),
  PickTarget: () => new PickTarget(),
  PriorityChange: () => new PriorityChange(),
  // A mark and nothing more: the choice of whom to attack looks for it.
  Focus: () => new Effect(),
} satisfies ClassTable<MakeEffect>;
