// What the serializer writes of a layout, it reads again to the same tree and the same picture.
import { expect, test } from "vitest";
import { engine } from "#engine/globals";
import { JsonSerializer } from "#engine/reflect/json_serializer";
import { ObjectSerializer } from "#engine/reflect/object_serializer";
import { Assets } from "#engine/resources/assets";
import { Context } from "#engine/ui/context";
import { Widget } from "#engine/ui/widget";
import { play } from "./play/play";

const serializer = new JsonSerializer();

/** Font sizes and angles go through a factor and back. */
const rounded = (text: string): unknown =>
  JSON.parse(text, (_, value) => (typeof value === "number" ? +value.toFixed(6) : value));

/** All that is drawn of it, call by call. */
function drawingOf(widget: Widget): unknown {
  const context = new Context();
  const calls: unknown[] = [];
  for (const name of ["drawBitmap", "drawFrame", "drawProgressBar", "drawText"]) {
    Reflect.set(context.getCanvas(), name, (...args: unknown[]) => calls.push([name, ...args]));
  }
  context.show(widget);
  const essential = (key: string, value: unknown) =>
    key === "texture" ? (value as { url: string }).url : value;
  return rounded(JSON.stringify(calls, essential));
}

test("every layout of the pack is read, written and read again to the same", async () => {
  await play({});
  const layouts = engine.assets.getIDList().filter((id) => /^ui:.*\.json$/.test(id));
  expect(layouts.length).toBeGreaterThan(100);
  for (const id of layouts) {
    const first = new ObjectSerializer().deserialize(Assets.load(id), Widget);
    const written = serializer.serialize(first);
    const second = serializer.deserialize(written, Widget);
    expect(rounded(serializer.serialize(second)), id).toEqual(rounded(written));
    expect(drawingOf(second), id).toEqual(drawingOf(first));
  }
});
