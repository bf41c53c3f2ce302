// One consumable that the player has brought along. It can be used once in a fight.
import type { Event } from "#engine/events/event";
import { Image } from "#engine/ui/image";
import { ImageButton } from "#engine/ui/image_button";
import type { Widget } from "#engine/ui/widget";
import type { Target } from "#game_core/model/enums";
import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import { loadPicture } from "../../../client/effects/fight_assets";

export class ConsumableSlotController {
  private readonly button: ImageButton;
  private readonly icon: Image;
  private readonly selectedDecal: Image;
  private readonly usedDecal: Image;
  private readonly inactiveDecal: Image;
  private consumable: ConsumableDescription | undefined;
  private isUsed = false;

  constructor(block: Widget, pressed: Event<[index: number]>, index: number) {
    this.button = block.requireChild("btn_consumable", ImageButton);
    this.icon = block.requireChild("consumable_icon", Image);
    this.selectedDecal = block.requireChild("selected_decal", Image);
    this.usedDecal = block.requireChild("used_decal", Image);
    this.inactiveDecal = block.requireChild("inactive_decal", Image);
    this.button.setTag(index);
    this.button.setEnabled(false);
    this.button.onClicked.connect(() => {
      if (!this.isUsed) pressed.notify(index);
    });
  }

  setConsumable(consumable: ConsumableDescription): void {
    this.consumable = consumable;
    this.icon.setBitmap(loadPicture(consumable.getSmallIconResourceId()));
    this.button.setHidden(false);
    this.setWaiting(false);
  }

  /** Before the fight hands it out, and from an order on until the fight tells what became of it. */
  setWaiting(isWaiting: boolean): void {
    if (!this.consumable) return;
    this.button.setEnabled(!isWaiting && !this.isUsed);
    this.inactiveDecal.setHidden(!isWaiting || this.isUsed);
  }

  setSelected(isSelected: boolean): void {
    this.selectedDecal.setHidden(!isSelected);
  }

  /** Nothing: a consumable stays at hand at all times, and a press on one ends a running choice. */
  setEnabled(_isEnabled: boolean): void {}

  setUsed(): void {
    this.isUsed = true;
    this.setWaiting(false);
    this.usedDecal.setHidden(false);
  }

  getTargeting(): Target | undefined {
    return this.consumable?.getTargeting();
  }

  getConsumable(): ConsumableDescription | undefined {
    return this.consumable;
  }

  getConsumableId(): string | undefined {
    return this.consumable?.getId();
  }

  /** Consumables have nothing to cool down. */
  updateTimer(_dt: number): void {}
}
