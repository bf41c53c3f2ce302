import type { CommandRecord } from "#game_core/proto/api";
import { game } from "../../globals";
import { Server } from "./server";

/** `onSent` is called when the server has taken the command. A lost one is not repeated. */
export function sendCommand(
  type: CommandRecord["type"],
  data: CommandRecord["data"],
  onSent?: () => void,
): void {
  const sequence_id = game.has("LAST_CMD_ID") ? game.LAST_CMD_ID : 1;
  game.LAST_CMD_ID = sequence_id + 1;
  Server.processCommand({ sequence_id, type, data }, undefined, () => onSent?.());
}
