/*
 * Carries the members and consumables of one side into a fight; the three slots exist from the
 * start, empty.
 */
import type { TeamMember } from "../../fight/team_member";
import { ConsumableSlot } from "../items/consumable_slot";

/** One side of a fight as the calculator receives it. */
export class Team {
  static readonly ConsumableSlotsCount = 3;

  /** In slot order. */
  characters: TeamMember[] = [];
  consumableSlots = Array.from(
    { length: Team.ConsumableSlotsCount },
    (_, index) => new ConsumableSlot(index),
  );

  /**
   * Only appends, so callers add the members in slot order.
   */
  add(member: TeamMember): void {
    this.characters.push(member);
  }

  /**
   * An index outside 0 to 2 is ignored. Other slots with the same id stay as they are.
   */
  setConsumablesToSlot(consumableId: string | null, number: number, slotIndex: number): void {
    this.consumableSlots[slotIndex]?.setConsumables(consumableId, number);
  }

  getConsumableSlots(): ConsumableSlot[] {
    return this.consumableSlots;
  }
}
