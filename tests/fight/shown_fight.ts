// Plays whole fights through the real presentation, with the asset pack's models but without a page.
import { readFileSync } from "node:fs";
import { Application } from "../../src/engine/application";
import { resetEngine, setClientServices } from "../../src/engine/globals";
import { Bundle, type BundleManifest } from "../../src/engine/resources/bundle";
import { game } from "../../src/game/globals";
import { UnitNode } from "../../src/game/player/objects/visuals/unit_node";
import { Player } from "../../src/game/player/player";
import { FightPitch, startGameData } from "../../src/game/player/testing/fight_pitch";
import type { Calculator } from "../../src/game_core/fight/calculator";
import { CalculatorFactory } from "../../src/game_core/fight/calculator/calculator_factory";
import type { HeroDatabase } from "../../src/game_core/model/hero_database";
import type { MobDatabase } from "../../src/game_core/model/mob_database";
import { SoundMap } from "../../src/game_core/model/sound_map";
import { seededRandom } from "../../src/game_core/random";
import { StatisticsCollector } from "../../src/game_core/statistics/statistics_collector";
import { type HeadlessPlatform, startHeadlessPlatform } from "../../src/platform/platform";
import type { SceneNode } from "../../src/platform/scene_node";
import { Sprite } from "../../src/platform/sprite";
import { arenaBalance, planFight, type Wishes } from "./arena";
import { dressMobs } from "./dress_mobs";
import { playHeroes } from "./stand_in_player";

const BUNDLES = [
  "common",
  "fight_768",
  "textures_ui_768",
  ...[0, 1, 2, 3, 4, 5, 6, 7].map((arc) => `arcs_arc0${arc}_fight_768`),
];
const FRAME_SECONDS = 1 / 30;
/** In game time; the real scene gives up after it, too. */
const LONGEST_STANDSTILL_SECONDS = 10;
const LONGEST_FIGHT_SECONDS = 1800;

export interface ShownFight {
  result: string;
  seconds: number;
  /** Nodes among the units when all is over, beside the survivors' own. */
  leftovers: string[];
  errors: string[];
}

/** A platform with the pack in it, to play any number of fights on. */
export function openArena(): HeadlessPlatform {
  const platform = startHeadlessPlatform({ width: 1366, height: 768 });
  platform.log.level = "error";
  resetEngine();
  setClientServices({ sounds: new SoundMap() });
  const application = new Application({ major: 1, minor: 0, rev: 0 });
  const models: string[] = [];
  for (const name of BUNDLES) {
    const manifest = JSON.parse(readFileSync(`build/res/${name}.json`, "utf8")) as BundleManifest;
    const bundle = new Bundle(manifest, "1.0.0");
    application.assets.mount(bundle);
    const files = bundle.getAssetsList().filter((url) => !url.endsWith(".png"));
    for (const url of files) platform.files.set(url, readFileSync(`build/${url}`));
    for (const url of bundle.getAssetsList()) {
      if (url.endsWith(".png")) platform.textures.put(url, { width: 64, height: 64 });
    }
    platform.loader.load(files);
    models.push(
      ...manifest.assets.flatMap((asset) => /^models\/(\w+)\/s.*json/.exec(asset)?.[1] ?? []),
    );
  }
  for (let i = 0; i < 100; i++) platform.advanceMs(1);
  dressMobs(arenaBalance.mobs as MobDatabase, models);
  startGameData();
  game.MobDatabase = arenaBalance.mobs as MobDatabase;
  game.CharactersDatabase = arenaBalance.heroes as HeroDatabase;
  const profile = { getConsumables: () => ({ removeConsumable: () => {} }) };
  game.Profile = profile as unknown as typeof game.Profile;
  return platform;
}

export function showFight(
  platform: HeadlessPlatform,
  seed: number,
  wishes: Wishes = {},
): ShownFight {
  const errors: string[] = [];
  platform.log.error = (text) => errors.push(text);
  const random = seededRandom(seed);
  platform.random = seededRandom(seed);
  const { fightInfo, missionState, left, right } = planFight(seed, random, wishes);
  const calc = CalculatorFactory.create(fightInfo, missionState, undefined, random);
  const pitch = new FightPitch();
  pitch.isPlaying = false;
  pitch.calculator = calc;
  platform.director.runScene(pitch);
  platform.step(FRAME_SECONDS);
  calc.init(arenaBalance, new StatisticsCollector(), undefined, left, right);
  pitch.player = new Player(pitch, left, right);

  const recent: string[] = [];
  const waits: string[] = [];
  game.log.log = (text: string) => void waits.push(text);
  const pop = calc.cmd.pop.bind(calc.cmd);
  calc.cmd.pop = () => {
    const command = pop();
    if (command) recent.push(`${command.target} ${command.name}`);
    return command;
  };

  const seconds = play(platform, pitch, calc, (problem) => {
    const last = [...recent.slice(-12), waits.at(-1), ...errors.slice(-3)].join("\n  ");
    throw new Error(`${problem}. The last that happened:\n  ${last}`);
  });
  const leftovers = pitch
    .getGameObjectsRootNode()
    .getChildren()
    .filter((node) => !(node instanceof UnitNode))
    .map(nameOf);
  const [end] = pitch.told.filter(([name]) => name === "onVictory" || name === "onDefeat");
  return { result: String(end?.[0]), seconds, leftovers, errors };
}

function nameOf(node: SceneNode): string {
  const picture = node instanceof Sprite ? node.getTexture()?.url : node.name;
  return `${node.constructor.name} ${picture ?? ""}`;
}

function play(
  platform: HeadlessPlatform,
  pitch: FightPitch,
  calc: Calculator,
  fail: (problem: string) => never,
): number {
  let seconds = 0;
  let standstill = 0;
  const isOver = () => pitch.callsOf("onVictory").length + pitch.callsOf("onDefeat").length > 0;
  while (!isOver()) {
    platform.step(FRAME_SECONDS);
    seconds += FRAME_SECONDS;
    if (pitch.callsOf("showErrorModal").length > 0) fail("The fight broke off");
    if (pitch.player.process(calc.cmd)) {
      standstill += FRAME_SECONDS;
      if (standstill > LONGEST_STANDSTILL_SECONDS) fail("The fight stands still");
      continue;
    }
    standstill = 0;
    playHeroes(calc);
    calc.update(FRAME_SECONDS);
    if (seconds > LONGEST_FIGHT_SECONDS) fail("The fight does not end");
  }
  // What still flies and fades comes to its end.
  for (let i = 0; i < 150; i++) {
    platform.step(FRAME_SECONDS);
    pitch.player.process(calc.cmd);
  }
  return seconds;
}
