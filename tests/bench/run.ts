// `npm run bench [-- words] [--profile]`: measures the parts that are named, or all; fails when one is over its bounds.
// With `--profile` the parts that play in a page leave build/bench/<part>.cpuprofile for Chromium's tools.
import { loadavg } from "node:os";
import { benchBoards } from "./boards";
import { benchFights } from "./fights";
import { benchFightMemory, benchWidgets } from "./pages";
import { benchMotion, benchScreens } from "./quick/tables";
import { benchStart } from "./start";

const args = process.argv.slice(2);
const profiles = args.includes("--profile");

/** Each prints its figures, and says whether they are within their bounds. */
const PARTS: Record<string, () => Promise<boolean> | boolean> = {
  start: benchStart,
  simulation: benchFights,
  boards: benchBoards,
  widgets: benchWidgets,
  memory: benchFightMemory,
  map: () => benchMotion("map", profiles),
  list: () => benchMotion("list", profiles),
  fight: () => benchMotion("fight", profiles),
  screens: () => benchScreens(profiles),
};

const words = args.filter((arg) => !arg.startsWith("--"));
const isHelp = args.includes("--help");
if (isHelp || words.some((word) => !Object.hasOwn(PARTS, word))) {
  console.log(`npm run bench -- [parts] [--profile]\n  parts: ${Object.keys(PARTS).join(", ")}`);
  process.exit(isHelp ? 0 : 1);
}
const failed: string[] = [];
for (const name of words.length > 0 ? words : Object.keys(PARTS)) {
  if (!(await PARTS[name]!())) failed.push(name);
}
const verdict = failed.length > 0 ? `failed: ${failed.join(", ")}` : "all within bounds";
console.log(`bench: ${verdict}; the machine's load is ${loadavg()[0]!.toFixed(1)}`);
process.exit(failed.length > 0 ? 1 : 0);
