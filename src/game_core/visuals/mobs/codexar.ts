// Looks of the Codexar, creatures of the deep, and of their foremother.
import { AttackType } from "../../model/enums";
import type { MobLook } from "../mob_look";

/**
 * The two crabs have equal tempo and direction but stay in separate rows: attackType holds for a
 * whole row and overrides the mob's own record, so merging them would make the melee crab ranged
 * too. The giant, mosquito and worm rows set no attackType, which leaves their range1h mobs to
 * their records. Tentacles and foremother have no tempo here, and both tentacles face -1 although
 * one is l and the other r.
 */
export const CODEXAR_LOOKS = [
  { mobs: ["cx_tentacle_l"], direction: -1 },
  { mobs: ["cx_tentacle_r"], direction: -1 },
  { mobs: ["cx_foremother", "cx_foremothersEyes"], direction: 1 },
  {
    mobs: ["cx_crab_melee1h"],
    direction: 1,
    tempo: { attack: 1.6, ability: 1.7, hit: 1.8, death: 1.9, idle: 0.6 },
  },
  {
    mobs: ["cx_crab_range1h"],
    attackType: AttackType.Ranged,
    direction: 1,
    tempo: { attack: 1.6, ability: 1.7, hit: 1.8, death: 1.9, idle: 0.6 },
  },
  {
    mobs: ["cx_drowned_melee1hAxe", "cx_drowned_melee1hAnchor", "cx_drowned_mage"],
    tempo: { attack: 1.5, ability: 1.5, hit: 1.9, death: 2.5, idle: 0.3 },
  },
  {
    mobs: ["cx_giant_melee1hClaw", "cx_giant_range1h"],
    tempo: { attack: 1.3, ability: 1.4, hit: 1.8, death: 1.6, idle: 0.4 },
  },
  {
    mobs: ["cx_mosquito_melee1h", "cx_mosquito_range1h"],
    tempo: { attack: 1.3, ability: 1.2, hit: 1.9, death: 1.5, idle: 0.6 },
  },
  {
    mobs: ["cx_worm_range1h", "cx_worm_rangeHeavy"],
    tempo: { attack: 1.4, ability: 1.6, hit: 1.7, death: 1.2, idle: 0.6 },
  },
  { mobs: ["cx_galdemar"], tempo: { attack: 1.4, ability: 1.6, hit: 1.7, death: 1.8, idle: 0.5 } },
  {
    mobs: ["cx_deepOne_meleeUnarmed", "cx_deepOne_melee1h", "cx_deepOne_range1h"],
    tempo: { attack: 1.1, ability: 1.3, hit: 1.7, death: 1.8, idle: 0.4 },
  },
] as const satisfies readonly MobLook[];
