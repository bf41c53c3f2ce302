// What the visitor is after during one spell. Chance alone seldom gets to the end of a long way, so the buttons
// along one are made likelier. Each pattern is tried on "<place> <button>".
const TO_MAP = "DashboardScene .*btn_continue|skip_dialog|HelloScene|ReloginModal";
const THROUGH_FIGHTS = [
  "btn_(fight|next|chest|try_again|restore|video|ability_|consumable)$",
  "^FightScene btn_back|^(?!MissionAbort)\\w+Modal .*btn_ok|MissionAbort.*btn_cancel",
].join("|");

export const WHIMS: readonly RegExp[] = [
  ...Array<string>(4).fill(`next point|btn_next_arc|${THROUGH_FIGHTS}`),
  `passed point|btn_autofight$|btn_(restore|right|buy)|Modal .*btn_ok`,
  `btn_arena|btn_skip|btn_buy|${THROUGH_FIGHTS}`,
  "btn_arena|btn_(replace|edit)$|TeamReplaceScene",
  "btn_arena|btn_consumable_$|ShopSelectionScene (?!.*btn_back)",
  "btn_shop|ShopScene .*(tabs|goods)_place|btn_(buy|right)",
  "btn_heroes|avatars_block|btn_(train|skip|apply|buy|right)|exp_sphere_block$",
  "btn_heroes|btn_inventory|tab_all|InventorySlot|InventoryScene .*btn_(?!back|abilities|cancel|upgrade|close)",
  "btn_items|InventorySlot|btn_(upgrade|ok|sell|right|buy)$",
  "btn_clans|clan_widget|Clan\\w+Scene (?!.*(btn_back|btn_leave|player_info))|btn_(kick|right)|CreateClan",
  "btn_leaderboard|LeaderboardScene (?!.*btn_back)",
  "offer|SpecialOfferModal btn$|btn_collect|notification_area",
].map((buttons) => new RegExp(`${TO_MAP}|${buttons}`));
