// Visits without a page: pictures are only their sizes, and text is as wide as the pack's fonts make it.
import { pictureSize } from "#platform/loading/memory_files";
import { measureWithoutPage } from "#platform/text/text_measure";
import { Backstage, PACK_FOLDER } from "./server/backstage";
import { readFontWidths } from "./server/font_widths";
import type { Venue } from "./venue";

const backstage = new Backstage();
const files = new Map<string, Uint8Array | undefined>();
measureWithoutPage(readFontWidths(`${PACK_FOLDER}/res/fonts`));

export const inNode: Venue = {
  backstage,
  async file(url) {
    if (!files.has(url)) files.set(url, await backstage.file(url));
    return files.get(url);
  },
  decodePicture: async (bytes) => pictureSize(bytes),
  addFont: async () => {},
};
