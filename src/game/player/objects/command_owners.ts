// Which kind of played object handles which command. A command that the simulation gains must be
// entered here, and then handled by its owner, before the project builds again.
import type { CommandArguments, CommandName } from "#game_core/fight/commands_queue";
import type { Player } from "../player";

/**
 * The types below are all derived from this table. The const assertion keeps each owner as a
 * literal such as "unit"; widened to string, the owners could no longer be told apart. The
 * satisfies clause rejects a missing command name as well as an unknown one.
 */
export const COMMAND_OWNERS = {
  bind_unit: "player",
  set_unit: "player",
  announce_mob: "player",
  remove_unit: "player",
  show_dialog: "player",
  time_delay: "player",
  change_unit_party: "player",
  add_effect: "player",
  add_custom_object: "player",
  delete_object: "player",
  update_rage: "player",
  on_ability_used: "player",
  on_consumable_used: "player",
  play_heal_sound: "player",
  set_consumable: "player",
  wait: "player",
  victory: "player",
  defeat: "player",
  on_ability_enabled: "player",
  on_ability_disabled: "player",
  tutorial_step: "player",

  attack: "unit",
  use_ability: "unit",
  on_ability_rejected: "unit",
  on_damage_received: "unit",
  on_shield_appeared: "unit",
  on_shield_damage: "unit",
  on_shield_destroyed: "unit",
  show_popup_text: "unit",
  on_death: "unit",
  on_heal: "unit",
  replace_unit: "unit",
  change_anim_controller: "unit",
  change_weapon_visibility: "unit",
  particle_effect: "unit",
  spritesheet_effect: "unit",
  remove_spritesheet_effect: "unit",
  set_animation_speed: "unit",
  refresh_health_bar: "unit",
  set_direction: "unit",
  play_animation: "unit",
  add_pending_ability: "unit",

  apply: "effect",
  tick: "effect",
  remove: "effect",

  activate_2nd_phase: "foremother",
  spawn_fog: "foremother",
  open_hatch: "hatchway",
  oskelt_in: "oskelt",
  oskelt_out: "oskelt",
  attack_machine_gun: "grausel",
  attack_plasma_gun: "grausel",
  on_machine_gun_damage_received: "grausel",
  on_plasma_gun_damage_received: "grausel",
  on_machine_gun_death: "grausel",
  on_plasma_gun_death: "grausel",
  on_machine_gun_show_popup_text: "grausel",
  on_plasma_gun_show_popup_text: "grausel",
  refresh_machine_gun_health_bar: "grausel",
  refresh_plasma_gun_health_bar: "grausel",
} as const satisfies Record<CommandName, string>;

/**
 * The union of the owners used above, so a new kind of object joins it as soon as a command is
 * assigned to it.
 */
export type CommandOwner = (typeof COMMAND_OWNERS)[CommandName];

/**
 * Maps each command name to itself or to never, then reads out all the values as a union, from
 * which never vanishes. For "effect" this leaves apply, tick and remove.
 */
export type CommandsOf<Owner extends CommandOwner> = {
  [N in CommandName]: (typeof COMMAND_OWNERS)[N] extends Owner ? N : never;
}[CommandName];

/**
 * The command name fixes the type of args, so a handler can take its arguments apart without
 * casts.
 */
export type CommandHandler<N extends CommandName> = (
  player: Player,
  args: CommandArguments[N],
) => void;

/** All commands of one kind of object: none may be left out. */
export type CommandHandlers<Owner extends CommandOwner> = {
  /**
   * With "effect" as owner, an object literal must have exactly the keys apply, tick and remove; a
   * table that covers just some commands wraps this type in Partial.
   */
  readonly [N in CommandsOf<Owner>]: CommandHandler<N>;
};
