import type { DialogTriggerType } from "../model/enums";

/** A dialogue bound to the moment at which it plays. */
export class DialogTrigger {
  declare type: DialogTriggerType;
  declare dialogueId: string;
}
