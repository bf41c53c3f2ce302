// The static record of one status effect: who carries it out, whom it lands on and its parameters.
import { EffectRecastBehavior, type EffectTarget } from "../model/enums";
import { PropertyMap } from "../model/property_map";

/** Complete once built and then shared by every ability that lists it: never changed in a fight. */
export class EffectDescription {
  id = "";
  /** Class of the effect, or of the fight behaviour when no effect class has that name. */
  name = "";
  target: EffectTarget | undefined;
  recast: EffectRecastBehavior = EffectRecastBehavior.Disallow;
  readonly properties = new PropertyMap();
  removeOnCasterDeath = true;
}
