// Where journeys begin: the real client on the real server, both in this process.
import { onTestFailed, onTestFinished } from "vitest";
import { isOutdated } from "#pack/built_sources";
import type { Account } from "./account";
import { inNode } from "./in_node";
import { PACK_FOLDER } from "./server/backstage";
import type { VisitOptions } from "./visit";
import { Visitor } from "./visitor";

/**
 * With an account the visitor is logged in and on his first screen; without one he is new, on the welcome screen.
 * One visit at a time. An error in the log that nobody expected fails the test at its end.
 */
export function play(account?: Account, options: VisitOptions = {}): Promise<Visitor> {
  const visitor = new Visitor(inNode, options);
  onTestFinished(() => {
    const errors = visitor.takeErrors();
    if (errors.length > 0) throw new Error(`Errors in the client's log:\n${errors.join("\n")}`);
  });
  onTestFailed(() => {
    if (isOutdated(PACK_FOLDER)) throw new Error("The asset pack is outdated: `npm run pack`");
  });
  return visitor.begin(account);
}
