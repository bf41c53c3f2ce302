import type { PlayScene } from "../../../tools/playground/play_scene";
import { Navigator } from "../../core/navigator";
import { game } from "../../globals";
import { FightScene } from "./fight_scene/fight_scene";
import { makeFight, openFightData } from "./testing/open_fight";

export const scene: PlayScene = {
  title: "A whole fight, played by hand",
  async open() {
    await openFightData();
    game.classes.FightScene = FightScene;
    const start = () =>
      Navigator.startFight(makeFight(), (fight) => {
        fight.animationFinished.connect(start);
        fight.btnQuitPressed.connect(start);
      });
    start();
  },
};
