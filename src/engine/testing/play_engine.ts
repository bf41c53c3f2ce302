// The framework on a playground page: an application, a shown widget, and pictures drawn by code, so
// that the pages need no asset pack.

import { RenderTexture } from "#platform/drawing/render_texture";
import type { Color, Size } from "#platform/geometry";
import { DrawNode } from "#platform/nodes/draw_node";
import { platform } from "#platform/platform";
import type { PlayStage } from "#tools/playground/play_scene";
import { Application } from "../application";
import { resetEngine } from "../globals";
import type { LayoutFile } from "../reflect/layout_file";
import { ObjectSerializer } from "../reflect/object_serializer";
import { Bundle } from "../resources/bundle";
import { Context } from "../ui/context";
import { Widget } from "../ui/widget";

/**
 * The bundle's base path and the keys of the texture store share this prefix, so "button.png" is
 * filed as "drawn/textures_ui/button.png". If the two differed, the mounted ids would lead to no
 * drawn picture.
 */
const BASE = "drawn/textures_ui/";
const GOLD = { r: 243, g: 193, b: 74, a: 255 };
const PALE = { r: 255, g: 232, b: 160, a: 255 };
const GREY = { r: 120, g: 116, b: 132, a: 255 };
const INK = { r: 38, g: 24, b: 52, a: 255 };
const NIGHT = { r: 60, g: 44, b: 88, a: 255 };
const RED = { r: 224, g: 53, b: 63, a: 255 };
const ROSE = { r: 240, g: 140, b: 150, a: 255 };

/** Asset ids as in the game: "textures_ui:button". */
const PICTURES: Readonly<Record<string, Size & { fill: Color }>> = {
  "button.png": { width: 34, height: 34, fill: GOLD },
  "button_pressed.png": { width: 34, height: 34, fill: PALE },
  "button_disabled.png": { width: 34, height: 34, fill: GREY },
  "panel.png": { width: 34, height: 34, fill: NIGHT },
  "bar.png": { width: 22, height: 22, fill: RED },
  "bar_more.png": { width: 22, height: 22, fill: ROSE },
  "picture.png": { width: 120, height: 60, fill: { r: 53, g: 180, b: 208, a: 255 } },
  "fr_scroll.png": { width: 8, height: 8, fill: PALE },
};

/** Shows the widget tree that the layout file describes. */
export function showLayout(stage: PlayStage, layout: LayoutFile): Widget {
  platform.log.level = "warn";
  resetEngine();
  const application = new Application({ major: 1, minor: 0, rev: 0 });
  // Mounted before the layout is read, because a bitmap made from an id such as
  // "textures_ui:panel" throws when no mounted bundle holds it.
  application.assets.mount(
    new Bundle(
      { id: "textures_ui", assets: Object.keys(PICTURES), base_path: BASE, version: 1 },
      application.getVersionString(),
    ),
  );
  const context = new Context();
  // Splits each entry into its colour and a plain size, so a new picture needs only a line in the
  // table.
  for (const [name, { fill, ...size }] of Object.entries(PICTURES)) {
    const drawn = drawBox(size, fill);
    // Hidden and kept, since a drawn picture ends with its node.
    drawn.visible = false;
    context.addChild(drawn);
    // The entry starts at 0 by 0 and gets its real size together with the drawn pixels.
    platform.textures
      .put(BASE + name, { width: 0, height: 0 })
      .fill(size.width, size.height, drawn.getTexture().source);
  }
  stage.scene.addChild(context);
  // By now the textures have their sizes, which a bitmap without a region copies as its own when
  // it is made.
  const root = new ObjectSerializer().deserialize(layout, Widget);
  context.show(root);
  return root;
}

/**
 * Draws an outlined octagon, a box with its corners cut off, into a texture of its own.
 */
function drawBox({ width, height }: Size, fill: Color): RenderTexture {
  // A quarter of the shorter side: 8.5 for a 34 px button, 15 for the 120 by 60 picture.
  const cut = Math.min(width, height) / 4;
  // Goes once around the box, 1 px inside the texture's edge, which is half the outline's width of
  // 2. The defaults in the map step never apply, since each pair holds two numbers.
  const corners = [
    [cut, 1],
    [width - cut, 1],
    [width - 1, cut],
    [width - 1, height - cut],
    [width - cut, height - 1],
    [cut, height - 1],
    [1, height - cut],
    [1, cut],
  ].map(([x = 0, y = 0]) => ({ x, y }));
  // This node joins no scene; it is drawn once, between begin and end.
  const box = new DrawNode();
  box.drawPolygon(corners, fill, 2, INK);
  const texture = new RenderTexture(width, height);
  texture.begin();
  texture.draw(box);
  texture.end();
  return texture;
}

/**
 * Gives the text_style value of a label in a layout file; without arguments the text is white and
 * of size 20.
 */
export function textStyle(size = 20, color: Color = { r: 255, g: 255, b: 255, a: 255 }) {
  return { font_id: "fonts:Arimo-BoldItalic.ttf", font_size: size, text_color: color };
}
