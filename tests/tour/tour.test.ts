// Every stop of the tour with its check, without pictures.
import { describe, expect, test } from "vitest";
import { inNode } from "../play/in_node";
import { LOOKS } from "../play/tour/looks";
import { type Route, walkRoute } from "../play/tour/route";
import { tourSubjects } from "../play/tour/subjects";

const ROUTE_TIMEOUT_MS = 120_000;

for (const subject of tourSubjects()) {
  // Awaited at the top level, so the routes are known while tests are still being collected.
  const { routes }: { routes: Route[] } = await import(`./${subject}.tour.ts`);
  describe(subject, () => {
    for (const route of routes) {
      // Makes one test per route and look, which passes when walkRoute returns an empty list.
      test.each(LOOKS)(
        `${route.name}, $width px in $language`,
        async (look) => expect(await walkRoute(inNode, subject, route, look)).toEqual([]),
        ROUTE_TIMEOUT_MS,
      );
    }
  });
}
