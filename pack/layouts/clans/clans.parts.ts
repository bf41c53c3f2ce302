/*
 * Describes the named widgets of the clan screens: rows for clans, members and invited players,
 * the header of a clan, the search line, the founding dialog and the panels behind them. The paths
 * and names are those that clans.ts gives its widgets, and a change on one side needs the same on
 * the other. Buttons list their text key along with their name, while the dialog's title has no
 * name and is listed as a caption.
 */
import type { LayoutParts } from "../kit/layout_parts";

/**
 * The clan header's root bears a name, and its parts are declared to lie inside that name, so it
 * cannot be dropped from the layout. In a member's row the admin sign starts hidden, whereas the
 * online sign is visible from the start and begins as the "off" dot. The two panels are bare
 * frames with nothing to look up in them.
 */
export const parts: Readonly<Record<string, LayoutParts>> = {
  "clans/accept_deny_btns_block": {
    root: { is: "Widget" },
    children: {
      btn_accept: { is: "TextButton", text: "clans_btn_accept" },
      btn_deny: { is: "TextButton", text: "clans_btn_deny" },
    },
  },
  "clans/clan_info_header": {
    root: { is: "Widget", name: "clan_info_header" },
    children: {
      emblem: { is: "Image", inside: ["clan_info_header"] },
      name: { is: "Label", inside: ["clan_info_header"] },
      members: { is: "Label", inside: ["clan_info_header"] },
      rating: { is: "Label", inside: ["clan_info_header"] },
      btn_leave: { is: "ImageButton", inside: ["clan_info_header"] },
    },
  },
  "clans/clans_list_entry": {
    root: { is: "ImageButton" },
    children: {
      name: { is: "Label" },
      members: { is: "Label" },
      rating: { is: "Label" },
      emblem: { is: "Image" },
      submitted: { is: "Image", isHidden: true },
    },
  },
  "clans/create_clan_modal": {
    root: { is: "Widget" },
    children: {
      input: { is: "Widget" },
      btn_ok: { is: "TextButton", text: "clans_create_ok" },
      btn_cancel: { is: "TextButton", text: "clans_create_cancel" },
    },
    captions: ["clans_create"],
  },
  "clans/invited_list_entry": {
    root: { is: "ImageButton" },
    children: {
      name: { is: "Label" },
      avatar: { is: "Image" },
      level_lbl: { is: "Label" },
      rating: { is: "Label" },
    },
  },
  "clans/members_list_entry": {
    root: { is: "ImageButton" },
    children: {
      name: { is: "Label" },
      avatar: { is: "Image" },
      level_lbl: { is: "Label" },
      rating: { is: "Label" },
      last_seen_lbl: { is: "Label" },
      ico_admin: { is: "Image", isHidden: true },
      ico_online: { is: "Image" },
    },
  },
  "clans/panel": { root: { is: "Frame" }, children: {} },
  "clans/panel_under_tabs": { root: { is: "Frame" }, children: {} },
  "clans/tab": {
    root: { is: "Widget" },
    children: { nobody_here: { is: "Label", isHidden: true, text: "leaderboard_empty_rating" } },
  },
  "clans/search_line": {
    root: { is: "Widget" },
    children: {
      input: { is: "Widget" },
      btn_search: { is: "TextButton", text: "clans_search_btn" },
    },
  },
};
