/*
 * Stores campaign dialogues by id and can be read back whole from a text through the inherited
 * load. Empty and repeated ids are refused by addEntry.
 */
import type { Dialog } from "../../campaign/dialog";
import type { IDialogProvider } from "../providers";
import { addEntry } from "./add_entry";
import { LoadableDatabase } from "./loadable_database";

export class DialogDatabase extends LoadableDatabase implements IDialogProvider {
  /** In the order stored. */
  map = new Map<string, Dialog>();

  add(dialog: Dialog): void {
    addEntry(this.map, dialog.id, dialog, "DialogDatabase", "dialog");
  }

  getDialog(id: string): Dialog | undefined {
    return this.map.get(id);
  }
}
