// A bar made of cells: health, or a shield that stands in for it.

import type { Rect } from "#platform/geometry";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { loadPicture } from "../../../client/effects/fight_assets";

export interface HealthCells {
  /** At least 1. */
  cellsAmount: number;
  /** Share of the whole bar, in (0, 1], that the last cell stands for; the others share the rest. */
  lastCell: number;
}

export interface BarImages {
  /** Shows where a cell is empty. */
  low: string;
  top: string;
}

const BACKGROUND = "fight:ui/hp_bar/health_bar_full_bg.png";
const HEALTH: BarImages = {
  low: "fight:ui/hp_bar/health_bar_full_red.png",
  top: "fight:ui/hp_bar/health_bar_full_green.png",
};
const MOST_CELLS = 20;
/** More cells than these share their width. */
const MOST_FULL_CELLS = 15;

export class HealthBar extends SceneNode {
  static readonly AverageCellsAmount = 5;

  private readonly cells: HealthCells;
  private readonly filled: Sprite[] = [];
  private readonly reference: Rect;
  private value = 1;

  /** Writes the limit of the cells into the record. */
  constructor(images: BarImages | undefined, cells: HealthCells) {
    super();
    this.cells = cells;
    cells.cellsAmount = Math.min(Math.max(1, cells.cellsAmount), MOST_CELLS);
    const { low, top } = images ?? HEALTH;
    const count = cells.cellsAmount;
    const cellScale = count > MOST_FULL_CELLS ? MOST_FULL_CELLS / count : 1;
    const add = (image: string, x: number, scale: number) => {
      const sprite = new Sprite(loadPicture(image));
      sprite.setAnchor(0, 0);
      sprite.setPosition(x, 0);
      sprite.scaleX = scale;
      this.addChild(sprite);
      return sprite;
    };
    const background = add(BACKGROUND, 0, 1);
    this.reference = background.getTextureRect();
    const step = background.width * cellScale;
    for (let i = 0; i < count; i++) {
      add(BACKGROUND, i * step, cellScale);
      add(low, i * step, cellScale);
      this.filled.push(add(top, i * step, cellScale));
    }
    this.setContentSize(step * count, background.height);
  }

  getValue(): number {
    return this.value;
  }

  /** The share of the whole that is left. */
  setValue(value: number): void {
    this.value = value;
    const { cellsAmount, lastCell } = this.cells;
    const last = cellsAmount - 1;
    const each = last > 0 ? (1 - lastCell) / last : 0;
    this.filled.forEach((sprite, i) => {
      const cell = i < last ? each : lastCell;
      const fill = cell > 0 ? (value - each * i) / cell : 0;
      const width = this.reference.width * Math.min(1, Math.max(0, fill));
      sprite.setTextureRect({ ...this.reference, width });
    });
  }
}
