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
    },
  },
  {
    name: "a veteran's dashboard",
    account: {
      act: 4,
      name: "Wenceslaus Wolfram-Wittgenstei",
      clan: "member",
      edit: withDailyMissions(
        { level: 12, progress: 2 },
        { type: 3, status: "done", progress: 3, reward: { softCurrency: 1400 } },
        { type: 7, target: 1, status: "collected", progress: 1 },
      ),
    },
    async walk(visitor, stop) {
      await visitor.isOn("DashboardScene");
      await stop("dashboard");
    },
  },
  {
    name: "a dashboard without a clan",
    account: { act: 2 },
    async walk(visitor, stop) {
      await visitor.isOn("DashboardScene");
      await stop("dashboard_no_clan");
    },
  },
];
