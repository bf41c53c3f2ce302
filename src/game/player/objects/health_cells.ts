// Into how many cells a unit's health is cut: about five for one of average health, more for the strong.
import type { Attribute } from "#game_core/model/units/attribute";
import { HealthBar, type HealthCells } from "./visuals/health_bar";

/** Of levels 1 to 50. */
// biome-ignore format: ten levels a line
const AVERAGE_HEALTH = [
  2175, 3045, 4089, 5307, 6721, 8309, 10092, 12093, 14312, 16726,
  19379, 22250, 25339, 28688, 32255, 36105, 40172, 44522, 49112, 53962,
  59095, 64511, 70187, 76147, 82389, 88936, 95765, 102899, 110316, 118037,
  126063, 134415, 143072, 152054, 161342, 170955, 180895, 191161, 201753, 212693,
  223982, 235596, 247559, 259847, 272506, 285512, 298889, 312613, 326685, 341127,
];

export interface HealthFigures {
  maxHealth: number;
  averageHealthAttr: Attribute | undefined;
  statHealthBaseValue: number;
  /** Of the fight's own record of the unit; beyond the table the nearest level counts. */
  averageLevelId: number;
}

/** Health points that one cell stands for; at least 1. */
export function healthCellValue(figures: HealthFigures): number {
  const { maxHealth, averageHealthAttr, statHealthBaseValue, averageLevelId } = figures;
  const level = Math.min(Math.max(1, averageLevelId), AVERAGE_HEALTH.length);
  const coefficient = averageHealthAttr?.eval() ?? AVERAGE_HEALTH[level - 1]! / maxHealth;
  const points = Math.floor((statHealthBaseValue * coefficient) / HealthBar.AverageCellsAmount);
  return Number.isFinite(points) ? Math.max(1, points) : 1;
}

/** For health and shields alike. */
export function cutIntoCells(points: number, cellValue: number): HealthCells {
  if (!(points > 0) || !(cellValue > 0)) return { cellsAmount: 1, lastCell: 1 };
  const rest = points % cellValue;
  return { cellsAmount: Math.ceil(points / cellValue), lastCell: (rest || cellValue) / points };
}
