// `npm run careless`: visits with careless hands on a bad line, one seed after another.
import { readdirSync, readFileSync } from "node:fs";
import { parseArgs } from "node:util";
import { ENDPOINTS } from "#server/endpoints";
import { CarelessVisit } from "./careless_visit";
import { guestOf } from "./guests";

const USAGE = `npm run careless -- [options]
  --seed N    of the first visit; each further visit takes the next (1)
  --taps N    in all (5000)
  --visit N   taps of one visit (1000)
  --fights N  so many fights to their end instead, by those who play nothing else
  --diary     prints every action, request and change of place`;

/**
 * parseArgs hands over strings, so the numbers are converted where they are used. An unknown
 * option throws before any visit begins.
 */
const { values } = parseArgs({
  options: {
    seed: { type: "string", default: "1" },
    taps: { type: "string", default: "5000" },
    visit: { type: "string", default: "1000" },
    fights: { type: "string" },
    diary: { type: "boolean" },
    help: { type: "boolean" },
  },
});

// Whoever reads may have seen enough, as `head` has.
process.stdout.on("error", () => process.exit());

if (values.help) console.log(USAGE);
else await play(Number(values.seed), Number(values.taps), Number(values.visit));

/**
 * Runs visits until the budget `left` is used up, then prints the tally. The budget counts taps,
 * or finished fights when --fights is given.
 */
async function play(firstSeed: number, taps: number, tapsOfVisit: number): Promise<void> {
  const places = new Map<string, number>();
  const unasked = new Set(ENDPOINTS.map(({ path }) => path));
  const failed: number[] = [];
  let made = 0;
  let fights = 0;
  let seed = firstSeed;
  // With 2500 taps and 1000 a visit, `left` goes 2500, 1500, 500, -500: three visits, the last of
  // 500 taps.
  for (let left = Number(values.fights ?? taps); left > 0; seed++) {
    // A seed that draws no campaigner is skipped without touching `left`; the loop still moves on
    // to the next seed.
    if (values.fights && !guestOf(seed).isCampaigner) continue;
    const visit = await new CarelessVisit(seed).begin();
    if (values.diary) visit.onNote = console.log;
    try {
      await visit.play(values.fights ? tapsOfVisit : Math.min(left, tapsOfVisit));
      console.log(`ok     seed ${seed}: ${visit.taps} taps of ${guestOf(seed).title}`);
    } catch (error) {
      // A failed visit doesn't stop the run. Its taps, places and requests up to the failure are
      // still counted below.
      failed.push(seed);
      console.log(`FAILED seed ${seed}: ${(error as Error).message}\n`);
    }
    const { fights: played = 0 } = visit.campaigner ?? {};
    made += visit.taps;
    fights += played;
    // A visit that finishes no fight still costs one, or a run of such visits would never bring
    // `left` down to zero.
    left -= values.fights ? Math.max(1, played) : tapsOfVisit;
    for (const [place, count] of visit.places) places.set(place, count + (places.get(place) ?? 0));
    for (const { path } of visit.visitor.network.requests) unasked.delete(path);
  }
  console.log("\nVisited:");
  for (const [place, count] of [...places].sort((one, other) => other[1] - one[1])) {
    console.log(`${String(count).padStart(7)} ${place}`);
  }
  const unseen = placesInSource().filter((place) => !places.has(place));
  console.log(`Never seen: ${unseen.join(", ") || "nothing"}`);
  console.log(`Never asked for: ${[...unasked].join(", ") || "nothing"}`);
  const outcome = failed.length > 0 ? `FAILED: ${failed.join(", ")}` : "all passed";
  console.log(
    `\n${made} taps, ${fights} whole fights, seeds ${firstSeed} to ${seed - 1}, ${outcome}`,
  );
  process.exitCode = failed.length > 0 ? 1 : 0;
}

function placesInSource(): string[] {
  // The paths are relative to src/game, and `\W` takes either kind of slash. Names with a second
  // dot, such as a.test.ts, are left out.
  return readdirSync("src/game", { recursive: true, encoding: "utf8" })
    .filter((path) => /^(scenes|modals)\W[^.]+\.ts$/.test(path))
    .flatMap((path) => {
      const source = readFileSync(`src/game/${path}`, "utf8");
      // `export class ShopScene extends` yields "ShopScene". These class names are compared with
      // the places that visits note, so both must be spelled alike.
      return source.match(/(?<=export class )\w+(Scene|Modal)(?= extends)/g) ?? [];
    });
}
