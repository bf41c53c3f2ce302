// Particle files and the few small pictures they share.
import type { PackFile } from "../pack_file";
import { svgToPng } from "../png";
import { PARTICLES } from "./particles";

/** White shapes: the particle records give them their colours. */
const SHAPES = {
  "ps_glow.png":
    '<defs><radialGradient id="g"><stop offset="0" stop-color="#fff"/><stop offset=".25" stop-color="#fff" stop-opacity=".8"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs><circle cx="32" cy="32" r="32" fill="url(#g)"/>',
  "ps_star.png":
    '<path d="M32 3 40 23 61 25 45 39 50 60 32 49 14 60 19 39 3 25 24 23Z" fill="#fff" stroke="#170d2b" stroke-opacity=".75" stroke-width="5" stroke-linejoin="round"/>',
  "ps_drop.png":
    '<path d="M32 4C38 20 52 30 52 43A20 19 0 0 1 12 43C12 30 26 20 32 4Z" fill="#fff"/>',
  "ps_smoke.png":
    '<defs><radialGradient id="s"><stop offset="0" stop-color="#fff" stop-opacity=".8"/><stop offset=".6" stop-color="#fff" stop-opacity=".45"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs><circle cx="26" cy="36" r="24" fill="url(#s)"/><circle cx="40" cy="26" r="22" fill="url(#s)"/>',
  "ps_arrow.png":
    '<path d="M32 5 57 32H43V58H21V32H7Z" fill="#fff" stroke="#170d2b" stroke-opacity=".7" stroke-width="5" stroke-linejoin="round"/>',
  "ps_cross.png":
    '<path d="M23 6H41V23H58V41H41V58H23V41H6V23H23Z" fill="#fff" stroke="#170d2b" stroke-opacity=".7" stroke-width="5" stroke-linejoin="round"/>',
};

/**
 * The file names must be those that ParticleRecord allows as `texture`; the compiler doesn't
 * compare the two lists.
 */
const pictures = Object.entries(SHAPES).map(
  ([name, shape]): PackFile => ({
    bundle: "common",
    path: `particles/${name}`,
    key: "",
    // The shapes are drawn for a square of 64 and hold no outer element, so it is added here, with
    // the namespace that a standalone SVG needs. Each shape is a document of its own, so the
    // gradient ids can't clash.
    make: () =>
      svgToPng(`<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64">${shape}</svg>`),
  }),
);

/**
 * The name of a record becomes the name of its file, so renaming one in PARTICLES changes the path
 * under which the client has to ask for it.
 */
const records = Object.entries(PARTICLES).map(
  ([name, record]): PackFile => ({
    bundle: "common",
    path: `particles/${name}.plist`,
    key: "",
    // The content is JSON in spite of the extension. Keys that a record leaves out are missing in
    // the file too, so that their defaults apply when it is read.
    make: () => JSON.stringify(record),
  }),
);

/**
 * All files of this part go into the bundle "common".
 */
export const files: PackFile[] = [...records, ...pictures];
