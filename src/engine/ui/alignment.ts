// Where a text stands in its label; layout files hold the numbers.

export const HorizontalAlignment = { Left: 0, Center: 1, Right: 2 } as const;
export type HorizontalAlignment = (typeof HorizontalAlignment)[keyof typeof HorizontalAlignment];

export const VerticalAlignment = { Top: 0, Center: 1, Bottom: 2 } as const;
export type VerticalAlignment = (typeof VerticalAlignment)[keyof typeof VerticalAlignment];
