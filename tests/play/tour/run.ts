// `npm run tour [-- words] [--en] [--ru]`: walks the routes whose subject or name holds one of the words, keeps a
// picture of each stop and tells what the check has found.

import { LOOKS } from "./looks";
import { openTour } from "./open_tour";
import { tourSubjects } from "./subjects";

const args = process.argv.slice(2);
const words = args.filter((arg) => !arg.startsWith("--"));
const chosenLooks = LOOKS.filter(({ language }) => args.includes(`--${language}`));
const subjects = tourSubjects();
/** A word that is a whole subject means only that one. */
const isWanted = ([subject, name]: [string, string]) =>
  words.length === 0 ||
  words.some((word) =>
    subjects.includes(word) ? word === subject : `${subject} ${name}`.includes(word),
  );

const tour = await openTour(subjects, (path) => console.log(`  ${path}`));
const routes = tour.routes.filter(isWanted);
let flawCount = 0;
try {
  for (const [subject, name] of routes) {
    for (const look of chosenLooks.length > 0 ? chosenLooks : LOOKS) {
      console.log(`${subject}: ${name} (${look.language})`);
      const flaws = await tour.walk(subject, name, look);
      for (const flaw of flaws) console.log(`  FLAW ${flaw}`);
      flawCount += flaws.length;
    }
  }
} finally {
  await tour.close();
}
console.log(`tour: ${routes.length} routes, ${flawCount} flaws, ${process.uptime().toFixed(0)} s`);
if (routes.length === 0) console.log(`The subjects are: ${subjects.join(", ")}`);
process.exitCode = flawCount > 0 || routes.length === 0 ? 1 : 0;
