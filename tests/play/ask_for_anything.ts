import { askServer } from "#game/client/ui/dialogs/ask_server";
import { rootOf } from "#game/core/navigation/root_of";
import { runningScene } from "#game/core/navigation/running_scene";
import { Server } from "#game/core/network/server";

export const ANY_PATH = "profile/update";

/** Asks the server as any screen does, for tests of the connection that care for no screen: it renames the player. */
export function askForAnything(name = "Bo"): void {
  askServer(Server.editProfile, { name }, { name: "anything", host: rootOf(runningScene()!) });
}
