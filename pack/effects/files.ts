// Everything that flies, flashes, burns and bursts in a fight, as files of the pack.

import type { PackFile } from "../pack_file";
import { bolts } from "./bolts";
import { chains } from "./chains";
import { explosions } from "./explosions";
import { fires } from "./fires";
import { flashes } from "./flashes";
import { gates } from "./gates";
import { hits } from "./hits";
import { packFilesOf } from "./series";
import { spells } from "./spells";
import { storms } from "./storms";
import { thrown } from "./thrown";

export const files: PackFile[] = [
  ...thrown,
  ...flashes,
  ...hits,
  ...explosions,
  ...bolts,
  ...storms,
  ...fires,
  ...chains,
  ...spells,
  ...gates,
].flatMap(packFilesOf);
