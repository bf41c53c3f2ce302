// `npm run fight`: plays one fight and prints it, or many and prints those that fail.
import { parseArgs } from "node:util";
import type { Wishes } from "./arena";
import { CommandReader } from "./describe_command";
import { playFight } from "./play_fight";
import { playMany } from "./play_many";

const USAGE = `npm run fight -- [options]
  --seed N            which fight; the same seed gives the same fight (1)
  --heroes a,b,c      hero or mob ids instead of drawn ones
  --enemies a,b,c,d   the same for the other side; the fourth waits in reserve
  --level N           of both sides
  --fight UID         the script of a fight of the campaign
  --runs N            plays N fights from the seed on and prints only the failures`;

const { values } = parseArgs({
  options: {
    seed: { type: "string", default: "1" },
    heroes: { type: "string" },
    enemies: { type: "string" },
    level: { type: "string" },
    fight: { type: "string" },
    runs: { type: "string" },
    help: { type: "boolean" },
  },
});
/**
 * The first seed when --runs is given, otherwise the seed of the single fight.
 */
const seed = Number(values.seed);
const wishes: Wishes = {
  heroes: values.heroes?.split(","),
  enemies: values.enemies?.split(","),
  level: values.level === undefined ? undefined : Number(values.level),
  fight: values.fight,
};

// Whoever reads may have seen enough, as `head` has.
process.stdout.on("error", () => process.exit());

// Help wins over the rest. --runs is tested as text, so "0" still counts as given and leads to a
// report of no fights.
if (values.help) console.log(USAGE);
else if (values.runs) report(Number(values.runs));
else playOne();

function playOne(): void {
  const reader = new CommandReader();
  // Every command goes through one reader, in order; those for which it returns no text print
  // nothing.
  const { seconds } = playFight(seed, wishes, {
    onCommand: (command, calc) => {
      const line = reader.describe(command);
      // Seconds on the fight's own line, padded to seven characters: 3.5 prints as "   3.50", so
      // the columns line up until 9999.99.
      if (line) console.log(`${calc.scale.get_position().toFixed(2).padStart(7)}  ${line}`);
    },
  });
  console.log(`${seconds.toFixed(1)} s of fight`);
}

function report(runs: number): void {
  const { failures, unused } = playMany(seed, runs, wishes);
  for (const failure of failures) console.log(failure);
  if (unused.length > 0) console.log(`never used: ${unused.join(", ")}`);
  console.log(`${runs} fights, ${failures.length} failures`);
  // Setting the code instead of calling exit lets the lines above be written out; 1 tells the
  // shell that at least one fight failed.
  process.exitCode = failures.length > 0 ? 1 : 0;
}
