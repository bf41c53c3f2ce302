/** Values may lie this deep in each other; game data stays below 20. Keeps any text off the stack's end. */
export const MAX_DEPTH = 500;
