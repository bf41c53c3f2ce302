import { RefCounted } from "./ref_counted";
import type { ResourceManager } from "./resource_manager";

/** One loaded file. With its last reference its manager forgets it, and the next use loads it anew. */
export class Resource extends RefCounted {
  constructor(
    private readonly url: string,
    private readonly owner: ResourceManager,
    private data: unknown,
  ) {
    super();
  }

  getUrl(): string {
    return this.url;
  }

  /** Undefined while the file is still on its way. */
  getData(): unknown {
    return this.data;
  }

  protected override free(): void {
    this.data = undefined;
    this.owner.remove(this.url);
  }
}
