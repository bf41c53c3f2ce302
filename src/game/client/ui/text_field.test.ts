/*
 * Checks in a running test game that the field copies its widget's box and that its visibility
 * follows a dialog.
 */
import { expect, test } from "vitest";
import { Widget } from "#engine/ui/widget";
import { startTestGame } from "../../testing/test_game";
import { UserDialog } from "./dialogs/user_dialog";
import { TextField } from "./text_field";

test("a text field lies on its widget, and hides while a dialog is over it", () => {
  const { scene, run } = startTestGame();
  const place = new Widget(scene.root);
  place.setOrigin(100, 50);
  place.setSize(200, 40);
  const field = new TextField(place);
  scene.addChild(field);
  const { width, height } = place.getSize();
  run(2);
  // Widgets measure y downwards, the scene upwards: the lower edge is at 768 - 50 - 40 = 678.
  expect(field.getBoundingBoxToWorld()).toMatchObject({ x: 100, y: 768 - 50 - height, width });
  const dialog = new UserDialog("Sure?");
  const seen = [() => {}, () => dialog.show(scene.root), () => dialog.close()].map((step) => {
    // Visibility is recomputed only in the field's update, so each step needs a frame before it is
    // read.
    step();
    run(1);
    return field.visible;
  });
  expect(seen).toEqual([true, false, true]);
});
