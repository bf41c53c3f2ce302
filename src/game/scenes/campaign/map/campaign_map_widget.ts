// The points of one arc with the paths between them: their states, a tap on one, and the glide that the wheel
// starts. Dragging belongs to the scroll widget around it.
import { Event } from "#engine/events/event";
import { isHit } from "#engine/ui/default_touches_interception_strategy";
import { ignoresTouch, isSecondTap, noteClick } from "#engine/ui/double_tap";
import type { ScrollWidget } from "#engine/ui/scroll_widget";
import type { Touch, WheelScroll } from "#engine/ui/touch";
import { Widget } from "#engine/ui/widget";
import type { Arc } from "#game_core/campaign/arc";
import type { PassedPointState } from "#game_core/campaign/passed_point_state";
import { PointType } from "#game_core/model/enums";
import { scaleTo } from "#platform/actions/actions";
import type { Canvas } from "#platform/drawing/canvas";
import type { Size } from "#platform/geometry";
import { platform } from "#platform/platform";
import { InfoPopup } from "../../../client/ui/popups/info_popup";
import { Config } from "../../../core/config";
import { Lifetime } from "../../../core/navigation/lifetime";
import { game } from "../../../globals";
import { type CampaignMapVertex, makeVertices, sizeAround } from "./campaign_map_vertex";
import { makeGatePopup, placeGatePopup } from "./gate_popup";
import { MapPaths } from "./map_paths";
import { PointWidget } from "./point_widget";

/** px from a point's centre within which a tap means it. */
const TAP_REACH = 50;
const GLIDE_FRAMES = 20;
/** px of a glide for each unit of the wheel, and the px before the map's left end over which that fades. */
const WHEEL_SPEED = 3.8;
const WHEEL_FADE = 200;
const GATE_SWAP_MS = 100;
const REVEAL_DELAY_MS = 500;

export class CampaignMapWidget extends Widget {
  readonly onVertexSelected = new Event<[vertex: CampaignMapVertex]>("map.vertex_selected");
  /** A glide has moved the map by this share of its width. */
  readonly onMapScroll = new Event<[fraction: number]>("map.scroll");
  __arc: Arc | undefined;
  __vertices: CampaignMapVertex[] = [];
  /** Where the map centres; it has no look of its own. */
  __selectedVertex: CampaignMapVertex | undefined;
  /** Those that the rank opens and that are not passed, reachable or not. */
  __availableGates: CampaignMapVertex[] = [];
  /** The glide: frames left, the scroll offset at its start, its distance. */
  __counter = 0;
  __start = 0;
  __offset = 0;
  private __minSize: Size = { width: 0, height: 0 };
  private __ignoreTouchEnd = true;
  private __storedTouchX = 0;
  private scrollWidget: ScrollWidget | undefined;
  private wasDrawn = false;
  /** What the last pass has opened lights up in a moment. */
  private isRevealing = false;
  private readonly paths = new MapPaths();
  private readonly lifetime = new Lifetime();

  constructor(parent?: Widget) {
    super(parent);
    this.onVertexSelected.connect(({ uid }) => platform.log.log(`id=${uid}`));
  }

  setParentScrollWidget(scrollWidget: ScrollWidget): void {
    this.scrollWidget = scrollWidget;
  }

  override __minimumSize(): Size {
    return this.__minSize;
  }

  override cleanup(recursive = false): void {
    this.lifetime.end();
    super.cleanup(recursive);
  }

  // ── States of the points ──

  /** With `openAnimation` what the current point opens stays unreached until `updatePointState`. */
  setArc(arc: Arc, openAnimation: boolean): void {
    const progress = game.CampaignProgressService;
    const current = progress.currentPointInArc(arc.id);
    this.__arc = arc;
    this.__vertices = makeVertices(arc.id);
    this.__minSize = sizeAround(this.__vertices);
    this.__availableGates = this.__vertices.filter(({ isGate, locked }) => isGate && !locked);
    this.markVertexAvailable(this.__vertices[0]);
    const available = progress.getArcAvailablePoints(arc.id) ?? [];
    this.loadState(progress.getArcProgress(arc.id) ?? [], available, current);
    if (openAnimation && current) {
      const opened = this.findAll(progress.getArcAvailablePoints(arc.id, current) ?? []);
      for (const vertex of opened) vertex.available = false;
    }
    for (const vertex of this.__vertices) this.__drawVertex(vertex);
  }

  /** Draws nothing anew. */
  loadState(
    passed: readonly PassedPointState[],
    availableUids: readonly string[],
    currentUid?: string,
  ): void {
    for (const { uid } of passed) {
      const vertex = this.__findVertex(uid);
      if (vertex) this.markVertexVisited(vertex);
      else platform.log.log(`point uid=${uid} does not exist while marked visited`);
    }
    for (const vertex of this.findAll(availableUids)) this.markVertexAvailable(vertex);
    if (currentUid) this.__selectVertex(this.__findVertex(currentUid));
  }

  /** The point has just been passed; a moment later those behind it light up. */
  updatePointState(vertex: CampaignMapVertex): void {
    if (vertex.isGate && !vertex.visited) this.passGate(vertex);
    else this.markVertexVisited(vertex, true);
    this.__selectVertex(vertex);
    this.isRevealing = true;
    this.lifetime.after(REVEAL_DELAY_MS, () => {
      this.isRevealing = false;
      this.refreshProgress();
    });
  }

  /** A pass may have gone unanswered or been made in another tab, and a new rank opens gates. */
  refreshProgress(): void {
    this.openGates();
    const progress = game.CampaignProgressService;
    const arcId = this.__arc?.id ?? "";
    const passed = (progress.getArcProgress(arcId) ?? []).map(({ uid }) => uid);
    for (const vertex of this.findAll(passed)) {
      if (!vertex.visited) this.markVertexVisited(vertex, true);
    }
    if (this.isRevealing) return;
    for (const vertex of this.findAll(progress.getArcAvailablePoints(arcId) ?? [])) {
      if (!vertex.available) this.markVertexAvailable(vertex, true);
    }
  }

  /** Shows the power of every mission, also of those not reached. */
  refreshMap(teamPower: number): void {
    for (const { type, bitmap } of this.__vertices) {
      if (type === PointType.Mission && bitmap instanceof PointWidget) bitmap.showPower(teamPower);
    }
  }

  markVertexVisited(vertex = this.__selectedVertex, redraw = false): void {
    if (!vertex) return;
    this.__availableGates = this.__availableGates.filter((gate) => gate !== vertex);
    vertex.visited = true;
    vertex.available = false;
    if (redraw) this.__drawVertex(vertex);
  }

  markVertexAvailable(vertex = this.__selectedVertex, redraw = false): void {
    if (!vertex) return;
    vertex.available = true;
    const gates = this.__availableGates;
    if (vertex.isGate && !vertex.locked && !gates.includes(vertex)) gates.push(vertex);
    if (redraw) this.__drawVertex(vertex);
  }

  __findVertex(uid: string): CampaignMapVertex | undefined {
    return this.__vertices.find((vertex) => vertex.uid === uid);
  }

  __selectVertex(vertex: CampaignMapVertex | undefined): void {
    this.__selectedVertex = vertex;
  }

  private findAll(uids: readonly string[]): CampaignMapVertex[] {
    return uids.flatMap((uid) => this.__findVertex(uid) ?? []);
  }

  private openGates(): void {
    for (const gate of this.__vertices) {
      if (!gate.locked || gate.isAboveRank()) continue;
      gate.locked = false;
      if (!gate.visited) this.__availableGates.push(gate);
      this.__drawVertex(gate);
    }
  }

  private passGate(gate: CampaignMapVertex): void {
    closePopupOf(gate);
    gate.bitmap?.runAction(scaleTo(GATE_SWAP_MS / 1000, 0.1));
    this.lifetime.after(GATE_SWAP_MS, () => {
      this.markVertexVisited(gate, true);
      gate.bitmap?.setScale(0.01);
      gate.bitmap?.runAction(scaleTo(GATE_SWAP_MS / 1000, 1));
    });
  }

  // ── Drawing ──

  private __drawVertex(vertex: CampaignMapVertex): void {
    vertex.bitmap?.cleanup(true);
    vertex.bitmap?.removeFromParent();
    closePopupOf(vertex);
    vertex.bitmap = new PointWidget(vertex, this.__arc?.id ?? "");
    this.addChild(vertex.bitmap);
    if (vertex.isGate && vertex.available && !vertex.locked) this.announceOpenGate(vertex);
    // A notice lies above all points, also those drawn after it.
    for (const { popup } of this.__vertices) {
      popup?.removeFromParent();
      if (popup) this.addChild(popup);
    }
  }

  private announceOpenGate(gate: CampaignMapVertex): void {
    gate.popup = makeGatePopup(gate, "opened");
    gate.popup.show(this);
    gate.popup.onClicked.connect(() => this.choose(gate));
    if (this.wasDrawn) placeGatePopup(gate.popup, gate, this);
  }

  override __renderSelf(canvas: Canvas): void {
    // The first drawing comes before any update, and would paint the texts of the whole road.
    if (!this.wasDrawn) this.hidePointsOutOfSight();
    const { x: tx, y: ty } = this.getOrigin();
    canvas.pushTransform({ a: 1, b: 0, c: 0, d: 1, tx, ty });
    for (const from of this.__vertices) {
      if (!this.wasDrawn && from.popup) placeGatePopup(from.popup, from, this);
      for (const to of from.connections.values()) {
        if (!to || (from.bitmap?.isHidden() && to.bitmap?.isHidden())) continue;
        this.paths.__drawConnection(canvas, from.position, to.position, from.visited || to.visited);
      }
    }
    canvas.popTransform();
    this.wasDrawn = true;
  }

  /** In place of the update of the whole tree: what stands on the map gets none. */
  override update(): void {
    this.stepGlide();
    this.hidePointsOutOfSight();
  }

  private hidePointsOutOfSight(): void {
    if (!this.scrollWidget) return;
    const halfView = this.scrollWidget.getWidth() / 2;
    const middle = halfView - this.scrollX;
    for (const { position, bitmap } of this.__vertices) {
      bitmap?.setHidden(Math.abs(position.x - middle) > halfView + bitmap.getWidth() / 2);
    }
  }

  // ── Gliding ──

  /** 0 at the map's left end, negative further right. */
  get scrollX(): number {
    return this.scrollWidget?.getChildrenOffset().x ?? 0;
  }

  /** From where the map stands; it replaces a running glide. */
  glideBy(distance: number): void {
    this.__start = this.scrollX;
    this.__offset = distance;
    this.__counter = GLIDE_FRAMES;
  }

  /** What a finger comes down on must stay under it; but a tap too many means nothing there. */
  stopGlideUnder(touch: Touch): void {
    if (!isSecondTap(this, touch)) this.__counter = 0;
  }

  override __handleMouseScroll({ scrollY }: WheelScroll): boolean {
    const share = scrollY > 0 ? Math.min(-this.scrollX, WHEEL_FADE) / WHEEL_FADE : 1;
    this.glideBy(share * WHEEL_SPEED * scrollY);
    return true;
  }

  private stepGlide(): void {
    const { scrollWidget, scrollX: before } = this;
    if (this.__counter === 0 || !scrollWidget) {
      this.__offset = 0;
      return;
    }
    this.__counter -= 1;
    const eased = Math.sin(((1 - this.__counter / GLIDE_FRAMES) * Math.PI) / 2);
    const x = Math.min(0, this.__start + eased * this.__offset);
    scrollWidget.setOffset(x, scrollWidget.getChildrenOffset().y);
    this.onMapScroll.notify((this.scrollX - before) / this.getWidth());
  }

  // ── Taps ──

  override __handleTouchBegan(touch: Touch): boolean {
    this.__storedTouchX = touch.position.x;
    const isOnNotice = (child: Widget) => child instanceof InfoPopup && isHit(child, touch);
    this.__ignoreTouchEnd = this.getChildren().some(isOnNotice);
    return false;
  }

  override __handleTouchMoved(): boolean {
    return this.forgetTap();
  }

  override __handleTouchCanceled(): boolean {
    return this.forgetTap();
  }

  /** Only a touch that began on the map can be a tap: the end of every other one comes here too. */
  override __handleTouchEnded(touch: Touch): boolean {
    const drift = Math.abs(touch.position.x - this.__storedTouchX);
    const isTap = !this.__ignoreTouchEnd && drift <= Config.TOUCH_MOVE_THRESHOLD;
    this.forgetTap();
    const vertex = isTap ? this.vertexUnder(touch) : undefined;
    if (!vertex?.isReached || ignoresTouch(vertex, touch)) return false;
    noteClick(vertex, touch);
    if (vertex.locked && !vertex.visited) this.explainClosedGate(vertex);
    else this.choose(vertex);
    return false;
  }

  override __handleTouchesBegan(): boolean {
    this.forgetTap();
    return true;
  }

  private forgetTap(): false {
    this.__ignoreTouchEnd = true;
    return false;
  }

  private vertexUnder(touch: Touch): CampaignMapVertex | undefined {
    const { x, y } = this.mapToLocal(touch.position);
    return this.__vertices.find(
      ({ position }) =>
        Math.abs(position.x - x) < TAP_REACH && Math.abs(position.y - y) < TAP_REACH,
    );
  }

  private choose(vertex: CampaignMapVertex): void {
    this.__selectVertex(vertex);
    this.onVertexSelected.notify(vertex);
  }

  private explainClosedGate(gate: CampaignMapVertex): void {
    const name = `popup_${gate.uid}`;
    if (this.findChildByName(name)) return;
    const popup = makeGatePopup(gate, "closed");
    popup.setName(name);
    popup.secondClick = false;
    popup.show(this);
    placeGatePopup(popup, gate, this);
    popup.setBigButton();
  }
}

function closePopupOf(gate: CampaignMapVertex): void {
  gate.popup?.removePopup();
  gate.popup = undefined;
}
