// The client's side of a fight without a page: the built asset pack is mounted, pictures have only a size.
import { readFileSync } from "node:fs";
import { Application } from "#engine/application";
import { resetEngine, setClientServices } from "#engine/globals";
import { Bundle, type BundleManifest } from "#engine/resources/bundle";
import { game } from "#game/globals";
import { startGameData } from "#game/player/testing/fight_pitch";
import type { HeroDatabase } from "#game_core/model/databases/hero_database";
import type { MobDatabase } from "#game_core/model/databases/mob_database";
import { SoundMap } from "#game_core/model/sounds/sound_map";
import { MobsVisualsConfigurer } from "#game_core/visuals/mobs_visuals_configurer";
import { type HeadlessPlatform, startHeadlessPlatform } from "#platform/platform";
import { arenaBalance } from "./arena";

/**
 * Names of manifests in build/res. The pack must be built first, and the paths count from the
 * folder where the process starts.
 */
const BUNDLES = [
  "common",
  "fight_768",
  "textures_ui_768",
  ...[0, 1, 2, 3, 4, 5, 6, 7].map((arc) => `arcs_arc0${arc}_fight_768`),
];
/**
 * Stands for each picture alike, so no image is ever read or decoded.
 */
const PICTURE = { width: 64, height: 64 };

/** To play any number of fights on. */
export function openArena(): HeadlessPlatform {
  const platform = startHeadlessPlatform({ width: 1366, height: 768 });
  platform.log.level = "error";
  resetEngine();
  setClientServices({ sounds: new SoundMap() });
  const application = new Application({ major: 1, minor: 0, rev: 0 });
  for (const name of BUNDLES) {
    const manifest = JSON.parse(readFileSync(`build/res/${name}.json`, "utf8")) as BundleManifest;
    const bundle = new Bundle(manifest, "1.0.0");
    application.assets.mount(bundle);
    // Pictures go neither to the files nor to the loader; they get just a texture entry below.
    const files = bundle.getAssetsList().filter((url) => !url.endsWith(".png"));
    for (const url of files) platform.files.set(url, readFileSync(`build/${url}`));
    for (const url of bundle.getAssetsList()) {
      if (url.endsWith(".png")) platform.textures.put(url, PICTURE);
    }
    // Asked for only after the contents of these files were put in place above.
    platform.loader.load(files);
  }
  // Moves the platform's clock on by 100 ms in small steps, so that the loads just asked for can
  // finish before the game data starts.
  for (let i = 0; i < 100; i++) platform.advanceMs(1);
  MobsVisualsConfigurer.configure(arenaBalance.mobs as MobDatabase);
  startGameData();
  // The client looks up the same mobs and heroes that the fights are reckoned with, so ids and
  // looks agree on both sides.
  game.MobDatabase = arenaBalance.mobs as MobDatabase;
  game.CharactersDatabase = arenaBalance.heroes as HeroDatabase;
  // A profile with this one ability: it accepts the removal of a rune and does nothing. Client
  // code that reads more of the profile in a fight needs it added here.
  const profile = { getConsumables: () => ({ removeConsumable: () => {} }) };
  game.Profile = profile as unknown as typeof game.Profile;
  return platform;
}
