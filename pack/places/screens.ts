// Backgrounds of the screens.
import type { PackFile } from "../pack_file";
import { hall } from "./hall";
import { type Place, pictureOf, type View } from "./place";

/**
 * Adds the file ending and the bundle name. Without a view, pictureOf falls back to the whole
 * painting at quality 70.
 */
const ui = (path: string, place: Place, view?: View) =>
  pictureOf("textures_ui", `${path}.jpg`, place, view);

export const leftLight: Place = (painting) =>
  hall(painting, {
    wall: "#4a4596",
    light: "#ffc78a",
    banner: "#c8324a",
    lampX: 0.22,
    day: 0.9,
  });

export const dark: Place = (painting) =>
  hall(painting, { wall: "#2e2a6b", light: "#7f8fff", banner: "#4a2a8c", day: 0.35, sparks: 26 });

export const welcome: Place = (painting) =>
  hall(painting, { wall: "#4a4596", light: "#ffb98a", banner: "#c8324a", day: 0.9 });

/**
 * The right-lit picture is leftLight mirrored: a lamp at 0.22 of the width ends up at 0.78, so a
 * change to leftLight alters both.
 */
export const screens: readonly PackFile[] = [
  ui("bg_welcome", welcome),
  ui("bg_dark", dark),
  ui("bg_left_light", leftLight),
  ui("bg_right_light", leftLight, { isMirrored: true }),
];
