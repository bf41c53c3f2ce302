import { HorizontalAlignment } from "#engine/ui/alignment";
import type { Widget } from "#engine/ui/widget";
import { Feature } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import { HighestGradeModal } from "../../../modals/items/item_notices";
import { InfoPopup } from "../popups/info_popup";

/** For a press of an upgrade button: where the item cannot be upgraded, the player is told why. */
export function mayUpgrade(item: Item, button: Widget, pane: Widget): boolean {
  const unlocks = game.UnlockFeatureInfoService;
  if (unlocks.isFeatureLocked(Feature.ItemUpgrade)) {
    const acc_lvl = unlocks.getLevelUnlock(Feature.ItemUpgrade);
    const popup = new InfoPopup(false, HorizontalAlignment.Center);
    popup.show(pane);
    popup.setWidth(Math.max(button.getWidth(), 260));
    popup.setText(new LocalizedVariableString("locked_item_upgrade", { acc_lvl }));
    popup.pointAt(button, InfoPopup.TailBottom);
    popup.setBigButton();
    return false;
  }
  if (item.rank >= item.getMaxRank()) {
    Navigator.showModal(new HighestGradeModal());
    return false;
  }
  return true;
}
