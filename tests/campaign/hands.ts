// Two ways to sit through a fight.
import { chooseAbilityId, chooseAbilityTargets } from "#game_core/fight/ability_choice";
import { Calculator } from "#game_core/fight/calculator";
import type { Ability } from "#game_core/fight/composite/ability";
import type { Unit } from "#game_core/fight/unit";
import { Target } from "#game_core/model/enums";
import { aimAt } from "../fight/stand_in_player";

export type Hand = (calc: Calculator) => void;

/** Share of his health at which a hero is worth a rune. */
const DANGER = 0.3;

export const idleHand: Hand = () => {};

/** Spends rage on what hurts first, finishes off the weakest, and keeps runes for a hero in danger. */
export const goodHand: Hand = (calc) => {
  const cast = chooseCast(calc);
  if (cast) {
    aimAt(calc, cast.targets);
    calc.useAbility(Calculator.PartyLeft, cast.slot, cast.abilityId);
  }
  const rune = chooseRune(calc);
  if (rune) {
    aimAt(calc, rune.targets);
    calc.useConsumable(Calculator.PartyLeft, rune.slot, true);
  }
};

/** A slot of the heroes or of the runes, and whom it is meant for. */
export interface Move {
  slot: number;
  targets: Unit[];
}

const hurts = ({ target }: Pick<Ability, "target">) =>
  target === Target.EnemyHero || target === Target.EnemyParty;

export function chooseCast(calc: Calculator): (Move & { abilityId: string }) | undefined {
  const { left } = calc.field;
  const now = calc.scale.get_position();
  const charged = (left.getUnits() ?? []).filter(
    (hero) => hero.isAbilitiesActive && hero.getPrimaryAbility() && hero.isAbilityReady(now),
  );
  const attackers = charged.filter((hero) => hurts(hero.getPrimaryAbility()!));
  const hero = (attackers.length > 0 ? attackers : charged)
    .sort((one, other) => one.abilityUsedPosition - other.abilityUsedPosition)
    .find((unit) => unit.getPrimaryAbility()!.precondition?.check(calc, unit));
  const ability = hero?.getPrimaryAbility();
  if (!hero || !ability) return undefined;
  const targets =
    ability.target === Target.EnemyHero
      ? victims(calc.field.listEnemiesOf(hero))
      : chooseAbilityTargets(calc, hero, ability);
  if (targets.length === 0) return undefined;
  return { slot: left.findUnitPosition(hero), targets, abilityId: chooseAbilityId(calc, ability) };
}

/** The fight ends with these, whoever else stands or comes. */
const LEADERS = /^(cx_foremother.*|plagSolider_general.*|alien_quorVesh|df_grausel)$/;

function victims(enemies: Unit[]): Unit[] {
  const open = enemies.filter((unit) => LEADERS.test(unit.getId()) && !isOutOfReach(unit, enemies));
  return open.length > 0
    ? open
    : enemies.sort((one, other) => one.health - other.health).slice(0, 1);
}

/** While his turrets stand, Quor's shield lets nothing through. */
const isOutOfReach = (unit: Unit, enemies: readonly Unit[]) =>
  unit.getId() === "alien_quorVesh" &&
  enemies.some((other) => /^alien_robot(Turret|EnergyCell)$/.test(other.getId()));

export function chooseRune(calc: Calculator): Move | undefined {
  const { left, right } = calc.field;
  const heroes = left.getUnits() ?? [];
  const hurt = heroes.find((hero) => hero.getNormalizedHealth() < DANGER);
  const slot = hurt && left.consumables.find(({ isUsed, number }) => !isUsed && number > 0);
  if (!slot?.consumable) return undefined;
  const targeting = slot.consumable.getTargeting();
  if (targeting === Target.EnemyParty) return { slot: slot.index, targets: right.getUnits() ?? [] };
  return { slot: slot.index, targets: targeting === Target.AllyParty ? heroes : [hurt!] };
}
