// Reference count of things that are freed by hand, such as shader effects and render targets.
import { assert } from "#platform/assert";
import { currentPool } from "./live_pools";

export class RefCounted {
  private count = 1;

  /** Called when the count reaches 0. */
  protected free(): void {}

  retain(): this {
    this.count += 1;
    return this;
  }

  release(): this {
    assert(this.count > 0, "Released more often than retained");
    this.count -= 1;
    if (this.count === 0) this.free();
    return this;
  }

  /** Gives back one reference when the current pool is drained. */
  autorelease(): this {
    currentPool().addObject(this);
    return this;
  }

  retainCount(): number {
    return this.count;
  }
}
