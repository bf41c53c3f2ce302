// The two motions of a board: the way to the player's own row, and that row's move from its former place.
import { CSpline } from "#engine/math/c_spline";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { ScrollArea } from "../../client/ui/lists/scroll_area";
import type { Lifetime, Stop } from "../../core/navigation/lifetime";

type Progress = "running" | "ended";

const EASING = CSpline.through([0, 0], [0.5, 0.7], [1, 1]);
const SCROLL_S = 0.5;

/** Seconds from the start of a move. */
const CLOSING = { from: 0.5, to: 1 };
const OPENING = { from: 1.1, to: 1.6 };

const SLOT_WIDTH = "0.73vw";
const OPEN_HEIGHT = "0.0495vw";
/** Takes back the spacing that the column gives the slot. */
const CLOSED_HEIGHT = "-0.004vh";

export class ScrollAnimation {
  private readonly startOffset: number;
  private elapsed = 0;

  constructor(
    private readonly scroll: ScrollArea,
    private readonly targetOffset: number,
  ) {
    this.startOffset = -scroll.scrolled;
  }

  advance(dt: number): Progress {
    this.elapsed = Math.min(SCROLL_S, this.elapsed + dt);
    const way = EASING.getValue(this.elapsed / SCROLL_S) * (this.targetOffset - this.startOffset);
    this.scroll.scrollTo(-(this.startOffset + way));
    return this.elapsed < SCROLL_S ? "running" : "ended";
  }
}

/** The room for one row in a column of rows. */
export class RowSlot extends Widget {
  constructor(column: Widget, openness: number) {
    super(column);
    this.setSizePolicy(SizePolicy.Fixed);
    this.open(openness);
  }

  /** From 0, no room at all, to 1. */
  open(share: number): void {
    const closed = units.map(CLOSED_HEIGHT);
    this.setSize(SLOT_WIDTH, closed + share * (units.map(OPEN_HEIGHT) - closed));
  }
}

export interface RowMove {
  /** Open, at the former place. */
  prevWidget: RowSlot;
  /** Closed, at the present one. */
  curWidget: RowSlot;
  /** The row. */
  positionWidget: Widget;
}

export class ChangePositionAnimation {
  private elapsed = 0;
  private stopTimer: Stop | undefined;
  private isComplete = false;

  constructor(
    private readonly move: RowMove,
    private readonly lifetime: Lifetime,
  ) {
    move.prevWidget.addChild(move.positionWidget);
  }

  advance(dt: number): Progress {
    if (this.isComplete) return "ended";
    // A covered screen gets no frames: the row must not be found half-way on the return.
    this.stopTimer ??= this.lifetime.after(OPENING.to * 1000, () => this.complete());
    this.elapsed += dt;
    const { prevWidget, curWidget, positionWidget } = this.move;
    if (this.elapsed > CLOSING.from) {
      positionWidget.setHidden(true);
      positionWidget.attachToParent(curWidget);
      if (this.elapsed > CLOSING.to) prevWidget.removeFromParent();
      else prevWidget.open(1 - this.eased(CLOSING));
    }
    if (this.elapsed >= OPENING.to) this.complete();
    else if (this.elapsed >= OPENING.from) curWidget.open(this.eased(OPENING));
    return this.isComplete ? "ended" : "running";
  }

  /** The row stands at its present place at once. */
  complete(): void {
    const { prevWidget, curWidget, positionWidget } = this.move;
    this.isComplete = true;
    this.stopTimer?.();
    positionWidget.attachToParent(curWidget);
    positionWidget.setHidden(false);
    prevWidget.removeFromParent();
    curWidget.open(1);
  }

  private eased({ from, to }: { from: number; to: number }): number {
    return EASING.getValue((this.elapsed - from) / (to - from));
  }
}
