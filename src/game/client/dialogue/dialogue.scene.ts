/*
 * Opens the game, puts an empty scene on the director and plays the database's dialogues on it in
 * key order, the end callback of each one starting the next.
 */
import { platform } from "#platform/platform";
import type { PlayScene } from "#tools/playground/play_scene";
import { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";
import { openGame } from "../../scenes/fight/testing/open_fight";
import { createAndRunDialog } from "./create_and_run_dialog";

export const scene: PlayScene = {
  title:
    "Story dialogues one after another: ?dialogue= names the first, ?language=ru speaks Russian",
  async open() {
    const wishes = new URLSearchParams(window.location.search);
    await openGame();
    // Written on each opening, so a locale stored earlier gives way to "en" when the address names
    // none.
    platform.storage.setItem("cfg.locale", wishes.get("language") ?? "en");
    const stage = new Scene();
    platform.director.runScene(stage);
    const ids = [...game.DialogsDatabase.map.keys()];
    const play = (index: number) =>
      createAndRunDialog(stage, ids[index] ?? ids[0]!, "", () => play(index + 1));
    play(ids.indexOf(wishes.get("dialogue") ?? "arc00_dlg01"));
  },
};
