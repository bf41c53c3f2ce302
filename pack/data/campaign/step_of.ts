/** The step of its act that a point belongs to. */
export function stepOf(uid: string): number {
  return Number(/_step(\d+)/.exec(uid)![1]);
}

/** The number of a point within its step. */
export function pointOf(uid: string): number {
  return Number(/_point(\d+)/.exec(uid)![1]);
}
