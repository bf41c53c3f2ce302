// Guns. Pivot: the grip; the barrel points up, the gun's upper side left, so that a quarter turn aims right.

import { darker, type Hex, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import { ellipse } from "../../art/path";
import type { Drawing } from "./drawing";
import type { Look } from "./look";

/**
 * Each entry joins the strings of its parts in painting order, so a part added later lies over the
 * earlier ones. Smaller y is nearer the mouth, larger y nearer the shoulder. The satisfies clause
 * at the end checks every entry as a Drawing yet keeps the exact keys in the type, so a misspelt
 * gun name is a compile error where the keys are used.
 */
export const GUNS = {
  /** Flintlock whose chamber holds a crystal. */
  arcanePistol: (ink, look) =>
    grip(ink, look, 1.1) +
    box(ink, look.metal, -36, -94, -10, 16, "metal", [-78, -30], look.trim) +
    ink.shape("-44 -112!, -2 -112!, -10 -88!, -36 -88!", look.trim, {
      material: "gold",
      shadow: 5,
    }) +
    ink.shape("-34 -10!, -20 -24, -4 -10!, -4 14!, -20 26, -34 14!", darker(look.metal, 0.3), {
      material: "steel",
      shadow: 4,
      trim: [look.trim, 2.4],
    }) +
    ink.glow(-19, 2, 24, look.glow, 0.8) +
    ink.shape("-19 -14!, -8 2!, -19 18!, -30 2!", look.glow, {
      material: "gem",
      shadow: 2,
      lineWidth: 2.4,
    }) +
    ink.shape("-40 18!, -52 34!, -40 44!, -28 30!", look.trim, { material: "gold", shadow: 3 }),
  /** Automatic pistol: a bright slide on a dark frame. */
  pistol: (ink, look) =>
    ink.shape("-34 16!, -46 24!, -42 34!, -28 26!, -24 16!", darker(look.metal, 0.35), {
      material: "steel",
      shadow: 2,
    }) +
    ink.line("M-4 -32 Q16 -30 14 -6", INK, 10) +
    ink.line("M-4 -32 Q16 -30 14 -6", look.metal, 4.4) +
    grip(ink, look, 1) +
    box(ink, darker(look.metal, 0.45), -22, -74, -4, 20, "steel") +
    box(ink, darker(look.metal, 0.3), -31, -96, -20, -80, "steel") +
    ink.shape("-38 -80!, -44 -72!, -38 -66!", INK, { material: "flat", shadow: 0 }) +
    ink.shape("-38 -88!, -14 -88!, -14 18!, -34 20!, -40 12!", look.metal, {
      material: "metal",
      shadow: 5,
      details:
        ink.fill("-34 -46!, -20 -46!, -20 -22!, -34 -22!", darker(look.metal, 0.6)) +
        ink.line("M-40 2 L-16 -2 M-40 9 L-16 5 M-40 16 L-16 12", darker(look.metal, 0.6), 2.6) +
        ink.line("M-40 -64 H-14", look.trim, 4),
    }),
  // The barrel ends at y -20 and the drum starts at y -26, so the drum, painted later, covers the
  // joint. The three flutes run from y -28 to 18, two units past the drum at both ends. The dark
  // mouth sits at x -21, halfway between the barrel's sides at -30 and -12, and at its top edge y
  // -108; it has to move with the barrel.
  revolver: (ink, look) =>
    grip(ink, look, 1.15) +
    box(ink, look.metal, -30, -108, -12, -20, "metal") +
    ink.shape("-38 -26!, -4 -26!, -2 -6, -4 16!, -38 16!, -42 -6", look.metal, {
      material: "metal",
      shadow: 5,
      details: ink.line("M-30 -28 V18 M-20 -28 V18 M-11 -28 V18", INK, 2.6),
    }) +
    ink.shape("-34 14!, -48 30!, -36 36!, -24 20!", look.trim, { material: "gold", shadow: 2 }) +
    muzzleRing(ink, -21, -108, 8),
  /** Short automatic with a long magazine. */
  smg: (ink, look) =>
    ink.shape("10 -40!, 26 -44!, 50 20!, 32 28!", darker(look.metal, 0.4), {
      material: "steel",
      shadow: 3,
    }) +
    grip(ink, look, 1) +
    box(ink, darker(look.metal, 0.3), -36, -70, 2, 34, "steel", [-50], look.trim) +
    box(ink, look.metal, -26, -104, -10, -66, "metal") +
    ink.line("M-24 -44 V22", INK, 2.2, 0.6) +
    muzzleRing(ink, -18, -104, 8),
  /** Bulbous pistol from beyond the stars. */
  rayPistol: (ink, look) =>
    grip(ink, look, 1) +
    ink.shape("-44 20!, -48 -10, -34 -44, -20 -52, -4 -42, 6 -8, 0 20!", look.main, {
      material: "metal",
      shadow: 8,
      trim: [look.trim, 2.4],
    }) +
    box(ink, look.metal, -26, -88, -14, -46, "steel") +
    [-56, -68, -80]
      .map((y) =>
        ink.shape(ellipse(-20, y, 15 + (y + 80) * 0.25, 4.5), look.trim, {
          material: "gold",
          shadow: 2,
          lineWidth: 2.6,
        }),
      )
      .join("") +
    lamp(ink, -20, -96, 10, look.glow) +
    lamp(ink, -20, -10, 11, look.glow),
  // Body, fore-end and barrel are stacked with an overlap of 4: the body's top is at -72 and the
  // fore-end's bottom at -68, the fore-end's top at -122 and the barrel's bottom at -118. Changing
  // one length means shifting the parts ahead of it, and the mouth at y -172 with them. The lamp
  // sits on the front end of the sight tube, whose middle is x -40.
  rifle: (ink, look) =>
    stock(ink, look.leather) +
    grip(ink, look, 0.9) +
    ink.shape("4 -44!, 22 -52!, 40 -14!, 24 -2!", darker(look.metal, 0.4), {
      material: "steel",
      shadow: 4,
    }) +
    box(ink, darker(look.metal, 0.25), -30, -72, 8, 38, "steel") +
    box(ink, look.leather, -22, -122, 4, -68, "leather", [-112], look.trim) +
    box(ink, look.metal, -16, -172, -4, -118, "metal") +
    box(ink, darker(look.metal, 0.4), -46, -60, -34, 0, "steel") +
    lamp(ink, -40, -62, 6, look.glow) +
    muzzleRing(ink, -10, -172, 8),
  /** Heavy energy rifle with coils around the barrel. */
  plasmaGun: (ink, look) =>
    stock(ink, darker(look.metal, 0.3)) +
    grip(ink, look, 1) +
    ink.shape("-38 -60!, -24 -76, 12 -72!, 20 -30, 16 36!, -34 40!", look.main, {
      material: "metal",
      shadow: 9,
      trim: [look.trim, 2.6],
    }) +
    ink.shape("-24 -52, 4 -52, 6 -10, -22 -10", look.glow, {
      material: "gem",
      shadow: 4,
      lineWidth: 2.8,
      details: ink.line("M-30 -42 H12 M-30 -30 H12 M-30 -18 H12", darker(look.glow, 0.6), 2.6),
    }) +
    box(ink, darker(look.metal, 0.3), -16, -150, 4, -70, "steel") +
    [-88, -106, -124]
      .map((y) =>
        ink.shape(ellipse(-6, y, 19, 6), look.metal, {
          material: "metal",
          shadow: 3,
          lineWidth: 2.8,
        }),
      )
      .join("") +
    ink.shape("-26 -168!, 14 -168!, 6 -142!, -18 -142!", look.metal, {
      material: "metal",
      shadow: 5,
    }) +
    ink.shape(ellipse(-6, -168, 20, 6), INK, {
      material: "flat",
      shadow: 0,
      over: ink.glow(-6, -168, 18, look.glow, 1),
    }),
  /** Two prongs between which lightning jumps. */
  teslaGun: (ink, look) =>
    stock(ink, look.leather) +
    grip(ink, look, 1) +
    box(ink, look.main, -34, -62, 12, 36, "metal", [-46, 22], look.trim) +
    [-1, 1]
      .map((side) =>
        ink.shape(
          `${-11 + side * 10} -60!, ${-11 + side * 26} -84, ${-11 + side * 26} -130, ${-11 + side * 8} -156!, ${-11 + side * 14} -126, ${-11 + side * 13} -92`,
          look.metal,
          { material: "metal", shadow: 4 },
        ),
      )
      .join("") +
    ink.glow(-11, -112, 40, look.glow, 0.9) +
    ink.line(
      "-11 -66!, -18 -82!, -4 -94!, -18 -108!, -4 -122!, -11 -146!",
      lighter(look.glow, 0.5),
      4,
    ) +
    lamp(ink, -11, -20, 12, look.glow),
  /** Slim gun with a lens instead of a mouth. */
  laserGun: (ink, look) =>
    stock(ink, darker(look.metal, 0.3)) +
    grip(ink, look, 1) +
    ink.shape("-30 36!, -34 -40, -22 -120!, -4 -120!, 10 -40, 8 36!", look.second, {
      material: "metal",
      shadow: 8,
      details: ink.line("-12 -118, -14 -40, -14 34", INK, 2.2, 0.6),
    }) +
    ink.line("M-13 -100 V-20", look.glow, 5) +
    ink.line("M-13 -100 V-20", "#ffffff", 1.8) +
    ink.shape("-26 -150!, 0 -150!, -2 -116!, -24 -116!", look.metal, {
      material: "metal",
      shadow: 4,
    }) +
    lamp(ink, -13, -152, 11, look.glow),
  // The tank comes first and so lies behind everything else; its two bands start and end 6 beyond
  // its sides at x 14 and 44. The flame uses fixed colours, while the glows of the other guns
  // follow look.glow, so a change of look does not recolour it. The flame's foot is at y -168,
  // just ahead of the nozzle's edge at -166.
  flamer: (ink, look) =>
    ink.shape("14 -70!, 40 -66, 44 -10, 38 34!, 14 36!", look.gem, {
      material: "metal",
      shadow: 7,
      bands: [
        { along: "M8 -40 H50", colour: look.trim, width: 5 },
        { along: "M8 10 H50", colour: look.trim, width: 5 },
      ],
    }) +
    stock(ink, look.leather) +
    grip(ink, look, 1) +
    box(ink, darker(look.metal, 0.25), -26, -80, 10, 38, "steel") +
    box(ink, look.metal, -18, -140, 0, -76, "metal", [-96, -116], look.trim) +
    ink.shape("-28 -166!, 10 -166!, 2 -136!, -20 -136!", darker(look.metal, 0.4), {
      material: "steel",
      shadow: 4,
    }) +
    ink.glow(-9, -176, 24, "#ff9a2a", 0.9) +
    ink.shape("-9 -196!, 0 -180, -2 -168, -16 -168, -18 -180", "#ffb43a", {
      material: "flat",
      shadow: 0,
      lineWidth: 2.2,
      details: ink.fill("-9 -186!, -4 -176, -9 -168, -14 -176", "#fff0b0"),
    }),
  /** Spinning barrels and a drum of cartridges. */
  minigun: (ink, look) =>
    ink.shape("18 -64, 60 -60, 70 -16, 58 30, 18 30", look.main, {
      material: "metal",
      shadow: 8,
      trim: [look.trim, 2.6],
      details: ink.line("M40 -70 V40 M10 -16 H80", INK, 2.4, 0.7),
    }) +
    grip(ink, look, 1) +
    box(ink, darker(look.metal, 0.25), -40, -60, 20, 44, "steel", [-44], look.trim) +
    [-32, -20, -8, 4]
      .map((x) =>
        box(
          ink,
          x === -20 || x === -8 ? look.metal : darker(look.metal, 0.35),
          x - 6,
          -168,
          x + 6,
          -58,
          "metal",
        ),
      )
      .join("") +
    [-90, -130, -164]
      .map((y) =>
        ink.shape(
          `-42 ${y - 7}!, 14 ${y - 7}!, 14 ${y + 7}!, -42 ${y + 7}!`,
          darker(look.metal, 0.3),
          { material: "steel", shadow: 3 },
        ),
      )
      .join("") +
    ink.shape("-64 -30!, -50 -34!, -46 16!, -60 20!", look.leather, {
      material: "leather",
      shadow: 3,
    }),
  /** Wide tube for grenades and rockets. */
  launcher: (ink, look) =>
    stock(ink, look.leather) +
    grip(ink, look, 1) +
    box(ink, look.main, -40, -146, 8, 40, "metal", [-120, 10], look.trim) +
    ink.shape("-36 -60, -16 -72, 4 -60, 10 -34, 4 -8, -16 2, -36 -8, -42 -34", look.metal, {
      material: "metal",
      shadow: 6,
      details: [-48, -20]
        .map((y) => ink.fill(ellipse(-26, y, 6), INK) + ink.fill(ellipse(-6, y, 6), INK))
        .join(""),
    }) +
    ink.shape(ellipse(-16, -148, 25, 8), INK, { material: "flat", shadow: 0 }) +
    ink.shape("-26 -150, -16 -176!, -6 -150", look.gem, { material: "steel", shadow: 3 }),
  /** Trumpet of a barrel, shining from within. */
  blunderbuss(ink, look) {
    // This is the one gun that calls neither grip nor stock: it has a long curved handle of its
    // own, down to y 92. Its barrel is also centred on x 0, while the barrels of the others are
    // centred to the left of the pivot.
    const { trim, metal, leather, glow } = look;
    // Handle and barrel come first, so that the chamber, from y -58 to 24, hides where they meet.
    // The dark mouth has a half width of 32, the same as the bell's front edge at y -160, and the
    // glow of radius 26 laid over it leaves a dark rim. The side tube and its glass end are last,
    // as they stand in front of the barrel.
    return (
      ink.shape("-12 14!, 14 6!, 24 36, 34 84!, 2 92!, -8 52", leather, {
        material: "leather",
        shadow: 6,
        trim: [trim, 2.6],
      }) +
      box(ink, darker(metal, 0.3), -17, -118, 17, -20, "metal", [-100, -66], trim) +
      ink.shape("-32 -160!, 32 -160!, 20 -112!, -20 -112!", trim, {
        material: "gold",
        shadow: 8,
        details:
          ink.line("-28 -146, 0 -142, 28 -146", darker(trim, 0.5), 2.4) +
          ink.line("-22 -122, 0 -118, 22 -122", darker(trim, 0.5), 2.4),
      }) +
      ink.shape(ellipse(0, -160, 32, 8), darker(metal, 0.75), {
        material: "flat",
        shadow: 0,
        lineWidth: 3,
        over: ink.glow(0, -160, 26, glow, 1),
      }) +
      ink.shape("-26 -58!, 22 -58!, 28 -40, 28 4, 18 20!, -22 24!", darker(metal, 0.22), {
        material: "metal",
        shadow: 8,
        trim: [trim, 2.8],
      }) +
      ink.shape("-8 -50, 10 -50, 14 -40, 14 -10, 8 0, -8 0, -12 -10, -12 -40", glow, {
        material: "gem",
        shadow: 5,
        lineWidth: 2.8,
        details:
          ink.line("M-16 -36 H18 M-16 -25 H18 M-16 -14 H18", darker(glow, 0.6), 2.6) +
          ink.fill(ellipse(1, -25, 5, 16), "#ffffff", 0.5),
      }) +
      box(ink, leather, -46, -78, -31, -6, "leather", [-70, -12], trim) +
      ink.shape(ellipse(-39, -80, 9, 5), glow, { material: "gem", shadow: 1, lineWidth: 2.4 })
    );
  },
} satisfies Record<string, Drawing>;

/** Metal or wooden body between two corners, with bands across at some heights. */
function box(
  ink: Ink,
  colour: Hex,
  left: number,
  top: number,
  right: number,
  bottom: number,
  material: "metal" | "steel" | "leather",
  bands: readonly number[] = [],
  bandColour: Hex = colour,
): string {
  // The shadow is a fifth of the width, held between 3 and 7: a minigun barrel 12 wide would get
  // 2.4 and is raised to 3, the revolver's 18 gives 3.6, and the launcher's 48 would give 9.6 and
  // is cut to 7. Heights in bands are absolute y values, not distances from the top, and are not
  // checked against the body. Each band reaches 6 past both sides. Without a bandColour the bands
  // take the colour of the body. Left must be smaller than right for the width to make sense.
  return ink.shape(
    `${left} ${top}!, ${right} ${top}!, ${right} ${bottom}!, ${left} ${bottom}!`,
    colour,
    {
      material,
      shadow: Math.min(7, Math.max(3, (right - left) * 0.2)),
      bands: bands.map((y) => ({
        along: `M${left - 6} ${y} H${right + 6}`,
        colour: bandColour,
        width: 6,
      })),
    },
  );
}

/**
 * The outline is written for size 1 around the pivot; the guns here ask for 0.9 to 1.15. It is
 * called early in each gun, before the body, so that the body covers its upper end. Only the
 * leather colour of the look is used, darkened so that the grip stands apart from other leather
 * parts.
 */
function grip(ink: Ink, { leather }: Look, size: number): string {
  // The drawing is handed over as a function, so that outline and furrows are made inside the
  // scaling and keep their places relative to each other.
  return ink.scaled(size, size, () =>
    ink.shape("-14 -8!, 22 -2, 34 6!, 32 26!, 6 22, -14 22!", darker(leather, 0.2), {
      material: "leather",
      shadow: 4,
      details: ink.line("M6 -4 V24 M14 -2 V26 M22 0 V28", darker(leather, 0.6), 2),
    }),
  );
}

/**
 * The colour is a parameter because the plasma and laser guns pass darkened metal and the others
 * leather; the material stays leather in both cases. The upper edge is at y 30, and the bodies of
 * the guns that use it reach down to between 36 and 40. Call it before the body, or that edge will
 * show on top.
 */
function stock(ink: Ink, colour: Hex): string {
  return ink.shape("-22 30!, 2 30!, 14 60, 26 92!, -10 98!, -22 60", colour, {
    material: "leather",
    shadow: 6,
  });
}

/**
 * The caller gives the middle of the barrel's front edge, and must add the result after the
 * barrel, or the barrel hides it. Only the width follows the radius: a radius of 8 gives a half
 * width of 5.6, while the half height stays 2.6, for a mouth seen almost from the side.
 */
function muzzleRing(ink: Ink, x: number, y: number, radius: number): string {
  return ink.fill(ellipse(x, y, radius * 0.7, 2.6), INK);
}

/**
 * The halo reaches 2.2 times the radius, so a lamp of 10 shines out to 22. It comes before the
 * glass, which keeps the glass crisp, but it also falls on whatever was drawn earlier. For that
 * reason the guns add their lamps after the parts that carry them.
 */
function lamp(ink: Ink, x: number, y: number, radius: number, glow: Hex): string {
  return (
    ink.glow(x, y, radius * 2.2, glow, 0.7) +
    ink.shape(ellipse(x, y, radius), glow, { material: "gem", shadow: 3, lineWidth: 2.6 })
  );
}
