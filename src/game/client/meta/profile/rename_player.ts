import type { Widget } from "#engine/ui/widget";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { askServer } from "../../ui/dialogs/ask_server";

/** The player has the name once the server has taken it, as the server writes it. */
export function renamePlayer(wanted: string, host: Widget): void {
  const player = game.PlayerEntity;
  const name = wanted.trim();
  if (name === player.getPlayerName()) return;
  askServer(
    Server.editProfile,
    { name },
    {
      name: "editProfile",
      host,
      failureText: "dialog_server_success_false",
      onGranted(answer) {
        player.playerName = answer.name;
        game.Profile.changed.notify();
      },
    },
  );
}
