// Builds and fills the tabs of the clan screen, and reports what is tapped on them.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import type { ClanDetails } from "#game_core/clans/clan_details";
import type { Message } from "#game_core/clans/message";
import type { PlayerProfile } from "#game_core/model/player/player_profile";
import { TEXT_LENGTHS } from "#game_core/rules/text_lengths";
import type { ProfileInfo } from "../../../client/meta/profile/profile_info";
import { showQuestion } from "../../../client/ui/dialogs/question_popup";
import type { ScrollList } from "../../../client/ui/lists/scroll_list";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { showClanEmblem } from "../../../client/ui/players/clan_emblem";
import { LoadAvatar } from "../../../client/ui/players/load_avatar";
import { type Tab, Tabs } from "../../../client/ui/tabs/tabs";
import { TextField } from "../../../client/ui/text_field";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { runningRoot } from "../../../core/navigation/root_of";
import { buildRowList, fillLabels } from "../row_list";
import { ChatMessages } from "./chat_messages";

const MEMBER_ROW = "ui:clans/members_list_entry.json";
const INVITED_ROW = "ui:clans/invited_list_entry.json";
/** Px, from the header's upper edge. */
const MEMBERS_TOP = 112;
/**
 * The tab bar of the player's own clan costs 590 - 526 = 64 px of height.
 */
const HEIGHT_UNDER_TABS = 526;
const FULL_HEIGHT = 590;

export interface InvitedRow {
  /** Of the invitation. */
  id: number;
  profile: PlayerProfile;
}

/**
 * The parts share the clan, the profiles and the last messages. `buildBookmarks` sets `isAdmin`,
 * which member rows read when they are built, so it belongs before `fillMembersList`. Messages are
 * matched with the profiles by the sender's id.
 */
export class ClanInfoController {
  readonly onChatClicked = new Event("clan.chat");
  readonly onInfoClicked = new Event("clan.info");
  readonly onInvitedClicked = new Event("clan.invited");
  readonly onLeaveClicked = new Event("clan.leave");
  readonly onAcceptClicked = new Event<[invitationId: number]>("clan.accept");
  readonly onDenyClicked = new Event<[invitationId: number]>("clan.deny");
  readonly onProfileClicked = new Event<[info: ProfileInfo]>("clan.profile");
  /**
   * Loaded with the controller, so `fillHeaderInfo` works even before the info tab is built.
   * `buildInfoTab` adds this same widget and connects to its button, so it should run once per
   * controller.
   */
  private readonly header = loadLayout("ui:clans/clan_info_header.json");
  private isAdmin = false;
  private profiles: PlayerProfile[] = [];
  /**
   * Kept so that they can be matched again when the profiles arrive or change.
   */
  private messages: readonly Message[] = [];
  private members: ScrollList<PlayerProfile> | undefined;
  private invited: { tab: Widget; list: ScrollList<InvitedRow> } | undefined;
  private chat: ChatMessages | undefined;

  constructor(private clan: ClanDetails) {}

  /**
   * Each tab's id is the event to raise, so selecting a tab simply notifies its id.
   */
  buildBookmarks(isAdmin: boolean): Tabs<Event> {
    this.isAdmin = isAdmin;
    const all: Tab<Event>[] = [
      { id: this.onChatClicked, name: "chat_bookmark", caption: "clans_tab_chat" },
      { id: this.onInfoClicked, name: "info_bookmark", caption: "clans_tab_info" },
      { id: this.onInvitedClicked, name: "invited_bookmark", caption: "clans_tab_invited" },
    ];
    // Invitations are for the admin only. The slice drops the last entry, so that tab must stay at
    // the end of the list.
    const tabs = new Tabs(isAdmin ? all : all.slice(0, -1));
    // Set before the listener below is connected, so choosing the first tab does not raise
    // `onInfoClicked`.
    tabs.setActive(this.onInfoClicked);
    tabs.selected.connect((signal) => signal.notify());
    return tabs;
  }

  // ───────── information ─────────

  /** `isBookmarks`: it is the player's own clan. */
  buildInfoTab(isBookmarks: boolean): Widget {
    const tab = loadLayout("ui:clans/tab.json");
    tab.setHeight(isBookmarks ? HEIGHT_UNDER_TABS : FULL_HEIGHT);
    // What the header leaves to the list: 526 - 112 = 414 px under the tabs, or 590 - 112 = 478 px
    // without them.
    const height = tab.getHeight() - MEMBERS_TOP;
    this.members = buildRowList({ rowLayout: MEMBER_ROW, top: MEMBERS_TOP, height }, (profile) =>
      this.buildMemberRow(profile),
    );
    tab.addChild(this.header);
    tab.addChild(this.members);
    const leave = this.header.requireChild("btn_leave", Button);
    leave.setVisible(isBookmarks);
    // The tap only asks; `onLeaveClicked` is raised after a yes.
    leave.onClicked.connect(() => {
      showQuestion(runningRoot(), "clans_leave_text", {
        onYes: () => this.onLeaveClicked.notify(),
      });
    });
    return tab;
  }

  fillHeaderInfo(clan: ClanDetails): void {
    // Rows and messages read the admin and the member count from here when they are built. Those
    // already on screen keep their look until they are filled again.
    this.clan = clan;
    const { name, rating, membersList, membersMax } = clan;
    fillLabels(this.header, { name, rating, members: `${membersList.length}/${membersMax}` });
    showClanEmblem(this.header.requireChild("emblem", Image), clan.id);
  }

  fillMembersList(profiles: PlayerProfile[]): void {
    // The array is kept and sorted in place, so the caller's own array changes its order too.
    this.profiles = profiles;
    this.sortProfiles(profiles);
    this.members?.setItems(profiles);
    // Messages that came before their senders' profiles appear now. The reader has not asked for
    // this, so his place in the chat is kept.
    this.refreshMessages(this.messages, true);
  }

  sortProfiles(profiles: PlayerProfile[]): void {
    // 1 for the admin and 0 for others, so the admin comes first whatever his level.
    const leads = ({ id }: PlayerProfile) => Number(id === this.clan.adminId);
    // A difference of 0 passes the decision on to the next line. Levels 12 and 9 give 9 - 12 = -3,
    // which puts the 12 first; equal levels go by rating, then by who was seen last.
    profiles.sort(
      (a, b) =>
        leads(b) - leads(a) ||
        b.level - a.level ||
        b.rating - a.rating ||
        b.lastSeenAt.getTime() - a.lastSeenAt.getTime(),
    );
  }

  findProfileById(id: number): PlayerProfile | undefined {
    return this.profiles.find((profile) => profile.id === id);
  }

  private buildMemberRow(profile: PlayerProfile): Widget {
    // The action travels with the profile to `onProfileClicked`; a player who is not the admin
    // gets none.
    const row = this.buildPlayerRow(MEMBER_ROW, profile, this.isAdmin ? "kick" : undefined);
    row.requireChild("ico_admin", Image).setVisible(profile.id === this.clan.adminId);
    const lastSeen = NumberFormatter.lastSeenAt(profile.lastSeenAt);
    row.requireChild("last_seen_lbl", Label).setText(lastSeen);
    // Being online is recognised by the text's key, so renaming that key would lose the icon
    // without an error.
    if (lastSeen instanceof LocalizedString && lastSeen.key === "online") {
      row.requireChild("ico_online", Image).setBitmap("textures_ui:ico_online");
    }
    return row;
  }

  /**
   * Shared by members and invited players: both layouts need a button as root and children with
   * these names.
   */
  private buildPlayerRow(layout: string, profile: PlayerProfile, action: ProfileInfo["action"]) {
    const row = loadLayout(layout, Button);
    fillLabels(row, { name: profile.name, level_lbl: profile.level, rating: profile.rating });
    LoadAvatar(row.requireChild("avatar", Image), profile.avatarUrl);
    row.onClicked.connect(() => this.onProfileClicked.notify({ profile, action }));
    return row;
  }

  // ───────── chat ─────────

  buildChatTab(): Widget {
    const tab = loadLayout("ui:clans/chat_block.json");
    // The new list starts empty. Messages kept from earlier show at the next `refreshMessages` or
    // `fillMembersList`.
    this.chat = new ChatMessages();
    tab.requireChild("message_scroll", Widget).addChild(this.chat.list);
    return tab;
  }

  /**
   * The field is laid on the tab's `input` widget but not added to a parent here; that is left to
   * the caller.
   */
  buildChatInput(chatTab: Widget): TextField {
    const input = new TextField(chatTab.requireChild("input", Widget), {
      placeholder: String(new LocalizedString("clans_chat_place_holder")),
      maxLength: TEXT_LENGTHS.chatMessage,
      fontSize: 20,
    });
    input.returnKey = "go";
    return input;
  }

  /** Newest first. What former members have said is left out. */
  refreshMessages(messages: readonly Message[], saveOffset: boolean): void {
    this.messages = messages;
    // `toReversed` makes a copy, so the kept messages stay newest first while the balloons get
    // them oldest first. An empty array from the callback drops a message whose sender has no
    // profile.
    const lines = messages.toReversed().flatMap((message) => {
      const sender = this.findProfileById(message.senderId);
      return sender ? { message, sender, isAdmin: sender.id === this.clan.adminId } : [];
    });
    this.chat?.show(lines, saveOffset);
  }

  // ───────── invitations ─────────

  buildInvitedTab(): Widget {
    const tab = loadLayout("ui:clans/tab.json");
    tab.setHeight(HEIGHT_UNDER_TABS);
    const place = { rowLayout: INVITED_ROW, top: 0, height: HEIGHT_UNDER_TABS };
    this.invited = { tab, list: buildRowList(place, (row) => this.buildInvitedRow(row)) };
    tab.addChild(this.invited.list);
    return tab;
  }

  /**
   * Does nothing before `buildInvitedTab`, and the rows are not kept, so the tab has to be built
   * first.
   */
  fillInvitedList(rows: readonly InvitedRow[]): void {
    this.invited?.list.setItems(rows);
    this.invited?.tab.requireChild("nobody_here", Label).setVisible(rows.length === 0);
  }

  private buildInvitedRow({ id, profile }: InvitedRow): Widget {
    const buttons = loadLayout("ui:clans/accept_deny_btns_block.json");
    const accept = buttons.requireChild("btn_accept", Button);
    const deny = buttons.requireChild("btn_deny", Button);
    // A full clan, say 30 of 30, can still deny but not accept. This is settled when the row is
    // built, so a change in the members shows only after the list is filled again.
    accept.setHidden(this.clan.membersList.length >= this.clan.membersMax);
    // Both buttons report the invitation's id, not the player's, which is in `profile`.
    accept.onClicked.connect(() => this.onAcceptClicked.notify(id));
    deny.onClicked.connect(() => this.onDenyClicked.notify(id));
    const row = new Widget();
    row.addChild(this.buildPlayerRow(INVITED_ROW, profile, "accept_deny"));
    // The buttons are added beside the player's row, not inside it, since that row is itself a
    // button which opens the profile.
    row.addChild(buttons);
    return row;
  }
}
