// `npm run playthrough`: a new guest plays the whole game on its real screens.
import { parseArgs } from "node:util";
import { TASTES, tasteNamed } from "../campaign/teams";
import { Playthrough } from "./playthrough";

const USAGE = `npm run playthrough -- [options]
  --seed N         of all chance (1)
  --language NAME  en, or ru on the narrowest screen (en)
  --act N          the last one to play, 0 to 7 (7)
  --team NAME      ${Object.keys(TASTES).join(", ")}, or heroes: korvald,nimra,quor (first)
  --road NAME      "all" missions, or the "main" road and a look behind each gate (main)
  --fps N          frames in a second of the game's time, from 4 (10)`;

const { values } = parseArgs({
  options: {
    seed: { type: "string", default: "1" },
    language: { type: "string", default: "en" },
    act: { type: "string", default: "7" },
    team: { type: "string", default: "first" },
    road: { type: "string", default: "main" },
    fps: { type: "string", default: "10" },
    help: { type: "boolean" },
  },
});

/**
 * `parseArgs` hands over these values as text. A word given for `fps` turns into NaN, which fails
 * the comparison; the team is not tested here but goes to `tasteNamed`.
 */
const isUnderstood =
  /^\d+$/.test(values.seed) &&
  /^(en|ru)$/.test(values.language) &&
  /^[0-7]$/.test(values.act) &&
  /^(all|main)$/.test(values.road) &&
  Number(values.fps) >= 4;

if (values.help || !isUnderstood) console.log(USAGE);
else await play();
// A plain call for help ends with 0, an option out of range with 1.
if (!isUnderstood) process.exitCode = 1;

async function play(): Promise<void> {
  const tell = (line: string) =>
    console.log(`${process.uptime().toFixed(0).padStart(4)} s  ${line}`);
  const playthrough = new Playthrough({
    seed: Number(values.seed),
    language: values.language === "ru" ? "ru" : "en",
    lastAct: Number(values.act),
    taste: tasteNamed(values.team),
    isHasty: values.road !== "all",
    framesPerSecond: Number(values.fps),
    tell,
  });
  const { guest } = playthrough;
  const problems: unknown[] = [];
  // A stop is caught and becomes the first problem, so the deeds and the flaws gathered until then
  // are still reported.
  await playthrough
    .run()
    .catch((problem) => problems.push(`Stopped at ${playthrough.place}`, problem));
  problems.push(...guest.flaws);

  // Both times come in microseconds, for the whole process: together 90,000,000 are shown as 90 s.
  const { user, system } = process.cpuUsage();
  const deeds = [...playthrough.deeds()].map(([deed, times]) => `${times} ${deed}`);
  tell(`${deeds.join(", ")}; ${((user + system) / 1e6).toFixed(0)} s of a core`);
  if (problems.length === 0) return tell("played through without a flaw");
  for (const problem of problems) console.error(problem);
  // The defaults are among the values too, so the line names the seed and the rest even where no
  // option was given.
  const options = Object.entries(values).map(([name, value]) => `--${name} ${value}`);
  console.error(`To see it again: npm run playthrough -- ${options.join(" ")}`);
  // Set instead of calling `process.exit`, which could cut off output still waiting to be written.
  process.exitCode = 1;
}
