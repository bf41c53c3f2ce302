// The notices at a gate: that it is open, or which rank it asks for.
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { InfoPopup } from "../../../client/ui/popups/info_popup";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import type { CampaignMapVertex } from "./campaign_map_vertex";

export const GATE_POPUP_WIDTH = "0.35vw";

export function makeGatePopup(gate: CampaignMapVertex, state: "opened" | "closed"): InfoPopup {
  const popup = new InfoPopup();
  const rank = { acc_lvl: gate.conditions.accountLvl };
  popup.setWidth(GATE_POPUP_WIDTH);
  popup.setTitle(new LocalizedString(`campaign_gate_${state}_header`));
  popup.setText(new LocalizedVariableString(`campaign_gate_${state}_text`, rank));
  return popup;
}

/** Towards the middle of the map. Its texts have a height only once the map is on show. */
export function placeGatePopup(popup: InfoPopup, gate: CampaignMapVertex, map: Widget): void {
  popup.updateOrigin();
  const { x, y } = gate.position;
  const gap = units.map("0.09vh");
  const isBelow = y < (map.getMinimumSize()?.height ?? 0) / 2;
  popup.setOrigin(x - popup.getWidth() / 2, isBelow ? y + gap : y - gap - popup.getHeight());
  popup.setTailSide(isBelow ? InfoPopup.TailTop : InfoPopup.TailBottom);
}
