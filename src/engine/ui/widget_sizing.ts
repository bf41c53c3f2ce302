// How a widget wants to be sized and placed by its parent or by the layout that holds it.
import type { Point, Size } from "#platform/geometry";
import { type SizeArguments, type SizeValue, units } from "../units";
import type { Layout } from "./layout";
import { SizePolicy } from "./size_policy";
import { WidgetHooks } from "./widget_hooks";

/** Puts the point `self` of the widget on the point `parent` of its parent's content area; fractions. */
export interface Anchor {
  parent: Point;
  self: Point;
}

export interface SizeConstraints<Value = Size> {
  min: Value;
  max: Value;
}

export abstract class WidgetSizing extends WidgetHooks {
  __sizeFromParent: Size | undefined = undefined;
  __anchor: Anchor | undefined = undefined;
  __vsizePolicy: SizePolicy = SizePolicy.Minimum;
  __hsizePolicy: SizePolicy = SizePolicy.Minimum;
  __sizeConstraints: SizeConstraints | undefined = undefined;

  abstract getLayout(): Layout | undefined;

  /** Fractions of the parent's size, for the policy FromParent. */
  setSizeFromParent(...size: SizeArguments): void {
    this.__sizeFromParent = units.size(...size);
  }

  getSizeFromParent(): Size | undefined {
    return this.__sizeFromParent;
  }

  setAnchor(...anchor: [Anchor] | [parent: Point, self: Point]): void {
    const [first, second] = anchor;
    const { parent, self } = "parent" in first ? first : { parent: first, self: second ?? first };
    this.__anchor = { parent: { x: parent.x, y: parent.y }, self: { x: self.x, y: self.y } };
    this.__markLayoutDirty();
  }

  /** The widget stays where it is, and its origin counts again. */
  dropAnchor(): void {
    this.__anchor = undefined;
  }

  getAnchor(): Anchor | undefined {
    return this.__anchor;
  }

  /** One policy serves both axes. */
  setSizePolicy(horizontal: SizePolicy, vertical: SizePolicy = horizontal): void {
    this.setHorizontalSizePolicy(horizontal);
    this.setVerticalSizePolicy(vertical);
  }

  setHorizontalSizePolicy(policy: SizePolicy): void {
    if (policy === this.__hsizePolicy) return;
    this.__hsizePolicy = policy;
    this.__markLayoutDirty();
  }

  getHorizontalSizePolicy(): SizePolicy {
    return this.__hsizePolicy;
  }

  setVerticalSizePolicy(policy: SizePolicy): void {
    if (policy === this.__vsizePolicy) return;
    this.__vsizePolicy = policy;
    this.__markLayoutDirty();
  }

  getVerticalSizePolicy(): SizePolicy {
    return this.__vsizePolicy;
  }

  /** Own minimum and the layout's with margins, whichever is larger, raised to the constraints' `min`. */
  getMinimumSize(): Size | undefined {
    const own = this.__minimumSize();
    const layout = this.getLayout()?.getMinimumSize();
    const { left, right, top, bottom } = this.__margins;
    const inLayout = layout && {
      width: layout.width + left + right,
      height: layout.height + top + bottom,
    };
    return largest(largest(own, inLayout), this.__sizeConstraints?.min);
  }

  /** Only box layouts heed it. */
  getMaximumSize(): Size | undefined {
    return this.__sizeConstraints?.max;
  }

  setSizeConstraints(constraints: SizeConstraints<SizeValue> | null | undefined): void {
    this.__sizeConstraints = constraints
      ? { min: units.size(constraints.min), max: units.size(constraints.max) }
      : undefined;
    this.__markLayoutDirty();
  }

  getSizeConstraints(): SizeConstraints | undefined {
    return this.__sizeConstraints;
  }
}

function largest(one: Size | undefined, other: Size | undefined): Size | undefined {
  if (!one || !other) return one ?? other;
  return {
    width: Math.max(one.width, other.width),
    height: Math.max(one.height, other.height),
  };
}
