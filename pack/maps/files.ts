// What lies behind and before the roads of the maps.
import type { PackFile } from "../pack_file";
import { horizons } from "./horizons";
import { mapLayers } from "./map_layers";

export const files: readonly PackFile[] = [...mapLayers, ...horizons];
