// `npm run tour [-- words] [--en] [--ru] [--1366] [--1024]`: walks the routes whose subject or name holds one of the
// words, keeps a picture of each stop and tells what the check has found.

import { LOOKS } from "./looks";
import { openTour } from "./open_tour";
import { tourSubjects } from "./subjects";

const args = process.argv.slice(2);
const words = args.filter((arg) => !arg.startsWith("--"));
const wishes = args.filter((arg) => arg.startsWith("--")).map((arg) => arg.slice(2));
const isChosen = (values: readonly unknown[], value: unknown) =>
  !values.some((one) => wishes.includes(`${one}`)) || wishes.includes(`${value}`);
/** Without a wish two of them show each language and each width once. */
const looks =
  wishes.length === 0
    ? LOOKS.slice(0, 2)
    : LOOKS.filter(
        ({ width, language }) => isChosen(["en", "ru"], language) && isChosen([1366, 1024], width),
      );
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
    for (const look of looks) {
      console.log(`${subject}: ${name} (${look.language}, ${look.width} px)`);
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
