/*
 * Stores campaign arcs by id and lists them by number.
 */
import type { Arc } from "../../campaign/arc";
import type { IArcProvider } from "../providers";
import { addEntry } from "./add_entry";

export class ArcDatabase implements IArcProvider {
  /** In the order stored. */
  map = new Map<string, Arc>();

  add(arc: Arc): void {
    addEntry(this.map, arc.id, arc, "ArcDatabase", "arc");
  }

  getArc(id: string): Arc | undefined {
    return this.map.get(id);
  }

  /** By the number that follows "arc". */
  getArcs(): Arc[] {
    // "arc02" gives 2 and "arc10" gives 10. An id without digits there would give NaN, which
    // cannot be ordered.
    const number = (arc: Arc) => Number.parseInt(arc.id.slice(3), 10);
    return [...this.map.values()].sort((a, b) => number(a) - number(b));
  }
}
