// Where a player without a clan finds one or founds his own.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { TextButton } from "#engine/ui/text_button";
import type { Clan } from "#game_core/clans/clan";
import type { ClanDetails } from "#game_core/clans/clan_details";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { platform } from "#platform/platform";
import { makeMainButton } from "../../../client/ui/buttons/buttons_factory";
import { showQuestion } from "../../../client/ui/dialogs/question_popup";
import type { TextField } from "../../../client/ui/text_field";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { CreateClanModal } from "../../../modals/clans/create_clan_modal";
import { ClanScreen, readAll } from "../clan_screen";
import { ClanSearchController } from "./clan_search_controller";

/** Of the screen's height. */
const SEARCH_TOP = 0.117;
/** While a request to join is open, the server is asked this often how things stand. */
const NEWS_SECONDS = 5;

/**
 * The requests to join are loaded before the clans, because a row gets its mark from them when it
 * is built. Membership is noticed by watching the player's clan id, whichever answer has changed
 * it.
 */
export class ClanSearchScene extends ClanScreen {
  private readonly __controller = new ClanSearchController();
  private readonly __searchField: TextField;
  /**
   * True until the first answer about the requests has come. After that, entering the screen only
   * renews the marks and leaves the clans found so far in the list.
   */
  private __buildList = true;
  /** The player has a clan and knows it. */
  private hasJoined = false;

  constructor() {
    super(false);
    const controller = this.__controller;
    controller.onClanClicked.connect((clan) => this.__workflow.showClanInfoById(clan));
    const searchLine = loadLayout("ui:clans/search_line.json");
    searchLine.requireChild("btn_search", Button).onClicked.connect(() => this.search());
    this.addCentred(searchLine, SEARCH_TOP);
    this.pane.addChild(controller.buildClanList());
    this.addMainButton("btn_create", "clans_create_btn", () => this.askForClanName());
    // Needs the search line, over whose "input" it is laid.
    this.__searchField = controller.buildSearchField(searchLine);
    this.__searchField.onReturn = () => this.search();
    this.addChild(this.__searchField);
  }

  override onEnter(): void {
    super.onEnter();
    game.LogService.addEntry(TransitionLog.ClanList);
    this.whileShown.every(0, () => this.noticeMembership());
    this.whileShown.every(NEWS_SECONDS, () => {
      // Without an open request nobody can let the player in, so the server is left alone. Once he
      // has a clan, asking stops as well.
      const isWaiting = this.__controller.__joinRequestsList.length > 0;
      if (isWaiting && !this.hasJoined) Server.loadResources(undefined);
    });
    this.loadJoinRequests();
  }

  private loadJoinRequests(): void {
    this.__workflow.getClanJoinRequests(
      undefined,
      (answer) => {
        // Must come before the list is built or refreshed, as buildRow looks up each clan in it.
        // After a refusal the old requests stay, and the clans are shown all the same.
        if (answer.success) this.__controller.__joinRequestsList = readAll(answer.requests);
        else platform.log.log(`Clans: no requests to join, ${answer.errorMessage}`);
        if (this.__buildList) this.loadClans("");
        else this.__controller.refreshJoinRequests();
        // Not reached when the connection fails, so the next entry still loads the clans.
        this.__buildList = false;
      },
      () => this.tellRefusal(),
    );
  }

  /** Any answer may bring the news. His clan's screen then takes the place of this one. */
  private noticeMembership(): void {
    const { clanId } = game.PlayerEntity;
    // While another message is open nothing is marked as told, so a later turn tries again.
    if (!clanId || this.hasJoined || this.isMessageOpen()) return;
    // Set before the message opens, or the next turn would tell him once more.
    this.hasJoined = true;
    this.tell("clans_now_member", () =>
      this.__workflow.getClanInfo(
        clanId,
        undefined,
        (clan) => Navigator.showClanInfo(clan, false, true),
        () => Navigator.navigateBack(),
      ),
    );
  }

  /** It is read first; the form for a new clan is none. */
  private isMessageOpen(): boolean {
    const dialog = this.root.getTouchesHandler().getCurrentModal();
    // The form for a new clan is also a modal, but its root is among those of the Navigator. With
    // only the form open the result is therefore false, and the news may appear over it.
    const forms = Navigator.currentModals.map((modal) => modal.getRootWidget());
    return dialog !== undefined && !forms.includes(dialog);
  }

  // ───────── searching ─────────

  /** Blanks alone are none. */
  private get __query(): string {
    // The blanks are cut off only for the test: " red " is sent to the server with its blanks.
    const { text } = this.__searchField;
    return text.trim() ? text : "";
  }

  private search(): void {
    this.loadClans(this.__query);
  }

  private loadClans(query: string): void {
    this.__workflow.getClansList(
      query,
      undefined,
      (answer) => {
        if (!answer.success) return this.tellRefusal(answer);
        const clans = readAll<Clan>(answer.clans);
        // An empty result empties the list too; the full one returns when the popup is closed.
        this.__controller.refreshClansList(clans);
        if (query && clans.length === 0) this.tellNothingFound();
      },
      () => this.tellRefusal(),
    );
  }

  private tellNothingFound(): void {
    // Called without clans, this brings back the first list the controller was given, with no new
    // request.
    const onClosed = () => this.__controller.refreshClansList();
    const popup = showQuestion(this.root, "clans_not_found", { onClosed });
    popup.requireChild("btn_right", Button).setHidden(true);
    const ok = popup.requireChild("btn_left", TextButton);
    ok.setText(new LocalizedString("clans_leave_ok"));
    makeMainButton(ok);
  }

  // ───────── founding ─────────

  private askForClanName(): void {
    const modal = new CreateClanModal();
    const field = this.__controller.buildSearchField(modal.getRootWidget()!);
    // The return key also works while the OK button is disabled, so blank names have to be stopped
    // here as well.
    const create = () => field.text.trim() && this.create(field.text);
    field.onTextChanged = (text) => modal.__setOkButtonEnabled(text.trim() !== "");
    field.onReturn = create;
    modal.onCreateClicked.connect(create);
    // The field is a child of the scene, not of the modal, and would stay on the screen after the
    // form has closed.
    modal.lifetime.onEnd(() => field.removeFromParent());
    Navigator.showModal(modal);
    this.addChild(field);
    field.focus();
  }

  private create(name: string): void {
    this.__workflow.createClan(name, "", undefined, (answer) => {
      if (answer.success) {
        const clan = SerializationService.deserialize<ClanDetails>(answer.details);
        // Set together with the clan id, so that noticeMembership doesn't announce to the founder
        // his own clan.
        this.hasJoined = true;
        game.PlayerEntity.clanId = clan.id;
        Navigator.showClanInfo(clan, false, true);
      } else if (!game.PlayerEntity.clanId) {
        // Only a name that is taken gets a text of its own; other refusals get the general one.
        const isTaken = answer.errorMessage === "ALREADY_EXISTS";
        this.tellRefusal(answer, isTaken ? "dialog_clan_same_name" : undefined);
      }
    });
  }
}
