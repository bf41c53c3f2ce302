// The foremother: two tentacles that always grow back, each striking one slot, and a body that joins
// the fight in its second phase. Melee heroes can reach the body alone and stand idle until then.
import type { FightInfo } from "../../../campaign/fight_info";
import type { Balance } from "../../../model/balance";
import { AttackType } from "../../../model/enums";
import { PlayerHero } from "../../../model/player/player_hero";
import type { Team } from "../../../model/player/team";
import type { Character } from "../../../model/units/character";
import type { Calculator } from "../../calculator";
import { BossSlot, PartyRight, PlayerObjectID } from "../../fight_constants";
import type { TeamMember } from "../../team_member";
import type { Unit } from "../../unit";
import { describeNewUnit, FightAI } from "../generic/fight_ai";
import { firstBossAttack, makeMob, pause, stopAttacksForGood } from "../generic/staging";
import { ForemotherDamageFog } from "./foremother_damage_fog";
import { ForemotherBodyUnit, ForemotherTentacleUnit } from "./foremother_units";

/**
 * Ids under which the body can be listed among the fight's enemies; the constructor takes the
 * level of the first match.
 */
const BodyUids = ["cx_foremothersEyes", "cx_foremother"];
const DefaultLevel = 30;
/** Where each tentacle grows and which slot it strikes: nobody strikes the heroes' first slot. */
const Tentacles = [
  { uid: "cx_tentacle_l", position: 1, attackPosition: 1 },
  { uid: "cx_tentacle_r", position: 0, attackPosition: 2 },
] as const;
/**
 * Counted from a tentacle's death, with the random part of respawnTentacle on top: a random value
 * of 0.4 gives 1.5 + 0.6 = 2.1.
 */
const TentacleDelay = 1.5;
const MeleeTemplates = ["attack_melee", "area_melee"];
const FogSeconds = 3;

type UnitClass = new (objectId: string, member: TeamMember, balance: Balance) => Unit;

export class FightAIForemother extends FightAI {
  static readonly Phase01Index = 1;
  static readonly Phase02Index = 2;

  /**
   * Kept here since the body stands in no field slot during the first phase; undefined until
   * onSpawnRightParty has run.
   */
  protected foremother: Unit | undefined;
  private phaseIndex: number = FightAIForemother.Phase01Index;
  private readonly levelOfForemother: number;

  /** `lastFight`: the mission ends here, so the heroes need not retreat after it. */
  constructor(
    private readonly lastFight: boolean,
    fightInfo: FightInfo,
  ) {
    super();
    // Without an enemy list or a matching id the level falls back to 30.
    const boss = fightInfo.enemies?.find(({ id }) => BodyUids.includes(id));
    this.levelOfForemother = boss?.levelId ?? DefaultLevel;
  }

  override onSpawnLeftParty(calc: Calculator, team: Team): void {
    super.onSpawnLeftParty(calc, team);
    for (const unit of calc.field.left.getUnits() ?? []) {
      const character = characterOf(unit);
      if (character?.getAttackType() === AttackType.Melee) {
        unit.addAttackFilter(FightAIForemother.discardMeleeAttack, "discard_melee_attack");
      }
      // Judged apart from the attack type: a ranged hero with a melee ability loses only the
      // ability.
      const ability = calc.balance.abilities.getAbility(character?.primaryAbilityId ?? "");
      // A missing ability or template turns into the text "undefined", which is not in the list,
      // so such a unit keeps its abilities.
      if (!MeleeTemplates.includes(`${ability?.visuals.unit?.get("template")}`)) continue;
      unit.setAbilitiesActive(false);
      calc.cmd.push(PlayerObjectID, "on_ability_disabled", {
        party_id: unit.getPartyId(),
        unit: unit.objectId,
      });
    }
  }

  /** Allows only the slot of the body. */
  static discardMeleeAttack(_calc: Calculator, _attacker: Unit, target: Unit): boolean {
    // The filter stays on in the second phase; it lets attacks through once begin2ndPhase has put
    // the body into BossSlot. A target without a party passes too.
    return !target.party || target.party.findUnitPosition(target) === BossSlot;
  }

  /** The fight's own enemies only tell the level. */
  override onSpawnRightParty(calc: Calculator, _team: Team): void {
    for (const tentacle of Tentacles) this.respawnTentacle(calc, tentacle, 0);
    // Must be stored before begin1stPhase, which does nothing without a body.
    this.foremother = this.makeBody(calc);
    this.begin1stPhase(calc);
  }

  /**
   * Subclasses swap the body's id and class here; the rest of the spawning stays the same.
   */
  protected makeBody(calc: Calculator): Unit {
    return this.respawnBody("cx_foremothersEyes", calc, ForemotherBodyUnit);
  }

  /**
   * Serves both the first growth and each regrowth. A new unit with a new object id takes over the
   * same place and the same target slot: the left one grows in 1 and strikes 1, the right one
   * grows in 0 and strikes 2.
   */
  private respawnTentacle(
    calc: Calculator,
    { uid, position, attackPosition }: (typeof Tentacles)[number],
    delay: number,
  ): void {
    const party = calc.field.right;
    const objectId = calc.generateObjectId();
    const member = makeMob(calc, uid, this.levelOfForemother);
    const unit = new ForemotherTentacleUnit(objectId, member, calc.balance, attackPosition);
    calc.bindUnit(party, position, unit, "TentacleUnitObject", describeNewUnit(unit));
    // The attackPosition here is a starting place on the active-time line, unlike the target slot
    // given to the constructor.
    calc.setUnit(party, position, unit, {
      attackPosition: firstBossAttack(calc),
      appearDelay: delay + calc.random() * 1.5,
      transferAnimation: "transfer_anim",
    });
  }

  /** Shown in its slot, but neither on the field nor on the active-time line. */
  protected respawnBody(uid: string, calc: Calculator, Class: UnitClass): Unit {
    const party = calc.field.right;
    const objectId = calc.generateObjectId();
    const unit = new Class(objectId, makeMob(calc, uid, this.levelOfForemother), calc.balance);
    calc.bindUnit(party, BossSlot, unit, "ForemotherUnitObject", describeNewUnit(unit));
    // Stands in for the setUnit call that tentacles get, so the slot on the field stays empty
    // until begin2ndPhase fills it.
    calc.handleUnitAppearence(party, BossSlot, unit, {
      appearDelay: calc.random() * 1.5,
      transferAnimation: "transfer_instantly",
    });
    // The second phase does not undo this: the harm the body does there comes from the fog.
    stopAttacksForGood(calc, unit);
    return unit;
  }

  /**
   * A body not yet spawned counts as not alive, because undefined === false is false.
   */
  isForemotherAlive(): boolean {
    return this.foremother?.isDead() === false;
  }

  override onTick(calc: Calculator, _dt: number): void {
    if (this.phaseIndex !== FightAIForemother.Phase01Index) return;
    if (!this.check1stTo2ndPhaseSwitchCondition(calc)) return;
    // Set before the phase begins and never set back, so later ticks stop at the first check.
    this.phaseIndex = FightAIForemother.Phase02Index;
    if (this.foremother) this.begin2ndPhase(calc, this.foremother);
  }

  /** Full rage, or a lone melee hero whom no tentacle strikes and who can strike nobody. */
  check1stTo2ndPhaseSwitchCondition({ field }: Calculator): boolean {
    if (field.right.isMaxRage()) return true;
    const [first, ...others] = field.left.units;
    // The slot matters: a lone melee hero in slot 0 starts the second phase, while one in slot 1
    // or 2 does not, since a tentacle strikes there.
    if (!first || others.some((unit) => unit)) return false;
    return characterOf(first)?.getAttackType() === AttackType.Melee;
  }

  private begin1stPhase(calc: Calculator): void {
    if (this.foremother) setPhaseAnimations(calc, this.foremother, 1);
  }

  protected begin2ndPhase(calc: Calculator, body: Unit): void {
    const { cmd } = calc;
    for (const { position } of Tentacles.toReversed()) {
      const tentacle = calc.field.right.getUnit(position);
      if (tentacle) cmd.push(tentacle.objectId, "play_animation", { anim_id: "on_awake" });
    }
    calc.field.setUnit(PartyRight, BossSlot, body);
    cmd.push(body.objectId, "activate_2nd_phase");
    cmd.wait(body.objectId, "2nd_phase_activated");
    setPhaseAnimations(calc, body, 2);
    cmd.push(body.objectId, "play_animation", { anim_id: "on_ability" });
    cmd.push(body.objectId, "spawn_fog");
    cmd.wait(body.objectId, "animation_played");
    // The name n1 must match the variable that the fog fills with 0.8: an ability power of 100
    // makes 80 damage, passed to shareDamage for each enemy every 3 seconds.
    calc.addBehavior(new ForemotherDamageFog("ability_power * n1", body, FogSeconds));
  }

  override onUnitDeath(calc: Calculator, unit: Unit, partyId: number, _slot: number): void {
    if (partyId !== PartyRight) return;
    const tentacle = Tentacles.find(({ uid }) => uid === unit.getId());
    if (tentacle) this.respawnTentacle(calc, tentacle, TentacleDelay);
    if (!this.lastFight && !this.isForemotherAlive()) this.retreat(calc);
  }

  /** The heroes go on to the next fight of the mission. */
  private retreat(calc: Calculator): void {
    const heroes = calc.field.left.getUnits();
    if (!heroes) return;
    pause(calc, 2);
    for (const hero of heroes) calc.removeUnit(hero, "transfer_move");
  }
}

/**
 * Undefined for units that are not player heroes; callers then treat them as not melee.
 */
function characterOf({ state, heroProxy }: Unit): Character | undefined {
  if (!(state instanceof PlayerHero)) return undefined;
  return heroProxy?.get_hero()?.getCharacter(state.characterId);
}

function setPhaseAnimations(calc: Calculator, body: Unit, phase: 1 | 2): void {
  calc.cmd.push(body.objectId, "change_anim_controller", {
    anim_set_id: `heroes/AnimationController_special_foremother_phase0${phase}.json`,
  });
}
