// A short visit of each kind of account, and the proof that the checks see what they are there for.
import { expect, type MockInstance, test, vi } from "vitest";
import { Navigator } from "#game/core/navigation/navigator";
import { Scene } from "#game/core/navigation/scene";
import { game } from "#game/globals";
import { LoadingModal } from "#game/modals/loading_modal";
import { UnitObject } from "#game/player/objects/unit_object";
import { ActionUseAbility } from "#game_core/fight/scale/action_use_ability";
import { RenderTexture } from "#platform/drawing/render_texture";
import { platform } from "#platform/platform";
import { CarelessVisit } from "./careless_visit";

/**
 * Runs whole visits by seed and expects them to end without an error, then breaks something on
 * purpose and expects the visit to fail with the right words. The second half guards the first: a
 * check that had gone blind would let the seeded visits pass for nothing. A visit reports trouble
 * by throwing, so the plain runs need no expectation of their own.
 */
const TAPS = 300;
const SLOW = { timeout: 240_000 };
/** A player in act 2, in a browser. */
const PLAIN_SEED = 13;
const CAMPAIGNER_SEED = 9;

test.each([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10])(
  "the game survives the visit of seed %i",
  SLOW,
  async (seed) => {
    // The seed settles the kind of guest and feeds the draws, so a seed that fails here can be
    // played again alone.
    const visit = await new CarelessVisit(seed).begin();
    await visit.play(TAPS);
  },
);

test(
  "a failure names the command that replays it, and the same seed does the same",
  SLOW,
  async () => {
    const fail = async () => {
      const visit = await new CarelessVisit(PLAIN_SEED).begin();
      platform.timers.setTimeout(() => platform.log.error("Something broke"), 20_000);
      // Stack lines are cut out, leaving only the story to compare between the two runs. A visit
      // that didn't fail would give undefined and not match.
      return visit.play(TAPS).catch(({ message }: Error) => message.replace(/^ +at .*\n/gm, ""));
    };
    const story = await fail();
    expect(story).toMatch(/Something broke.* tap .*npm run careless -- --seed 13 --taps \d+/s);
    expect(await fail()).toBe(story);
  },
);

test.each<[string, () => MockInstance]>([
  ["of its health", () => vi.spyOn(UnitObject.prototype, "onHealthValueChanged")],
  ["A mark stays over", () => vi.spyOn(UnitObject.prototype, "removePendingAbility")],
  ["is lost without a word", () => vi.spyOn(ActionUseAbility.prototype, "run")],
])("a whole fight fails with: %s", SLOW, async (words, silence) => {
  const visit = await new CarelessVisit(CAMPAIGNER_SEED).begin();
  // The spy is made here and not in the table, which is built before any test runs: there it would
  // silence the method for the other tests as well. Returning undefined makes the method do
  // nothing.
  const spy = silence().mockReturnValue(undefined);
  await expect(visit.play(TAPS)).rejects.toThrow(words);
  spy.mockRestore();
});

/**
 * Makes a single leak into eight in a row, for the rows where things have to pile up.
 */
const often = (leak: () => unknown) => () => Array.from({ length: 8 }, leak);

test.each<[string, () => unknown]>([
  ["No tap leads out of LoadingModal", () => Navigator.showModal(new LoadingModal())],
  [
    "Dialogs that nobody sees: LoadingModal",
    () => {
      // The bare scene comes first; without it this would be the same case as the row above.
      platform.director.pushScene(new Scene());
      Navigator.showModal(new LoadingModal());
    },
  ],
  [
    "hardCurrency: 7777 in the client",
    () => game.Profile.getResources().update({ currencyHard: 7777 }),
  ],
  ['name: "Nobody" in the client', () => (game.PlayerEntity.playerName = "Nobody")],
  ["Screens pile up", often(() => platform.director.pushScene(new Scene()))],
  ["screens that were never cleaned up", () => new Scene()],
  ['timers "leak"', often(() => platform.scheduler.schedule({}, "leak", () => {}, 1))],
  ["listeners to profile.teamChanged", often(() => game.Profile.teamChanged.connect(() => {}))],
  ["render textures", often(() => new RenderTexture(1, 1).retain())],
])("a visit fails with: %s", SLOW, async (words, spoil) => {
  const visit = await new CarelessVisit(PLAIN_SEED).begin();
  // Must pass before anything is spoiled, so that the failure below comes from `spoil` and not
  // from the visit itself.
  await visit.checkAtHome();
  spoil();
  await expect(visit.checkAtHome()).rejects.toThrow(words);
});
