// A player's stored state as the records that the client and the core's rules work with. All fields are
// written, in this order: who reads them from a text runs no constructor.

import { RangedItemDatabase } from "#game_core/model/databases/ranged_item_database";
import { HeroStatus, TrainingStatus } from "#game_core/model/enums";
import { ConsumableInventory } from "#game_core/model/items/consumable_inventory";
import { ConsumableSlot } from "#game_core/model/items/consumable_slot";
import { EquipmentSlot } from "#game_core/model/items/equipment_slot";
import { Inventory } from "#game_core/model/items/inventory";
import type { Item } from "#game_core/model/items/item";
import { Player } from "#game_core/model/player/player";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { PlayerResources } from "#game_core/model/player/player_resources";
import { record } from "#game_core/model/record";
import type { AttributeMap } from "#game_core/model/units/attribute";
import { StatsCalculator } from "#game_core/model/units/stats_calculator";
import { IntMap } from "#game_core/serialization/int_map";
import { TrainingState } from "#game_core/training/training_state";
import { energyRules } from "../world/account_levels";
import type { World } from "../world/world";
import type { HeroState, PlayerState, TrainingRun } from "./player_state";

/**
 * Reads the player's state anew at each call and keeps no record, so changes that a rule makes
 * during a request show in the records made after it.
 */
export class PlayerRecords {
  constructor(
    private readonly player: PlayerState,
    private readonly world: World,
  ) {}

  /**
   * Gives undefined both for an id that the player does not own and for a kind that the data lack.
   * The other methods use this to leave such items out.
   */
  item(id: number): Item | undefined {
    const item = this.player.items[id];
    return item && this.world.makeItem(id, item.uid, item.rank);
  }

  itemsDatabase(): RangedItemDatabase {
    // `Object.keys` gives the ids as texts, hence the `Number`. Items that cannot be made are
    // dropped below by the empty array.
    const items = Object.keys(this.player.items).map((id) => this.item(Number(id)));
    return record(RangedItemDatabase, {
      map: new IntMap(items.flatMap((item) => (item ? [[item.id, item] as const] : []))),
    });
  }

  inventory(): Inventory {
    // Only the record leaves out ids without a usable item; the stored list keeps them. So each id
    // listed here is also in `itemsDatabase`.
    const itemIds = this.player.inventory.filter((id) => this.item(id));
    return record(Inventory, { size: new Inventory().size, itemIds });
  }

  consumables(): ConsumableInventory {
    // `packAmount` counts kinds, not pieces: 3 of one and 1 of another give 2. A kind that is used
    // up does not count, because `takeConsumable` deletes its entry.
    const items = new Map(Object.entries(this.player.consumables));
    return record(ConsumableInventory, { items, packAmount: items.size });
  }

  heroes(): PlayerHero[] {
    return this.player.heroes.map((hero) => this.hero(hero));
  }

  /**
   * Serves owned heroes and a mission's guest alike. The power starts as 0 because working it out
   * needs the finished record with its equipment.
   */
  hero(hero: HeroState): PlayerHero {
    const made = record(PlayerHero, {
      instanceId: hero.instanceId,
      heroId: hero.heroId,
      characterId: "default",
      levelId: hero.level,
      exp: hero.exp,
      power: 0,
      availableSlotsNumber: this.world.heroLevels.getSlotsCount(hero.level),
      status: hero.training ? HeroStatus.Training : HeroStatus.Available,
      equipment: hero.slots.map((itemId, index) => {
        // A worn item that cannot be made leaves its slot empty but in place, so the index of
        // every other slot stays right.
        const isKnown = itemId !== null && this.item(itemId) !== undefined;
        return new EquipmentSlot(index, isKnown ? itemId : null);
      }),
      trainingState: hero.training ? trainingRecord(hero.training) : null,
    });
    // Must come last: `powerOf` reads the level and the worn items from `made`.
    made.power = this.powerOf(made);
    return made;
  }

  /**
   * The guest of a mission under way goes into `tempPlayerHeroes`, apart from the owned heroes;
   * without a run that list is empty.
   */
  whole(id: number, clanId: number | undefined): Player {
    const { player } = this;
    const guest = player.run?.guest;
    return record(Player, {
      id,
      playerName: player.name,
      team: player.team,
      tempPlayerHeroes: guest ? [this.hero(guest)] : [],
      playerHeroes: this.heroes(),
      inventory: this.inventory(),
      localItemDatabase: this.itemsDatabase(),
      consumableInventory: this.consumables(),
      playerResources: resourcesRecord(player),
      equippedConsumables: player.equippedConsumables.map((consumableId, index) => {
        // A consumable that is still chosen but used up keeps its slot with the amount 0; only
        // null gives a slot without one.
        const slot = new ConsumableSlot(index);
        if (consumableId !== null) {
          slot.setConsumables(consumableId, player.consumables[consumableId] ?? 0);
        }
        return slot;
      }),
      avatarUrl: player.avatarUrl,
      clanId: clanId ?? null,
      pvpTeam: player.pvpTeam,
    });
  }

  /** With the worn items; without synergies, which hang on the team. */
  statsOf(hero: PlayerHero): AttributeMap {
    // The calculator asks for items by id, so it is given a lookup into this player's items. The
    // empty list below stands for the synergies.
    const items = { getItem: (id: number) => this.item(id) };
    return StatsCalculator.calcHeroStats(hero, [], this.world.heroes, items);
  }

  private powerOf(hero: PlayerHero): number {
    const { heroes, powerCalculator } = this.world;
    // A missing hero, default character or level all end in the error below, instead of a record
    // with a wrong power.
    const level = heroes.getHero(hero.heroId)?.getDefaultCharacter()?.getLevel(hero.levelId);
    if (!level) throw new Error(`The data have no level ${hero.levelId} of hero "${hero.heroId}"`);
    return powerCalculator.calculateHeroPower(level, this.statsOf(hero));
  }
}

/**
 * A finished training stays in the hero's state as Completed until `levelUp` removes it. The
 * stored times are milliseconds and become dates here.
 */
export function trainingRecord({
  startedAt,
  endsAt,
  skipCost,
  isDone,
}: TrainingRun): TrainingState {
  return record(TrainingState, {
    status: isDone ? TrainingStatus.Completed : TrainingStatus.Training,
    startTime: new Date(startedAt),
    completionTime: new Date(endsAt),
    skipCost,
  });
}

/**
 * Maximums, refill times and costs follow from the account level and are not stored, so they
 * change with a rise in level. A `restoresSince` that is not set is written as null, since no
 * field may be left out.
 */
function resourcesRecord({ level, reputation, soft, hard, rating, energy }: PlayerState) {
  const pve = energyRules("pve", level);
  const pvp = energyRules("pvp", level);
  return record(PlayerResources, {
    level,
    reputation,
    softCurrency: soft,
    hardCurrency: hard,
    pvpRating: rating,
    pveEnergy: energy.pve.value,
    pveEnergyMaxValue: pve.max,
    pveEnergyRestoreTime: pve.restoreMs,
    pveEnergyRestoreStartTime: energy.pve.restoresSince ?? null,
    pveEnergyRestoreCost: pve.refillCost,
    pvpEnergy: energy.pvp.value,
    pvpEnergyMaxValue: pvp.max,
    pvpEnergyRestoreTime: pvp.restoreMs,
    pvpEnergyRestoreStartTime: energy.pvp.restoresSince ?? null,
    pvpEneregyRestoreCost: pvp.refillCost,
  });
}
