// The page of the walkthrough. Its address may say which fights (?only=arc04_step010,arc05), how fast the
// time runs (?speed=16) and that nobody taps (?hands=off).
import { openGame } from "#game/scenes/fight/testing/open_fight";
import { platform, startPlatform } from "#platform/platform";
import { type FrameParts, stepFrame } from "#platform/time/frame";
import { AutoWalkthrough } from "./auto_walkthrough";
import { RestlessHand } from "./restless_hand";

/** The pack's own check names the files that it lacks; and the fights here are told to no server. */
const HARMLESS = /^(No bundle holds|Server:)/;
const FRAME_SECONDS = 1 / 30;

const wishes = new URLSearchParams(window.location.search);
const only = wishes.get("only")?.split(",");

await startPlatform(document.getElementById("gameCanvas")!);
await openGame();
const walk = new AutoWalkthrough();

// A fight that stops behind its error dialog would end the walk there.
const tellError = platform.log.error.bind(platform.log);
platform.log.error = (text) => {
  tellError(text);
  const fight = walk.__currentFight;
  if (!fight || HARMLESS.test(String(text))) return;
  walk.__currentFight = undefined;
  platform.timers.setTimeout(() => walk.__handleFightCrashed(fight, String(text)), 1);
};

// Frames between those that are drawn: longer ones would tear the fight's steps apart.
const framesBetween = Number(wishes.get("speed") ?? 1) - 1;
window.setInterval(() => {
  for (let i = 0; i < framesBetween; i++) {
    stepFrame(platform as unknown as FrameParts, FRAME_SECONDS);
  }
}, FRAME_SECONDS * 1000);
if (wishes.get("hands") !== "off") new RestlessHand().start();
walk.start((uid) => !only || only.some((beginning) => uid.startsWith(beginning)));
