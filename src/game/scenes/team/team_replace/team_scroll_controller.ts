// All heroes of the player as tiles, one of them chosen.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { showSynergyPips } from "../../../client/ui/heroes/avatar_refresh";
import type { AvatarTile } from "../../../client/ui/heroes/avatar_tile";
import { CreateAvatarWidget } from "../../../client/ui/heroes/avatar_widget";
import {
  type AvatarState,
  AvatarStateDisabled,
  DefaultHeroStateDataSource,
} from "../../../client/ui/heroes/hero_state";
import { BAR_BREADTH } from "../../../client/ui/lists/scroll_area";
import { ScrollList } from "../../../client/ui/lists/scroll_list";
import { game } from "../../../globals";

/**
 * Shows the player's heroes in a grid of three columns and keeps track of the chosen one. The grid
 * is filled once, in the constructor, and refresh() asks the list to renew its cells, which are
 * built from the current team and choice. A tap on another tile first moves the choice here, then
 * refreshes, then tells the listener, along with whether that hero is forbidden.
 */
const COLUMNS = 3;
/** Places that no hero has yet are shown empty, up to this many: they fill the panel. */
const PLACES = 15;
/**
 * The gap between tiles of one row, and also the padding of the list.
 */
const SPACING = 10;
const ROW_SPACING = 16;
/**
 * Height divided by width, about 0.49.
 */
const TILE_PROPORTIONS = 92 / 187;

class QuorFinalFightHeroStateDataSource extends DefaultHeroStateDataSource {
  constructor(private readonly isForbidden: boolean) {
    super();
  }

  override query(hero: PlayerHero): AvatarState {
    // The ban goes before any other state of the hero; without it the default source decides.
    return this.isForbidden ? AvatarStateDisabled : super.query(hero);
  }
}

export class TeamScrollController {
  /** When another tile than the chosen one is tapped. */
  readonly characterSelectedEvent = new Event<[hero: PlayerHero, isForbidden: boolean]>(
    "team_scroll.character_selected",
  );
  private readonly list: ScrollList<PlayerHero | undefined>;

  constructor(
    box: Widget,
    private readonly team: readonly (PlayerHero | undefined)[],
    private selected: PlayerHero,
    private readonly forbidden: readonly string[],
  ) {
    this.list = new ScrollList({
      makeCell: (hero) =>
        hero
          ? this.createCharacterBlock(hero)
          : loadLayout("ui:team/team_replace/empty_place.json"),
      // Reads this.list, so it may run only after the constructor has assigned that field.
      cellSize: () => {
        const widest = (this.list.getWidth() - BAR_BREADTH) / COLUMNS - SPACING;
        // Fifteen places in three columns make five rows that should fit without scrolling. A list
        // 500 high leaves 500 / 5 - 16 - 1 = 83 for a tile, which allows a width of 83 / 0.492,
        // rounded down to 168, unless the columns are narrower.
        const highest = this.list.getHeight() / (PLACES / COLUMNS) - ROW_SPACING - 1;
        const width = Math.floor(Math.min(widest, highest / TILE_PROPORTIONS));
        return { width, height: width * TILE_PROPORTIONS };
      },
      perLine: COLUMNS,
      spacing: ROW_SPACING,
      cellSpacing: SPACING,
      padding: SPACING,
      centresShortContent: true,
    });
    box.addChild(this.list);
    this.__setHeroes();
  }

  private __setHeroes(): void {
    const heroes = game.PlayerEntity.getPlayerHeroes();
    // Rounded up to full rows, with 15 as the least: 4 heroes give 15 places, 16 heroes give 18.
    // Indexes past the last hero yield undefined, which makeCell turns into an empty place.
    const length = Math.max(Math.ceil(heroes.length / COLUMNS) * COLUMNS, PLACES);
    this.list.setItems(Array.from({ length }, (_, i) => heroes[i]));
    this.list.reveal(heroes.indexOf(this.selected));
  }

  refresh(): void {
    this.list.refresh();
  }

  createCharacterBlock(hero: PlayerHero): AvatarTile {
    const isForbidden = this.forbidden.includes(hero.heroId);
    // Empty places drop out here, since flatMap flattens the empty array away.
    const teamIds = this.team.flatMap((member) => member?.heroId ?? []);
    const source = new QuorFinalFightHeroStateDataSource(isForbidden);
    const tile = CreateAvatarWidget(hero, { indicators: true }, source);
    tile.setName(hero.heroId);
    tile.update(0);
    showSynergyPips(tile, hero, teamIds);
    tile.parts.require("in_team_decal", Widget).setVisible(teamIds.includes(hero.heroId));
    if (hero.heroId === this.selected.heroId) {
      tile.parts.require("selected_background", Widget).setHidden(false);
      // A chosen tile's countdown would stand still.
      if (!isForbidden) tile.parts.require("training_block", Widget).setHidden(true);
    }
    tile.onClicked.connect(() => {
      // A second tap on the chosen tile does nothing, so listeners hear only of real changes.
      if (hero.heroId === this.selected.heroId) return;
      // Has to come before refresh(), because a tile takes its selected background from this field
      // when it is built.
      this.selected = hero;
      this.refresh();
      this.characterSelectedEvent.notify(hero, isForbidden);
    });
    return tile;
  }
}
