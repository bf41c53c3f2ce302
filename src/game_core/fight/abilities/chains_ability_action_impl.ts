/*
 * Turns the ability's first effect into one runtime behaviour and hands it to the active-time line
 * as an add event now and, when a duration is given, a remove event later. An ability without
 * effects does nothing.
 */
import { Utils } from "../../formula/utils";
import type { IAbilityAction } from "../composite/i_ability_action";
import { classNamed } from "../fight_classes";
import type { Chains } from "../runtime/chains";
import { ATBEventAddEffect } from "../scale/atb_event_add_effect";
import { ATBEventRemoveEffect } from "../scale/atb_event_remove_effect";

/** One behaviour of the caster's binds all targets: the ability's first effect describes it. */
export class ChainsAbilityActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (caster, targets, ability, context, calc) => {
    calc.trace?.("-> performing action ChainsAbilityActionImpl: perform");
    const description = ability.effects?.[0];
    if (!description) return;
    const make = classNamed(calc.classes.behaviors, description.name, "behaviour");
    const chains = make(description, caster, context, calc.generateObjectId()) as Chains;
    // Units no longer in a party are dropped; the behaviour is queued even if nobody remains.
    chains.targets = targets.filter((target) => target.isInParty());
    const now = calc.scale.get_position();
    calc.scale.addEvent(new ATBEventAddEffect(chains, now));
    const duration = description.properties.get("duration");
    if (typeof duration !== "string") return;
    // At position 12 a duration that evaluates to 3 puts the removal at 15.
    const end = now + Utils.evaluate(duration, context);
    calc.scale.addEvent(new ATBEventRemoveEffect(chains, end));
  };
}
