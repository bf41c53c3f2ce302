/** Stores a record of a database under its id, which must be new and not empty. */
export function addEntry<T>(
  map: Map<string, T>,
  id: string,
  entry: T,
  database: string,
  kind: string,
): void {
  if (map.has(id)) throw new Error(`${database} : ${kind} with id=${id} already exist.`);
  if (id === "") throw new Error(`${database} : invalid ${kind} id (empty)`);
  map.set(id, entry);
}
