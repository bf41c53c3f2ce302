/*
 * Shows on one playground page how text is wrapped, aligned, cut, scaled and faded, through a
 * canvas and through label nodes. Opening the scene first waits for the font file, since the texts
 * name that font, and then lays a coloured ground, the page and two labels over it. The page draws
 * its samples from fixed places, and its clock drives the fading one.
 */
import boldItalicUrl from "@expo-google-fonts/arimo/700Bold_Italic/Arimo_700Bold_Italic.ttf?url";
import type { PlayScene } from "#tools/playground/play_scene";
import type { TextStyle } from "../drawing/canvas";
import { PlayingCanvas } from "../drawing/playing_canvas";
import { loadFiles } from "../loading/made_files";
import { ColorLayer } from "../nodes/color_layer";
import { LabelNode } from "./label_node";

const FONT = "Arimo_700Bold_Italic";
const WHITE = { r: 255, g: 255, b: 255 };
const GOLD = { r: 243, g: 193, b: 74 };

const ENGLISH =
  "The ferryman waits until the last lamp is out, then counts his oars twice and pushes off.";
const RUSSIAN =
  "Паромщик ждёт, пока не погаснет последний фонарь, дважды пересчитывает вёсла и отчаливает.";

class TextPage extends PlayingCanvas {
  protected override draw(): void {
    const style: TextStyle = { font_id: FONT, font_size: 26, text_color: WHITE };
    const shadowed = {
      ...style,
      shadow: true,
      shadow_color: { r: 0, g: 0, b: 0 },
      shadow_offset: 0.07,
    };
    ([0, 1, 2] as const).forEach((halign) => {
      // Columns 400 wide begin at 40, 470 and 900, which leaves 30 between them.
      const x = 40 + halign * 430;
      this.drawText(shadowed, ENGLISH, { x, y: 40 }, 400, halign);
      this.drawText({ ...shadowed, text_color: GOLD }, RUSSIAN, { x, y: 210 }, 400, halign);
    });
    for (let size = 10; size <= 50; size += 5) {
      // Each row lies 1.25 times its own size below the one before it: size 10 at 400, 15 at
      // 412.5, 20 at 431.25, and 50 at 675.
      const y = 400 + ((size - 10) * (size + 5)) / 8;
      this.drawText({ ...style, font_size: size }, `${size} px: Ёжик, Quay`, { x: 40, y });
    }
    this.drawCut(style, RUSSIAN, 500, 420, 300);
    // Swings between 55 and 255, so the text never fades out wholly and alpha stays in its range.
    const alpha = 155 + 100 * Math.sin(this.seconds * 3);
    this.drawText({ ...style, text_color: { ...GOLD, a: alpha } }, "Fading, Тает", {
      x: 500,
      y: 480,
    });
    this.drawText(style, "A_word_longer_than_its_line_is_cut", { x: 500, y: 540 }, 200);
    // The joined words hold no place to break; the first plain blank comes after the comma.
    this.drawText(style, "No\u00a0break\u00a0here, but here", { x: 500, y: 650 }, 200);
  }

  /** One line that ends in dots where there is no more room. */
  private drawCut(style: TextStyle, text: string, x: number, y: number, width: number): void {
    const [first] = this.getSplitedText(style, text, width);
    // The first line reaches the end of the text only if all of it fits. Otherwise its last three
    // characters give way to the dots: a line that ends at 20 shows 17 characters and "...". With
    // no line at all the dots stand alone.
    const isWhole = first?.end === text.length;
    const shown = isWhole ? text : `${text.slice(0, (first?.end ?? 3) - 3)}...`;
    this.drawText(style, shown, { x, y });
  }
}

export const scene: PlayScene = {
  title: "Text: Latin and Cyrillic, wrapped, aligned, cut and fading",
  async open(stage) {
    await loadFiles([boldItalicUrl]);
    // Dark enough for white letters, light enough for their shadows.
    stage.scene.addChild(new ColorLayer({ r: 84, g: 72, b: 120 }));
    const page = new TextPage({ width: stage.width, height: stage.height });
    stage.scene.addChild(page);
    const label = new LabelNode("×2 Скорость", FONT, 64, WHITE);
    label.enableOutline({ r: 90, g: 42, b: 168 }, 5);
    stage.add(label, 1100, 250);
    const turned = new LabelNode("turned by 15°", FONT, 32, GOLD);
    turned.rotation = 15;
    stage.add(turned, 1100, 120);
  },
};
