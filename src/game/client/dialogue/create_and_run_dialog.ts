import type { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";
import { DialogController } from "./dialog_controller";

const BACKDROP = "textures_ui:bg_dialogue";

/**
 * Plays a story dialogue over the scene. `onEnd` is called once, at once when there is nothing to play. It
 * holds nothing: who plays it over a fight holds the fight meanwhile.
 */
export function createAndRunDialog(
  scene: Scene,
  dialogueId: string,
  _name: string,
  onEnd?: () => void,
  backdropId?: string,
): void {
  const dialog = game.DialogsDatabase.getDialog(dialogueId);
  if (dialog?.getPhrases().length) {
    new DialogController().run(scene, dialog, backdropId || BACKDROP, onEnd);
  } else onEnd?.();
}
