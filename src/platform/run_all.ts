/**
 * Runs the task for every item, also after one has failed, and throws at the end what went wrong: a single
 * broken object must not hold up the rest of the game.
 */
export function runAll<Item>(items: Iterable<Item>, task: (item: Item) => void): void {
  const errors: unknown[] = [];
  for (const item of items) {
    try {
      task(item);
    } catch (error) {
      errors.push(error);
    }
  }
  if (errors.length === 1) throw errors[0];
  if (errors.length > 1) throw new AggregateError(errors, errors.map(String).join("\n"));
}
