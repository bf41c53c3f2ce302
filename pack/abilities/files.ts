// The icons of all abilities, as files of the pack.
import { packFileOf } from "../interface/picture";
import type { PackFile } from "../pack_file";
import { abilities } from "./icons";

export const files: readonly PackFile[] = abilities.map(packFileOf);
