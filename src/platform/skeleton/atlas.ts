// The atlas text: which part of which page picture shows which region of a model.

export interface AtlasRegion {
  page: string;
  /** Place on the page in pixels, y down; the size is that on the page. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** Degrees by which the picture was turned counter-clockwise when it was packed: 0, 90, 180 or 270. */
  turn: number;
  /** Size before empty edges were cut off, and what was cut off on the left and below. */
  originalWidth: number;
  originalHeight: number;
  offsetX: number;
  offsetY: number;
  pageWidth: number;
  pageHeight: number;
}

type Fields = Map<string, string[]>;

interface Block {
  name: string;
  fields: Fields;
}

/** Pages are set apart by empty lines; each begins with its picture's name, then come its regions. */
export function readAtlas(text: string): Map<string, AtlasRegion> {
  const regions = new Map<string, AtlasRegion>();
  for (const pageText of text.replaceAll("\r", "").split(/\n[ \t]*\n/)) {
    const [page, ...blocks] = readBlocks(pageText);
    if (!page) continue;
    for (const block of blocks) {
      // Frames of one name: the first is the one that attachments mean.
      if (!regions.has(block.name)) regions.set(block.name, readRegion(block.fields, page));
    }
  }
  return regions;
}

function readBlocks(text: string): Block[] {
  const blocks: Block[] = [];
  for (const line of text.split("\n")) {
    if (line.trim() === "") continue;
    const field = /^\s*(\w+)\s*:(.*)$/.exec(line);
    const last = blocks.at(-1);
    if (field && last) {
      last.fields.set(
        field[1]!,
        field[2]!.split(",").map((value) => value.trim()),
      );
    } else {
      blocks.push({ name: line.trim(), fields: new Map() });
    }
  }
  return blocks;
}

function readRegion(fields: Fields, page: Block): AtlasRegion {
  const numbers = (key: string) => fields.get(key)?.map(Number);
  const bounds = numbers("bounds");
  const [x = 0, y = 0] = bounds ?? numbers("xy") ?? [];
  const [width = 0, height = 0] = bounds?.slice(2) ?? numbers("size") ?? [];
  const offsets = numbers("offsets");
  const [offsetX = 0, offsetY = 0] = offsets ?? numbers("offset") ?? [];
  const [originalWidth = width, originalHeight = height] =
    offsets?.slice(2) ?? numbers("orig") ?? [];
  const rotate = fields.get("rotate")?.[0] ?? "false";
  const turn = rotate === "true" ? 90 : Number(rotate) || 0;
  const isOnItsSide = turn % 180 !== 0;
  const [pageWidth = 0, pageHeight = 0] = page.fields.get("size")?.map(Number) ?? [];
  return {
    page: page.name,
    x,
    y,
    // The file gives the size of the upright picture.
    width: isOnItsSide ? height : width,
    height: isOnItsSide ? width : height,
    turn,
    originalWidth,
    originalHeight,
    offsetX,
    offsetY,
    pageWidth,
    pageHeight,
  };
}
