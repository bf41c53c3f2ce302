// Plays a story dialogue over a scene.
import type { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";

/** `onEnd` is called once: at once when there is no such dialogue. */
export function runStory(
  scene: Scene,
  dialogueId: string,
  onEnd: () => void,
  backgroundId?: string,
): void {
  game.classes.createAndRunDialog(scene, dialogueId, "", onEnd, backgroundId);
}
