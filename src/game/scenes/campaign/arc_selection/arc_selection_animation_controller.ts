// One slide of the carousel. The cards move on a copy of its layout that lies over it, and go back into its holders
// at the end.
import { CSpline } from "#engine/math/c_spline";
import type { ImageButton } from "#engine/ui/image_button";
import { Widget } from "#engine/ui/widget";
import { type ArcCard, SIDE_CARD_SCALE } from "./arc_card";
import { holdCards, holdersOf, loadCarousel } from "./carousel_layout";

const SLIDE_SECONDS = 0.5;
/** From one place of a card to the next, as a share of the stage's width. */
const STEP = 0.357;
const CURVE = CSpline.through([0, 0], [0.2, 0.3], [1, 1]);

export interface SlidingCards {
  /** Leaves the screen. */
  old: ArcCard | undefined;
  /** Goes from the centre to a side. */
  center: ArcCard;
  /** Comes to the centre. */
  side: ArcCard;
  /** Enters the screen. */
  another: ArcCard | undefined;
}

/** Shows a share of the way, from 0 to 1. */
type Tween = (progress: number) => void;

export class ArcSelectionAnimationController {
  private readonly overlay = loadCarousel();
  private readonly recognizer: Widget;
  private readonly tweens: Tween[] = [];
  private elapsed = 0;

  /** `right`: the next arc comes to the centre, so the cards move to the left. */
  constructor(
    private readonly right: boolean,
    private readonly cards: SlidingCards,
    private readonly carousel: Widget,
    pane: Widget,
  ) {
    const { overlay } = this;
    this.recognizer = carousel.requireChild("gesture_recognizer", Widget);
    this.recognizer.setEnabled(false);
    overlay.setName("animation");
    overlay.requireChild("text_block", Widget).setHidden(true);
    overlay.requireChild("bottom_block", Widget).setHidden(true);
    overlay.requireChild("gesture_recognizer", Widget).setName("anim_gesture_recognizer");
    pane.addChild(overlay);
    this.init();
  }

  get isOver(): boolean {
    return this.elapsed >= SLIDE_SECONDS;
  }

  update(dt: number): void {
    if (this.isOver) return;
    this.elapsed = Math.min(SLIDE_SECONDS, this.elapsed + dt);
    const progress = Math.min(1, Math.max(0, CURVE.getValue(this.elapsed / SLIDE_SECONDS)));
    for (const tween of this.tweens) tween(progress);
    if (this.isOver && this.carousel.hasParent()) this.end();
  }

  private init(): void {
    for (const holder of holdersOf(this.carousel)) holder.setHidden(true);
    const { old, center, side, another } = this.cards;
    const stage = this.overlay.requireChild("arcs_blocks", Widget);
    const step = this.right ? STEP : -STEP;
    // Each with its place at the start, counted from the centre towards where the cards come from.
    for (const [card, place] of [
      [center, 0],
      [side, 1],
      [another, 2],
      [old, -1],
    ] as const) {
      if (!card) continue;
      card.setActive(false);
      card.widget.removeFromParent();
      stage.addChild(card.widget);
      this.buildMoveAnimation(card.widget, 0.5 + place * step, 0.5 + (place - 1) * step);
      this.buildScaleAnimation(card.widget, scaleAt(place), scaleAt(place - 1));
    }
  }

  private buildMoveAnimation(card: Widget, fromX: number, toX: number): void {
    this.addTween(fromX, toX, (x) => card.setAnchor({ x, y: 0.5 }, { x: 0.5, y: 0.5 }));
  }

  private buildScaleAnimation(card: ImageButton, from: number, to: number): void {
    this.addTween(from, to, (scale) => card.setNormalScale(scale));
  }

  private addTween(from: number, to: number, apply: (value: number) => void): void {
    this.tweens.push((progress) => apply(from + (to - from) * progress));
    apply(from);
  }

  private end(): void {
    const { center, side, another } = this.cards;
    this.overlay.removeFromParent();
    this.recognizer.setEnabled(true);
    holdCards(this.carousel, this.right ? [center, side, another] : [another, side, center]);
  }
}

function scaleAt(place: number): number {
  return place === 0 ? 1 : SIDE_CARD_SCALE;
}
