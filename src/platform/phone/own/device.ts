// What our own phone is made of. A page brings one set of these, a test another.
import type { KeyValueStorage } from "../../host/key_value_storage";
import type { FileAccess } from "../../loading/files";
import type { PhoneSystem } from "../phone";
import type { Sheets } from "./sheets";

export interface Device {
  system: PhoneSystem;
  /** Of the phone's own texts. */
  language: "en" | "ru";
  storage: KeyValueStorage;
  /** Files from our server. */
  network: FileAccess;
  sheets: Sheets;
}
