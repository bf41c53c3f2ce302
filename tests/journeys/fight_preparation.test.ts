// What moves before and between fights: the way through a mission, and the lobby's panels.
import { expect, test } from "vitest";
import { Image } from "#engine/ui/image";
import { Widget } from "#engine/ui/widget";
import { Waypoints } from "#game/scenes/campaign/mission_info/waypoints";
import { findOpponent, inLobby, openArena } from "../play/arena";
import { play } from "../play/play";

test("the way shows the fights won, and only the dots to the next one pulse", async () => {
  await play({});
  const dots = (count: number) => `${count} incomplete_path`;
  // There is one stretch fewer than there are fights. A stretch still ahead is drawn as dots,
  // fewer of them as the fights grow in number (16, then 6, then 2), and a stretch already covered
  // is a single line.
  const cases = [
    { won: 1, of: 2, ways: [dots(16)], points: ["complete", "incomplete"] },
    { won: 1, of: 3, ways: [dots(6), dots(6)], points: ["complete", "incomplete", "incomplete"] },
    {
      won: 3,
      of: 4,
      ways: ["1 complete_line", "1 complete_line", dots(2)],
      points: ["complete_left", "complete_middle", "complete_right", "incomplete"],
    },
  ];
  const nameOf = (part?: Widget) => (part as Image).getBitmap()?.getId().split("ico_fight_")[1];
  for (const { won, of, ways, points } of cases) {
    // The first argument is the index of the last fight won, counted from 0: three fights won of
    // four gives 2.
    const widget = new Waypoints(won - 1, of);
    const stretches = widget.getChildren().filter((child) => !(child instanceof Image));
    const drawn = stretches.map((way) => way.getChildren());
    expect(drawn.map((parts) => `${parts.length} ${nameOf(parts[0])}`)).toEqual(ways);
    // The stretches are the first children and the points follow them, so skipping as many
    // children as there are stretches leaves the points.
    expect(widget.getChildren().slice(ways.length).map(nameOf)).toEqual(points);
    widget.pulse();
    // A pulsing dot is known by a scale above 1. With three fights won, the stretch at index 2
    // leads to the fourth fight.
    const pulsing = drawn.findIndex((parts) => parts.some((part) => part.getScale().x > 1));
    expect(pulsing).toBe(won - 1);
  }
});

test("the lobby's panels sway, and rest while another opponent slides in", async () => {
  const visitor = await play({ act: 3, rich: true });
  await openArena(visitor);
  await findOpponent(visitor);
  const panel = visitor.find(inLobby("left_black"), Widget);
  const places: number[] = [];
  const watch = async (seconds: number) => {
    await visitor.wait(seconds);
    places.push(panel.getAnchor()!.parent.x);
  };
  // Twenty samples at 0.2 seconds cover four seconds, long enough for the panel to reach both ends
  // of its sway.
  for (let step = 0; step < 20; step++) await watch(0.2);
  expect(Math.min(...places)).toBeCloseTo(0.172, 2);
  expect(Math.max(...places)).toBeCloseTo(0.202, 2);

  await visitor.tap("btn_skip");
  places.length = 0;
  // The waits add up, so the samples are taken at 0, 0.1 and 0.6 seconds after the tap: the first
  // two must agree, and by the third the panel has moved again.
  for (const seconds of [0, 0.1, 0.5]) await watch(seconds);
  expect([places[1] === places[0], places[2] === places[0]]).toEqual([true, false]);
});
