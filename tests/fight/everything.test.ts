// Random fights over the whole catalogue. `npm run fight -- --runs 100000` does the same for longer.
import { expect, test } from "vitest";
import { CommandReader } from "./describe_command";
import { playFight } from "./play_fight";
import { playMany } from "./play_many";

test("every ability, effect, skill, rune and script works in some fight, and no fight breaks", () => {
  expect(playMany(1, 1200)).toEqual({ failures: [], unused: [] });
}, 60_000);

test("a seed always gives the same fight", () => {
  const logOf = (seed: number) => {
    const reader = new CommandReader();
    const lines: (string | undefined)[] = [];
    playFight(seed, {}, { onCommand: (command) => lines.push(reader.describe(command)) });
    return lines;
  };
  expect(logOf(8)).toEqual(logOf(8));
  expect(logOf(8)).not.toEqual(logOf(9));
});
