import type { Point } from "../../../../platform/geometry";
import { Utils } from "../../../client/fight/utils";
import type { UnitStage } from "../../fight_stage";
import { UnitObject } from "../unit_object";

/** px below the unit's place at which the floor cuts it off. */
const FLOOR = 19.5;

/** Rises out of a hatch: what is still under the floor is not seen. */
export class ReactorGuardUnitObject extends UnitObject {
  override addToScene(
    scene: UnitStage,
    index: number,
    position: Point,
    showHealthBar: boolean,
    attachFibbet?: boolean,
  ): void {
    super.addToScene(scene, index, position, showHealthBar, attachFibbet);
    const scale = Utils.getScaleFactor();
    const width = 512 * scale;
    const height = 256 * scale;
    this.__unitNode?.attachClipper([
      { x: -width / 2, y: (height * scale) / 1.27 },
      { x: (-width * scale) / 6.1, y: -FLOOR },
      { x: width / 2, y: -FLOOR },
      { x: width / 2, y: height },
      { x: -width / 2, y: height },
    ]);
  }
}
