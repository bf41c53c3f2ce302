// The static record of one status effect: who carries it out, whom it lands on and its parameters.
import { EffectRecastBehavior, type EffectTarget } from "../model/enums";
import { PropertyMap, type PropertyValue } from "../model/property_map";

type Properties = Map<string, PropertyValue>;

/** Complete once built and then shared by every ability that lists it: never changed in a fight. */
export class EffectDescription {
  id = "";
  /** Class of the effect, or of the fight behaviour when no effect class has that name. */
  name = "";
  target: EffectTarget | undefined;
  recast: EffectRecastBehavior = EffectRecastBehavior.Disallow;
  properties = new PropertyMap();
  removeOnCasterDeath = true;
  /** True for all, and read by nobody: the property of this name decides how many get the effect. */
  singleton = true;

  /** The map is wrapped, not copied. */
  static create(
    id: string,
    name: string,
    target: EffectTarget,
    properties: Properties,
    removeOnCasterDeath = false,
  ): EffectDescription {
    const wrapped = new PropertyMap(properties);
    return Object.assign(new EffectDescription(), {
      id,
      name,
      target,
      properties: wrapped,
      removeOnCasterDeath,
    });
  }

  static modifyAttribute(
    id: string,
    target: EffectTarget,
    properties: Properties,
  ): EffectDescription {
    return EffectDescription.create(id, "AttributeModifier", target, properties);
  }

  static damage(id: string, target: EffectTarget, properties: Properties): EffectDescription {
    return EffectDescription.create(id, "DamageOverTime", target, properties);
  }
}
