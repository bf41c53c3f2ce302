// Ordered map keyed by enumeration values. It travels as the balanced tree that it is, so its
// fields, their order and the balancing rule are part of the text format.
import type { EnumValue } from "../model/enumeration";

/**
 * Nodes are not changed once built: storing an entry makes new nodes along the path from the root
 * and shares the untouched sides.
 */
export class TreeNode<K extends EnumValue, V> {
  left: TreeNode<K, V> | null;
  key: K;
  value: V;
  right: TreeNode<K, V> | null;
  _height: number;

  /**
   * A leaf has height 1. The height is passed in just when a value is replaced, as the shape then
   * stays the same.
   */
  constructor(
    left: TreeNode<K, V> | null,
    key: K,
    value: V,
    right: TreeNode<K, V> | null,
    height = Math.max(heightOf(left), heightOf(right)) + 1,
  ) {
    this.left = left;
    this.key = key;
    this.value = value;
    this.right = right;
    this._height = height;
  }
}

export class EnumValueMap<K extends EnumValue, V> {
  /** Not set until the first entry: an empty map has no field. */
  declare root?: TreeNode<K, V> | null;

  static of<K extends EnumValue, V>(entries: Iterable<readonly [K, V]>): EnumValueMap<K, V> {
    const map = new EnumValueMap<K, V>();
    for (const [key, value] of entries) map.set(key, value);
    return map;
  }

  /**
   * Walks the whole map, so it costs time in proportion to the entries.
   */
  get size(): number {
    return [...this].length;
  }

  get(key: K): V | undefined {
    let node = this.root;
    // Keys match by identity and are ordered by index, so one map should hold keys of a single
    // enumeration.
    while (node && node.key !== key) node = key.index < node.key.index ? node.left : node.right;
    return node?.value;
  }

  set(key: K, value: V): void {
    this.root = withEntry(this.root ?? null, key, value);
  }

  /**
   * Yields entries by rising index. The stack holds the nodes whose left side is being walked. A
   * set during the walk does not disturb it, since it goes on over the old nodes.
   */
  *[Symbol.iterator](): Generator<[K, V]> {
    const parents: TreeNode<K, V>[] = [];
    let node = this.root ?? null;
    while (node || parents.length > 0) {
      while (node) {
        parents.push(node);
        node = node.left;
      }
      const next: TreeNode<K, V> = parents.pop()!;
      yield [next.key, next.value];
      node = next.right;
    }
  }

  *keys(): Generator<K> {
    for (const [key] of this) yield key;
  }

  *values(): Generator<V> {
    for (const [, value] of this) yield value;
  }
}

function heightOf(node: TreeNode<EnumValue, unknown> | null | undefined): number {
  return node ? node._height : 0;
}

function withEntry<K extends EnumValue, V>(
  node: TreeNode<K, V> | null,
  key: K,
  value: V,
): TreeNode<K, V> {
  if (!node) return new TreeNode(null, key, value, null);
  if (node.key === key) return new TreeNode(node.left, key, value, node.right, node._height);
  // Each level is rebalanced on the way back up, so the rotation reaches every node whose side may
  // have grown.
  return key.index < node.key.index
    ? balanced(withEntry(node.left, key, value), node, node.right)
    : balanced(node.left, node, withEntry(node.right, key, value));
}

/** A node with `middle`'s entry over the two sides, rotated when one is more than 2 higher. */
function balanced<K extends EnumValue, V>(
  left: TreeNode<K, V> | null,
  middle: TreeNode<K, V>,
  right: TreeNode<K, V> | null,
): TreeNode<K, V> {
  const join = (a: TreeNode<K, V> | null, node: TreeNode<K, V>, b: TreeNode<K, V> | null) =>
    new TreeNode(a, node.key, node.value, b);
  // A difference of exactly 2 is left alone. Storing indexes 0 to 3 in rising order first rotates
  // at the fourth, when the right side of 0 has height 3 against 0; the node of 1 then becomes the
  // root.
  if (left && heightOf(left) > heightOf(right) + 2) {
    const inner = left.right;
    // On equal heights this side takes the single rotation, while the mirrored test below is
    // strict and takes the double one. The difference shapes the tree and so the text, and the two
    // must not be made alike.
    if (!inner || heightOf(left.left) >= heightOf(inner)) {
      return join(left.left, left, join(inner, middle, right));
    }
    // The inner node is the higher one, so it rises to the top and its two sides are split between
    // the nodes beside it, which keeps the key order.
    return join(join(left.left, left, inner.left), inner, join(inner.right, middle, right));
  }
  if (right && heightOf(right) > heightOf(left) + 2) {
    const inner = right.left;
    if (!inner || heightOf(right.right) > heightOf(inner)) {
      return join(join(left, middle, inner), right, right.right);
    }
    return join(join(left, middle, inner.left), inner, join(inner.right, right, right.right));
  }
  return join(left, middle, right);
}
