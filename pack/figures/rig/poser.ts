// Draws a figure in any moment of its clips without the game: for portraits, pictures and contact sheets.

import type { Ink } from "../../art/ink";
import type { PosedFigure } from "../humanoid_figure";
import { type Clip, controlsAt } from "./clip";
import type { Bone, BonePose, Controls, Part } from "./figure";

/** a, b, c, d, e, f as in SVG. */
export type Matrix = readonly [number, number, number, number, number, number];

export interface Shot {
  clip?: string;
  time?: number;
  skin?: string;
  /** Controls that differ from the clip's pose. */
  pose?: Controls;
  /** Held in the near hand by figures that wait for a weapon. */
  weapon?: PosedFigure;
  /** Slots that are not drawn. */
  without?: readonly string[];
}

/**
 * Walks the bones in the order of the record and builds each one on its parent's finished matrix,
 * so a parent must be listed before its children; otherwise `world[bone.parent]` is still
 * undefined and `multiply` throws.
 */
export function boneMatrices(
  bones: Record<string, Bone>,
  pose: Record<string, BonePose>,
): Record<string, Matrix> {
  const world: Record<string, Matrix> = {};
  for (const [name, rest] of Object.entries(bones)) {
    // A pose replaces the rest values field by field and adds nothing to them; bones without a
    // pose keep their rest.
    const bone = { ...rest, ...pose[name] };
    const radians = ((bone.angle ?? 0) * Math.PI) / 180;
    const [sin, cos, sx, sy] = [
      Math.sin(radians),
      Math.cos(radians),
      bone.scaleX ?? 1,
      bone.scaleY ?? 1,
    ];
    // Scales first, then turns, then moves. With y down a positive angle turns clockwise: at 90
    // degrees and scale 1 the point 10, 0 lands at 0, 10 from the bone's origin.
    const own: Matrix = [cos * sx, sin * sx, -sin * sy, cos * sy, bone.x, bone.y];
    world[name] = bone.parent ? multiply(world[bone.parent]!, own) : own;
  }
  return world;
}

/**
 * The result applies `b` first and `a` after it. A parent at 5, 0 with scale 2 puts a child's
 * origin of 10, 0 at 2 * 10 + 5 = 25.
 */
function multiply(a: Matrix, b: Matrix): Matrix {
  return [
    a[0] * b[0] + a[2] * b[1],
    a[1] * b[0] + a[3] * b[1],
    a[0] * b[2] + a[2] * b[3],
    a[1] * b[2] + a[3] * b[3],
    a[0] * b[4] + a[2] * b[5] + a[4],
    a[1] * b[4] + a[3] * b[5] + a[5],
  ];
}

/** The figure as SVG, its ground point at 0, 0. Several shots may share one Ink and one document. */
export function drawShot(ink: Ink, figure: PosedFigure, shot: Shot = {}): string {
  const clip = shot.clip === undefined ? undefined : figure.clips[shot.clip];
  if (shot.clip !== undefined && !clip) throw new Error(`No clip "${shot.clip}"`);
  const controls = clip ? controlsAt(clip, figure.rest, shot.time ?? 0) : figure.rest;
  // The shot's own controls are spread last, so they win over the clip, and the solver sees the
  // mixture.
  const world = boneMatrices(figure.bones, figure.solve({ ...controls, ...shot.pose }));
  const look = figure.looks[shot.skin ?? "default"] ?? figure.looks.default;
  return figure.parts
    .map((part): Part => {
      // The weapon is put in before the filter on `draw`, so a slot without a drawing of its own
      // passes once something is held. The weapon is drawn with an empty shot: at rest, in its
      // default look, its origin on the bone of the slot.
      const held = part.slot === "ch_weapon_slot_main" ? shot.weapon : undefined;
      return held ? { ...part, draw: (same) => drawShot(same, held) } : part;
    })
    .filter((part) => part.draw && !shot.without?.includes(part.slot))
    .filter((part) => opacityOf(part, clip, shot.time ?? 0) > 0)
    .map((part) => {
      const [sx, sy] = part.scale ?? [1, 1];
      const drawing = ink.scaled(sx, sy, () => part.draw!(ink, look));
      const matrix = world[part.bone]!.map((value) => value.toFixed(4)).join(" ");
      const opacity = opacityOf(part, clip, shot.time ?? 0);
      const dim = part.tint ? ` filter="url(#${dimmed(ink, part.tint)})"` : "";
      return (
        drawing &&
        `<g transform="matrix(${matrix})"${dim}${opacity < 1 ? ` opacity="${opacity}"` : ""}>${drawing}</g>`
      );
    })
    .join("");
}

function dimmed(ink: Ink, tint: string): string {
  const [r, g, b] = [0, 2, 4].map((i) =>
    (Number.parseInt(tint.slice(i, i + 2), 16) / 255).toFixed(3),
  );
  return ink.define(
    `tint ${tint}`,
    (id) =>
      `<filter id="${id}" x="-5%" y="-5%" width="110%" height="110%" color-interpolation-filters="sRGB"><feColorMatrix values="${r} 0 0 0 0 0 ${g} 0 0 0 0 0 ${b} 0 0 0 0 0 1 0"/></filter>`,
  );
}

function opacityOf(part: Part, clip: Clip | undefined, time: number): number {
  const steps = clip?.fades?.[part.slot];
  if (!steps) return part.hidden ? 0 : 1;
  // A step at exactly `time` counts as passed, so of two steps at one time the later holds.
  const next = steps.findIndex((step) => step[0] > time);
  if (next < 0) return steps[steps.length - 1]![1];
  // Between steps the opacity runs straight: from [0, 1] to [0.5, 0] it is 1 - 0.25 / 0.5 = 0.5 at
  // 0.25. Before the first step both ends are that step, and `|| 1` keeps 0 / 0 from giving NaN.
  const [from, to] = [steps[Math.max(0, next - 1)]!, steps[next]!];
  return from[1] + ((to[1] - from[1]) * (time - from[0])) / (to[0] - from[0] || 1);
}
