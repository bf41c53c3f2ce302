// A button for the sound effects and one for the music. The choice acts at once and is remembered.
import { loadLayout } from "#engine/reflect/load_layout";
import { ButtonState } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { ImageButton } from "#engine/ui/image_button";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { type AudioChannel, isMuted, toggleChannel } from "../../../core/platform/audio_settings";

/** With the word that the names of its widgets and pictures share. */
const CHANNELS: readonly (readonly [AudioChannel, string])[] = [
  ["effects", "sounds"],
  ["music", "music"],
];

export class AudioToggleController {
  private readonly pair: Widget;

  constructor(parent: Widget) {
    this.pair = loadLayout("ui:shared/audio_toggle.json");
    const margin = units.map("0.025vh") / units.map("1vw");
    this.pair.setAnchor({ self: { x: 1, y: 1 }, parent: { x: 1 - margin, y: 0.975 } });
    parent.addChild(this.pair);
    for (const [channel, name] of CHANNELS) {
      this.pair.requireChild(`btn_${name}`, ImageButton).onClicked.connect(() => {
        toggleChannel(channel);
        this.refresh(channel, name);
      });
      this.refresh(channel, name);
    }
  }

  private refresh(channel: AudioChannel, name: string): void {
    const isOff = isMuted(channel);
    this.pair
      .requireChild(`btn_${name}`, ImageButton)
      .setBitmapForState(ButtonState.Normal, `textures_ui:btn_normal_${isOff ? "grey" : "yellow"}`);
    const icon = this.pair.findChildByName(`ico_${name}`, true);
    const picture = `textures_ui:icons/ico_${name}_${isOff ? "off" : "on"}`;
    if (icon instanceof Image) icon.setBitmap(picture);
  }
}

/** Covers its parent; the buttons stand in the lower right corner. */
export function CreateAudioToggle(): Widget {
  const widget = new Widget();
  widget.addComponent(new AudioToggleController(widget));
  return widget;
}
