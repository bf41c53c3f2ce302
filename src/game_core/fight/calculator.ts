// One fight from the first entrance to victory or defeat. It owns the field, the active-time line,
// the command queue and the managers, and routes what happens to effects, behaviours and scripts.
// It has no clock: the fight scene calls `update` whenever the presentation has nothing left to play.
import type { Balance } from "../model/balance";
import { FightResult } from "../model/enums";
import type { Player } from "../model/player/player";
import type { Team } from "../model/player/team";
import { RageCalculator } from "../model/units/rage_calculator";
import { pick, type Random } from "../random";
import type { StatisticsCollector } from "../statistics/statistics_collector";
import { AbilitiesManager } from "./abilities_manager";
import type { IFightAI, UnitEntry } from "./calculator/i_fight_ai";
import type { IVictoryCondition } from "./calculator/i_victory_condition";
import { CommandsQueue, type TransferAnimation, type UnitPresentation } from "./commands_queue";
import { DamageCalculator } from "./damage_calculator";
import type { Dictionary } from "./dictionary";
import { addEffect, removeEffect } from "./effect_admission";
import type { Effect } from "./effects/effect";
import { EffectsManager } from "./effects/effects_manager";
import { EnemyTeamAI } from "./enemy_team_ai";
import type { FightClasses } from "./fight_classes";
import * as constants from "./fight_constants";
import { GameField } from "./game_field";
import type { ILogger } from "./i_logger";
import type { Party } from "./party";
import type { IFightBehavior } from "./runtime/i_fight_behavior";
import { ATBEventConsumable } from "./scale/atb_event_consumable";
import { ATBScale } from "./scale/atb_scale";
import { SkillsManager } from "./skills_manager";
import type { TeamMember } from "./team_member";
import type { Unit } from "./unit";
import { damageUnits, type HealthChange, healUnits, type MaybeUnits } from "./unit_health";

export interface FightSetup {
  fightAI: IFightAI;
  victoryCondition: IVictoryCondition;
  logger?: ILogger | undefined;
  random: Random;
  classes: FightClasses;
}

/** Where and when a unit comes in; see `UnitEntry` for the fields that both share. */
export interface Placement
  extends Pick<UnitEntry, "appearDelay" | "transferAnimation" | "attachFibbet"> {
  /** Position of its first auto-attack on the active-time line. */
  attackPosition: number;
}

export class Calculator {
  static readonly MaxRage = constants.MaxRage;
  static readonly PartyLeft = constants.PartyLeft;
  static readonly PartyRight = constants.PartyRight;
  static readonly MaxNumberOfConsumables = constants.MaxNumberOfConsumables;
  static readonly PlayerObjectID = constants.PlayerObjectID;
  static readonly FieldSize = constants.FieldSize;

  readonly fightAI: IFightAI;
  readonly victoryCondition: IVictoryCondition;
  readonly logger: ILogger | undefined;
  readonly random: Random;
  readonly classes: FightClasses;
  /** Receives lines that only serve diagnosis; costs nothing while nobody listens. */
  trace?: (text: string) => void;

  finished = false;
  /** Read by the presentation every frame. */
  readonly cmd = new CommandsQueue();
  readonly scale = new ATBScale();
  readonly field = new GameField(constants.FieldSize, constants.FieldSize);
  /** In a pass over it nobody is left out when others end, and those that begin are reached. */
  readonly behaviors = new Set<IFightBehavior>();
  readonly effectsManager = new EffectsManager(this);
  readonly skillsManager = new SkillsManager(this);
  readonly abilitiesManager = new AbilitiesManager(this);
  balance!: Balance;
  statistics!: StatisticsCollector;
  rageCalculator!: RageCalculator;
  enemyTeamAI: EnemyTeamAI | undefined;
  /** Of heroes who are alive but off the field, by slot: the result must not count them as fallen. */
  readonly absentHealth: (number | undefined)[] = [];

  private objectIdCounter = 1;
  private targets: Unit[] = [];

  /** Made by the calculator factory; every start of a fight takes a new one. */
  constructor(setup: FightSetup) {
    this.fightAI = setup.fightAI;
    this.victoryCondition = setup.victoryCondition;
    this.logger = setup.logger;
    this.random = setup.random;
    this.classes = setup.classes;
    this.field.left.setCalculator(this);
    this.field.right.setCalculator(this);
  }

  init(
    balance: Balance,
    statistics: StatisticsCollector,
    _player: Player | undefined,
    leftTeam: Team,
    rightTeam: Team,
  ): void {
    if (this.balance) throw new Error("A calculator runs one fight: ask the factory for a new one");
    this.balance = balance;
    this.statistics = statistics;
    this.rageCalculator = new RageCalculator(balance);
    DamageCalculator.setImplementation(undefined);
    this.fightAI.onSpawnLeftParty(this, leftTeam);
    this.fightAI.onSpawnRightParty(this, rightTeam);
    this.addConsumablesToParty(this.field.left, leftTeam);
    this.addConsumablesToParty(this.field.right, rightTeam);
    this.enemyTeamAI = new EnemyTeamAI(this);
  }

  /**
   * One step: at most one event of the active-time line happens. `dt` is frame time in seconds.
   * Returns how far the line moved: less than `dt` when it stopped at an event, more when it
   * skipped an idle gap, 0 once the fight is over.
   */
  update(dt: number): number {
    if (this.finished) return 0;
    const start = this.scale.get_position();
    for (const behavior of this.behaviors) behavior.onTick(this, dt);
    this.fightAI.onTick(this, dt);
    this.enemyTeamAI?.useAbility();
    this.enemyTeamAI?.useHealConsumable();
    this.enemyTeamAI?.update(dt);
    const event = this.scale.move(dt);
    if (event) {
      event.getAction().run(this);
      if (!event.process()) this.scale.removeEvent(event);
    }
    const result = this.victoryCondition.check(this);
    if (result === FightResult.Victory) this.victory();
    else if (result === FightResult.Defeat) this.defeat();
    return this.scale.get_position() - start;
  }

  victory(): void {
    this.finish("victory");
  }

  defeat(): void {
    this.finish("defeat");
  }

  private finish(result: "victory" | "defeat"): void {
    this.finished = true;
    DamageCalculator.setImplementation(undefined);
    const health = (slot: number) =>
      this.field.left.getUnit(slot)?.health ?? this.absentHealth[slot] ?? 0;
    this.cmd.push(constants.PlayerObjectID, result, {
      health_0: health(0),
      health_1: health(1),
      health_2: health(2),
    });
  }

  /** "1", "2", "3" and so on, never reused within a fight. */
  generateObjectId(): string {
    return `${this.objectIdCounter++}`;
  }

  // The player's choices and those of the enemy team's AI

  /** A new list: requests queued earlier keep the one they were given. */
  clearTargets(): void {
    this.targets = [];
  }

  addTarget(partyId: number, slot: number): void {
    const unit = this.field.getPartyForId(partyId)?.getUnit(slot);
    if (unit && !unit.isDead()) this.targets.push(unit);
  }

  addTargetUnit(unit: Unit): void {
    this.targets.push(unit);
  }

  /**
   * An empty id stands for the unit's primary ability. The player may order at any time and is told
   * when it does not count; the AI looks first.
   */
  useAbility(partyId: number, slot: number, abilityId: string): void {
    const unit = this.field.getPartyForId(partyId)?.getUnit(slot);
    if (!unit) return;
    if (partyId === constants.PartyLeft && !unit.takesOrder(this, abilityId)) {
      this.cmd.push(unit.objectId, "on_ability_rejected");
      return;
    }
    unit.useAbility(this, this.targets, this.scale.get_position(), abilityId);
  }

  /** Forced: at once, without waiting for the active-time line, which stands still after the end. */
  useConsumable(partyId: number, slot: number, isForced: boolean): void {
    const party = this.field.getPartyForId(partyId);
    const consumableSlot = party?.consumables[slot];
    if (!party || !consumableSlot) return;
    const position = this.scale.get_position();
    const event = new ATBEventConsumable(party, this.targets, consumableSlot, position);
    if (isForced || this.finished) event.getAction().run(this);
    else this.scale.addEvent(event);
  }

  getRandomUnit(partyId: number): Unit | undefined {
    return pick(this.field.getPartyForId(partyId)?.getUnits() ?? [], this.random);
  }

  getRandomUnitWithAbility(partyId: number): Unit | undefined {
    const units = this.field.getPartyForId(partyId)?.getUnits() ?? [];
    return pick(
      units.filter((unit) => unit.getPrimaryAbility() !== undefined),
      this.random,
    );
  }

  // Units on the field

  /** Asks the fight's AI: the unit is placed at once when the slot is free, else kept in reserve. */
  addUnitToFight(
    member: TeamMember,
    partyId: number,
    slot: number,
    entry: UnitEntry = {},
  ): Unit | undefined {
    return this.fightAI.addUnitToFight(this, member, partyId, slot, entry);
  }

  /** `state` goes with a unit that the presentation has not seen before. */
  bindUnit(
    party: Party,
    slot: number,
    unit: Unit,
    presentation: UnitPresentation = "UnitObject",
    state?: Dictionary,
  ): void {
    this.cmd.push(constants.PlayerObjectID, "bind_unit", {
      party_id: party.id,
      index: slot,
      object_id: unit.objectId,
      unit_id: unit.getId(),
      inheritor: presentation,
      ...(state && { state }),
    });
  }

  setUnit(party: Party, slot: number, unit: Unit, placement: Placement): void {
    this.field.setUnit(party.id, slot, unit);
    unit.addToScale(this.scale, placement.attackPosition);
    this.logger?.log(`Adding ${unit} to ${party} party`);
    this.handleUnitAppearence(party, slot, unit, placement);
  }

  /** Called by itself for a unit that is shown but stands outside the field. */
  handleUnitAppearence(
    party: Party,
    slot: number,
    unit: Unit,
    entry: Pick<UnitEntry, "appearDelay" | "transferAnimation" | "attachFibbet">,
  ): void {
    const object_id = unit.objectId;
    if (unit.isMob()) {
      this.cmd.push(constants.PlayerObjectID, "announce_mob", { object_id, mob_uid: unit.getId() });
      this.cmd.wait(object_id, "mob_announced");
    }
    this.cmd.push(constants.PlayerObjectID, "set_unit", {
      delay: entry.appearDelay ?? 0,
      party_id: party.id,
      index: slot,
      object_id,
      transfer_anim: entry.transferAnimation ?? "",
      attach_fibbet: entry.attachFibbet ? 1 : 0,
    });
    this.startUnit(unit);
  }

  /** Its party's effects, its skill and its timed abilities begin to work. */
  startUnit(unit: Unit): void {
    this.effectsManager.handleUnitAppearence(unit);
    this.skillsManager.handleUnitAppearence(unit);
    this.abilitiesManager.handleUnitAppearence(unit);
  }

  /** A unit that has left already stays as it is. */
  removeUnit(unit: Unit, exitAnimation?: TransferAnimation): void {
    const party = unit.party;
    if (!party) return;
    this.scale.removeEvents(unit);
    const slot = party.findUnitPosition(unit);
    party.removeUnit(unit);
    const leavesAlive = !unit.isDead() && exitAnimation !== undefined;
    if (party === this.field.left) {
      this.absentHealth[slot] = leavesAlive ? unit.health : undefined;
    }
    if (!leavesAlive) return;
    this.cmd.push(constants.PlayerObjectID, "remove_unit", {
      delay: this.random() * 0.25,
      party_id: party.id,
      index: slot,
      object_id: unit.objectId,
      transfer_anim: exitAnimation,
    });
  }

  /** Its attacks, effects and reserves' places go on as they were. */
  changeUnitParty(unit: Unit, slot: number): void {
    const party = unit.party;
    if (!party) return;
    const oldSlot = party.findUnitPosition(unit);
    this.field.changeUnitParty(oldSlot, party.id, slot);
    this.cmd.push(constants.PlayerObjectID, "change_unit_party", {
      object_id: unit.objectId,
      index_old: oldSlot,
      index_new: slot,
      party_id: unit.getPartyId(),
    });
    this.cmd.wait(constants.PlayerObjectID, "change_unit_party");
  }

  /** The unit has sent its own "on_death"; here the others learn of it. */
  onUnitDeath(unit: Unit): void {
    const party = unit.party;
    if (!party) return;
    const slot = party.findUnitPosition(unit);
    // Whoever blows itself up or breaks with its cocoon is as dead as the others.
    unit.health = 0;
    this.removeUnit(unit);
    this.fightAI.onUnitDeath(this, unit, party.id, slot);
    this.effectsManager.handleUnitDeath(unit);
    this.skillsManager.handleUnitDeath(unit);
    // Over a copy: behaviours end here, and take others with them.
    for (const behavior of [...this.behaviors]) {
      if (this.behaviors.has(behavior) && !behavior.onDeath(this, unit)) {
        this.removeBehavior(behavior);
      }
    }
  }

  sendRage(party: Party): void {
    this.cmd.push(constants.PlayerObjectID, "update_rage", {
      party_id: party.id,
      value: party.rage,
      max: constants.MaxRage,
    });
  }

  // Healing and damage

  healUnits(units: MaybeUnits, healPoints: number, options?: HealthChange): void {
    healUnits(this, units, healPoints, options);
  }

  /** Damage as an ability deals it, but without the ability damage rule: the amount as given. */
  damageUnits(units: MaybeUnits, damage: number, damageType: string, options?: HealthChange): void {
    damageUnits(this, units, damage, damageType, options);
  }

  // What effects, behaviours and the fight's script learn of a blow

  /** An auto-attack is about to strike. */
  onAttack(attacker: Unit, target: Unit): void {
    const { effects } = this.effectsManager;
    for (let index = 0; index < effects.length; index++) effects[index]!.onAttack(attacker, target);
  }

  /** An auto-attack has struck; the target has not yet taken the damage. */
  handleAttack(attacker: Unit, target: Unit): void {
    for (const behavior of this.behaviors) behavior.onAttack(this, attacker, target);
  }

  onDealDamage(attacker: Unit | undefined, target: Unit, damage: number, damageType: string): void {
    const { effects } = this.effectsManager;
    for (let index = 0; index < effects.length; index++) {
      effects[index]!.onDealDamage(attacker, target, damage, damageType);
    }
    for (const behavior of this.behaviors) behavior.onDealDamage(this, attacker, target, damage);
  }

  /** The damage that the unit really takes. */
  onDamageReceived(
    unit: Unit,
    attacker: Unit | undefined,
    damage: number,
    isAbility: boolean,
  ): number {
    this.fightAI.onDamageReceived(this, unit, damage);
    let taken = damage;
    for (const behavior of this.behaviors) {
      taken = behavior.onDamageReceived(this, unit, attacker, taken, isAbility) ?? taken;
    }
    return taken;
  }

  // Behaviours and effects

  /** A unit carries one shield at a time: the newest. */
  addBehavior(behavior: IFightBehavior): void {
    if (behavior.toString() === "[shield]") {
      const owner = behavior.getOwner();
      const earlier = [...this.behaviors].find(
        (other) => other.toString() === "[shield]" && other.getOwner() === owner,
      );
      if (earlier) this.removeBehavior(earlier);
    }
    behavior.init(this);
    this.behaviors.add(behavior);
  }

  /** Nothing for a behaviour that has ended already. */
  removeBehavior(behavior: IFightBehavior): void {
    if (!this.behaviors.has(behavior)) return;
    behavior.destroy(this);
    this.behaviors.delete(behavior);
  }

  /** The description's recast rule decides when an equal effect is active already. */
  addEffect(effect: Effect): void {
    addEffect(this, effect);
  }

  /** Nothing for an effect that was refused or has ended. */
  removeEffect(effect: Effect): void {
    removeEffect(this, effect);
  }

  private addConsumablesToParty(party: Party, team: Team): void {
    for (const { index, id, number } of team.getConsumableSlots()) {
      if (!id) continue;
      const consumable = this.balance.consumables.getConsumable(id);
      if (!consumable) throw new Error(`No consumable "${id}" for slot ${index} of ${party}`);
      party.setConsumable(index, consumable, number);
      if (party === this.field.left) {
        this.cmd.push(constants.PlayerObjectID, "set_consumable", { index, id, number });
      }
    }
  }
}
