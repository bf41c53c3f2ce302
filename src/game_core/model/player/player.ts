/*
 * Gathers what belongs to one player: heroes, team, items, consumables and resources. Heroes in
 * the team are noted by id, while the owned hero objects sit in their own list. Equipped
 * consumables are slots with an id and a number of their own; changing a slot does not change the
 * consumable inventory, so the numbers have to be set again when the amounts held change.
 * EquipmentService does that through equipConsumableItem.
 */
import { RangedItemDatabase } from "../databases/ranged_item_database";
import { ConsumableInventory } from "../items/consumable_inventory";
import { ConsumableSlot } from "../items/consumable_slot";
import { Inventory } from "../items/inventory";
import type { PlayerHero } from "./player_hero";
import { PlayerResources } from "./player_resources";

/** One player's state as the server keeps and sends it. */
export class Player {
  static readonly teamSize = 3;
  static readonly equippedConsumablesSlotsNumber = 3;

  id: number;
  /** Hero ids by place; an empty place holds null. */
  team: (string | null)[] = [];
  /** Heroes that join during a running mission; not owned, and no lookup finds them. */
  tempPlayerHeroes: PlayerHero[] = [];
  playerHeroes: PlayerHero[] = [];
  inventory = new Inventory();
  localItemDatabase = new RangedItemDatabase();
  consumableInventory = new ConsumableInventory();
  playerResources = new PlayerResources();
  equippedConsumables = Array.from(
    { length: Player.equippedConsumablesSlotsNumber },
    (_, index) => new ConsumableSlot(index),
  );
  declare playerName: string;
  declare avatarUrl?: string | null;
  declare clanId?: number | null;
  /** The arena team by place. */
  declare pvpTeam?: (string | null)[] | null;

  constructor(id: number) {
    this.id = id;
  }

  getId(): number {
    return this.id;
  }

  getPlayerName(): string {
    return this.playerName;
  }

  getInventory(): Inventory {
    return this.inventory;
  }

  /**
   * An EquipmentService built with the old inventory keeps using it until its own setInventory is
   * called.
   */
  setInventory(inventory: Inventory): void {
    this.inventory = inventory;
  }

  getItemDatabase(): RangedItemDatabase {
    return this.localItemDatabase;
  }

  setItemDatabase(items: RangedItemDatabase): void {
    this.localItemDatabase = items;
  }

  getConsumableInventory(): ConsumableInventory {
    return this.consumableInventory;
  }

  setConsumableInventory(inventory: ConsumableInventory): void {
    this.consumableInventory = inventory;
  }

  getEquippedConsumablesSlots(): ConsumableSlot[] {
    return this.equippedConsumables;
  }

  /** Moves a consumable that sits in another slot; overwrites what the slot held. */
  equipConsumableItem(id: string, amount: number, slotIndex: number): boolean {
    // Looked up first, so that a slot that does not exist returns false before anything is taken
    // off.
    const slot = this.equippedConsumables.find(({ index }) => index === slotIndex);
    if (!slot) return false;
    // Must come before the slot is filled: afterwards the search by id could find the new slot and
    // empty it. It also keeps an id from sitting in two slots.
    this.unequipConsumableItem(id);
    slot.setConsumables(id, amount);
    return true;
  }

  /**
   * Returns false when no slot holds the id. The consumable inventory is left as it is.
   */
  unequipConsumableItem(id: string): boolean {
    const slot = this.equippedConsumables.find((slot) => slot.id === id);
    slot?.setEmpty();
    return slot !== undefined;
  }

  getEquippedConsumablesIds(): string[] {
    // An empty slot yields an empty list, which flatMap drops, so positions are lost: slots null,
    // heal, stasis give heal, stasis.
    return this.equippedConsumables.flatMap(({ id }) => id ?? []);
  }

  isConsumableItemEquipped(id: string): boolean {
    return this.equippedConsumables.some((slot) => slot.id === id);
  }

  addPlayerHero(hero: PlayerHero): void {
    this.playerHeroes.push(hero);
  }

  getPlayerHeroes(): PlayerHero[] {
    return this.playerHeroes;
  }

  getPlayerHero(index: number): PlayerHero | undefined {
    return this.playerHeroes[index];
  }

  getPlayerHeroById(heroId: string): PlayerHero | undefined {
    return this.playerHeroes.find((hero) => hero.heroId === heroId);
  }

  getPlayerHeroByInstatnceId(instanceId: PlayerHero["instanceId"]): PlayerHero | undefined {
    return this.playerHeroes.find((hero) => hero.instanceId === instanceId);
  }

  isPlayerHeroPresented(heroId: string): boolean {
    return this.getPlayerHeroById(heroId) !== undefined;
  }

  /** Copies the hero into the owned one of the same id, which stays the same object. */
  assignPlayerHero(hero: PlayerHero): void {
    // Does nothing when no owned hero has the id. Code that already holds the owned object sees
    // the new values, but its equipment list is from now on the one of the hero passed in.
    this.getPlayerHeroById(hero.heroId)?.copy(hero);
  }

  addPlayerToTeam(hero: PlayerHero, place: number): void {
    this.fillPlace(place, hero.heroId);
  }

  removePlayerFromTeam(place: number): void {
    this.fillPlace(place, null);
  }

  private fillPlace(place: number, heroId: string | null): void {
    // Written as a negated range so that NaN is turned away too, along with negative places and
    // those from 3 up.
    if (!(place >= 0 && place < Player.teamSize)) return;
    // Pads with null so that the list has no holes: place 2 in an empty team gives null, null, id.
    // Clearing a place pads in the same way.
    while (this.team.length < place) this.team.push(null);
    this.team[place] = heroId;
  }
}
