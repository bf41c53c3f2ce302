import type { TutorialStatus } from "../model/enums";

/** How far the player is in one tutorial. */
export class TutorialState {
  passedSteps: string[] = [];
  declare status: TutorialStatus;
}
