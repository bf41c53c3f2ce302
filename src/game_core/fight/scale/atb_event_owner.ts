/**
 * Whoever owns events on the active-time line: units, parties, effects, behaviours. Compared by
 * identity, so that all events of one owner can be taken off at once.
 */
export type ATBEventOwner = object;
