/**
 * A record with exactly the given fields and no constructor run, like one read from a text: for
 * data builders and tests, which state only what matters.
 */
export function record<T extends object>(
  type: abstract new (...args: never[]) => T,
  fields: Partial<T>,
): T {
  return Object.assign(Object.create(type.prototype) as T, fields);
}
