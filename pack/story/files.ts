// What is said in the story, for the client's tables of texts.
import type { PackFile } from "../pack_file";
import { makeDialogueTexts } from "./dialogue_texts";

export const files: PackFile[] = [
  {
    bundle: "campaign",
    path: "DialogueTexts.json",
    key: "",
    make: () => JSON.stringify(makeDialogueTexts()),
  },
];
