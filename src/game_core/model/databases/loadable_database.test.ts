/*
 * Writes a dialogue database to text and reads it back, once through its own class and once
 * through another.
 */
import { expect, test } from "vitest";
import { Dialog } from "../../campaign/dialog";
import { SerializationService } from "../../serialization/serialization_service";
import { DialogDatabase } from "./dialog_database";
import { MobDatabase } from "./mob_database";

test("a database loads itself from a text, and no other in its place", () => {
  const dialogs = new DialogDatabase();
  dialogs.add(new Dialog("hello"));
  const text = SerializationService.serialize(dialogs);
  expect(DialogDatabase.load(text, SerializationService).getDialog("hello")?.id).toBe("hello");
  // The text itself is readable; it is refused because the object read is no MobDatabase.
  expect(() => MobDatabase.load(text, SerializationService)).toThrow("holds no MobDatabase");
});
