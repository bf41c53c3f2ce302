// One clan: its members for everybody, the chat for its own, the requests to join for its admin. The scene asks
// the server and switches the tabs.
import type { Event } from "#engine/events/event";
import type { Widget } from "#engine/ui/widget";
import type { ClanDetails } from "#game_core/clans/clan_details";
import type { ClanInvitation } from "#game_core/clans/clan_invitation";
import type { Message } from "#game_core/clans/message";
import type { PlayerProfile } from "#game_core/model/player/player_profile";
import type { Envelope } from "#game_core/proto/api";
import type { Scene } from "#platform/nodes/scene";
import { keepClan } from "../../../client/meta/clans/kept_clan";
import { askServer } from "../../../client/ui/dialogs/ask_server";
import type { Tabs } from "../../../client/ui/tabs/tabs";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { ClanScreen, readAll } from "../clan_screen";
import { ClanChat } from "./clan_chat";
import { ClanInfoController } from "./clan_info_controller";

/** Shares of the screen's height. */
const TABS_BOTTOM = 0.176;
const TOP_UNDER_TABS = 0.2;
const TOP = 0.117;

/**
 * The player's part in the clan is settled once, in the constructor, because tabs and buttons are
 * built from it. When comeBack finds that it has changed, it opens a new screen instead of
 * rebuilding this one.
 */
export class ClanInfoScene extends ClanScreen {
  private readonly __isMyClan: boolean;
  private readonly __clanAdmin: boolean;
  private readonly __controller: ClanInfoController;
  private readonly __infoTab: Widget;
  /**
   * Built at the first click on its bookmark, like the chat tab. Until then it is undefined, which
   * is why showTab and comeBack reach it through `?.`.
   */
  private __invitedTab: Widget | undefined;
  private __chatTab: Widget | undefined;
  /**
   * A child of the scene only while the chat tab is chosen; showTab puts it in and takes it out.
   */
  private __chatNode: ClanChat | undefined;
  /**
   * Undefined on a stranger's clan, which gets no tabs.
   */
  private bookmarks: Tabs<Event> | undefined;
  /** Up to this instant, messages of unknown senders have made the screen load the clan again. */
  private strangersSeenUntil = 0;
  /** The player is out of the clan and knows it. */
  private hasLeft = false;

  /** `__submitted`: the player has asked to join. `isNew`: the clan has changed since it was opened before. */
  constructor(
    private clan: ClanDetails,
    private readonly __submitted = false,
    private readonly isNew = false,
  ) {
    // Asked of the parameter, since `this` can't be used before super returns; the field with the
    // same answer is set right after.
    super(isMine(clan));
    this.__isMyClan = isMine(clan);
    this.__clanAdmin = isLedByMe(clan);
    this.__controller = new ClanInfoController(clan);
    this.__controller.onProfileClicked.connect((info) => this.__workflow.showProfile(info));
    this.__infoTab = this.__controller.buildInfoTab(this.__isMyClan);
    this.addCentred(this.__infoTab, this.__isMyClan ? TOP_UNDER_TABS : TOP);
    if (this.__isMyClan) this.addBookmarks();
    const hasRoom = clan.membersList.length < clan.membersMax;
    // Joining is offered to a player without a clan who has not asked yet, and only while a place
    // is free: with 30 members of 30 there is no button.
    if (!game.PlayerEntity.clanId && !this.__submitted && hasRoom) {
      this.addMainButton("btn_join", "clans_join", () => this.join());
    }
  }

  /**
   * With `isNew`, an older screen of the same clan is outdated even if the player's clan id has
   * stayed the same, which the inherited test would miss: he may have become its admin.
   */
  override outdates(beneath: Scene): boolean {
    const isSameClan = beneath instanceof ClanInfoScene && beneath.clan.id === this.clan.id;
    // Beneath a stranger's clan they stay, and tell him what has become of his own.
    return (this.isNew && isSameClan) || (this.__isMyClan && super.outdates(beneath));
  }

  override onEnter(): void {
    super.onEnter();
    game.LogService.addEntry(TransitionLog.ClanInfo, this.clan.id);
    this.whileShown.every(1, () => this.__notifyChat(), "chat_notification");
    this.whileShown.every(0, () => this.noticeLostMembership());
    this.__notifyChat();
    // The first entry shows the clan given to the constructor without loading it again. A later
    // one goes through comeBack, which asks the server for it.
    if (this.__initialized) this.comeBack();
    else this.refreshMembers();
    this.__initialized = true;
  }

  private addBookmarks(): void {
    const controller = this.__controller;
    this.bookmarks = controller.buildBookmarks(this.__clanAdmin);
    this.addCentred(this.bookmarks.root, TABS_BOTTOM, 1);
    // addChat sets `__chatTab` before showTab starts, and showTab depends on that: it shows and
    // hides only the tabs it finds in the fields.
    controller.onChatClicked.connect(() => this.showTab(this.__chatTab ?? this.addChat()));
    controller.onInfoClicked.connect(() => this.showTab(this.__infoTab));
    // The requests are loaded at each click, not just the first, as they may change while another
    // tab is open.
    controller.onInvitedClicked.connect(() => {
      this.showTab(this.__invitedTab ?? this.addInvited());
      this.loadInvitations();
    });
    controller.onAcceptClicked.connect((id) => this.answerInvitation(id, true));
    controller.onDenyClicked.connect((id) => this.answerInvitation(id, false));
    controller.onLeaveClicked.connect(() => this.leave());
  }

  private showTab(chosen: Widget): void {
    for (const tab of [this.__infoTab, this.__invitedTab, this.__chatTab]) {
      tab?.setVisible(tab === chosen);
    }
    // Taken out first in either case, so that a second click on the chat's bookmark doesn't add
    // the node twice.
    this.__chatNode?.removeFromParent();
    if (this.__chatNode && chosen === this.__chatTab) this.addChild(this.__chatNode);
    // Has to follow the change of tabs, as it clears the chat's notifications only if the chat tab
    // is visible.
    this.__notifyChat();
  }

  // ───────── members ─────────

  private refreshMembers(): void {
    if (this.__isMyClan) keepClan(this.clan);
    this.__controller.fillHeaderInfo(this.clan);
    this.loadProfiles(this.clan.membersList, (all) => this.__controller.fillMembersList(all));
  }

  private loadProfiles(ids: number[], onLoaded: (profiles: PlayerProfile[]) => void): void {
    this.__workflow.getProfiles(
      ids,
      undefined,
      (answer) => (answer.success ? onLoaded(readAll(answer.profiles)) : this.tellRefusal(answer)),
      () => this.tellRefusal(),
    );
  }

  /** Members may have come and gone while another screen was on top, and with them the player's part in the clan. */
  private comeBack(): void {
    // Nothing is worth loading then; noticeLostMembership, which runs as long as the screen is
    // shown, does the telling.
    if (this.isMembershipLost()) return;
    if (this.__invitedTab?.isHidden() === false) this.loadInvitations();
    this.reloadClan((clan) => {
      // If the player was a plain member and now leads the clan, `__clanAdmin` is false but
      // isLedByMe is true. The bookmarks were built for the old part, so a new screen is needed.
      const isSamePart = isMine(clan) === this.__isMyClan && isLedByMe(clan) === this.__clanAdmin;
      if (isSamePart) this.refreshMembers();
      else Navigator.showClanInfo(clan, false, true);
    });
  }

  /**
   * Replaces `clan`, then calls `onLoaded` only if the player is still in it, so the callers
   * needn't check that themselves.
   */
  private reloadClan(
    onLoaded: (clan: ClanDetails) => void,
    onFailed = () => this.tellRefusal(),
  ): void {
    const onClan = this.whileShown.guard((clan: ClanDetails) => {
      this.clan = clan;
      if (!this.isMembershipLost()) onLoaded(clan);
    });
    this.__workflow.getClanInfo(this.clan.id, undefined, onClan, onFailed);
  }

  // ───────── joining and leaving ─────────

  private join(): void {
    // The list's mark for an open request isn't set here: a ClanSearchScene asks for the requests
    // again whenever it is entered.
    askServer(
      Server.joinClan,
      { id: this.clan.id },
      { name: "joinClan", host: this.root, onGranted: () => Navigator.navigateBack() },
    );
  }

  private leave(): void {
    this.__workflow.leaveClan(this.clan.id, undefined, (answer) => {
      if (!answer.success) return this.tellRefusal(answer);
      // Without this, the null below would count as a lost membership, and noticeLostMembership
      // would report to the player what he has just done himself.
      this.hasLeft = true;
      game.PlayerEntity.clanId = null;
      Navigator.showClansList(true);
    });
  }

  /**
   * Compares the part at building time with the present one. A screen built for the player's own
   * clan 7 gives true once his clan id is null or 9; a stranger's clan gives false throughout.
   */
  private isMembershipLost(): boolean {
    return this.__isMyClan && !isMine(this.clan);
  }

  /** Any answer may bring the news. */
  private noticeLostMembership(): void {
    if (this.hasLeft || !this.isMembershipLost()) return;
    // Set before the message opens, as this method is called again and again and would otherwise
    // open one each time.
    this.hasLeft = true;
    this.__chatNode?.removeFromParent();
    this.tell("clans_no_longer_member", () => {
      if (game.PlayerEntity.clanId) Navigator.navigateBack();
      else Navigator.showClansList(true);
    });
  }

  /** Who is out of the clan is told just that. */
  protected override tellRefusal(answer?: Envelope): void {
    if (!this.isMembershipLost()) super.tellRefusal(answer);
  }

  // ───────── chat ─────────

  private addChat(): Widget {
    const tab = this.__controller.buildChatTab();
    // The node is made here but not added to the scene; showTab does that when it shows the tab.
    const chat = new ClanChat(this.clan.id, tab, this.__controller.buildChatInput(tab));
    chat.onMessages.connect((messages, saveOffset) => {
      this.__controller.refreshMessages(messages, saveOffset);
      this.lookForNewMembers(messages);
    });
    chat.onRefused.connect((answer) => this.tellRefusal(answer));
    chat.onSendFailed.connect(() => this.tell("dialog_server_fail"));
    this.pane.addChild(tab);
    this.__chatTab = tab;
    this.__chatNode = chat;
    return tab;
  }

  private lookForNewMembers(messages: readonly Message[]): void {
    // Stops at the first unknown sender, so it yields the newest such message only if the list
    // begins with the newest.
    const newest = messages.find(({ senderId }) => !this.__controller.findProfileById(senderId));
    if (!newest || newest.sentAt.getTime() <= this.strangersSeenUntil) return;
    // Someone who wrote and then left stays unknown even after a reload. With this mark at 1000,
    // his message from 1000 is passed over, and one from 1500 loads the clan again. It is set
    // before the request, so the same messages don't start a second one meanwhile.
    this.strangersSeenUntil = newest.sentAt.getTime();
    this.reloadClan(() => this.refreshMembers());
  }

  private __notifyChat(): void {
    const notifications = game.Profile.getNotifications();
    // Cleared before the count is read, so the badge doesn't announce what the player has before
    // his eyes.
    if (this.__chatTab?.isHidden() === false) notifications.clear("chat");
    this.bookmarks?.setBadge(notifications.getCount("chat"));
  }

  // ───────── requests to join ─────────

  private addInvited(): Widget {
    this.__invitedTab = this.__controller.buildInvitedTab();
    this.addCentred(this.__invitedTab, TOP_UNDER_TABS);
    return this.__invitedTab;
  }

  private loadInvitations(): void {
    this.__workflow.getInvitations(this.clan.id, undefined, (answer) => {
      if (answer.success) this.showInvitations(readAll(answer.invitations));
      else this.tellRefusal(answer);
    });
  }

  private showInvitations(invitations: ClanInvitation[]): void {
    if (invitations.length === 0) {
      this.__controller.fillInvitedList([]);
      return;
    }
    // A row shows a profile, but accepting or denying needs the id of the request. Request 40 of
    // player 7 is kept as 7 → 40 and becomes the row with id 40 and profile 7. If a player occurs
    // twice, the later request counts.
    const idOf = new Map(invitations.map(({ playerId, id }) => [playerId, id]));
    this.loadProfiles([...idOf.keys()], (profiles) => {
      const rows = profiles.map((profile) => ({ id: idOf.get(profile.id)!, profile }));
      this.__controller.fillInvitedList(rows);
    });
  }

  private answerInvitation(id: number, accept: boolean): void {
    this.__workflow.updateInvitation(
      this.clan.id,
      id,
      accept,
      undefined,
      (answer) => {
        if (answer.success) {
          this.clan.membersList = answer.membersList.map(Number);
          this.clan.rating = answer.clanRating;
          this.refreshMembers();
        } else this.tellRefusal(answer);
        // Also after a refusal: who has joined another clan meanwhile asks no more.
        this.loadInvitations();
      },
      // He has just been told that the line is down.
      () => {
        // The server may have carried out the answer although its reply got lost, so both lists
        // are loaded afresh.
        const refresh = () => {
          this.refreshMembers();
          this.loadInvitations();
        };
        // The empty handler replaces the default one, which would open a second message about the
        // same failure.
        this.reloadClan(refresh, () => {});
      },
    );
  }
}

/**
 * Reads the player's clan id at each call, so the result for the same clan can change while a
 * screen is open.
 */
function isMine({ id }: ClanDetails): boolean {
  return game.PlayerEntity.clanId === id;
}

function isLedByMe({ adminId }: ClanDetails): boolean {
  return game.PlayerEntity.id === adminId;
}
