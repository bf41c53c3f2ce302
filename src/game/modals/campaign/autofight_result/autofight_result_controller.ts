/*
 * Spreads one mission result over the view's setters, turning missing sums and a missing repeat
 * cost into 0 and a missing item list into an empty one; `consumables` and `hard` pass unchanged.
 */
import type { MissionResultData } from "../../../client/meta/mission_result_data";
import type { AutofightResultView } from "./autofight_result_view";

/** Fills the view from the result's record. */
export class AutofightResultController {
  constructor(view: AutofightResultView, data: MissionResultData) {
    const { items, consumables, hard, reputation = 0, softCurrency = 0, repeatCost = 0 } = data;
    view.setTeam(data.team, data.earnedTeamXp, data.initialTeamState);
    view.setLoot({ items: items ?? [], consumables, hard });
    view.setAccountRewards({ reputation, soft: softCurrency });
    view.setRepeatCost(repeatCost);
  }
}
