// What every part of the pack offers to the builder: a list of files, each made on demand.

/**
 * One file of a bundle. `key` holds everything its content depends on besides the part's own source
 * files, so that an unchanged file is taken from the last build.
 */
export interface PackFile {
  /** Name of the bundle's manifest without folder and resolution, as "fight" or "arcs_arc00_map". */
  bundle: string;
  /** Path below the bundle's base path, with extension. */
  path: string;
  key: string;
  make(): Uint8Array | string | Promise<Uint8Array | string>;
}
