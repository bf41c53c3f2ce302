// The fight's screen without a page: small models, and a calculator that does what the test says.

import { FightInfo } from "#game_core/campaign/fight_info";
import type { Balance } from "#game_core/model/balance";
import { Player as Account } from "#game_core/model/player/player";
import type { UnlockFeatureInfoService } from "#game_core/rules/unlock_feature_info_service";
import { StatisticsCollector } from "#game_core/statistics/statistics_collector";
import { TUTORIAL_IDS } from "#game_core/tutorial/tutorial_ids";
import { TeamMember } from "../../../client/fight/team_member";
import { TutorialService } from "../../../client/meta/tutorials/tutorial_service";
import { registerClientClasses } from "../../../client/ui/layout_classes";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { Profile } from "../../../core/profile/profile";
import { game } from "../../../globals";
import { HERO, MOB, modelFiles, startTestPitch } from "../../../player/testing/test_pitch";
import { DIALOG_LAYOUTS, PICTURES } from "../../../testing/test_layouts";
import { FightScene } from "../fight_scene/fight_scene";
import { FightSceneConstructionInfo } from "../fight_scene/fight_scene_construction_info";
import { FIGHT_LAYOUTS } from "./fight_layouts";
import { ScriptedCalculator } from "./scripted_calculator";

/**
 * The extension is added last, to all of them: "music_on" first becomes "icons/ico_music_on" and
 * then "icons/ico_music_on.png".
 */
const MORE_PICTURES = [
  "hl_tutorial",
  "shadow",
  "ico_map_mission_star_on",
  "ico_map_mission_star_off",
  ...["sounds_on", "sounds_off", "music_on", "music_off"].map((name) => `icons/ico_${name}`),
].map((name) => `${name}.png`);

/** A player without heroes of his own, and all that the fight's screens read. */
export function startFightData() {
  const stage = startTestPitch();
  const { platform, mount } = stage;
  Navigator.reset();
  registerClientClasses();
  mount("ui", { ...DIALOG_LAYOUTS, ...FIGHT_LAYOUTS });
  const pictures = [...Object.keys(PICTURES), ...MORE_PICTURES];
  mount("textures_ui", modelFiles("content/models/dummy_hd"), pictures);
  mount("textures", {}, ["ui/frames/fr_modal_transparent00.png"]);
  for (let i = 0; i < 5; i++) platform.advanceMs(1);
  const log: string[] = [];
  // Texts logged from here on are collected in their order, in the array that is returned as
  // `log`.
  game.log.log = (text) => void log.push(text);
  game.LogService = game.services.sessionLog = new TransitionLog();
  game.services.statistics = new StatisticsCollector();
  // Without any content: reading a field of it gives undefined instead of throwing, but anything
  // that goes deeper needs the test to fill it in.
  game.Balance = {} as Balance;
  game.PlayerEntity = new Account(1);
  game.Profile = new Profile("1");
  // The profile has all tutorials completed before the tutorial service is created.
  game.Profile.setCompletedTutorials(TUTORIAL_IDS);
  game.services.tutorialService = new TutorialService();
  // Just these two methods exist, and the cast hides that from the compiler. If a screen starts to
  // call another one, it fails at run time until it is added here.
  game.UnlockFeatureInfoService = {
    getConsumablesSlotsNumber: () => 3,
    getHeroesMaxLevel: () => 20,
  } as UnlockFeatureInfoService;
  game.classes.FightScene = FightScene;
  return { ...stage, log };
}

/** One hero against two mobs; nobody has entered yet. */
export function startTestFight(change: (info: FightSceneConstructionInfo) => void = () => {}) {
  // The data and services have to be in place before the navigator is asked for the scene further
  // down.
  const stage = startFightData();
  const { platform } = stage;
  const calculators: ScriptedCalculator[] = [];
  const scenes: FightScene[] = [];
  const info = new FightSceneConstructionInfo();
  info.__fightInfo = new FightInfo();
  info.__fightInfo.uid = "f1";
  // The test keeps the very object that the caller of the factory gets, so commands pushed through
  // `calculator.cmd` land in that fight's queue, and the orders it receives can be read back.
  info.__makeCalculator = () => {
    const calculator = new ScriptedCalculator();
    calculators.push(calculator);
    return calculator.asCalculator();
  };
  info.__playerTeamMembers = [new TeamMember(HERO, 5, 0, false, "")];
  // The same mob id twice, but a separate member for each.
  info.__enemiesTeamMembers = [MOB, MOB].map((id) => new TeamMember(id, 5, 0, true, ""));
  info.__playerConsumableSlotsNumber = 1;
  // Runs after the defaults and before the start, so a test can replace any of them. One that sets
  // its own `__makeCalculator` leaves `calculators` empty.
  change(info);
  // `seconds` is the length of one frame, not of the whole run: `run(0.02, 50)` makes 50 steps
  // that add up to one second.
  const run = (seconds = 0.02, frames = 1) => {
    for (let i = 0; i < frames; i++) platform.step(seconds);
  };
  Navigator.startFight(info, (scene) => scenes.push(scene));
  // One frame passes before the caller gets anything back.
  run();
  return {
    ...stage,
    info,
    run,
    /** One more with each restart. */
    scenes,
    calculators,
    // A getter, so that after a restart it gives the newest scene. Taking it out by destructuring
    // fixes it to the scene of that moment. The type promises a scene even while the array is
    // still empty.
    get scene() {
      return scenes.at(-1)!;
    },
    // Looked up at each access too, and so the calculator made last.
    get calculator() {
      return calculators.at(-1)!;
    },
  };
}

/**
 * Derived from the function, so a field added to its result is in the type without further work.
 */
export type TestFight = ReturnType<typeof startTestFight>;
