// A queued ability whose moment has come: who is left to aim at, who pays, what is announced.
import { AreaAttackType } from "../../model/enums";
import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import type { IAbility } from "../composite/i_ability";
import { classNamed, type MakeAbility } from "../fight_classes";
import { PartyLeft, PartyRight, PlayerObjectID } from "../fight_constants";
import type { Party } from "../party";
import { convertAbilityTargets, convertAbilityVisuals } from "../player_utils";
import type { Unit } from "../unit";
import type { IEventAction } from "./i_event_action";

/**
 * Caster, ability id and targets are fixed at queueing, but everything else is judged in run(),
 * since units may have fallen, been stunned or spent the rage in between. The order there is to
 * check, pay, start the cooldown, announce and only then act.
 */
export class ActionUseAbility implements IEventAction {
  constructor(
    private readonly caster: Unit,
    private readonly abilityId: string,
    private readonly targets: readonly Unit[],
  ) {}

  run(calc: Calculator): void {
    const { caster, abilityId } = this;
    const ability = caster.getAbilityById(abilityId);
    if (!ability) return;
    const { party } = caster;
    if (!party) {
      const text = `Attempted to use ability ${abilityId}, but caster ${caster} is already dead`;
      calc.trace?.(text);
      return;
    }
    const targets = this.targets.filter((unit) => unit.isInParty());
    // The first half catches a list that was empty from the start, where comparing lengths (0 < 0)
    // would find nothing lost.
    const hasLostTargets = targets.length === 0 || targets.length < this.targets.length;
    if (hasLostTargets) calc.trace?.(`Attempted to use ability ${abilityId} on dead targets`);
    // A stun may have come before it. A silence costs others than the player their rage.
    const isHindered =
      party.id === PartyLeft ? !caster.canCast(calc) : !caster.getIsAbilitiesActive();
    // removeRage() must stand last: && reaches it only when there is a target and the caster can
    // act, so a refused ability costs nothing. Too little rage refuses the ability as well.
    const isUsed = targets.length > 0 && !isHindered && party.removeRage(ability.rage);
    // A partial loss is reported although the ability goes ahead: with one of three targets left,
    // a rejection and a use are both sent.
    if (hasLostTargets || !isUsed) calc.cmd.push(caster.objectId, "on_ability_rejected");
    if (!isUsed) return;
    // Set only after the checks, so a rejected order starts no cooldown. Used at 1 with a charge
    // time of 5, the next order counts from 6.
    caster.nextOrderPosition = calc.scale.get_position() + ability.chargeTime;
    this.announce(calc, ability, party);
    const make = classNamed(calc.classes.abilities, ability.abilityClassName, "ability");
    if (ability.areaAttackType === AreaAttackType.OneByOne) {
      this.useOneByOne(calc, ability, make, targets);
    } else {
      this.use(calc, ability, make(), targets, false);
    }
    calc.logger?.log(`Ability ${abilityId} # ${ability.abilityClassName} used`);
  }

  /** Ends with the caster, who may fall to its own blows, and passes over units that fell meanwhile. */
  private useOneByOne(
    calc: Calculator,
    ability: Ability,
    make: MakeAbility,
    targets: readonly Unit[],
  ): void {
    for (const [index, target] of targets.entries()) {
      if (!this.caster.isInParty()) return;
      // Each target gets its own call of make() and its own use_ability command; from the second
      // on the name is hidden.
      if (target.isInParty()) this.use(calc, ability, make(), [target], index > 0);
    }
  }

  private announce(calc: Calculator, ability: Ability, party: Party): void {
    // Comes after the payment in run() and before on_ability_used, an order that the tests expect.
    calc.sendRage(party);
    calc.cmd.push(PlayerObjectID, "on_ability_used", {
      ability_id: ability.id,
      is_enemy_party: party.id === PartyRight ? "true" : "false",
      attacker_id: this.caster.objectId,
      cooldown: ability.chargeTime,
    });
  }

  private use(
    calc: Calculator,
    ability: Ability,
    performer: IAbility,
    targets: Unit[],
    isNameHidden: boolean,
  ): void {
    const { caster } = this;
    // Command and wait are queued before the performer acts, so whatever it pushes follows them.
    // Spreading false adds no key, so hide_ability_name is either true or absent.
    calc.cmd.push(caster.objectId, "use_ability", {
      ability_id: ability.id,
      ...(isNameHidden && { hide_ability_name: true }),
      targets: convertAbilityTargets(targets),
      visuals: convertAbilityVisuals(ability.visuals),
    });
    calc.cmd.wait(caster.objectId, "ability_used");
    performer.use(ability, caster, targets, calc);
  }
}
