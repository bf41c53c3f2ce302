// Describes the selected rune: name, picture, how many are held, what it does. It fills its parent.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { LocalizedString } from "../../../core/l10n/localized_string";

/**
 * Shows one rune's texts, amount and picture in children that it looks up by name. The constructor
 * loads the layout before both build steps, since they search inside it. Until the first
 * `showItemStats` the name label holds the text for no selection; each later call overwrites it.
 */
export class ConsumableStatsWidget extends Widget {
  constructor(parent?: Widget) {
    super(parent);
    this.setSizePolicy(SizePolicy.Expanding);
    this.addChild(loadLayout("ui:shop/rune_stats.json"));
    this.buildHeader();
    this.buildBottomWidget();
  }

  showItemStats(item: ConsumableDescription, amount: number): void {
    const label = (name: string) => this.requireChild(name, Label);
    label("rune_name").setText(new LocalizedString(item.getConsumableName()));
    label("rune_description").setText(new LocalizedString(item.getDescription()));
    label("rune_amount").setText(NumberFormatter.numberToStringWithSpace(amount));
    // Each call brings the badge out; nothing in this class hides it again.
    this.requireChild("rune_badge", Image).setHidden(false);
    this.requireChild("rune_icon", Image).setBitmap(item.getBigIconResourceId());
  }

  /** What it reads while no rune is selected. */
  private buildHeader(): void {
    const text = new LocalizedString("mission_preview_consumables_empty");
    this.requireChild("rune_name", Label).setText(text);
  }

  /** For the tutorial. */
  private buildBottomWidget(): void {
    // `ConsumableShopWidget.selectBtn` looks for `tutorial_selection` below this widget, so the
    // overlay must be in the tree before a tutorial asks for it.
    const overlay = loadLayout("ui:shared/tutorial_selection.json");
    this.requireChild("icon_block", Widget).addChild(overlay);
  }
}
