// The game's own data and a made-up player, without a server: for playground pages that show fights.

import { Application } from "#engine/application";
import { defaultClientServices } from "#engine/client_services";
import { engine, resetEngine, setClientServices } from "#engine/globals";
import { Bundle, type BundleManifest } from "#engine/resources/bundle";
import { loadBundles } from "#engine/testing/load_bundles";
import { CampaignState } from "#game_core/campaign/campaign_state";
import type { FightInfo } from "#game_core/campaign/fight_info";
import { Sound } from "#game_core/model/enums";
import { Player } from "#game_core/model/player/player";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { SoundMap } from "#game_core/model/sounds/sound_map";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { TUTORIAL_IDS } from "#game_core/tutorial/tutorial_ids";
import { platform } from "#platform/platform";
import { CLASS_LIST } from "../../../class_list";
import { Shake } from "../../../client/effects/shake";
import { initEventsQueue } from "../../../client/events/init_events_queue";
import { registerClientClasses } from "../../../client/ui/layout_classes";
import { TransitionLog } from "../../../core/log/transition_log";
import { Initializer } from "../../../core/login/initializer";
import { game, resetGame } from "../../../globals";
import { fillFightTables } from "../../../player/fill_fight_tables";

/** In the game the server hands them out. */
const DATA = ["balance", "campaign"];
/**
 * The number is put right after one fixed zero, so 3 becomes "arc03". That holds for single digits
 * only: 10 would give "arc010". Both the bundle names below and the arcs opened in `logIn` come
 * from this list.
 */
const ARCS = [0, 1, 2, 3, 4, 5, 6, 7].map((arc) => `arc0${arc}`);
const BUNDLES = [
  ...["fonts", "ui", "common", "textures_ui_768", "textures_768"],
  ...["sounds_ui_mp3", "audio_web", "music_mp3", "fight_768"],
  ...ARCS.flatMap((arc) => [`arcs_${arc}_ui_768`, `arcs_${arc}_fight_768`]),
];

/**
 * Every field is optional; `logIn` holds the defaults.
 */
export interface PlayerWishes {
  /** Hero ids; the first three are the team. */
  heroes?: readonly string[];
  level?: number;
  accountLevel?: number;
  runes?: readonly string[];
}

/**
 * The resets come first, because everything after them fills the engine and the game that they
 * leave behind. Each await ends before the next step starts, so the balance is deserialized and
 * the player logged in with the data mounted and all bundles loaded.
 */
export async function openGame(wishes: PlayerWishes = {}): Promise<void> {
  platform.log.level = "warn";
  resetEngine();
  resetGame();
  setClientServices({
    ...defaultClientServices(),
    sounds: new SoundMap(),
    clickSound: Sound.ButtonClick,
    // A class cannot be called without `new`, so the constructor is wrapped in a function.
    shake: (...shake) => new Shake(...shake),
  });
  new Application({ major: 1, minor: 0, rev: 0 });
  registerClientClasses();
  // Copies the list into the registry that is there already. The dialog below has to be replaced
  // after this, or an entry of the same name in the list would overwrite the replacement.
  Object.assign(game.classes, CLASS_LIST);
  // These pages are about the fight: no story breaks into it.
  game.classes.createAndRunDialog = (_scene, _dialogueId, _name, onEnd) => onEnd();
  fillFightTables();
  await mountData();
  // Loaded by a path from the site's root, then registered below without the leading slash. Both
  // names must be built from the same list.
  await loadBundles(BUNDLES.map((name) => `/res/${name}.json`));
  // The page lies deeper than the game's: screens that ask for a bundle find it here already.
  for (const name of BUNDLES) engine.assets.registerLoadedBundle(`res/${name}.json`);
  game.LogService = game.services.sessionLog = new TransitionLog();
  initEventsQueue();
  Initializer.deserializeBalance();
  logIn(wishes);
}

async function mountData(): Promise<void> {
  const urls = DATA.map((name) => `/res/${name}.json`);
  // The loader reports by callback; the promise turns that into something `openGame` can await, so
  // no content is read before the load is over.
  await new Promise<void>((resolve) => platform.loader.load(urls, undefined, () => resolve()));
  for (const url of urls) {
    const manifest = platform.loader.getContent(url) as BundleManifest;
    // `base_path` stands after the spread and so replaces one that the manifest brings along.
    engine.assets.mount(new Bundle({ ...manifest, base_path: "/server_bundles/" }, "1.0.0"));
  }
}

/**
 * A default steps in only for a field that is missing or undefined. An empty `heroes` or `runes`
 * stays empty.
 */
function logIn({
  heroes = ["korvald_base", "zerethan_base", "brannoc_base"],
  level = 12,
  accountLevel = 10,
  runes = ["cons_heal_1", "cons_damageAll_1"],
}: PlayerWishes): void {
  const player = new Player(1);
  player.playerHeroes = heroes.map((heroId, index) => {
    const hero = new PlayerHero(heroId, level);
    // Instance ids count from 1 in the order of the wishes: the hero at index 0 gets 1, the third
    // gets 3.
    hero.instanceId = index + 1;
    return hero;
  });
  // The team is made of hero ids, not of the instance ids given above.
  player.team = heroes.slice(0, Player.teamSize);
  // The place in the list is the slot: the two default runes go to slots 0 and 1. Two of each are
  // put into the inventory first, and the same two are then equipped.
  runes.forEach((id, slot) => {
    player.getConsumableInventory().addItem(id, 2);
    player.equipConsumableItem(id, 2, slot);
  });
  const campaign = new CampaignState();
  // Each arc gets an array of its own with no passed points in it.
  for (const arc of ARCS) campaign.openedArcsPassedPoints.set(arc, []);
  Initializer.loadCampaignState(SerializationService.serialize(campaign));
  Initializer.loadPlayerProfile({
    success: true,
    clientId: 1,
    state: SerializationService.serialize(player),
    campaignState: "",
    completedTutorials: [...TUTORIAL_IDS],
    resources: { level: accountLevel },
  });
}

/** By its uid, such as "arc00_step003_point001_fight02". */
export function findFight(uid: string): FightInfo {
  // Cuts the ending to get the mission: "arc00_step003_point001_fight02" is looked for in
  // "arc00_step003_point001". The fight is then matched by its full uid. An unknown mission and an
  // unknown fight in a known mission both end in the error below.
  const fight = game.MissionsDatabase.getMission(uid.replace(/_fight\d+$/, ""))?.fights.find(
    (candidate) => candidate.uid === uid,
  );
  if (!fight) throw new Error(`The campaign has no fight "${uid}"`);
  return fight;
}
