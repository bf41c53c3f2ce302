// What the files of tests/tour/ are made of, and how one is walked.
import type { Account } from "../account";
import type { Venue } from "../venue";
import type { VisitOptions } from "../visit";
import { Visitor } from "../visitor";
import type { Look } from "./looks";

/** Checks what is on show and, in a page, keeps its picture; `allowed` are patterns of flaws that are meant. */
export type Stop = (name: string, ...allowed: RegExp[]) => Promise<void>;

/** One visit with its stops. */
export interface Route extends Pick<VisitOptions, "seed" | "phone" | "settings" | "before"> {
  name: string;
  /** Without one the visitor is new. */
  account?: Account;
  walk(visitor: Visitor, stop: Stop): Promise<void>;
}

/** Returns the flaws of all stops, and what kept the visitor from going on. */
export async function walkRoute(
  venue: Venue,
  subject: string,
  route: Route,
  look: Look,
): Promise<string[]> {
  const visitor = new Visitor(venue, { ...route, ...look });
  const flaws: string[] = [];
  const photograph = (name: string) =>
    venue.photograph?.(`${subject}-${name}-${look.language}-${look.width}`);
  try {
    await visitor.begin(route.account);
    await route.walk(visitor, async (name, ...allowed) => {
      flaws.push(...(await visitor.flaws(...allowed)).map((flaw) => `${name}: ${flaw}`));
      await photograph(name);
    });
    flaws.push(...visitor.takeErrors().map((text) => `log: ${text}`));
  } catch (problem) {
    flaws.push(`stuck: ${problem instanceof Error ? problem.stack : problem}`);
    await photograph("stuck");
  }
  return flaws;
}
