// Pictures of the acts: on their cards and maps. An area of its own, since they show figures in places.
import type { PackFile } from "../pack_file";
import { actPictures } from "./acts";

export const files: readonly PackFile[] = actPictures;
