/*
 * Stops at two bright fights, paused, and then at the first and last talk of eight acts. TALKS
 * pairs each number with its place in the list: act 0 gives arc00_dlg01 and arc00_dlg11, act 1
 * ends with arc01_dlg25, 16 talks in all.
 */
import { createAndRunDialog } from "#game/client/dialogue/create_and_run_dialog";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { openFight, VETERAN } from "../play/fights";
import type { Route } from "../play/tour/route";

/** The first and the last talk on each act's road. */
const TALKS = ["11", "25", "41", "55", "53", "54", "49", "44"].flatMap((last, act) => [
  `arc0${act}_dlg01`,
  `arc0${act}_dlg${last}`,
]);

/** Where figures have the palest ground to stand out from. */
const BRIGHT_FIGHTS = {
  harbour: "arc03_step002_point002_fight02",
  stairs: "arc07_step008_point003_fight03",
};

export const routes: Route[] = [
  {
    name: "how each act begins and ends",
    account: VETERAN,
    async walk(visitor, stop) {
      for (const [name, uid] of Object.entries(BRIGHT_FIGHTS)) {
        const scene = await openFight(visitor, {
          uid,
          heroes: ["korvald_base", "cindra_base", "solvane_base"],
        });
        scene.setPause(true);
        await stop(name);
      }
      for (const talk of TALKS) {
        // Relies on the fight scene left open by the loop above, so the fights have to come before
        // the talks.
        createAndRunDialog(await visitor.isOn(FightScene), talk, "");
        await visitor.sees("skip_dialog_button");
        await visitor.wait(3);
        await stop(talk);
        await visitor.skipStory();
      }
    },
  },
];
