import type { TextKey } from "../../l10n/strings";

/**
 * A key that code writes out must be one that the tables hold. Keys that come with data, or that are built
 * with something open in them, pass: only the running game can tell.
 */
export type KnownKey<Key extends string> =
  // Only a key that is not written out makes a record that may be empty.
  Record<never, never> extends Record<Key, 1> ? Key : Key extends TextKey ? Key : TextKey;
