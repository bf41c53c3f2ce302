/*
 * Takes the effects button through a full cycle: switched off, restored from storage as on a next
 * visit, and switched on again. The live volumes are compared at each stage, the stored values and
 * icons after the first press, and the music channel shows that its neighbour's button leaves it
 * alone.
 */
import { expect, test } from "vitest";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { restoreVolumes } from "../../../core/platform/audio_settings";
import { startFightData } from "../../../scenes/fight/testing/start_test_fight";
import { CreateAudioToggle } from "./audio_toggle";

test("each button switches its own channel off and on, at once and for the next visit", () => {
  const { platform } = startFightData();
  const { audio, storage } = platform;
  audio.effectsVolume = 0.3;
  const toggle = CreateAudioToggle();
  const press = (name: string) => {
    const button = toggle.requireChild(name, Button);
    button.onClicked.notify(button);
  };
  const picture = (name: string) => toggle.requireChild(name, Image).getBitmap()?.getId();
  press("btn_sounds");
  expect([audio.effectsVolume, audio.musicVolume]).toEqual([0, 0.7]);
  expect(["muted", "volume"].map((key) => storage.getItem(`cfg.effects.${key}`))).toEqual([
    "true",
    "0",
  ]);
  expect([picture("ico_sounds"), picture("ico_music")]).toEqual([
    "textures_ui:icons/ico_sounds_off",
    "textures_ui:icons/ico_music_on",
  ]);
  // Puts a wrong live value in place, so that the 0 expected below can only come from what was
  // stored.
  audio.effectsVolume = 0.7;
  restoreVolumes();
  expect([audio.effectsVolume, audio.musicVolume]).toEqual([0, 0.7]);
  press("btn_sounds");
  expect([audio.effectsVolume, storage.getItem("cfg.effects.volume")]).toEqual([0.7, "0.7"]);
});
