// One fighter: its attributes and health, what it can do, whom it may strike, how it takes a hit.
// Bosses replace single operations (how it dies, what its commands are called, whom it strikes).

import type { Balance } from "../model/balance";
import { StatsDatabase } from "../model/databases/stats_database";
import { PlayerHero } from "../model/player/player_hero";
import { Attribute, type AttributeMap } from "../model/units/attribute";
import { HeroProxy } from "../model/units/hero_proxy";
import type { Mob } from "../model/units/mob";
import { MobState } from "../model/units/mob_state";
import type { SkillDescription } from "../model/units/skill_description";
import type { Calculator } from "./calculator";
import type { CommandArguments, CommandsQueue } from "./commands_queue";
import type { Ability } from "./composite/ability";
import { FightObject } from "./fight_object";
import type { Hit } from "./hit";
import type { Party } from "./party";
import { PopupText } from "./popup_text";
import { ATBEventAbility } from "./scale/atb_event_ability";
import { ATBEventAttack } from "./scale/atb_event_attack";
import type { ATBScale } from "./scale/atb_scale";
import type { TeamMember } from "./team_member";

/** The player's slot adds up the steps of the line: it may be ready so much earlier. */
const ROUNDING_SECONDS = 1e-6;

/** Whether `attacker` may strike `candidate` with an auto-attack. */
export type AttackFilter = (calc: Calculator, attacker: Unit, candidate: Unit) => boolean;

export class Unit extends FightObject {
  teamMember!: TeamMember;
  /** The unit's own copies: what a fight does to them ends with it. */
  attributes!: AttributeMap;
  /** Whole after any damage, but may hold a fraction after healing. */
  health = 0;
  readonly abilities: Ability[] = [];
  /** In the member's order; a missing entry keeps its place, because only the first one counts. */
  readonly skills: (SkillDescription | undefined)[] = [];
  primaryAbilityId: string | undefined;
  weaponType: string | undefined;
  levelId = 0;
  /** Hero or mob id, not the variant of a hero. */
  characterId = "";
  state!: PlayerHero | MobState;
  heroProxy: HeroProxy | undefined;
  mob: Mob | undefined;
  /** Set exactly while the unit stands in a slot of that party. */
  party: Party | undefined;
  /** Who has switched them off: they are on again once all have let go. */
  private readonly attacksOffFor = new Set<object>();
  private readonly abilitiesOffFor = new Set<object>();
  readonly attackTargetSelectionFilters = new Map<string, AttackFilter>();
  /** Taken off every ability damage that this unit deals. */
  abilityDamageDebuff = 0;
  /** Where on the active-time line the unit last queued an ability; 0 for never. An enemy's cooldown runs from it. */
  abilityUsedPosition = 0;
  /** From there on the player may order the next ability: his cooldown runs from the cast. */
  nextOrderPosition = 0;

  constructor(objectId: string, member: TeamMember, balance: Balance) {
    super(objectId);
    this.setState(member, balance);
  }

  /** Former abilities and skills stay behind the new ones: lookups take the first match. */
  setState(member: TeamMember, balance: Balance): void {
    if (!member.attributes) {
      throw new Error(`"${member.id}" has no stats for level ${member.levelId}`);
    }
    this.teamMember = member;
    this.attributes = copyAttributes(member.attributes);
    this.primaryAbilityId = member.primaryAbilityId;
    this.weaponType = member.weaponType;
    this.levelId = member.levelId;
    this.characterId = member.id;
    for (const id of member.abilitiesIds ?? []) {
      const ability = balance.abilities.getAbility(id);
      if (ability) this.abilities.push(ability);
    }
    if (member.isMob) {
      this.state = new MobState(member.id, member.levelId, member.power);
      this.mob = balance.mobs.getMob(member.id);
      this.heroProxy = undefined;
    } else {
      this.state = new PlayerHero(member.id, member.levelId);
      this.state.setPower(member.power);
      this.heroProxy = new HeroProxy(balance.heroes, this.state);
      this.mob = undefined;
    }
    for (const id of member.skillsIds ?? []) {
      this.skills.push(balance.skills.getSkill(id, 1));
    }
    this.health = this.getMaxHealth();
  }

  replaceUnit(member: TeamMember, balance: Balance): void {
    this.setState(member, balance);
  }

  /** Hero or mob id; the object id is `objectId`. */
  getId(): string {
    return this.characterId;
  }

  isMob(): boolean {
    return this.state.isMob();
  }

  /** The current value of a stat, 0 for a stat that the unit lacks. */
  getStat(statId: string): number {
    return this.attributes.get(statId)?.eval() ?? 0;
  }

  /** Only `Party` calls the two. */
  addedToParty(party: Party): void {
    this.party = party;
  }

  removedFromParty(): void {
    this.party = undefined;
  }

  isDead(): boolean {
    return this.health === 0;
  }

  isInParty(): boolean {
    return this.party !== undefined;
  }

  /** -1 without a party. */
  getPartyId(): number {
    return this.party?.id ?? -1;
  }

  /** Switches attacks and abilities at once, for the one who asks; the fight's script needs no name. */
  setActive(flag: boolean, by: object = this): void {
    this.setAttackingActive(flag, by);
    this.setAbilitiesActive(flag, by);
  }

  addToScale(scale: ATBScale, position: number): void {
    scale.addEvent(new ATBEventAttack(this, position));
  }

  getMaxHealth(): number {
    return this.getStat(StatsDatabase.StatHealth);
  }

  getNormalizedHealth(): number {
    return this.health / this.getMaxHealth();
  }

  /** Carries health over from an earlier fight, unrounded. */
  setHealth(normalizedValue: number): void {
    this.health = this.getMaxHealth() * normalizedValue;
  }

  // Abilities

  /** Queues the ability, the primary one when no id is given. */
  useAbility(calc: Calculator, targets: Unit[], position: number, id?: string): void {
    const ability = this.getAbilityById(id || this.primaryAbilityId);
    if (!ability) {
      calc.trace?.(`Unit failed to find ability with id=${id}.`);
      return;
    }
    calc.scale.addEvent(new ATBEventAbility(this, ability.id, targets, position));
    this.abilityUsedPosition = position;
    calc.cmd.push(this.objectId, "add_pending_ability", { icon_id: ability.iconResourceId });
  }

  getAbilityById(id: string | undefined): Ability | undefined {
    return this.abilities.find((ability) => ability.id === id);
  }

  getPrimaryAbility(): Ability | undefined {
    return this.getAbilityById(this.primaryAbilityId);
  }

  clearPrimaryAbility(): void {
    this.primaryAbilityId = undefined;
  }

  isAbilityReady(position: number): boolean {
    const ability = this.getPrimaryAbility();
    if (!ability) return false;
    return (
      this.abilityUsedPosition === 0 || position - this.abilityUsedPosition > ability.chargeTime
    );
  }

  isEnoughRage(partyRage: number): boolean {
    const ability = this.getPrimaryAbility();
    return ability !== undefined && partyRage >= ability.rage;
  }

  get isAbilitiesActive(): boolean {
    return this.abilitiesOffFor.size === 0;
  }

  setAbilitiesActive(flag: boolean, by: object = this): void {
    if (flag) this.abilitiesOffFor.delete(by);
    else this.abilitiesOffFor.add(by);
  }

  getIsAbilitiesActive(): boolean {
    return this.isAbilitiesActive;
  }

  /** Nothing disables its abilities. */
  canCast(calc: Calculator): boolean {
    return (
      this.isAbilitiesActive && calc.effectsManager.listEffectsOn(this, "eff_silence").length === 0
    );
  }

  /** Whether an ability that the player orders now counts. It may be that of a hero who has just fallen in this slot. */
  takesOrder(calc: Calculator, id?: string): boolean {
    const { scale, finished } = calc;
    const isOwn = this.getAbilityById(id || this.primaryAbilityId) !== undefined;
    const isCasting = scale.hasEvent(
      (event) => event.owner === this && event instanceof ATBEventAbility,
    );
    const hasCooledDown = scale.get_position() > this.nextOrderPosition - ROUNDING_SECONDS;
    return !finished && isOwn && !isCasting && hasCooledDown && this.canCast(calc);
  }

  setAbilityDamageDebuff(value: number): void {
    this.abilityDamageDebuff = value;
  }

  getAbilityDamageDebuff(): number {
    return this.abilityDamageDebuff;
  }

  // Auto-attacks

  get isAttackingActive(): boolean {
    return this.attacksOffFor.size === 0;
  }

  setAttackingActive(flag: boolean, by: object = this): void {
    if (flag) this.attacksOffFor.delete(by);
    else this.attacksOffFor.add(by);
  }

  getIsAttackingActive(): boolean {
    return this.isAttackingActive;
  }

  /** A second filter under the same key replaces the first. */
  addAttackFilter(filter: AttackFilter, key: string): void {
    this.attackTargetSelectionFilters.set(key, filter);
  }

  /** A draw weighted by priority; the lists are slots and may hold empty ones. */
  selectAttackTarget(
    calc: Calculator,
    targets: readonly (Unit | undefined)[],
    limitTargetsTo?: readonly (Unit | undefined)[],
  ): Unit | undefined {
    const scope = limitTargetsTo?.length ? limitTargetsTo : targets;
    const candidates = this.applySelectionFilter(calc, this.attackTargetSelectionFilters, scope);
    const weights = candidates.map((unit) => Math.floor(unit?.getStat("priority") ?? 0));
    const sum = weights.reduce((total, weight) => total + weight, 0);
    if (sum <= 0) return candidates[Math.floor(calc.random() * candidates.length)];
    let left = Math.floor(calc.random() * sum);
    for (const [index, unit] of candidates.entries()) {
      left -= weights[index]!;
      if (unit && left < 0) return unit;
    }
    return undefined;
  }

  /** Empty slots stay; a unit stays when every filter allows it. */
  applySelectionFilter(
    calc: Calculator,
    filters: ReadonlyMap<string, AttackFilter>,
    scope: readonly (Unit | undefined)[],
  ): readonly (Unit | undefined)[] {
    if (filters.size === 0) return scope;
    const rules = [...filters.values()];
    return scope.filter((unit) => !unit || rules.every((allows) => allows(calc, this, unit)));
  }

  // Taking hits

  onDamageReceived(calc: Calculator, hit: Hit): void {
    if (this.isDead()) return;
    const damage = calc.onDamageReceived(this, hit.attacker, hit.damage, hit.ability);
    const { damageType, dodged } = hit;
    const weaponType = hit.weaponType ?? "default";
    if (damage > 0 || dodged) {
      this.sendCommandAboutDamageText(calc, Math.floor(damage), hit);
    }
    if (damage > 0) {
      this.health = Math.floor(Math.max(this.health - damage, 0));
      calc.trace?.(`-> ${this} received damage=${damage} type=${damageType}`);
      this.earnIncomeRage(calc, damage);
    }
    if (this.health <= 0 && this.party) {
      calc.logger?.log(`[${calc.scale.get_position()}] ${this} is dead`);
      this.handleDeath(calc, hit.attacker, {
        damage,
        type: damageType,
        weapon_type: weaponType,
        critical: hit.critical,
        ability: hit.ability ? 1 : 0,
      });
    } else {
      const health_value = this.getNormalizedHealth();
      this.sendCommandAboutDamageReceived(calc.cmd, {
        weapon_type: weaponType,
        health_value,
        dodged,
      });
    }
  }

  /** What a hit on the unit brings its party, also when a shield takes the hit. */
  earnIncomeRage(calc: Calculator, damage: number): void {
    if (!this.party) return;
    this.party.addRage(calc.rageCalculator.calculateIncomeRage(this, damage));
    calc.sendRage(this.party);
  }

  handleDeath(
    calc: Calculator,
    attacker: Unit | undefined,
    args: CommandArguments["on_death"],
  ): void {
    this.sendCommandAboutDeath(calc.cmd, args);
    calc.statistics.handleUnitDeath(attacker, this);
    calc.onUnitDeath(this);
  }

  // What the unit tells of itself; bosses of several parts rename these commands

  sendCommandAboutDeath(cmd: CommandsQueue, args: CommandArguments["on_death"]): void {
    cmd.push(this.objectId, "on_death", args);
  }

  sendCommandAboutDamageReceived(
    cmd: CommandsQueue,
    args: CommandArguments["on_damage_received"],
  ): void {
    cmd.push(this.objectId, "on_damage_received", args);
  }

  sendCommandAboutDamageText(calc: Calculator, damage: number, hit: Hit): void {
    PopupText.show(calc.cmd, this.objectId, PopupText.makeData(damage, hit, calc.random));
  }

  sendCommandAboutAttack(cmd: CommandsQueue, args: CommandArguments["attack"]): void {
    cmd.push(this.objectId, "attack", args);
  }

  sendCommandAboutRefreshStatusBar(cmd: CommandsQueue): void {
    cmd.push(this.objectId, "refresh_health_bar", { value: this.getNormalizedHealth() });
  }

  /** The log's text: id, slot counted from 1, health. */
  override toString(): string {
    const id = this.heroProxy?.get_hero()?.id ?? this.characterId;
    const place = this.party ? `p=${this.party.findUnitPosition(this) + 1}` : "";
    return `${id} [${place} h=${this.health}]`;
  }
}

function copyAttributes(source: AttributeMap): AttributeMap {
  const copies: AttributeMap = new Map();
  for (const [statId, attribute] of source) {
    const copy = new Attribute(attribute.getBaseValue());
    for (const list of attribute.modifiers.values()) {
      for (const modifier of list) copy.addModifier(modifier);
    }
    copies.set(statId, copy);
  }
  for (const { uid, value } of StatsDatabase.getAll()) {
    if (!copies.has(uid)) copies.set(uid, new Attribute(value));
  }
  return copies;
}
