// A row, from left to right.
import { BoxLayout } from "./box_layout";
import type { LayoutItem } from "./layout_item";
import { SizePolicy } from "./size_policy";

export class HorizontalLayout extends BoxLayout {
  constructor() {
    super("width", "height");
  }

  setVerticalSizePolicy(policy: SizePolicy): void {
    this.crossPolicy = policy;
  }

  override getVerticalSizePolicy(): SizePolicy {
    return this.crossPolicy;
  }

  override getHorizontalSizePolicy(): SizePolicy {
    return SizePolicy.Expanding;
  }

  /** May be less than the item's minimum. The item gets it at once: its minimum width may follow. */
  protected override growAcross(item: LayoutItem, room: number): number {
    const height = Math.min(item.getMaximumSize()?.height ?? Number.MAX_VALUE, room);
    item.getAsWidget()?.setHeight(height);
    return height;
  }
}
