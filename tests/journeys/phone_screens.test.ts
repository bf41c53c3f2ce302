// Where a phone's screens differ from a page's, and where they must not.
import { expect, test } from "vitest";
import { Label } from "#engine/ui/label";
import { runningRoot } from "#game/core/navigation/root_of";
import { fadeOut, moveBy, scaleTo } from "#platform/actions/actions";
import { openPreview } from "../play/missions";
import { play } from "../play/play";

test("a phone has no button for the full screen, and its widgets move, grow and fade", async () => {
  const visitor = await play({}, { phone: "android" });
  await visitor.sees("settings_block");
  expect(visitor.shows("fullscreen_block")).toBe(false);
  await visitor.tap("btn_continue");
  await visitor.sees("btn_settings");
  expect(visitor.shows("btn_fullscreen")).toBe(false);

  const widget = new Label(runningRoot());
  // The three actions run side by side on one widget, each on a property of its own. The wait of
  // 0.3 outlasts their 0.2, so the end values are exact: x from 0 to 30, scale 2, opacity 0.
  for (const action of [moveBy(0.2, 30, 0), scaleTo(0.2, 2), fadeOut(0.2)])
    widget.runAction(action);
  await visitor.wait(0.3);
  expect([widget.getPosition().x, widget.scaleX, widget.opacity]).toEqual([30, 2, 0]);
});

test("a finger near a small button hits it on a phone only", async () => {
  for (const phone of ["ios", undefined] as const) {
    const visitor = await play({ act: 1 }, { phone });
    await openPreview(visitor, "arc00_step002_point001");
    await visitor.rest();
    const { x, y } = visitor.centreOf("btn_back");
    // This point lies beside the button: a page misses it, while a phone's wider reach still takes
    // it as a hit.
    await visitor.tap({ x: x + 38, y });
    await visitor.rest();
    // A hit goes back and removes the mission's name, so the name stays on the page only. The
    // second argument tells which round failed.
    expect(visitor.shows("mission_name"), phone).toBe(!phone);
  }
});
