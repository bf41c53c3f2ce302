// The easing curve of the client's animations: cubic pieces through nodes of rising x.
import type { Point } from "#platform/geometry";

/** The piece that ends at the node x; a is the node's y, the others are its derivatives there. */
interface Segment {
  x: number;
  a: number;
  b: number;
  c: number;
  d: number;
}

export class CSpline {
  private segments: Segment[] = [];

  constructor(nodes?: readonly Point[]) {
    if (nodes) this.setNodes(nodes);
  }

  /** For curves written in code: `CSpline.through([0, 1], [0.5, 0.96], [1, 0.95])`. */
  static through(...nodes: readonly [x: number, y: number][]): CSpline {
    return new CSpline(nodes.map(([x, y]) => ({ x, y })));
  }

  /** Three nodes or more. */
  setNodes(nodes: readonly Point[]): void {
    const second = secondDerivatives(nodes);
    this.segments = nodes.map(({ x, y: a }, i) => {
      const before = nodes[i - 1];
      const c = second[i] ?? 0;
      if (!before) return { x, a, b: 0, c, d: 0 };
      const h = x - before.x;
      const cBefore = second[i - 1] ?? 0;
      const b = (h * (2 * c + cBefore)) / 6 + (a - before.y) / h;
      return { x, a, b, c, d: (c - cBefore) / h };
    });
  }

  getNodes(): Point[] | undefined {
    if (this.segments.length === 0) return undefined;
    return this.segments.map(({ x, a }) => ({ x, y: a }));
  }

  /** Outside the nodes the first and the last piece go on; without nodes the value is x itself. */
  getValue(x: number): number {
    const last = this.segments.length - 1;
    const index = this.segments.findIndex((segment, i) => i > 0 && x <= segment.x);
    const segment = this.segments[index < 0 ? last : index];
    if (!segment) return x;
    const dx = x - segment.x;
    return segment.a + (segment.b + (segment.c / 2 + (segment.d * dx) / 6) * dx) * dx;
  }
}

/**
 * Tridiagonal sweep. The end condition repeats the last inner row; it is not the natural one, and every
 * animation of the game is tuned to it.
 */
function secondDerivatives(nodes: readonly Point[]): number[] {
  const count = nodes.length;
  const alpha = [0];
  const beta = [0];
  let row = { a: 0, c: 1, f: 0 };
  for (let i = 1; i < count - 1; i++) {
    const [before, node, after] = [nodes[i - 1]!, nodes[i]!, nodes[i + 1]!];
    const h = node.x - before.x;
    const hAfter = after.x - node.x;
    const f = 6 * ((after.y - node.y) / hAfter - (node.y - before.y) / h);
    row = { a: h, c: 2 * (h + hAfter), f };
    const z = row.a * alpha[i - 1]! + row.c;
    alpha[i] = -hAfter / z;
    beta[i] = (row.f - row.a * beta[i - 1]!) / z;
  }
  const second = new Array<number>(count).fill(0);
  if (count < 2) return second;
  second[count - 1] = (row.f - row.a * beta[count - 2]!) / (row.c + row.a * alpha[count - 2]!);
  for (let i = count - 2; i > 0; i--) second[i] = alpha[i]! * second[i + 1]! + beta[i]!;
  return second;
}
