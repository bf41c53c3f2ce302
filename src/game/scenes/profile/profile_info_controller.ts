// Builds what the profile screen shows and tells what the player wants; the screen asks the server.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { PlayerHero } from "#game_core/model/player/player_hero";
import type { Id, ShownTeam } from "#game_core/proto/api";
import { describeError } from "#platform/describe_error";
import { platform } from "#platform/platform";
import type { ProfileInfo } from "../../client/meta/profile/profile_info";
import { showQuestion } from "../../client/ui/dialogs/question_popup";
import { CreateAvatarWidget } from "../../client/ui/heroes/avatar_widget";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { LoadAvatar } from "../../client/ui/players/load_avatar";
import { rootOf } from "../../core/navigation/root_of";
import type { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";
import { askForName } from "../../modals/profile/profile_rename_popup";

/**
 * All methods but the bookmarks work on one tab, loaded together with the controller. The scene
 * calls buildInfoTab first and may add the team and the clan's name later, when the server
 * answers. Wishes leave through the two events, so nothing happens on them until the scene has
 * connected its handlers.
 */
export class ProfileInfoController {
  readonly onEditNameClicked = new Event<[name: string]>("profile.edit_name.click");
  readonly onKickClicked = new Event<[playerId: Id]>("profile.kick.click");
  private readonly __infoTab = loadLayout("ui:profile/profile_block.json");
  /**
   * The order of these fields matters: the map is made from the loaded tab, and the name label is
   * taken from the map.
   */
  private readonly ui = Widget.buildChildrenMap(this.__infoTab);
  private readonly __nameLbl = this.ui.require("lbl_name", Label);

  constructor(
    private readonly __profileInfo: ProfileInfo["profile"],
    private readonly __scene: Scene,
  ) {}

  /**
   * Compared by id, since names can differ between the list and the player's own record. It
   * decides which name is shown and which button is offered.
   */
  get isOwn(): boolean {
    return this.__profileInfo.id === game.PlayerEntity.id;
  }

  /** There is one tab only, so its caption is the panel's title. */
  buildBookmarks(): Widget {
    return loadLayout("ui:profile/title.json");
  }

  /**
   * Meant for one call per controller: it returns the same tab each time, and another call would
   * connect the button's handler again.
   */
  buildInfoTab(action: ProfileInfo["action"]): Widget {
    const { rating, avatarUrl } = this.__profileInfo;
    this.showName();
    this.ui.require("rating", Label).setText(NumberFormatter.numberToStringWithSpace(rating));
    this.buildAvatar(this.ui.require("avatar", Image), avatarUrl);
    // The own profile goes first, so a player who opens himself with the "kick" action can rename
    // himself but gets no kick button.
    if (this.isOwn) this.offerRenaming();
    else if (action === "kick") this.offerKick();
    return this.__infoTab;
  }

  buildAvatar(image: Image, url: string | null | undefined): void {
    LoadAvatar(image, url);
  }

  /**
   * Each call appends a new block to the tab and replaces none, so call it once per profile.
   */
  buildTeamBlock({ power, heroes }: ShownTeam): void {
    const block = loadLayout("ui:profile/team_block.json");
    const powerText = NumberFormatter.numberToStringWithSpace(power);
    block.requireChild("heroes_power_lbl", Label).setText(powerText);
    const tiles = block.requireChild("avatars_block", Widget);
    // Tiles keep the order of the heroes, and one that cannot be built is replaced by a
    // placeholder, so their number still matches the team.
    for (const { uid, level } of heroes) tiles.addChild(heroTile(uid, level));
    this.__infoTab.addChild(block);
  }

  /**
   * Puts the name in brackets, "Wolves" becoming "[Wolves]", and unhides the label, which is not
   * touched when there is no clan.
   */
  setClanName(name: string): void {
    const label = this.ui.require("lbl_clan", Label);
    label.setText(`[${name}]`);
    label.setHidden(false);
  }

  /** The list that led here may be older than the player's own name. */
  showName(): void {
    // Read anew on each call, so that the scene can call this again after a change. A missing name
    // empties the label.
    const name = this.isOwn ? game.PlayerEntity.getPlayerName() : this.__profileInfo.name;
    this.__nameLbl.setText(name ?? "");
  }

  private offerRenaming(): void {
    this.ui.require("id_block", Widget).setHidden(false);
    this.ui.require("lbl_id", Label).setText(String(this.__profileInfo.id));
    this.ui.require("bg_name", Widget).setHidden(false);
    // The new name is only passed on. The label changes when showName runs again, not here.
    this.ui.require("btn_edit_name", Button).onClicked.connect(() => {
      askForName(this.__scene, (name) => this.onEditNameClicked.notify(name));
    });
  }

  private offerKick(): void {
    const button = this.ui.require("btn_kick", Button);
    // Runs on the player's yes, so a tap on the button alone notifies nobody.
    const onYes = () => this.onKickClicked.notify(this.__profileInfo.id);
    button.setHidden(false);
    button.onClicked.connect(() => {
      showQuestion(rootOf(this.__scene), "clans_kick_text", { onYes });
    });
  }
}

/** Only to look at. Another player may have a hero of whom this client has no record or portrait. */
function heroTile(heroId: string, level: number): Widget {
  // The try covers both the making of the hero and of his widget. Without it one unknown hero
  // would break off the loop in buildTeamBlock and leave the block out of the tab.
  try {
    const tile = CreateAvatarWidget(new PlayerHero(heroId, level));
    tile.setEnabled(false);
    return tile;
  } catch (problem) {
    platform.log.warn(`Profile: no tile for hero "${heroId}": ${describeError(problem)}`);
    return loadLayout("ui:profile/unknown_hero.json");
  }
}
