// What stands around the dashboard's panels: the game's name, and heroes of the player's team on the terrace.
import { loadLayout } from "#engine/reflect/load_layout";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { HeroFigure } from "../../../client/ui/heroes/hero_figure";
import { game } from "../../../globals";

/** On a narrower screen the panels would hide the heroes. */
const NARROWEST = "1.74vh";

export function buildScenery(): Widget {
  const scenery = loadLayout("ui:menu/dashboard/scenery.json");
  if (units.map("1vw") < units.map(NARROWEST)) return scenery;
  const [left, right] = game.Profile.getTeam();
  if (left) new HeroFigure(scenery.requireChild("left_hero", Widget)).show(left);
  if (right) {
    const box = scenery.requireChild("right_hero", Widget);
    box.setScale(-1, 1);
    new HeroFigure(box).show(right);
  }
  return scenery;
}
