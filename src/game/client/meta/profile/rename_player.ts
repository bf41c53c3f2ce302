import type { Widget } from "#engine/ui/widget";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { ShowSuccessFalseModal } from "../../ui/dialogs/show_success_false_modal";

/** The player has the name once the server has taken it; a refusal or failure is told on the host. */
export function renamePlayer(wanted: string, host: Widget, onRenamed: () => void): void {
  const player = game.PlayerEntity;
  // The server keeps it without the blanks around it.
  const name = wanted.trim();
  if (name === player.getPlayerName()) return;
  const tellFailure = () => ShowSuccessFalseModal(host);
  Server.editProfile(
    { name },
    undefined,
    ({ success }) => {
      if (!success) return tellFailure();
      player.playerName = name;
      onRenamed();
    },
    tellFailure,
  );
}
