// The places of all fights, by the names under which the game asks for them.
import type { PackFile } from "../../pack_file";
import { type Place, pictureOf } from "../place";
import { hellCages } from "./hell_cages";
import { hellCrystal } from "./hell_crystal";
import { hellStairs } from "./hell_stairs";

export const FIGHTS = {
  hell_crystal: hellCrystal,
  hell_stairs: hellStairs,
  hell_cageInfected: hellCages,
} satisfies Record<string, Place>;

export const fights: readonly PackFile[] = Object.entries(FIGHTS).map(([name, place]) =>
  pictureOf("arcs_arc00_fight", `${name}.jpg`, place),
);
