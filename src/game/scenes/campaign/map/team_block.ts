// The player's team in the upper left corner of the map, with its power. A tap on a hero opens the heroes' screen.
import { loadLayout } from "#engine/reflect/load_layout";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Point } from "#platform/geometry";
import { CreateAvatarWidget } from "../../../client/ui/heroes/avatar_widget";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";

const TILE_WIDTH = 128;
/** px: the block's lower right corner with a full team. */
const CORNER: Point = { x: 154, y: 328 };
/** px from a point's centre to the sides of its medal and to the top of its power. */
const POINT_REACH: Point = { x: 56, y: 76 };
/** px at the right edge that the offers take. */
const OFFERS_WIDTH = 206;
/**
 * By which the map may rest beside the place asked for, in steps of so many px; further while heroes are missing, and
 * for a notice.
 */
const FURTHEST_SHIFT = { fullTeam: "0.15vw", smallTeam: "0.28vw", notice: "0.34vw" } as const;
const SHIFT_STEP = 20;
/** The act's story half under the block is as bad as so many px of a point. */
const TORN_STORY = 50;

export function makeTeamBlock(): Widget {
  return loadLayout("ui:campaign/map/team_icons.json");
}

/**
 * How far to move the map so that the block covers the least of its points and no part of its story, and the
 * offers the least of a notice that ends there: all in px of the screen.
 */
export function restingShift(
  points: readonly Point[],
  story: { left: number; right: number },
  noticeEnd = 0,
): number {
  const passing = points.filter(({ y }) => y - POINT_REACH.y < CORNER.y);
  const offersLeft = units.map("1vw") - OFFERS_WIDTH;
  // It disappears behind a full team, but shows beneath a smaller one.
  const isFull = game.Profile.getTeam().length === Player.teamSize;
  const outOfSight = isFull ? CORNER.x : 0;
  const isTorn = (shift: number) =>
    story.left + shift < CORNER.x && story.right + shift > outOfSight;
  const covered = (shift: number) =>
    (isTorn(shift) ? TORN_STORY : 0) +
    passing.reduce(
      (sum, { x }) => {
        const left = Math.max(0, x + shift - POINT_REACH.x);
        return sum + Math.max(0, Math.min(CORNER.x, x + shift + POINT_REACH.x) - left);
      },
      // A text suffers more than a medal.
      2 * Math.max(0, noticeEnd + shift - offersLeft),
    );
  const reason = noticeEnd > offersLeft ? "notice" : isFull ? "fullTeam" : "smallTeam";
  const furthest = units.map(FURTHEST_SHIFT[reason]);
  let best = 0;
  for (let px = SHIFT_STEP; px <= furthest; px += SHIFT_STEP) {
    for (const shift of [px, -px]) if (covered(shift) < covered(best)) best = shift;
  }
  return best;
}

export function showTeam(block: Widget, team: readonly PlayerHero[]): void {
  const tiles = block.requireChild("avatars_block", Widget);
  for (const tile of [...tiles.getChildren()]) {
    tile.cleanup(true);
    tile.removeFromParent();
  }
  const heroes = team.slice(0, Player.teamSize);
  for (const [index, hero] of heroes.entries()) {
    const tile = CreateAvatarWidget(hero, {
      indicators: true,
      synergy: false,
      btnEdit: false,
      btnInfo: false,
      size: { width: TILE_WIDTH },
    });
    tile.getTag().index = index;
    tile.setEnabled(true);
    tile.onClicked.connect(() => Navigator.showHeroesCollection({ activeHeroId: hero.heroId }));
    tiles.addChild(tile);
  }
  const power = heroes.reduce((sum, hero) => sum + hero.power, 0);
  block.requireChild("power_lbl", Label).setText(NumberFormatter.numberToStringWithSpace(power));
}
