// The rank that opens the runes: from its dialog to the shop, where the player buys three that heal, and back.

import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import type { Stop } from "../../../core/navigation/lifetime";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import type { AccountLvlUpModal } from "../../../modals/menu/account_lvl_up_modal";
import type { ShopScene } from "../../../scenes/shop/goods/shop_scene";
import type { CostButton } from "../../ui/buttons/buttons_factory";
import { InfoPopup } from "../../ui/popups/info_popup";
import { screenOriginOf } from "../../ui/screen_origin";
import { suspendDialogs, TutorialTouches } from "../../ui/tutorial/tutorial_touches";
import { stockOf } from "../stock";
import { RuneStep } from "./rune_step";
import { Tutorial } from "./tutorial";
import type { TutorialContext } from "./tutorial_context";

/**
 * Compared for equality, so a player who is already past this rank does not get the tutorial.
 */
const RANK_OF_RUNES = 2;
const RUNES_TO_BUY = 3;
/**
 * The wait begins with the tap on the buying button, not with the opening of the dialog.
 */
const LONGEST_PURCHASE_MS = 15_000;

/**
 * A function and not a value, because the purchase step compares the stock before and after.
 */
const runesInStock = () => stockOf("cons_heal_1");

/**
 * The first two steps need the dialog of the new rank from the context; the second leads to the
 * shop, and the other eight run there. The order matters: the steps for the amount and the
 * purchase expect the rune's dialog, which opens from the card tapped in the fourth.
 */
export class ConsumableBuyTutorial extends Tutorial {
  readonly id = "consumable_buy";
  protected override readonly isSkippable = true;
  protected override readonly steps = [
    ConsumableBuyTutorialStep01,
    ConsumableBuyTutorialStep02,
    ConsumableBuyTutorialStep03,
    ConsumableBuyTutorialStep04,
    ConsumableBuyTutorialStep05,
    ConsumableBuyTutorialStep06,
    ConsumableBuyTutorialStep07,
    ConsumableBuyTutorialStep08,
    ConsumableBuyTutorialStep09,
    ConsumableBuyTutorialStep10,
  ];

  static canStart({ accLvl }: TutorialContext): boolean {
    return accLvl === RANK_OF_RUNES;
  }
}

// ───────── in the dialog of the rank ─────────

function dialogOf({ modal }: TutorialContext): AccountLvlUpModal {
  // Only the first two steps ask for the dialog, so a context without one fails at once instead of
  // leaving a step that points at nothing.
  if (!modal) throw new Error("The dialog of the new rank is not on show");
  return modal;
}

class ConsumableBuyTutorialStep01 extends RuneStep {
  protected override readonly name = "acc_lvlup_modal";

  override start(): void {
    const dialog = dialogOf(this.context);
    this.needs("the dialog", dialog.lifetime);
    dialog.lockBtns();
    // Unlocking hangs on the whole run and not on this step, so the dialog stays locked while the
    // next step singles out its button.
    this.wholeRun.onEnd(() => dialog.unlockBtns());
    this.after(500, () => this.explain("tutorial_buy_consumable_01_text"));
  }
}

class ConsumableBuyTutorialStep02 extends RuneStep {
  protected override readonly name = "go_to_shop";

  override start(): void {
    // The same button carries the tip and is the one way that `leadTo` is given to the shop.
    const next = dialogOf(this.context).selectBtnNext();
    const tooltip = this.__makeTooltip("tutorial_buy_consumable_02_tooltip");
    tooltip.setWidth("0.2vw");
    this.point(tooltip, next, InfoPopup.TailLeft);
    this.leadTo(game.classes.ShopScene, [next]);
  }
}

// ───────── in the shop ─────────

abstract class ShopStep extends RuneStep<ShopScene> {
  /**
   * Shop steps implement `play` instead of `start`, so that none of them can begin without first
   * asserting the shop scene.
   */
  override start(): void {
    this.stayOn(game.classes.ShopScene);
    this.play();
  }

  protected abstract play(): void;

  /** Of the rune's dialog. */
  protected findButton(name: string): Button {
    // The last entry is the dialog opened most recently, and the rune's dialog must be that one.
    const dialog = Navigator.currentModals.at(-1)?.getRootWidget();
    if (!dialog) throw new Error("The dialog of the rune is not on show");
    return dialog.requireChild(name, Button);
  }

  /** Dims the dialog and lays a twin over its button, which alone can be tapped and hands its taps on. */
  protected singleOut(button: Button): { twin: Button; stop: Stop } {
    // The twin is taken from a fresh copy of the dialog's layout, so it looks like the real
    // button, which stays where it is.
    const twin = loadLayout("ui:shop/buy_modal.json").requireChild(button.getName(), Button);
    // Each entry undoes one effect. They are collected so that the whole can also be undone before
    // the step ends.
    const stops = [this.darken(button), this.lifetime.onEnd(suspendDialogs())];
    // The twin is first freed from the copied layout and its anchors; only then do the size and
    // the screen position of the real button hold for it.
    twin.removeFromParent();
    twin.dropAnchor();
    twin.setHidden(false);
    twin.setSize(button.getSize());
    twin.setOrigin(screenOriginOf(button));
    stops.push(this.add(twin), this.allowOnly(twin));
    // The tap is passed on in the real button's name, so the dialog acts as if that one had been
    // tapped.
    this.on(twin.onClicked, () => button.onClicked.notify(button));
    return { twin, stop: () => stops.forEach((stop) => void stop()) };
  }
}

class ConsumableBuyTutorialStep03 extends ShopStep {
  protected override readonly name = "shop_screen_shown";

  protected play(): void {
    this.explain("tutorial_buy_consumable_03_text");
  }
}

class ConsumableBuyTutorialStep04 extends ShopStep {
  protected override readonly name = "select_rune";

  protected play(): void {
    const card = this.scene.getRuneWidgetForTutorial();
    card.setName("tutorial_rune");
    this.darken(card);
    this.add(card);
    this.allowOnly(card);
    // The step needs only the tap; what the card opens is used by the later steps.
    this.on(card.onClicked, this.complete);
  }
}

class ConsumableBuyTutorialStep05 extends ShopStep {
  protected override readonly name = "fibbet";

  protected play(): void {
    this.explain("tutorial_buy_consumable_05_text");
  }
}

class ConsumableBuyTutorialStep06 extends ShopStep {
  protected override readonly name = "choosing_rune_amount";
  /**
   * The amount is counted here and not read from the dialog. It starts at 1, so the first tap
   * makes 2 and the second makes 3, which ends the step.
   */
  private amount = 1;

  protected play(): void {
    const plus = this.findButton("btn_plus");
    const { twin } = this.singleOut(plus);
    const tooltip = this.__makeTooltip("tutorial_buy_consumable_06_tooltip");
    this.point(tooltip, plus, InfoPopup.TailLeft);
    this.on(twin.onClicked, () => {
      this.amount += 1;
      if (this.amount === RUNES_TO_BUY) this.complete();
    });
  }
}

class ConsumableBuyTutorialStep07 extends ShopStep {
  protected override readonly name = "fibbet: confirm_buy_consumable";

  protected play(): void {
    this.explain("tutorial_buy_consumable_07_text");
  }
}

/** From the tap on the player is free: the purchase may bring dialogs of its own. */
class ConsumableBuyTutorialStep08 extends ShopStep {
  protected override readonly name = "confirm_buy_consumable";

  protected play(): void {
    const buy = this.findButton("btn_buy_with_cost");
    const { twin, stop } = this.singleOut(buy);
    // The copied layout knows nothing of the current price, so the text is taken from the real
    // button.
    (twin as CostButton).setCost(buy.requireChild("text2", Label).getText());
    const tooltip = this.__makeTooltip("tutorial_buy_consumable_08_tooltip");
    const removeTooltip = this.point(tooltip, buy, InfoPopup.TailTop);
    // Taken before the tap, as the measure of success: with 2 runes before, the step is complete
    // once the profile reports a change and the stock is 3 or more.
    const before = runesInStock();
    // The stock is also read anew after a purchase that has failed.
    this.on(game.Profile.changed, () => runesInStock() > before && this.complete());
    this.on(twin.onClicked, () => {
      // The tip and the cover go at the tap, not at the end of the step, which may still be
      // waiting for the runes.
      removeTooltip();
      stop();
      // If the stock has not grown within 15 seconds, the tutorial is given up rather than left
      // waiting for a purchase that may have failed.
      this.after(LONGEST_PURCHASE_MS, () => this.giveUp("the runes were not bought"));
    });
  }
}

class ConsumableBuyTutorialStep09 extends ShopStep {
  protected override readonly name = "fibbet: confirm_buy_consumable";

  protected play(): void {
    this.darken();
    // A card that was opened in the dark would cover the way back.
    this.lifetime.onEnd(new TutorialTouches().installOn(this.root));
    // The screen is already dark and guarded during these 1.3 seconds, before the guide appears.
    this.after(1300, () => this.speak(this.__makeFibbetModal("tutorial_buy_consumable_09_text")));
  }
}

class ConsumableBuyTutorialStep10 extends ShopStep {
  protected override readonly name = "fibbet: confirm_buy_consumable";

  protected play(): void {
    const back = this.root.requireChild("btn_back", Button);
    this.select(this.root.requireChild("tutorial_selection", Widget), back);
    this.point(this.__makeTooltip("tutorial_buy_consumable_10_tooltip"), back, InfoPopup.TailLeft);
    // Only the way back can be tapped, so the tutorial ends with the player leaving the shop.
    this.allowOnly(back);
    this.on(back.onClicked, this.complete);
  }
}
