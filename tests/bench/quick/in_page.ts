// What the bench's page offers: one visit of a player who has everything, under the stopwatch.
import type { Account } from "../../play/account";
import { openVenue } from "../../play/tour/in_page";
import { Visitor } from "../../play/visitor";
import { ITEMS, MOTIONS } from "./motions";
import { openAll, screenNames } from "./openings";
import { type Openings, Stopwatch } from "./stopwatch";

export interface BenchPage {
  /** The ms of each frame. */
  move(name: keyof typeof MOTIONS): Promise<number[]>;
  /** A screen that was never opened has no times. */
  openScreens(): Promise<Openings>;
}

const LATE_PLAYER: Account = {
  act: 8,
  heroes: "all",
  rich: true,
  items: ITEMS,
  consumables: 50,
  clan: "admin",
};

export async function offerBench(): Promise<void> {
  const stopwatch = new Stopwatch(await openVenue(document.getElementById("gameCanvas")!));
  const visit = async <Result>(play: (visitor: Visitor) => Promise<Result>) => {
    const visitor = await new Visitor(stopwatch.venue, {}).begin(LATE_PLAYER);
    const result = await play(visitor);
    const errors = visitor.takeErrors();
    if (errors.length > 0) throw new Error(errors.join("\n"));
    return result;
  };
  const bench: BenchPage = {
    move: (name) => visit((visitor) => MOTIONS[name](visitor, stopwatch)),
    openScreens: () =>
      visit(async (visitor) => {
        await openAll(visitor, stopwatch);
        await openAll(visitor, stopwatch);
        const unopened = Object.fromEntries(screenNames().map((name) => [name, []]));
        return { ...unopened, ...stopwatch.getOpenings() };
      }),
  };
  Object.assign(window, { bench });
}
