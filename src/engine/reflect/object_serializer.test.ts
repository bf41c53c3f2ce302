/*
 * Follows records into objects and back, with records taken from files mounted on a test stage,
 * from objects written in the tests, or from JSON text. `loadLayout` gets the parsed file from
 * `Assets` and hands it to an `ObjectSerializer`, while `SerializationService` picks the reader by
 * the kind of data. Classes are looked up in the one `reflect` registry, which keeps its entries
 * from test to test, so a test that adds classes needs names of its own. The stage is new for each
 * test, and a file must be mounted on it before it is loaded.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { AnimationController } from "../anim/animation_controller";
import { startTestStage, type TestStage } from "../testing/test_stage";
import { Image } from "../ui/image";
import { Label } from "../ui/label";
import { TextButton } from "../ui/text_button";
import { Widget } from "../ui/widget";
import { field } from "./class";
import type { AnimationControllerFile, LayoutFile } from "./layout_file";
import { loadLayout } from "./load_layout";
import { ObjectSerializer } from "./object_serializer";
import { reflect } from "./reflect";
import { SerializationService } from "./serialization_service";

let stage: TestStage;

beforeEach(() => {
  stage = startTestStage();
});

const PANEL: LayoutFile = {
  __class: "engine.ui.Widget",
  layout: { __class: "engine.ui.VerticalLayout", item_spacing: "0.01vh" },
  size: { width: "0.5vw", height: 300 },
  children: [
    {
      __class: "engine.ui.Label",
      name: "title",
      text: "Arena",
      text_style: { font_id: "fonts:Arimo.ttf", font_size: 25, text_color: { r: 0, g: 0, b: 0 } },
    },
    { __class: "engine.ui.TextButton", name: "fight", text: "Fight", enabled: false },
  ],
};

test("a layout file becomes a new tree at each load, its children held by the layout", () => {
  stage.mount("ui", { "arena/panel.json": PANEL });
  const panel = loadLayout("ui:arena/panel.json");
  // The width of "0.5vw" comes out as 512 on this stage, while the plain 300 is kept as it stands.
  expect(panel.getSize()).toEqual({ width: 512, height: 300 });
  expect(panel.getLayout()?.getItems()).toHaveLength(2);
  expect(panel.requireChild("title", Label).getFontSize()).toBeCloseTo(25.6);
  expect(panel.requireChild("fight", TextButton).isEnabled()).toBe(false);
  // The record says 25 and the label answers 25.6. Getting 25.6 again shows that the first load
  // did not write its converted size into the record, which `Assets.load` hands out anew each
  // time.
  const again = loadLayout("ui:arena/panel.json").requireChild("title", Label);
  expect(again).not.toBe(panel.requireChild("title", Label));
  expect(again.getFontSize()).toBeCloseTo(25.6);
});

test("errors name the layout file", () => {
  stage.mount("ui", { "arena/panel.json": PANEL });
  const panel = loadLayout("ui:arena/panel.json");
  // `deserialize` copied the asset id from the record to the root of the tree, so a lookup made
  // after loading can still name the file.
  expect(() => panel.requireChild("gold", Label)).toThrow(
    "Layout ui:arena/panel.json has no child 'gold'",
  );
  // The file is read in full first, and only then is its root found to be a Widget and no Label.
  expect(() => loadLayout("ui:arena/panel.json", Label)).toThrow("ui:arena/panel.json");
  expect(() => loadLayout("ui:missing.json")).toThrow("Asset with id 'ui:missing.json' not found.");
});

test("an unknown class is reported and left out", () => {
  const error = vi.spyOn(stage.platform.log, "error").mockReturnValue();
  const widget = new ObjectSerializer().deserialize(
    { __class: "engine.ui.Widget", children: [{ __class: "engine.ui.Wdget" }] },
    Widget,
  );
  // The unknown child was read as undefined instead of throwing, so the rest of the tree survives.
  expect(widget.getChildrenCount()).toBe(0);
  expect(error.mock.lastCall?.[0]).toContain("engine.ui.Wdget is not registered");
});

test("a factory's operation gets the other keys, read", () => {
  class Factory {
    wrap({ inner, name }: { inner: Widget; name: string }): Widget {
      const box = new Widget();
      box.setName(name);
      box.addChild(inner);
      return box;
    }
  }
  reflect.AddClass("test.Factory", Factory);
  const record = { __factory: "test.Factory", __method: "wrap", name: "box" };
  const inner = { __class: "engine.ui.Image", style: "fit" };
  // `inner` is already an Image when `wrap` gets it, because the parameters are read before the
  // call.
  const box = SerializationService.deserialize(JSON.stringify({ ...record, inner }));
  expect(box).toBeInstanceOf(Widget);
  expect((box as Widget).getName()).toBe("box");
  expect((box as Widget).getChildAt(0)).toBeInstanceOf(Image);
  // Unlike an unknown class, which is only logged, an unknown operation throws.
  const wrong = { ...record, __method: "warp" };
  expect(() => SerializationService.deserialize(wrong)).toThrow('has no operation "warp"');
  expect(() => SerializationService.deserialize(5)).toThrow("Invalid data type (number)");
});

test("an animation-controller file becomes a controller", () => {
  const file: AnimationControllerFile = {
    __class: "engine.anim.AnimationController",
    states: [
      { __class: "engine.anim.AnimationState", name: "idle", anim: "idle", loop: true },
      { __class: "engine.anim.AnimationState", name: "hit", anim: "hit", exit: "idle" },
    ],
    default: "hit",
  };
  const controller = new ObjectSerializer().deserialize(file, AnimationController);
  const started: string[] = [];
  // Since `isAnimating` answers false at once, a single `update` is enough to go from "hit" to its
  // exit, "idle".
  controller.setObject({
    startAnimation: (_track, name) => started.push(name),
    isAnimating: () => false,
  });
  controller.reset();
  controller.update();
  expect(started).toEqual(["hit", "idle"]);
});

test("a subclass of an abstract class is written with its base's keys; read-only keys are not read", () => {
  abstract class Shape {
    name = "";
  }
  class Square extends Shape {
    side = 1;
  }
  reflect.AddAbstractClass("test.Shape", Shape, { properties: { name: field("name") } });
  // `area` has a getter and no setter, which makes it read-only: it is written but not read.
  const type = reflect.AddClass("test.Square", Square, {
    base: "test.Shape",
    properties: { side: field("side"), area: [({ side }) => side ** 2] },
  });
  const square = SerializationService.deserialize({
    __class: "test.Square",
    side: 3,
    area: 1,
    name: "a",
  });
  // The record's area of 1 is ignored, and 3 ** 2 = 9 is written. The base's `name` comes before
  // `side`, although the record had them the other way round. The null keeps its place in the
  // array.
  expect(SerializationService.serialize([square, null])).toBe(
    '[{"__class":"test.Square","name":"a","side":3,"area":9},null]',
  );
  // Without the second argument the lookup stays with the class's own properties; with true it
  // goes on to the base.
  expect([type.findProperty("name"), type.findProperty("name", true)?.isReadonly()]).toEqual([
    undefined,
    false,
  ]);
  expect(() => SerializationService.deserialize({ __class: "test.Shape" })).toThrow(
    "abstract class (test.Shape)",
  );
  // The object itself is plain and is written member by member, which is where the function is
  // met.
  expect(() => SerializationService.serialize({ f() {} })).toThrow("cannot serialize function");
});
