import { loadLayout } from "../../../engine/reflect/load_layout";
import { Image } from "../../../engine/ui/image";
import { ImageButton } from "../../../engine/ui/image_button";
import { Label } from "../../../engine/ui/label";
import { Widget } from "../../../engine/ui/widget";
import { Mission } from "../../../game_core/campaign/mission";
import { PointType } from "../../../game_core/model/enums";
import { textOf } from "../../core/l10n/get_string";
import { LocalizedVariableString } from "../../core/l10n/localized_variable_string";
import { RawString } from "../../core/l10n/raw_string";
import { game } from "../../globals";
import type { ListedPoint } from "./list_points";

export function makePointRow({ point, passed }: ListedPoint): ImageButton {
  const row = loadLayout("ui:campaign/mission_list_row.json", ImageButton);
  row.requireChild("title", Label).setText(new RawString(textOf(point.uid)));
  const note = row.requireChild("note", Label);
  const mission =
    point.type === PointType.Mission && game.MissionsDatabase.getMission(point.missionUid ?? "");
  if (!mission) {
    const rank = point.type === PointType.Gate ? point.conditions.accountLvl : 0;
    const isClosed = !passed && rank > game.Profile.getAccountLvl();
    if (isClosed) {
      note.setText(new LocalizedVariableString("campaign_gate_closed_text", { acc_lvl: rank }));
      row.setEnabled(false);
    }
    return row;
  }
  row.requireChild("price", Widget).setHidden(false);
  row.requireChild("cost", Label).setText(mission.energyCost);
  row.requireChild("stars", Widget).setHidden(false);
  for (let star = 1; star <= Mission.MaxStars; star++) {
    const isLit = star <= (passed?.earnedStarsAmount ?? 0);
    const picture = row.requireChild(`star_${star}`, Image);
    picture.setBitmap(`textures_ui:ico_map_mission_star_${isLit ? "on" : "off"}`);
  }
  return row;
}
