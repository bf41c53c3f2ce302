// The tour's files are found by their names.
import { readdirSync } from "node:fs";

export const TOUR_FOLDER = "tests/tour";
const ENDING = ".tour.ts";

export function tourSubjects(): string[] {
  const names = readdirSync(TOUR_FOLDER).filter((name) => name.endsWith(ENDING));
  return names.map((name) => name.slice(0, -ENDING.length)).sort();
}
