// The dashboard's corner for clans: locked, an invitation to find one, or the player's own.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { Feature } from "#game_core/model/enums";
import type { Id } from "#game_core/proto/api";
import { ClansWorkflow } from "../../../client/meta/clans/clans_workflow";
import { keepClan, kept } from "../../../client/meta/clans/kept_clan";
import { showBadge } from "../../../client/ui/menu/badge";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { showClanEmblem } from "../../../client/ui/players/clan_emblem";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import { game } from "../../../globals";
import type { CornerWidget } from "./widgets_block";

const LOADER_DEGREES_PER_S = 100;
/**
 * Children of the layout by name. updateState shows exactly one of them.
 */
const BLOCKS = ["locked_block", "available_block", "active_block"] as const;

export class ClanWidget implements CornerWidget {
  private readonly root = loadLayout("ui:menu/dashboard/clan_widget.json", Button);
  private readonly ui = Widget.buildChildrenMap(this.root);
  private readonly clans = ClansWorkflow.shared();
  /** The server is asked once for each clan; the player may join another while the dashboard waits. */
  private requestedId: Id | undefined;

  constructor() {
    this.root.onClicked.connect(() => this.clans.run());
    const loader = this.ui.require("loading_icon", Widget);
    // Turns the icon with the time passed, whatever the frame rate. The remainder keeps the angle
    // below 360: from 350 degrees, 0.2 s adds 20 and gives 10.
    loader.__updateSelf = (dt) =>
      loader.setRotationDeg((loader.getRotationDeg() + LOADER_DEGREES_PER_S * dt) % 360);
    this.updateState();
  }

  getRootWidget(): Widget {
    return this.root;
  }

  /**
   * Can be called again at any time: it derives the whole look from the current state, and asks
   * the server only when the clan has changed.
   */
  updateState(): void {
    const unlocks = game.UnlockFeatureInfoService;
    const isLocked = unlocks.isFeatureLocked(Feature.Clans);
    const { clanId } = game.PlayerEntity;
    if (this.root.isDisabled() !== isLocked) this.root.setEnabled(!isLocked);
    // The lock goes first, so a player who has a clan still sees the locked block while the
    // feature is locked.
    const block = isLocked ? "locked_block" : clanId ? "active_block" : "available_block";
    for (const name of BLOCKS) this.ui.require(name, Widget).setVisible(name === block);
    if (isLocked) {
      const acc_lvl = unlocks.getLevelUnlock(Feature.Clans);
      const text = new LocalizedVariableString("locked_clans", { acc_lvl });
      this.ui.require("unlock_lbl", Label).setText(text);
    } else if (clanId) {
      // requestClan must come before showKeptClan, which compares the kept clan with requestedId.
      // The other way round, a former clan's data would still pass for the current one.
      if (clanId !== this.requestedId) this.requestClan(clanId);
      this.showKeptClan();
      showBadge(this.root, "lbl_notif", "chat");
    }
  }

  private requestClan(clanId: Id): void {
    // Set before the request goes out, so further calls of updateState do not send it again while
    // the answer is awaited.
    this.requestedId = clanId;
    showClanEmblem(this.ui.require("clan_avatar", Image), clanId);
    this.clans.getClanInfo(clanId, undefined, (clan) => {
      keepClan(clan);
      // An answer may come after the player has changed clans. If clan 7 answers when 9 has been
      // requested, the ids differ and the loading icon stays until 9 answers.
      this.showKeptClan();
    });
  }

  private showKeptClan(): void {
    // What is kept may be from an earlier clan, so it is shown only if its id matches. The id is
    // compared as text, hence String().
    const isKnown = kept("id") === String(this.requestedId);
    this.ui.require("loading_icon", Widget).setHidden(isKnown);
    for (const name of ["clan_name", "clan_avatar", "info_block"]) {
      this.ui.require(name, Widget).setVisible(isKnown);
    }
    // The labels are filled even while the data is not known. The name is hidden then, and so is
    // the info block.
    this.ui.require("clan_name", Label).setText(kept("name"));
    this.ui
      .require("rating", Label)
      .setText(NumberFormatter.numberToStringWithSpace(kept("rating")));
    this.ui.require("members", Label).setText(`${kept("members")}/${kept("membersMax")}`);
  }
}
