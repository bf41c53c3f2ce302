// Lets a test state a fight in two literals. Everything that the case is not about has a quiet
// default: nobody attacks on its own, every draw is 0.5, so nothing is critical and damage is plain.
import type { EffectDescription } from "../../balance/effect_description";
import type { EffectId } from "../../balance/effects";
import { EffectsCreation } from "../../balance/effects_creation";
import { Utils } from "../../formula/utils";
import { Balance } from "../../model/balance";
import { BalanceValues } from "../../model/balance_values";
import {
  type AbilityTrigger,
  AreaAttackType,
  type DamageType,
  Target,
  type UnitSpecies,
} from "../../model/enums";
import type { ConsumableDescription } from "../../model/items/consumable_description";
import { Team } from "../../model/player/team";
import type { PropertyValue } from "../../model/property_map";
import { AbilityDescription } from "../../model/units/ability_description";
import type { AbilityVisualConfiguration } from "../../model/units/ability_visual_configuration";
import { Attribute } from "../../model/units/attribute";
import { CharacterLevel } from "../../model/units/character_level";
import type { HeroLevelValues } from "../../model/units/hero_level_values";
import { Mob } from "../../model/units/mob";
import type { SkillDescription } from "../../model/units/skill_description";
import { StatisticsCollector } from "../../statistics/statistics_collector";
import { AttackAction } from "../attack_action";
import { Calculator } from "../calculator";
import { FIGHT_CLASSES } from "../calculator/calculator_factory";
import { FightAI } from "../calculator/generic/fight_ai";
import { VictoryCondition } from "../calculator/generic/victory_condition";
import type { IFightAI } from "../calculator/i_fight_ai";
import type { IVictoryCondition } from "../calculator/i_victory_condition";
import type { AnyCommand, CommandName } from "../commands_queue";
import { Ability } from "../composite/ability";
import { EnqueueEffectAction } from "../enqueue_effect_action";
import { abilityHit } from "../hit";
import { TeamMember } from "../team_member";
import type { Unit } from "../unit";

/**
 * What is left out is filled in by makeAbility(): no cost, no cooldown, Target.EnemyHero, all
 * targets at once and the class DamageAbility.
 */
export interface AbilityLiteral {
  id?: string;
  class?: string;
  rage?: number;
  cooldown?: number;
  target?: Target;
  area?: AreaAttackType;
  damageType?: DamageType;
  damage?: string;
  effects?: EffectDescription[];
  properties?: { readonly [key: string]: PropertyValue };
  visuals?: Partial<AbilityVisualConfiguration>;
  trigger?: AbilityTrigger;
  triggerProperties?: { readonly [key: string]: PropertyValue };
}

/**
 * One literal feeds two places: the team member that fights and a mob record in the balance. Both
 * take their stats and ability ids from the same helpers, so they agree.
 */
export interface FighterLiteral {
  /** Hero or mob id. */
  id?: string;
  /** By stat id; a stat not given has its usual default. */
  stats?: { readonly [statId: string]: number | undefined };
  /** 100 when not given. */
  health?: number;
  level?: number;
  power?: number;
  /**
   * Goes into the mob record only, not into the team member.
   */
  species?: UnitSpecies;
  weaponType?: string;
  /** The first is the primary one. */
  abilities?: readonly AbilityLiteral[];
  /**
   * SkillsManager starts only the first one when the unit appears.
   */
  skills?: readonly SkillDescription[];
  /** Attacks on its own. */
  attacks?: boolean;
}

/**
 * A side that is not given has one default fighter; an empty list really leaves it empty.
 */
export interface FightLiteral {
  heroes?: readonly FighterLiteral[];
  enemies?: readonly FighterLiteral[];
  /** Other mobs that the fight may bring in. */
  mobs?: readonly FighterLiteral[];
  /**
   * The descriptions that the ids in the slots below are looked up in.
   */
  consumables?: readonly ConsumableDescription[];
  /** Consumable ids by slot. */
  heroSlots?: readonly string[];
  enemySlots?: readonly string[];
  fightAI?: IFightAI;
  victoryCondition?: IVictoryCondition;
  /** The first draws; every later one is 0.5. */
  draws?: readonly number[];
  /**
   * Takes the place of the draws altogether, which then stay unread.
   */
  random?: () => number;
}

/**
 * Builds teams and balance from the literal, starts a calculator on them and then offers ways to
 * act on the fight directly. Nothing moves until run(), settle() or a helper that settles is
 * called.
 */
export class TestFight {
  readonly calc: Calculator;
  readonly statistics = new StatisticsCollector();
  readonly heroes: Unit[];
  readonly enemies: Unit[];
  /** What the fight drew so far may be followed by more. */
  readonly draws: number[];

  constructor(literal: FightLiteral) {
    // Copied because each draw is shifted off the list; the literal stays as it was, and a test
    // can push more draws later.
    this.draws = [...(literal.draws ?? [])];
    this.calc = new Calculator({
      fightAI: literal.fightAI ?? new FightAI(),
      victoryCondition: literal.victoryCondition ?? new VictoryCondition(),
      random: literal.random ?? (() => this.draws.shift() ?? 0.5),
      classes: FIGHT_CLASSES,
    });
    // The default id stands before the spread, so an id in the literal wins.
    const heroes = (literal.heroes ?? [{}]).map((fighter) => ({ id: "hero", ...fighter }));
    const enemies = (literal.enemies ?? [{}]).map((fighter) => ({ id: "mob", ...fighter }));
    const left = makeTeam(heroes, false, literal.heroSlots);
    const right = makeTeam(enemies, true, literal.enemySlots);
    // The extra mobs are in the balance but in neither team, so the fight can look them up without
    // their standing on the field.
    const balance = makeBalance(literal, [...heroes, ...enemies, ...(literal.mobs ?? [])]);
    this.calc.init(balance, this.statistics, undefined, left, right);
    // The fight AI's own arrays, not copies, read only after init() has been given the teams.
    this.heroes = this.calc.fightAI.unitsLeft;
    this.enemies = this.calc.fightAI.unitsRight;
    this.calmDown(this.heroes, heroes);
    this.calmDown(this.enemies, enemies);
  }

  /**
   * Units and literals are matched by index, so the fight must keep the order of the teams. Only a
   * literal with `attacks` leaves its unit active.
   */
  private calmDown(units: readonly Unit[], fighters: readonly FighterLiteral[]): void {
    units.forEach((unit, index) => {
      if (!fighters[index]?.attacks) unit.setAttackingActive(false);
    });
  }

  /**
   * The first of the side; on an empty side it is undefined in spite of the type.
   */
  get hero(): Unit {
    return this.heroes[0]!;
  }

  get enemy(): Unit {
    return this.enemies[0]!;
  }

  /** Takes the commands out; names, targets and plain arguments. */
  commands(...names: CommandName[]): AnyCommand[] {
    const taken: AnyCommand[] = [];
    for (let next = this.calc.cmd.pop(); next; next = this.calc.cmd.pop()) taken.push(next);
    // The queue has been emptied by now, so commands that were not asked for are gone as well.
    return names.length > 0 ? taken.filter(({ name }) => names.includes(name)) : taken;
  }

  commandNames(): CommandName[] {
    return this.commands().map(({ name }) => name);
  }

  /** Steps until the line has moved by so many seconds. */
  run(seconds: number, dt = 0.05): void {
    const end = this.calc.scale.get_position() + seconds;
    // The tolerance absorbs rounding: twenty steps of 0.05 may add up to a hair less than 1, which
    // would otherwise cost one more step. A finished fight ends the loop early.
    while (!this.calc.finished && this.calc.scale.get_position() < end - 1e-9) this.calc.update(dt);
  }

  /** Steps in which the line need not move: what is due now happens. */
  settle(steps = 20): void {
    // The line yields at most one event a step, so events of the same moment need several. A chain
    // longer than 20 needs a higher count.
    for (let step = 0; step < steps; step++) this.calc.update(0);
  }

  strike(attacker: Unit, target: Unit): void {
    // Does not go through ActionAttack, so its check for a disabled attacker does not apply and
    // units that were calmed down can strike too.
    new AttackAction(attacker, target).execute(this.calc);
  }

  /** By anything but an auto-attack. */
  hurt(unit: Unit, damage: number, attacker?: Unit): void {
    // Lands at once, without an event on the line; the attacker may be left out.
    unit.onDamageReceived(this.calc, abilityHit(attacker, "Fire", damage));
  }

  kill(unit: Unit): void {
    // Far above the default 100 health, and dealt as ordinary damage, so death comes about as it
    // would from a blow.
    this.hurt(unit, 1e9);
  }

  /** Queues the ability, the primary one when no id is given, and lets it happen. */
  cast(caster: Unit, targets: Unit[], abilityId?: string): void {
    // Queued at the present position, so settling reaches it without time passing. The party must
    // already hold the rage, or the ability is rejected.
    caster.useAbility(this.calc, targets, this.calc.scale.get_position(), abilityId);
    this.settle();
  }

  /** Puts an effect of the catalogue on a unit; `variables` are those of the casting ability. */
  afflict(
    target: Unit,
    effectId: EffectId,
    variables: { readonly [name: string]: number | string | undefined } = {},
    caster = target,
  ): void {
    const effect = EffectsCreation.getEffect(effectId);
    const context = Utils.convert(new Map(Object.entries(variables)));
    // This only queues the effect; settling is what puts it on the target before the test goes on.
    new EnqueueEffectAction(caster, effect, [target], context).execute(this.calc);
    this.settle();
  }
}

export function fightOf(literal: FightLiteral): TestFight {
  return new TestFight(literal);
}

function makeTeam(
  fighters: readonly FighterLiteral[],
  isMob: boolean,
  slots: readonly string[] = [],
): Team {
  const team = new Team();
  for (const fighter of fighters) team.add(makeMember(fighter, isMob));
  // Each id fills the slot of its own index with a stock of one.
  slots.forEach((id, index) => {
    team.setConsumablesToSlot(id, 1, index);
  });
  return team;
}

/**
 * Sets the fields by hand instead of using the factories of TeamMember, so the stats are exactly
 * those of the literal, with no calculation from items or synergies.
 */
function makeMember(fighter: FighterLiteral, isMob: boolean): TeamMember {
  const attributes = new Map([...statsOf(fighter)].map(([id, base]) => [id, new Attribute(base)]));
  const member = new TeamMember(fighter.id ?? "", isMob, attributes);
  member.levelId = fighter.level ?? 1;
  member.power = fighter.power ?? 0;
  member.weaponType = fighter.weaponType;
  member.abilitiesIds = abilityIds(fighter);
  member.primaryAbilityId = member.abilitiesIds[0];
  // The member carries only the uids; makeBalance() supplies the descriptions under the same ones.
  member.skillsIds = (fighter.skills ?? []).map(({ uid }) => uid);
  return member;
}

function statsOf({ health = 100, stats = {} }: FighterLiteral): Map<string, number> {
  // Later keys win, so `stats` can override both health and the critical of 0. A stat given as
  // undefined is dropped by the next line: { critical: undefined } leaves the unit without that
  // attribute.
  const given = Object.entries({ health, critical: 0, ...stats });
  return new Map(given.flatMap(([id, value]) => (value === undefined ? [] : [[id, value]])));
}

/**
 * The second unnamed ability of "mob" becomes "abl_mob_1". Member, mob record and provider all use
 * these ids, so they must be formed in this one place.
 */
function abilityIds({ id, abilities = [] }: FighterLiteral): string[] {
  return abilities.map((ability, index) => ability.id ?? `abl_${id}_${index}`);
}

function makeBalance(literal: FightLiteral, fighters: readonly FighterLiteral[]): Balance {
  const abilities = new Map<string, AbilityDescription>();
  const skills = new Map<string, SkillDescription>();
  const mobs = new Map<string, Mob>();
  // Heroes are entered as mobs too. The maps are keyed by id, so of two fighters with the same id
  // the later record replaces the earlier, as do its unnamed abilities; give ids where they
  // differ.
  for (const fighter of fighters) {
    const ids = abilityIds(fighter);
    fighter.abilities?.forEach((ability, index) => {
      abilities.set(ids[index]!, makeAbility(ids[index]!, ability));
    });
    for (const skill of fighter.skills ?? []) skills.set(skill.uid, skill);
    mobs.set(fighter.id ?? "", makeMob(fighter, ids));
  }
  const consumables = new Map(literal.consumables?.map((record) => [record.id, record]));
  const balance = new Balance();
  balance.setAbilitiesProvider({
    getAbility: (id) => {
      const description = abilities.get(id);
      // Each request makes a new Ability, so units do not share one, though they share the
      // description.
      return description && new Ability(description);
    },
    getAbilityDescription: (id) => abilities.get(id),
  });
  balance.setSkillsProvider({ getSkill: (id) => skills.get(id) });
  balance.setMobsProvider({ getMob: (id) => mobs.get(id) });
  // The heroes arrive as finished team members, so none is looked up; TeamMember.fromPlayerHero()
  // would throw with this balance.
  balance.setHeroesProvider({ getHero: () => undefined });
  balance.setConsumablesProvider({ getConsumable: (id) => consumables.get(id) });
  balance.setBalanceValues(new BalanceValues());
  // Behind the cast there is only this one method; a test whose fight asks for another has to add
  // it here.
  balance.setHeroLevelValues({ getAbilityPower: () => 100 } as unknown as HeroLevelValues);
  return balance;
}

function makeMob(fighter: FighterLiteral, ids: string[]): Mob {
  const mob = new Mob(fighter.id ?? "");
  if (fighter.species) mob.species = fighter.species;
  // The mob has this single level, with the same stats as the team member; a request for another
  // level finds none here.
  mob.setLevel(new CharacterLevel(fighter.level ?? 1, statsOf(fighter)));
  mob.abilitiesIds = ids;
  mob.primaryAbilityId = ids[0] ?? null;
  mob.animationSetId = `heroes/AnimationController_${fighter.id}.json`;
  return mob;
}

function makeAbility(id: string, literal: AbilityLiteral): AbilityDescription {
  const description = AbilityDescription.create(
    id,
    `icon_${id}`,
    literal.cooldown ?? 0,
    literal.rage ?? 0,
    literal.target ?? Target.EnemyHero,
    literal.damageType,
    literal.area ?? AreaAttackType.AtOnce,
  );
  // The name is looked up among the calculator's ability classes only when the ability is used, so
  // a wrong one shows up then and not here.
  description.setAbilityClassName(literal.class ?? "DamageAbility");
  if (literal.damage !== undefined) description.setDamageFormula(literal.damage);
  if (literal.effects) description.setEffects(literal.effects);
  description.setProperties(new Map(Object.entries(literal.properties ?? {})));
  // Laid over the visuals that the description already has, so a test names only what it cares
  // about; with none given, nothing changes.
  Object.assign(description.visuals, literal.visuals);
  if (literal.trigger) description.setTrigger(literal.trigger);
  if (literal.triggerProperties) {
    description.setTriggerProperties(new Map(Object.entries(literal.triggerProperties)));
  }
  return description;
}
