import type { Effect } from "./effect";

export class EffectsComparer {
  /**
   * The same effect on the same units in the same order; never for units that left the field.
   * The parts of a boss share an object id, yet each is a unit of its own.
   */
  static equals(first: Effect | undefined, second: Effect | undefined): boolean {
    const party = first?.targets[0]?.party;
    return (
      party !== undefined &&
      party === second?.targets[0]?.party &&
      first!.description.id === second.description.id &&
      first!.targets.length === second.targets.length &&
      first!.targets.every((unit, index) => unit === second.targets[index])
    );
  }
}
