// Fights of the campaign on their real screen, without a page. Somebody taps everywhere: slots, targets,
// menu. Whatever he does, each fight comes to its end without an error.
import { existsSync, readFileSync } from "node:fs";
import { beforeAll, expect, test } from "vitest";
import { engine } from "#engine/globals";
import { Button } from "#engine/ui/button";
import type { Widget } from "#engine/ui/widget";
import { HeroUnlockInFightService } from "#game/client/meta/fight/hero_unlock_in_fight_service";
import { makeFightSceneConstructionInfo } from "#game/client/meta/fight/make_fight";
import { Utils } from "#game/client/ui/utils";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import type { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { findFight, openGame } from "#game/scenes/fight/testing/open_fight";
import { pick, type Random, seededRandom } from "#game_core/random";
import type { Point } from "#platform/geometry";
import { ScreenTouch } from "#platform/input/input";
import { type HeadlessPlatform, startHeadlessPlatform } from "#platform/platform";

const FRAME_SECONDS = 1 / 20;
/**
 * In seconds of frame time: 900 / 0.05 makes about 18000 frames, after which play gives up and
 * returns undefined.
 */
const LONGEST_FIGHT_SECONDS = 900;
/**
 * A chance for each frame; at 20 frames a second about three taps a second.
 */
const TAPS_A_FRAME = 0.15;
/** The pack's own check names what it lacks. */
const MISSING_FILE = /No bundle holds|was not preloaded|failed to load particle/;

let platform: HeadlessPlatform;
/**
 * Shared by the tests below and not emptied between them, so an error stays in the list for the
 * later ones.
 */
const errors: string[] = [];

beforeAll(async () => {
  platform = startHeadlessPlatform({ width: 1365, height: 768 });
  // Serves requests from the build folder. The leading slash and the query are cut:
  // "/a/b.json?v=1" reads build/a/b.json.
  platform.files.fetch = (url, done) => {
    const path = `build/${url.replace(/^\//, "").replace(/\?.*/, "")}`;
    // The answer goes through the platform's timers and not straight out of the call, so files
    // arrive while the platform is stepped.
    platform.timers.setTimeout(
      () => done(existsSync(path) ? readFileSync(path) : undefined, "there is no such file"),
      0,
    );
  };
  let isOpen = false;
  const opening = openGame({ level: 20, accountLevel: 10 }).then(() => {
    isOpen = true;
  });
  // Opening needs both halves: the step moves frames and timers on, the await lets promise
  // callbacks run, among them the one that sets isOpen.
  while (!isOpen) {
    platform.step();
    await Promise.resolve();
  }
  await opening;
  // Replaced only now, so what is logged while the game opens is not collected.
  platform.log.error = (text) => {
    if (!MISSING_FILE.test(String(text))) errors.push(String(text));
  };
}, 120_000);

/** Where something can be pressed, in scene points. */
function hotSpots(scene: FightScene): Point[] {
  const { height } = engine.application.getDisplaySize();
  const middleOf = (widget: Widget) => {
    const { x, y } = Utils.getWidgetScreenCoord(widget);
    // Turns the widget's y, counted from the top, into one counted from the bottom: at a height of
    // 768, a button at y 100 that is 40 high has its middle at 768 - 100 - 20 = 648.
    return { x: x + widget.getWidth() / 2, y: height - y - widget.getHeight() / 2 };
  };
  // Collects buttons from the whole tree below the widget, whether or not they can be seen;
  // btn_quit alone is left out.
  const buttonsOf = (widget: Widget): Widget[] => [
    ...(widget instanceof Button && widget.getName() !== "btn_quit" ? [widget] : []),
    ...widget.getChildren().flatMap(buttonsOf),
  ];
  const targets = scene.getSelectTargetWorkflow()?.getTargets() ?? [];
  // Each target is listed twice and so is drawn twice as often as a button: with 6 buttons and 2
  // targets, a target is hit in 4 of 10 taps.
  return [
    ...buttonsOf(scene.getRootWidget()!).map(middleOf),
    ...targets.flatMap((target) => [target.getPosition(), target.getPosition()]),
  ];
}

function play(
  fightUid: string,
  random: Random,
  onStart?: (scene: FightScene) => void,
): boolean | undefined {
  let result: boolean | undefined;
  let scene!: FightScene;
  Navigator.startFight(makeFightSceneConstructionInfo(findFight(fightUid)), (made) => {
    scene = made;
    scene.animationFinished.connect((isVictory) => {
      result = isVictory;
    });
  });
  // The scene must have been made by the end of this step, since onStart and hotSpots use it
  // without a check.
  platform.step(FRAME_SECONDS);
  onStart?.(scene);
  for (let time = 0; result === undefined && time < LONGEST_FIGHT_SECONDS; time += FRAME_SECONDS) {
    platform.step(FRAME_SECONDS);
    // A random source that returns 1 is skipped here in each frame, which gives a fight without
    // taps.
    if (random() > TAPS_A_FRAME) continue;
    const spot = pick(hotSpots(scene), random);
    if (!spot) continue;
    platform.input.dispatchTouch("began", [new ScreenTouch(1, spot)]);
    platform.input.dispatchTouch("ended", [new ScreenTouch(1, spot)]);
  }
  return result;
}

// Of every arc one; from the third to the seventh it is the boss's.
test.each([
  "arc00_step003_point001_fight02",
  "arc01_step005_point001_fight02",
  "arc02_step011_point001_fight02",
  "arc03_step010_point003_fight03",
  "arc04_step010_point003_fight01",
  "arc05_step009_point001_fight01",
  "arc06_step011_point001_fight02",
  "arc07_step005_point005_fight02",
])(
  "%s ends, whatever is pressed",
  (fightUid) => {
    // The taps have a generator of their own, apart from the platform's, and both seeds are fixed
    // so that a failure can be repeated.
    const random = seededRandom(7);
    platform.random = seededRandom(8);
    expect(play(fightUid, random)).toBeDefined();
    // Compared together, so that a failure shows the errors beside the number of windows left
    // open.
    expect([errors, Navigator.currentModals.length]).toEqual([[], 0]);
  },
  120_000,
);

test("a team that comes to help a lonely hero takes its places and fights along", () => {
  const heroes = game.Profile.getTeam();
  const { team } = game.PlayerEntity;
  game.PlayerEntity.team = [heroes[0]!.heroId, null, null];
  // splice(0) empties the live array and hands out its heroes; only the first is put back, so the
  // player owns a single one.
  const [helped] = game.PlayerEntity.playerHeroes.splice(0);
  game.PlayerEntity.playerHeroes.push(helped!);
  let fight!: FightScene;
  const result = play(
    "arc00_step003_point001_fight02",
    () => 1,
    (scene) => {
      fight = scene;
      // 30 frames of 1/20 s: the hero fights alone for 1.5 s before help arrives.
      for (let i = 0; i < 30; i++) platform.step(FRAME_SECONDS);
      new HeroUnlockInFightService(scene).addTeamToFight(heroes.slice(1));
    },
  );
  const placed = fight.__abilities.map((slot) => slot.getAbility()?.getId());
  // Team and heroes are put back before the expectation, so a failure here does not leave the game
  // changed for others.
  game.PlayerEntity.playerHeroes.splice(0, 1, ...heroes);
  game.PlayerEntity.team = team;
  expect([placed.filter(Boolean).length, result, errors]).toEqual([3, true, []]);
}, 60_000);
