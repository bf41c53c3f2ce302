import type { LayoutFile } from "#engine/reflect/layout_file";

/** By path in the bundle "ui", without ending. */
export type Layouts = Readonly<Record<string, LayoutFile>>;
