// Looks of the boss with three heads. They rise from the ground, face as drawn and spit at the heroes.
import { AttackType } from "../../model/enums";
import { frames } from "../look";
import type { MobLook } from "../mob_look";
import { bolt, burst, DIRECT } from "../presets";
import type { UnitLook } from "../unit_look";

const MOUTH = "ch_attach_muzzle";

/**
 * The colour goes into folder and file names alike, so it must match the resources exactly: "blue"
 * gives Proj_blue_16_1 to Proj_blue_16_4. The 16 is part of the stem and is not counted.
 */
const head = (colour: string) =>
  ({
    direction: 1,
    entry: "transfer_anim",
    projectiles: bolt(
      frames(`fight:spritesheets/oskelt_projectile/${colour}/Proj_${colour}_16_1`, 4),
      0.5,
      4000,
      DIRECT,
      {
        delta: 0.1,
        iterations: 99,
        angle: 0,
        source_bone_id: MOUTH,
        spawn: {
          scale: 0.9,
          delta: 0.04,
          iterations: 1,
          anchor_x: 0.1,
          anchor_y: 0.48,
          source_bone_id: MOUTH,
          resource_id: frames(`fight:spritesheets/oskelt_${colour}_attack/spawn_16_1`, 5),
        },
      },
    ),
    target: burst(frames(`fight:spritesheets/oskelt_${colour}_attack/explode_16_1`, 7), 0.8),
  }) as const satisfies UnitLook;

/**
 * The head is spread last, so a tempo or attackType added to it would override the one written in
 * each row. The first head sets no attackType and keeps that of its own record, while the other
 * two are made ranged here.
 */
export const OSKELT_LOOKS = [
  {
    mobs: ["poloz_oskelt_head1"],
    tempo: { attack: 1.8, ability: 3.5, hit: 1.6, death: 0.9, idle: 0.3 },
    ...head("blue"),
  },
  {
    mobs: ["poloz_oskelt_head2"],
    attackType: AttackType.Ranged,
    tempo: { attack: 1.4, ability: 1, hit: 1.3, death: 0.8, idle: 0.3 },
    ...head("red"),
  },
  {
    mobs: ["poloz_oskelt_head3"],
    attackType: AttackType.Ranged,
    tempo: { attack: 1.6, ability: 1, hit: 1.1, death: 1, idle: 0.2 },
    ...head("green"),
  },
] as const satisfies readonly MobLook[];
