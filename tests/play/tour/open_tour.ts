// The tour's page in Chromium, with the routes of the given subjects.
import type { TourPage } from "./in_page";
import type { Look } from "./looks";
import { openPage } from "./open_page";
import { TOUR_FOLDER } from "./subjects";

/**
 * Lives in the page under the name passed as `offers`. In Node it may be named only inside
 * functions that `page.evaluate` runs there.
 */
declare const tour: TourPage;

export async function openTour(subjects: readonly string[], onPicture?: (path: string) => void) {
  // Routes are imported by index, as a file name need not be an identifier: ["login", "shop"]
  // gives r0 and r1, then `offerTour({ "login": r0, "shop": r1 })`.
  const script = [
    'import { offerTour } from "./tests/play/tour/in_page";',
    ...subjects.map(
      (name, at) => `import { routes as r${at} } from "./${TOUR_FOLDER}/${name}.tour";`,
    ),
    `offerTour({ ${subjects.map((name, at) => `"${name}": r${at}`).join(", ")} });`,
  ].join("\n");
  const { page, errors, close } = await openPage({
    script,
    offers: "tour",
    keepNames: true,
    onPicture,
  });
  return {
    routes: await page.evaluate(() => tour.list()),
    /** Returns the route's flaws. */
    async walk(...route: [subject: string, name: string, look: Look]): Promise<string[]> {
      // The route goes in as an argument, since the function runs in the page and cannot see
      // Node's variables.
      const flaws = await page.evaluate((route) => tour.walk(...route), route);
      // Emptying the shared array in place keeps one walk's page errors out of the next walk's
      // flaws.
      return [...flaws, ...errors.splice(0).map((text) => `page: ${text}`)];
    },
    close,
  };
}
