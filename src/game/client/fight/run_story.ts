// Plays a story dialogue over a scene. A client without the player of dialogues goes on without them.
import type { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";

/** `onEnd` is called once: at once when there is no such dialogue. */
export function runStory(
  scene: Scene,
  dialogueId: string,
  onEnd: () => void,
  backgroundId?: string,
): void {
  const { classes } = game;
  if (classes.has("createAndRunDialog")) {
    classes.createAndRunDialog(scene, dialogueId, "", onEnd, backgroundId);
  } else onEnd();
}
