// Gives back the references of what was autoreleased while it was the current pool. The application
// owns the first, each scene one of its own; pools may go in any order.

import { assert } from "#platform/assert";
import { platform } from "#platform/platform";
import { currentPool, livePools } from "./live_pools";
import { RefCounted } from "./ref_counted";

interface Releasable {
  release(): unknown;
  retainCount(): number;
}

let lastId = 0;

export class AutoreleasePool extends RefCounted {
  private readonly id = ++lastId;
  private objects: Releasable[] = [];

  /** The new pool becomes the current one. */
  constructor() {
    super();
    livePools.push(this);
  }

  static current(): AutoreleasePool {
    return currentPool();
  }

  /** An object added twice is released twice. */
  addObject(object: Releasable): void {
    platform.log.log(`AutoreleasePool[${this.id}]: adding new object`);
    this.objects.push(object);
  }

  /** Drains the pool; the newest one still alive becomes the current one. */
  protected override free(): void {
    const index = livePools.indexOf(this);
    assert(index >= 0, `AutoreleasePool[${this.id}] was released before`);
    livePools.splice(index, 1);
    let disposed = 0;
    for (const object of this.objects) {
      object.release();
      if (object.retainCount() === 0) disposed += 1;
    }
    platform.log.log(`AutoreleasePool[${this.id}] finalize(): ${disposed} objects disposed;`);
    this.objects = [];
  }
}
