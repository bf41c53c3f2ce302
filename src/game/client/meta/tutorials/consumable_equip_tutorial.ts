// A mission's preview with an empty slot and a healing rune in stock: the player takes the rune along.

import { game } from "../../../globals";
import type { CampaignMapScene } from "../../../scenes/campaign/map/campaign_map_scene";
import type { MissionInfoView } from "../../../scenes/campaign/mission_info/mission_info_view";
import type { ShopSelectionScene } from "../../../scenes/shop/rune_selection/shop_selection_scene";
import { InfoPopup } from "../../ui/popups/info_popup";
import { stockOf } from "../stock";
import { RuneStep } from "./rune_step";
import { Tutorial } from "./tutorial";

/**
 * Leads the player from a mission's preview to the shop, has him tap a rune and press the use
 * button there, and ends back on the map. The first three steps work on the view that the
 * tutorial's context carries, the next two on the shop's consumable widget. No rune id is handed
 * from step to step: `canStart` and the fourth step both ask the stock through `findRuneInStock`.
 * The selections of slot, shop button and use button are undone when the `lifetime` of their step
 * ends.
 */
const HEALING_RUNES = ["cons_heal_1", "cons_healAll_1"];

/**
 * The order of the list is the preference: with both runes in stock it is `cons_heal_1`, with none
 * the result is undefined.
 */
function findRuneInStock(): string | undefined {
  return HEALING_RUNES.find((id) => stockOf(id) > 0);
}

export class ConsumableEquipTutorial extends Tutorial {
  readonly id = "consumable_equip";
  protected override readonly isSkippable = true;
  protected override readonly steps = [
    ConsumableEquipTutorialStep01,
    ConsumableEquipTutorialStep02,
    ConsumableEquipTutorialStep03,
    ConsumableEquipTutorialStep04,
    ConsumableEquipTutorialStep05,
    ConsumableEquipTutorialStep06,
  ];

  /**
   * Exactly one slot, and an empty one: a player with two slots is not taught this, even if both
   * are empty.
   */
  static canStart(): boolean {
    const slots = game.Profile.getConsumables().getEquippedConsumablesSlots();
    return slots.length === 1 && !slots[0]?.id && findRuneInStock() !== undefined;
  }
}

// ───────── in the preview ─────────

class PreviewStep extends RuneStep<CampaignMapScene> {
  /** It must stay on show. */
  protected takePreview(): MissionInfoView {
    // A context without a view, or with one that has already gone, throws before the step selects
    // anything in it.
    const { view } = this.context;
    if (!view || view.whileShown.isOver) throw new Error("The preview is not on show");
    this.needs("the preview", view.whileShown);
    return view;
  }
}

class ConsumableEquipTutorialStep01 extends PreviewStep {
  protected override readonly name = "fibbet_talks_about_runes";

  override start(): void {
    this.stayOn(game.classes.CampaignMapScene);
    this.takePreview();
    this.explain("tutorial_equip_consumable_01_text");
  }
}

class ConsumableEquipTutorialStep02 extends PreviewStep {
  protected override readonly name = "slot_highlighted";

  override start(): void {
    this.stayOn(game.classes.CampaignMapScene);
    const view = this.takePreview();
    // Registered ahead of the selection, so the removal is in place before the slot is marked.
    this.lifetime.onEnd(() => view.unselectSlot());
    const slot = view.selectSlot();
    const tooltip = this.__makeTooltip("tutorial_equip_consumable_02_tooltip");
    this.point(tooltip, slot, InfoPopup.TailRight);
    this.on(slot.onClicked, this.complete);
  }
}

class ConsumableEquipTutorialStep03 extends PreviewStep {
  protected override readonly name = "btn_shop_highlighted";

  override start(): void {
    const view = this.takePreview();
    this.lifetime.onEnd(() => view.unselectShopButton());
    const button = view.selectShopButton();
    const tooltip = this.__makeTooltip("tutorial_equip_consumable_03_tooltip");
    this.point(tooltip, button, InfoPopup.TailRight);
    // Leaving the map is the aim here, so this step makes no `stayOn` call, unlike the two before
    // it.
    this.leadTo(game.classes.ShopSelectionScene, [button]);
  }
}

// ───────── in the list of runes ─────────

class ConsumableEquipTutorialStep04 extends RuneStep<ShopSelectionScene> {
  protected override readonly name = "equip_screen_shown";

  override start(): void {
    this.stayOn(game.classes.ShopSelectionScene);
    // The stock is asked anew: with `cons_heal_1` at 0 and `cons_healAll_1` at 2, the tile is that
    // of `cons_healAll_1`.
    const tile = this.scene.getConsumableShopWidget().getConsumableWidget(findRuneInStock() ?? "");
    tile.setName("tutorial_rune");
    this.darken(tile);
    this.add(tile);
    this.point(this.__makeTooltip("tutorial_equip_consumable_04_tooltip"), tile, InfoPopup.TailTop);
    this.allowOnly(tile);
    this.on(tile.onClicked, this.complete);
  }
}

class ConsumableEquipTutorialStep05 extends RuneStep<ShopSelectionScene> {
  protected override readonly name = "equip_consumable";

  override start(): void {
    this.beginOn(game.classes.ShopSelectionScene);
    const panel = this.scene.getConsumableShopWidget();
    // `selectBtn` runs at once; what it returns is the undo, kept for the end of the step.
    this.lifetime.onEnd(panel.selectBtn());
    this.needsControl(panel.__btnUse);
    const tooltip = this.__makeTooltip("tutorial_equip_consumable_05_tooltip");
    this.point(tooltip, panel.__btnUse, InfoPopup.TailBottom);
    this.leadTo(game.classes.CampaignMapScene, [panel.__btnUse]);
  }
}

class ConsumableEquipTutorialStep06 extends RuneStep<CampaignMapScene> {
  protected override readonly name = "fibbet: equip_consumable";

  override start(): void {
    this.stayOn(game.classes.CampaignMapScene);
    this.explain("tutorial_equip_consumable_06_text");
  }
}
