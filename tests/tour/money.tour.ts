/*
 * Brings up the popups for a player who lacks gold, crystals or energy, and the one for leaving a
 * mission. They are opened straight from code, so no shop visit or fight is needed to reach them.
 */
import { SpendMoneyCommand } from "#game/client/meta/money/spend_money_command";
import { Navigator } from "#game/core/navigation/navigator";
import { MissionAbortModal } from "#game/modals/campaign/mission_abort_modal";
import { NotEnoughEnergyModal } from "#game/modals/money/not_enough_energy_modal";
import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "short of everything",
    account: {
      act: 2,
      edit(player) {
        Object.assign(player, { soft: 320, hard: 0 });
        player.energy.pve.value = 3;
        player.energy.pvp.value = 0;
      },
    },
    async walk(visitor, stop) {
      // The price of 12,500 against 320 owned leaves 12,180 missing. Buying that with crystals
      // falls short in turn, as hard is 0.
      new SpendMoneyCommand({ soft: 12_500, hard: 0 }, () => {}, undefined).execute();
      await stop("gold");
      await visitor.tap("btn_buy_with_cost");
      await stop("crystals");
      await visitor.tap("btn_left");
      for (const isArena of [false, true]) {
        Navigator.showModal(new NotEnoughEnergyModal(undefined, isArena));
        await stop(isArena ? "arena_energy" : "energy");
        await visitor.tap("btn_close");
      }
      Navigator.showModal(new MissionAbortModal());
      await stop("leave_mission");
    },
  },
];
