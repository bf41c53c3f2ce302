// Who and what the pictures of the eight acts show.
import type { Hex } from "../art/colour";
import { enemyFigure } from "../figures/enemies/enemies";
import { guideFigure } from "../figures/guide";
import { type HeroName, heroFigure } from "../figures/heroes";
import type { PackFile } from "../pack_file";
import { FIGHTS, type PlaceName } from "../places/fights/fights";
import type { Area } from "../places/kit/painting";
import { type Actor, type ActScene, actPicture } from "./act_scene";

/**
 * The tuples are read by position. The light falls behind the people of the illustration, the card
 * and the enemy picture; the view of a place without people goes without it.
 */
interface Act {
  light: Hex;
  /** On the map: the act's people, the leader last and in front. */
  illustration: readonly [place: PlaceName, ...heroes: HeroName[]];
  /** On its card. */
  card: readonly [place: PlaceName, hero: HeroName];
  /** Two small pictures beside the card: another place, and whom one meets there. */
  small: readonly [place: PlaceName, enemyPlace: PlaceName, enemy: string];
}

/**
 * The position in this list is the number in bundles and file names, so moving an act renames its
 * pictures. The first act also gets the guide on its illustration.
 */
const ACTS: readonly Act[] = [
  {
    light: "#ffb05a",
    illustration: ["hell_stairs", "korvald"],
    card: ["hell_crystal", "korvald"],
    small: ["hell_stairs", "hell_cageInfected", "daemon_medium"],
  },
  {
    light: "#ffc890",
    illustration: ["hell_glassVillage", "tessk", "ombrin", "korvald"],
    card: ["hell_stairs", "tessk"],
    small: ["hell_glassVillage", "hell_throne", "daemon_bossFibbet"],
  },
  {
    light: "#b8f0dc",
    illustration: ["eu_londonNight", "orveil", "nimra", "brannoc"],
    card: ["msk_arbat", "brannoc"],
    small: ["eu_opera", "eu_canalization", "poloz_borg_heavy"],
  },
  {
    light: "#d8ecff",
    illustration: ["north_harbour", "marit", "ferrin", "cindra"],
    card: ["north_pass", "cindra"],
    small: ["north_harbour", "north_works", "df_juggernaut"],
  },
  {
    light: "#9ae8ff",
    illustration: ["spaceMountains2", "quor", "rilk", "solvane"],
    card: ["spaceMountainsRilk", "solvane"],
    small: ["space_frozenSun", "space_deck", "alien_robotHeavy"],
  },
  {
    light: "#d8ffa0",
    illustration: ["cx_bookPier", "galdemar", "dorren", "tamsel"],
    card: ["cx_baronsTower", "tamsel"],
    small: ["cx_bookPier", "cx_bookPier", "cx_giant"],
  },
  {
    light: "#ffe890",
    illustration: ["plag_city", "kestor", "veltran", "hallek"],
    card: ["plag_city", "hallek"],
    small: ["plag_ward", "plag_city", "plagSolider_general"],
  },
  {
    light: "#ff9af0",
    illustration: ["dark_mirrors", "solvane", "cindra", "korvald"],
    card: ["dark_mirrors", "korvald"],
    small: ["dark_mirrors", "light_stairs", "chosen"],
  },
];

/**
 * Turns a corner and a size into the edges that a crop needs: area(333, 0, 700, 768) ends at 1033
 * on the right.
 */
const area = (left: number, top: number, width: number, height: number): Area => ({
  left,
  top,
  right: left + width,
  bottom: top + height,
});

/** Here heroes meet their dark sides. */
const DOUBLES: PlaceName = "dark_mirrors";

/**
 * The dark skin goes together with a figure that is not plain, so both follow from one flag. The
 * figure is built only when the scene is drawn.
 */
const hero = (name: HeroName, isDark: boolean) => ({
  figure: () => heroFigure(name, { plain: !isDark }),
  shot: isDark ? { skin: "dark" } : {},
});

/** Companions stand behind the leader, to both sides; the upper left stays free for the tiles of the team. */
const BEHIND = [
  { x: 752, y: 500, size: 0.72 },
  { x: 946, y: 520, size: 0.72, isMirrored: true },
];

/**
 * The order of names is the order of painting, so the leader covers his companions. There is room
 * for two of these: a third would land on the spot of the first, because of `i % 2`.
 */
function illustration({ illustration: [place, ...names], light }: Act, index: number): ActScene {
  const cast: Actor[] = names.map((name, i) => {
    const isLeader = i === names.length - 1;
    const stand = isLeader ? { x: 750, y: 722, size: 0.98 } : BEHIND[i % 2]!;
    // Among the mirrors only the companions are dark: solvane and cindra get the dark skin,
    // korvald as leader does not.
    return { ...stand, ...hero(name, place === DOUBLES && !isLeader) };
  });
  // This act names only a leader, so the guide fills the space on the right. Added last, he is
  // painted in front, and his own clip replaces the idle one.
  if (index === 0)
    cast.push({
      figure: () => guideFigure(),
      shot: { clip: "ch_fibbet_idle" },
      x: 935,
      y: 340,
      size: 0.85,
      isMirrored: true,
    });
  // The crop is 700 wide and so is the picture, so the place is shown at its own scale.
  return { place: FIGHTS[place], cast, part: area(333, 0, 700, 768), width: 700, light };
}

/**
 * The hero stands at 683, the middle of the crop: 394 + 578 / 2. Unlike on the illustration, the
 * leader himself is dark here if the place is that of the doubles.
 */
const card = ({ card: [place, name], light }: Act): ActScene => ({
  place: FIGHTS[place],
  cast: [{ ...hero(name, place === DOUBLES), x: 683, y: 760, size: 1.62 }],
  part: area(394, 0, 578, 768),
  width: 346,
  light,
});

/**
 * Without cast and light, drawing comes down to painting the place and cutting it. 800 by 440
 * shrinks to 200 by 110, the same shape as the enemy picture.
 */
const view = ({ small: [place] }: Act): ActScene => ({
  place: FIGHTS[place],
  part: area(283, 20, 800, 440),
  width: 200,
});

/**
 * Takes the second place and the enemy, skipping the first. The feet are at 606 but the crop ends
 * at 150 + 264 = 414, so only the upper part of the enemy shows. 480 by 264 also comes out as 200
 * by 110.
 */
const enemy = ({ small: [, place, name], light }: Act): ActScene => ({
  place: FIGHTS[place],
  cast: [{ figure: () => enemyFigure(name), x: 683, y: 606, size: 1.16, isMirrored: true }],
  part: area(443, 150, 480, 264),
  width: 200,
  light,
});

/**
 * Four files for each act. Scenes are put together at load, while the costly drawing waits for
 * `make`. The id has two digits only up to index 9.
 */
export const actPictures: readonly PackFile[] = ACTS.flatMap((act, i) => {
  const id = `arc0${i}`;
  const ui = (name: string, scene: ActScene) =>
    actPicture("textures_ui", `content/arcs/${id}_${name}.jpg`, scene);
  return [
    actPicture(`arcs_${id}_map`, `map_arc_illustration_${i}.jpg`, illustration(act, i)),
    ui("img", card(act)),
    ui("img_small1", view(act)),
    ui("img_small2", enemy(act)),
  ];
});
