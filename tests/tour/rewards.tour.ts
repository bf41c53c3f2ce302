/*
 * Shows opened containers with different amounts of loot, then a description card for one entry
 * after another. richLoot supplies both parts with demanding items, and each modal is closed with
 * btn_ok before the next opens.
 */
import { type Loot, lootEntriesOf } from "#game/client/ui/rewards/loot_entry";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { LootDescriptionModal } from "#game/modals/rewards/loot_description_modal";
import { OpenedContainerModal } from "#game/modals/rewards/opened_container_modal";
import type { Route } from "../play/tour/route";

/** Items with the most bonuses and the longest names, a rune and a sphere. */
function richLoot() {
  // Orders by number of modifiers, then by length of the name's key, which is used in place of the
  // length of the displayed name.
  const items = game.PlayerEntity.getItemDatabase()
    .getAll()
    .sort(
      (a, b) =>
        b.modifiers.length - a.modifiers.length ||
        b.description.nameKey.length - a.description.nameKey.length,
    );
  const consumables = ["cons_heal_1", "xpSphere_200"].map((id) => ({
    consumable: game.ConsumablesDatabase.getConsumable(id)!,
    amount: 12,
  }));
  return { items, consumables, hard: 25, soft: 12_500 };
}

export const routes: Route[] = [
  {
    name: "containers and their loot",
    account: { act: 2, items: 80 },
    async walk(visitor, stop) {
      const { items, ...others } = richLoot();
      // The names count the entries: three is 2 items and soft, seven is 3 items, 2 consumables,
      // hard and soft. The last takes up to 14 items from index 3 on, none of them in the
      // containers before it.
      const containers: Record<string, Loot> = {
        one: { items: items.slice(0, 1) },
        three: { items: items.slice(0, 2), soft: 900 },
        seven: { items: items.slice(0, 3), ...others },
        many: { items: items.slice(3, 17) },
      };
      for (const [name, loot] of Object.entries(containers)) {
        Navigator.showModal(new OpenedContainerModal({ ...loot, withDarkening: true }));
        await stop(`container_${name}`);
        await visitor.tap("btn_ok");
      }
      for (const entry of lootEntriesOf({ items: items.slice(0, 1), ...others })) {
        Navigator.showModal(new LootDescriptionModal(entry));
        await stop(`card_${entry.type}`);
        await visitor.tap("btn_ok");
      }
    },
  },
];
