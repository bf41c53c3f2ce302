// What rows and columns share. Along its main axis a box shares the room among its items; across it
// every item stands at the box's edge. Hidden items take no room and keep their last place.
import { assert } from "#platform/assert";
import type { Size } from "#platform/geometry";
import { type Length, units } from "../units";
import { Layout } from "./layout";
import type { LayoutItem } from "./layout_item";
import { SizePolicy } from "./size_policy";

const NOTHING: Size = { width: 0, height: 0 };

/** A shown item while the box is laid out; extents in px along and across the main axis. */
interface Place {
  item: LayoutItem;
  main: number;
  cross: number;
  /** Largest extent along the main axis. */
  limit: number;
}

export abstract class BoxLayout extends Layout {
  protected readonly items: LayoutItem[] = [];
  /** The item's policy across the main axis when this layout is an item itself. */
  protected crossPolicy: SizePolicy = SizePolicy.Minimum;
  private itemSpacing = 0;

  constructor(
    private readonly main: keyof Size,
    private readonly cross: keyof Size,
  ) {
    super();
  }

  /** Extent across the main axis of an item that grows into the room there is. */
  protected abstract growAcross(item: LayoutItem, room: number): number;

  addItem(item: LayoutItem): void {
    this.items.push(item);
    item.addedToLayout(this);
  }

  insertItem(item: LayoutItem, index: number): void {
    assert(this.items[index], `No item ${index} to insert another before`);
    this.items.splice(index, 0, item);
    item.addedToLayout(this);
  }

  getItemAt(index: number): LayoutItem | undefined {
    return this.items[index];
  }

  takeItemAt(index: number): LayoutItem | undefined {
    const item = this.items[index];
    if (!item) return undefined;
    this.items.splice(index, 1);
    item.removedFromLayout(this);
    return item;
  }

  getItemIndex(item: LayoutItem): number {
    return this.items.indexOf(item);
  }

  getItems(): readonly LayoutItem[] {
    return this.items;
  }

  setItemSpacing(spacing: Length): void {
    this.itemSpacing = units.map(spacing);
  }

  getItemSpacing(): number {
    return this.itemSpacing;
  }

  override getMinimumSize(): Size {
    const shown = this.shownItems();
    let main = this.spacingOf(shown.length);
    let cross = 0;
    for (const item of shown) {
      const minimum = item.getMinimumSize() ?? NOTHING;
      main += (this.policyAlong(item) === SizePolicy.Fixed ? item.getSize() : minimum)[this.main];
      const across = this.policyAcross(item) === SizePolicy.Fixed ? item.getSize() : minimum;
      cross = Math.max(cross, across[this.cross]);
    }
    return this.sizeOf(main, cross);
  }

  evaluate(): void {
    const room = this.getSize();
    const places = this.shownItems().map((item): Place => {
      const cross = this.extentAcross(item, room[this.cross]);
      // Along after across: a row hands the height to its item at once, and the width may follow it.
      return {
        item,
        cross,
        main: this.extentAlong(item),
        limit: item.getMaximumSize()?.[this.main] ?? Number.MAX_VALUE,
      };
    });
    this.shareRoom(places, room[this.main]);
    this.place(places);
  }

  private shownItems(): LayoutItem[] {
    return this.items.filter((item) => !item.isHidden());
  }

  private spacingOf(shownCount: number): number {
    return this.itemSpacing * Math.max(0, shownCount - 1);
  }

  private policyAlong(item: LayoutItem): SizePolicy {
    return this.main === "width" ? item.getHorizontalSizePolicy() : item.getVerticalSizePolicy();
  }

  private policyAcross(item: LayoutItem): SizePolicy {
    return this.main === "width" ? item.getVerticalSizePolicy() : item.getHorizontalSizePolicy();
  }

  private sizeOf(main: number, cross: number): Size {
    return this.main === "width" ? { width: main, height: cross } : { width: cross, height: main };
  }

  private extentAcross(item: LayoutItem, room: number): number {
    switch (this.policyAcross(item)) {
      case SizePolicy.Minimum:
        return item.getMinimumSize()?.[this.cross] ?? 0;
      case SizePolicy.Maximum:
      case SizePolicy.Expanding:
        return this.growAcross(item, room);
      case SizePolicy.FromParent:
        return partOfParent(item, this.cross);
      case SizePolicy.Fixed:
        return item.getSize()[this.cross];
      default:
        return 0;
    }
  }

  /** Before the free room is shared out. */
  private extentAlong(item: LayoutItem): number {
    switch (this.policyAlong(item)) {
      case SizePolicy.Minimum:
      case SizePolicy.Maximum:
      case SizePolicy.Expanding:
        return item.getMinimumSize()?.[this.main] ?? 0;
      case SizePolicy.FromParent:
        return partOfParent(item, this.main);
      case SizePolicy.Fixed:
        return item.getSize()[this.main];
      default:
        return 0;
    }
  }

  /**
   * The first item that wants the maximum takes what the others leave at their minimum; what its limit
   * leaves over is shared by the expanding items. Nothing ever shrinks: too many items overflow.
   */
  private shareRoom(places: Place[], room: number): void {
    const expanding: Place[] = [];
    let used = this.spacingOf(places.length);
    let reserved = 0;
    for (const place of places) {
      if (this.policyAlong(place.item) !== SizePolicy.Expanding) {
        used += place.main;
        continue;
      }
      reserved += place.main;
      const at = expanding.findIndex((other) => other.main <= place.main);
      expanding.splice(at < 0 ? expanding.length : at, 0, place);
    }
    let free = room - used;
    const growing = places.find((place) => this.policyAlong(place.item) === SizePolicy.Maximum);
    if (free > 0 && growing) {
      const minimum = growing.main;
      growing.main = Math.max(minimum, Math.min(free - reserved + minimum, growing.limit));
      free += minimum - growing.main;
    }
    if (free > 0) shareEqually(expanding, free);
  }

  private place(places: readonly Place[]): void {
    const at = { ...this.getOrigin() };
    for (const { item, main, cross } of places) {
      item.setOrigin(at);
      item.setSize(this.sizeOf(main, cross));
      item.getAsLayout()?.evaluate();
      if (this.main === "width") at.x += main + this.itemSpacing;
      else at.y += main + this.itemSpacing;
    }
  }
}

/** Largest minimum first: who needs more than an equal share keeps its minimum. */
function shareEqually(expanding: readonly Place[], room: number): void {
  let free = room;
  expanding.forEach((place, index) => {
    const share = free / (expanding.length - index);
    if (place.main < share) place.main = Math.min(place.limit, share);
    free -= place.main;
  });
}

function partOfParent(item: LayoutItem, axis: keyof Size): number {
  const widget = item.getAsWidget();
  const parent = widget?.getParent();
  return (widget?.getSizeFromParent()?.[axis] ?? 0) * (parent?.getSize()[axis] ?? 0);
}
