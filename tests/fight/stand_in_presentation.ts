// Stands in for the screen: takes every command, answers every wait, and fails where the real one
// would hang or break off.
import type {
  AnyCommand,
  CommandName,
  CommandsQueue,
  WaitEvent,
} from "#game_core/fight/commands_queue";

/** What makes an object report each event; a wait without it would never end. */
const CAUSES: Record<WaitEvent, readonly CommandName[]> = {
  mob_announced: ["announce_mob"],
  change_unit_party: ["change_unit_party"],
  deal_damage: ["attack", "attack_machine_gun", "attack_plasma_gun"],
  ability_used: ["use_ability"],
  setup_finished: ["set_unit"],
  time_delay: ["time_delay"],
  dialog_finished: ["show_dialog"],
  dir_changed: ["set_direction"],
  animation_played: ["play_animation"],
  "2nd_phase_activated": ["activate_2nd_phase"],
  oskelt_transfered: ["oskelt_in", "oskelt_out"],
};

/** An effect may start and end unseen; everything else must be there before it is spoken to. */
const FOR_UNSEEN_EFFECTS: readonly CommandName[] = ["tick", "remove"];

export class StandInPresentation {
  private readonly objects = new Set(["player"]);
  /** Since the last wait. */
  private recent: AnyCommand[] = [];

  constructor(private readonly onCommand?: (command: AnyCommand) => void) {}

  play(queue: CommandsQueue): void {
    for (let command = queue.pop(); command; command = queue.pop()) {
      this.onCommand?.(command);
      this.check(command);
    }
  }

  private check(command: AnyCommand): void {
    const { name, target } = command;
    if (!this.objects.has(target) && !FOR_UNSEEN_EFFECTS.includes(name)) {
      throw new Error(`"${name}" for object ${target}, which does not exist`);
    }
    for (const [key, value] of command.getArguments()?.impl ?? []) {
      if (typeof value.storage === "number" && !Number.isFinite(value.storage)) {
        throw new Error(`"${name}" says ${key} = ${value.storage}`);
      }
    }
    if (name === "bind_unit" || name === "add_effect" || name === "add_custom_object") {
      this.objects.add(command.args.object_id);
    }
    if (name !== "wait") {
      this.recent.push(command);
      return;
    }
    const { id, event } = command.args;
    const isCaused = this.recent.some(
      (cause) => CAUSES[event].includes(cause.name) && objectOf(cause) === id,
    );
    if (!isCaused) throw new Error(`Object ${id} has no reason to report "${event}"`);
    this.recent = [];
  }
}

/** Placing and announcing a unit are orders to "player", but the unit reports. */
function objectOf(command: AnyCommand): string {
  return command.name === "announce_mob" || command.name === "set_unit"
    ? command.args.object_id
    : command.target;
}
