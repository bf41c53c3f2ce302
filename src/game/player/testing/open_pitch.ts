// The pitch with the game's own models, on a playground page.
import { Application } from "#engine/application";
import { defaultClientServices } from "#engine/client_services";
import { resetEngine, setClientServices } from "#engine/globals";
import { loadBundles } from "#engine/testing/load_bundles";
import { SoundMap } from "#game_core/model/sounds/sound_map";
import type { Mob } from "#game_core/model/units/mob";
import { ColorLayer } from "#platform/nodes/color_layer";
import { platform } from "#platform/platform";
import { FightPitch, startGameData } from "./fight_pitch";

const BUNDLES = [
  "fonts",
  "common",
  "fight_768",
  "arcs_arc00_fight_768",
  "arcs_arc01_fight_768",
].map((name) => `/res/${name}.json`);

/** Loads bundles from the built asset pack and shows the empty field. */
export async function openPitch(mobs: readonly Mob[] = []): Promise<FightPitch> {
  platform.log.level = "warn";
  resetEngine();
  setClientServices({ ...defaultClientServices(), sounds: new SoundMap() });
  new Application({ major: 1, minor: 0, rev: 0 });
  await loadBundles(BUNDLES);
  startGameData(mobs);
  const pitch = new FightPitch();
  pitch.addChild(new ColorLayer({ r: 96, g: 104, b: 128 }), -1);
  platform.director.runScene(pitch);
  return pitch;
}

/** In game time; frames go on meanwhile. */
export function seconds(time: number): Promise<void> {
  return new Promise((resolve) => platform.timers.setTimeout(resolve, time * 1000));
}
