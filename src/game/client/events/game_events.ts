// What the player just did or saw, told at once. Sounds, offers and tutorials listen.
import { Event } from "#engine/events/event";
import type { Scene } from "../../core/navigation/scene";

/**
 * Callers use the methods, and listeners connect to the fields, as UISounds does. A method hands
 * its arguments on in the same order and keeps nothing itself. None of this goes through
 * EventsQueue, so no handler can refuse a signal and have it offered again in a later frame.
 */
export class GameEvents {
  readonly onRankUp = new Event("rank.up");
  readonly onNewHeroAnnounced = new Event<[heroUid: string]>("hero.new");
  /**
   * The uid may be missing here, unlike in the other hero signals, so a listener must cope with
   * undefined.
   */
  readonly onHeroReadyForTraining = new Event<[heroUid?: string]>("hero.training.ready");
  readonly onHeroLevelUp = new Event<[heroUid: string]>("hero.level.up");
  readonly onContainerOpened = new Event("container.opened");
  /**
   * The slot comes last, after the item id; both are numbers, so the compiler would not notice if
   * they were swapped.
   */
  readonly onItemEquipped = new Event<[heroUid: string, itemId: number, slot: number]>(
    "item.equipped",
  );
  readonly onItemUnequipped = new Event<[heroUid: string, itemId: number, slot: number]>(
    "item.unequipped",
  );
  readonly onItemSold = new Event<[itemId: number]>("item.sold");
  /**
   * Carries no item id, so a listener learns only that some upgrade is about to happen.
   */
  readonly onBeforeItemUpgraded = new Event("item.before_upgrade");
  readonly onNewSceneAppeared = new Event<[scene: Scene]>("scene.appeared");

  rankUp(): void {
    this.onRankUp.notify();
  }

  newHeroAnnounced(heroUid: string): void {
    this.onNewHeroAnnounced.notify(heroUid);
  }

  heroReadyForTraining(heroUid?: string): void {
    this.onHeroReadyForTraining.notify(heroUid);
  }

  heroLevelUp(heroUid: string): void {
    this.onHeroLevelUp.notify(heroUid);
  }

  containerOpened(): void {
    this.onContainerOpened.notify();
  }

  itemEquipped(heroUid: string, itemId: number, slotNumber: number): void {
    this.onItemEquipped.notify(heroUid, itemId, slotNumber);
  }

  itemUnequipped(heroUid: string, itemId: number, slotNumber: number): void {
    this.onItemUnequipped.notify(heroUid, itemId, slotNumber);
  }

  itemSold(itemId: number): void {
    this.onItemSold.notify(itemId);
  }

  beforeItemUpgraded(): void {
    this.onBeforeItemUpgraded.notify();
  }

  newSceneAppeared(scene: Scene): void {
    this.onNewSceneAppeared.notify(scene);
  }
}
