import type { CollectableFactType } from "../model/enums";

/** One thing that happened in a fight. */
export class CollectableFact {
  type: CollectableFactType;
  /** Numbers travel as texts too. */
  params: Map<string, string>;

  constructor(type: CollectableFactType, params: Iterable<readonly [string, string]> = []) {
    this.type = type;
    this.params = new Map(params);
  }
}
