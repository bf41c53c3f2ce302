// All sounds and music of the game as files of their bundles.
import type { PackFile } from "../pack_file";
import { perform, type Song } from "./composer";
import { FIGHT_SOUNDS, INTERFACE_SOUNDS, makeSound } from "./effects";
import { encodeMp3 } from "./mp3";
import { SONGS } from "./music";

function soundFiles(
  bundle: string,
  sounds: Record<string, Parameters<typeof makeSound>[0]>,
): PackFile[] {
  return Object.entries(sounds).map(([name, recipe]) => ({
    bundle,
    path: `${name}.mp3`,
    key: "",
    make: () => encodeMp3([makeSound(recipe)]),
  }));
}

const songFiles = Object.entries(SONGS).map(
  ([name, song]: [string, Song]): PackFile => ({
    // The menu's music lies with the interface sounds: it plays before the fights' music is loaded.
    bundle: name.includes("Menu") ? "sounds_ui" : "music",
    path: `${name}.mp3`,
    key: "",
    make: () => {
      const { left, right } = perform(song);
      return encodeMp3([left, right]);
    },
  }),
);

export const files: PackFile[] = [
  ...songFiles,
  ...soundFiles("sounds_ui", INTERFACE_SOUNDS),
  ...soundFiles("audio", FIGHT_SOUNDS),
];
