// The layer of a dialogue above a scene, with its balloon: types the texts and knows what a tap means.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Context } from "#engine/ui/context";
import { DefaultTouchesInterceptionStrategy } from "#engine/ui/default_touches_interception_strategy";
import { Label } from "#engine/ui/label";
import { SelectiveTouchesInterceptionStrategy } from "#engine/ui/selective_touches_interception_strategy";
import { Widget } from "#engine/ui/widget";
import type { Scene } from "../../core/navigation/scene";
import type { DialogController } from "./dialog_controller";

/** Above the scene's interface and its dialogs. */
const Z_ORDER = 3;

export class DialogWidget {
  static readonly STATE_ANIMATING = 1;
  static readonly STATE_IDLE = 2;

  readonly context = new Context({ keepsTouches: true });
  readonly root = new Widget();
  readonly balloon = loadLayout("ui:shared/dialog/dialog_text.json", Button);
  private readonly label = this.balloon.requireChild("text", Label);
  private state: 1 | 2 = DialogWidget.STATE_IDLE;
  private text = "";
  /** One entry a character as the player counts them; made when the typing begins. */
  private letters: string[] = [];
  /** So many letters the next frame shows. */
  private cursor = 0;

  constructor(private readonly controller: DialogController) {
    this.balloon.setHidden(true);
    this.balloon.onClicked.connect(this, this.handleTap);
  }

  /** From now on the scene's own widgets take no taps. */
  addToScene(scene: Scene): void {
    scene.addChild(this.context, Z_ORDER);
    const touches = new SelectiveTouchesInterceptionStrategy();
    touches.addEnabledWidget(this.root);
    scene.getRootWidget()?.setTouchesHandler(touches);
  }

  removeFromScene(scene: Scene): void {
    scene.removeChild(this.context);
    const root = scene.getRootWidget();
    const touches = DefaultTouchesInterceptionStrategy.getInstance();
    // A dialog that opened behind the story has its turn now.
    const waiting = root?.getTouchesHandler().getCurrentModal();
    if (waiting) touches.setCurrentModal(waiting);
    root?.setTouchesHandler(touches);
  }

  showText(text: string): void {
    this.state = DialogWidget.STATE_ANIMATING;
    this.text = text;
    this.cursor = 0;
    this.balloon.setHidden(false);
  }

  /** One more letter each frame. */
  update(): void {
    if (this.state !== DialogWidget.STATE_ANIMATING) return;
    if (this.cursor === 0) this.letters = [...this.breakLines()];
    if (this.cursor > this.letters.length) {
      this.state = DialogWidget.STATE_IDLE;
      return;
    }
    this.label.setText(this.letters.slice(0, this.cursor).join(""));
    this.cursor += 1;
  }

  /** The first tap shows all of the text, the next one leads on. */
  handleTap(): void {
    if (this.state === DialogWidget.STATE_IDLE) {
      this.controller.next();
      return;
    }
    this.state = DialogWidget.STATE_IDLE;
    this.label.setText(this.text);
  }

  /** As the whole text will stand: no word jumps to the next line while it is typed. */
  private breakLines(): string {
    const { label, text } = this;
    const style = label.getTextStyle();
    if (!style) return text;
    const lines = this.context.getCanvas().getSplitedText(style, text, label.getWidth());
    return lines.map(({ begin, end }) => text.slice(begin, end)).join("\n");
  }
}
