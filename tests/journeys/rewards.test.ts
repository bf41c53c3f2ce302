// Opening a container and looking at what was in it.
import { expect, test } from "vitest";
import type { Loot } from "#game/client/ui/rewards/loot_entry";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { OpenedContainerModal } from "#game/modals/rewards/opened_container_modal";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

/**
 * A function and not a constant, because the database can be read only once play() has started the
 * game.
 */
const spheres = (amount: number) => [
  { consumable: game.ConsumablesDatabase.getConsumable("xpSphere_200")!, amount },
];

/**
 * Returns after the opening has had 0.6 seconds, but the list stays live: a "closed" is pushed
 * into it whenever the window goes, so tests read it again later.
 */
async function open(visitor: Visitor, loot: Loot) {
  const heard: string[] = [];
  const modal = new OpenedContainerModal(loot);
  modal.closed.connect(() => heard.push("closed"));
  Navigator.showModal(modal);
  await visitor.wait(0.6);
  return heard;
}

test("a single reward shows its card at once, and both close together", async () => {
  const visitor = await play({});
  const heard = await open(visitor, { consumables: spheres(1), hard: 0, soft: 0 });
  expect(visitor.texts("stats")).toEqual(["XP", "+200"]);
  await visitor.tap("btn_ok");
  expect([heard, Navigator.currentModals.length]).toEqual([["closed"], 0]);
  await visitor.check();
});

test("every reward of a large container can be reached, and opens its own card", async () => {
  const visitor = await play({ items: 12 });
  const items = game.PlayerEntity.getItemDatabase().getAll();
  const heard = await open(visitor, { items, consumables: spheres(3), hard: 25, soft: 1500 });
  await visitor.tap({ name: "slot", in: "loot_block" });
  expect(visitor.texts("lvl_lbl")).toEqual([`Level ${items[0]!.description.requiredLevel}`]);
  // One value per modifier of the first item ties the card to the slot that was tapped.
  expect(visitor.texts("stat_value")).toHaveLength(items[0]!.modifiers.length);
  await visitor.tap("btn_ok");

  await visitor.wheel(20);
  // After scrolling to the end, the last texts are the three orbs with their name, then 25 shards,
  // then 1500 gold written with a space.
  expect(visitor.texts("loot_block").slice(-4)).toEqual(["3", "Experience Orb", "25", "1 500"]);
  await visitor.tap("1 500");
  await visitor.reads("You got 1 500 gold");
  await visitor.tap("btn_ok");
  // The first press closes only the reward's card. The container stays open beneath it and reports
  // its closing at the second press.
  expect(heard).toEqual([]);
  await visitor.tap("btn_ok");
  expect(heard).toEqual(["closed"]);
});
