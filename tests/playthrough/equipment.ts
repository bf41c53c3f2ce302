// The simulator's outfits, put on by hand; what is left over is melted into them or sold.
import { game } from "#game/globals";
import { Feature } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { bestFirst, chooseUpgrade, dealOut, spareOnes } from "../campaign/outfit";
import { heroSlot, inGrid } from "../play/wardrobe";
import type { Guest } from "./guest";
import { chooseHero, savingsFor } from "./training";

/** More than so many spare items he does not keep. */
const MOST_SPARE = 12;
/** The small card lies over some tiles. */
const COVERED_TILES = /short_info/;
const GRID_NOTCHES = 5;

const itemsOf = (ids: readonly number[]) =>
  ids.map((id) => game.PlayerEntity.getItemDatabase().getItem(id)!);
const wornBy = (heroes: readonly PlayerHero[]) =>
  itemsOf(heroes.flatMap((hero) => hero.getEquippedItemsIds()));
/**
 * Read afresh at each call, so `dress` and `putOn` see what the taps before have changed.
 */
const unworn = () => itemsOf(game.PlayerEntity.getInventory().itemIds);
/**
 * The lowest level in the team is the bound handed to `spareOnes`: levels 12, 9 and 15 give 9.
 */
const spareFor = (team: readonly PlayerHero[]) =>
  spareOnes(unworn(), Math.min(...team.map(({ levelId }) => levelId)));

/** He takes from those who stay behind, but lets no item wander within the team. */
export async function dress(guest: Guest, team: readonly PlayerHero[]): Promise<void> {
  const everybody = game.PlayerEntity.getPlayerHeroes();
  const wearers = team.map((hero) => ({ level: hero.levelId, slots: hero.availableSlotsNumber }));
  // Dealt once, from the inventory and from all that is worn, outside the team too. `flat` drops
  // who was dealt what: from here on only membership in `best` counts, so such an item already on
  // one of the team stays where it is.
  const best = dealOut([...unworn(), ...wornBy(everybody)], wearers).flat();
  const placeFor = (hero: PlayerHero) =>
    hero.equipment
      .slice(0, hero.availableSlotsNumber)
      .find(({ itemId }) => !best.some(({ id }) => id === itemId));
  // Undefined when the hero has no slot to give up or no free item fits his level. `includes`
  // compares objects, so the database has to hand out the same one for the same id.
  const newFor = (hero: PlayerHero) =>
    placeFor(hero) &&
    bestFirst(best).find(
      (item) =>
        !wornBy(team).includes(item) && (item.description.requiredLevel ?? 1) <= hero.levelId,
    );

  for (const hero of team) {
    if (!newFor(hero)) continue;
    await guest.visitor.tap("btn_heroes");
    await guest.carryOn();
    await chooseHero(guest, hero);
    await guest.open("btn_inventory", "equipment_all");
    // Ends by itself: each `putOn` fills one such slot with an item of `best`, which then counts
    // as worn by the team. A found item implies a found place, hence the `!`.
    for (let item = newFor(hero); item; item = newFor(hero)) {
      await putOn(guest, hero, item, placeFor(hero)!.index);
    }
    await guest.toMap();
  }
}

export async function upgradeOne(guest: Guest, team: readonly PlayerHero[]): Promise<void> {
  if (game.UnlockFeatureInfoService.isFeatureLocked(Feature.ItemUpgrade)) return;
  // What `savingsFor` names for the team is held back; only the rest is offered to
  // `chooseUpgrade`.
  const gold = game.Profile.getResources().softCurrency - savingsFor(team);
  const chosen = chooseUpgrade(wornBy(team), spareFor(team), game.ItemUpgradeCostsDatabase, gold);
  if (!chosen) return;
  await guest.open("btn_items");
  await tapTile(guest, chosen.item);
  await guest.open("btn_upgrade");
  for (const item of chosen.material) {
    await tapTile(guest, item);
    await guest.look(COVERED_TILES);
    await guest.visitor.tap("btn_ok");
  }
  await guest.open("btn_upgrade");
  await guest.visitor.isOn("ItemsCollectionScene");
  await guest.toMap();
}

export async function sellSpare(guest: Guest, team: readonly PlayerHero[], kept = MOST_SPARE) {
  const spare = spareFor(team);
  if (spare.length <= kept) return;
  await guest.open("btn_items");
  // The list is taken once, before the first sale, and its tail is kept: of 15 spare items with
  // `kept` at 12, the first 3 are sold.
  for (const item of spare.slice(0, spare.length - kept)) {
    await tapTile(guest, item);
    await guest.open("btn_sell");
    await guest.visitor.tap("btn_right");
  }
  await guest.toMap();
}

async function putOn(guest: Guest, hero: PlayerHero, item: Item, slot: number): Promise<void> {
  const { visitor } = guest;
  // Both answers must be read before the first tap, since putting the item on changes the
  // inventory and the slot. An item outside the inventory is worn by somebody, and taking it
  // brings one more question.
  const isTaken = !unworn().includes(item);
  const isReplacing = !hero.equipment[slot]!.isEmpty();
  await tapTile(guest, item);
  await guest.open(heroSlot(slot));
  if (isReplacing) await guest.open("btn_replace");
  // That is the name of its "Yes".
  if (isTaken) await visitor.tap("btn_cancel");
  if (hero.equipment[slot]!.itemId !== item.id) {
    throw new Error(`${hero.heroId} does not wear item ${item.id}\n${visitor.describe()}`);
  }
  guest.count("items put on");
}

/** A grid makes only the rows in sight: he leafs down to its end, and then up. */
async function tapTile(guest: Guest, { id }: Item): Promise<void> {
  const { visitor } = guest;
  // An upper bound for the turns each way: 30 items make 8. Once the tile shows, the wheel stops,
  // so a find on the way down leaves nothing to do on the way up.
  const rows = Math.ceil(game.PlayerEntity.getItemDatabase().map.size / 4);
  for (const way of [1, -1]) {
    for (let turns = 0; turns < rows && !visitor.shows(inGrid(id)); turns++) {
      await visitor.wheel(way * GRID_NOTCHES);
    }
  }
  await guest.reach(inGrid(id));
}
