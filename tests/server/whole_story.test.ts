// The whole story on the real data, request by request, as one player would play it.
import { expect, test } from "vitest";
import { PointType } from "#game_core/model/enums";
import { startTestServer, TestPlayer } from "#server/testing/test_player";
import { World } from "#server/world/world";
import { buildData } from "./build_data";

const DAY_MS = 86_400_000;

// Walks the points of each arc in turn, wins the missions, passes the rest, and gathers what the
// answers say about opened arcs and new heroes. The lists are then compared with the data.
test("from the first mission on every arc opens the next, and all heroes but those behind gates join", async () => {
  const dataFiles = await buildData();
  const world = new World(dataFiles);
  const { server, clock } = startTestServer({ dataFiles });
  const player = await new TestPlayer(server).logIn();
  const arcs = world.arcs.getArcs().map(({ id }) => id);
  // No answer opens the first arc, so it stands in the list from the start.
  const opened = [arcs[0]];
  const heroes = ["korvald_base"];
  const refused: string[] = [];

  for (const arcUid of arcs) {
    const points = new Map(world.points.getPoints(arcUid).map((point) => [point.uid, point]));
    const way = [points.values().next().value!.uid];
    // The list grows while the loop runs over it, and the loop reaches the added points too. So
    // one start point is enough to walk the whole arc.
    for (const pointUid of way) {
      const { type, nextPointsUids } = points.get(pointUid)!;
      const isMission = type === PointType.Mission;
      if (isMission) {
        clock.pass(DAY_MS);
        await player.logIn();
      }
      // Heroes are added at the end, so once three have joined, the team stays the same.
      const team = heroes.filter((heroId) => heroId !== "quor_base").slice(0, 3);
      const answer = isMission
        ? await player.win(pointUid, team)
        : await player.post("campaign/passPoint", { arcUid, pointUid });
      if (!answer.success) {
        refused.push(pointUid);
        // The points behind a refused one are not added from here; they are visited only if
        // another way leads to them.
        continue;
      }
      // A mission's answer wraps its result, while a passed point's answer is the result itself.
      const end = "finishMissionResult" in answer ? answer.finishMissionResult : answer;
      if (end.nextArcUid) opened.push(end.nextArcUid);
      const joining = end.rewards?.account?.unlockedHero;
      if (joining) heroes.push(joining.id);
      // Where two branches meet again, the shared point is already on the way and is not played
      // twice.
      way.push(...nextPointsUids.filter((uid) => !way.includes(uid)));
    }
  }
  expect(opened).toEqual(arcs);
  // Whoever plays nothing twice stands before the first two gates with too low a level.
  expect(refused).toEqual(["arc01_step200_point001", "arc02_step200_point001"]);
  // Each refused gate keeps one hero from joining, so two are missing from the full number.
  expect(heroes).toHaveLength(world.heroes.getAll().length - refused.length);
  expect(new Set(heroes).size).toBe(heroes.length);
}, 60_000);
