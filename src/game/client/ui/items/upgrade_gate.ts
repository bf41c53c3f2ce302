// What the cards of items do alike about upgrading.
import { HorizontalAlignment } from "#engine/ui/alignment";
import { TextButton } from "#engine/ui/text_button";
import type { Widget } from "#engine/ui/widget";
import { Feature } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import { HighestGradeModal } from "../../../modals/items/item_notices";
import { InfoPopup } from "../popups/info_popup";

/** A card's layout has a plain and a locked upgrade button: gives the one for the player's rank, and drops the other. */
export function keepUpgradeButton(card: Widget): TextButton {
  const plain = card.requireChild("btn_upgrade", TextButton);
  const locked = card.requireChild("btn_upgrade_locked", TextButton);
  const isLocked = game.UnlockFeatureInfoService.isFeatureLocked(Feature.ItemUpgrade);
  (isLocked ? plain : locked).removeFromParent();
  return isLocked ? locked : plain;
}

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
