/*
 * Opens a game with the level and heroes named in the page's address, then runs one chosen fight
 * over and over, starting it anew when it has ended or the player quits.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { createAndRunDialog } from "../../client/dialogue/create_and_run_dialog";
import { hasPortal, makeFightSceneConstructionInfo } from "../../client/meta/fight/make_fight";
import { Navigator } from "../../core/navigation/navigator";
import { game } from "../../globals";
import { findFight, openGame } from "./testing/open_fight";

/** `?fight=` names another one, `?heroes=` and `?level=` who fights it. */
const FIGHT = "arc00_step003_point001_fight02";

export const scene: PlayScene = {
  title: "A whole fight, played by hand",
  async open() {
    const wishes = new URLSearchParams(window.location.search);
    const heroes = wishes.get("heroes")?.split(",");
    // `?heroes=a,b&level=3` gives the heroes "a" and "b" on level 3. Without `heroes` the key is
    // left out altogether, not passed as undefined.
    await openGame({ level: Number(wishes.get("level") ?? 1), ...(heroes && { heroes }) });
    game.classes.createAndRunDialog = createAndRunDialog;
    const info = makeFightSceneConstructionInfo(findFight(wishes.get("fight") ?? FIGHT));
    const start = () =>
      Navigator.startFight(info, (fight) => {
        fight.shouldDrawPortal(hasPortal(info.__fightInfo));
        fight.animationFinished.connect(start);
        fight.btnQuitPressed.connect(start);
      });
    start();
  },
};
