// A box with a title, a message, a spinner and one button, each only when asked for.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import type { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import { callFunc, delayTime, repeatForever, rotateBy, sequence } from "#platform/actions/actions";
import { LocalizedString } from "../core/l10n/localized_string";
import { Modal } from "../core/navigation/modal";
import type { TextKey } from "../l10n/strings";

/** A quick answer comes before the screen darkens, so that it does not flicker. */
const SHADE_DELAY_SECONDS = 0.25;

/** The texts are localization keys; what is left out keeps the layout's own. */
export interface LoadingModalData {
  title?: TextKey;
  text?: TextKey;
  withLoadIco?: boolean;
  /** Darkens the screen at once, as one with a button does. */
  withShade?: boolean;
  withBtn?: boolean;
  btnText?: TextKey;
}

export class LoadingModal extends Modal {
  readonly btnClicked = new Event<[button: Button]>("LoadingModal.btnClicked");
  protected override readonly rootWidget = loadLayout("ui:shared/loading_block.json");
  private readonly button = this.rootWidget.requireChild("btn", TextButton);
  private readonly message = this.rootWidget.requireChild("loading_lbl", Label);

  constructor(data: LoadingModalData = {}) {
    super();
    this.init(data);
  }

  private init({ title, text, withLoadIco, withShade, withBtn, btnText }: LoadingModalData): void {
    const root = this.rootWidget;
    root.setAnchor({ self: { x: 0.5, y: 0.5 }, parent: { x: 0.5, y: 0.5 } });
    const shade = root.requireChild("shade", Widget);
    shade.setHidden(!withShade && !withBtn);
    root.runAction(
      sequence(
        delayTime(SHADE_DELAY_SECONDS),
        callFunc(() => shade.setHidden(false)),
      ),
    );
    if (title) root.requireChild("title", Label).setText(new LocalizedString(title));
    this.setText(text);
    const spinner = root.requireChild("ico_loading", Widget);
    spinner.setHidden(!withLoadIco);
    spinner.runAction(repeatForever(rotateBy(1, 100)));
    this.button.setHidden(!withBtn);
    if (btnText) this.button.setText(new LocalizedString(btnText));
    this.button.onClicked.connect((button) => this.btnClicked.notify(button));
  }

  /** An empty key keeps the present message. */
  setText(key: TextKey | undefined): void {
    if (key) this.message.setText(new LocalizedString(key));
  }

  close(): void {
    this.button.onClicked.disconnectAll();
    this.closed.notify(this);
  }
}
