// What the player can do with a hero of his team before a mission.
import type { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { skipCostOf } from "../../../client/meta/training/skip_cost";
import { ButtonsFactory, type CostButton } from "../../../client/ui/buttons/buttons_factory";
import type { AvatarTile } from "../../../client/ui/heroes/avatar_tile";
import { type AvatarState, levelCapText } from "../../../client/ui/heroes/hero_state";
import type { InfoPopup } from "../../../client/ui/popups/info_popup";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { TextKey } from "../../../l10n/strings";
import { CHOICE_BUTTON, choiceButton, mainChoiceButton, showChoicePopup } from "./choice_popup";

/**
 * A state without an entry gives no text, and so the narrow popup. `level_cap` is missing here
 * because its text comes from a call, made in the constructor.
 */
const TEXTS: Partial<Record<AvatarState, TextKey>> = {
  disabled: "hero_disabled_long",
  training: "hero_training_info_process",
};

interface Actions {
  replace(): void;
  equip(): void;
  /** In hard currency. */
  skipTraining(cost: number): void;
}

export class HeroEditPopup {
  private readonly hero: PlayerHero;
  private readonly popup: InfoPopup;
  private readonly btnComplete: CostButton | undefined;

  /**
   * The state is read once, at the opening, and decides the buttons. A disabled hero can just be
   * replaced; one in training gets three buttons: replace, inventory and complete; in other states
   * there are the first two.
   */
  constructor(avatar: AvatarTile, host: Widget, actions: Actions) {
    const { playerHero, dataSource } = avatar.getTag();
    const state = dataSource.query(playerHero);
    const text = state === "level_cap" ? levelCapText() : TEXTS[state];
    this.hero = playerHero;
    const buttons = [mainChoiceButton("btn_replace", "team_replace_hero", actions.replace)];
    if (state !== "disabled") {
      buttons.push(choiceButton("btn_inventory", "team_inventory", actions.equip));
    }
    if (state === "training") {
      this.btnComplete = makeCompleteButton(skipCostOf(playerHero));
      // The cost is worked out again at the tap, so what is passed on is the price of that moment
      // and not the one from when the popup opened.
      this.btnComplete.onClicked.connect(() => actions.skipTraining(skipCostOf(playerHero)));
      buttons.push(this.btnComplete);
    }
    this.popup = showChoicePopup(avatar, { host, text, buttons });
  }

  /** The price of skipping falls as the training goes on; with the training the popup goes. */
  update(): void {
    // No such button means the hero was not in training when the popup opened, so there is no
    // price to keep current.
    if (!this.btnComplete) return;
    // Without this check a finished training would leave a popup that still offers to skip it.
    if (this.hero.trainingState) this.btnComplete.setCost(skipCostOf(this.hero));
    else this.close();
  }

  close(): void {
    this.popup.removePopup();
  }
}

function makeCompleteButton(cost: number): CostButton {
  const button = new ButtonsFactory().buttonWithCost({
    ...CHOICE_BUTTON,
    name: "btn_complete",
    style: "premium",
    text: new LocalizedString("hero_training_complete"),
    icon: "textures_ui:icons/ico_hard_small",
  });
  // A first price, so that the button does not wait for the popup's next update to show one.
  button.setCost(cost);
  return button;
}
