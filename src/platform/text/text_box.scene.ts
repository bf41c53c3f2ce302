/*
 * Puts two text boxes on a coloured ground, one empty to show its placeholder and one filled, and
 * repeats in a label above them what is typed into either.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { ColorLayer } from "../nodes/color_layer";
import { LabelNode } from "./label_node";
import { TextBox } from "./text_box";

export const scene: PlayScene = {
  title: "Text boxes",
  open(stage) {
    stage.add(new ColorLayer({ r: 42, g: 26, b: 77, a: 255 }), 0, 0);
    const echo = new LabelNode("", "Arial", 32);
    stage.add(echo, stage.width / 2, 200);
    const texts = ["", "Норвейл"];
    texts.forEach((text, index) => {
      const box = new TextBox({ width: 420, height: 44 });
      box.setFont("Arial", 23);
      box.setFontColor({ r: 255, g: 255, b: 255 });
      box.setPlaceholder("Enter clan name...", "Arial", 23, { r: 180, g: 160, b: 220 });
      box.maxLength = 35;
      box.text = text;
      box.onTextChanged = (typed) => {
        echo.text = typed;
      };
      const back = new ColorLayer({ r: 13, g: 7, b: 24, a: 255 });
      back.setContentSize(420, 44);
      // The box hangs from its upper left corner, so the layer behind it is placed 44 lower: 456
      // against 500, then 376 against 420.
      stage.add(back, 470, 500 - index * 80 - 44);
      stage.add(box, 470, 500 - index * 80);
    });
  },
};
