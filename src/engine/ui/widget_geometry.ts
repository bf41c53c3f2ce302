// A widget's rectangle and its drawing transform: everything about it that needs no tree.
import type { AffineTransform, Point, Rect, Size } from "#platform/geometry";
import {
  type Length,
  type PointArguments,
  type PointValue,
  type SizeArguments,
  units,
} from "../units";

export interface Margins<Value = number> {
  left: Value;
  right: Value;
  top: Value;
  bottom: Value;
}

export abstract class WidgetGeometry {
  __origin: Point = { x: 0, y: 0 };
  /** A new widget covers the whole design area. */
  __size: Size = units.size("1vw", "1vh");
  /** Shifts all children, when drawing and when mapping touches. */
  __childrenOffset: Point = { x: 0, y: 0 };
  __margins: Margins = { left: 0, right: 0, top: 0, bottom: 0 };
  /** Fractions of the size; rotation and scale turn about this point. */
  __pivot: Point = { x: 0.5, y: 0.5 };
  /** Radians, clockwise. */
  __rotation = 0;
  __scale: Point = { x: 1, y: 1 };
  /** Drawing-only shift in px; touches do not see it. */
  __translate: Point = { x: 0, y: 0 };
  __transform: AffineTransform = { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };
  __transformDirty = true;
  /** Convex, from the widget's upper left corner. */
  __clipPolygon: readonly Point[] = [];
  __clipsByPolygon = false;

  abstract __markLayoutDirty(selfOnly?: boolean): void;

  /** Called when the size really changes, before the layout is marked dirty. */
  __sizeChanged(_newSize: Size, _oldSize: Size): void {}

  setSize(...size: SizeArguments): void {
    if (this.__storeSize(units.size(...size))) this.__markLayoutDirty();
  }

  /** Answers whether the size changed. */
  __storeSize(size: Size): boolean {
    const old = this.__size;
    if (size.width === old.width && size.height === old.height) return false;
    this.__size = size;
    this.__sizeChanged(size, old);
    return true;
  }

  getSize(): Size {
    return this.__size;
  }

  getWidth(): number {
    return this.__size.width;
  }

  getHeight(): number {
    return this.__size.height;
  }

  setWidth(width: Length): void {
    this.setSize(width, this.__size.height);
  }

  setHeight(height: Length): void {
    this.setSize(this.__size.width, height);
  }

  setOrigin(...origin: PointArguments): void {
    this.__origin = units.point(...origin);
  }

  /** The live record: changing its x and y moves the widget. */
  getOrigin(): Point {
    return this.__origin;
  }

  /** The same as setOrigin, in the form in which timed actions call it. */
  setPosition(x: Length | PointValue, y: Length = 0): void {
    if (typeof x === "object") this.setOrigin(x);
    else this.setOrigin(x, y);
  }

  getPosition(): Point {
    return this.getOrigin();
  }

  getPositionX(): number {
    return this.__origin.x;
  }

  getPositionY(): number {
    return this.__origin.y;
  }

  setChildrenOffset(...offset: PointArguments): void {
    this.__childrenOffset = units.point(...offset);
  }

  getChildrenOffset(): Point {
    return this.__childrenOffset;
  }

  /** In the order left, right, top, bottom. */
  setMargins(
    ...margins: [Margins<Length>] | [left: Length, right: Length, top: Length, bottom: Length]
  ): void {
    const [first, right = 0, top = 0, bottom = 0] = margins;
    const given = typeof first === "object" ? first : { left: first, right, top, bottom };
    this.__margins = {
      left: units.map(given.left),
      right: units.map(given.right),
      top: units.map(given.top),
      bottom: units.map(given.bottom),
    };
    this.__markLayoutDirty(true);
  }

  setLeftMargin(left: Length): void {
    this.setMargins({ ...this.__margins, left });
  }

  setRightMargin(right: Length): void {
    this.setMargins({ ...this.__margins, right });
  }

  setTopMargin(top: Length): void {
    this.setMargins({ ...this.__margins, top });
  }

  setBottomMargin(bottom: Length): void {
    this.setMargins({ ...this.__margins, bottom });
  }

  getMargins(): Margins {
    return this.__margins;
  }

  /** The size less the margins. */
  getContentSize(): Size {
    const { left, right, top, bottom } = this.__margins;
    return { width: this.__size.width - left - right, height: this.__size.height - top - bottom };
  }

  /** What lies within the margins, in the frame of the origin. */
  getContentsRect(): Rect {
    const { x, y } = this.__origin;
    return { x: x + this.__margins.left, y: y + this.__margins.top, ...this.getContentSize() };
  }

  /** The point is in the frame of the origin; edges count. */
  containsPoint(point: Point): boolean {
    return liesIn(point, this.__origin, this.__size);
  }

  /** From the frame of the children into that of the origin. */
  mapToParent({ x, y }: Point): Point {
    const corner = this.getContentsRect();
    return { x: x + corner.x + this.__childrenOffset.x, y: y + corner.y + this.__childrenOffset.y };
  }

  setClipPolygon(corners: readonly Point[]): void {
    this.__clipPolygon = corners;
  }

  /** The children are clipped by the polygon, whatever `__clipChildren` answers. */
  setClipsByPolygon(clips: boolean): void {
    this.__clipsByPolygon = clips;
  }

  setPivot(...pivot: [Point] | [x: number, y: number]): void {
    this.__pivot = pointOf(pivot);
    this.__transformDirty = true;
  }

  setRotation(radians: number): void {
    this.__rotation = radians;
    this.__transformDirty = true;
  }

  turnBy(radians: number): void {
    this.setRotation(this.__rotation + radians);
  }

  setRotationDeg(degrees: number): void {
    this.setRotation((degrees * Math.PI) / 180);
  }

  getRotationDeg(): number {
    return (this.__rotation * 180) / Math.PI;
  }

  /** One number sets both axes. */
  setScale(...scale: [number | Point] | [x: number, y: number]): void {
    const [first, y] = scale;
    this.__scale =
      typeof first === "object" ? { x: first.x, y: first.y } : { x: first, y: y ?? first };
    this.__transformDirty = true;
  }

  getScale(): Point {
    return this.__scale;
  }

  setScaleX(x: number): void {
    this.setScale(x, this.__scale.y);
  }

  getScaleX(): number {
    return this.__scale.x;
  }

  setScaleY(y: number): void {
    this.setScale(this.__scale.x, y);
  }

  getScaleY(): number {
    return this.__scale.y;
  }

  setTranslate(...translate: [Point] | [x: number, y: number]): void {
    this.__translate = pointOf(translate);
    this.__transformDirty = true;
  }

  shiftBy(...shift: [Point] | [x: number, y: number]): void {
    const { x, y } = pointOf(shift);
    this.setTranslate(this.__translate.x + x, this.__translate.y + y);
  }

  getTranslate(): Point {
    return this.__translate;
  }

  // Timed actions drive a widget through these properties and the position operations above.

  get scaleX(): number {
    return this.__scale.x;
  }

  set scaleX(x: number) {
    this.setScaleX(x);
  }

  get scaleY(): number {
    return this.__scale.y;
  }

  set scaleY(y: number) {
    this.setScaleY(y);
  }

  get rotationX(): number {
    return this.getRotationDeg();
  }

  set rotationX(degrees: number) {
    this.setRotationDeg(degrees);
  }

  get rotationY(): number {
    return this.getRotationDeg();
  }

  set rotationY(degrees: number) {
    this.setRotationDeg(degrees);
  }

  /**
   * Brings the drawing transform up to date after a transform setter. Moving or resizing alone leaves
   * it: a turned or scaled widget keeps its old pivot point until a transform setter runs.
   */
  __updateTransform(): void {
    if (!this.__transformDirty) return;
    const { __scale: scale, __translate: translate, __transform: transform } = this;
    const pivotX = this.__origin.x + this.__size.width * this.__pivot.x;
    const pivotY = this.__origin.y + this.__size.height * this.__pivot.y;
    const cos = Math.cos(this.__rotation);
    const sin = Math.sin(this.__rotation);
    transform.a = scale.x * cos;
    transform.b = scale.y * sin;
    transform.c = -scale.x * sin;
    transform.d = scale.y * cos;
    transform.tx = translate.x + pivotX - transform.a * pivotX - transform.c * pivotY;
    transform.ty = translate.y + pivotY - transform.b * pivotX - transform.d * pivotY;
    this.__transformDirty = false;
  }
}

function pointOf(point: [Point] | [x: number, y: number]): Point {
  const [first, y] = point;
  return typeof first === "object" ? { x: first.x, y: first.y } : { x: first, y: y ?? 0 };
}

export function liesIn({ x, y }: Point, origin: Point, { width, height }: Size): boolean {
  return x >= origin.x && x <= origin.x + width && y >= origin.y && y <= origin.y + height;
}
