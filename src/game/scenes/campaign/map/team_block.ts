// The player's team at the left edge of the map, with its power. A tap on a hero opens the heroes' screen.
import { loadLayout } from "#engine/reflect/load_layout";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { CreateAvatarWidget } from "../../../client/ui/heroes/avatar_widget";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { Navigator } from "../../../core/navigation/navigator";

export function makeTeamBlock(): Widget {
  const block = loadLayout("ui:campaign/map/team_icons.json");
  block.setAnchor({ parent: { x: 0.09, y: 0.4722 }, self: { x: 0.5, y: 0.5 } });
  return block;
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
      size: units.size("0.137vw", "0.0673vw"),
    });
    tile.getTag().index = index;
    tile.setEnabled(true);
    tile.onClicked.connect(() => Navigator.showHeroesCollection({ activeHeroId: hero.heroId }));
    tiles.addChild(tile);
  }
  const power = heroes.reduce((sum, hero) => sum + hero.power, 0);
  block.requireChild("power_lbl", Label).setText(NumberFormatter.numberToStringWithSpace(power));
}
