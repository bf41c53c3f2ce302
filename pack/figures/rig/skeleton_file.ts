// A figure as skeleton.json: lengths in model units, y up, angles in degrees counter-clockwise.

import { Ink } from "../../art/ink";
import type { Look } from "../kit/look";
import { type BoneTrack, type Clip, compileClip, controlsAt, type Drag } from "./clip";
import { type Bone, type Controls, type Figure, MODEL_UNITS, type Part } from "./figure";
import type { Page, Picture, Region } from "./picture_page";

/** `path` names the picture when it is not called like the attachment. */
export interface FileAttachment {
  path?: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface SkeletonFile {
  skeleton: { width: number; height: number };
  bones: FileBone[];
  slots: { name: string; bone: string; attachment?: string; color?: string }[];
  /**
   * Keyed by skin, then slot, then attachment; the writer below gives the attachment the name of
   * its slot.
   */
  skins: Record<string, Record<string, Record<string, FileAttachment>>>;
  animations: Record<string, FileAnimation>;
}

export interface FileBone {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
}

export interface FileAnimation {
  bones: Record<string, { rotate?: object[]; translate?: object[]; scale?: object[] }>;
  slots: Record<string, { color: { time: number; color: string }[] }>;
  events: { time: number; name: string; int?: number; string?: string }[];
}

/**
 * Adding 0 turns a minus zero, as -0.001 leaves after rounding, into a plain 0.
 */
const round = (value: number, digits = 2) => Number(value.toFixed(digits)) + 0;

/** Parts whose drawing is the same in two looks share the picture. */
export function picturesOf(figure: Figure): Picture[] {
  const pictures = new Map<string, Picture>();
  for (const [skin, look] of Object.entries(figure.looks)) {
    for (const part of figure.parts) {
      const name = pictureName(figure, part, skin);
      // The first part to claim a name supplies drawing and sharpness, so parts with the same
      // `picture` must draw alike.
      if (!name || pictures.has(name)) continue;
      pictures.set(name, { name, draw: drawerOf(part, look), sharpness: part.sharpness ?? 1 });
    }
  }
  return [...pictures.values()];
}

/**
 * Applies the part's scale just as `drawShot` does, so the packed picture and the posed figure
 * agree. A part without a drawing gives an empty string.
 */
function drawerOf(part: Part, look: Look): (ink: Ink) => string {
  const [sx, sy] = part.scale ?? [1, 1];
  return (ink) => ink.scaled(sx, sy, () => part.draw?.(ink, look) ?? "");
}

/**
 * In a skin "red" the slot "head" becomes "red/head" if its drawing differs from the default one,
 * otherwise it stays "head". `picturesOf` and the skins below must both take names from here, or
 * the regions are not found.
 */
function pictureName(figure: Figure, part: Part, skin: string): string | undefined {
  if (!part.draw) return undefined;
  const plain = part.picture ?? part.slot;
  const changes = skin !== "default" && !looksAlike(figure, part, skin);
  return changes ? `${skin}/${plain}` : plain;
}

/**
 * Compares the SVG text of both looks. Each drawing gets a new Ink, so nothing left by the first
 * can alter the text of the second. The part is drawn twice for every call.
 */
function looksAlike(figure: Figure, part: Part, skin: string): boolean {
  const drawn = (look: Look) => drawerOf(part, look)(new Ink());
  return drawn(figure.looks.default) === drawn(figure.looks[skin]!);
}

export function skeletonFile(
  figure: Figure,
  page: Page,
  rest: Controls,
  drags: readonly Drag[],
): SkeletonFile {
  const regions = new Map(page.regions.map((region) => [region.picture.name, region]));
  // Some parts show only in one skin.
  const hasPicture = (part: Part) =>
    Object.keys(figure.looks).some((skin) => regions.has(pictureName(figure, part, skin) ?? ""));
  // Slots that fade in at least one clip. All animations get this same list, so that each sets the
  // colour of these slots.
  const faded = figure.parts.filter((part) =>
    Object.values(figure.clips).some((clip) => clip.fades?.[part.slot]),
  );
  const { idle } = figure.clips;
  // The pose of "idle" at time 0. Without such a clip it stays empty, and `endingIn` then changes
  // nothing of substance.
  const standing = idle ? controlsAt(idle, rest, 0) : {};
  const animations = Object.entries(figure.clips).map(([name, clip]) => [
    name,
    animation(clip, compileClip(endingIn(standing, clip), figure, rest, drags), faded),
  ]);
  // The slot names its attachment after itself and leaves the picture to the skins. A hidden part
  // starts with alpha 00, which goes before its tint.
  return {
    skeleton: { width: figure.width * MODEL_UNITS, height: figure.height * MODEL_UNITS },
    bones: Object.entries(figure.bones).map(([name, bone]) => fileBone(name, bone)),
    slots: figure.parts.map((part) => ({
      name: part.slot,
      bone: part.bone,
      ...(hasPicture(part) ? { attachment: part.slot } : {}),
      ...(part.hidden ? { color: "ffffff00" } : part.tint ? { color: part.tint } : {}),
    })),
    skins: Object.fromEntries(
      Object.keys(figure.looks).map((skin) => [skin, skinAttachments(figure, skin, regions)]),
    ),
    animations: Object.fromEntries(animations),
  };
}

/** A clip that leads back to rest ends as "idle" begins, whose waves are not at rest then. */
function endingIn(standing: Controls, clip: Clip): Clip {
  const [time, pose, ease] = clip.keys.at(-1)!;
  // An empty last pose means rest. Looping clips and clips that end in a pose of their own keep
  // their keys.
  if (clip.loop || Object.keys(pose).length > 0) return clip;
  // Builds a copy, because the figure's own clips are also read by `drawShot`. The time and ease
  // of the last key stay as they were.
  return { ...clip, keys: [...clip.keys.slice(0, -1), [time, standing, ease]] };
}

function skinAttachments(figure: Figure, skin: string, regions: ReadonlyMap<string, Region>) {
  const slots: Record<string, Record<string, FileAttachment>> = {};
  for (const part of figure.parts) {
    const name = pictureName(figure, part, skin);
    const region = name === undefined ? undefined : regions.get(name);
    if (!region) continue;
    // The frame is given by its top left corner with y down, the attachment by its centre with y
    // up. A frame at -20, -50 of 40 by 30 has its centre at 0 and 35 up, before the change to
    // model units.
    const { x, y, width, height } = region.frame;
    slots[part.slot] = {
      [part.slot]: {
        ...(name === part.slot ? {} : { path: region.picture.name }),
        x: round((x + width / 2) * MODEL_UNITS),
        y: round(-(y + height / 2) * MODEL_UNITS),
        width: round(width * MODEL_UNITS),
        height: round(height * MODEL_UNITS),
      },
    };
  }
  return slots;
}

/**
 * Turning y over also turns the sense of rotation, so both change sign. Zero offsets and angles
 * are left out, but a scale is tested against undefined: missing means 1, so a 0 must be written.
 */
function fileBone(name: string, bone: Bone): FileBone {
  return {
    name,
    ...(bone.parent ? { parent: bone.parent } : {}),
    ...(bone.x ? { x: round(bone.x * MODEL_UNITS) } : {}),
    ...(bone.y ? { y: round(-bone.y * MODEL_UNITS) } : {}),
    ...(bone.angle ? { rotation: round(-bone.angle) } : {}),
    ...(bone.scaleX === undefined ? {} : { scaleX: bone.scaleX }),
    ...(bone.scaleY === undefined ? {} : { scaleY: bone.scaleY }),
  };
}

function animation(
  clip: Clip,
  tracks: Record<string, BoneTrack>,
  faded: readonly Part[],
): FileAnimation {
  const bones: FileAnimation["bones"] = {};
  for (const [name, { angle, move, scale }] of Object.entries(tracks)) {
    const track: FileAnimation["bones"][string] = {};
    // A bone gets only the tracks that have keys, and one without any is left out of the animation
    // altogether.
    if (angle.length) track.rotate = angle.map(([t, a]) => key(t, { angle: round(-a!, 1) }));
    if (move.length) {
      track.translate = move.map(([t, x, y]) =>
        key(t, { x: round(x! * MODEL_UNITS, 0), y: round(-y! * MODEL_UNITS, 0) }),
      );
    }
    if (scale.length) {
      // Scales do not go through `key`, which would drop a value of 0.
      track.scale = scale.map(([t, x, y]) => ({
        time: round(t),
        x: round(x!, 3),
        y: round(y!, 3),
      }));
    }
    if (Object.keys(track).length) bones[name] = track;
  }
  const slots = faded.map((part) => {
    // What another clip has faded must be set right by this one.
    const steps = clip.fades?.[part.slot] ?? [[0, part.hidden ? 0 : 1] as const];
    // For a slot this clip does not fade, the steps are a single one at time 0: alpha 00 for a
    // hidden part, ff for any other.
    return [
      part.slot,
      { color: steps.map(([time, opacity]) => ({ time, color: fadedColour(part, opacity) })) },
    ];
  });
  return {
    bones,
    slots: Object.fromEntries(slots),
    events: (clip.events ?? []).map((event) => ({ ...event })),
  };
}

/** Readers take what is missing as 0. */
function key(time: number, values: Record<string, number>): object {
  // Rounding comes before the test for 0, so a time of 0.004 is left out as well. Time 0 with an
  // angle of -12.5 leaves just the angle.
  const all = Object.entries({ time: round(time), ...values });
  return Object.fromEntries(all.filter(([, value]) => value !== 0));
}

function fadedColour(part: Part, opacity: number): string {
  // Opacity must lie within 0 and 1 to fit two hex digits: 0.5 gives 128, "80", and 0.02 gives 5,
  // padded to "05". These digits take the place of any alpha in the tint.
  const alpha = Math.round(opacity * 255);
  return (part.tint ?? "ffffffff").slice(0, 6) + alpha.toString(16).padStart(2, "0");
}
