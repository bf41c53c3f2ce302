// The carousel of the arcs: which card stands in the centre, and what arrows, swipes and taps do.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { offerToChildren } from "#engine/ui/default_touches_interception_strategy";
import { Label } from "#engine/ui/label";
import type { Touch } from "#engine/ui/touch";
import { Widget } from "#engine/ui/widget";
import type { Color } from "#platform/geometry";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import { GAIN } from "../../../client/ui/tones";
import { Config } from "../../../core/config";
import { ContextAwareString } from "../../../core/l10n/context_aware_string";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { Lifetime } from "../../../core/navigation/lifetime";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import { ArcCard, FULLY_EXPLORED } from "./arc_card";
import { ArcSelectionAnimationController } from "./arc_selection_animation_controller";
import { holdCards, holdersOf, loadCarousel } from "./carousel_layout";

/** After a tap on a side card: until the slide begins, and from then until the screen takes touches again. */
const SLIDE_DELAY_MS = 100;
/**
 * Counted from the start of the slide, which itself takes 500 ms. Touches thus come back about 200
 * ms before the cards stand still, and the check in `scroll` turns down a step in that time.
 */
const REST_MS = 300;
const WHITE: Color = { r: 255, g: 255, b: 255, a: 255 };

/**
 * Keeps the selected index as the one source for cards, arrows, page marks and tap handlers.
 * Arrows and swipes call `scroll` at once, taps on a side card go through `scrollSoon`, and a tap
 * on the open centre card raises `arcSelected`. The same card widgets are used throughout: they
 * move from the holders to the slide's overlay and back.
 */
export class ArcSelectionController {
  readonly arcSelected = new Event<[arcId: string]>("arc_selection.selected");
  /**
   * In the database's order, which also gives the page marks their tags.
   */
  private readonly cards = game.ArcDatabase.getArcs().map((arc, index) => new ArcCard(arc, index));
  private readonly carousel = loadCarousel();
  private selectedIndex: number;
  /**
   * Stays set after a slide has ended, so ask `isOver` and not whether it exists.
   */
  private slide: ArcSelectionAnimationController | undefined;

  /** Begins with the first arc when none has that id. */
  constructor(
    private readonly pane: Widget,
    selectedArcId: string | undefined,
    private readonly lifetime: Lifetime,
  ) {
    // An unknown or absent id gives -1, which the next line raises to 0.
    const index = this.cards.findIndex(({ arc }) => arc.id === selectedArcId);
    this.selectedIndex = Math.max(0, index);
    this.showArcs();
  }

  /** Every frame, as a component of the pane. */
  update(dt: number): void {
    this.slide?.update(dt);
  }

  __scrollToLeft(): void {
    this.scroll(-1);
  }

  __scrollToRight(): void {
    this.scroll(1);
  }

  /**
   * A slide under way then finds the carousel without a parent and does not put the cards back
   * into the holders.
   */
  __removeUI(): void {
    this.carousel.removeFromParent();
  }

  private showArcs(): void {
    const { carousel } = this;
    this.listenToSwipes();
    this.pane.addChild(carousel);
    carousel.requireChild("btn_left", Button).onClicked.connect(this, this.__scrollToLeft);
    carousel.requireChild("btn_right", Button).onClicked.connect(this, this.__scrollToRight);
    const indicators = carousel.requireChild("page_indicators", Widget);
    for (const index of this.cards.keys()) {
      const indicator = loadLayout("ui:campaign/arc_selection/page_indicator.json");
      // `showSelection` compares this tag with the selected index to light the mark.
      indicator.setTag(index);
      indicators.addChild(indicator);
    }
    // From left to right, the order in which a finished slide hands its cards back too. At either
    // end of the row one of them is undefined.
    holdCards(carousel, [this.cardAt(-1), this.cardAt(0), this.cardAt(1)]);
    this.showSelection();
    addBackButton(this.pane, Navigator.navigateBack);
  }

  /** Counted from the centre. */
  private cardAt(place: number): ArcCard | undefined {
    // Beyond either end this is undefined: with the first arc selected, place -1 reads index -1.
    // Callers rely on that to find the ends.
    return this.cards[this.selectedIndex + place];
  }

  /** Nothing happens at the end of the row, nor while the cards still move. */
  private scroll(step: 1 | -1): void {
    const center = this.cardAt(0);
    const side = this.cardAt(step);
    if (!center || !side || (this.slide && !this.slide.isOver)) return;
    this.__removeArcItems();
    // Must be read before the index moves. With index 2 and a step of 1, old is card 1, center 2,
    // side 3 and another 4; after the change the same places would name other cards.
    const cards = { old: this.cardAt(-step), center, side, another: this.cardAt(2 * step) };
    this.slide = new ArcSelectionAnimationController(step > 0, cards, this.carousel, this.pane);
    // The index moves as the slide begins, so the name, the progress and the arrows already tell
    // of the coming arc while the cards are still on their way.
    this.selectedIndex += step;
    this.showSelection();
  }

  private __removeArcItems(): void {
    for (const holder of holdersOf(this.carousel)) holder.removeChildAt(0);
  }

  private showSelection(): void {
    const { carousel } = this;
    const [left, centre, right] = [this.cardAt(-1), this.cardAt(0), this.cardAt(1)];
    if (!centre) return;
    this.__setArcInfo(centre);
    carousel.requireChild("btn_left", Widget).setHidden(!left);
    carousel.requireChild("btn_right", Widget).setHidden(!right);
    for (const indicator of carousel.requireChild("page_indicators", Widget).getChildren()) {
      const isOn = indicator.getTag() === this.selectedIndex;
      indicator.requireChild("on", Widget).setVisible(isOn);
      indicator.requireChild("off", Widget).setVisible(!isOn);
    }
    // A card's part changes with each step, so its handler is set anew each time. A locked card at
    // the side can still be tapped to bring it to the centre; once there it gets no handler.
    setTap(left, () => this.__handleLeftArcClicked());
    setTap(right, () => this.__handleRightArcClicked());
    setTap(centre, centre.isLocked ? undefined : () => this.__handleArcSelected(centre.arc.id));
  }

  private __setArcInfo({ arcName, arcProgress }: ArcCard): void {
    this.carousel.requireChild("arc_label", Label).setText(new LocalizedString(arcName));
    // A closed arc has no progress text, and its block is hidden rather than shown empty.
    this.carousel.requireChild("progress_block", Widget).setHidden(arcProgress === "");
    const progress = this.carousel.requireChild("arc_progress", Label);
    progress.setText(new ContextAwareString(arcProgress));
    // Compares whole texts, which works because both come from the same function. The percentage
    // is rounded down, so 199 points of 200 give 99% and stay white.
    progress.setFontColor(arcProgress === FULLY_EXPLORED ? GAIN : WHITE);
  }

  /** The carousel stays: the map may fail to open. */
  private __handleArcSelected(arcId: string): void {
    this.arcSelected.notify(arcId);
  }

  private __handleLeftArcClicked(): void {
    this.scrollSoon(-1);
  }

  private __handleRightArcClicked(): void {
    this.scrollSoon(1);
  }

  /**
   * The pane takes no touches from the tap until 400 ms later, so a second tap cannot queue
   * another step. It is enabled again even when `scroll` turns the step down.
   */
  private scrollSoon(step: 1 | -1): void {
    this.pane.setEnabled(false);
    this.lifetime.after(SLIDE_DELAY_MS, () => {
      this.scroll(step);
      this.lifetime.after(REST_MS, () => this.pane.setEnabled(true));
    });
  }

  /**
   * Tells a swipe from a tap by the horizontal distance alone, measured when the finger lifts.
   */
  private listenToSwipes(): void {
    const { carousel } = this;
    // The latest touch replaces an earlier one, so with two fingers down just the second can
    // swipe.
    let held: Touch | undefined;
    carousel.__handleTouchBegan = (touch) => {
      held = touch;
      return false;
    };
    carousel.__handleTouchEnded = (touch) => {
      if (touch !== held) return false;
      const delta = touch.position.x - touch.begin.x;
      // A distance equal to the threshold still counts as a tap and is left to the buttons and
      // cards.
      if (Math.abs(delta) <= Config.TOUCH_MOVE_THRESHOLD) return false;
      // The card under the finger would stay pressed.
      offerToChildren(carousel, (child) => child.onTouchCanceled(touch));
      // The cards follow the finger: from x 300 to 420 the distance is 120, and the arc on the
      // left comes to the centre.
      if (delta > 0) this.__scrollToLeft();
      else this.__scrollToRight();
      return true;
    };
  }
}

/** Without a handler the card is disabled. */
function setTap(card: ArcCard | undefined, onTap: (() => void) | undefined): void {
  card?.widget.onClicked.disconnectAll();
  card?.widget.setEnabled(onTap !== undefined);
  if (onTap) card?.widget.onClicked.connect(onTap);
}
