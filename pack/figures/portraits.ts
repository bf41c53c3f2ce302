// Pictures of figures beside the models: speakers of dialogues, hero tiles, faces on enemy cards.

import { darker, type Hex, lighter, mix, toLch } from "../art/colour";
import { stopTags } from "../art/gradient";
import { type Frame, INK, Ink } from "../art/ink";
import type { PackFile } from "../pack_file";
import { pngOf, svgToPng } from "../png";
import { ENEMY_NAMES, enemyFigure } from "./enemies/enemies";
import { guideFigure } from "./guide";
import { DOUBLES, HERO_NAMES, type HeroName, heroFigure } from "./heroes";
import type { PosedFigure } from "./humanoid_figure";
import { boneMatrices, type Shot } from "./rig/poser";
import { asImage, shotBox, takeSnapshot } from "./snapshot";
import { communicatorFigure, deityFigure } from "./speakers";

interface Sitter {
  figure(): PosedFigure;
  skin?: string;
}

const hero = (name: HeroName, skin?: string): Sitter => ({ figure: () => heroFigure(name), skin });
const enemy = (name: string, skin?: string): Sitter => ({ figure: () => enemyFigure(name), skin });

const DARK_SITTERS: Record<string, Sitter> = Object.fromEntries(
  DOUBLES.map((name) => [`dark_${name}`, hero(name, "dark")]),
);

const SPEAKERS: Record<string, Sitter> = {
  ...Object.fromEntries(HERO_NAMES.map((name) => [`${name}_base`, hero(name)])),
  ...DARK_SITTERS,
  ...Object.fromEntries(
    [
      "df_soldier",
      "df_vakrin",
      "df_grausel",
      "daemon_bossFibbet",
      "daemon_medium",
      "daemon_small",
      "cx_deepOne",
      "plagSolider_medium",
      "plagSolider_elite",
      "plagSolider_general",
      "chosen",
    ].map((name) => [name, enemy(name)]),
  ),
  plagueSoldier_small: enemy("plagSolider_small"),
  plagSolider_generalInfected: enemy("plagSolider_general", "infected"),
  god_light: { figure: deityFigure },
  comunicator: { figure: communicatorFigure },
};

/**
 * All speakers are drawn to one scale, as large as dialogues show them. The balloon covers the lower
 * quarter, so a grown hero's head fills the upper half.
 */
const SPEAKER_SCALE = 1.8;
/** Flat colours need few of them; the speakers are the heaviest pictures before the login. */
const SPEAKER_COLOURS = 64;
const SPEAKER_FRAME: Frame = { x: -120, y: -360, width: 250, height: 342 };

function speaker({ figure: make, skin }: Sitter): Uint8Array {
  const figure = make();
  const shot: Shot = { skin };
  const box = shotBox(figure, shot);
  // Screens show the left edge flush with their own, so only the other sides must hold everything.
  const top = Math.min(SPEAKER_FRAME.y, box.y - 3);
  const right = Math.max(
    SPEAKER_FRAME.x + SPEAKER_FRAME.width,
    Math.min(box.x + box.width + 3, 240),
  );
  const bottom = SPEAKER_FRAME.y + SPEAKER_FRAME.height;
  const frame = {
    x: SPEAKER_FRAME.x,
    y: top,
    width: right - SPEAKER_FRAME.x,
    height: bottom - top,
  };
  return pngOf(takeSnapshot(figure, shot, frame, SPEAKER_SCALE), SPEAKER_COLOURS);
}

/** The whole little figure: he hovers at the upper edge of the screen. */
function guidePicture(shot: Shot): Uint8Array {
  const figure = guideFigure();
  const box = shotBox(figure, shot);
  const frame = { x: box.x - 3, y: box.y - 3, width: box.width + 6, height: box.height + 6 };
  return pngOf(takeSnapshot(figure, shot, frame, 584 / frame.height));
}

function sadGuide(): Uint8Array {
  const pose = { armFar: -16, foreFar: -6, torso: 10, head: 14 };
  const frame = { x: -110, y: -142, width: 264, height: 274 };
  return pngOf(takeSnapshot(guideFigure({ sad: true }), { pose }, frame, 300 / 264));
}

interface Tile {
  width: number;
  height: number;
  /** Where the eyes lie, as shares of the tile. */
  eyes: readonly [number, number];
  /** Pixels for each art unit. */
  scale: number;
  border?: boolean;
  /** Pixels of the file for each of the tile's: more than one for pictures that are also shown large. */
  density?: number;
}

/** Lightness below which a figure would be lost before its own colour. */
const DARK = 0.4;

/** A face before a glow in its own colours. */
function tilePicture({ figure: make, skin }: Sitter, tile: Tile): Uint8Array {
  const figure = make();
  const { width, height, eyes, scale, density = 1 } = tile;
  const shot: Shot = { skin, without: ["offHand", "off_hand", "trail"] };
  const head = boneMatrices(figure.bones, figure.solve(figure.rest)).ch_attach_head!;
  const frame = {
    x: head[4] - (width * eyes[0]) / scale,
    y: head[5] - (height * eyes[1]) / scale,
    width: width / scale,
    height: height / scale,
  };
  const look = figure.looks[skin ?? "default"] ?? figure.looks.default;
  // Twice as many pixels as the tile has, at least: with fewer the edges are jagged.
  const pixels = takeSnapshot(figure, shot, frame, scale * Math.max(2, density));
  const face = asImage(pixels, 0, 0, width, height);
  const light = toLch(look.main)[0] < DARK ? 0.5 : 0.15;
  return svgToPng(tileDrawing(tile, mix(look.main, look.glow, light), face), { scale: density });
}

function tileDrawing({ width, height, border }: Tile, colour: Hex, face: string): string {
  const ink = new Ink();
  const rounded = (inset: number, radius: number) =>
    `x="${inset}" y="${inset}" width="${width - 2 * inset}" height="${height - 2 * inset}" rx="${radius}"`;
  const light = ink.define(
    "light",
    (id) =>
      `<radialGradient id="${id}" cx=".55" cy=".4" r=".8">${stopTags([lighter(colour, 0.35), colour, darker(colour, 0.6)])}</radialGradient>`,
  );
  const gold = ink.define(
    "gold",
    (id) =>
      `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stopTags(["#ffe9a0", ["#e7a02e", 0.35], "#a85a1c"])}</linearGradient>`,
  );
  const inner = border ? 5 : 2;
  const window = ink.define(
    "window",
    (id) => `<clipPath id="${id}"><rect ${rounded(inner, 10)}/></clipPath>`,
  );
  const rays = [0.1, 0.32, 0.54, 0.76]
    .map(
      (at) =>
        `M${width * at} ${height} L${width * (at + 0.1)} ${height} L${width * (at + 0.42)} 0 L${width * (at + 0.28)} 0Z`,
    )
    .join("");
  return ink.document(
    { x: 0, y: 0, width, height },
    `<rect ${rounded(0, 14)} fill="${INK}"/>${border ? `<rect ${rounded(2, 12)} fill="url(#${gold})"/><rect ${rounded(4, 11)} fill="${INK}"/>` : ""}<g clip-path="url(#${window})"><rect width="${width}" height="${height}" fill="url(#${light})"/><path d="${rays}" fill="#ffffff" opacity=".08"/>${face}</g>`,
  );
}

const HERO_TILE: Tile = { width: 187, height: 92, eyes: [0.56, 0.52], scale: 0.72 };
const ENEMY_TILE: Tile = { width: 93, height: 93, eyes: [0.5, 0.5], scale: 0.68, density: 2 };

/** Heroes' pictures lie with their act; some are called after another name of the hero. */
const HERO_ACTS: readonly (readonly HeroName[])[] = [
  ["korvald"],
  ["ombrin", "tessk", "zerethan"],
  ["brannoc", "nimra", "orveil", "lurran"],
  ["cindra", "ferrin", "marit", "wenna"],
  ["solvane", "rilk", "quor", "pibbo"],
  ["tamsel", "dorren", "galdemar", "elwin"],
  ["hallek", "kestor", "veltran", "vorrel"],
];
const AVATAR_NAMES: Partial<Record<HeroName, string>> = {
  tessk: "tesskh",
  ferrin: "orrick",
  veltran: "veltrani",
};

/** Enemies that are hard to know by their head alone show more of themselves. */
const WIDER: Record<string, number> = {
  cx_foremother: 0.2,
  cx_tentacle_l: 0.12,
  cx_tentacle_r: 0.12,
  df_turret: 0.4,
  df_ufodrone: 0.34,
  alien_robotTurret: 0.4,
  alien_robotSpider: 0.42,
  poloz_scorp_light: 0.36,
  poloz_oskelt_head: 0.4,
  cx_crab: 0.36,
  animal_dog: 0.5,
  poloz_rat: 0.5,
  cx_worm: 0.52,
  df_grausel: 0.54,
  cx_giant: 0.5,
  minion_small: 0.56,
  minion_medium: 0.54,
};

/** Beaks and snouts need room before the eyes. */
const LONG_FACES = /^(plagSolider|poloz_(borg|scorp_medium|flyer))/;

function enemyTile(name: string): Tile {
  if (LONG_FACES.test(name)) return { ...ENEMY_TILE, eyes: [0.36, 0.5], scale: 0.54 };
  if (name === "alien_robotEnergyCell") return { ...ENEMY_TILE, eyes: [0.5, 0.24], scale: 0.36 };
  return { ...ENEMY_TILE, scale: WIDER[name] ?? ENEMY_TILE.scale };
}

const CARD_FACES: Record<string, Sitter> = {
  ...Object.fromEntries(ENEMY_NAMES.map((name) => [name, enemy(name)])),
  lurran: hero("lurran"),
  galdemar: hero("galdemar"),
  marit: hero("marit"),
  ...DARK_SITTERS,
};

const picture = (bundle: string, path: string, make: PackFile["make"]): PackFile => ({
  bundle,
  path: `${path}.png`,
  key: "",
  make,
});

export const portraits: PackFile[] = [
  ...Object.entries(SPEAKERS).map(([name, sitter]) =>
    picture("textures", `ui/dialogs/speakers_icons/${name}`, () => speaker(sitter)),
  ),
  picture("textures", "ui/dialogs/speakers_icons/fibbet_base", () => guidePicture({})),
  picture("textures", "ui/dialogs/speakers_icons/fibbet_affected", () =>
    guidePicture({ skin: "affected" }),
  ),
  picture("textures", "ui/sad_fibbet", sadGuide),
  ...HERO_ACTS.flatMap((names, act) =>
    names.flatMap((name) => {
      const path = `avatar_for_collection_${AVATAR_NAMES[name] ?? name}`;
      return [
        picture(`arcs_arc0${act}_ui`, path, () => tilePicture(hero(name), HERO_TILE)),
        picture(`arcs_arc0${act}_ui`, `${path}_border`, () =>
          tilePicture(hero(name), { ...HERO_TILE, border: true }),
        ),
      ];
    }),
  ),
  ...Object.entries(CARD_FACES).map(([name, sitter]) =>
    picture("arcs_arc00_map", name, () => tilePicture(sitter, enemyTile(name))),
  ),
];
