// Choosing the hero for one place of a team. The screen changes the list it is given; its opener stores it.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import { PlayerPanelController } from "../../../client/ui/menu/player_panel_controller";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { LargeHeroScene } from "../large_hero_scene";
import { CharacterBlockController } from "./character_block_controller";
import { TeamScrollController } from "./team_scroll_controller";

/**
 * Lets the player look through his heroes and put one into a given place of a team. The list on
 * one side reports a tapped hero, select() passes him to the details block and picks the matching
 * button, and confirm() writes the choice into the team. The list and the details hold the same
 * team array as the data, so it must be changed in place, not exchanged for a new one. The opener
 * hears of a change through replaceCharacter, before the screen navigates back.
 */
export interface TeamReplaceData {
  team: (PlayerHero | undefined)[];
  playerHeroData: {
    /** Who holds the place now. */
    playerHero: PlayerHero | undefined;
    /**
     * Index into `team` of the place to fill.
     */
    position: number;
    /** They may be looked at, but not put into the team. */
    disabledHeroesUids?: string[];
  };
}

export class TeamReplaceScene extends LargeHeroScene {
  /** With the list that the screen was given, now changed. */
  readonly replaceCharacter = new Event<[team: TeamReplaceData["team"]]>(
    "team_replace.character_selected",
  );
  private readonly block = loadLayout("ui:team/team_replace/right_block.json");
  private readonly details: CharacterBlockController;
  private readonly list: TeamScrollController;
  private selected: PlayerHero;

  constructor(private readonly data: TeamReplaceData) {
    super();
    const { team, playerHeroData } = data;
    const { playerHero, disabledHeroesUids = [] } = playerHeroData;
    // For an empty place the screen starts with the player's first hero, so there is someone to
    // show from the beginning.
    const first = playerHero ?? game.PlayerEntity.getPlayerHeroes()[0];
    if (!first) throw new Error("The player has no hero to choose");
    this.selected = first;
    const listPanel = loadLayout("ui:team/team_replace/characters_scroll.json");
    this.details = new CharacterBlockController(this.block, team);
    // The base class pauses and resumes the figure through this field, so it has to be the one
    // that the details block draws.
    this.figure = this.details.figure;
    this.list = new TeamScrollController(
      listPanel.requireChild("list", Widget),
      team,
      first,
      disabledHeroesUids,
    );
    this.list.characterSelectedEvent.connect((hero, isForbidden) => this.select(hero, isForbidden));
    // The list does not report its initial choice, so the details and the button are set here by
    // hand. The entries of disabledHeroesUids are compared with heroId.
    this.select(first, disabledHeroesUids.includes(first.heroId));
    this.__buildUi(listPanel);
  }

  override onEnter(): void {
    super.onEnter();
    game.LogService.addEntry(TransitionLog.TeamReplace, this.selected.heroId);
    this.refresh();
    // Listens through whileShown, after a first refresh that catches up with what changed while
    // another screen was on top.
    this.whileShown.listen(game.Profile.changed, () => this.refresh());
  }

  /** New equipment comes from the screen above this one, a new level from a card on it. */
  private refresh(): void {
    this.details.refresh();
    this.list.refresh();
  }

  private __buildUi(listPanel: Widget): void {
    const { block } = this;
    Scene.attachBackground(this, "textures_ui:bg_right_light");
    const root = new Widget();
    const pane = new Widget(root);
    pane.setName("pane");
    pane.addChild(block);
    pane.addChild(listPanel);
    this.playerPanel = new PlayerPanelController(pane);
    addBackButton(pane, () => Navigator.navigateBack());
    block.requireChild("btn_in_team", Button).onClicked.connect(() => this.confirm());
    block
      .requireChild("btn_inventory", Button)
      .onClicked.connect(() => Navigator.showHeroInventory({ currentPlayerHero: this.selected }));
    giveRoot(this, 0, root);
  }

  private select(hero: PlayerHero, isForbidden: boolean): void {
    this.selected = hero;
    this.details.setHero(hero);
    this.__refreshInTeamButton(isForbidden);
  }

  private __refreshInTeamButton(isForbidden: boolean): void {
    // The two buttons take turns: a forbidden hero gets the locked one. confirm() does not ask
    // about the ban again, so it relies on its button being hidden.
    this.block.requireChild("btn_in_team", Widget).setHidden(isForbidden);
    this.block.requireChild("btn_in_team_locked", Widget).setHidden(!isForbidden);
  }

  /** A hero from another place of the team swaps with the one who is replaced. */
  private confirm(): void {
    const { selected } = this;
    const { team, playerHeroData } = this.data;
    const { playerHero, position } = playerHeroData;
    // Confirming the hero who already holds the place changes nothing and sends no event; the
    // screen just closes.
    if (selected.heroId !== playerHero?.heroId) {
      // The old place is filled before the new one. With team [A, B, C], position 0 and C chosen,
      // place 2 gets A and then place 0 gets C: [C, B, A]. In the other order the loop would also
      // find C at his new place and overwrite him. If nobody held the place, the chosen hero's old
      // place becomes undefined; if he was not in the team, the loop changes nothing.
      team.forEach((hero, place) => {
        if (hero?.heroId === selected.heroId) team[place] = playerHero;
      });
      team[position] = selected;
      this.replaceCharacter.notify(team);
    }
    Navigator.navigateBack();
  }
}
