// What the tutorials of buying and of equipping a rune share.
import type { Scene } from "../../../core/navigation/scene";
import type { TextKey } from "../../../l10n/strings";
import type { InfoPopup } from "../../ui/popups/info_popup";
import { FibbetModal } from "../../ui/tutorial/fibbet_modal";
import { makeTooltip, TutorialStep } from "./tutorial_step";

export class RuneStep<On extends Scene = Scene> extends TutorialStep<On> {
  protected __makeFibbetModal(text: TextKey, title?: TextKey): FibbetModal {
    return new FibbetModal({ title, text, width: "0.3vw" });
  }

  protected __makeTooltip(text: TextKey): InfoPopup {
    return makeTooltip(text, "0.25vw");
  }

  /**
   * The dimming layer goes in before the modal is shown, so it covers what the screen showed until
   * then. `speak` gets no handler here, so its default applies: a tap on the modal's body
   * completes the step.
   */
  protected explain(text: TextKey): void {
    this.darken();
    this.speak(this.__makeFibbetModal(text));
  }
}
