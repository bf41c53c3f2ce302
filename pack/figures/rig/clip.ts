// Animations as a few poses in time, and their compilation into key frames for each bone.

import { brake, soften } from "../../art/ease";
import type { Bone, BonePose, Controls, Solver } from "./figure";

/** How the way to a pose begins and ends. */
export type Ease = "smooth" | "linear" | "accelerate" | "brake" | "overshoot";

/** Pose reached at a time in seconds; controls that are not named stand at rest. */
export type Key = readonly [time: number, pose: Controls, ease?: Ease];

export interface ClipEvent {
  time: number;
  name: string;
  int?: number;
  string?: string;
}

export interface Clip {
  /** Seconds. */
  duration: number;
  keys: readonly Key[];
  events?: readonly ClipEvent[];
  /** Waves on top of the poses: breathing, swaying, wing beats. */
  waves?: readonly Wave[];
  /** Opacity of slots over time, 0 to 1. */
  fades?: Record<string, readonly (readonly [time: number, opacity: number])[]>;
  /** The last pose leads into the first. */
  loop?: boolean;
}

export interface Wave {
  control: string;
  size: number;
  /** Whole number of beats in a loop, so that it closes. */
  beats: number;
  /** Share of a beat by which it comes later. */
  delay?: number;
}

/** Controls that hang behind: they follow the movement of another a little later. */
export interface Drag {
  control: string;
  follows: string;
  /** Degrees for each unit by which the other has moved away. */
  strength: number;
  delay: number;
}

const EASES: Record<Ease, (t: number) => number> = {
  smooth: soften,
  linear: (t) => t,
  accelerate: (t) => t * t * t,
  brake,
  overshoot: (t) => 1 + 2.7 * (t - 1) ** 3 + 1.7 * (t - 1) ** 2,
};

export function controlsAt(clip: Clip, rest: Controls, time: number): Controls {
  const after = clip.keys.findIndex((key) => key[0] > time);
  const next = after < 0 ? clip.keys[clip.keys.length - 1]! : clip.keys[after]!;
  const before = after > 0 ? clip.keys[after - 1]! : after < 0 ? next : clip.keys[0]!;
  const span = next[0] - before[0];
  const t = span > 0 ? EASES[next[2] ?? "smooth"]((time - before[0]) / span) : 1;
  const controls: Controls = { ...rest };
  for (const name of new Set([...Object.keys(before[1]), ...Object.keys(next[1])])) {
    const from = before[1][name] ?? rest[name] ?? 0;
    controls[name] = from + ((next[1][name] ?? rest[name] ?? 0) - from) * t;
  }
  for (const { control, size, beats, delay = 0 } of clip.waves ?? []) {
    const turn = (time / clip.duration) * beats - delay;
    controls[control] = (controls[control] ?? 0) + size * Math.sin(turn * 2 * Math.PI);
  }
  return controls;
}

/** Values of one bone over time, relative to rest as the files want them. */
export interface BoneTrack {
  angle: Sample[];
  move: Sample[];
  scale: Sample[];
}

type Sample = readonly [time: number, ...values: number[]];

/** Fine enough that no bone turns half round between two samples. */
const SAMPLES_PER_SECOND = 50;
/** Largest error that dropping a key may cause: degrees, art units, scale. */
const TOLERANCE = { angle: 1.2, move: 0.7, scale: 0.012 } as const;

/** Poses the figure frame by frame and keeps the keys between which bones move in straight lines. */
export function compileClip(
  clip: Clip,
  figure: { bones: Record<string, Bone>; solve: Solver },
  rest: Controls,
  drags: readonly Drag[] = [],
): Record<string, BoneTrack> {
  const tracks: Record<string, BoneTrack> = {};
  for (const time of sampleTimes(clip)) {
    const pose = figure.solve(withDrags(clip, rest, drags, time));
    for (const [name, bone] of Object.entries(figure.bones)) {
      tracks[name] ??= { angle: [], move: [], scale: [] };
      addSamples(tracks[name], time, bone, pose[name] ?? {});
    }
  }
  for (const track of Object.values(tracks)) {
    track.angle = reduce(untwist(track.angle), TOLERANCE.angle, 0);
    track.move = reduce(track.move, TOLERANCE.move, 0);
    track.scale = reduce(track.scale, TOLERANCE.scale, 1);
  }
  return tracks;
}

/** Even steps, and each moment at which a pose is reached. */
function sampleTimes({ duration, keys }: Clip): number[] {
  const count = Math.round(duration * SAMPLES_PER_SECOND);
  const steps = Array.from({ length: count + 1 }, (_, i) =>
    Number(((i / count) * duration).toFixed(3)),
  );
  return [...new Set([...steps, ...keys.map(([time]) => time)])].sort((a, b) => a - b);
}

function withDrags(clip: Clip, rest: Controls, drags: readonly Drag[], time: number): Controls {
  const controls = controlsAt(clip, rest, time);
  for (const { control, follows, strength, delay } of drags) {
    const past = clip.loop
      ? (time - delay + clip.duration) % clip.duration
      : Math.max(0, time - delay);
    const moved = (controls[follows] ?? 0) - (controlsAt(clip, rest, past)[follows] ?? 0);
    // They have caught up when the clip ends: another begins with them at rest.
    const left = clip.loop ? 1 : Math.min(1, (clip.duration - time) / delay);
    controls[control] = (controls[control] ?? 0) + moved * strength * left;
  }
  return controls;
}

function addSamples(track: BoneTrack, time: number, bone: Bone, pose: BonePose): void {
  track.angle.push([time, (pose.angle ?? bone.angle ?? 0) - (bone.angle ?? 0)]);
  track.move.push([time, (pose.x ?? bone.x) - bone.x, (pose.y ?? bone.y) - bone.y]);
  const scaleX = (pose.scaleX ?? bone.scaleX ?? 1) / (bone.scaleX || 1);
  track.scale.push([time, scaleX, (pose.scaleY ?? bone.scaleY ?? 1) / (bone.scaleY || 1)]);
}

/** Solvers answer angles of any turn; a bone must not spin the long way round between two frames. */
function untwist(samples: Sample[]): Sample[] {
  let before = 0;
  return samples.map(([time, angle]) => {
    const turn = (((angle! - before + 540) % 360) + 360) % 360;
    before += turn - 180;
    return [time, before];
  });
}

/** Keeps the samples that straight lines between others cannot replace; none when nothing moves. */
function reduce(samples: Sample[], tolerance: number, still: number): Sample[] {
  if (
    samples.every((sample) => sample.slice(1).every((v) => Math.abs(v - still) < tolerance / 2))
  ) {
    return [];
  }
  const keep = new Set([0, samples.length - 1]);
  const split = (from: number, to: number) => {
    let [worst, place] = [tolerance, -1];
    for (let i = from + 1; i < to; i++) {
      const error = distance(samples, from, to, i);
      if (error > worst) [worst, place] = [error, i];
    }
    if (place < 0) return;
    keep.add(place);
    split(from, place);
    split(place, to);
  };
  split(0, samples.length - 1);
  return samples.filter((_, i) => keep.has(i));
}

function distance(samples: Sample[], from: number, to: number, at: number): number {
  const [a, b, c] = [samples[from]!, samples[to]!, samples[at]!];
  const t = (c[0] - a[0]) / (b[0] - a[0]);
  let error = 0;
  for (let i = 1; i < c.length; i++) {
    error = Math.max(error, Math.abs(a[i]! + (b[i]! - a[i]!) * t - c[i]!));
  }
  return error;
}
