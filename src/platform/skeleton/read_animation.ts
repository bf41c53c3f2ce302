// One animation of a model's JSON: keys of bones, slots, drawing order and events.

import type { Bezier, Channel } from "./channel";
import { readColor } from "./read_color";
import type { EventJson } from "./read_skeleton";
import type {
  BoneData,
  BoneField,
  SkeletonAnimation,
  SkeletonEvent,
  SlotData,
  SlotTimeline,
} from "./skeleton_data";

interface KeyJson {
  time?: number;
  /** "stepped", or control points in the way of the tool's version. */
  curve?: string | number | number[];
  c2?: number;
  c3?: number;
  c4?: number;
  angle?: number;
  value?: number;
  x?: number;
  y?: number;
  name?: string | null;
  color?: string;
  light?: string;
}

type Timelines = Record<string, KeyJson[]>;

interface EventKeyJson extends EventJson {
  time?: number;
  name: string;
}

interface DrawOrderJson {
  time?: number;
  offsets?: { slot: string; offset: number }[];
}

export interface AnimationJson {
  bones?: Record<string, Timelines>;
  slots?: Record<string, Timelines>;
  events?: EventKeyJson[];
  drawOrder?: DrawOrderJson[];
  draworder?: DrawOrderJson[];
}

interface AnimationContext {
  bones: readonly BoneData[];
  slots: readonly SlotData[];
  /** What events hold when their key says nothing else. */
  events: Record<string, EventJson>;
  scale: number;
  formatVersion: number | undefined;
}

/**
 * Turns the names of bones and slots into indexes, so `context` must hold the finished lists of
 * the same model. Timelines for names that are not in them are dropped.
 */
export function readAnimation(
  name: string,
  json: AnimationJson,
  context: AnimationContext,
): SkeletonAnimation {
  const bones = readBoneChannels(json.bones ?? {}, context);
  const slots = readSlotTimelines(json.slots ?? {}, context);
  const drawOrder = readDrawOrder(json.drawOrder ?? json.draworder ?? [], context.slots);
  // Sorted because AnimationTracks tells events in list order and the first-time lookup below
  // takes the first match. The sort is stable, so events of one time stay in the file's order.
  const events = (json.events ?? [])
    .map((key) => ({ time: key.time ?? 0, event: readEvent(key, context.events) }))
    .sort((one, other) => one.time - other.time);
  // The duration is the time of the latest key of any kind: with a bone's last key at 1 and an
  // event at 1.5 it is 1.5. The last key of a timeline is taken for its latest, so keys must come
  // in order of time. Empty timelines count as 0.
  const ends = [
    ...bones.map(({ channel }) => channel.times.at(-1) ?? 0),
    ...slots.map((slot) => slot.attachmentTimes.at(-1) ?? 0),
    ...slots.flatMap((slot) => slot.color.map((channel) => channel?.times.at(-1) ?? 0)),
    ...drawOrder.map((key) => key.time),
    ...events.map((key) => key.time),
  ];
  return {
    name,
    duration: ends.reduce((latest, end) => Math.max(latest, end), 0),
    bones,
    slots,
    drawOrder,
    events,
    getFirstEventTime: (eventName) => events.find(({ event }) => event.name === eventName)?.time,
  };
}

/**
 * The key's own values come first, then the model's defaults for that name. `??` lets a key's own
 * 0 win over a default of 3.
 */
function readEvent(key: EventKeyJson, defaults: Record<string, EventJson>): SkeletonEvent {
  const usual = defaults[key.name];
  return {
    name: key.name,
    intValue: key.int ?? usual?.int ?? 0,
    stringValue: key.string ?? usual?.string ?? "",
  };
}

/** Which fields of a bone a timeline moves, with the member of its keys that holds each. */
const BONE_TIMELINES: Readonly<
  Record<string, readonly (readonly [BoneField, "x" | "y" | "value"])[]>
> = {
  rotate: [["rotation", "value"]],
  translate: [
    ["x", "x"],
    ["y", "y"],
  ],
  translatex: [["x", "value"]],
  translatey: [["y", "value"]],
  scale: [
    ["scaleX", "x"],
    ["scaleY", "y"],
  ],
  scalex: [["scaleX", "value"]],
  scaley: [["scaleY", "value"]],
  shear: [
    ["shearX", "x"],
    ["shearY", "y"],
  ],
  shearx: [["shearX", "value"]],
  sheary: [["shearY", "value"]],
};

/**
 * Makes one channel for each field that a timeline moves, so a translate timeline becomes two
 * channels with the same times. Unknown bones and kinds of timeline are passed over.
 */
function readBoneChannels(
  json: Record<string, Timelines>,
  { bones, scale, formatVersion }: AnimationContext,
): SkeletonAnimation["bones"] {
  const channels: SkeletonAnimation["bones"] = [];
  for (const [boneName, timelines] of Object.entries(json)) {
    const bone = bones.findIndex((candidate) => candidate.name === boneName);
    if (bone < 0) continue;
    for (const [kind, keys] of Object.entries(timelines)) {
      (BONE_TIMELINES[kind] ?? []).forEach(([field, member], component) => {
        // Only distances grow with the model's scale; angles, factors and shears stay as they are.
        const unit = field === "x" || field === "y" ? scale : 1;
        const missing = field === "scaleX" || field === "scaleY" ? 1 : 0;
        const values = keys.map((key) => (key[member] ?? key.angle ?? missing) * unit);
        // Older exports give angles within one turn and mean the shorter way between them.
        const isWrapped = field === "rotation" && formatVersion !== undefined && formatVersion < 4;
        // Must come before readChannel, which works out the curves' values from the way between
        // neighbouring keys.
        if (isWrapped) unwrapAngles(values);
        const channel = readChannel(keys, values, component, formatVersion, unit);
        channels.push({ bone, field, channel });
      });
    }
  }
  return channels;
}

/**
 * Changes the list in place, each angle against the one before it, which is already corrected.
 * From 350 to 10 the way is -340, which rounds to -1 turn, so 10 becomes 370. Afterwards no step
 * is longer than half a turn.
 */
function unwrapAngles(values: number[]): void {
  for (let i = 1; i < values.length; i++) {
    const way = values[i]! - values[i - 1]!;
    values[i] = values[i]! - Math.round(way / 360) * 360;
  }
}

/**
 * `component` is the place of this value among those that the timeline's keys hold, by which
 * readCurve finds its control points. `values` must already be multiplied by `unit`.
 */
function readChannel(
  keys: readonly KeyJson[],
  values: number[],
  component: number,
  formatVersion: number | undefined,
  unit = 1,
): Channel {
  const times = keys.map((key) => key.time ?? 0);
  const curves = keys.map((key, i) => {
    if (i + 1 === keys.length) return undefined;
    const span = { from: times[i]!, to: times[i + 1]!, first: values[i]!, last: values[i + 1]! };
    return readCurve(key, span, component, formatVersion, unit);
  });
  return { times, values, curves };
}

interface Span {
  from: number;
  to: number;
  first: number;
  last: number;
}

function readCurve(
  key: KeyJson,
  span: Span,
  component: number,
  formatVersion: number | undefined,
  unit: number,
): Bezier | "stepped" | undefined {
  const { curve } = key;
  if (curve === undefined || curve === "linear") return undefined;
  if (typeof curve === "string") return curve === "stepped" ? "stepped" : undefined;
  if (Array.isArray(curve) && (formatVersion ?? 0) >= 4) {
    // Times and values as they are, four numbers for each component.
    const points = curve.slice(component * 4, component * 4 + 4);
    if (points.length < 4) return undefined;
    // Two keys at one time would otherwise divide by zero.
    const length = span.to - span.from || 1;
    // Between keys at 0 and 2 seconds, [1, 0, 1, 100] gives time shares of 0.5 and values of 0 and
    // 100. The values need `unit` because the keys' own are already multiplied by it.
    return {
      time1: (points[0]! - span.from) / length,
      value1: points[1]! * unit,
      time2: (points[2]! - span.from) / length,
      value2: points[3]! * unit,
    };
  }
  // Shares of the way from one key to the next, the same for all components.
  const [time1 = 0, share1 = 0, time2 = 1, share2 = 1] = Array.isArray(curve)
    ? curve
    : [curve, key.c2, key.c3, key.c4];
  // `first` and `last` carry the unit already, so the shares are not multiplied by it: from 20 to
  // 60, a share of 0.25 gives 30.
  const way = span.last - span.first;
  return { time1, value1: span.first + share1 * way, time2, value2: span.first + share2 * way };
}

function readSlotTimelines(
  json: Record<string, Timelines>,
  { slots, formatVersion }: AnimationContext,
): SlotTimeline[] {
  const read: SlotTimeline[] = [];
  for (const [slotName, timelines] of Object.entries(json)) {
    const slot = slots.findIndex((candidate) => candidate.name === slotName);
    if (slot < 0) continue;
    const attachments = timelines.attachment ?? [];
    const color: (Channel | undefined)[] = [undefined, undefined, undefined, undefined];
    // A later call replaces just the channels it names, so an rgb timeline leaves alpha to the
    // others.
    const setColor = (keys: KeyJson[] | undefined, channels: readonly number[]) => {
      if (!keys) return;
      const colors = keys.map((key) => readColor(key.color ?? key.light));
      channels.forEach((channel) => {
        const values = colors.map((value) => value[channel]!);
        color[channel] = readChannel(keys, values, channel, formatVersion);
      });
    };
    setColor(
      timelines.color ?? timelines.rgba ?? timelines.twoColor ?? timelines.rgba2,
      [0, 1, 2, 3],
    );
    setColor(timelines.rgb ?? timelines.rgb2, [0, 1, 2]);
    // Keys of this timeline hold one number, so its curve is read as component 0 although alpha is
    // channel 3.
    if (timelines.alpha) {
      const values = timelines.alpha.map((key) => key.value ?? 1);
      color[3] = readChannel(timelines.alpha, values, 0, formatVersion);
    }
    read.push({
      slot,
      attachmentTimes: attachments.map((key) => key.time ?? 0),
      attachments: attachments.map((key) => key.name ?? undefined),
      color,
    });
  }
  return read;
}

/** Each key names the slots that leave their usual place and by how much; the others close ranks. */
function readDrawOrder(keys: readonly DrawOrderJson[], slots: readonly SlotData[]) {
  return keys.map(({ time = 0, offsets = [] }) => {
    // With slots a, b, c and a moved by 2, place 2 gets index 0 and the others fill up as 1, 2,
    // which gives [1, 2, 0].
    const order: (number | undefined)[] = slots.map(() => undefined);
    const moved = new Set<number>();
    for (const { slot, offset } of offsets) {
      const from = slots.findIndex((candidate) => candidate.name === slot);
      if (from < 0) continue;
      moved.add(from);
      order[from + offset] = from;
    }
    const others = slots.map((_, index) => index).filter((index) => !moved.has(index));
    return { time, slots: order.map((index) => index ?? others.shift()!) };
  });
}
