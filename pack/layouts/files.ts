// The layout of every screen and dialog, as files of the pack.
import type { PackFile } from "../pack_file";
import { layouts as accountDialogs } from "./account_dialogs";
import { layouts as arcs } from "./arcs";
import { layouts as buttons } from "./buttons";
import { layouts as campaignMap } from "./campaign_map";
import { layouts as clanChat } from "./clan_chat";
import { layouts as clans } from "./clans";
import { layouts as dashboard } from "./dashboard";
import { layouts as dialogs } from "./dialogs";
import { layouts as fight } from "./fight";
import { layouts as fightLobby } from "./fight_lobby";
import { layouts as fightResult } from "./fight_result";
import { layouts as heroes } from "./heroes";
import { layouts as inventory } from "./inventory";
import type { Layouts } from "./layouts";
import { layouts as leaderboard } from "./leaderboard";
import { layouts as login } from "./login";
import { layouts as menu } from "./menu";
import { layouts as mission } from "./mission";
import { layouts as missionList } from "./mission_list";
import { pictures } from "./pictures";
import { layouts as popups } from "./popups";
import { layouts as profile } from "./profile";
import { layouts as shop } from "./shop";
import { layouts as shopDialogs } from "./shop_dialogs";
import { layouts as story } from "./story";
import { layouts as team } from "./team";
import { layouts as tiles } from "./tiles";

export const LAYOUTS: Layouts = {
  ...accountDialogs,
  ...arcs,
  ...buttons,
  ...campaignMap,
  ...clanChat,
  ...clans,
  ...dashboard,
  ...dialogs,
  ...fight,
  ...fightLobby,
  ...fightResult,
  ...heroes,
  ...inventory,
  ...leaderboard,
  ...login,
  ...menu,
  ...mission,
  ...missionList,
  ...popups,
  ...profile,
  ...shop,
  ...shopDialogs,
  ...story,
  ...team,
  ...tiles,
};

const layoutFiles = Object.entries(LAYOUTS).map(
  ([path, layout]): PackFile => ({
    bundle: "ui",
    path: `${path}.json`,
    // The layouts are among the area's sources, so there is nothing more to tell files apart.
    key: "",
    make: () => JSON.stringify(layout),
  }),
);

export const files: readonly PackFile[] = [...layoutFiles, ...pictures];
