// One fighter as the simulation's commands know it: it strikes, is hit, casts and dies.
import { AudioPlayer } from "#engine/audio/audio_player";
import { Event } from "#engine/events/event";
import type { CommandArguments, CommandName } from "#game_core/fight/commands_queue";
import { Dictionary } from "#game_core/fight/dictionary";
import type { TeamMember } from "#game_core/fight/team_member";
import type { Attribute } from "#game_core/model/units/attribute";
import { MobState } from "#game_core/model/units/mob_state";
import { fadeIn, fadeOut, removeSelf, sequence } from "#platform/actions/actions";
import type { Point } from "#platform/geometry";
import type { SceneNode } from "#platform/nodes/scene_node";
import { platform } from "#platform/platform";
import type { SkeletonEvent } from "#platform/skeleton/skeleton_node";
import { Utils } from "../../client/fight/utils";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { Config } from "../../core/config";
import { LocalizedString } from "../../core/l10n/localized_string";
import { RawString } from "../../core/l10n/raw_string";
import { game } from "../../globals";
import type { IAction } from "../actions/action";
import { move } from "../actions/move_action";
import type { ShownText, UnitStage } from "../fight_stage";
import { fightTables, type IAttackActionBuilder, type WeaponController } from "../fight_tables";
import { PartyPositions } from "../party_positions";
import type { Player } from "../player";
import { Target } from "../target";
import { cutIntoCells, healthCellValue } from "./health_cells";
import { UnitBody } from "./unit_body";
import { playParticles, playSpritesheet } from "./unit_effects";
import { fadeAway } from "./unit_fade";
import { makeWeaponController, setUpModel } from "./unit_model";
import { describeUnit, type UnitState } from "./unit_object_visuals";
import type { CharacterStatePanel } from "./visuals/character_state_panel";
import type { UnitNode } from "./visuals/unit_node";

const PENDING_SHADOW = "fight:abilities_using/choose_shadow_goes.png";
const PENDING_FADE_SECONDS = 0.15;
/** px to the edge of the screen for who turns towards it and works there with his hands. */
const ELBOW_ROOM = 50;

/**
 * One shot as the animation reports it, for whoever launches the projectile.
 */
export interface WeaponFire {
  /** "main" or "additional" */
  weapon: string;
  /** From 1, anew for each attack and ability. */
  number: number;
  /**
   * Taken from the animation event, so all weapons named in one event share it.
   */
  last: boolean;
}

/**
 * What a bar needs to be cut into cells. `levelId` is the level of the unit shown; the team
 * member's own level is added in `attachStatusBar`.
 */
export interface StatusBarRecord {
  boneId: string;
  barId: string;
  levelId: number;
  maxHealth: number;
  averageHealthAttr: Attribute | undefined;
  statHealthBaseValue: number;
}

/**
 * Commands arrive through `processCommand` and find their handler in the table registered by the
 * constructor. Attacks and abilities are not played on the spot: a builder makes an action, and
 * the player's queue runs it. The model's animation then reports back through
 * `__onAnimationEvent`, which turns strikes and shots into `dealDamage` and `spawnProjectile`.
 * Steps that take time end in an event under a fixed name, on which the queue can wait.
 */
export class UnitObject extends UnitBody {
  static readonly MainStatusBarId = "main";
  static readonly attacks = fightTables.attacks;
  static readonly transfer = fightTables.transfer;
  static readonly abilities = fightTables.abilities;
  static readonly weapons = fightTables.weapons;

  /** The damage of the present attack or ability lands now. */
  readonly dealDamage = new Event("unit.deal_damage");
  readonly spawnProjectile = new Event<[fire: WeaponFire]>("unit.spawn_projectile");
  /**
   * Raised when the ability takes effect, which can be well after its command; the name on the
   * screen waits for it too.
   */
  readonly abilityUsed = new Event<[abilityId: string]>("unit.ability_used");
  readonly mobAnnounced = new Event("unit.mob_announced");
  readonly setupFinished = new Event("unit.setup_finished");
  readonly dirChanged = new Event("unit.dir_changed");
  readonly animationPlayed = new Event("unit.animation_played");

  /** Key of the sound that this unit's blows make on others. */
  readonly weaponType: string | undefined;
  /**
   * Chooses, together with the weapon type of the striker, the sound of a blow on this unit.
   */
  readonly __hitSoundsTableId: string | undefined;
  readonly __attackSoundHitPlayer: AudioPlayer;
  /**
   * By slot, "main" or "additional". `setUpModel` fills it; a slot without an entry still fires,
   * but nothing moves.
   */
  readonly __weapons = new Map<string, WeaponController>();
  /**
   * By the id from the command. Effects that came without an id are not in here, so
   * `clearAllActiveVisuals` does not reach them.
   */
  readonly __spritesheetEffects = new Map<string, SceneNode>();
  /** Health points that one cell of the bars stands for. */
  __healthCellValue = 1;
  __iconResourceId: string | undefined;
  /**
   * Set with each model from the unit's kind of attack, so it changes when the unit becomes
   * another mob.
   */
  __attackActionBuilder: IAttackActionBuilder | undefined;
  /**
   * Counts over all weapons together, not for each one.
   */
  __projectileNumber = 0;
  /** The flying shots of the present ability land its damage, not its animation. */
  __abilityWithProjectilesIsUsed = false;
  /**
   * From 0 to 1, where 1 is unhurt. Kept apart from the bar, so it can be read even when no bar is
   * there.
   */
  private __health = 1;
  /**
   * Remembered from the command, because the name is shown only later, when `abilityUsed` is
   * raised.
   */
  private __hideAbilityName = false;
  private __isPendingAbilityPresented = false;
  /**
   * Kept so that an instant death can pull it out of the queue. The next ability replaces it.
   */
  private __currentAbilityAction: IAction | undefined;

  constructor(
    objectId: string,
    state: UnitState,
    player: Player,
    partyId: number,
    teamMember: TeamMember,
  ) {
    super(objectId, state, player, partyId, teamMember);
    const kind = describeUnit(state);
    this.weaponType = kind.weaponType;
    this.__hitSoundsTableId = kind.soundsTableId;
    this.__attackSoundHitPlayer = new AudioPlayer(
      kind.getAttackSoundsResourcesIds()[0] ?? undefined,
    );
    this.__registerHandlers();
    // The names under which the command queue waits, as in `queue.wait("left0",
    // "animation_played")`. Renaming one here leaves such a wait without its answer.
    this.addEvent("deal_damage", this.dealDamage);
    this.addEvent("ability_used", this.abilityUsed);
    this.addEvent("mob_announced", this.mobAnnounced);
    this.addEvent("setup_finished", this.setupFinished);
    this.addEvent("dir_changed", this.dirChanged);
    this.addEvent("animation_played", this.animationPlayed);
    this.abilityUsed.connect((abilityId) => this.__showAbilityName(abilityId));
  }

  private __registerHandlers(): void {
    this.registerCommandHandlers<"unit">({
      attack: (player, args) => this.attack(player, args),
      use_ability: (player, args) => this.useAbility(player, args),
      // The ability was not used, so its icon goes without the mark of use and the fight takes the
      // ability back into the unit's place.
      on_ability_rejected: (player) => {
        this.removePendingAbility(false);
        player.getFight().takeBackAbility(this.partyId, this.index);
      },
      on_damage_received: (player, args) => this.onDamageReceived(player, args),
      on_shield_appeared: (_, args) => this.onShieldAppeared(args),
      on_shield_damage: (_, { health_value }) =>
        this.getMainPanel()?.setBarValue("shield", health_value),
      on_shield_destroyed: () => this.onShieldDestroyed(),
      show_popup_text: (_, { is_number, text, style }) =>
        this.showPopupText(this.getHealthIndicatorPosition(), is_number, text, style),
      on_death: (player, args) => this.onDeath(player, args),
      on_heal: (_, { health_value }) => this.onHealthValueChanged(health_value),
      replace_unit: (_, { state }) => this.replaceUnit(state),
      change_anim_controller: (_, { anim_set_id }) => this.onChangeAnimController(anim_set_id),
      change_weapon_visibility: (_, { visible }) => this.onChangeWeaponVisibility(visible),
      particle_effect: (_, args) => playParticles(this, Dictionary.fromMap(args)),
      spritesheet_effect: (_, args) => playSpritesheet(this, Dictionary.fromMap(args)),
      remove_spritesheet_effect: (_, { id }) => this.removeSpritesheetEffect(id),
      set_animation_speed: (_, { speed }) => this.setAnimationSpeed(speed),
      refresh_health_bar: (_, { value }) => this.onHealthValueChanged(value),
      set_direction: (player, { direction }) => this.turn(player, direction),
      // The trigger comes first: a unit that is still idle would give the wait nothing to wait
      // for, and the end would be reported before the start.
      play_animation: (_, { anim_id }) => {
        this.evokeAnimTrigger(anim_id);
        this.waitIdleAndExec(() => this.animationPlayed.notify());
      },
      add_pending_ability: (_, { icon_id }) => {
        // Heroes show theirs from target selection on.
        if (this.__state instanceof MobState) this.addPendingAbility(icon_id);
      },
    });
  }

  /** Nothing can be shown on a unit that has left, but nobody waits for it in vain either. */
  override processCommand<N extends CommandName>(
    name: N,
    player: Player,
    args: CommandArguments[N],
  ): void {
    // Two cases go the normal way: a unit that has not had a model yet, and one whose model is
    // still there. Only a unit that had one and lost it is answered below.
    if (!this.__unitNode || this.hasModel()) {
      super.processCommand(name, player, args);
      return;
    }
    platform.log.log(`Unit #${this.__objectId} has left: "${name}" is not shown`);
    // Just the commands whose end others wait for. Everything else is dropped, so health, for
    // example, stays as it was when the unit left.
    const awaited: Partial<Record<CommandName, () => void>> = {
      attack: () => this.dealDamage.notify(),
      use_ability: () => this.abilityUsed.notify((args as { ability_id: string }).ability_id),
      set_direction: () => this.dirChanged.notify(),
      play_animation: () => this.animationPlayed.notify(),
    };
    const answer = awaited[name];
    // Not at once: the queue may begin to wait only after this command has been handled, and an
    // event raised before that would be missed.
    if (answer) platform.timers.setTimeout(answer, 1);
  }

  // ── On and off the field ──

  addToScene(
    scene: UnitStage,
    index: number,
    position: Point,
    showHealthBar: boolean,
    attachFibbet = false,
  ): void {
    // These fields come before `setUpModel`, which reads the direction and adds the unit through
    // the scene. Without a scene its optional calls would quietly put nothing on the field.
    this.__direction = 1;
    this.__scene = scene;
    this.__index = index;
    this.__projectileNumber = 0;
    setUpModel(this, this.__state, attachFibbet);
    // Before the bars are hidden, so that hiding comes after whatever a subclass has added.
    if (this.__unitNode) this.furnish(this.__unitNode);
    if (!showHealthBar) this.__unitNode?.hideStatusBars(true);
    this.setPosition(position);
  }

  /** What bosses add to the model with which they enter. */
  protected furnish(_node: UnitNode): void {}

  /**
   * Takes the unit off without fall or fade. It counts as dead first, so a late hit no longer
   * starts an animation.
   */
  remove(): void {
    this.__dead = true;
    this.leaveField();
  }

  /** Whoever still waits for the end of its animation is told before the model goes. */
  leaveField(): void {
    if (this.hasModel()) this.__unitNode?.getAnimationController().setCurrentState("idle");
    this.__scene?.getGameObjectsRootNode().removeUnit(this);
  }

  /** The heroes leave the field to the right. */
  jumpAway(player: Player): void {
    const { width, height } = platform.view.getDesignSize();
    // Slots are shares of the design size: x 0.75 on a width of 1000 is 750. The unit takes the
    // slot of the right party with its own index, which must exist in that table.
    const slot = PartyPositions[1]![this.__index]!;
    const to = { x: slot.x * width, y: slot.y * height };
    player.queueAction(move(this, this.getPosition(), to, 0.5, this.__layer, true));
  }

  getIconResourceId(): string | undefined {
    return this.__iconResourceId;
  }

  // ── What it offers to those who aim at it; bosses with several parts answer for each ──

  getSelectionTargets(): Target[] {
    const position = this.getTargetIndicatorPosition();
    return [new Target(this.partyId, this.__index, position, this.__objectId)];
  }

  /**
   * A unit with one body has no parts to tell apart, so the caller's position is the answer.
   */
  getProjectileHitPosition(
    _unitUid: string | undefined,
    defaultPosition: Point,
    _local = false,
  ): Point {
    return defaultPosition;
  }

  getStatusBar(_unitId?: string): CharacterStatePanel | undefined {
    return this.getMainPanel();
  }

  private getMainPanel(): CharacterStatePanel | undefined {
    return this.__unitNode?.getStatusBar(UnitObject.MainStatusBarId);
  }

  /** Shields count in the cells of the panel that was attached last. */
  attachStatusBar(node: UnitNode, record: StatusBarRecord): void {
    const averageLevelId = this.__teamMember.levelId;
    // The value is stored as well as used, since a shield that appears later is cut by the same
    // measure as the health.
    this.__healthCellValue = healthCellValue({ ...record, averageLevelId });
    const cells = cutIntoCells(record.maxHealth, this.__healthCellValue);
    node.attachStatusBar(record.boneId, record.barId, record.levelId, cells);
  }

  // ── Blows ──

  attack(player: Player, { target_id, anim_id }: CommandArguments["attack"]): void {
    const target = player.getUnit(target_id);
    this.handleAttack(target, anim_id ?? "on_attack");
  }

  handleAttack(target: UnitObject, animTriggerId: string): void {
    // Leftovers of the action before. A mark still set by an ability whose strike never came would
    // swallow this attack's damage.
    this.__projectileNumber = 0;
    this.__abilityWithProjectilesIsUsed = false;
    if (!this.__attackActionBuilder) {
      throw new Error(`Unit #${this.__objectId} has no attack builder`);
    }
    // Queued, not run: the blow starts when the player's queue reaches it, and its damage lands on
    // the animation's event.
    this.__player.queueAction(
      this.__attackActionBuilder.build(this, target, undefined, animTriggerId),
    );
  }

  /** What the model's animation reports. */
  __onAnimationEvent(event: SkeletonEvent): void {
    if (event.name === "ch_event_deal_damage") this.__onStrike();
    else if (event.name === "ch_event_animate_weapon") this.__onWeaponFire(event);
  }

  /**
   * Three outcomes. After an ability with projectiles the strike is dropped and the mark is used
   * up; a unit that shoots projectiles stays silent, as its shots bring the damage; any other
   * deals the damage now.
   */
  private __onStrike(): void {
    if (this.__abilityWithProjectilesIsUsed) this.__abilityWithProjectilesIsUsed = false;
    else if (!this.projectiles) this.dealDamage.notify();
  }

  private __onWeaponFire({ stringValue, intValue }: SkeletonEvent): void {
    if (!stringValue) {
      platform.log.error("Failed to get stringValue argument for ch_event_animate_weapon event");
    }
    // "main;additional" gives shot 1 from the first and shot 2 from the second. An event without
    // names is logged and still fires "additional", so the shot is not lost.
    for (const weapon of (stringValue || "additional").trim().split(";")) {
      this.__projectileNumber += 1;
      // The weapon moves before the shot is announced. An unknown name has no controller but is
      // announced all the same.
      this.__weapons.get(weapon)?.onFire();
      const fire = { weapon, number: this.__projectileNumber, last: intValue === 1 };
      this.spawnProjectile.notify(fire);
    }
  }

  triggerOnHit(weaponType: string | undefined): void {
    this.__player.playHitSound(this.__hitSoundsTableId, weaponType);
    // A late shot must not raise the fallen.
    if (!this.__dead) this.evokeAnimState("hit");
  }

  onDamageReceived(_player: Player, args: CommandArguments["on_damage_received"]): void {
    this.triggerOnHit(args.weapon_type);
    // A dodged blow has played its sound and movement by now, but it costs no health and draws no
    // blood.
    if (args.dodged) return;
    this.onHealthValueChanged(args.health_value);
    this.bleed();
  }

  private bleed(): void {
    // Moved for each blow, because the emitter was placed when the model was set up and the body
    // may have shifted since. The position is local, as the emitter is a child of the node.
    this.__damageParticleEmmitter?.setPosition(this.getDamageEffectSpawnPosition(true));
    this.__damageParticleEmmitter?.resetSystem();
  }

  // ── Health and shield ──

  getHealthValue(): number {
    return this.__health;
  }

  /** A fraction of the maximum. */
  onHealthValueChanged(fraction: number): void {
    this.__health = fraction;
    this.getMainPanel()?.setHealthValue(fraction);
  }

  private onShieldAppeared(args: CommandArguments["on_shield_appeared"]): void {
    const panel = this.getMainPanel();
    // The shield's bar stands in for the health bar until the shield is destroyed. Health goes on
    // being recorded meanwhile.
    panel?.hideBar("health", true);
    const images = { low: args.res_low, top: args.res_top };
    panel?.attachHealthBar("shield", images, cutIntoCells(args.value, this.__healthCellValue));
  }

  private onShieldDestroyed(): void {
    this.getMainPanel()?.detachHealthBar("shield");
    this.getMainPanel()?.hideBar("health", false);
  }

  /** A number is shown as it is, any other text is a key. */
  showPopupText(position: Point, isNumber: boolean, text: string, style: string): void {
    // "+12345" becomes "+12 345"; text that is no number is looked up in the language files.
    const shown: ShownText = isNumber
      ? new RawString(NumberFormatter.numberToStringWithSpace(text))
      : new LocalizedString(text);
    this.__player.showDamage(position, shown, style === "dodge" ? "dodged" : style);
  }

  // ── Abilities ──

  private useAbility(player: Player, args: CommandArguments["use_ability"]): void {
    const { visuals, ability_id } = args;
    // The visuals name the template. With none named the lookup uses an empty key, and the error
    // below tells that no builder was found.
    const template = visuals.get("self")?.asDictionary().getString("template");
    this.__hideAbilityName = args.hide_ability_name ?? false;
    const builder = UnitObject.abilities.get(template ?? "");
    if (!builder) {
      throw new Error(`No ability action builder template with id '${template ?? ""}' found`);
    }
    // Set before the action is queued, because strikes and shots are reported only while it plays
    // and then depend on both fields.
    this.__abilityWithProjectilesIsUsed = visuals.exists("projectiles");
    this.__projectileNumber = 0;
    const targets = player.extractObjects(args.targets);
    if (targets.length === 0) return;
    // The icon stays until the action really starts, since the queue may still be busy with
    // others.
    const onStarted = () => this.removePendingAbility(true);
    const action = builder.build(this, targets, visuals, ability_id, onStarted);
    player.queueAction(action);
    // Remembered after it is queued, for `dieAtOnce`.
    this.__currentAbilityAction = action;
  }

  /**
   * A hidden name returns before the database is asked, so an ability without a description throws
   * only if its name would be shown.
   */
  private __showAbilityName(abilityId: string): void {
    if (this.__hideAbilityName) return;
    const description = game.AbilityDatabase.getAbilityDescription(abilityId);
    if (!description) throw new Error(`No ability "${abilityId}" in the ability database`);
    this.__player.getFight().showAbilityName(new LocalizedString(description.getNameKey()));
  }

  /** Marks the unit as about to use an ability. */
  addPendingAbility(iconResId: string): void {
    const node = this.__unitNode;
    if (!node?.isAlive()) return;
    // Set before the shadow is chosen, because `showOwnShadow` picks the picture by this flag.
    this.__isPendingAbilityPresented = true;
    this.showOwnShadow();
    node.addPendingAbilityIcon(iconResId);
  }

  /** In place of any other; a ring while it is about to use an ability. */
  showOwnShadow(): void {
    const node = this.__unitNode;
    const isPending = this.__isPendingAbilityPresented;
    node?.loadShadow(isPending ? PENDING_SHADOW : Utils.getShadowResId(), true);
    const shadow = node?.getShadow();
    // An ordinary shadow is finished here. The ring is still to be scaled down and faded in from
    // nothing.
    if (!isPending || !shadow) return;
    shadow.setAnchor(0.5, 0.0966);
    // Multiplies the scale that loading gave, so it must run once for each shadow loaded: 2
    // becomes 0.6, and a second pass would make it 0.18.
    shadow.setScale(shadow.scaleX * 0.3, shadow.scaleY * 0.3);
    shadow.opacity = 0;
    shadow.runAction(fadeIn(PENDING_FADE_SECONDS));
  }

  removePendingAbility(used: boolean): void {
    const node = this.__unitNode;
    if (!node?.isAlive()) return;
    // The ring is fetched before the ordinary shadow replaces it; afterwards `getShadow` would
    // give the new one, and that would fade away instead. The ring removes itself once it is
    // invisible.
    node.getShadow()?.runAction(sequence(fadeOut(PENDING_FADE_SECONDS), removeSelf()));
    node.showDefaultShadow();
    node.removePendingAbilityIcon(used);
    this.__isPendingAbilityPresented = false;
  }

  // ── Changes of look ──

  private replaceUnit(state: Dictionary): void {
    // Any state that is not a mob's is ignored, and the unit keeps its model.
    if (!state.get("is_mob")?.asBoolean()) return;
    const mob = state.get("mob_state")!.asDictionary();
    const levelId = mob.getNumber("level_id") ?? 1;
    // A level that is not given counts as 1. The guide is never seated again after such a change.
    setUpModel(this, new MobState(mob.getString("mob_id") ?? "", levelId, 0), false);
    // Follows the new model, so the full value reaches the new bar and not the one that went with
    // the old node.
    this.onHealthValueChanged(1);
  }

  /** On phones the flies keep their own. */
  private onChangeAnimController(animSetId: string): void {
    // Any mob id that contains "alien_fly" counts, such as "alien_flyInfected_range2hRifle".
    const isFly = this.__state instanceof MobState && this.__state.getMobId().includes("alien_fly");
    if (!(isFly && platform.isNative)) this.changeAnimationController(animSetId);
  }

  private onChangeWeaponVisibility(visible: boolean): void {
    // The node asks whether to hide, the command whether to show, hence the negation. Heroes stop
    // at the next line and keep the controllers they have.
    const weapon = this.__unitNode?.hideMainWeapon(!visible);
    if (!weapon || !(this.__state instanceof MobState)) return;
    // The weapon that is shown again is a new one: shots must move that.
    const mob = game.MobDatabase.getMob(this.__state.getMobId());
    const sound = mob?.getAttackSoundsResourcesIds()[1];
    const controller = makeWeaponController(mob?.getMainWeaponController(), weapon, sound);
    if (controller) this.__weapons.set("main", controller);
  }

  private removeSpritesheetEffect(id: string | undefined): void {
    if (id === undefined) return;
    // An id that is not in the map does nothing, so a removal may come twice.
    this.__spritesheetEffects.get(id)?.removeFromParent();
    this.__spritesheetEffects.delete(id);
  }

  /** In a jump; on the spot, if there is room for it. */
  private turn(player: Player, direction: number): void {
    // The old place is saved before the field changes, as the jump needs both ends. If the unit
    // already has enough room, both are the same and it turns on the spot.
    const from = this.__defaultPosition;
    this.__defaultPosition = this.keptOnScreen(from, direction, ELBOW_ROOM);
    player.queueTurn({
      unit: this,
      from,
      to: this.__defaultPosition,
      layer: this.__layer,
      direction,
      // Raised at the end of the jump, so whoever waits for the new direction sees the unit
      // already turned.
      onEnd: () => this.dirChanged.notify(),
    });
  }

  clearAllActiveVisuals(): void {
    for (const effect of this.__spritesheetEffects.values()) effect.removeFromParent();
    this.__spritesheetEffects.clear();
    // Asked first, so that a unit without the icon does not lose its shadow to a fade.
    if (this.__isPendingAbilityPresented) this.removePendingAbility(false);
  }

  // ── Death ──

  onDeath(player: Player, args: CommandArguments["on_death"]): void {
    const isInstant = args.instant_death ?? false;
    // The command's delay wins in both cases, but its duration counts only for an instant death.
    // With `instant_death`, delay 2 and duration 0.5 the unit stands 2 s and fades for 0.5 s; with
    // neither time given it starts at once and takes 0.01 s.
    const delay = args.delay ?? (isInstant ? 0 : Config.FIGHT_DEATH_DISSAPER_DELAY);
    const duration = isInstant ? (args.duration ?? 0.01) : Config.FIGHT_DEATH_DISSAPEAR_DURATION;
    if (isInstant) this.dieAtOnce(player, delay);
    else {
      this.fall("death", args.weapon_type);
      this.__unitNode?.__boneAttachment?.stopSystem();
    }
    this.clearAllActiveVisuals();
    // Before the player is told, so that whatever it asks of the unit is answered as by a dead
    // one.
    this.__dead = true;
    player.onDeath(this);
    this.__unitNode?.hideStatusBars(true);
    // Returns at once. The fade runs on the skeleton frame by frame and takes the unit off the
    // field at its end, so the model still exists after this call.
    fadeAway(this, delay, duration);
  }

  private dieAtOnce(player: Player, delay: number): void {
    // Otherwise the action would go on holding its targets busy after the caster is gone.
    if (this.__currentAbilityAction) player.unqueueAction(this.__currentAbilityAction);
    this.__currentAbilityAction = undefined;
    // Without a delay there is no time to see the unit fall, so the empty bar and the animation
    // are left out.
    if (delay <= 0) return;
    this.onHealthValueChanged(0);
    this.evokeAnimTrigger("on_death");
  }

  /** Under the last blow, whatever it was playing. */
  protected fall(stateId: string, weaponType: string | undefined): void {
    this.onHealthValueChanged(0);
    // From rest the trigger leads into the state by its ordinary way: "death" is reached through
    // "on_death". In the middle of another animation the state is set directly, so the fall does
    // not depend on a way out of that one.
    if (this.getCurrentAnimState() === "idle") this.evokeAnimTrigger(`on_${stateId}`);
    else this.evokeAnimState(stateId);
    this.bleed();
    this.__player.playHitSound(this.__hitSoundsTableId, weaponType);
  }
}
