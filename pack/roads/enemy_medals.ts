// The medals of missions that are won: the face of an enemy, for a boss in a wreath of red thorns.
import { INK } from "../art/ink";
import { medalsOfMobs } from "../data/mobs/medals";
import { portraits } from "../figures/portraits";
import { type Draw, packFileOf, picturesOf } from "../interface/picture";
import type { PackFile } from "../pack_file";
import { around, blankMedal, FIELD_RADIUS, MEDAL } from "./marks";

const BUNDLE = "arcs_arc00_map";
/**
 * Wider than the round field, whose radius of about 34.2 makes a diameter of 68.4: the square
 * portrait then covers the circle with almost 5 px to spare on each side, and its corners are
 * clipped away.
 */
const PORTRAIT_SIZE = 78;

function medal(portrait: Uint8Array, isBoss: boolean): Draw {
  return (pen, size) => {
    const middle = size / 2;
    const corner = middle - PORTRAIT_SIZE / 2;
    const png = Buffer.from(portrait).toString("base64");
    const face =
      `<clipPath id="face"><circle cx="${middle}" cy="${middle}" r="${FIELD_RADIUS}"/></clipPath>` +
      `<image x="${corner}" y="${corner}" width="${PORTRAIT_SIZE}" height="${PORTRAIT_SIZE}" clip-path="url(#face)" href="data:image/png;base64,${png}"/>`;
    if (!isBoss) return blankMedal(pen, size, "#3a3c6e") + face;
    // The feet of the thorns lie at y 14, inside the medal, whose edge is at y 10. The medal is
    // drawn after them and hides the feet, so only the tips stick out.
    const thorns = around(size, 12, `M${middle - 9} 14L${middle} 2.5L${middle + 9} 14Z`);
    return (
      `<g fill="#ff3c50" stroke="${INK}" stroke-width="4" stroke-linejoin="round" paint-order="stroke">${thorns}</g>` +
      blankMedal(pen, size, "#3a3c6e", ["#ff9a8a", "#c81838"]) +
      face +
      pen.icon("crowned-skull", 2, size - 54, 36, "#ffe08a", { lineWidth: 4.5 })
    );
  };
}

export const enemyMedals: readonly PackFile[] = medalsOfMobs().map(({ name, face, isBoss }) => ({
  bundle: BUNDLE,
  path: `points/${name}.png`,
  key: "",
  // The portrait has to be made first, since its bytes go into the drawing. A face without a
  // portrait therefore fails here, when the medal is made, and not when the list is put together.
  async make() {
    const file = portraits.find(({ bundle, path }) => bundle === BUNDLE && path === `${face}.png`);
    if (!file) throw new Error(`No portrait "${face}" for the medal ${name}`);
    const draw = medal(Buffer.from(await file.make()), isBoss);
    return packFileOf({ ...picturesOf(BUNDLE)(name, MEDAL, draw), colours: 96 }).make();
  },
}));
