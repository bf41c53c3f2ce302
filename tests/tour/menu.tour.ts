/*
 * Goes over the dashboard as a newcomer, as a veteran and without a clan, along with the notices
 * and popups reached from there. The veteran's account is filled to the brim, with a name of 30
 * characters, plenty of money and finished daily missions. Notices are raised by adding
 * notifications to the profile directly, with no need to play for them.
 */
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { AccountLvlUpModal } from "#game/modals/menu/account_lvl_up_modal";
import { withDailyMissions } from "../play/daily_missions";
import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "a newcomer's dashboard",
    account: {},
    async walk(visitor, stop) {
      await visitor.isOn("DashboardScene");
      await stop("dashboard_new");
      await visitor.tap("settings_block");
      await stop("settings");
      await visitor.tap("btn_close");
      await visitor.tap("btn_edit_name");
      await visitor.type("Ann of the North");
      await stop("rename");
      await visitor.tap("btn_ok");

      await visitor.tap("btn_continue");
      await visitor.isOn("CampaignMapScene");
      await visitor.tap({ name: "icon", in: "btn_clans" });
      await stop("locked_clans");
      await visitor.tap({ x: 500, y: 300 });
      await visitor.tap("pvp_block_locked");
      await stop("locked_energy");
    },
  },
  {
    name: "a veteran's dashboard",
    account: {
      act: 4,
      name: "Wenceslaus Wolfram-Wittgenstei",
      clan: "member",
      rich: true,
      edit: withDailyMissions(
        { level: 12, progress: 2 },
        { type: 3, status: "done", progress: 3, reward: { softCurrency: 1400 } },
        { type: 7, target: 1, status: "done", progress: 1 },
      ),
    },
    async walk(visitor, stop) {
      // Two of the three missions are done, so the button is named together with its mission;
      // btn_collect alone could match more than one.
      await visitor.tap({ name: "btn_collect", in: "mission_1" });
      await stop("dashboard");
      await visitor.tap("btn_continue");
      const news = game.Profile.getNotifications();
      news.addNotification("dailyMission", 9002);
      // Gives the inventory twelve separate notices, with ids 1 to 12, on top of the daily
      // mission's one.
      for (let id = 1; id <= 12; id++) news.addNotification("inventory", id);
      await visitor.reads("daily_mission_complete");
      await stop("notice");
    },
  },
  {
    name: "new ranks",
    account: { act: 2 },
    async walk(visitor, stop) {
      await stop("dashboard_no_clan");
      await visitor.tap("btn_continue");
      for (const rank of [2, 5, 99]) {
        Navigator.showModal(new AccountLvlUpModal(rank));
        await stop(`rank_${rank}`);
        // Closes this modal before the next rank opens its own, so that they do not pile up.
        await visitor.tap("btn_ok");
      }
    },
  },
];
