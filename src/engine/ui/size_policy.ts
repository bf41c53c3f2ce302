/** How a widget takes its size along one axis; layout files hold the numbers. */
export const SizePolicy = {
  /** The minimum size: a picture, a text, what the layout needs. */
  Minimum: 1,
  /** Grows into the room there is; in a box layout only the first such item grows. */
  Maximum: 2,
  /** Keeps the size that was set. */
  Fixed: 3,
  /** Grows into the room there is; in a box layout all such items share it. */
  Expanding: 4,
  /** A fraction of the parent's full size, set by setSizeFromParent. */
  FromParent: 5,
} as const;
export type SizePolicy = (typeof SizePolicy)[keyof typeof SizePolicy];
