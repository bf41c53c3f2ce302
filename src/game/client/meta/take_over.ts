// Brings a record in line with news of it, such as the server's, and leaves alone what is the same already: whoever
// shows it is not to be disturbed for nothing.
import { SerializationService } from "#game_core/serialization/serialization_service";

/** Returns whether anything was different. */
export function takeOver<Held extends object>(record: Held, news: Partial<Held>): boolean {
  const keys = Object.keys(news) as (keyof Held)[];
  const changed = keys.filter((key) => !isSame(record[key], news[key]));
  for (const key of changed) Object.assign(record, { [key]: news[key] });
  return changed.length > 0;
}

function isSame(one: unknown, other: unknown): boolean {
  return SerializationService.serialize(one) === SerializationService.serialize(other);
}
