// Heads of serpents, fish, insects and other living enemies. Pivot: the neck; the eyes lie near y -50.

import { darker, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import { ellipse, tube } from "../../art/path";
import type { HeadDrawing } from "./drawing";
import type { Look } from "./look";
import { compoundEye, jaws, roundEye, slitEye } from "./monster_features";

/** A snake with a spread hood; `plated` puts half of it under metal with a lens. */
export function serpentHead(ink: Ink, look: Look, { plated = false } = {}): HeadDrawing {
  // The result has two layers: the hood goes into `back`, and jaw, skull, fangs and plate into
  // `front`. The options object defaults to {}, so a call with just ink and look gives the bare
  // snake.
  const { skin, second, glow, metal } = look;
  // The five creases are spaced 24 apart at the outer edge but 22 further in, so they fan out
  // slightly. The first starts at y -92 and the last at y 4 on the outside, against -88 and 0 on
  // the inside. The hood spot is a light ellipse with a smaller dark one on the same centre, -52
  // -64; move both together.
  const hood = ink.shape(
    "10 -118, -34 -128, -74 -104, -90 -62, -80 -18, -52 14!, -10 12, 20 -30",
    skin,
    {
      material: "skin",
      shadow: 11,
      details:
        [0, 1, 2, 3, 4]
          .map((i) =>
            ink.line(
              `-88 ${-92 + i * 24}, -50 ${-82 + i * 22}, -10 ${-88 + i * 22}`,
              darker(skin, 0.4),
              2.4,
            ),
          )
          .join("") +
        ink.fill(ellipse(-52, -64, 14, 18), second, 0.75) +
        ink.fill(ellipse(-52, -64, 6, 10), darker(skin, 0.5)),
    },
  );
  // Details are painted in order: first the shading at the back of the skull, then the spots and
  // nostril, then the eye, and the brow last so that it can cut across the top of the eye.
  const skull = ink.shape(
    "-34 -6!, -44 -48, -36 -92, -4 -114, 36 -104, 66 -84, 88 -62, 90 -44!, 60 -36, 30 -32, 26 -16, 10 2!",
    skin,
    {
      material: "skin",
      shadow: 10,
      details:
        ink.fill("-44 -80, -14 -92, -6 -50, -2 0, -44 4", darker(skin, 0.28), 0.45) +
        ink.fill("0 -98, 10 -104, 20 -96, 10 -90", second, 0.7) +
        ink.fill("-18 -90, -10 -98, -2 -88, -10 -82", second, 0.7) +
        ink.fill(ellipse(78, -62, 3, 2), INK) +
        slitEye(ink, 28, -72, 14, 1, glow) +
        ink.stroke("6 -86, 28 -88, 48 -74", 3, 7, 5, darker(skin, 0.6)),
    },
  );
  // The red of the mouth lies along the upper edge of this jaw and shows in the gap below the
  // skull. The gap is simply the distance between the two outlines, so changing either one opens
  // or closes the mouth.
  const lowerJaw = ink.shape(
    "-8 -20, 24 -28, 56 -22, 76 -16!, 52 0, 16 10, -14 6",
    darker(skin, 0.12),
    {
      material: "skin",
      shadow: 6,
      details: ink.fill("-4 -18, 24 -28, 74 -20!, 50 -12, 14 -8", "#7a1428"),
    },
  );
  // The roots start just above the skull's lower edge, at y -42 and -36, and the tips hang to -16
  // and -20 across the open mouth. They are added after the skull, which would otherwise cover the
  // roots.
  const fangs = ["64 -42!, 74 -44!, 68 -16!", "40 -36!, 49 -38!, 44 -20!"]
    .map((tooth) => ink.shape(tooth, "#fff6e0", { material: "steel", shadow: 1, lineWidth: 2.2 }))
    .join("");
  // The plate covers the back of the skull and stops at x 18, leaving the eye at 28 free. Its own
  // glow comes before the lens, so the lens sits on top of its halo. Without plating this is an
  // empty string and adds nothing to the front.
  const plate = plated
    ? ink.shape("-38 -30!, -42 -86, -8 -112, 18 -110, 14 -84, 2 -60, 0 -30!", metal, {
        material: "metal",
        shadow: 7,
        details: ink.line("-36 -62, -16 -66, 6 -70", INK, 2.2, 0.8),
      }) +
      ink.glow(-10, -70, 22, glow, 0.8) +
      ink.shape(ellipse(-10, -70, 8), glow, { material: "gem", shadow: 2, lineWidth: 2.6 })
    : "";
  // The jaw comes first so that the skull closes over its hinge, and the plate last so that it
  // hides the skin and the spots beneath it.
  return { back: hood, front: lowerJaw + skull + fangs + plate };
}

/** Fish-man: bulging eyes, needle teeth, fins for ears. */
export function fishHead(ink: Ink, look: Look): HeadDrawing {
  const { skin, second, glow } = look;
  // Serves both the crest and the ear fin. The outline is a list of points, while the ribs are
  // path commands with a separate M and L for each rib, so that they stay unconnected. The ribs
  // don't follow the outline by themselves.
  const fin = (points: string, ribs: string) =>
    ink.shape(points, second, { shadow: 7, details: ink.line(ribs, darker(second, 0.45), 2.4) });
  // The crest is in the back layer and the ear fin ends the front one, so its root lies over the
  // cheek. The eyes are separate from the head shape and differ in size, 18 at x 12 against 12 at
  // x 50, which turns the face to the side. The mouth's outline and the two lines after it trace
  // the same upper and lower lips, so a change to the mouth needs all three.
  return {
    back: fin(
      "20 -96, 6 -146!, -20 -132, -44 -160!, -58 -126, -86 -132!, -78 -96, -100 -80!, -50 -60",
      "M0 -100 L4 -140 M-24 -100 L-42 -152 M-46 -90 L-82 -126",
    ),
    front:
      ink.shape(
        "-38 -4!, -54 -44, -48 -92, -14 -116, 28 -112, 58 -88, 72 -56!, 66 -24, 40 4, 4 10",
        skin,
        {
          material: "skin",
          shadow: 11,
          gloss: 0.3,
          details:
            ink.fill("-60 -90, -24 -100, -18 -50, -22 10, -60 10", darker(skin, 0.3), 0.45) +
            ink.fill("10 0, 30 -4, 60 -16, 40 14, 0 14", second, 0.6) +
            jaws(
              ink,
              "2 -32!, 34 -36, 70 -50!, 62 -20, 36 -4, 14 -8",
              "4 -32, 34 -36, 68 -48",
              "14 -7, 36 -3, 58 -16",
              8,
            ),
        },
      ) +
      roundEye(ink, 12, -70, 18, glow) +
      roundEye(ink, 50, -76, 12, glow) +
      fin(
        "-26 -50, -62 -78, -96 -74!, -80 -54, -98 -36!, -70 -30, -76 -8!, -26 -24",
        "M-30 -46 L-90 -70 M-30 -40 L-92 -38 M-28 -32 L-70 -14",
      ),
  };
}

/** Broad amphibian with a bony crest. */
export function toadHead(ink: Ink, look: Look): HeadDrawing {
  // The crest uses `bone`, while `second` serves for the pale throat, which is painted before the
  // warts, mouth and eyes.
  const { skin, second, glow, bone } = look;
  // Nothing goes behind this head, so `back` is empty. The three spikes come before the skull,
  // which overlaps their bases. Each wart row must hold x, y and size: the table is typed as plain
  // number arrays, not fixed triples, and the `!` after each name merely silences the compiler.
  // Both teeth hang from the mouth line, one from about y -21 and one from about -30, so they have
  // to move with it.
  return {
    back: "",
    front:
      [
        "-40 -88!, -66 -126!, -24 -104!",
        "-18 -100!, -30 -146!, 4 -112!",
        "10 -108!, 12 -148!, 34 -108!",
      ]
        .map((spike) => ink.shape(spike, bone, { material: "steel", shadow: 4 }))
        .join("") +
      ink.shape(
        "-44 -10!, -62 -44, -50 -88, -12 -108, 30 -106, 62 -84, 76 -50, 70 -20, 40 4, -6 8",
        skin,
        {
          material: "skin",
          shadow: 12,
          gloss: 0.25,
          details:
            ink.fill("-20 6, 10 -6, 50 -10, 72 -26, 60 10, 0 14", second, 0.85) +
            [
              [-40, -62, 6],
              [-28, -84, 5],
              [-44, -40, 4],
              [-20, -66, 4],
            ]
              .map(([x, y, r]) => ink.fill(ellipse(x!, y!, r!), darker(skin, 0.35), 0.7))
              .join("") +
            ink.line("-26 -30, 6 -20, 44 -24, 74 -44", INK, 3.4) +
            ink.fill("0 -22!, 9 -20!, 5 -8!", "#fff6e0") +
            ink.fill("52 -28!, 60 -33!, 58 -18!", "#fff6e0") +
            slitEye(ink, 14, -66, 15, 1, glow) +
            slitEye(ink, 52, -70, 10, -1, glow) +
            ink.stroke("-10 -80, 14 -84, 32 -72", 4, 8, 6, darker(skin, 0.6)),
        },
      ),
  };
}

/** Long pale skull with black almond eyes. */
export function greyHead(ink: Ink, look: Look): HeadDrawing {
  const { skin, glow, trim } = look;
  // The outline is in absolute coordinates, and x and y give just the centre of the glow inside
  // it. The white glint sits 3 right and 4 above that centre, so the eye at 2 -58 shines at 5 -62.
  // To move an eye, change both the outline and the centre.
  const eye = (outline: string, x: number, y: number) =>
    ink.fill(outline, "#140c28") +
    ink.glow(x, y, 14, glow, 0.8) +
    ink.fill(ellipse(x + 3, y - 4, 3, 4), "#ffffff", 0.9);
  // The whole head is a single shape, with the eyes, mouth and forehead mark as its details. The
  // shading is listed first so that the temple lines and eyes stay clear on top of it.
  return {
    back: "",
    front: ink.shape(
      "-10 -4, -26 -30, -44 -60, -70 -92, -74 -134, -40 -164, 6 -164, 44 -136, 56 -92, 52 -50, 36 -16, 16 2",
      skin,
      {
        material: "skin",
        shadow: 13,
        gloss: 0.3,
        details:
          ink.fill("-76 -90, -44 -110, -34 -60, -10 -10, -50 -20", darker(skin, 0.28), 0.45) +
          ink.line("-40 -146, -30 -122, -44 -104", darker(skin, 0.3), 2.4) +
          ink.line("-16 -154, -6 -132, -18 -112", darker(skin, 0.3), 2.4) +
          eye("-20 -76!, 4 -72, 16 -48, 8 -42, -10 -52", 2, -58) +
          eye("34 -46!, 38 -66, 54 -78!, 54 -58, 44 -42", 45, -60) +
          ink.stroke("12 -16, 22 -15, 34 -19", 1.4, 2.8, 1.4, "#3a2048") +
          ink.fill("6 -118!, 14 -104!, 6 -90!, -2 -104!", trim),
      },
    ),
  };
}

/** Fly or mosquito: two huge eyes, feelers, and a sting or mandibles. */
export function insectHead(ink: Ink, look: Look, { sting = false } = {}): HeadDrawing {
  const { skin, glow, bone, main } = look;
  // The centre line becomes a thin tube, given the widths 6 and 2. Both feelers share this, so
  // they match in colour and thickness.
  const feeler = (line: string) =>
    ink.shape(tube(line, 6, 2), darker(skin, 0.3), { shadow: 1, lineWidth: 2.4 });
  // The sting is one long piece reaching out to x 122, well beyond the head. The mandibles are two
  // pieces, the lower painted over the upper. Both variants start close to the front of the face,
  // so the rest of the head needs no changes for either.
  const mouth = sting
    ? ink.shape("30 -30, 46 -34, 80 -8, 122 40!, 70 12, 34 -10", bone, {
        material: "steel",
        shadow: 4,
      })
    : ink.shape("24 -18!, 60 -26, 70 -2!, 54 -8, 34 2!", bone, { material: "steel", shadow: 3 }) +
      ink.shape("8 -14!, 36 -8, 52 18!, 30 10, 8 8!", bone, { material: "steel", shadow: 3 });
  // One feeler goes behind and the other opens the front layer, where the head covers its root at
  // 0 -98. The mouth follows the head, and the eyes follow the mouth, so they overlap both. Kept
  // out of the head's details, the eyes are drawn as pieces of their own and not as part of its
  // surface. The coloured patch on the brow comes last.
  return {
    back: feeler("20 -98, 50 -132, 84 -134"),
    front:
      feeler("0 -98, 12 -138, 46 -156") +
      ink.shape("-34 -4!, -48 -40, -42 -86, -10 -108, 30 -104, 54 -76, 54 -36, 34 -6, 4 4", skin, {
        material: "steel",
        shadow: 10,
        details: ink.line("-40 -30, -10 -20, 30 -20", darker(skin, 0.5), 2.4),
      }) +
      mouth +
      compoundEye(ink, 4, -64, 25, 30, glow) +
      compoundEye(ink, 48, -66, 14, 24, glow) +
      ink.fill("-30 -94, -10 -104, 6 -102, -12 -88", main, 0.6),
  };
}

/** Snouted animals: rats and hounds. */
export function houndHead(ink: Ink, look: Look, { rat = false, mask = false } = {}): HeadDrawing {
  // The flags are independent: `rat` changes just the two ears, and `mask` adds the muzzle cover,
  // so the combinations all work on the same skull and jaw.
  const { skin, second, glow, leather, metal } = look;
  // This outline is used twice below, for the ear and, at 0.82 by 0.9 of its size, for the lining.
  // A new ear shape therefore gets its lining without more points.
  const ear = rat
    ? "-30 -70, -60 -96, -62 -130, -30 -134, -6 -108, -6 -84"
    : "-34 -74!, -50 -118, -34 -142!, -10 -116, 4 -88!";
  // Picked by the same flag as the near ear, so the pair matches: rounded for a rat, pointed for a
  // hound. Its colour is darker and its tint is laid over the full outline, not a smaller copy.
  const farEar = rat
    ? "14 -92, 10 -126, 36 -136, 50 -110, 40 -88"
    : "12 -94!, 14 -126, 30 -140!, 40 -112, 40 -86!";
  // Three breathing holes, 12 apart, are added after the leather, which would cover them if it
  // came later. Without a mask the string is empty.
  const muzzle = mask
    ? ink.shape("52 -62!, 90 -56!, 98 -40!, 90 -14!, 48 -14!", leather, {
        material: "leather",
        shadow: 6,
        trim: [metal, 2.6],
      }) + [62, 74, 86].map((x) => ink.fill(ellipse(x, -35, 2.8), INK)).join("")
    : "";
  // The lower jaw is painted first, then the skull, teeth, nose, mask and near ear. The mask has
  // to follow the teeth, since it hides most of them. A tooth at x 42 has its base from 37 to 47
  // and its point at 43 -14, so the row hangs from the upper lip at about y -28.
  return {
    back: ink.shape(farEar, darker(skin, 0.2), {
      material: "skin",
      shadow: 5,
      details: ink.fill(farEar, second, 0.3),
    }),
    front:
      ink.shape("-10 -22, 30 -26, 74 -22, 92 -22!, 70 0, 24 8, -16 2", darker(skin, 0.15), {
        material: "skin",
        shadow: 5,
        details: ink.fill("10 -18, 40 -22, 90 -24!, 64 -10, 20 -6", "#8a1a30"),
      }) +
      ink.shape(
        "-38 0!, -52 -40, -40 -84, -6 -102, 30 -96, 54 -78, 92 -62, 108 -44, 100 -28!, 62 -22, 28 -20, 16 4!",
        skin,
        {
          material: "hair",
          shadow: 11,
          details:
            ink.fill("-56 -80, -24 -90, -16 -40, -20 6, -56 6", darker(skin, 0.3), 0.45) +
            ink.fill("40 -30, 70 -40, 104 -40, 100 -24, 60 -18", second, 0.6) +
            ink.line("-30 -40, -36 -20, -26 -6", darker(skin, 0.45), 2.4) +
            slitEye(ink, 30, -64, 12, 1, glow) +
            ink.stroke("10 -78, 30 -80, 46 -68", 3, 7, 4, darker(skin, 0.6)),
        },
      ) +
      [42, 58, 74, 90]
        .map((x) => ink.fill(`${x - 5} -28!, ${x + 5} -29!, ${x + 1} -14!`, "#fff6e0"))
        .join("") +
      ink.shape(ellipse(103, -50, 9, 7), "#3a2030", {
        material: "gem",
        shadow: 2,
        lineWidth: 2.6,
      }) +
      muzzle +
      ink.shape(ear, skin, {
        material: "skin",
        shadow: 6,
        details: ink.scaled(0.82, 0.9, () => ink.fill(ear, second, 0.55)),
      }),
  };
}

/** Living rock with embers in its cracks and moss on top. */
export function stoneHead(ink: Ink, look: Look): HeadDrawing {
  const { skin, glow, second } = look;
  // The same line is drawn twice, dark at 5 and then glowing at 2.2, which leaves a dark rim of
  // 1.4 on either side. In the reverse order the ink would cover the glow.
  const crack = (line: string) => ink.line(line, INK, 5) + ink.line(line, glow, 2.2);
  // The eye glows come before the eye slits and the slits before the heavy brows, so the light
  // spills onto the stone while the brows still cut into the eyes. The moss is a shape of its own,
  // added after the rock, because it rises to y -126 where the rock stops at -116; its uneven
  // lower edge hangs over the forehead.
  return {
    back: "",
    front:
      ink.shape(
        "-44 -6!, -58 -46!, -50 -92!, -16 -116!, 26 -112!, 54 -90!, 62 -50!, 54 -14!, 26 4!, -10 6!",
        skin,
        {
          material: "steel",
          shadow: 12,
          details:
            ink.fill("-60 -90!, -26 -98!, -18 -50!, -28 10!, -64 10!", darker(skin, 0.35), 0.5) +
            ink.fill("-16 -116!, 26 -112!, 14 -92!, -12 -94!", lighter(skin, 0.25), 0.7) +
            ink.line("-26 -98!, -18 -50!, -28 10!", INK, 2.2, 0.7) +
            crack("-44 -60!, -30 -48!, -36 -28!") +
            crack("34 -112!, 30 -98!, 40 -88!") +
            ink.glow(8, -54, 22, glow, 0.8) +
            ink.glow(42, -56, 18, glow, 0.8) +
            ink.fill("-8 -62!, 20 -54!, 16 -44!, -2 -46!", lighter(glow, 0.4)) +
            ink.fill("32 -54!, 54 -64!, 50 -46!, 36 -44!", lighter(glow, 0.4)) +
            ink.fill("-18 -80!, 10 -76!, 26 -64!, 22 -58!, -12 -66!", darker(skin, 0.6)) +
            ink.fill("30 -64!, 44 -78!, 60 -76!, 58 -66!, 36 -58!", darker(skin, 0.6)) +
            ink.fill("22 -50!, 32 -34!, 20 -34!", darker(skin, 0.5)) +
            ink.line("2 -20!, 16 -16!, 30 -20!, 44 -16!", INK, 3.4),
        },
      ) +
      ink.shape(
        "-56 -84, -46 -108, -20 -126, 14 -124, 34 -114, 22 -104, 6 -110, -8 -98, -26 -104, -36 -86",
        second,
        { shadow: 5 },
      ),
  };
}

/** Small furry creature, mostly ears. */
export function furryHead(ink: Ink, look: Look): HeadDrawing {
  const { skin, second, hair, glow } = look;
  // The inner patch has its own points and isn't derived from the outline, so reshaping an ear
  // means adjusting both strings.
  const ear = (points: string, inner: string) =>
    ink.shape(points, hair, {
      material: "hair",
      shadow: 9,
      details: ink.fill(inner, second, 0.85),
    });
  // The far ear is in the back layer. The near one starts the front layer, so the head painted
  // next covers its root and the ear seems to grow from behind the cheek. The bare face is a
  // detail of the furry head, and the eyes, nose and mouth are laid over it afterwards. The single
  // tooth comes after the mouth stroke and hangs from its lowest part, near 24 -14.
  return {
    back: ear(
      "14 -92, 44 -150, 88 -176, 110 -160!, 104 -116, 60 -72",
      "34 -96, 56 -136, 90 -158, 92 -120, 58 -86",
    ),
    front:
      ear(
        "-24 -80, -64 -140, -112 -164, -136 -144!, -126 -100, -76 -58, -34 -50",
        "-40 -78, -70 -122, -112 -144, -112 -104, -66 -66",
      ) +
      ink.shape(
        "-40 -8, -62 -22!, -54 -42, -66 -62!, -50 -80, -44 -104, -12 -116, -2 -132!, 10 -116, 44 -106, 56 -82, 70 -62!, 60 -44, 66 -22!, 44 -8, 22 6, -14 6",
        hair,
        {
          material: "hair",
          shadow: 11,
          details: ink.fill("-12 -64, 22 -80, 52 -62, 48 -24, 22 -2, -10 -18", skin, 0.95),
        },
      ) +
      roundEye(ink, 8, -58, 17, glow) +
      roundEye(ink, 44, -60, 13, glow) +
      ink.shape("22 -40, 34 -42, 36 -34, 28 -30", "#5a2040", {
        material: "gem",
        shadow: 1,
        lineWidth: 2,
      }) +
      ink.stroke("10 -22, 24 -14, 44 -24", 1.6, 3.4, 1.6) +
      ink.fill("20 -17!, 28 -17!, 25 -9!", "#ffffff"),
  };
}

/** Heavy jaw with tusks below small eyes, hair tied in a knot. */
export function bruteHead(ink: Ink, look: Look): HeadDrawing {
  const { skin, hair, trim, bone, glow } = look;
  // The hair runs back from the crown, with its root between -14 -112 and -24 -98. The band at the
  // end of the front layer sits over that root, so the two must be moved together.
  const knot = ink.shape(
    "-14 -112, -34 -142, -72 -150, -104 -128!, -84 -118, -96 -98!, -60 -108, -24 -98",
    hair,
    { material: "hair", shadow: 7 },
  );
  // The root reaches x -30, well inside the head, which is painted over it. What stays visible is
  // the part beyond the head's left edge, out to x -80.
  const ear = ink.shape("-30 -66, -58 -78, -80 -70!, -62 -52, -34 -46", skin, {
    material: "skin",
    shadow: 4,
  });
  // A dark band under the brow is filled before the eyes, so they look sunken. The tusks follow
  // the head and point upwards: their bases sit on the mouth line at about y -14 to -20 and their
  // tips reach -40 and -42. The hair band is last because it has to lie in front of both the skull
  // and the knot.
  return {
    back: knot,
    front:
      ear +
      ink.shape(
        "-42 -12!, -48 -50, -40 -88, -10 -108, 28 -104, 48 -80, 52 -56, 64 -28, 54 0, 24 14, -14 10",
        skin,
        {
          material: "skin",
          shadow: 11,
          details:
            ink.fill("-48 -80, -16 -90, -12 -40, -20 14, -50 10", darker(skin, 0.28), 0.45) +
            ink.fill(
              "-12 -74, 14 -72, 26 -62, 44 -74, 52 -62, 26 -52, 6 -58",
              darker(skin, 0.4),
              0.8,
            ) +
            slitEye(ink, 10, -54, 11, 0.8, glow) +
            slitEye(ink, 40, -56, 8, -0.8, glow) +
            ink.fill("22 -46, 34 -40, 38 -30, 26 -30, 18 -36", darker(skin, 0.35)) +
            ink.line("-4 -10, 20 -16, 42 -14, 56 -22", INK, 3.4),
        },
      ) +
      ["2 -14!, 14 -16!, 4 -40!", "44 -16!, 54 -20!, 54 -42!"]
        .map((tusk) => ink.shape(tusk, bone, { material: "steel", shadow: 2, lineWidth: 2.6 }))
        .join("") +
      ink.shape("-20 -104!, -6 -114!, -16 -124!, -32 -112!", trim, {
        material: "gold",
        shadow: 2,
        lineWidth: 2.6,
      }),
  };
}

/** Alien scholar: a swollen brow with a third eye and a collar of feelers. */
export function scholarHead(ink: Ink, look: Look): HeadDrawing {
  const { skin, glow, second, trim } = look;
  // The width is that of the root and differs between feelers, from 14 to 18, while the other end
  // stays at 2. That keeps the collar uneven but the tips alike.
  const feeler = (line: string, width: number) =>
    ink.shape(tube(line, width, 2), skin, { material: "skin", shadow: 4 });
  // Two feelers are in the back layer and three are added after the head, with roots at y -22,
  // above the chin at -2, so they lie over it and the collar wraps around the jaw. The third eye's
  // pupil is centred at 16 -111 and is 14 high, which fits inside the gem's 22, from -122 to -100.
  // It has fixed coordinates, so it must be moved along with the gem.
  return {
    back: feeler("-20 -20, -50 4, -48 34, -66 50", 18) + feeler("36 -16, 58 8, 50 34, 64 50", 16),
    front:
      ink.shape(
        "-24 -10, -38 -44, -64 -78, -66 -122, -34 -150, 10 -154, 50 -132, 64 -92, 54 -52, 44 -20, 18 -2",
        skin,
        {
          material: "skin",
          shadow: 13,
          gloss: 0.25,
          details:
            ink.fill("-68 -80, -40 -100, -28 -50, -20 -6, -50 -20", darker(skin, 0.3), 0.45) +
            ink.line("-50 -126, -34 -108, -44 -92", darker(skin, 0.35), 2.6) +
            ink.line("-20 -146, -16 -124, -28 -110", darker(skin, 0.35), 2.6) +
            ink.line("40 -132, 36 -114, 46 -102", darker(skin, 0.35), 2.6) +
            slitEye(ink, 6, -56, 13, 0.7, glow) +
            slitEye(ink, 42, -58, 9, -0.7, glow) +
            ink.stroke("-14 -72, 8 -74, 22 -64", 2, 6, 5, darker(skin, 0.6)) +
            ink.stroke("30 -64, 42 -74, 54 -74", 5, 6, 2, darker(skin, 0.6)) +
            ink.fill("22 -50, 30 -38, 24 -34, 18 -38", darker(skin, 0.4)),
        },
      ) +
      ink.shape("-2 -110!, 14 -122, 32 -112!, 15 -100", glow, {
        material: "gem",
        shadow: 1,
        trim: [trim, 2],
        over: ink.fill(ellipse(16, -111, 4, 7), "#140c28"),
      }) +
      feeler("2 -22, -8 4, 2 26, -8 44", 15) +
      feeler("18 -22, 20 8, 12 30, 22 52", 17) +
      feeler("34 -22, 42 2, 34 22, 42 40", 14) +
      ink.fill(ellipse(-44, -112, 6, 5), second, 0.6),
  };
}
