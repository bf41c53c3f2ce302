// What a tutorial shows must hide nothing that it speaks of, and only what can be pressed shines beside it.

import { Button } from "#engine/ui/button";
import type { Widget } from "#engine/ui/widget";
import { runningScene } from "#game/core/navigation/running_scene";
import type { UnitObject } from "#game/player/objects/unit_object";
import { Skeleton } from "#game/player/skeleton";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { overlap, type Rect } from "#platform/geometry";
import { pathOf, type Shown, screenBox, shownNodes } from "./on_show";
import { fillsScreen, isEnabled, isLockedOut } from "./reach";

/** The pulsing rings around what is to be tapped. */
export const RINGS = ["hl", "tutorial_hl", "consumable_hl", "hl_btn_back"];
const PANELS = ["tutorial_tip", "general_popup"];
/** px of soft shadow around a panel, and of glow around a ring. */
const SOFT_EDGE = { panel: 20, ring: 15 };
/** px from the bone that carries a fighter's bar to the bar's upper edge, and from his middle to each side. */
const FACE = { above: 20, aside: 35 };
const PULSE_S = 1.75;
const FRAMES = 35;

export function findLessonFlaws(all: readonly Shown[]): string[] {
  return [...hiddenFighters(all), ...falseLights(all), ...cutRings(all)];
}

function hiddenFighters(all: readonly Shown[]): string[] {
  const scene = runningScene();
  if (!(scene instanceof FightScene)) return [];
  const covers = all
    .filter(({ widget }) => PANELS.includes(widget.getName()))
    .map(({ widget, box }) => ({ name: pathOf(widget), box: shrunk(box, SOFT_EDGE.panel) }));
  const guide = shownNodes(scene).find(
    (node) => node instanceof Skeleton && node.parent === scene && node.name.includes("fibbet"),
  );
  if (guide instanceof Skeleton) covers.push({ name: "the guide", box: bodyOf(guide) });
  const fighters = scene.player.__parties
    .flat()
    .flatMap(({ character }) => (character?.hasModel() ? character : []));
  return covers.flatMap(({ name, box }) =>
    fighters
      .filter((fighter) => overlap(box, faceOf(fighter)))
      .map((fighter) => `${name} hides ${fighter.getObjectId()} or his health`),
  );
}

/** Down to his middle. */
function faceOf(fighter: UnitObject): Rect {
  const bar = fighter.getHealthIndicatorPosition();
  const { x, y } = fighter.getTargetIndicatorPosition();
  const top = screenBox().height - bar.y - FACE.above;
  const height = bar.y - y + FACE.above;
  return { x: x - FACE.aside, y: top, width: 2 * FACE.aside, height };
}

/** Without his ears, through which one sees enough. */
function bodyOf(guide: Skeleton): Rect {
  const width = 0.5 * guide.width * Math.abs(guide.scaleX) * 0.25;
  const height = guide.height * 0.25;
  return {
    x: guide.x - width / 2,
    y: screenBox().height - guide.y - height / 2,
    width,
    height,
  };
}

/** So many of the first lie beneath a layer that dims them: nobody reads there. */
export function countInTheDark(all: readonly Shown[]): number {
  const isDarkness = (shown: Shown) => shown.widget.getName() === "darkening" && fillsScreen(shown);
  return all.findLastIndex(isDarkness) + 1;
}

/** Buttons over the darkness that look as ever and take no tap. */
function falseLights(all: readonly Shown[]): string[] {
  const dark = countInTheDark(all);
  if (dark === 0) return [];
  return all
    .slice(dark)
    .filter(({ widget }) => widget instanceof Button && widget.isEnabled())
    .filter(({ parent }) => !PANELS.includes(parent?.parent?.widget.getName() ?? ""))
    .filter((shown) => !isEnabled(shown) || isLockedOut(shown))
    .map(({ widget }) => `button ${pathOf(widget)} shines in the dark, but takes no tap`);
}

function cutRings(all: readonly Shown[]): string[] {
  const { width, height } = screenBox();
  return all
    .filter(({ widget }) => RINGS.includes(widget.getName()))
    .filter(({ widget, box }) => {
      const { x: drawnAt } = widget.getScale();
      const line = shrunk(box, SOFT_EDGE.ring * drawnAt);
      const { x, y, ...size } = grown(line, widestScale(widget) / drawnAt);
      return x < -1 || y < -1 || x + size.width > width + 1 || y + size.height > height + 1;
    })
    .map(({ widget }) => `the ring ${pathOf(widget)} leaves the screen`);
}

/** Leads the pulse once around. */
function widestScale(ring: Widget): number {
  const scales = Array.from({ length: FRAMES }, () => {
    ring.__updateSelf(PULSE_S / FRAMES);
    return ring.getScale().x;
  });
  return Math.max(...scales);
}

function grown({ x, y, width, height }: Rect, factor: number): Rect {
  const [dx, dy] = [(width * (factor - 1)) / 2, (height * (factor - 1)) / 2];
  return { x: x - dx, y: y - dy, width: width + 2 * dx, height: height + 2 * dy };
}

function shrunk({ x, y, width, height }: Rect, px: number): Rect {
  return { x: x + px, y: y + px, width: width - 2 * px, height: height - 2 * px };
}
