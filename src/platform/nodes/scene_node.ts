// A node of the scene tree: place, order, life cycle, and the calls and actions that hang on it.
// Coordinates are y-up; children count from the lower left corner of their parent's box.
import type { Container } from "pixi.js";
import type { Action } from "../actions/action";
import { graphics } from "../drawing/graphics";
import {
  type AffineTransform,
  applyTransform,
  type Color,
  colorNumber,
  DEGREE,
  IDENTITY,
  invertTransform,
  joinTransforms,
  type Point,
  type Rect,
  type Size,
  transformRect,
} from "../geometry";
import { platform } from "../globals";
import { unloadPicture } from "../loading/unload_picture";
import { nextInstanceId } from "./instance_id";

export class SceneNode {
  readonly __instanceId = nextInstanceId();
  name = "";
  /** What PixiJS draws for this node: its picture and its children. Undefined without a page. */
  readonly display: Container | undefined;

  private parentNode: SceneNode | undefined;
  /** In drawing order. */
  private readonly children: SceneNode[] = [];
  private ownOrder = 0;
  /** Tells apart children of equal order: the first added is drawn first. */
  private arrival = 0;
  private arrivals = 0;
  private isOnStage = false;
  private picture: Container | undefined;

  private readonly position: Point = { x: 0, y: 0 };
  private normalizedPosition: Point | undefined;
  private readonly scale: Point = { x: 1, y: 1 };
  private readonly turn: Point = { x: 0, y: 0 };
  private readonly anchor: Point = { x: 0, y: 0 };
  private readonly size: Size = { width: 0, height: 0 };
  private isVisible = true;
  private ownOpacity = 255;
  private ownColor: Color = { r: 255, g: 255, b: 255 };

  constructor() {
    const drawing = graphics();
    if (drawing) this.display = new drawing.pixi.Container();
  }

  // ── Tree ──

  get parent(): SceneNode | undefined {
    return this.parentNode;
  }

  /** In drawing order; those of order below 0 lie under this node's own picture. */
  getChildren(): readonly SceneNode[] {
    return this.children;
  }

  getChildByName(name: string): SceneNode | undefined {
    return this.children.find((child) => child.name === name);
  }

  addChild(child: SceneNode, order = 0): void {
    for (let node: SceneNode | undefined = this; node; node = node.parentNode) {
      if (node === child) throw new Error(`Node "${child.name}" cannot lie within itself`);
    }
    child.removeFromParent(false);
    child.parentNode = this;
    child.ownOrder = order;
    this.arrivals += 1;
    child.arrival = this.arrivals;
    this.insert(child);
    child.applyNormalizedPosition();
    if (this.isOnStage) child.onEnter();
  }

  get order(): number {
    return this.ownOrder;
  }

  set order(order: number) {
    this.setOrder(order);
  }

  setOrder(order: number): void {
    if (order === this.ownOrder) return;
    this.ownOrder = order;
    const parent = this.parentNode;
    if (!parent) return;
    parent.children.splice(parent.children.indexOf(this), 1);
    parent.insert(this);
  }

  /** Without clean-up the child keeps its actions and timers, and goes on when it is added again. */
  removeChild(child: SceneNode | undefined, cleanup = true): void {
    const index = child ? this.children.indexOf(child) : -1;
    if (!child || index < 0) return;
    // Off the list first: the hooks below may themselves remove this child.
    this.children.splice(index, 1);
    child.display?.removeFromParent();
    if (child.isOnStage) child.onExit();
    if (cleanup) child.cleanup();
    if (child.parentNode === this && !this.children.includes(child)) child.parentNode = undefined;
  }

  removeAllChildren(cleanup = true): void {
    for (const child of [...this.children]) this.removeChild(child, cleanup);
  }

  removeFromParent(cleanup = true): void {
    this.parentNode?.removeChild(this, cleanup);
    // Left over when the parent is just removing this node and has it off its list already.
    this.parentNode = undefined;
  }

  private insert(child: SceneNode): void {
    const next = this.children.findIndex(
      (other) =>
        other.ownOrder > child.ownOrder ||
        (other.ownOrder === child.ownOrder && other.arrival > child.arrival),
    );
    const index = next < 0 ? this.children.length : next;
    this.children.splice(index, 0, child);
    if (!this.display || !child.display) return;
    child.display.removeFromParent();
    this.display.addChildAt(child.display, index + (this.picture && child.ownOrder >= 0 ? 1 : 0));
  }

  // ── Place ──

  get x(): number {
    return this.position.x;
  }

  set x(x: number) {
    this.setPosition(x, this.position.y);
  }

  get y(): number {
    return this.position.y;
  }

  set y(y: number) {
    this.setPosition(this.position.x, y);
  }

  getPosition(): Point {
    return { x: this.position.x, y: this.position.y };
  }

  getPositionX(): number {
    return this.position.x;
  }

  getPositionY(): number {
    return this.position.y;
  }

  setPosition(x: number | Point, y = 0): void {
    this.normalizedPosition = undefined;
    if (typeof x === "number") this.place(x, y);
    else this.place(x.x, x.y);
  }

  /** In fractions of the parent's size, also after that changes; until the next `setPosition`. */
  setNormalizedPosition(x: number, y: number): void {
    this.normalizedPosition = { x, y };
    this.applyNormalizedPosition();
  }

  private applyNormalizedPosition(): void {
    if (!this.normalizedPosition || !this.parentNode) return;
    const { width, height } = this.parentNode.size;
    this.place(this.normalizedPosition.x * width, this.normalizedPosition.y * height);
  }

  private place(x: number, y: number): void {
    this.position.x = x;
    this.position.y = y;
    this.display?.position.set(x, y);
  }

  get scaleX(): number {
    return this.scale.x;
  }

  set scaleX(x: number) {
    this.setScale(x, this.scale.y);
  }

  get scaleY(): number {
    return this.scale.y;
  }

  set scaleY(y: number) {
    this.setScale(this.scale.x, y);
  }

  setScale(x: number, y = x): void {
    this.scale.x = x;
    this.scale.y = y;
    this.display?.scale.set(x, y);
  }

  /** Degrees clockwise, as all turns of nodes. */
  get rotation(): number {
    return this.turn.x;
  }

  set rotation(degrees: number) {
    this.setTurn(degrees, degrees);
  }

  /** Tilts the vertical axis only. */
  get rotationX(): number {
    return this.turn.x;
  }

  set rotationX(degrees: number) {
    this.setTurn(degrees, this.turn.y);
  }

  /** Tilts the horizontal axis only. */
  get rotationY(): number {
    return this.turn.y;
  }

  set rotationY(degrees: number) {
    this.setTurn(this.turn.x, degrees);
  }

  private setTurn(x: number, y: number): void {
    this.turn.x = x;
    this.turn.y = y;
    this.display?.skew.set(x * DEGREE, -y * DEGREE);
  }

  get anchorX(): number {
    return this.anchor.x;
  }

  set anchorX(x: number) {
    this.setAnchor(x, this.anchorY);
  }

  get anchorY(): number {
    return this.anchor.y;
  }

  set anchorY(y: number) {
    this.setAnchor(this.anchor.x, y);
  }

  /** The point of the box that lies at the node's position, in fractions from the lower left. */
  setAnchor(x: number, y: number): void {
    this.anchor.x = x;
    this.anchor.y = y;
    this.placePivot();
  }

  get width(): number {
    return this.size.width;
  }

  set width(width: number) {
    this.setContentSize(width, this.size.height);
  }

  get height(): number {
    return this.size.height;
  }

  set height(height: number) {
    this.setContentSize(this.size.width, height);
  }

  getContentSize(): Size {
    return { width: this.size.width, height: this.size.height };
  }

  setContentSize(size: Size | number, height = 0): void {
    const next = typeof size === "number" ? { width: size, height } : size;
    if (next.width === this.size.width && next.height === this.size.height) return;
    this.size.width = next.width;
    this.size.height = next.height;
    this.placePivot();
    this.layoutPicture();
    for (const child of this.children) child.applyNormalizedPosition();
  }

  private placePivot(): void {
    this.display?.pivot.set(this.anchor.x * this.size.width, this.anchor.y * this.size.height);
  }

  /** From this node's coordinates to its parent's. */
  getNodeToParentTransform(): AffineTransform {
    const cosX = Math.cos(this.turn.x * DEGREE);
    const sinX = Math.sin(this.turn.x * DEGREE);
    const cosY = Math.cos(this.turn.y * DEGREE);
    const sinY = Math.sin(this.turn.y * DEGREE);
    const a = cosY * this.scale.x;
    const b = -sinY * this.scale.x;
    const c = sinX * this.scale.y;
    const d = cosX * this.scale.y;
    const pivotX = this.anchor.x * this.size.width;
    const pivotY = this.anchor.y * this.size.height;
    return {
      a,
      b,
      c,
      d,
      tx: this.position.x - a * pivotX - c * pivotY,
      ty: this.position.y - b * pivotX - d * pivotY,
    };
  }

  /** To the coordinates of the scene, or of the topmost parent when the node lies in none. */
  getNodeToWorldTransform(): AffineTransform {
    let transform: AffineTransform = IDENTITY;
    for (let node: SceneNode | undefined = this; node; node = node.parentNode) {
      transform = joinTransforms(node.getNodeToParentTransform(), transform);
    }
    return transform;
  }

  convertToWorldSpace(point: Point): Point {
    return applyTransform(this.getNodeToWorldTransform(), point);
  }

  convertToNodeSpace(point: Point): Point {
    return applyTransform(invertTransform(this.getNodeToWorldTransform()), point);
  }

  /** The node's own box with all its parents' transforms; children do not count. */
  getBoundingBoxToWorld(): Rect {
    return transformRect(this.getNodeToWorldTransform(), { x: 0, y: 0, ...this.size });
  }

  // ── Look ──

  /** Hides the whole subtree. */
  get visible(): boolean {
    return this.isVisible;
  }

  set visible(visible: boolean) {
    this.isVisible = visible;
    if (this.display) this.display.visible = visible;
  }

  /** 0 to 255; of the node's own picture only, as the colour. */
  get opacity(): number {
    return this.ownOpacity;
  }

  set opacity(opacity: number) {
    this.ownOpacity = opacity;
    this.refreshLook();
  }

  get color(): Color {
    return this.ownColor;
  }

  set color(color: Color) {
    this.ownColor = { ...color };
    this.refreshLook();
  }

  /** Puts what the node itself shows between its children below and above order 0. */
  protected setPicture(picture: Container | undefined): void {
    if (picture === this.picture) return;
    this.picture?.removeFromParent();
    this.picture = picture;
    if (!picture || !this.display) return;
    const below = this.children.filter((child) => child.ownOrder < 0).length;
    this.display.addChildAt(picture, below);
    this.layoutPicture();
    this.refreshLook();
  }

  protected getPicture(): Container | undefined {
    return this.picture;
  }

  /**
   * Nodes count upwards, pictures downwards: the picture is turned over and hung at the box's upper edge.
   * Called when picture or size change; override it for pictures that are placed otherwise.
   */
  protected layoutPicture(): void {
    this.picture?.scale.set(1, -1);
    this.picture?.position.set(0, this.size.height);
  }

  /** Brings opacity and colour to the picture. */
  protected refreshLook(): void {
    if (!this.picture) return;
    this.picture.alpha = this.ownOpacity / 255;
    this.picture.tint = colorNumber(this.ownColor);
  }

  // ── Life cycle: overrides call the base first ──

  /** True between entering and leaving the running scene. */
  isRunning(): boolean {
    return this.isOnStage;
  }

  /** The node joins the running scene, or is set going again by hand. A second entry changes nothing. */
  onEnter(): void {
    if (this.isOnStage) return;
    this.isOnStage = true;
    this.resume();
    for (const child of [...this.children]) {
      if (child.parentNode === this && this.isOnStage && !child.isOnStage) child.onEnter();
    }
  }

  /** The node leaves the running scene, or is halted by hand. A second exit changes nothing. */
  onExit(): void {
    if (!this.isOnStage) return;
    this.isOnStage = false;
    this.pause();
    for (const child of [...this.children]) if (child.isOnStage) child.onExit();
  }

  /** Ends actions, updates, timers and listeners of the whole subtree for good; the nodes stay usable. */
  cleanup(): void {
    platform.actions.removeAllActionsFromTarget(this);
    platform.scheduler.unscheduleAll(this);
    platform.input.removeListenersOf(this);
    if (this.picture) unloadPicture(this.picture);
    for (const child of [...this.children]) if (child.parentNode === this) child.cleanup();
  }

  // ── Calls and actions ──

  /** From the next frame on `update` is called once a frame, by rising priority. */
  scheduleUpdate(priority = 0): void {
    platform.scheduler.scheduleUpdate(this, priority, !this.isOnStage);
  }

  unscheduleUpdate(): void {
    platform.scheduler.unscheduleUpdate(this);
  }

  update(_dt: number): void {}

  /** Seconds between the calls, 0 for every frame. Waits until the node is in the running scene. */
  schedule(
    callback: (dt: number) => void,
    interval = 0,
    repeats = Number.POSITIVE_INFINITY,
    delay = 0,
    key = `callback ${nextInstanceId()}`,
  ): void {
    const paused = !this.isOnStage;
    platform.scheduler.schedule(this, key, callback, interval, { repeats, delay, paused });
  }

  scheduleOnce(callback: (dt: number) => void, delay: number, key?: string): void {
    this.schedule(callback, delay, 0, 0, key);
  }

  unschedule(key: string): void {
    platform.scheduler.unschedule(this, key);
  }

  runAction(action: Action): Action {
    platform.actions.addAction(action, this, !this.isOnStage);
    return action;
  }

  stopAllActions(): void {
    platform.actions.removeAllActionsFromTarget(this);
  }

  stopAction(action: Action): void {
    platform.actions.removeAction(action);
  }

  getNumberOfRunningActions(): number {
    return platform.actions.getNumberOfRunningActionsInTarget(this);
  }

  /** Halts this node's present actions, update and timers, not its children's. */
  pause(): void {
    platform.scheduler.pauseTarget(this);
    platform.actions.pauseTarget(this);
  }

  resume(): void {
    platform.scheduler.resumeTarget(this);
    platform.actions.resumeTarget(this);
  }

  /** Freezes what this node has running now; what starts later runs. Returns the way to thaw it. */
  freeze(): () => void {
    const thawCalls = platform.scheduler.freezeTarget(this);
    const thawActions = platform.actions.freezeTarget(this);
    return () => {
      thawCalls();
      thawActions();
    };
  }

  /** Nodes live as long as somebody holds them: both do nothing. */
  retain(): void {}

  release(): void {}
}
