// Lets the player choose how many orbs of experience a hero gets. It tells the number and changes nothing.

import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { fadeOut } from "#platform/actions/actions";
import { EXP_SPHERE, spheresInStock } from "../../client/meta/stock";
import { experienceShare } from "../../client/ui/heroes/hero_records";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { LocalizedVariableString } from "../../core/l10n/localized_variable_string";
import { Modal } from "../../core/navigation/modal";
import { game } from "../../globals";

const WARNING_FADES_S = 1.5;

/**
 * Every change of the number goes through `choose`, which keeps the bar, the sum and the two
 * buttons in step with `__amount`. The opener learns the number from `applyClicked`.
 */
export class ApplyExpSphereModal extends Modal {
  /** Before `closed`. */
  readonly applyClicked = new Event<[amount: number]>("ApplyExpSphere.apply");
  protected override readonly rootWidget = loadLayout(
    "ui:team/heroes_collection/apply_exp_sphere_block.json",
  );
  private readonly ui = Widget.buildChildrenMap(this.rootWidget);
  private readonly warning = this.ui.require("warning", Label);
  private readonly __value = Number(
    game.ConsumablesDatabase.getConsumable(EXP_SPHERE)?.properties.get("value"),
  );
  /**
   * Read once at opening: the text in the dialog and the upper limit of the choice both rest on
   * this number.
   */
  private readonly __sphereAmount = spheresInStock();
  /**
   * Despite its name, the experience that belongs to the level after the hero's present one.
   */
  private readonly __expToCurrentLevel: number;
  private readonly __startExp: number;
  private __amount = 1;

  constructor(private readonly __hero: PlayerHero) {
    super();
    this.__expToCurrentLevel = game.HeroLevelProgression.getExperience(__hero.levelId + 1);
    this.__startExp = __hero.exp;
    this.init(__hero.levelId, __hero.exp);
  }

  private init(level: number, experience: number): void {
    const { ui } = this;
    const amount = NumberFormatter.numberToStringWithSpace(this.__sphereAmount);
    ui.require("text", Label).setText(new LocalizedVariableString("in_stock", { amount }));
    ui.require("level_lbl", Label).setText(String(level));
    // The bar's main value is what the hero has already; `choose` lays the chosen orbs on it as
    // the additional value.
    ui.require("exp_progress_bar", ProgressBar).setValue(experienceShare(level, experience));
    // Brings the number, the sum and the buttons into a valid state before the first press. The
    // choice starts at one orb.
    this.choose(1);
    ui.require("btn_plus", Button).onClicked.connect(() => this.addOne());
    ui.require("btn_minus", Button).onClicked.connect(() => {
      // With fewer orbs the warning no longer applies, so it goes at once instead of fading out.
      this.warning.setHidden(true);
      this.choose(this.__amount - 1);
    });
    ui.require("btn_close", Button).onClicked.connect(() => this.closed.notify(this));
    ui.require("btn_apply", Button).onClicked.connect(() => {
      this.applyClicked.notify(this.__amount);
      this.closed.notify(this);
    });
  }

  /**
   * Tests the number chosen so far, not the next one, so the last orb may overshoot the level.
   * With orbs of 100 and 250 missing, two orbs give 200 and a third is allowed; at 300 a fourth
   * brings the warning.
   */
  private addOne(): void {
    const chosenExp = this.__value * this.__amount;
    if (game.TrainingService.isHeroReadyForTraining(this.__hero, chosenExp)) this.warn();
    else this.choose(this.__amount + 1);
  }

  private warn(): void {
    const { warning } = this;
    // Ends the fading of the last time.
    warning.cleanup();
    // The last fading has left the label transparent, so it must be made opaque again before it is
    // shown.
    warning.setAlpha(255);
    warning.setHidden(false);
    warning.runAction(fadeOut(WARNING_FADES_S));
  }

  private choose(amount: number): void {
    const { ui } = this;
    const chosenExp = this.__value * amount;
    // What the hero still lacks for his next level; it limits the sum shown below.
    const missingExp = this.__expToCurrentLevel - this.__startExp;
    this.__amount = amount;
    // Measured against the whole level, not against what is missing: three orbs of 100 in a level
    // of 1000 add 0.3 to the bar.
    ui.require("exp_progress_bar", ProgressBar).setAdditionalValue(
      chosenExp / this.__expToCurrentLevel,
    );
    ui.require("number_label", Label).setText(String(amount));
    // Shows only what counts towards this level: three orbs of 100 with 250 missing read +250, not
    // +300.
    ui.require("sum", Label).setText(
      NumberFormatter.numberToStringWithSpace(`+${Math.min(chosenExp, missingExp)}`),
    );
    // The hidden buttons are what keeps the number in its range: no minus at 1, and no plus once
    // the whole stock is chosen. `choose` itself does not check its argument.
    ui.require("btn_minus", Button).setHidden(amount <= 1);
    ui.require("btn_plus", Button).setHidden(amount >= this.__sphereAmount);
  }
}
