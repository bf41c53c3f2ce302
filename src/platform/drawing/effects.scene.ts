/*
 * Shows one drawn picture under several fragment shaders, beside a copy without a program. The
 * picture is painted on a canvas and provided under a file name, then the shader sources are
 * loaded; the sprites are built only after both waits. An entry of the table becomes one program,
 * which its large sprite and its small faded one share.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { platform } from "../globals";
import { drawCanvas, loadFiles, provideFiles } from "../loading/made_files";
import { ColorLayer } from "../nodes/color_layer";
import { Sprite } from "../nodes/sprite";
import { LabelNode } from "../text/label_node";
import { ShaderProgram } from "./shader_program";

const PICTURE = "playground/lantern.png";
const SIZE = 220;
/** The sources themselves: the page needs no asset pack. */
const SHADERS = "/pack/controllers/shaders/";

const lantern = () =>
  drawCanvas(SIZE, SIZE, (surface) => {
    const shape = (color: string, ...box: [number, number, number, number, number]) => {
      surface.fillStyle = color;
      surface.beginPath();
      surface.roundRect(...box);
      surface.fill();
    };
    shape("#170d2b", 60, 40, 100, 140, 24);
    shape("#f3c14a", 70, 50, 80, 120, 16);
    shape("#e0353f", 85, 70, 50, 80, 12);
    // Translucent, but wholly inside the opaque red shape, so the colours mix and the pixels stay
    // opaque.
    shape("rgba(53, 224, 208, 0.6)", 98, 90, 24, 40, 10);
    shape("#170d2b", 95, 16, 30, 30, 8);
  });

type Uniforms = Readonly<Record<string, readonly number[]>>;

const EFFECTS: readonly (readonly [string, string, Uniforms])[] = [
  ["plain", "generic_frag.fsh", {}],
  ["flat", "flat.fsh", { u_color: [0, 0, 0, 1] }],
  ["greyscale", "greyscale.fsh", {}],
  ["shading", "shading.fsh", { u_color: [1, 0, 0, 0.7] }],
  ["outline", "outline.fsh", outlineOf(12, 255, 13)],
  ["outline", "outline.fsh", outlineOf(255, 0, 150)],
];

/**
 * Runs while EFFECTS is being built, so SIZE must stand above that table. Channels of 0 to 255
 * become 0 to 1: 255, 0, 150 gives 1, 0, 0.588.
 */
function outlineOf(red: number, green: number, blue: number): Uniforms {
  return {
    u_pixelSize: [1 / SIZE, 1 / SIZE],
    u_outlineColor: [red / 255, green / 255, blue / 255],
    u_thickness: [5],
  };
}

export const scene: PlayScene = {
  title: "Shader effects beside the plain picture",
  async open(stage) {
    await provideFiles({ [PICTURE]: lantern() });
    const vertexUrl = `${SHADERS}generic_vert_web.vsh`;
    await loadFiles([vertexUrl, ...EFFECTS.map(([, file]) => SHADERS + file)]);
    const source = (url: string) => platform.loader.getContent(url) as string;
    stage.scene.addChild(new ColorLayer({ r: 84, g: 96, b: 120 }));
    stage.add(new Sprite(PICTURE), 130, 550);
    stage.add(new LabelNode("no program", "Arial", 22), 130, 420);
    EFFECTS.forEach(([name, file, uniforms], index) => {
      const sprite = new Sprite(PICTURE);
      // Made per entry, not per file: the two outlines share a source but need different colours.
      const program = new ShaderProgram(source(vertexUrl), source(SHADERS + file));
      for (const [key, values] of Object.entries(uniforms)) program.setUniform(key, ...values);
      sprite.program = program;
      // The plain picture has column 0, so indices 0 to 4 run from 345 to 1205. Index 5 wraps
      // round to 130 and goes to the lower row, without a faded copy.
      const x = 130 + ((index + 1) % 6) * 215;
      const y = index === 5 ? 250 : 550;
      stage.add(sprite, x, y);
      stage.add(new LabelNode(name, "Arial", 22), x, y - 130);
      const faded = new Sprite(PICTURE);
      faded.program = program;
      faded.opacity = 110;
      faded.setScale(0.5);
      if (index < 5) stage.add(faded, x, 250);
    });
  },
};
