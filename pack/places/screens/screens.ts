// Backgrounds of the screens, by the names under which the game asks for them.
import type { PackFile } from "../../pack_file";
import { type Place, pictureOf, type View } from "../place";
import { camp } from "./camp";
import { armoury, stalls, treasury, trophies } from "./furniture";
import { gate } from "./gate";
import { type Hall, hall } from "./hall";
import { carousel, horizon, welcome } from "./splinters";

const inHall =
  (look: Hall): Place =>
  (painting) =>
    hall(painting, look);

const RED = "#b8324a";
const MORNING = { wall: "#4a4596", light: "#ffc78a", banner: RED, day: 0.9 };

const leftLight = inHall({ ...MORNING, lampX: 0.22 });

/** Those that begin with "ui/" belong to the bundle of the shared pictures. */
const SCREENS = {
  bg_dialogue: camp,
  bg_dark: inHall({
    wall: "#2e2a6b",
    light: "#7f8fff",
    banner: "#4a2a8c",
    day: 0.35,
    sparks: 26,
  }),
  bg_left_light: leftLight,
  "arc_selection/bg_center": carousel,
  "mission_result/bg_collectloot": inHall({
    wall: "#4a3068",
    light: "#ffc860",
    banner: "#7a2a5c",
    day: 0.7,
    furniture: treasury,
    sparks: 90,
  }),
  "items/bg_itemcollection": inHall({
    wall: "#35507c",
    light: "#ffb878",
    banner: "#2f7a8c",
    day: 0.7,
    furniture: armoury,
  }),
  "shop/bg_market": inHall({
    wall: "#503a78",
    light: "#ffb070",
    banner: "#2f7a8c",
    day: 0.6,
    furniture: stalls,
  }),
  "shared/character_platforms/bg_platform_win": inHall({
    wall: "#6a4a94",
    light: "#ffd870",
    banner: "#2857cf",
    day: 1,
    furniture: trophies,
    sparks: 130,
  }),
  "shared/character_platforms/bg_platform_center_lose": inHall({
    wall: "#35406a",
    light: "#7a9ac8",
    banner: "#4a4468",
    trim: "#7a84a8",
    day: 0.3,
    wet: 0.75,
    sparks: 14,
  }),
  "ui/leaderboard/bg_platform_horizon": horizon,
  "ui/new_hero/bg_new_hero": gate,
  "ui/team_select/new/bg_center_team": inHall({
    wall: "#3f4a8c",
    light: "#ffb0a0",
    banner: "#7a3ab0",
    day: 0.75,
  }),
} satisfies Record<string, Place>;

/** Five sixths of the screen: screens stretch their background, and a softer one leaves the eye to them. */
const WIDTH = 1138;

const fileOf = (name: string, place: Place, view?: View) =>
  pictureOf(name.startsWith("ui/") ? "textures" : "textures_ui", `${name}.jpg`, place, {
    quality: 58,
    width: WIDTH,
    ...view,
  });

export const screens: readonly PackFile[] = [
  // The first screen of all is looked at for its own sake.
  fileOf("bg_welcome", welcome, { width: 1366 }),
  ...Object.entries(SCREENS).map(([name, place]) => fileOf(name, place)),
  fileOf("bg_right_light", leftLight, { isMirrored: true }),
  // Only a page for developers shows this one.
  fileOf("shared/character_platforms/bg_platform_center", inHall(MORNING), { width: 683 }),
];
