// The node of the interface tree; every element of the screens is one. Subclasses and screens replace
// the hooks whose names begin with two underscores, also on single instances.
import type { Action } from "#platform/actions/action";
import { assert } from "#platform/assert";
import type { Canvas } from "#platform/drawing/canvas";
import type { Point } from "#platform/geometry";
import { nextInstanceId } from "#platform/nodes/instance_id";
import { platform } from "#platform/platform";
import type { Context } from "./context";
import { DefaultTouchesInterceptionStrategy } from "./default_touches_interception_strategy";
import type { Layout } from "./layout";
import type { Touch, WheelScroll } from "./touch";
import { drawWidget } from "./widget_drawing";
import { layOutChildren } from "./widget_layout";
import { WidgetLayoutItem } from "./widget_layout_item";
import { ChildrenMap, checked, findByName, type WidgetClass } from "./widget_lookup";
import { WidgetSizing } from "./widget_sizing";

/** Anything may be a component: its `update` is called each frame when it has one. */
interface Component {
  name?: string;
  update?(dt: number): void;
}

export class Widget extends WidgetSizing {
  readonly __instanceId = nextInstanceId();
  /** In drawing order: later children stand above earlier ones. */
  __children: Widget[] = [];
  __name = "";
  __tag: unknown = undefined;
  __parent: Widget | undefined = undefined;
  __context: Context | undefined = undefined;
  __enabled = true;
  __hidden = false;
  __paused = false;
  __doRender = true;
  __layout: Layout | undefined = undefined;
  __layoutDirty = true;
  __components: object[] = [];
  __touchesHandler: DefaultTouchesInterceptionStrategy;

  /** Fields of a subclass are not set yet while the widget is added to the given parent. */
  constructor(parent?: Widget | null, touchesHandler?: DefaultTouchesInterceptionStrategy) {
    super();
    this.__touchesHandler = touchesHandler ?? DefaultTouchesInterceptionStrategy.getInstance();
    parent?.addChild(this);
  }

  // ───────── tree ─────────

  /** Adding a widget again to the parent it has changes nothing; with another parent it throws. */
  addChild(widget: Widget): void {
    assert(widget, `No widget to add to '${this.__name}'`);
    assert(widget !== this, `Widget '${this.__name}' cannot be its own child`);
    if (widget.__parent === this) return;
    assert(!widget.__parent, `Widget '${widget.__name}' has another parent: take it out first`);
    widget.__parent = this;
    this.__children.push(widget);
    this.__layout?.addWidget(widget);
    this.__markLayoutDirty();
    widget.setCurrentContext(this.__context);
  }

  /** Detaches the child without cleaning it up. */
  takeChildAt(index: number): Widget | undefined {
    const child = this.__children[index];
    if (!child) return undefined;
    this.__children.splice(index, 1);
    const itemIndex = this.__layout?.getWidgetIndex(child) ?? -1;
    if (itemIndex >= 0) this.__layout?.takeItemAt(itemIndex);
    child.__parent = undefined;
    child.setCurrentContext(undefined);
    this.__markLayoutDirty();
    return child;
  }

  removeChildAt(index: number): void {
    this.takeChildAt(index);
  }

  removeChild(widget: Widget | null | undefined): void {
    if (widget) this.takeChildAt(this.getChildIndex(widget));
  }

  removeFromParent(): void {
    this.__parent?.removeChild(this);
  }

  /** Also from another parent. */
  attachToParent(parent: Widget): void {
    if (this.__parent !== parent) this.removeFromParent();
    parent.addChild(this);
  }

  /** The widget itself when it has no parent. */
  getTopmostAncestor(): Widget {
    return this.__parent?.getTopmostAncestor() ?? this;
  }

  getParent(): Widget | undefined {
    return this.__parent;
  }

  hasParent(): boolean {
    return this.__parent !== undefined;
  }

  getChildren(): readonly Widget[] {
    return this.__children;
  }

  getChildrenCount(): number {
    return this.__children.length;
  }

  hasChildren(): boolean {
    return this.__children.length > 0;
  }

  getChildAt(index: number): Widget | undefined {
    return this.__children[index];
  }

  /** The topmost one that is shown; the point is in the frame of the children. */
  getChildAtPoint(point: Point): Widget | undefined {
    return this.__children.findLast((child) => !child.isHidden() && child.containsPoint(point));
  }

  getChildIndex(widget: Widget): number {
    return this.__children.indexOf(widget);
  }

  hasChild(widget: Widget): boolean {
    return this.__children.includes(widget);
  }

  /** Direct children only, unless recursive. */
  findChildByName(name: string, recursive = false): Widget | undefined {
    return findByName(this, name, recursive);
  }

  /** The first widget of that name below this one, at any depth; throws when it is missing or of another class. */
  requireChild<T extends Widget>(name: string, type: WidgetClass<T>): T {
    return checked(findByName(this, name, true), name, type, this);
  }

  /** For screens that reach many parts of a layout: one walk instead of one for each part. */
  static buildChildrenMap(widget: Widget): ChildrenMap {
    return new ChildrenMap(widget);
  }

  // ───────── names, flags, context ─────────

  setName(name: string): void {
    this.__name = name;
  }

  getName(): string {
    return this.__name;
  }

  /** A free value for the owner, such as an index or a record. */
  setTag(tag: unknown): void {
    this.__tag = tag;
  }

  getTag(): unknown {
    return this.__tag;
  }

  /** A disabled widget and its subtree take no input. */
  setEnabled(enabled: boolean): void {
    this.__enabled = enabled;
  }

  isEnabled(): boolean {
    return this.__enabled;
  }

  isDisabled(): boolean {
    return !this.__enabled;
  }

  /** A hidden widget and its subtree are neither drawn nor touched; box layouts give them no room. */
  setHidden(hidden: boolean): void {
    if (hidden === this.__hidden) return;
    this.__hidden = hidden;
    this.__markLayoutDirty();
  }

  isHidden(): boolean {
    return this.__hidden;
  }

  setVisible(visible: boolean): void {
    this.setHidden(!visible);
  }

  /** For timed actions. */
  get visible(): boolean {
    return !this.__hidden;
  }

  set visible(visible: boolean) {
    this.setHidden(!visible);
  }

  /** Switched off, the subtree is not drawn but keeps its room and its input. */
  doRender(render: boolean): void {
    this.__doRender = render;
  }

  isDoRender(): boolean {
    return this.__doRender;
  }

  /** Stops the updates of the widget, its components and its subtree. */
  setPause(paused: boolean): void {
    this.__paused = paused;
  }

  setCurrentContext(context: Context | null | undefined): void {
    this.__context = context ?? undefined;
    this.__markLayoutDirty(true);
    for (const child of this.__children) {
      child.__onContextChanged(this.__context);
      child.setCurrentContext(this.__context);
    }
  }

  getCurrentContext(): Context | undefined {
    return this.__context;
  }

  setTouchesHandler(strategy: DefaultTouchesInterceptionStrategy): void {
    this.__touchesHandler = strategy;
  }

  getTouchesHandler(): DefaultTouchesInterceptionStrategy {
    return this.__touchesHandler;
  }

  // ───────── layout ─────────

  /** Attaches a free layout in place of the present one; the children become its items, in their order. */
  setLayout(layout: Layout): void {
    assert(!layout.getParentWidget(), `The layout for '${this.__name}' belongs to another widget`);
    this.detachLayout();
    this.__layout = layout;
    layout.setParentWidget(this);
    for (const child of this.__children) layout.addWidget(child);
    this.__updateLayout();
  }

  /** Gives the layout up; the children stay and are placed by their own anchors from now on. */
  detachLayout(): Layout | undefined {
    const layout = this.__layout;
    if (!layout) return undefined;
    this.__layout = undefined;
    layout.forgetParentWidget();
    this.__markLayoutDirty();
    return layout;
  }

  getLayout(): Layout | undefined {
    return this.__layout;
  }

  hasLayout(): boolean {
    return this.__layout !== undefined;
  }

  layoutItem(): WidgetLayoutItem {
    return new WidgetLayoutItem(this);
  }

  /** The next drawing lays the widget out again and, unless selfOnly, all its ancestors. */
  __markLayoutDirty(selfOnly = false): void {
    this.__layoutDirty = true;
    if (!selfOnly) this.__parent?.__markLayoutDirty();
  }

  /** Works only on a dirty widget that is shown by a context. */
  __updateLayout(): void {
    if (!this.__context || !this.__layoutDirty) return;
    layOutChildren(this);
    this.__layoutDirty = false;
  }

  // ───────── frame ─────────

  addComponent(component: object): void {
    this.__components.push(component);
  }

  /** Removes the first component that is the given object or has the given name. */
  removeComponent(nameOrComponent: string | object): boolean {
    const index = this.__components.findIndex((component: Component) =>
      typeof nameOrComponent === "string"
        ? component.name === nameOrComponent
        : component === nameOrComponent,
    );
    if (index >= 0) this.__components.splice(index, 1);
    return index >= 0;
  }

  removeAllComponents(): void {
    this.__components.length = 0;
  }

  /** dt in seconds; hidden and disabled widgets are updated like any other. */
  update(dt: number): void {
    if (this.__paused) return;
    this.__updateSelf(dt);
    // By position with the count of the start: components and children may go while they are updated.
    const components: Component[] = this.__components;
    for (let i = 0, count = components.length; i < count; i++) components[i]?.update?.(dt);
    const children = this.__children;
    for (let i = 0, count = children.length; i < count; i++) children[i]?.update(dt);
  }

  render(canvas: Canvas, context: Context): void {
    drawWidget(this, canvas, context);
  }

  /** The action moves, scales and turns the widget itself, in widget coordinates. */
  runAction(action: Action): void {
    platform.log.log("widget: runAction");
    platform.actions.addAction(action, this, false);
  }

  /** Stops the widget's actions and drops its components; with recursive those of its subtree too. */
  cleanup(recursive = false): void {
    if (platform.actions.getNumberOfRunningActionsInTarget(this) > 0) {
      platform.actions.removeAllActionsFromTarget(this);
      platform.log.log("Widget: Removed events from widget");
    }
    if (recursive) for (const child of [...this.__children]) child.cleanup(true);
    this.removeAllComponents();
  }

  // ───────── input; a true answer means taken ─────────

  onTouchBegan(touch: Touch): boolean {
    return this.__touchesHandler.onTouchBegan(this, touch);
  }

  onTouchMoved(touch: Touch): boolean {
    return this.__touchesHandler.onTouchMoved(this, touch);
  }

  onTouchEnded(touch: Touch): boolean {
    return this.__touchesHandler.onTouchEnded(this, touch);
  }

  onTouchCanceled(touch: Touch): boolean {
    return this.__touchesHandler.onTouchCanceled(this, touch);
  }

  onMouseScroll(scroll: WheelScroll): boolean {
    return this.__touchesHandler.onMouseScroll(this, scroll);
  }

  // Two fingers and more: neither hit test nor touch strategy nor modal widget, first child first.

  onTouchesBegan(touches: Touch[]): boolean {
    if (this.__hidden || !this.__enabled) return false;
    return (
      this.__handleTouchesBegan(touches) || this.__children.some((c) => c.onTouchesBegan(touches))
    );
  }

  onTouchesMoved(touches: Touch[]): boolean {
    if (this.__hidden || !this.__enabled) return false;
    return (
      this.__handleTouchesMoved(touches) || this.__children.some((c) => c.onTouchesMoved(touches))
    );
  }

  onTouchesEnded(touches: Touch[]): boolean {
    if (this.__hidden || !this.__enabled) return false;
    return (
      this.__handleTouchesEnded(touches) || this.__children.some((c) => c.onTouchesEnded(touches))
    );
  }

  /**
   * From the root's frame into the frame of this widget's children. Scale, rotation and translation do
   * not count: input sees the plain rectangles.
   */
  mapToLocal(point: Point): Point {
    let { x, y } = point;
    for (let at: Widget | undefined = this; at; at = at.__parent) {
      x -= at.__origin.x + at.__margins.left + at.__childrenOffset.x;
      y -= at.__origin.y + at.__margins.top + at.__childrenOffset.y;
    }
    return { x, y };
  }

  /** The way back of mapToLocal. */
  mapToRoot(point: Point): Point {
    const inParent = this.mapToParent(point);
    return this.__parent?.mapToRoot(inParent) ?? inParent;
  }
}
