// A hero who has not joined yet: his shadow, and the act that brings him.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { HeroFigure } from "../../client/ui/heroes/hero_figure";
import { TextureFlatColorEffect } from "../../client/ui/render_targets/texture_flat_color_effect";
import { LocalizedString } from "../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../core/l10n/localized_variable_string";
import { Modal } from "../../core/navigation/modal";

const BLACK = { r: 0, g: 0, b: 0, a: 1 };

/**
 * All that is known here of a hero the player does not own: there is no level, no equipment and no
 * chosen look.
 */
interface LockedHero {
  /** In the player's language; absent when no point of the campaign brings the hero. */
  act_name?: string | undefined;
  hero_id: string;
}

export class HeroLockedModal extends Modal {
  protected override readonly rootWidget = loadLayout(
    "ui:team/heroes_collection/locked_hero_modal.json",
  );
  /**
   * The figure is drawn inside the layout's `avatar` widget, so the root widget must be loaded by
   * the field above first.
   */
  private readonly figure = new HeroFigure(this.rootWidget.requireChild("avatar", Widget));

  constructor(private readonly __params: LockedHero) {
    super();
    this.rootWidget
      .requireChild("btn_ok", Button)
      .onClicked.connect(() => this.closed.notify(this));
  }

  /**
   * The constructor only connects the button; text and figure are filled in here, when the modal
   * is entered.
   */
  override onEnter(): void {
    const { act_name, hero_id } = this.__params;
    // A missing or an empty act name both lead to the general sentence, so the player never reads
    // a requirement with a gap in it.
    const requirement = act_name
      ? new LocalizedVariableString("hero_collect_unlock_requirement", { act_name })
      : new LocalizedString("hero_collect_unlock_unknown");
    this.rootWidget.requireChild("description_lbl", Label).setText(requirement);
    const effect = new TextureFlatColorEffect(BLACK);
    // The flat black covers the figure's colours and leaves its outline. The look is fixed to
    // `default`, as the parameters name only the hero.
    this.figure.show({ heroId: hero_id, characterId: "default" }, { effect });
  }
}
