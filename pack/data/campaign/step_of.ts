/** The step of its act that a point belongs to. */
export function stepOf(uid: string): number {
  return Number(/_step(\d+)/.exec(uid)![1]);
}
