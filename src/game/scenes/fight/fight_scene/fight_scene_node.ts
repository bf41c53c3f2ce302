// The field: units, and the effects that the fight puts among them.
import { SceneNode } from "#platform/nodes/scene_node";
import { pauseSubtree } from "#platform/nodes/subtree_pause";
import type { UnitsRoot } from "../../../player/fight_stage";
import type { UnitObject } from "../../../player/objects/unit_object";
import type { UnitNode } from "../../../player/objects/visuals/unit_node";

export class FightSceneNode extends SceneNode implements UnitsRoot {
  /** The node is kept beside its unit, who may get another one. */
  private readonly units: { unit: UnitObject; node: UnitNode }[] = [];
  private letGoOn: (() => void) | undefined;

  /** Everything below stands still; what is started meanwhile runs. */
  setPause(paused: boolean): void {
    this.letGoOn?.();
    this.letGoOn = paused ? pauseSubtree(this) : undefined;
  }

  addUnit(unit: UnitObject): void {
    const node = unit.getUnitNode();
    if (!node) return;
    this.addChild(node, unit.__layer);
    this.units.push({ unit, node });
  }

  removeUnit(unit: UnitObject): void {
    for (const entry of this.units.filter((candidate) => candidate.unit === unit)) {
      this.units.splice(this.units.indexOf(entry), 1);
      entry.node.dispose();
      entry.node.removeFromParent();
    }
  }

  removeAllUnits(): void {
    for (const { unit } of [...this.units]) this.removeUnit(unit);
  }

  override cleanup(): void {
    super.cleanup();
    this.removeAllUnits();
    this.removeAllChildren();
  }
}
