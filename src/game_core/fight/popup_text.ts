// The small texts that float up from a unit: damage, heals, misses, shield notes.
import type { Random } from "../random";
import type { CommandsQueue, CommandWith, PopupStyle } from "./commands_queue";
import type { Hit } from "./hit";

export interface PopupData {
  isNum: boolean;
  /** The number as text, or a localization key. */
  text: string;
  style: PopupStyle;
}

type PopupCommand = CommandWith<{ is_number: boolean; text: string; style: PopupStyle }>;

/** Number of localized exclamations for a critical hit. */
const CRITICAL_TEXTS = 7;

export class PopupText {
  static makeData(damage: number, hit: Hit, random: Random): PopupData {
    if (hit.ability) return { isNum: true, text: `${damage}`, style: "ability" };
    if (hit.critical > 1) {
      const text = `fight_critical_${1 + Math.floor(random() * CRITICAL_TEXTS)}`;
      return { isNum: false, text, style: "critical" };
    }
    if (hit.dodged) return { isNum: false, text: "fight_dodge", style: "dodge" };
    return { isNum: true, text: `${damage}`, style: "physical" };
  }

  static show(
    cmd: CommandsQueue,
    objectId: string,
    data: PopupData,
    command: PopupCommand = "show_popup_text",
  ): void {
    cmd.push(objectId, command, { is_number: data.isNum, text: data.text, style: data.style });
  }
}
