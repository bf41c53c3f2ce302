// One side of a fight: its unit slots, its rage pool and its consumable slots.
import type { ConsumableDescription } from "../model/items/consumable_description";
import type { Calculator } from "./calculator";
import { ConsumableSlot } from "./consumable_slot";
import { MaxNumberOfConsumables, MaxRage, PartyLeft } from "./fight_constants";
import type { Unit } from "./unit";

export class Party {
  readonly id: number;
  /** One entry a slot; an empty slot holds nothing. */
  readonly units: (Unit | undefined)[];
  /** Whoever changes it tells the presentation with "update_rage". */
  rage = 0;
  readonly consumables: ConsumableSlot[];
  calculator: Calculator | undefined;

  constructor(id: number, size: number) {
    this.id = id;
    this.units = new Array<Unit | undefined>(size).fill(undefined);
    this.consumables = Array.from(
      { length: MaxNumberOfConsumables },
      (_, index) => new ConsumableSlot(index),
    );
  }

  /** Whatever stood in the slot is overwritten. */
  setUnit(slot: number, unit: Unit): void {
    this.units[slot] = unit;
    unit.addedToParty(this);
  }

  removeUnit(unit: Unit): void {
    const slot = this.findUnitPosition(unit);
    if (slot < 0) return;
    this.units[slot] = undefined;
    unit.removedFromParty();
  }

  isEmpty(): boolean {
    for (const unit of this.units) if (unit) return false;
    return true;
  }

  getNumberOfUnits(): number {
    let count = 0;
    for (const unit of this.units) if (unit) count++;
    return count;
  }

  /** The units in slot order without the empty slots; nothing, not an empty list, without units. */
  getUnits(): Unit[] | undefined {
    const units: Unit[] = [];
    for (const unit of this.units) if (unit) units.push(unit);
    return units.length > 0 ? units : undefined;
  }

  getUnit(slot: number): Unit | undefined {
    return this.units[slot];
  }

  /** The slot of that very unit, or -1. */
  findUnitPosition(unit: Unit): number {
    return this.units.indexOf(unit);
  }

  hasUnitInPosition(slot: number): boolean {
    return this.units[slot] !== undefined;
  }

  /** Ascending; a slot whose unit is dead counts as free. */
  getFreeSlotsIndices(except: readonly number[] = []): number[] {
    const free: number[] = [];
    this.units.forEach((unit, slot) => {
      if ((!unit || unit.isDead()) && !except.includes(slot)) free.push(slot);
    });
    return free;
  }

  addRage(value: number): void {
    this.rage = Math.min(this.rage + value, MaxRage);
    this.calculator?.trace?.(`-> ${this} got ${value} rage => ${this.rage}`);
  }

  /** False, and nothing changes, when the pool holds less. */
  removeRage(value: number): boolean {
    if (this.rage < value) return false;
    this.rage = Math.max(this.rage - value, 0);
    this.calculator?.trace?.(`-> ${this} lost ${value} rage => ${this.rage}`);
    return true;
  }

  isMaxRage(): boolean {
    return this.rage >= MaxRage;
  }

  setConsumable(index: number, consumable: ConsumableDescription, number: number): void {
    this.consumables[index]?.setConsumable(consumable, number);
  }

  setCalculator(value: Calculator): void {
    this.calculator = value;
  }

  toString(): string {
    return this.id === PartyLeft ? "heroes" : "enemies";
  }
}
