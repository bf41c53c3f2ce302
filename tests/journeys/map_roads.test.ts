// The roads of all acts as the map lays them out, on the widest screen and on the narrowest with the longest story.
import { expect, test } from "vitest";
import { Widget } from "#engine/ui/widget";
import { Utils } from "#game/client/ui/utils";
import { game } from "#game/globals";
import type { CampaignMapVertex } from "#game/scenes/campaign/map/campaign_map_vertex";
import { makeGatePopup, placeGatePopup } from "#game/scenes/campaign/map/gate_popup";
import { PointType } from "#game_core/model/enums";
import type { Point, Rect } from "#platform/geometry";
import { openMap } from "../play/campaign_map";
import { play } from "../play/play";

/** px from a point's centre that its medal, power and stars cover. */
const REACH = { x: 62, y: 70 };
/** Dialogues have only the medal. */
const MEDAL_REACH = { x: 50, y: 50 };

/** px of a notice's frame without text. */
const NOTICE_RIM = 16;

/** With the map at its left end. */
const boxOf = (widget: Widget): Rect => ({
  ...Utils.getWidgetScreenCoord(widget),
  ...widget.getSize(),
});

/**
 * Grows the box by the reach on all four sides and asks whether the point's centre lies strictly
 * inside. A box at x 100 with width 50 and a reach of 62 covers centres between 38 and 212; one at
 * exactly 38 stands clear.
 */
const covers = ({ x, y, width, height }: Rect, point: Point, reach = REACH) =>
  point.x > x - reach.x &&
  point.x < x + width + reach.x &&
  point.y > y - reach.y &&
  point.y < y + height + reach.y;

/**
 * Finds roads that run too close to a point by the extra length of going through it. For a road of
 * 200 px and a point 50 px beside its middle, the detour is about 224 - 200 = 24, so it is
 * reported; at 90 px beside it is about 69, which is clear.
 */
function pathsOver(point: CampaignMapVertex, vertices: readonly CampaignMapVertex[]): string[] {
  const distance = (one: CampaignMapVertex, other: CampaignMapVertex) =>
    Math.hypot(one.position.x - other.position.x, one.position.y - other.position.y);
  return vertices.flatMap((from) =>
    [...from.connections.values()].flatMap((to) => {
      // A connection may hold no vertex. A road that starts or ends at the point itself has a
      // detour of 0 and would always be reported.
      if (!to || from === point || to === point) return [];
      const detour = distance(from, point) + distance(point, to) - distance(from, to);
      return detour < 60 ? [`the path from ${from.uid}`] : [];
    }),
  );
}

/** Where a gate tells that it is open. */
function noticeOf(gate: CampaignMapVertex, map: Widget): Rect {
  // The popup is shown only to be measured. It is removed before the return, so that no notice
  // stays on the map, and the box outlives it because boxOf copies the numbers.
  const popup = makeGatePopup(gate, "opened");
  popup.show(map);
  placeGatePopup(popup, gate, map);
  const box = boxOf(popup);
  popup.removePopup();
  return box;
}

test.each([
  { width: 1366, language: "en" },
  { width: 1024, language: "ru" },
] as const)(
  "every point stands clear of bar, panel, story, notices and the others: $width px",
  async (look) => {
    const visitor = await play({ act: 8 }, look);
    const covered: string[] = [];
    for (const { id } of game.ArcDatabase.getArcs()) {
      const map = await openMap(visitor, id);
      const { __vertices: vertices } = map.__mapWidget;
      // Vertex positions are relative to the map's content; this offset turns their y into a
      // screen y. Their x needs none while the map is at its left end.
      const top = map.__mapWidget.getOrigin().y + map.scrollWidget.getChildrenOffset().y;
      // The infinite width makes height alone decide, so a point far along the map cannot escape
      // the bar or the panel by its x.
      const band = (widget: Widget) => ({ ...boxOf(widget), x: 0, width: Infinity });
      const placeOf = ({ position: { x, y } }: CampaignMapVertex) => ({ x, y: y + top });
      const boxes = [
        ["the bar", band(visitor.find("btn_heroes"))],
        ["the panel", band(visitor.find("player_panel"))],
        ["the story", boxOf(map.__pane.requireChild("description_bg", Widget))],
        ...vertices.map((vertex) => {
          const { x, y } = placeOf(vertex);
          // covers adds the reach of the other point on top of this box, so two full points
          // collide when their centres are less than 124 px apart across and also less than 140 px
          // apart in height.
          const box = { x: x - REACH.x, y: y - REACH.y, width: 2 * REACH.x, height: 2 * REACH.y };
          return [vertex.uid, box] as const;
        }),
        ...vertices
          .filter(({ isGate }) => isGate)
          .map((gate) => [gate.uid, noticeOf(gate, map.__mapWidget)] as const),
      ] as const;
      for (const vertex of vertices) {
        const reach = vertex.type === PointType.Dialogue ? MEDAL_REACH : REACH;
        // A gate's own box and its notice both carry its uid, so this one comparison leaves out
        // both.
        const over = boxes.filter(
          ([name, box]) => name !== vertex.uid && covers(box, placeOf(vertex), reach),
        );
        const names = [...over.map(([name]) => name), ...pathsOver(vertex, vertices)];
        covered.push(...names.map((name) => `${vertex.uid} under ${name}`));
      }
    }
    // Overlaps are gathered over all arcs first, so a failure lists each of them and not just the
    // first.
    expect(covered).toEqual([]);
  },
);

test.each([
  { width: 1024, act: 5, uid: "arc04_step006_point002" },
  // No offer covers the notice of its gate.
  { width: 1366, act: 7, uid: "arc01_step017_point001" },
])("the map comes to rest near $uid with no point under the team", async ({ width, act, uid }) => {
  const visitor = await play({ act, level: 30 }, { width });
  const map = await openMap(visitor, uid.slice(0, 5), uid);
  const { __vertices: vertices, scrollX } = map.__mapWidget;
  const placeOf = ({ position: { x, y } }: CampaignMapVertex) => ({
    x: x + scrollX,
    y: y + map.__mapWidget.getOrigin().y,
  });
  const team = boxOf(map.__teamBlock);
  // The team's block is taken to reach to the left and top edges of the screen. Points scrolled
  // out on the left, with x of 0 or less, do not count.
  const under = vertices
    .map(placeOf)
    .filter(({ x, y }) => x > 0 && x < team.x + team.width && y < team.y + team.height);
  expect(under).toEqual([]);
  // The point may rest up to 15% of the map's width from the middle: about 205 px at 1366 and 154
  // px at 1024.
  expect(Math.abs(placeOf(map.findPointByUid(uid)!).x - map.width / 2)).toBeLessThanOrEqual(
    0.15 * map.width,
  );
});

test.each([
  { width: 1366, act: 8 },
  { width: 1024, act: 8 },
  // A single hero hides little of it.
  { width: 1366, act: 0 },
  { width: 1024, act: 0 },
])(
  "the map comes to rest with its story beside the team, or out of sight: $width px, act $act",
  async ({ width, act }) => {
    const visitor = await play({ act }, { width });
    const torn: string[] = [];
    // Act 0 would give an empty slice and test nothing, so it takes the first arc.
    for (const { id, pointsUids } of game.ArcDatabase.getArcs().slice(0, act || 1)) {
      for (const uid of pointsUids.slice(0, 8)) {
        const map = await openMap(visitor, id, uid);
        const team = boxOf(map.__teamBlock);
        const story = boxOf(map.__pane.requireChild("description_bg", Widget));
        const left = story.x + map.__mapWidget.scrollX;
        const end = team.x + team.width;
        // The story passes when it begins right of the team or ends left of a limit. The limit is
        // the team's right edge, but for act 0 the screen's left edge. With the team ending at
        // 300, a story from 100 to 250 passes in act 8 and is torn in act 0.
        if (left < end && left + story.width > (act ? end : 0)) {
          torn.push(`${uid} ${Math.round(left)} ${Math.round(left + story.width)}`);
        }
      }
    }
    expect(torn).toEqual([]);
  },
);

test.each([1366, 1024])(
  "no offer lies over the notice of a gate in sight: %i px",
  async (width) => {
    const visitor = await play({ act: 7, level: 30, offers: true }, { width });
    const covered: string[] = [];
    for (const { id } of game.ArcDatabase.getArcs()) {
      const vertices = (await openMap(visitor, id)).__mapWidget.__vertices;
      const gate = vertices.find(({ isGate }) => isGate);
      if (!gate) continue;
      // With one of these points near the middle of the screen, the gate is less than about half a
      // screen to its right and so in sight.
      const before = vertices.filter(
        ({ position: { x } }) => x < gate.position.x && x > gate.position.x - width / 2,
      );
      for (const { uid } of before) {
        const map = await openMap(visitor, id, uid);
        // The map is opened anew for each point, so the gate is looked up again by uid. A missing
        // popup throws, since otherwise the test would pass with nothing measured.
        const popup = map.__mapWidget.__findVertex(gate.uid)?.popup;
        if (!popup) throw new Error(`${gate.uid} tells nothing`);
        const notice = boxOf(popup);
        const end = notice.x + map.__mapWidget.scrollX + notice.width;
        // How far the notice's right end reaches past the offer's left edge. An overlap of up to
        // NOTICE_RIM hides frame only, no text.
        const over = end - boxOf(visitor.find("starter_pack")).x;
        if (over > NOTICE_RIM) covered.push(`${gate.uid} from ${uid}: ${over} px`);
      }
    }
    expect(covered).toEqual([]);
  },
);
