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

  /** 0 for one that is absent or no number. */
  getParamAsInt(id: string): number {
    return Math.trunc(this.getParamAsFloat(id));
  }

  /** 0 for one that is absent or no number. */
  getParamAsFloat(id: string): number {
    return Number.parseFloat(this.getParamAsString(id)) || 0;
  }

  getParamAsString(id: string): string {
    return this.params.get(id) ?? "";
  }
}
