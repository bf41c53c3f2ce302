/*
 * Plays one run to the end of act 2 with a fixed seed, then judges it by the flaws the guest
 * noted, the deeds counted and the state the server holds. At the end it alters the client and the
 * server on purpose, to prove that the comparison notices.
 */
import { expect, test } from "vitest";
import { game } from "#game/globals";
import { TUTORIAL_IDS } from "#game_core/tutorial/tutorial_ids";
import { TASTES } from "../campaign/teams";
import { findDifferences } from "../play/same_player";
import { Playthrough } from "./playthrough";

/** What the first acts are sure to bring, however the fights go. */
const DEEDS = [
  "gates",
  "abilities cast",
  "runes thrown",
  "levels gained",
  "gifts of orbs",
  "items put on",
  "upgrades",
  "sales",
  "runes bought",
  "packs of orbs",
  "arena fights",
  "words to the clan",
  "daily rewards",
];

// To watch it: npm run playthrough -- --act 2
test("a new guest plays to the end of act 2, and the server knows him as he sees himself", async () => {
  const playthrough = new Playthrough({
    seed: 1,
    language: "en",
    lastAct: 2,
    taste: TASTES.first,
    isHasty: true,
    framesPerSecond: 10,
    tell() {},
  });
  await playthrough.run();

  expect([...playthrough.guest.flaws]).toEqual([]);
  // The `!` catches a deed that is missing as well as one counted 0 times.
  expect(DEEDS.filter((deed) => !playthrough.deeds().get(deed))).toEqual([]);
  const me = await playthrough.visitor.me();
  const { arcs, tutorials } = await me.state();
  expect(Object.keys(arcs)).toEqual(["arc00", "arc01", "arc02", "arc03"]);
  expect(TUTORIAL_IDS.filter((id) => tutorials[id] !== "Completed")).toEqual([]);

  // The comparison itself is not blind.
  game.Profile.getTeam()[0]!.exp += 1;
  await me.edit((player) => {
    player.soft += 1;
  });
  // One for the hero's `exp` in the client, one for `soft` on the server.
  expect(await findDifferences(playthrough.visitor)).toHaveLength(2);
}, 900_000);
