// A scrolling list or grid of records. Only the cells in sight exist: they are made as they come and dropped
// as they go, so whatever a cell shows, such as being selected, must follow from its record.
import { SizePolicy } from "#engine/ui/size_policy";
import type { Widget } from "#engine/ui/widget";
import type { Rect, Size } from "#platform/geometry";
import { BAR_BREADTH, type Direction, ScrollArea } from "./scroll_area";

export interface ListOptions<Item> {
  direction?: Direction;
  /** The list gives the widget its place and size. */
  makeCell(item: Item, index: number): Widget;
  /** In px. Without a width the cell of a vertical list is as wide as the list; the same for heights. */
  cellSize: Partial<Size> | ((item: Item, index: number) => Partial<Size>);
  /** The most cells side by side; 1 unless given, `Infinity` for as many as fit. */
  perLine?: number | ((line: number) => number);
  /** Px between lines, and between the cells of a line unless `cellSpacing` is given. */
  spacing?: number;
  cellSpacing?: number;
  /** Px before the first line and after the last. */
  padding?: number;
  /** Each line stands in the middle by itself; otherwise they all begin where the longest does. */
  centresLines?: boolean;
  /** Content that is shorter than the list stands in its middle. */
  centresShortContent?: boolean;
}

export class ScrollList<Item> extends ScrollArea {
  private items: readonly Item[] = [];
  /** Of each item, within the content. */
  private places: Rect[] = [];
  /** The list's size for which the places were worked out. */
  private placedFor: Size | undefined;
  private contentLength = 0;
  private readonly cells = new Map<number, Widget>();

  constructor(private readonly options: ListOptions<Item>) {
    super(options.direction);
    this.onOffsetChanged.connect(() => this.showCellsInSight());
  }

  /** Stays where it was scrolled to, as far as the new items reach. */
  setItems(items: readonly Item[]): void {
    this.items = [...items];
    this.placedFor = undefined;
    this.dropCells();
    this.fitContent();
  }

  getItems(): readonly Item[] {
    return this.items;
  }

  /** Makes the cells anew, after their records have changed. */
  refresh(): void {
    this.setItems(this.items);
  }

  /** Those in sight, by the index of their item. There are none before the list's first drawing. */
  getCells(): ReadonlyMap<number, Widget> {
    return this.cells;
  }

  /** Scrolls no further than it takes to see all of the item, or until it stands in the middle. */
  reveal(index: number, { isAnimated = false, isCentred = false } = {}): void {
    const { along, length } = this.axis;
    const from = this.scrolled;
    const { padding = 0 } = this.options;
    this.glideTo(() => {
      const place = this.places[index];
      if (!place) return from;
      const atEnd = place[along] + place[length] - this.getSize()[length];
      if (isCentred) return (place[along] + atEnd) / 2;
      return Math.min(place[along] - padding, Math.max(from, atEnd + padding));
    }, isAnimated);
  }

  protected override measureContent(): number {
    const { width, height } = this.getSize();
    if (this.placedFor?.width !== width || this.placedFor.height !== height) {
      this.placedFor = { width, height };
      this.dropCells();
      this.placeItems();
    }
    return this.contentLength;
  }

  private placeItems(): void {
    const { along, across, length, breadth } = this.axis;
    const { spacing = 0, padding = 0, centresLines, centresShortContent } = this.options;
    const size = this.getSize();
    const room = size[breadth] - BAR_BREADTH;
    const lines = this.breakIntoLines(room);
    const breadthOf = (line: Rect[]) => Math.max(...line.map((at) => at[across] + at[breadth]));
    const widest = lines.reduce((most, line) => Math.max(most, breadthOf(line)), 0);
    let start = padding;
    for (const line of lines) {
      const indent = Math.max(0, room - (centresLines ? breadthOf(line) : widest)) / 2;
      for (const place of line) {
        place[across] += indent;
        place[along] = start;
      }
      start += Math.max(...line.map((place) => place[length])) + spacing;
    }
    this.places = lines.flat();
    this.contentLength = start - spacing + padding;
    const spare = size[length] - this.contentLength;
    if (!centresShortContent || spare <= 0) return;
    for (const place of this.places) place[along] += spare / 2;
    this.contentLength = size[length];
  }

  /** The places have their size and their distance from the beginning of their line. */
  private breakIntoLines(room: number): Rect[][] {
    const { across, breadth } = this.axis;
    const { cellSize, perLine = 1, spacing = 0, cellSpacing = spacing } = this.options;
    const lines: Rect[][] = [];
    let taken = 0;
    this.items.forEach((item, index) => {
      const size = typeof cellSize === "function" ? cellSize(item, index) : cellSize;
      const place = { x: 0, y: 0, width: size.width ?? room, height: size.height ?? room };
      const line = lines.at(-1);
      const most = typeof perLine === "function" ? perLine(Math.max(0, lines.length - 1)) : perLine;
      // Cells that were cut to fit may add up to a hair more.
      if (line && line.length < most && taken + place[breadth] <= room + 0.5) {
        place[across] = taken;
        line.push(place);
      } else lines.push([place]);
      taken = place[across] + place[breadth] + cellSpacing;
    });
    return lines;
  }

  private showCellsInSight(): void {
    if (!this.placedFor) return;
    const { along, length } = this.axis;
    const start = this.scrolled;
    const end = start + this.getSize()[length];
    this.places.forEach((place, index) => {
      const isInSight = place[along] < end && place[along] + place[length] > start;
      if (!isInSight) this.dropCell(index);
      else if (!this.cells.has(index)) this.addCell(index, place);
    });
  }

  private addCell(index: number, { x, y, width, height }: Rect): void {
    const cell = this.options.makeCell(this.items[index] as Item, index);
    cell.__anchor = undefined;
    cell.setSizePolicy(SizePolicy.Fixed);
    cell.setSize(width, height);
    cell.setOrigin(x, y);
    this.cells.set(index, cell);
    this.content.addChild(cell);
  }

  private dropCell(index: number): void {
    const cell = this.cells.get(index);
    if (!cell) return;
    this.cells.delete(index);
    cell.removeFromParent();
    cell.cleanup(true);
  }

  private dropCells(): void {
    for (const index of [...this.cells.keys()]) this.dropCell(index);
  }
}
