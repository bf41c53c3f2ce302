// The three slots whose runes the player takes into a fight, as he sees them before it. What a tap on an open
// slot leads to is its owner's matter.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import type { ConsumableSlot } from "#game_core/model/items/consumable_slot";
import type { Color } from "#platform/geometry";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import { game } from "../../../globals";
import { InfoPopup } from "../popups/info_popup";
import { LOSS } from "../tones";

const SLOTS = [0, 1, 2];
const RUNE_TUTORIALS = ["consumable_buy", "consumable_equip", "consumables_usage"];
const IN_STOCK: Color = { r: 255, g: 255, b: 255, a: 255 };

export interface RuneSlotTag {
  index: number;
  /** The account's level has not opened it yet. */
  locked: boolean;
}

/** Of the number on a rune. */
export function stockColor(count: number): Color {
  return count > 0 ? IN_STOCK : LOSS;
}

/** Not before the tutorials have had the player fill a slot himself. */
export function fillEmptyRuneSlots(): void {
  const { services } = game;
  const isCompleted = (id: string) => services.tutorialService.isTutorialCompleted(id);
  if (RUNE_TUTORIALS.every(isCompleted)) {
    game.Profile.getConsumables().tryFillEmptySlots();
  }
}

export class RuneSlots {
  /** For the owner to place. */
  readonly widget = loadLayout("ui:fight/fight_scene/consumables.json");
  readonly slotPressed = new Event<[index: number, tag: RuneSlotTag]>("RuneSlots.slotPressed");
  /** The rune of each open slot, as last shown. */
  private __equippedConsumables: (string | null)[] = [];

  constructor() {
    for (const index of SLOTS) {
      this.getButton(index).onClicked.connect((button) =>
        this.slotPressed.notify(index, button.getTag() as RuneSlotTag),
      );
    }
    this.refresh();
  }

  getButton(index: number): Button {
    return this.widget.requireChild(`btn_consumable_${index + 1}`, Button);
  }

  /** On the way each slot is filled up from the player's stock. */
  refresh(): void {
    game.Profile.getConsumables().matchSlotsToStock();
    const slots = equippedSlots();
    this.__equippedConsumables = slots.map(({ id }) => id);
    for (const index of SLOTS) showSlot(this.getButton(index), index, slots[index]);
  }

  /** The slots that hold another rune now than they show. */
  findChanged(): number[] {
    const slots = equippedSlots();
    return this.__equippedConsumables.flatMap((id, index) =>
      slots[index]?.id === id ? [] : [index],
    );
  }

  /** Says at which rank a locked slot opens; the next tap closes it. `host` is as large as the screen. */
  explainLock(index: number, host: Widget): InfoPopup {
    const level = game.UnlockFeatureInfoService.getConsumableSlotsLvlUnlock(index + 1);
    const popup = new InfoPopup(true, 1);
    popup.setWidth(this.widget.getWidth());
    popup.setText(new LocalizedVariableString("locked_consumable_slot", { acc_lvl: level ?? "" }));
    popup.show(host);
    popup.pointAt(this.getButton(index), InfoPopup.TailBottom);
    popup.setBigButton();
    return popup;
  }
}

function equippedSlots(): ConsumableSlot[] {
  return game.Profile.getConsumables().getEquippedConsumablesSlots();
}

function showSlot(button: Button, index: number, slot: ConsumableSlot | undefined): void {
  const rune = slot?.id ? game.ConsumablesDatabase.getConsumable(slot.id) : undefined;
  const count = slot?.number ?? 0;
  const icon = button.requireChild("consumable_icon", Image);
  const label = button.requireChild("number_label", Label);
  button.setTag({ index, locked: !slot } satisfies RuneSlotTag);
  button.requireChild("locked_decal", Widget).setVisible(!slot);
  button.requireChild("edit_btn", Widget).setHidden(!slot);
  button.requireChild("used_decal", Widget).setHidden(!rune || count > 0);
  for (const part of [icon, label]) part.setHidden(!rune);
  icon.setBitmap(rune?.getSmallIconResourceId());
  label.setText(`${count}`);
  label.setFontColor(stockColor(count));
}
