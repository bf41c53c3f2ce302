// A mech that the fight knows as three units under one id: the body and the two guns on its arms.
import type { CommandArguments } from "#game_core/fight/commands_queue";
import { Dictionary } from "#game_core/fight/dictionary";
import { TeamMember } from "#game_core/fight/team_member";
import { StatsDatabase } from "#game_core/model/databases/stats_database";
import { MobState } from "#game_core/model/units/mob_state";
import type { Point } from "#platform/geometry";
import { Utils } from "../../../client/fight/utils";
import { game } from "../../../globals";
import type { Player } from "../../player";
import { Target } from "../../target";
import { UnitObject } from "../unit_object";
import { describeUnit, type UnitState } from "../unit_object_visuals";
import type { CharacterStatePanel } from "../visuals/character_state_panel";
import type { UnitNode } from "../visuals/unit_node";

interface Gun {
  /** The fight's unit, also the mob that describes it. */
  mobId: string;
  /**
   * Key of the gun's health bar: it is attached under this id, and later filled, hidden and looked
   * up by it.
   */
  panelId: string;
  /**
   * Carries the health bar, and is also where the gun's popup texts appear.
   */
  panelBone: string;
  /** Its slot in the fight. */
  index: number;
  /**
   * Where projectiles aimed at the gun land and where its selection target is placed.
   */
  hitBone: string;
  trigger: string;
  /** What hangs on the arm once the gun is destroyed. */
  wreck: string;
}

/**
 * The index must differ from that of the other gun and from the body's own slot, since it alone
 * tells their targets apart.
 */
const MACHINE_GUN: Gun = {
  mobId: "df_grausel_machineGun",
  panelId: "machine_gun",
  panelBone: "ch_attach_statusbar_main",
  index: 0,
  hitBone: "ch_attach_body_main",
  trigger: "on_attack",
  wreck: "df_grausel_machineGun_dmg_m",
};
const PLASMA_GUN: Gun = {
  mobId: "df_grausel_plasmaGun",
  panelId: "plasma_gun",
  panelBone: "ch_attach_statusbar_additional",
  index: 1,
  hitBone: "ch_attach_body_additional",
  trigger: "on_attack_single_1",
  wreck: "df_grausel_heavyGun_dmg_a",
};
const GUNS = [MACHINE_GUN, PLASMA_GUN];
/** For soldiers who take the place of a gun: before his feet, and clear of the gun that is left and its bar. */
const PLACES_BESIDE: readonly Point[] = [
  { x: 0.64, y: 1 - 0.79 },
  { x: 0.5, y: 1 - 0.805 },
];
/**
 * Differs from the triggers of both guns, so the three attacks of the one model can be told apart.
 */
const BODY_TRIGGER = "on_attack_autofire_2";

/**
 * The body goes through the inherited unit code, while each gun has its own commands, health bar
 * and alive flag on the same model. The constants above link the two sides: a command picks a gun,
 * and the gun names the bar, bone or trigger to use. A destroyed gun loses its target and its bar,
 * but the object itself lives on.
 */
export class GrauselUnitObject extends UnitObject {
  static readonly MachineGunStatusBarId = MACHINE_GUN.panelId;
  static readonly PlasmaGunStatusBarId = PLASMA_GUN.panelId;

  override readonly placesBeside = PLACES_BESIDE;
  readonly bodyProjectiles: Dictionary | undefined;
  readonly machineGunProjectiles: Dictionary | undefined;
  readonly plasmaGunProjectiles: Dictionary | undefined;
  /**
   * Cleared by the gun's death command, and read when targets are offered.
   */
  machineGunAlive = true;
  plasmaGunAlive = true;

  constructor(...args: ConstructorParameters<typeof UnitObject>) {
    super(...args);
    // Must follow the parent constructor, which sets the state. The lookups are done once here, so
    // a shot merely picks one of the three results; each may be undefined when the visuals name no
    // projectiles.
    this.bodyProjectiles = projectilesOf(this.__state);
    this.machineGunProjectiles = projectilesOf(gunState(MACHINE_GUN, this.__state));
    this.plasmaGunProjectiles = projectilesOf(gunState(PLASMA_GUN, this.__state));
    this.registerCommandHandlers<"grausel">({
      attack_machine_gun: (_, args) =>
        this.shoot(args, this.machineGunProjectiles, MACHINE_GUN.trigger),
      attack_plasma_gun: (_, args) =>
        this.shoot(args, this.plasmaGunProjectiles, PLASMA_GUN.trigger),
      on_machine_gun_damage_received: (_, args) => this.onGunDamage(MACHINE_GUN, args),
      on_plasma_gun_damage_received: (_, args) => this.onGunDamage(PLASMA_GUN, args),
      on_machine_gun_show_popup_text: (_, args) => this.showGunPopup(MACHINE_GUN, args),
      on_plasma_gun_show_popup_text: (_, args) => this.showGunPopup(PLASMA_GUN, args),
      on_machine_gun_death: () => this.onMachineGunDeath(),
      on_plasma_gun_death: () => this.onPlasmaGunDeath(),
      refresh_machine_gun_health_bar: (_, { value }) => this.setGunHealth(MACHINE_GUN, value),
      refresh_plasma_gun_health_bar: (_, { value }) => this.setGunHealth(PLASMA_GUN, value),
    });
  }

  /**
   * Gives each gun a bar of its own, with figures from a team member made for the gun's mob at the
   * body's level. A mob without a health attribute gets 0 for both health figures.
   */
  protected override furnish(node: UnitNode): void {
    for (const gun of GUNS) {
      const state = gunState(gun, this.__state);
      const member = TeamMember.fromCampaignFightMob(state, game.MobDatabase);
      const health = member.getAttribute(StatsDatabase.StatHealth);
      this.attachStatusBar(node, {
        boneId: gun.panelBone,
        barId: gun.panelId,
        levelId: state.getLevelId(),
        maxHealth: health?.eval() ?? 0,
        averageHealthAttr: member.getAttribute(StatsDatabase.StatAverageHealthCoeff),
        statHealthBaseValue: health?.getBaseValue() ?? 0,
      });
    }
  }

  /**
   * The slot is ignored, so he stands at the same spot in whichever one he is put. In a scene 1000
   * wide that is x = 830, moved inwards if his model would pass the edge; y is not corrected.
   */
  override getFieldPosition(partyId: number, _index: number): Point {
    const { width, height } = this.__player.getFight();
    return this.keptOnScreen({ x: 0.83 * width, y: 0.22 * height }, this.facingIn(partyId));
  }

  /** Behind all others: his long guns would cover their bars. */
  override setLayer(_layer: number): void {
    super.setLayer(0);
  }

  // ── Attacks ──

  override attack(_player: Player, args: CommandArguments["attack"]): void {
    this.shoot(args, this.bodyProjectiles, BODY_TRIGGER);
  }

  /**
   * Common path of all three weapons. They share the one inherited projectiles field, so it has to
   * be set before the attack is handled; it keeps the last weapon's projectiles until the next
   * shot.
   */
  private shoot(
    { target_id }: CommandArguments["attack"],
    projectiles: Dictionary | undefined,
    trigger: string,
  ): void {
    const target = this.__player.getUnit(target_id);
    this.projectiles = projectiles;
    this.handleAttack(target, trigger);
  }

  // ── The guns ──

  private onGunDamage(gun: Gun, args: CommandArguments["on_damage_received"]): void {
    // A dodged blow leaves the bar as it was. Otherwise the value is the health to show, handled
    // just like that of the refresh commands, and not an amount to subtract.
    if (!args.dodged) this.setGunHealth(gun, args.health_value);
  }

  private setGunHealth(gun: Gun, value: number): void {
    this.__unitNode?.setHealthValue(gun.panelId, value);
  }

  private showGunPopup(gun: Gun, args: CommandArguments["show_popup_text"]): void {
    const position = this.getBonePosition(gun.panelBone);
    this.showPopupText(position, args.is_number, args.text, args.style);
  }

  /**
   * The flag takes the gun out of the targets, then the wreck replaces it on the arm. The old
   * weapon is flushed before the wreck is loaded into the same place. Without a model only the
   * flag changes.
   */
  private onMachineGunDeath(): void {
    this.machineGunAlive = false;
    this.__unitNode?.flushMainWeapon();
    this.__unitNode?.loadMainWeapon(Utils.getWeaponModelResId(MACHINE_GUN.wreck));
    this.__unitNode?.setStatusBarVisibility(MACHINE_GUN.panelId, false);
  }

  /**
   * The same steps for the other arm, which the node treats as its additional weapon.
   */
  private onPlasmaGunDeath(): void {
    this.plasmaGunAlive = false;
    this.__unitNode?.flushAdditionalWeapon();
    this.__unitNode?.loadAdditionalWeapon(Utils.getWeaponModelResId(PLASMA_GUN.wreck));
    this.__unitNode?.setStatusBarVisibility(PLASMA_GUN.panelId, false);
  }

  // ── What is offered to those who aim at it ──

  /** A gun is told by its slot in the fight: all three share the object. */
  override getSelectionTargets(): Target[] {
    // Built anew on each call, so a gun is gone from the list as soon as its flag is cleared:
    // slots 2, 0, 1 become 2, 1 after the machine gun's death.
    const working = [
      ...(this.machineGunAlive ? [MACHINE_GUN] : []),
      ...(this.plasmaGunAlive ? [PLASMA_GUN] : []),
    ];
    // The body comes first, with the guns after it. All carry the same object id, and bone
    // positions are taken at the moment of the call.
    return [
      ...super.getSelectionTargets(),
      ...working.map(
        ({ index, hitBone }) =>
          new Target(this.partyId, index, this.getBonePosition(hitBone), this.__objectId),
      ),
    ];
  }

  /**
   * Matches by mob id without asking whether the gun still works, so a shot already on its way to
   * a destroyed gun still ends at its arm. For other ids the default comes back unchanged, and
   * local has no effect on it.
   */
  override getProjectileHitPosition(
    unitUid: string | undefined,
    defaultPosition: Point,
    local = false,
  ): Point {
    const gun = GUNS.find(({ mobId }) => mobId === unitUid);
    return gun ? this.getBonePosition(gun.hitBone, local) : defaultPosition;
  }

  /**
   * An omitted id matches no gun and so yields what the parent returns for it.
   */
  override getStatusBar(unitId?: string): CharacterStatePanel | undefined {
    const gun = GUNS.find(({ mobId }) => mobId === unitId);
    return gun ? this.__unitNode?.getStatusBar(gun.panelId) : super.getStatusBar(unitId);
  }
}

/**
 * Guns have no state of their own; they take the level of the body.
 */
function gunState(gun: Gun, body: UnitState): MobState {
  return new MobState(gun.mobId, body.getLevelId(), 0);
}

/**
 * Serves body and guns alike. The check on the map keeps a unit without projectiles at undefined
 * instead of converting nothing.
 */
function projectilesOf(state: UnitState): Dictionary | undefined {
  const map = describeUnit(state).visuals?.attack.projectiles;
  return map && Dictionary.fromMap(map);
}
