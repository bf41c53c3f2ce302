import type { Point } from "#platform/geometry";

/** One thing that the player can pick as a target. */
export class Target {
  constructor(
    private readonly __partyId: number,
    /** The slot that the simulation is told. */
    private readonly __index: number,
    /** Where the marker stands, in scene points. */
    private readonly __position: Point,
    /** Several targets may belong to one played object. */
    private readonly __objectId: string,
  ) {}

  getPartyId(): number {
    return this.__partyId;
  }

  getIndex(): number {
    return this.__index;
  }

  getPosition(): Point {
    return this.__position;
  }

  getObjectId(): string {
    return this.__objectId;
  }
}
