// `npm run campaign`: plays the campaign as players do, without a screen, and prints how it goes.
import { parseArgs } from "node:util";
import { arcOf } from "./career";
import { bosses, defeats, fromSecondAct, mostTries, ordinary, shareWon } from "./figures";
import { type Journey, readWorld, travel, type Visit } from "./journey";
import { TASTES, tasteNamed } from "./teams";

const USAGE = `npm run campaign -- [options]
  --team NAME    ${Object.keys(TASTES).join(", ")}, or heroes: korvald,nimra,quor (each of the former)
  --road NAME    "all" missions or the "main" road alone (both)
  --runs N       rehearsals of each mission, idle and with good play (1)
  --seed N       of all chance (1)
  --acts         a line for each act
  --only TEXT    a line for each mission whose name holds the text; "boss" for those with one

Shares are of whole missions won on arrival; "idle" is the same team when nothing is pressed. Times are hours.
The player trains his team whenever he can and waits for it; when energy runs out, he waits for a full bar. Each
wait of more than a minute counts as a stop.`;

/**
 * Columns must match the widths in `row`: 28 for the name, 8 for levels, 4 for rank, then nine
 * cells of 6.
 */
const HEAD = [
  "                                           ordinary       boss   de-  most        waits for",
  "                              levels rank good  idle good  idle feats tries  play energy train",
].join("\n");

/**
 * Unknown options make `parseArgs` throw. Values arrive as strings, so the numbers are converted
 * in `play`.
 */
const { values } = parseArgs({
  options: {
    team: { type: "string" },
    road: { type: "string" },
    runs: { type: "string", default: "1" },
    seed: { type: "string", default: "1" },
    acts: { type: "boolean" },
    only: { type: "string" },
    help: { type: "boolean" },
  },
});

const minutes = (seconds: number) => `${Math.round(seconds / 60)} min`;

// Whoever reads may have seen enough, as `head` has.
process.stdout.on("error", () => process.exit());

if (values.help) console.log(USAGE);
else await play();

async function play(): Promise<void> {
  // Read once and shared, while each journey gets an account of its own.
  const setting = await readWorld();
  const chance = { seed: Number(values.seed), rehearsals: Number(values.runs) };
  console.log(HEAD);
  for (const team of values.team ? [values.team] : Object.keys(TASTES)) {
    const taste = tasteNamed(team);
    for (const road of values.road ? [values.road] : ["all", "main"]) {
      // Every journey starts from the same seed, so that teams and roads can be compared.
      print(`${team}, ${road}`, travel(setting, { taste, isHasty: road === "main", ...chance }));
    }
  }
}

function print(name: string, { visits, stops, isFinished }: Journey): void {
  // Shares, defeats and tries come from `shown`, the hours from `part`. The two differ only in the
  // summary line.
  const line = (title: string, part: readonly Visit[], shown = part) =>
    console.log(row(title, shown, timeOf(part, visits)));
  for (const visit of visits) {
    const { uid } = visit.mission;
    // Without `--only` the search is for a blank, which a uid without spaces never holds, so no
    // mission gets a line.
    const isWanted = values.only === "boss" ? visit.hasBoss : uid.includes(values.only ?? " ");
    if (isWanted) line(`${uid} ${visit.mission.level}`, [visit]);
  }
  // The set keeps the acts in the order they were first visited. Visits to one act need not follow
  // each other, so they are gathered by filter.
  const acts = values.acts ? new Set(visits.map(({ mission }) => arcOf(mission.uid))) : [];
  for (const act of acts) {
    const ofAct = visits.filter(({ mission }) => arcOf(mission.uid) === act);
    line(act, ofAct);
  }
  const late = fromSecondAct(visits);
  // Hours cover the whole journey, but the other figures start with act 2. If the player never got
  // that far, all visits are used.
  line(name, visits, late.length > 0 ? late : visits);
  const end = isFinished ? "finished" : `GAVE UP at ${visits.at(-1)!.mission.uid}`;
  console.log(`  ${end}; shares from act 2 on`);
  for (const cause of ["energy", "training"] as const) {
    const ofCause = stops.filter((stop) => stop.cause === cause);
    const [first] = ofCause;
    if (!first) continue;
    // The stop belongs to the first visit that ended with more play than the stop had seen. With
    // totals of 600, 900 and 1500, a stop at 900 falls into the third. One is always found, since
    // an attempt follows every wait.
    const { mission } = visits.find(({ spent }) => spent.play > first.at)!;
    console.log(
      `  stops for ${cause}: ${ofCause.length}, the first of ${minutes(first.seconds)}`,
      `at ${mission.uid}, after ${minutes(first.at)} of play`,
    );
  }
}

/** What that part of the journey took. */
function timeOf(part: readonly Visit[], all: readonly Visit[]): number[] {
  // Subtracts the totals of the visit before, in the whole journey and not in the part. With 600,
  // 900 and 1500, the last two visits come to 300 + 600 = 900. The first visit has none before it,
  // so 0 is taken off.
  return (["play", "energy", "training"] as const).map((cause) =>
    part.reduce(
      (sum, visit) => sum + visit.spent[cause] - (all[all.indexOf(visit) - 1]?.spent[cause] ?? 0),
      0,
    ),
  );
}

function row(name: string, visits: readonly Visit[], seconds: readonly number[]): string {
  // Levels and rank are those of the last visit given, so the list must not be empty.
  const { levels, rank } = visits.at(-1)!;
  const shares = [ordinary(visits), bosses(visits)].flatMap((part) =>
    (["good", "idle"] as const).map((play) =>
      part.length > 0 ? shareWon(part, play).toFixed(2) : "-",
    ),
  );
  // 5400 seconds are shown as 1.5.
  const hours = seconds.map((value) => (value / 3600).toFixed(1));
  const cells = [...shares, defeats(visits), mostTries(visits), ...hours];
  // Joined without a separator: the padding alone keeps the cells apart.
  return [
    name.padEnd(28),
    levels.join(" ").padStart(8),
    `${rank}`.padStart(4),
    ...cells.map((cell) => `${cell}`.padStart(6)),
  ].join("");
}
