// Everywhere that fights, talks and screens take place.
import type { PackFile } from "../pack_file";
import { fights } from "./fights/fights";
import { screens } from "./screens/screens";

export const files: readonly PackFile[] = [...fights, ...screens];
