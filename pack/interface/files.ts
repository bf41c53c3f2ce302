// Everything that the interface draws, as files of the pack.
import type { PackFile } from "../pack_file";
import { controls } from "./controls";
import { fightInterface } from "./fight";
import { fonts } from "./fonts";
import { frames } from "./frames";
import { loading } from "./loading";
import { type Picture, packFileOf } from "./picture";

export const PICTURES: readonly Picture[] = [...loading, ...controls, ...frames, ...fightInterface];

export const files: readonly PackFile[] = [...fonts, ...PICTURES.map(packFileOf)];
