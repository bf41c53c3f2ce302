// A column, from the top down.
import { BoxLayout } from "./box_layout";
import type { LayoutItem } from "./layout_item";
import { SizePolicy } from "./size_policy";

/**
 * The two names passed to super are the Size fields for the running and the crossing direction, so
 * the cross policy here governs width.
 */
export class VerticalLayout extends BoxLayout {
  constructor() {
    super("height", "width");
  }

  setHorizontalSizePolicy(policy: SizePolicy): void {
    this.crossPolicy = policy;
  }

  override getHorizontalSizePolicy(): SizePolicy {
    return this.crossPolicy;
  }

  override getVerticalSizePolicy(): SizePolicy {
    return SizePolicy.Expanding;
  }

  /** Never less than the item's minimum. */
  protected override growAcross(item: LayoutItem, room: number): number {
    // The minimum is applied last and wins over a smaller maximum: with minimum 60 and maximum 50,
    // a room of 300 gives 60.
    const limit = item.getMaximumSize()?.width ?? Number.MAX_VALUE;
    return Math.max(item.getMinimumSize()?.width ?? 0, Math.min(limit, room));
  }
}
