import { Utils } from "../../../client/fight/utils";
import { UnitObject } from "../unit_object";
import type { UnitNode } from "../visuals/unit_node";

/** px below the unit's place at which the floor cuts it off. */
const FLOOR = 19.5;

/** Rises out of a hatch: what is still under the floor is not seen. */
export class ReactorGuardUnitObject extends UnitObject {
  protected override furnish(node: UnitNode): void {
    const scale = Utils.getScaleFactor();
    const width = 512 * scale;
    const height = 256 * scale;
    node.attachClipper([
      { x: -width / 2, y: (height * scale) / 1.27 },
      { x: (-width * scale) / 6.1, y: -FLOOR },
      { x: width / 2, y: -FLOOR },
      { x: width / 2, y: height },
      { x: -width / 2, y: height },
    ]);
  }
}
