/*
 * Picks one deed, one item and one hero by chance from the player's state as the server tells it,
 * and posts the request that fits the deed.
 */
import type { ServerPlayer } from "../play/server_side";
import type { Chance } from "./chance";

/** The player does one thing in another tab, as far as the server lets him. Returns what. */
export async function playElsewhere(me: ServerPlayer, chance: Chance): Promise<string> {
  const { heroes, inventory } = await me.state();
  const itemId = chance.oneOf(inventory) ?? null;
  const hero = chance.oneOf(heroes);
  const deed = chance.oneOf(["sells", "dresses", "undresses", "buys runes", "rests"] as const);
  if (deed === "sells") await me.post("items/sell", { itemId: itemId ?? 0 });
  else if (deed === "buys runes")
    await me.post("shop/buyConsumable", { consumableUid: "cons_heal_1", amount: 1, hard: 1000 });
  else if (deed === "rests") await me.post("shop/restoreEnergy/pve");
  else if (hero) {
    // Undressing sends an empty set of items. Dressing puts the drawn item in slot 0, or null
    // there when none was drawn.
    const equippedItems = deed === "dresses" ? { 0: itemId } : {};
    await me.post("items/equip", { heroUid: hero.heroId, equippedItems });
  }
  return deed;
}
