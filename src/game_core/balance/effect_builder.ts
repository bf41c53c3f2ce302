// Builds effect descriptions step by step: the catalogue's at start-up, private ones of boss fights.
// Formulas are texts over the variables of the cast ("n1", "ability_power * n2").
import { Dictionary } from "../fight/dictionary";
import type { EffectRecastBehavior, EffectTarget } from "../model/enums";
import { ModifierType } from "../model/units/modifier";
import { EffectDescription } from "./effect_description";
import type { EffectClassName } from "./effects";

/** How an effect shows: "icon_id", and "template" with "bone_id" and "particles_id". */
export type EffectVisuals = Readonly<Record<string, string>>;
export type EffectParams = Readonly<Record<string, string | number | boolean>>;

export class EffectBuilder {
  private constructor(private readonly effect: EffectDescription) {}

  /** Starts a description whose class the next call chooses. */
  static withName(id: string): EffectBuilder_Class {
    const effect = new EffectDescription();
    effect.id = id;
    return new EffectBuilder_Class(effect, new EffectBuilder(effect));
  }

  /** Starts a description of any effect class or fight behaviour; the next call names it. */
  static withClass(className: EffectClassName): EffectBuilder_Id {
    const effect = new EffectDescription();
    effect.name = className;
    return new EffectBuilder_Id(effect, new EffectBuilder(effect));
  }

  on(target: EffectTarget): this {
    this.effect.target = target;
    return this;
  }

  recast(rule: EffectRecastBehavior): this {
    this.effect.recast = rule;
    return this;
  }

  /** Seconds. Without it the effect has no scheduled end. */
  lastsFor(formula: string): this {
    return this.params({ duration: formula });
  }

  /** Says in a chain that the effect has no duration. */
  infinite(): this {
    return this;
  }

  /** The effect outlives its caster. */
  persistent(): this {
    this.effect.removeOnCasterDeath = false;
    return this;
  }

  /** True: only the first living target gets the effect. */
  singleton(flag: boolean): this {
    return this.params({ singleton: flag });
  }

  value(formula: string): this {
    return this.params({ value: formula });
  }

  ticks(formula: string): this {
    return this.params({ ticks: formula });
  }

  damageType(name: string): this {
    return this.params({ damage_type: name });
  }

  params(params: EffectParams): this {
    for (const [key, value] of Object.entries(params)) {
      this.effect.properties.put(key, value);
    }
    return this;
  }

  visuals(visuals: EffectVisuals): this {
    this.effect.properties.put("visuals", Dictionary.fromMap(new Map(Object.entries(visuals))));
    return this;
  }

  onRemove(): EffectBuilder_Ability {
    return new EffectBuilder_Ability(this);
  }

  build(): EffectDescription {
    return this.effect;
  }
}

/** Chooses the class of a named effect. */
export class EffectBuilder_Class {
  constructor(
    private readonly effect: EffectDescription,
    private readonly parent: EffectBuilder,
  ) {}

  /** Raises a stat by a fraction. */
  buffStat(statId: string): EffectBuilder {
    return this.modifies("AttributeModifier", ModifierType.Increase, statId);
  }

  /** Lowers a stat by a fraction. */
  debuffStat(statId: string): EffectBuilder {
    return this.modifies("AttributeModifier", ModifierType.Decrease, statId);
  }

  /** Adds to the base of a stat. */
  increaseStat(statId: string): EffectBuilder {
    return this.modifies("AttributeModifier", ModifierType.Flat, statId);
  }

  /** A raise that grows with the ability power of the unit. */
  apScalingBuff(statId: string): EffectBuilder {
    return this.modifies("ApScaling", ModifierType.Increase, statId);
  }

  apScalingDebuff(statId: string): EffectBuilder {
    return this.modifies("ApScaling", ModifierType.Decrease, statId);
  }

  damageOverTime(): EffectBuilder {
    return this.ofClass("DamageOverTime");
  }

  damageOverTimeNoRage(): EffectBuilder {
    return this.ofClass("DamageOverTimeNoRage");
  }

  private modifies(
    className: EffectClassName,
    modifierType: ModifierType,
    statId: string,
  ): EffectBuilder {
    return this.ofClass(className).params({ modifier_type: modifierType, attribute_id: statId });
  }

  private ofClass(className: EffectClassName): EffectBuilder {
    this.effect.name = className;
    return this.parent;
  }
}

/** Names an effect whose class is chosen. */
export class EffectBuilder_Id {
  constructor(
    private readonly effect: EffectDescription,
    private readonly parent: EffectBuilder,
  ) {}

  id(id: string): EffectBuilder {
    this.effect.id = id;
    return this.parent;
  }
}

/** Names the ability that the caster uses when the effect ends. */
export class EffectBuilder_Ability {
  constructor(private readonly parent: EffectBuilder) {}

  /** `abilityVariable`: property of the casting ability that holds the id. */
  aim(abilityVariable: string): EffectBuilder {
    return this.parent.params({
      run_ability_on_remove: abilityVariable,
      aim_anim_set_id: "anim_controller",
    });
  }
}
