// What a daily mission asks for and what it brings, wherever it is shown.
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import { game } from "../../../globals";
import type { DailyMission } from "../../meta/daily_missions/daily_missions_service";
import { NumberFormatter } from "../numbers/number_formatter";

export function taskText({ type, params }: DailyMission): LocalizedVariableString {
  const key: string = `daily_mission_type_${type}`;
  return new LocalizedVariableString(key, params);
}

/** On the block's "reward_icon" and "reward_lbl". */
export function showMissionReward(block: Widget, { id }: DailyMission): void {
  const { icon, amount } = game.services.dailyMissionsService.getMissionRewardInfo(id);
  block.requireChild("reward_icon", Image).setBitmap(icon);
  block
    .requireChild("reward_lbl", Label)
    .setText(NumberFormatter.numberToStringWithSpace(amount ?? ""));
}
