import type { TrainingState } from "../../training/training_state";
import { HeroStatus } from "../enums";
import { EquipmentSlot } from "../items/equipment_slot";
import { Character } from "../units/character";
import type { State } from "./state";

/** A hero that the player owns. */
export class PlayerHero implements State {
  static readonly equipmentSlotsNumber = 6;

  heroId: string;
  characterId: string = Character.DEFAULT_CHARACTER;
  levelId: number;
  /** Gathered toward the next training. */
  exp = 0;
  power = 0;
  /** Equipment slots open to this hero. */
  availableSlotsNumber = 2;
  status: HeroStatus = HeroStatus.Available;
  equipment = Array.from(
    { length: PlayerHero.equipmentSlotsNumber },
    (_, index) => new EquipmentSlot(index, null),
  );
  /** Names the hero in requests to the server. */
  declare instanceId: number | string;
  declare trainingState?: TrainingState | null;
  /** Carried as the server sends it. */
  declare charactersAvailable?: unknown;
  /** Carried as the server sends it. */
  declare stats?: unknown;

  constructor(heroId: string, levelId: number) {
    this.heroId = heroId;
    this.levelId = levelId;
  }

  /** Takes over all of the other hero; lists and records are shared. */
  copy(hero: PlayerHero): void {
    this.instanceId = hero.instanceId;
    this.heroId = hero.heroId;
    this.characterId = hero.characterId;
    this.levelId = hero.levelId;
    this.power = hero.power;
    this.availableSlotsNumber = hero.availableSlotsNumber;
    this.exp = hero.exp;
    this.charactersAvailable = hero.charactersAvailable;
    this.equipment = hero.equipment;
    this.stats = hero.stats;
    this.status = hero.status;
    this.trainingState = hero.trainingState;
  }

  /** Overwrites what the slot held; whether the slot is open is the caller's question. */
  addItem(itemId: number, slotIndex: number): boolean {
    const slot = this.equipment.find(({ index }) => index === slotIndex);
    if (!slot) return false;
    slot.itemId = itemId;
    return true;
  }

  removeItem(itemId: number): boolean {
    const slot = this.equipment.find((slot) => slot.itemId === itemId);
    if (!slot) return false;
    slot.removeItemId();
    return true;
  }

  getEquippedItemsIds(): number[] {
    return this.equipment.flatMap((slot) => (slot.isEmpty() ? [] : [slot.itemId as number]));
  }

  getEquipmentSlots(): EquipmentSlot[] {
    return this.equipment;
  }

  getHeroId(): string {
    return this.heroId;
  }

  getCharacterId(): string {
    return this.characterId;
  }

  getLevelId(): number {
    return this.levelId;
  }

  getExp(): number {
    return this.exp;
  }

  getPower(): number {
    return this.power;
  }

  setPower(power: number): void {
    this.power = power;
  }

  getStats(): unknown {
    return this.stats;
  }

  overrideStats(stats: unknown): void {
    this.stats = stats;
  }

  isMob(): false {
    return false;
  }
}
