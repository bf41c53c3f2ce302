// A fighter as something that stands on the field: its place, its model and what the model plays.
// What it does in the fight is said in unit_object.ts.

import type { Dictionary } from "#game_core/fight/dictionary";
import { PartyLeft } from "#game_core/fight/fight_constants";
import type { TeamMember } from "#game_core/fight/team_member";
import type { Point } from "#platform/geometry";
import type { ParticleSystem } from "#platform/particles/particle_system";
import { platform } from "#platform/platform";
import type { IAction } from "../actions/action";
import type { Movable } from "../actions/move_action";
import type { UnitStage } from "../fight_stage";
import { loadAnimationSet } from "../load_animation_controller";
import type { Player } from "../player";
import { PlayerObject } from "./player_object";
import {
  describeUnit,
  UnitObjectVisuals,
  type UnitState,
  type UnitVisuals,
} from "./unit_object_visuals";
import type { UnitNode } from "./visuals/unit_node";

/** px beyond the side edge from which units enter. */
const BORN_BEYOND_EDGE = 500;
/** px between a standing model and the side edge. */
const EDGE_GAP = 4;
const SHADOW_BONE = "ch_attach_shadow";
const SLOWEST_REST = 0.08;
/** The fight waits for blows and falls: slower ones would count as a standstill. */
const SLOWEST_ACTION = 0.3;

export abstract class UnitBody extends PlayerObject implements Movable {
  /** px above the ground at the top of a jump. */
  static readonly JumpHeight = 60;

  /** Where the others of its party stand while it is there, by slot; for one that would cover them. */
  readonly placesBeside: readonly Readonly<Point>[] | undefined;
  /** 0 left, 1 right */
  partyId: number;
  readonly __player: Player;
  /** Undefined until the unit stands on the field. */
  __unitNode: UnitNode | undefined;
  readonly __teamMember: TeamMember;
  readonly __state: UnitState;
  /** The drawing order of its slot, to which it returns after each attack. */
  defaultLayer = 0;
  __scene: UnitStage | undefined;
  __layer = 0;
  /** Its slot in the party it stands in now. */
  __index = -1;
  /** The slot it entered in: its ability slot on the screen. */
  index = -1;
  visuals!: UnitVisuals;
  projectiles: Dictionary | undefined;
  __damageParticleEmmitter: ParticleSystem | undefined;
  __dead = false;
  /** Its place on the field, to which it returns after each attack. */
  __defaultPosition: Point = { x: 0, y: 0 };
  __direction = 1;
  private __animationSpeedMultiplier = 1;
  private __jumpHeight = 0;
  private __position: Point = { x: 0, y: 0 };
  private __busy = false;

  constructor(
    objectId: string,
    state: UnitState,
    player: Player,
    partyId: number,
    teamMember: TeamMember,
  ) {
    super(objectId);
    this.__state = state;
    this.__player = player;
    this.partyId = partyId;
    this.__teamMember = teamMember;
    new UnitObjectVisuals(state).apply(this);
  }

  isDead(): boolean {
    return this.__dead;
  }

  getObjectId(): string {
    return this.__objectId;
  }

  getUnitNode(): UnitNode | undefined {
    return this.__unitNode;
  }

  /** False before it has entered the field and after it has left it. */
  hasModel(): boolean {
    return this.__unitNode?.isAlive() ?? false;
  }

  // ── Place ──

  /** Where a unit of that slot stands, in scene points. */
  getFieldPosition(partyId: number, index: number): Point {
    const { width, height } = sceneSize();
    const slot = this.__player.getPlace(partyId, index);
    return this.keptOnScreen({ x: slot.x * width, y: slot.y * height }, this.facingIn(partyId));
  }

  protected facingIn(partyId: number): number {
    return this.visuals.direcion || (partyId === PartyLeft ? 1 : -1);
  }

  /** Moves a place inwards until the model, once it has one, stands there whole. */
  keptOnScreen({ x, y }: Point, direction = this.__direction, gap = EDGE_GAP): Point {
    if (!this.__unitNode?.isAlive()) return { x, y };
    const reach = this.__unitNode.getSkeleton().getReach("idle");
    const sides = [reach.x * direction, (reach.x + reach.width) * direction];
    const leftmost = gap - Math.min(...sides);
    const rightmost = sceneSize().width - gap - Math.max(...sides);
    return { x: Math.min(Math.max(x, leftmost), rightmost), y };
  }

  /** Where it enters from. */
  getBornPosition(partyId: number, index: number): Point {
    const { width } = sceneSize();
    const { x, y } = this.getFieldPosition(partyId, index);
    return { x: x < width / 2 ? -BORN_BEYOND_EDGE : width + BORN_BEYOND_EDGE, y };
  }

  getPosition(): Point {
    return { ...this.__position };
  }

  /** Not in its place on the field. */
  isOut(): boolean {
    const { x, y } = this.__defaultPosition;
    return this.hasModel() && Math.hypot(this.__position.x - x, this.__position.y - y) > 1;
  }

  setPosition(position: Point): void {
    this.__position = { x: position.x, y: position.y };
    this.__placeNode();
  }

  setJumpHeight(fraction: number): void {
    this.__jumpHeight = fraction;
    this.__placeNode();
  }

  /** The shadow stays on the ground. */
  __placeNode(): void {
    const node = this.__unitNode;
    if (!node?.isAlive()) return;
    const lift = this.__jumpHeight * UnitBody.JumpHeight;
    node.setPosition(this.__position.x, this.__position.y + lift);
    const { __shadow: shadow, __skeleton: skeleton } = node;
    const ground = node.getBonePosition(SHADOW_BONE, true);
    shadow?.setPosition(ground.x * skeleton.scaleX, ground.y * skeleton.scaleY - lift);
  }

  setLayer(layer: number): void {
    this.__layer = layer;
    if (this.__unitNode) this.__unitNode.order = layer;
  }

  setDefaultLayer(layer: number): void {
    this.defaultLayer = layer;
  }

  /** 1 faces right, -1 left. */
  setDirection(direction: number): void {
    this.__direction = direction;
    if (!this.hasModel()) return;
    this.__unitNode?.setOrientation(direction);
    this.__placeNode();
  }

  // ── Busy: the only thing by which actions keep out of each other's way ──

  /** `holder` frees the unit should it be cut off; inside an action that is the action itself. */
  setBusy(busy: boolean, holder?: IAction): void {
    this.__busy = busy;
    this.__player.noteBusy(this, busy, holder);
  }

  /** The dead keep nobody waiting. */
  isBusy(): boolean {
    return this.__busy && !this.__dead;
  }

  static isGroupBusy(units: readonly (UnitBody | undefined)[]): boolean {
    return units.some((unit) => unit?.isBusy());
  }

  static setGroupBusy(units: readonly (UnitBody | undefined)[], busy: boolean): void {
    for (const unit of units) unit?.setBusy(busy);
  }

  // ── Animation ──

  /** Enters the state at once; a state that the model lacks changes nothing. */
  evokeAnimState(stateId: string): void {
    const node = this.__unitNode;
    if (!node?.isAlive()) return;
    node.getAnimationController().setCurrentState(stateId);
    this.playAtSpeedOf(stateId);
  }

  /** By way of "idle": whoever still waits for the end of the previous animation is told first. */
  evokeAnimTrigger(triggerId: string): void {
    const node = this.__unitNode;
    if (!node?.isAlive()) return;
    node.getAnimationController().setCurrentState("idle");
    node.getAnimationController().trigger(triggerId);
    const state = triggerId.replace("on_", "");
    node.getStateListener().wait(state, () => this.playAtSpeedOf(state));
  }

  /** Once, the next time the unit has nothing to play. */
  waitIdleAndExec(callback: () => void): void {
    this.__unitNode?.getStateListener().wait("idle", callback);
  }

  getCurrentAnimState(): string | undefined {
    return this.__unitNode?.getAnimationController().getCurrentState();
  }

  /** `animSetId` is a path such as "heroes/AnimationController_aim.json". */
  changeAnimationController(animSetId: string): void {
    if (!this.hasModel()) return;
    const controller = loadAnimationSet(animSetId);
    this.__unitNode?.__applyAnimationController(controller);
  }

  setDefaultAnimationController(): void {
    const animSetId = describeUnit(this.__state).getAnimationSetId();
    if (animSetId) this.changeAnimationController(animSetId);
  }

  /** Also of what it plays at the moment. */
  setAnimationSpeed(multiplier: number): void {
    this.__animationSpeedMultiplier = multiplier;
    this.__applySpeedOf(this.getCurrentAnimState() ?? "idle");
  }

  /** Until it rests again. */
  private playAtSpeedOf(state: string): void {
    this.__applySpeedOf(state);
    this.__unitNode?.getStateListener().wait("idle", () => this.__applySpeedOf("idle"));
  }

  private __applySpeedOf(state: string): void {
    const slowest = state === "idle" ? SLOWEST_REST : SLOWEST_ACTION;
    const multiplier = Math.max(slowest, this.__animationSpeedMultiplier);
    this.__unitNode?.setAnimationSpeed(this.__speedOf(state) * multiplier);
  }

  private __speedOf(state: string): number {
    const { unit, attack } = this.visuals;
    switch (state) {
      case "idle":
      case "hit":
      case "death":
        return unit?.get("anim_speed")?.asDictionary().getNumber(state) || 1;
      case "attack":
      case "ability":
        return attack.unit?.getNumber(`${state}_speed`) || 1;
      default:
        return 1;
    }
  }

  // ── Bones ──

  /** In the coordinates of the unit's node when `local`, else in scene points. */
  getBonePosition(boneId: string, local = false): Point {
    return this.__unitNode?.getBonePosition(boneId, local) ?? { x: 0, y: 0 };
  }

  getHealthIndicatorPosition(local = false): Point {
    return this.getBonePosition("ch_attach_statusbar", local);
  }

  getDamageEffectSpawnPosition(local = false): Point {
    return this.getBonePosition("ch_attach_body", local);
  }

  getTargetIndicatorPosition(): Point {
    return this.getBonePosition("ch_attach_body");
  }
}

function sceneSize() {
  return platform.director.getRunningScene() ?? platform.view.getDesignSize();
}
