// All files that this area gives to the pack.

import type { PackFile } from "../pack_file";
import { modelFiles } from "./model_files";
import { MODELS } from "./models";
import { portraits } from "./portraits";

export const files: PackFile[] = [...MODELS.flatMap(modelFiles), ...portraits];
