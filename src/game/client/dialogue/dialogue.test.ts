/*
 * Plays short stories through the dialogue client on a simulated 1024 by 768 screen and checks
 * what is shown, heard of and tapped. `startStory` mounts the pictures, files one dialogue under
 * the id "story" and puts a button beneath it; `run` then starts a controller on it and hands out
 * functions that read the view. Time passes only through `platform.step`, so each test decides
 * which frame a tap falls into. A phrase still being typed takes two taps to leave: one completes
 * it, the next leads on.
 */
import { expect, test, vi } from "vitest";
import { Button } from "#engine/ui/button";
import { DefaultTouchesInterceptionStrategy } from "#engine/ui/default_touches_interception_strategy";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Dialog } from "#game_core/campaign/dialog";
import { DialogPhrase } from "#game_core/campaign/dialog_phrase";
import { DialogDatabase } from "#game_core/model/databases/dialog_database";
import { game } from "../../globals";
import { addTexts } from "../../l10n/strings";
import { startTestGame } from "../../testing/test_game";
import { createAndRunDialog } from "./create_and_run_dialog";
import { DialogController } from "./dialog_controller";

const LONG_TEXT = "A wonderfully long sentence that needs extraordinarily many lines";

function phrase(keys: Partial<DialogPhrase> = {}): DialogPhrase {
  const side = DialogPhrase.LEFT_SPEAKER;
  const made = new DialogPhrase("");
  return Object.assign(made, {
    phraseKey: "test_hi",
    speakerNameKey: "test_ann",
    speakerPosition: side,
    ...keys,
  });
}

/** The screen is 1024 by 768, with a button of its own under the dialogue. */
function startStory(...phrases: DialogPhrase[]) {
  const started = startTestGame();
  const { stage, scene, platform } = started;
  addTexts({ en: { test_hi: "Hi!", test_long: LONG_TEXT, test_ann: "Ann" }, ru: {} });
  stage.mount("textures", {
    "ui/dialogs/speakers_icons/korvald_base.png": { width: 300, height: 400 },
    "ui/dialogs/speakers_icons/dwarf.png": { width: 200, height: 300 },
    "ui/dialogs/speakers_icons/fibbet_base.png": { width: 256, height: 384 },
  });
  stage.mount("arcs_arc03_fight", { "cave.png": { width: 2048, height: 768 } });
  // Its count of taps tells whether the dialogue lets touches through: it must stay at 0 during a
  // story and grow once the screen is free again.
  const under = new Button();
  const underTapped = vi.fn();
  under.onClicked.connect(underTapped);
  scene.root.addChild(under);
  platform.step();
  const dialog = new Dialog("story");
  dialog.phrases = phrases;
  game.DialogsDatabase = new DialogDatabase();
  game.DialogsDatabase.add(dialog);
  const ended = vi.fn();
  return {
    ...started,
    ended,
    underTapped,
    tap: () => stage.tap(300, 300),
    /** What is on show, for a dialogue started here. */
    run() {
      // The controller is run directly and not through `createAndRunDialog`, because the tests
      // need its `view`.
      const controller = new DialogController();
      controller.run(scene, dialog, "textures_ui:bg_dialogue", ended);
      const { root } = controller.view;
      return {
        root,
        // Each reader searches the tree anew, as a phrase may change or replace what an earlier
        // call found.
        text: () => root.requireChild("text", Label).getText(),
        backdrop: () => root.requireChild("background", Image),
        // A search that may come back empty: having no picture is a result some tests expect.
        speaker: () => root.findChildByName("speaker_image", true),
      };
    },
  };
}

test.each([
  ["unknown", [phrase()]],
  ["story", []],
])("of the dialogue %s with the phrases %j nothing is shown: it ends at once", (id, phrases) => {
  const { scene, ended, tap, underTapped } = startStory(...phrases);
  createAndRunDialog(scene, id, "", ended);
  expect(ended).toHaveBeenCalledTimes(1);
  tap();
  // The tap lands on the button, so no layer that catches touches was left behind.
  expect(underTapped).toHaveBeenCalledTimes(1);
});

test("a letter appears each frame; a tap completes the text, the next one leads on, the last one ends", () => {
  const { platform, run, tap, ended, underTapped, scene } = startStory(phrase(), phrase());
  const { text } = run();
  // The first frame still shows nothing and each later one adds a letter, so three letters need
  // four frames; the fifth shows that a complete text stays as it is.
  const typed = Array.from({ length: 5 }, () => {
    platform.step(0.1);
    return text();
  });
  expect(typed).toEqual(["", "H", "Hi", "Hi!", "Hi!"]);
  // The text is already complete here, so this single tap leads on to the second phrase, which
  // starts empty.
  tap();
  platform.step();
  expect(text()).toBe("");
  tap();
  expect(text()).toBe("Hi!");
  platform.step();
  // Completing the last phrase must not end the story as well; that takes a tap of its own.
  expect([text(), ended.mock.calls.length]).toEqual(["Hi!", 0]);
  tap();
  expect([ended.mock.calls.length, underTapped.mock.calls.length]).toEqual([1, 0]);
  expect(scene.root.getTouchesHandler()).toBe(DefaultTouchesInterceptionStrategy.getInstance());
  // A finger that keeps its beat presses nothing beneath.
  platform.step(0.6);
  tap();
  // This tap comes 0.6 seconds after the end and is still swallowed. The next one, 1.2 seconds
  // after the end, reaches the button, and neither reports the end a second time.
  expect(underTapped).not.toHaveBeenCalled();
  platform.step(0.6);
  tap();
  expect([ended.mock.calls.length, underTapped.mock.calls.length]).toEqual([1, 1]);
});

test("the balloon leads on as well, and the button in the corner ends the story while it is told", () => {
  const { stage, platform, run, ended } = startStory(phrase(), phrase());
  const { text } = run();
  platform.step();
  // Low in the middle, on the balloon. Only one frame has passed and no letter is out yet, so the
  // full text can come from nothing but this tap.
  stage.tap(512, 740);
  expect(text()).toBe("Hi!");
  // The second phrase has not been told yet, so the end comes from the corner button and not from
  // running out of phrases.
  stage.tap(1000, 30);
  expect(ended).toHaveBeenCalledTimes(1);
});

test("no word jumps to another line while a text is typed", () => {
  const { platform, run } = startStory(phrase({ phraseKey: "test_long" }));
  const { text } = run();
  const typed: string[] = [];
  // One frame more than there are letters, since the first shows nothing: 65 letters take 66
  // frames.
  for (let frame = 0; frame <= LONG_TEXT.length; frame++) {
    platform.step();
    typed.push(text());
  }
  const whole = typed.at(-1)!;
  expect(whole.split("\n").length).toBeGreaterThan(2);
  // Line breaks take the place of spaces, so turning them back must give the sentence unchanged.
  expect(whole.replaceAll("\n", " ")).toBe(LONG_TEXT);
  // Each part must be a beginning of the final text, breaks included. A word that moved down only
  // when it grew too long would leave an earlier part with a space where the final text has a
  // break.
  expect(typed.filter((part) => !whole.startsWith(part))).toEqual([]);
});

test("a backdrop covers the screen and stays until a phrase names another that there is", () => {
  const { platform, run, tap } = startStory(
    phrase(),
    phrase({ backgroundImgResId: "cave" }),
    phrase({ backgroundImgResId: "nowhere" }),
    phrase(),
  );
  const { backdrop } = run();
  const seen = [0, 1, 2, 3].map(() => {
    platform.step();
    const picture = backdrop();
    const shown = [picture.getBitmap()?.getId(), picture.getScaleX()];
    // The first tap completes the phrase and the second leads on, so the next round reads the next
    // phrase. In the last round they end the story, after its backdrop was read.
    tap();
    tap();
    return shown;
  });
  // The cave is 2048 by 768: the width would need a scale of only 0.5, but the height needs 768 /
  // 768 = 1, and covering the screen takes the larger.
  const cave = ["arcs_arc03_fight:cave", 1];
  expect(seen).toEqual([["textures_ui:bg_dialogue", 2], cave, cave, cave]);
});

/** Edges of the drawn picture. */
test.each([
  { who: "korvald_base", side: "left", height: 614.4, edge: 0, foot: 768 },
  { who: "korvald_base", side: "right", height: 614.4, edge: 1024, foot: 768 },
  // In proportion to the hero above.
  { who: "dwarf", side: "right", height: 460.8, edge: 1024, foot: 768 },
  { who: "fibbet_base", side: "left", height: 583.68, edge: 0, foot: 737.28 },
] as const)("$who stands flush with the $side edge and looks inwards", (expected) => {
  // The hero is 0.8 * 768 = 614.4 high, a scale of 614.4 / 400 = 1.536. The dwarf shares that
  // scale: 300 * 1.536 = 460.8. The guide has his own measures: 0.76 * 768 = 583.68 high, with his
  // feet at 0.96 * 768 = 737.28.
  const { who, side, height, edge, foot } = expected;
  const { platform, run } = startStory(phrase({ speakerImgResId: who, speakerPosition: side }));
  const image = run().speaker()!;
  platform.step();
  const { x, y } = image.getOrigin();
  const outwards = side === "left" ? -1 : 1;
  // A picture on the right is mirrored by a negative scale, so the sign must go before measuring.
  // Scaling keeps the middle in place: the dwarf's is at 870.4, and half his width, 200 * 1.536 /
  // 2 = 153.6, reaches 1024.
  const halfWidth = (image.getWidth() * Math.abs(image.getScaleX())) / 2;
  expect(Math.sign(image.getScaleX())).toBe(-outwards);
  expect(x + image.getWidth() / 2 + outwards * halfWidth).toBeCloseTo(edge);
  expect(y + image.getHeight()).toBeCloseTo(foot);
  expect(image.getHeight() * image.getScaleY()).toBeCloseTo(height);
});

test("only the present speaker is seen and named, also one without a picture", () => {
  const { run, tap } = startStory(
    phrase({ speakerImgResId: "dwarf" }),
    phrase({ speakerImgResId: "ghost", speakerPosition: "right", speakerNameKey: "test_hi" }),
  );
  const { root, speaker } = run();
  const plates = () =>
    ["left_speaker_name", "right_speaker_name"].map((name) => {
      const plate = root.findChildByName(name, true)!;
      // Gives false for a hidden plate and the name for a visible one, so one comparison covers
      // both.
      return !plate.isHidden() && plate.requireChild("speaker_name", Label).getText();
    });
  expect([speaker() !== undefined, ...plates()]).toEqual([true, "Ann", false]);
  tap();
  tap();
  expect([speaker() !== undefined, ...plates()]).toEqual([false, false, "Hi!"]);
});

test.each([
  { when: "while he speaks", taps: 0, isShown: true },
  { when: "after his phrase", taps: 2, isShown: false },
])("a speaker whose picture comes $when is shown: $isShown", ({ taps, isShown }) => {
  const { platform, run, tap } = startStory(phrase({ speakerImgResId: "dwarf" }), phrase());
  const url = "res/textures/ui/dialogs/speakers_icons/dwarf.png";
  // `startStory` has mounted this picture, and a texture at hand would be shown at once. Dropping
  // it makes the speaker's picture load while the story runs.
  platform.textures.removeTextureForKey(url);
  platform.files.setPicture(url, 200, 300);
  const { speaker } = run();
  expect(speaker()).toBeUndefined();
  // No frame passes between these taps, so with two of them the dwarf's phrase is over before his
  // picture arrives in the frames below.
  for (let i = 0; i < taps; i++) tap();
  for (let i = 0; i < 5; i++) platform.step();
  expect(speaker()?.getSize()).toEqual(isShown ? { width: 200, height: 300 } : undefined);
});
