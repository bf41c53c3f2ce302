// Asks for a new name. It only reports what was typed: its opener checks it and takes the popup off the scene.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { TEXT_LENGTHS } from "#game_core/rules/text_lengths";
import { fadeOut, hide, sequence } from "#platform/actions/actions";
import { SceneNode } from "#platform/nodes/scene_node";
import { platform } from "#platform/platform";
import { TextField } from "../../client/ui/text_field";
import { Lifetime } from "../../core/navigation/lifetime";
import { rootOf } from "../../core/navigation/root_of";
import type { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";

const FOCUS_DELAY_MS = 100;
const ERROR_FADE_S = 1.5;

/** A node of the scene, for the sake of its text field. It is used once. */
export class ProfileRenamePopup extends SceneNode {
  readonly onEditBoxReturn = new Event<[text: string]>("rename.return");
  readonly onPopupClosed = new Event("rename.closed");
  readonly __bodyWidget = loadLayout("ui:shared/popup_text_field.json");
  readonly __textField: TextField;
  private readonly lifetime = new Lifetime();

  /** The body covers the screen and takes all its touches: `__rootWidget` is the screen's root. */
  constructor(
    readonly __rootWidget: Widget,
    readonly __placeholderText: string,
  ) {
    super();
    const body = this.__bodyWidget;
    body.requireChild("btn_close", Button).onClicked.connect(() => this.onPopupClosed.notify());
    body.requireChild("btn_ok", Button).onClicked.connect(this, this.editBoxReturn);
    this.__textField = new TextField(body.requireChild("input", Widget), {
      placeholder: __placeholderText,
      maxLength: TEXT_LENGTHS.playerName,
    });
    __rootWidget.addChild(body);
    __rootWidget.getTouchesHandler().setCurrentModal(body);
    this.addChild(this.__textField);
  }

  setFocusWebOnly(): void {
    if (!platform.isNative) this.lifetime.after(FOCUS_DELAY_MS, () => this.__textField.focus());
  }

  /** Says that a name can't be empty. */
  showError(): void {
    const message = this.__bodyWidget.requireChild("error_message", Label);
    platform.actions.removeAllActionsFromTarget(message);
    message.setAlpha(255);
    message.setHidden(false);
    message.runAction(sequence(fadeOut(ERROR_FADE_S), hide()));
  }

  editBoxReturn(): void {
    this.onEditBoxReturn.notify(this.__textField.text);
  }

  override onExit(): void {
    super.onExit();
    this.lifetime.end();
    this.__textField.removeFromParent();
    this.__bodyWidget.removeFromParent();
    this.__bodyWidget.cleanup(true);
    this.onEditBoxReturn.disconnectAll();
    this.onPopupClosed.disconnectAll();
  }
}

/** Opens the popup on the running scene, unless one is open. `onName` gets a text that is not blank. */
export function askForName(scene: Scene, onName: (name: string) => void): void {
  if (scene.getChildren().some((node) => node instanceof ProfileRenamePopup)) return;
  const popup = new ProfileRenamePopup(rootOf(scene), game.PlayerEntity.getPlayerName());
  const close = scene.whileShown.onEnd(() => popup.removeFromParent());
  popup.setFocusWebOnly();
  popup.onPopupClosed.connect(close);
  popup.onEditBoxReturn.connect((name) => {
    if (!name.trim()) return popup.showError();
    close();
    onName(name);
  });
  scene.addChild(popup);
}
