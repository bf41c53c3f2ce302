// The layout of every screen and dialog, as files of the pack.
import type { PackFile } from "../pack_file";
import { layouts as arcs } from "./campaign/arcs";
import { layouts as campaignMap } from "./campaign/campaign_map";
import { layouts as mission } from "./campaign/mission";
import { layouts as story } from "./campaign/story";
import { layouts as clanChat } from "./clans/clan_chat";
import { layouts as clans } from "./clans/clans";
import { layouts as fight } from "./fight/fight";
import { layouts as fightResult } from "./fight/fight_result";
import { layouts as collection } from "./items/collection";
import { layouts as equipment } from "./items/equipment";
import { layouts as heroes } from "./items/heroes";
import { layouts as inventory } from "./items/inventory";
import { layouts as itemLists } from "./items/item_lists";
import type { Layouts } from "./kit/layouts";
import { pictures } from "./kit/pictures";
import { layouts as leaderboard } from "./leaderboard/leaderboard";
import { layouts as dashboard } from "./menu/dashboard";
import { layouts as login } from "./menu/login";
import { layouts as menu } from "./menu/menu";
import { layouts as accountDialogs } from "./modals/account_dialogs";
import { layouts as dialogs } from "./modals/dialogs";
import { layouts as rewards } from "./modals/rewards";
import { layouts as profile } from "./profile/profile";
import { layouts as buttons } from "./shared/buttons";
import { layouts as popups } from "./shared/popups";
import { layouts as tiles } from "./shared/tiles";
import { layouts as shop } from "./shop/shop";
import { layouts as shopDialogs } from "./shop/shop_dialogs";
import { layouts as shopScreens } from "./shop/shop_screens";
import { layouts as fightLobby } from "./team/fight_lobby";
import { layouts as heroCards } from "./team/hero_cards";
import { layouts as team } from "./team/team";

/**
 * Merges the layouts of all areas into one table keyed by path. If two areas use the same path,
 * the later spread replaces the earlier without an error, so paths must be unique across areas. A
 * new area needs its import and a line here, or its layouts do not reach the pack.
 */
export const LAYOUTS: Layouts = {
  ...accountDialogs,
  ...arcs,
  ...buttons,
  ...campaignMap,
  ...clanChat,
  ...clans,
  ...collection,
  ...dashboard,
  ...dialogs,
  ...equipment,
  ...fight,
  ...fightLobby,
  ...fightResult,
  ...heroes,
  ...inventory,
  ...itemLists,
  ...leaderboard,
  ...login,
  ...menu,
  ...mission,
  ...popups,
  ...profile,
  ...rewards,
  ...shop,
  ...shopDialogs,
  ...shopScreens,
  ...story,
  ...team,
  ...heroCards,
  ...tiles,
};

/**
 * Turns each entry into one file of the ui bundle, with the path taken from its key:
 * fight/fight_scene/rage_bar becomes fight/fight_scene/rage_bar.json. Renaming a key therefore
 * renames the file.
 */
const layoutFiles = Object.entries(LAYOUTS).map(
  ([path, layout]): PackFile => ({
    bundle: "ui",
    path: `${path}.json`,
    // The layouts are among the area's sources, so there is nothing more to tell files apart.
    key: "",
    // The text is produced when make is called, not when this module loads. JSON.stringify leaves
    // out object fields that are undefined, so an option that was not given leaves no trace in the
    // file.
    make: () => JSON.stringify(layout),
  }),
);

/**
 * Layouts come first and the pictures from the kit follow, in one list for the pack.
 */
export const files: readonly PackFile[] = [...layoutFiles, ...pictures];
