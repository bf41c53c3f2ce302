// `npm run fight:shown`: plays fights on the field, without a page, and prints those that hang or fail.
import { parseArgs } from "node:util";
import { CommandReader } from "./describe_command";
import { openArena } from "./open_arena";
import { showMany } from "./show_many";
import { showFight } from "./shown_fight";

/**
 * `--help` wins over everything else, and `--seed` wins over `--runs` and `--from`, as the
 * branches below ask in that order.
 */
const USAGE = `npm run fight:shown -- [options]
  --runs N            how many fights (2000)
  --from N            the first one's seed (1)
  --seed N            shows what happens in this one alone
  --heroes a,b,c      hero or mob ids instead of drawn ones
  --enemies a,b,c,d   the same for the other side
  --fight UID         the script of a fight of the campaign`;

const { values } = parseArgs({
  options: {
    runs: { type: "string", default: "2000" },
    from: { type: "string", default: "1" },
    seed: { type: "string" },
    heroes: { type: "string" },
    enemies: { type: "string" },
    fight: { type: "string" },
    help: { type: "boolean" },
  },
});
/**
 * Ids are split at the commas and not trimmed, so a space after a comma becomes part of the next
 * id.
 */
const wishes = {
  heroes: values.heroes?.split(","),
  enemies: values.enemies?.split(","),
  fight: values.fight,
};

if (values.help) {
  console.log(USAGE);
} else if (values.seed) {
  const reader = new CommandReader();
  // A fight that hangs or fails throws from here, so the summary line is printed only for one that
  // came to its end.
  const { result, seconds } = showFight(openArena(), Number(values.seed), wishes, (command) => {
    const line = reader.describe(command);
    if (line) console.log(line);
  });
  console.log(`${result} after ${seconds.toFixed(0)} s`);
} else {
  // With `--from 5 --runs 3` the seeds are 5, 6 and 7. No `most` is given, so unused names never
  // prolong the run.
  const { failures, unused } = await showMany(
    openArena(),
    Number(values.from),
    { count: Number(values.runs) },
    wishes,
  );
  for (const failure of failures) console.log(failure);
  if (unused.length > 0) console.log(`never used: ${unused.join(", ")}`);
  console.log(`${values.runs} fights, ${failures.length} failures`);
  // Unused names are only printed; failures alone decide the exit code.
  process.exitCode = failures.length > 0 ? 1 : 0;
}
