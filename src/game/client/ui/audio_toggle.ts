// A button for the sound effects and one for the music. The choice acts at once and is remembered.
import { loadLayout } from "../../../engine/reflect/load_layout";
import { ButtonState } from "../../../engine/ui/button";
import { Image } from "../../../engine/ui/image";
import { ImageButton } from "../../../engine/ui/image_button";
import { Widget } from "../../../engine/ui/widget";
import { units } from "../../../engine/units";
import { platform } from "../../../platform/platform";

/** Of a channel that is on. */
const VOLUME = 0.7;

/**
 * `volume` is the property on `platform.audio`, `key` goes into the storage names and `name` into
 * those of widgets and pictures. The first channel thus uses `cfg.effects.muted` but `btn_sounds`.
 */
const CHANNELS = [
  { volume: "effectsVolume", key: "effects", name: "sounds" },
  { volume: "musicVolume", key: "music", name: "music" },
] as const;

type Channel = (typeof CHANNELS)[number];

export class AudioToggleController {
  private readonly pair: Widget;

  constructor(parent: Widget) {
    this.pair = loadLayout("ui:shared/audio_toggle.json");
    // The bottom gap is 1 - 0.975 = 0.025 of the height. This turns the same length into a
    // fraction of the width, so that both gaps look equal: at 1600 by 800 it is 20 / 1600 =
    // 0.0125, and the right edge sits at 0.9875.
    const margin = units.map("0.025vh") / units.map("1vw");
    this.pair.setAnchor({ self: { x: 1, y: 1 }, parent: { x: 1 - margin, y: 0.975 } });
    parent.addChild(this.pair);
    for (const channel of CHANNELS) {
      this.pair.requireChild(`btn_${channel.name}`, ImageButton).onClicked.connect(() => {
        this.toggle(channel);
      });
      this.refresh(channel);
    }
  }

  private toggle(channel: Channel): void {
    // The earlier volume is not kept: a channel at 0.3 goes to 0 on the first press and to 0.7 on
    // the second.
    const volume = isMuted(channel) ? VOLUME : 0;
    platform.audio[channel.volume] = volume;
    platform.storage.setItem(`cfg.${channel.key}.muted`, String(volume === 0));
    platform.storage.setItem(`cfg.${channel.key}.volume`, String(volume));
    this.refresh(channel);
  }

  private refresh(channel: Channel): void {
    const isOff = isMuted(channel);
    this.pair
      .requireChild(`btn_${channel.name}`, ImageButton)
      .setBitmapForState(ButtonState.Normal, `textures_ui:btn_normal_${isOff ? "grey" : "yellow"}`);
    // A layout without this icon is accepted and just shows no picture, whereas a missing button
    // is required above.
    const icon = this.pair.findChildByName(`ico_${channel.name}`, true);
    const picture = `textures_ui:icons/ico_${channel.name}_${isOff ? "off" : "on"}`;
    if (icon instanceof Image) icon.setBitmap(picture);
  }
}

function isMuted(channel: Channel): boolean {
  // There is no separate flag at run time; a volume of zero is what counts as muted.
  return platform.audio[channel.volume] <= 0;
}

/** Covers its parent; the buttons stand in the lower right corner. */
export function CreateAudioToggle(): Widget {
  const widget = new Widget();
  widget.addComponent(new AudioToggleController(widget));
  return widget;
}
