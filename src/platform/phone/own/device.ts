// What our own phone is made of. A page brings one set of these, a test another.
import type { KeyValueStorage } from "../../host/key_value_storage";
import type { FileAccess } from "../../loading/files";
import type { PhoneSystem } from "../phone";
import type { ProjectManifest } from "../project_manifest";
import type { Folder } from "./folder";
import type { Sheets } from "./sheets";

export interface Device {
  system: PhoneSystem;
  /** Of the phone's own texts. */
  language: "en" | "ru";
  storage: KeyValueStorage;
  folder: Folder;
  /** The files that were installed, and their list unless that cannot be read. */
  packaged: { files: FileAccess; manifest: ProjectManifest | undefined };
  /** The files as our server has them now. */
  network: Pick<FileAccess, "fetch">;
  sheets: Sheets;
}
