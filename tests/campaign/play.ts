// `npm run campaign`: plays all missions without a screen and prints how it goes.
import { parseArgs } from "node:util";
import { makeWorld } from "#pack/data/world";
import type { Standing } from "./career";
import { Expedition, type Tally } from "./expedition";
import { travel, type Visit } from "./journey";

const USAGE = `npm run campaign -- [options]
  --runs N       visits to each mission (20)
  --only TEXT    missions whose names hold the text
  --behind N     teams so many levels below the mission, with nothing on
  --fights       a line for each fight, with its enemies`;

const { values } = parseArgs({
  options: {
    runs: { type: "string", default: "20" },
    only: { type: "string", default: "" },
    behind: { type: "string" },
    fights: { type: "boolean" },
    help: { type: "boolean" },
  },
});

// Whoever reads may have seen enough, as \`head\` has.
process.stdout.on("error", () => process.exit());

if (values.help) console.log(USAGE);
else play(Number(values.runs));

function play(runs: number): void {
  const world = makeWorld();
  const expedition = new Expedition(world);
  const acts = new Map<string, Tally & { fights: number }>();
  console.log("mission                     level team    won  stars  seconds");
  for (const visit of travel(world).filter(({ mission }) => mission.uid.includes(values.only))) {
    const standing = standingOf(visit);
    const tallies = expedition.visit(visit.mission, standing, runs);
    const name = visit.mission.uid;
    console.log(row(name, visit.mission.level, standing.level, tallies, runs));
    for (const [index, tally] of values.fights ? tallies.entries() : []) {
      const { enemies = [] } = visit.mission.fights[index]!;
      const names = enemies?.map(({ id, levelId }) => `${id} ${levelId}`).join(", ");
      console.log(`${row("", "", "", [tally], runs)}  ${names}`);
    }
    const act = name.slice(0, name.indexOf("_"));
    const sum = acts.get(act) ?? { won: 0, stars: 0, seconds: 0, fights: 0 };
    acts.set(act, sum);
    for (const { won, stars, seconds } of tallies) {
      sum.won += won;
      sum.stars += stars;
      sum.seconds += seconds;
      sum.fights++;
    }
  }
  for (const [act, sum] of acts) console.log(row(act, "", "", [sum], runs * sum.fights));
}

function standingOf({ mission, before }: Visit): Standing {
  if (values.behind === undefined) return before;
  const level = Math.max(1, mission.level - Number(values.behind));
  return { ...before, level, equipment: [] };
}

/** Shares of all fights; seconds of one fight. */
function row(
  name: string,
  level: number | string,
  team: number | string,
  tallies: readonly Tally[],
  runs: number,
): string {
  const share = (pick: (tally: Tally) => number) =>
    tallies.reduce((sum, tally) => sum + pick(tally), 0) / tallies.length / runs;
  return [
    name.padEnd(27),
    `${level}`.padStart(5),
    `${team}`.padStart(5),
    share(({ won }) => won)
      .toFixed(2)
      .padStart(6),
    share(({ stars }) => stars)
      .toFixed(2)
      .padStart(6),
    share(({ seconds }) => seconds)
      .toFixed(0)
      .padStart(8),
  ].join(" ");
}
