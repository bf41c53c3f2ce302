import { ConsumablePack } from "./consumable_pack";

/** The experience sphere lies among the consumables but is of no use in a fight. */
const EXPERIENCE_SPHERE_ID = "xpSphere_200";

export class ConsumableInventory {
  /** Amounts by consumable id; an id without any is not held. */
  items = new Map<string, number>();
  /** How many different ids are held. */
  packAmount = 0;

  addItem(id: string, amount = 1): void {
    const held = this.items.get(id);
    if (held === undefined) this.packAmount++;
    this.items.set(id, (held ?? 0) + amount);
  }

  addItems(amounts: ReadonlyMap<string, number>): void {
    for (const [id, amount] of amounts) this.addItem(id, amount);
  }

  /** All or nothing: less than the amount held changes nothing. */
  removeItem(id: string, amount = 1): void {
    const held = this.items.get(id);
    if (held === undefined || held < amount) return;
    if (held > amount) {
      this.items.set(id, held - amount);
      return;
    }
    this.items.delete(id);
    this.packAmount--;
  }

  getItemAmount(id: string): number {
    return this.items.get(id) ?? 0;
  }

  getCurrentAmount(): number {
    return this.packAmount;
  }

  getAll(): ConsumablePack[] {
    return [...this.items].map(([id, amount]) => new ConsumablePack(id, amount));
  }

  /** Whether nothing is held that a fight could use. */
  isEmpty(): boolean {
    return this.packAmount === 0 || (this.packAmount === 1 && this.items.has(EXPERIENCE_SPHERE_ID));
  }
}
