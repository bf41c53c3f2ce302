// Collections that the text format tells apart from plain maps and lists.

/** Map whose keys are records. */
export class ObjectMap<K extends object, V> extends Map<K, V> {}

/** Singly linked on the other side of the wire; here only its own kind. */
export class LinkedList<T> {
  readonly items: T[] = [];
}
