/*
 * Ties the names used in the fight tables to the builders that turn them into playback actions.
 * One instance serves every unit with that name, so whatever belongs to a single attack must live
 * inside `build`, as the flags of the melee and flame builders do, and not in a field.
 */
import type { FightTables } from "../fight_tables";
import { ChangeDirActionBuilder } from "./change_dir_action_builder";
import { FlamethrowerActionBuilder } from "./flamethrower_action_builder";
import { MeleeAttackActionBuilder } from "./melee_attack_action_builder";
import { MeleeOskeltAttachActionBuilder } from "./melee_oskelt_attach_action_builder";
import { RangedAttackActionBuilder } from "./ranged_attack_action_builder";
import { TransferAnimActionBuilder } from "./transfer_anim_action_builder";
import { TransferInstantlyActionBuilder } from "./transfer_instantly_action_builder";
import { TransferMoveActionBuilder } from "./transfer_move_action_builder";
import { TransferOskeltActionBuilder } from "./transfer_oskelt_action_builder";

/** By the "template" of a unit's attack visuals. */
export const ATTACK_BUILDERS: FightTables["attacks"] = {
  ranged: new RangedAttackActionBuilder(),
  ranged_flamethrower: new FlamethrowerActionBuilder(),
  melee: new MeleeAttackActionBuilder(),
  oskelt_melee: new MeleeOskeltAttachActionBuilder(),
};

/**
 * For a unit that goes from one point to another and takes a new layer.
 */
export const TRANSFER_BUILDERS: FightTables["transfer"] = {
  transfer_move: new TransferMoveActionBuilder(),
  transfer_anim: new TransferAnimActionBuilder(),
  transfer_instantly: new TransferInstantlyActionBuilder(),
  transfer_oskelt: new TransferOskeltActionBuilder(),
};

/**
 * Here `build` also takes the direction to face, between the layer and `onEnd`.
 */
export const DIRECTION_BUILDERS: FightTables["direction"] = {
  change_dir: new ChangeDirActionBuilder(),
};
