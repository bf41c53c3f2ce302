// The bundles that no screen asks for, because the start has mounted them.

const ARCS = [0, 1, 2, 3, 4, 5, 6, 7];

/** Ids of those that the login screens need whole; of the others they wait only for the early files. */
export const NEEDED_FOR_LOGIN: readonly string[] = ["fonts", "ui", "common"];

/** What every screen after the login counts on; each names what it needs besides. */
export const ALWAYS_MOUNTED: readonly string[] = [
  "res/fonts.json",
  "res/ui.json",
  "res/common.json",
  "res/textures_ui_768.json",
  "res/textures_768.json",
  "res/sounds_ui_mp3.json",
  "res/balance.json",
  "res/campaign.json",
  "res/textures_ui_items_768.json",
  // Holds the points' icons and the enemies' portraits of all maps.
  "res/arcs_arc00_map_768.json",
  // Other players bring heroes of arcs that this one has not opened.
  ...ARCS.map((arc) => `res/arcs_arc0${arc}_ui_768.json`),
];

/** A phone mounts all that any screen asks for. */
export const ALL_BUNDLES: readonly string[] = [
  ...new Set([
    ...ALWAYS_MOUNTED,
    "res/inventory_768.json",
    "res/fight_768.json",
    "res/audio_web.json",
    "res/music_mp3.json",
    ...ARCS.flatMap((arc) =>
      ["map", "fight"].map((part) => `res/arcs_arc0${arc}_${part}_768.json`),
    ),
  ]),
];
