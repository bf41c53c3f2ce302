// A place of an act with its people in front, cut to the size of a picture.
import type { Hex } from "../art/colour";
import type { PosedFigure } from "../figures/humanoid_figure";
import { drawShot, type Shot } from "../figures/rig/poser";
import { Pen } from "../interface/pen";
import type { PackFile } from "../pack_file";
import { glow } from "../places/kit/atmosphere";
import type { Area } from "../places/kit/painting";
import { type Place, paint, SCREEN } from "../places/place";
import { drawSvg, jpgOf } from "../png";

export interface Actor {
  figure: () => PosedFigure;
  /** Ground point on the screen-sized place. */
  x: number;
  y: number;
  size: number;
  isMirrored?: boolean;
  shot?: Shot;
}

export interface ActScene {
  place: Place;
  /** Far ones first. */
  cast?: readonly Actor[];
  part: Area;
  /** Width of the finished picture. */
  width: number;
  /** Light behind the people, so that they stand out. */
  light?: Hex;
}

/** The renderer ends when a shaded shape lies wholly outside its picture, so figures get this much room. */
const ROOM = 700;

export function actPicture(bundle: string, path: string, scene: ActScene): PackFile {
  return { bundle, path, key: "", make: () => jpgOf(draw(scene), 74) };
}

function draw({ place, cast = [], part, width, light }: ActScene) {
  const painting = paint(place);
  if (light) {
    const [x, y] = [(part.left + part.right) / 2, (part.top + part.bottom) / 2];
    glow(painting, {
      x,
      y,
      radius: (part.bottom - part.top) * 0.62,
      colour: light,
      strength: 0.24,
    });
  }
  if (cast.length > 0) {
    const pen = new Pen("a");
    const people = cast.map(({ figure, x, y, size, isMirrored, shot }) => {
      const shade = pen.around(["#0a0620c0", ["#0a062070", 0.6], "#0a062000"]);
      const shadow = pen.ellipse(x, y, 120 * size, 19 * size, shade);
      const body = drawShot(pen, figure(), { clip: "idle", time: 0.4, ...shot });
      return `${shadow}<g transform="translate(${x} ${y}) scale(${isMirrored ? -size : size} ${size})">${body}</g>`;
    });
    const frame = {
      x: -ROOM,
      y: -ROOM,
      width: SCREEN.width + 2 * ROOM,
      height: SCREEN.height + 2 * ROOM,
    };
    painting.lay(drawSvg(pen.document(frame, people.join(""))), -ROOM, -ROOM);
  }
  return painting.toPixels(part, width);
}
