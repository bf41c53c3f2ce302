// The card that describes one piece of loot: an item with its bonuses, a sphere, a rune or a sum of money.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import type { TextValue } from "#engine/ui/text_style";
import { Widget } from "#engine/ui/widget";
import type { Anchor } from "#engine/ui/widget_sizing";
import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import type { Item } from "#game_core/model/items/item";
import { gradedName, rarityPlate, showItemIcon } from "../../client/ui/items/item_looks";
import { formatBonus } from "../../client/ui/items/item_stats";
import type { Currency } from "../../client/ui/money/currency";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { CURRENCY_HEAPS, type LootEntry } from "../../client/ui/rewards/loot_entry";
import { LocalizedString } from "../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../core/l10n/localized_variable_string";
import { Modal } from "../../core/navigation/modal";

/**
 * The loot itself plus how its card is to lie. `OpenedContainerModal` sets both extras to fit the
 * card into its own panel; without them the card keeps the layout's place and background.
 */
export type LootCardData = LootEntry & {
  /** The card's place on the screen. */
  anchor?: Anchor;
  /** Neither darkening nor panel: the card lies on another dialog's. */
  withoutBg?: boolean;
};

/** Of a picture that has no stats beside it. */
const IN_THE_MIDDLE: Anchor = { parent: { x: 0.5, y: 0.383 }, self: { x: 0.5, y: 0.5 } };
/**
 * Text keys by currency. For money the entry's `type` is the currency itself, so "soft" leads
 * straight to "pack1_name".
 */
const CURRENCY_NAMES = { hard: "hard_pack1_name", soft: "pack1_name" } as const;

export class LootDescriptionModal extends Modal {
  /**
   * Has to stay above `icon` and `stats`: field initialisers run in the order they are written,
   * and those two search this tree.
   */
  private readonly root = loadLayout("ui:campaign/mission_result/loot_description_modal.json");
  private readonly icon = this.root.requireChild("icon", Image);
  /**
   * Gets one row per `addStat`. Whether it has children afterwards decides where the picture
   * stands.
   */
  private readonly stats = this.root.requireChild("stats", Widget);

  constructor(data: LootCardData) {
    super();
    const { root } = this;
    this.rootWidget = root;
    this.describe(data);
    // Comes after `describe`, since the rows exist only then. Money, plain consumables and items
    // without modifiers add none, so their picture moves to the middle; a sphere adds one and
    // keeps the layout's place.
    if (!this.stats.hasChildren()) root.requireChild("picture", Widget).setAnchor(IN_THE_MIDDLE);
    root.requireChild("btn_ok", Button).onClicked.connect(() => this.closed.notify(this));
    if (data.withoutBg) {
      for (const name of ["darkening", "plate"]) root.requireChild(name, Widget).setHidden(true);
    }
    if (data.anchor) root.requireChild("background", Image).setAnchor(data.anchor);
  }

  /**
   * Other kinds each have a case, so the default is left with money, where `type` is a currency
   * and `item` the sum. A new kind of entry needs a case of its own, or it would be taken for
   * money.
   */
  private describe(entry: LootEntry): void {
    switch (entry.type) {
      case "item":
        this.describeItem(entry.item);
        break;
      case "exp_sphere":
        this.describeConsumable(entry.item, "textures_ui:ico_spher_master_size");
        this.addStat(
          "cons_eff_stat_exp",
          NumberFormatter.numberToStringWithSpace(`+${entry.item.properties.get("value")}`),
        );
        break;
      case "consumable":
        this.describeConsumable(entry.item, entry.item.bigIconResourceId);
        break;
      default:
        this.describeMoney(entry.type, entry.item);
    }
  }

  private describeItem(item: Item): void {
    // An item whose description names no level is shown as one for level 1.
    const { descriptionKey, requiredLevel = 1 } = item.description;
    this.setTexts(gradedName(item), new LocalizedString(descriptionKey));
    const level = this.root.requireChild("lvl_lbl", Label);
    level.setText(`${new LocalizedString("item_level")} ${requiredLevel}`);
    // Only items have a level, so this is the one branch that reveals the label.
    level.setHidden(false);
    const slot = this.root.requireChild("slot", Image);
    slot.setBitmap(rarityPlate(item));
    // On its plate the picture leaves the rim free.
    this.icon.setSizeFromParent(0.62, 0.62);
    showItemIcon(this.icon, item);
    // One row per modifier, not per attribute: two modifiers of the same attribute give two rows.
    // The attribute's id becomes part of the text key, so "armor" would be looked up as
    // "hero_armor".
    for (const modifier of item.modifiers) {
      const statId = modifier.getAttributeId();
      this.addStat(`hero_${statId}`, formatBonus(statId, modifier.getValue()));
    }
  }

  /**
   * The caller picks the picture: spheres share one texture, other consumables bring their own big
   * icon.
   */
  private describeConsumable(consumable: ConsumableDescription, picture: string): void {
    const { consumableName, description } = consumable;
    this.setTexts(new LocalizedString(consumableName), new LocalizedString(description));
    this.icon.setBitmap(picture);
  }

  /**
   * For 1500 of "soft" the name comes from "pack1_name" and the description from "loot_soft_desc",
   * with the formatted sum put in as `amount`. A new currency therefore needs a text key of that
   * form, besides its entries in the two tables.
   */
  private describeMoney(currency: Currency, sum: number): void {
    const amount = NumberFormatter.numberToStringWithSpace(sum);
    this.setTexts(
      new LocalizedString(CURRENCY_NAMES[currency]),
      new LocalizedVariableString(`loot_${currency}_desc`, { amount }),
    );
    this.icon.setBitmap(CURRENCY_HEAPS[currency]);
  }

  private setTexts(name: TextValue, description: TextValue): void {
    this.root.requireChild("name_lbl", Label).setText(name);
    this.root.requireChild("description_lbl", Label).setText(description);
  }

  /**
   * Rows are appended and none is cleared, so an instance describes one piece of loot, once.
   */
  private addStat(nameKey: string, value: string): void {
    const row = loadLayout("ui:campaign/mission_result/loot_stat.json");
    row.requireChild("stat_name", Label).setText(new LocalizedString(nameKey));
    row.requireChild("stat_value", Label).setText(value);
    this.stats.addChild(row);
  }
}
