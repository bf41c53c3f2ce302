// Leads through one dialogue: for each phrase who speaks, where he stands and in front of what.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { restAfterStory } from "#engine/ui/double_tap";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { Dialog } from "#game_core/campaign/dialog";
import { DialogPhrase } from "#game_core/campaign/dialog_phrase";
import { LocalizedString } from "../../core/l10n/localized_string";
import type { Scene } from "../../core/navigation/scene";
import { Utils } from "../ui/utils";
import { DialogWidget } from "./dialog_widget";
import { fetchSpeakerImage, makeSpeakerImage } from "./speaker_image";

/** px of a name plate beside the name itself. */
const PLATE_PADDING = 60;
/** Of the skip button to both edges, in heights of the screen. */
const SKIP_MARGIN = 0.016;

export class DialogController {
  readonly view = new DialogWidget(this);
  private readonly layout = loadLayout("ui:shared/dialog/dialog.json");
  private readonly background = this.layout.requireChild("background", Image);
  private readonly skipButton = this.layout.requireChild("skip_dialog_button", Button);
  private readonly leftPlate = this.addNamePlate("left_speaker_name", 0.12, 0);
  private readonly rightPlate = this.addNamePlate("right_speaker_name", 0.88, 1);
  private phrases: readonly DialogPhrase[] = [];
  private activeIndex = 0;
  /** A phrase's own name for it, or the asset id of the one at the start. */
  private backdropName = "";
  private scene: Scene | undefined;
  private onEnd: (() => void) | undefined;

  /** Shows the first phrase; there must be one. */
  run(scene: Scene, dialog: Dialog, backdropId: string, onEnd?: () => void): void {
    this.scene = scene;
    this.phrases = dialog.getPhrases();
    this.onEnd = onEnd;
    for (const { speakerImgResId } of this.phrases) {
      if (speakerImgResId) fetchSpeakerImage(speakerImgResId);
    }
    const { view, layout, skipButton } = this;
    view.addToScene(scene);
    this.backdropName = backdropId;
    this.applyBackdrop(backdropId);
    layout.requireChild("button", Button).onClicked.connect(view, view.handleTap);
    skipButton.onClicked.connect(this, this.end);
    const margin = units.map(SKIP_MARGIN, "vh") / units.map("1vw");
    skipButton.setAnchor({ self: { x: 1, y: 0 }, parent: { x: 1 - margin, y: SKIP_MARGIN } });
    view.root.addChild(layout);
    view.root.addChild(view.balloon);
    view.root.addComponent(this);
    this.showPhrase();
    view.context.show(view.root);
  }

  /** Every frame, as a component of the view. */
  update(_dt: number): void {
    this.view.update();
  }

  /** Ends the dialogue after its last phrase. */
  next(): void {
    this.activeIndex += 1;
    if (this.activeIndex < this.phrases.length) {
      this.showPhrase();
      return;
    }
    restAfterStory();
    this.end();
  }

  private end(): void {
    const { scene, onEnd } = this;
    if (!scene) return;
    // Once: the callback may change the screen, and a second finger may still be on a button.
    this.scene = undefined;
    this.view.removeFromScene(scene);
    onEnd?.();
  }

  private showPhrase(): void {
    const phrase = this.phrases[this.activeIndex];
    if (!phrase) return;
    this.showBackdrop(phrase.backgroundImgResId);
    this.showName(phrase);
    this.showSpeaker(phrase);
    this.view.showText(String(new LocalizedString(phrase.phraseKey)));
  }

  private showBackdrop(name: string | null | undefined): void {
    if (!name || name === this.backdropName) return;
    // Also when there is no such picture: the next phrase needn't look for it again.
    this.backdropName = name;
    const assetId = Utils.getDialogueBackgroundImage(name);
    if (assetId) this.applyBackdrop(assetId);
  }

  /** Covers the screen. */
  private applyBackdrop(assetId: string): void {
    this.background.setBitmap(assetId);
    const { width, height } = this.background.getBitmapSize();
    this.background.setScale(Math.max(units.map("1vw") / width, units.map("1vh") / height));
    this.background.__markLayoutDirty();
  }

  private addNamePlate(name: string, x: number, ownX: number): Widget {
    const plate = loadLayout("ui:shared/dialog/dialog_speaker_name.json");
    plate.setName(name);
    plate.setAnchor({ parent: { x, y: 0 }, self: { x: ownX, y: 0.5 } });
    this.view.balloon.requireChild("balloon_body", Widget).addChild(plate);
    return plate;
  }

  private showName({ speakerNameKey, speakerPosition }: DialogPhrase): void {
    const isRight = speakerPosition === DialogPhrase.RIGHT_SPEAKER;
    this.leftPlate.setHidden(isRight);
    this.rightPlate.setHidden(!isRight);
    const plate = isRight ? this.rightPlate : this.leftPlate;
    const label = plate.requireChild("speaker_name", Label);
    label.setText(new LocalizedString(speakerNameKey));
    const textWidth = label.__getTextSize(this.view.context)?.width ?? 0;
    const width = (textWidth + PLATE_PADDING) / this.view.balloon.getWidth();
    plate.setSizeFromParent(width, plate.getSizeFromParent()?.height ?? 0);
  }

  private showSpeaker({ speakerImgResId, speakerPosition }: DialogPhrase): void {
    const { activeIndex } = this;
    this.layout.findChildByName("speaker_image")?.removeFromParent();
    if (!speakerImgResId) return;
    fetchSpeakerImage(speakerImgResId, () => {
      const stillSpeaks = this.scene && this.activeIndex === activeIndex;
      const image = stillSpeaks && makeSpeakerImage(speakerImgResId, speakerPosition);
      if (image) this.addSpeaker(image);
    });
  }

  private addSpeaker(image: Image): void {
    const { layout, skipButton } = this;
    layout.addChild(image);
    // Tall speakers reach the upper corner: the button stays in front of them.
    skipButton.removeFromParent();
    layout.addChild(skipButton);
  }
}
