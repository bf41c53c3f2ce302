/*
 * Plays the screen after a fight on a simulated stage, where time passes only when a test steps
 * it. Each test opens the screen through `show` with the experience of its heroes before and
 * after, lets some seconds go by and reads widgets by name. The services the screen asks are
 * replaced before each test, so that thresholds and tutorials are known. The checks on timing add
 * up: every `run` continues where the last one stopped.
 */
import { beforeEach, expect, test } from "vitest";
import { Label } from "#engine/ui/label";
import type { ProgressBar } from "#engine/ui/progress_bar";
import { TextButton } from "#engine/ui/text_button";
import type { Widget } from "#engine/ui/widget";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { record } from "#game_core/model/record";
import { HeroLevelProgression } from "#game_core/model/units/hero_level_progression";
import { GameEvents } from "../../../client/events/game_events";
import type {
  FightResultRewards,
  MissionResultData,
} from "../../../client/meta/mission_result_data";
import { LOSS } from "../../../client/ui/tones";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import { HERO } from "../../../player/testing/test_pitch";
import { startFightData } from "../testing/start_test_fight";
import { FightResultScene } from "./fight_result_scene";

let stage: ReturnType<typeof startFightData>;
let isTutorialNeeded: boolean;
const tutorials: string[] = [];

beforeEach(() => {
  stage = startFightData();
  isTutorialNeeded = false;
  tutorials.length = 0;
  game.classes.FightResultScene = FightResultScene;
  game.services.gameEvents = new GameEvents();
  // Level 3 is the last.
  game.HeroLevelProgression = record(HeroLevelProgression, { levels: [0, 100, 200] });
  game.TrainingService = {
    // In these tests a hero is ready for training from 100 experience on, whatever his level.
    isHeroReadyForTraining: (hero: PlayerHero) => hero.exp >= 100,
  } as typeof game.TrainingService;
  const { tutorialService } = game.services;
  // Reads the variable at each call, so a test can switch it on after this setup, but before the
  // screen asks.
  tutorialService.isTutorialNeeded = () => isTutorialNeeded;
  tutorialService.startTutorial = (id) => void tutorials.push(id);
});

/**
 * Each hero is given by his experience before (`from`) and after (`to`) the fight: 20 and 60 make
 * 40 earned. `more` is spread last and can therefore override the victory.
 */
function show(heroes: { level?: number; from: number; to: number }[], more = {}) {
  const team = heroes.map(({ level = 1, to }) => {
    const hero = new PlayerHero(HERO, level);
    hero.exp = to;
    return hero;
  });
  const result: MissionResultData = {
    victory: true,
    team,
    earnedTeamXp: heroes.map(({ from, to }) => to - from),
    initialTeamState: heroes.map(({ level = 1, from }) => ({ level, exp: from })),
    ...more,
  };
  // Assigned in the callback below; the helpers that are returned rely on its having run by then.
  let scene!: FightResultScene;
  const rewards: FightResultRewards[] = [];
  Navigator.showMissionResult(result, (made) => {
    scene = made;
    scene.closed.connect((given) => rewards.push(given));
  });
  stage.platform.step(0);
  // Collects every widget of that name, parents before children, and not just the first: each hero
  // has his own "exp" and "exp_progress_bar", and the results follow the order in the tree.
  const all = (name: string, at: Widget = scene.getRootWidget()!): Widget[] => [
    ...(at.getName() === name ? [at] : []),
    ...at.getChildren().flatMap((child) => all(name, child)),
  ];
  return {
    scene,
    rewards,
    next: () => scene.getRootWidget()!.requireChild("btn_next", TextButton),
    shown: (name: string) => all(name).map((widget) => !widget.isHidden()),
    bars: () =>
      all("exp_progress_bar").map((bar) => Math.round(100 * (bar as ProgressBar).getValue())),
    run: (seconds: number) => {
      // Twenty steps make a second, so run(0.25) takes 5 steps and run(0.6) takes 12.
      for (let i = 0; i < Math.round(seconds * 20); i++) stage.platform.step(0.05);
    },
  };
}

test("first the rewards, one after another, then hero by hero what each has learnt", () => {
  const { shown, bars, run } = show(
    [
      { from: 20, to: 60 },
      { from: 50, to: 100 },
    ],
    { softCurrency: 30, reputation: 5 },
  );
  run(0.25);
  expect([shown("soft_currency_block"), shown("xp_block")]).toEqual([[true], [false]]);
  run(0.5);
  // After 0.75 seconds the bars still show the state before the fight: 20 and 50 of the 100 that
  // the first level takes.
  expect([shown("xp_block"), bars()]).toEqual([[true], [20, 50]]);
  run(0.6);
  // At 1.35 seconds only the first hero's gain is visible; by 1.85 the second has followed and the
  // first bar has arrived at 60.
  expect(shown("exp")).toEqual([true, false]);
  run(0.5);
  expect([shown("exp"), bars()[0]]).toEqual([[true, true], 60]);
  run(2);
  expect([shown("exp"), bars()]).toEqual([
    [false, false],
    [60, 100],
  ]);
  // Only the second hero has reached 100; the first stops at 60.
  expect(shown("level_up_hl")).toEqual([false, true]);
  expect(shown("training").length).toBe(2);
});

test("a hero on the last level has a full bar and nothing to celebrate", () => {
  const { bars, shown, run } = show([{ level: 3, from: 40, to: 50 }]);
  // The bar is full from the start, although 40 experience would fill less of it on a lower level.
  expect(bars()).toEqual([100]);
  run(2);
  expect([bars(), shown("level_up_hl")]).toEqual([[100], [false]]);
});

test("the player goes on once, and takes along what the next screen shows", () => {
  const { next, rewards } = show([{ from: 0, to: 0 }], { hard: 3, earnedStars: 2 });
  // notify would reach the handlers of a disabled button too, so the press checks that first, as a
  // real one would. The second press has to find the button disabled, or there would be two
  // rewards.
  const press = () => next().isEnabled() && next().onClicked.notify(next());
  press();
  press();
  expect(rewards).toEqual([{ hard: 3, earnedStars: 2 }]);
});

test("an arena fight has its own titles and shows a lost rating in red", () => {
  const { scene } = show([{ from: 0, to: 0 }], {
    victory: false,
    earnedPvpRate: -12,
    isArena: true,
  });
  const label = (name: string) => scene.getRootWidget()!.requireChild(name, Label);
  expect(label("defeat_label").getText()).toBe("Defeat");
  expect(label("victory_label").isHidden()).toBe(true);
  expect(label("pvp_rate_lbl").getText()).toBe("-12");
  expect(label("pvp_rate_lbl").getTextStyle()?.text_color).toEqual(LOSS);
});

test("the training tutorial begins after the first hero's experience and frees the button itself", () => {
  isTutorialNeeded = true;
  // With 100 experience the hero just meets the threshold for training set above.
  const { scene, next, run } = show([{ from: 0, to: 100 }], { endsMission: true });
  run(0.9);
  expect([next().isEnabled(), tutorials]).toEqual([false, []]);
  // Now 1.9 seconds in: the tutorial has begun, yet the button stays locked until selectBtnNext is
  // called.
  run(1);
  expect([next().isEnabled(), tutorials]).toEqual([false, ["hero_training"]]);
  scene.selectBtnNext();
  expect(next().isEnabled()).toBe(true);
});
