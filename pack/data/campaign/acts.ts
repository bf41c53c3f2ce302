import type { ArcRow } from "./arc_row";
import { ARC00 } from "./arc00";
import { ARC01 } from "./arc01";
import { ARC02 } from "./arc02";
import { ARC03 } from "./arc03";
import { ARC04 } from "./arc04";
import { ARC05 } from "./arc05";
import { ARC06 } from "./arc06";
import { ARC07 } from "./arc07";

/** In the order of the story. */
export const ACTS: readonly ArcRow[] = [ARC00, ARC01, ARC02, ARC03, ARC04, ARC05, ARC06, ARC07];
