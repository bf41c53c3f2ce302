// From a model's JSON and its atlas to SkeletonData. Accepts our own small subset and what artists' tools export
// for bones, slots, skins, pictures, events and curves; other parts of such files are passed over.

import { type AffineTransform, DEGREE, joinTransforms } from "../geometry";
import type { AtlasRegion } from "./atlas";
import { type AnimationJson, readAnimation } from "./read_animation";
import { readColor } from "./read_color";
import type {
  Attachment,
  BoneData,
  Inheritance,
  SkeletonData,
  Skin,
  SlotData,
} from "./skeleton_data";

/**
 * The numbers have the names they have in BoneData, but may be missing. How a bone follows its
 * parent can be written in several ways, which readInheritance brings together.
 */
interface BoneJson extends Partial<Omit<BoneData, "name" | "parent" | "inheritance">> {
  name: string;
  parent?: string;
  transform?: Inheritance;
  inherit?: Inheritance;
  inheritRotation?: boolean;
  inheritScale?: boolean;
}

interface SlotJson {
  name: string;
  bone: string;
  attachment?: string | null;
  color?: string;
  blend?: string;
}

interface AttachmentJson {
  type?: string;
  name?: string;
  path?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  width?: number;
  height?: number;
  color?: string;
}

type SkinJson = Record<string, Record<string, AttachmentJson>>;

export interface EventJson {
  int?: number;
  string?: string;
}

/**
 * Serves both as keys of SkeletonJson and as the list that partsPassedOver checks, so a kind added
 * here counts in both.
 */
const CONSTRAINTS = ["ik", "transform", "path", "physics", "constraints"] as const;

export interface SkeletonJson extends Partial<Record<(typeof CONSTRAINTS)[number], unknown[]>> {
  skeleton?: Record<string, unknown>;
  bones?: BoneJson[];
  slots?: SlotJson[];
  skins?: Record<string, SkinJson> | { name: string; attachments?: SkinJson }[];
  events?: Record<string, EventJson>;
  animations?: Record<string, AnimationJson>;
}

/** `pageUrl` turns a page's name into the URL of its picture. */
export function readSkeleton(
  json: SkeletonJson,
  regions: ReadonlyMap<string, AtlasRegion>,
  scale: number,
  pageUrl: (page: string) => string,
): SkeletonData {
  const header = json.skeleton ?? {};
  // Bones come first because slots hold indexes into them, and animations look up both by name.
  const bones = readBones(json.bones ?? [], scale);
  const slots = readSlots(json.slots ?? [], bones);
  const animations = Object.entries(json.animations ?? {}).map(
    ([name, animation]) =>
      [
        name,
        readAnimation(name, animation, {
          bones,
          slots,
          events: json.events ?? {},
          scale,
          formatVersion: formatVersion(header),
        }),
      ] as const,
  );
  return {
    width: Number(header.width) || 0,
    height: Number(header.height) || 0,
    bones,
    slots,
    skins: readSkins(json.skins, regions, scale, pageUrl),
    animations: new Map(animations),
  };
}

/** Major version of the exporting tool, by which files differ in their keys; undefined for our own files. */
function formatVersion(header: Record<string, unknown>): number | undefined {
  // The key that holds the version does not matter: the first text that begins like "3.8" decides,
  // so "3.8.99" gives 3.
  for (const value of Object.values(header)) {
    const version = typeof value === "string" && /^(\d+)\.\d+/.exec(value);
    if (version) return Number(version[1]);
  }
  return undefined;
}

function readBones(bones: readonly BoneJson[], scale: number): BoneData[] {
  // Gathered before the bones are read, so a parent is found wherever it stands in the list. A
  // bone without a parent, or with an unknown one, gets -1.
  const places = new Map(bones.map((bone, index) => [bone.name, index]));
  return bones.map((bone) => ({
    name: bone.name,
    parent: bone.parent === undefined ? -1 : (places.get(bone.parent) ?? -1),
    inheritance: readInheritance(bone),
    x: (bone.x ?? 0) * scale,
    y: (bone.y ?? 0) * scale,
    rotation: bone.rotation ?? 0,
    scaleX: bone.scaleX ?? 1,
    scaleY: bone.scaleY ?? 1,
    shearX: bone.shearX ?? 0,
    shearY: bone.shearY ?? 0,
  }));
}

/**
 * A named way wins over the two flags. A flag counts only when it is false; a missing one means
 * that the bone takes over that part.
 */
function readInheritance(bone: BoneJson): Inheritance {
  const named = bone.inherit ?? bone.transform;
  if (named) return named;
  if (bone.inheritRotation === false) {
    return bone.inheritScale === false ? "onlyTranslation" : "noRotationOrReflection";
  }
  return bone.inheritScale === false ? "noScale" : "normal";
}

/**
 * Keeps the file's order, which is the usual drawing order and what animations index. A slot whose
 * bone is unknown goes to the first bone, since -1 is raised to 0.
 */
function readSlots(slots: readonly SlotJson[], bones: readonly BoneData[]): SlotData[] {
  return slots.map((slot) => ({
    name: slot.name,
    bone: Math.max(
      0,
      bones.findIndex((bone) => bone.name === slot.bone),
    ),
    color: readColor(slot.color),
    attachment: slot.attachment ?? undefined,
    isAdditive: slot.blend === "additive" || slot.blend === "screen",
  }));
}

/** What the model has that is passed over and would change its look. */
export function partsPassedOver(json: SkeletonJson): string[] {
  // Looks at the end of the type, so longer names that end in "mesh" count too. An attachment
  // without a type is a picture.
  const hasMeshes = listSkins(json.skins)
    .flatMap(([, slots]) => Object.values(slots).flatMap((slot) => Object.values(slot)))
    .some(({ type }) => type?.endsWith("mesh"));
  const hasConstraints = CONSTRAINTS.some((kind) => json[kind]?.length);
  return [...(hasMeshes ? ["meshes"] : []), ...(hasConstraints ? ["constraints"] : [])];
}

/**
 * Brings both forms of the file, a list with names and an object by name, into pairs of name and
 * skin.
 */
function listSkins(skins: SkeletonJson["skins"]): [name: string, skin: SkinJson][] {
  return Array.isArray(skins)
    ? skins.map((skin) => [skin.name, skin.attachments ?? {}])
    : Object.entries(skins ?? {});
}

function readSkins(
  skins: SkeletonJson["skins"],
  regions: ReadonlyMap<string, AtlasRegion>,
  scale: number,
  pageUrl: (page: string) => string,
): Map<string, Skin> {
  // A default skin is there even when the file has none; one from the file replaces it.
  const read = new Map<string, Skin>([["default", new Map()]]);
  for (const [skinName, slots] of listSkins(skins)) {
    const skin = new Map<string, Map<string, Attachment>>();
    for (const [slotName, attachments] of Object.entries(slots)) {
      const bySlot = new Map<string, Attachment>();
      for (const [name, json] of Object.entries(attachments)) {
        // The region may have another name than the attachment, but the skin keeps the
        // attachment's own. That way two skins can show different pictures under one name.
        const region = regions.get(json.path ?? json.name ?? name);
        const isPicture = (json.type ?? "region") === "region";
        // Other types and pictures that the atlas lacks are left out, so looking them up in the
        // skin finds nothing.
        if (isPicture && region) bySlot.set(name, readPicture(json, region, scale, pageUrl));
      }
      skin.set(slotName, bySlot);
    }
    read.set(skinName, skin);
  }
  return read;
}

function readPicture(
  json: AttachmentJson,
  region: AtlasRegion,
  scale: number,
  pageUrl: (page: string) => string,
): Attachment {
  const radians = (json.rotation ?? 0) * DEGREE;
  const scaleX = (json.scaleX ?? 1) * scale;
  const scaleY = (json.scaleY ?? 1) * scale;
  // (a, b) is where the picture's x axis points on the bone and (c, d) its y axis. The model's
  // scale is in the axes and the shift alike, so size and place grow together.
  const onBone: AffineTransform = {
    a: Math.cos(radians) * scaleX,
    b: Math.sin(radians) * scaleX,
    c: -Math.sin(radians) * scaleY,
    d: Math.cos(radians) * scaleY,
    tx: (json.x ?? 0) * scale,
    ty: (json.y ?? 0) * scale,
  };
  // Without a size of its own, the picture takes the one it had before its empty edges were cut
  // off.
  const width = json.width ?? region.originalWidth;
  const height = json.height ?? region.originalHeight;
  return {
    page: pageUrl(region.page),
    corners: {
      left: region.x / region.pageWidth,
      top: region.y / region.pageHeight,
      right: (region.x + region.width) / region.pageWidth,
      bottom: (region.y + region.height) / region.pageHeight,
    },
    place: joinTransforms(onBone, packedToUpright(region, width, height)),
    color: readColor(json.color),
  };
}

/** From the unit square over the packed picture, y down, to the upright whole one around its centre, y up. */
function packedToUpright(region: AtlasRegion, width: number, height: number): AffineTransform {
  // The attachment may be larger or smaller than the picture: 100 wide for an original 50
  // stretches by 2, and the cut edges with it.
  const stretchX = width / (region.originalWidth || 1);
  const stretchY = height / (region.originalHeight || 1);
  const isOnItsSide = region.turn % 180 !== 0;
  // A region's size is that on the page, so for a picture on its side the two are swapped back
  // here.
  const packedWidth = (isOnItsSide ? region.height : region.width) * stretchX;
  const packedHeight = (isOnItsSide ? region.width : region.height) * stretchY;
  // Measured from the centre of the whole picture: 50 wide with 5 cut off on the left begins at 5
  // - 25 = -20.
  const left = region.offsetX * stretchX - width / 2;
  const bottom = region.offsetY * stretchY - height / 2;
  const right = left + packedWidth;
  const top = bottom + packedHeight;
  // (tx, ty) is where the packed picture's upper left corner belongs. For 90 that is the upright
  // one's upper right: a 30 by 40 picture starts at (15, 20), and going right on the page leads
  // down to (15, -20).
  switch (region.turn) {
    case 90:
      return { a: 0, b: -packedHeight, c: -packedWidth, d: 0, tx: right, ty: top };
    case 180:
      return { a: -packedWidth, b: 0, c: 0, d: packedHeight, tx: right, ty: bottom };
    case 270:
      return { a: 0, b: packedHeight, c: packedWidth, d: 0, tx: left, ty: bottom };
    default:
      // `d` is negative because y runs down on the page and up on the bone.
      return { a: packedWidth, b: 0, c: 0, d: -packedHeight, tx: left, ty: top };
  }
}
