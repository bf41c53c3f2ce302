// A fight's commands as lines to read. What only steers the picture gives no line.
import type { AnyCommand } from "#game_core/fight/commands_queue";
import type { ValueArray } from "#game_core/fight/value_array";

/** Names by object id; learns them from the commands that make the objects. */
export class CommandReader {
  /**
   * The player never joins by a command, so the name is known from the start.
   */
  private readonly names = new Map([["player", "player"]]);

  /**
   * Must be given the commands of a fight in order, and all of them, even if some lines aren't
   * wanted: a skipped `bind_unit` leaves its unit without a name. Use a new reader for each fight,
   * since names are never forgotten.
   */
  describe(command: AnyCommand): string | undefined {
    const who = this.nameOf(command.target);
    switch (command.name) {
      case "bind_unit": {
        const { object_id, unit_id, party_id, index } = command.args;
        // The object id keeps two units of a kind apart: unit "df_grausel" with object id 7 reads
        // "df_grausel#7" from here on.
        this.names.set(object_id, `${unit_id}#${object_id}`);
        // Party 0 is the left team, whoever stands in it.
        const side = party_id === 0 ? "the heroes" : "the enemies";
        return `${unit_id}#${object_id} joins ${side} in slot ${index}`;
      }
      case "remove_unit":
        // The one who leaves is named in the arguments, not by the command's target. The name
        // stays known, so later commands about the unit can still be read.
        return `${this.nameOf(command.args.object_id)} leaves`;
      case "change_unit_party":
        return `${this.nameOf(command.args.object_id)} changes sides`;
      case "attack":
      case "attack_machine_gun":
      case "attack_plasma_gun":
        return `${who} attacks ${this.nameOf(command.args.target_id)}`;
      case "use_ability":
        return `${who} uses ${command.args.ability_id} on ${this.list(command.args.targets)}`;
      case "on_ability_rejected":
        return `${who} can't use its ability, or not on all`;
      case "show_popup_text":
      case "on_machine_gun_show_popup_text":
      case "on_plasma_gun_show_popup_text":
        // Two spaces set what comes of an action apart from the action itself; effects and shields
        // are indented likewise.
        return `  ${who}: ${command.args.text} (${command.args.style})`;
      case "on_death":
      case "on_machine_gun_death":
      case "on_plasma_gun_death":
        return `${who} falls`;
      case "apply":
        return `  ${command.args.effect_id} lies on ${this.list(command.args.targets)}`;
      case "replace_unit":
        return `${who} changes its form`;
      case "on_shield_appeared":
        return `  ${who} has a shield of ${command.args.value}`;
      case "on_shield_destroyed":
        return `  ${who} loses its shield`;
      case "on_consumable_used":
        return `the heroes use the rune in slot ${command.args.index}`;
      case "show_dialog":
        return `dialogue ${command.args.dialog_id}`;
      case "activate_2nd_phase":
        return `${who} wakes`;
      case "victory":
      // Both endings carry the same three healths, so they share a line and differ by the
      // command's name.
      case "defeat": {
        const { health_0, health_1, health_2 } = command.args;
        return `${command.name}: heroes' health ${health_0}, ${health_1}, ${health_2}`;
      }
      default:
        // A new kind of command ends up here and stays silent until it gets a case of its own.
        return undefined;
    }
  }

  private nameOf(objectId: string): string {
    // An id that no command has introduced reads as "#12" rather than stopping the log.
    return this.names.get(objectId) ?? `#${objectId}`;
  }

  private list(targets: ValueArray): string {
    // Each target is a dictionary that holds the unit's id under `objectId`; the order of targets
    // is kept.
    const ids = targets.impl.map((value) => value.asDictionary().getString("objectId") ?? "");
    return ids.map((id) => this.nameOf(id)).join(", ");
  }
}
