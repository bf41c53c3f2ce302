/*
 * Checks what the text objects read as when they are turned into strings, over two tiny language
 * tables that replace the real ones. The cases cover missing keys, placeholders, the choice of
 * language and texts built from layout data. The tables differ on purpose in which keys they hold,
 * so a fallback shows in the result.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { ObjectSerializer } from "#engine/reflect/object_serializer";
import { Label } from "#engine/ui/label";
import { startTestGame } from "../../testing/test_game";
import { ContextAwareString } from "./context_aware_string";
import { LocalizedString } from "./localized_string";
import { LocalizedVariableString } from "./localized_variable_string";
import { RawString } from "./raw_string";

// Vitest hoists this call above the imports, so get_string already receives these tables. The
// "${...}" stand in ordinary quotes and are therefore plain characters, not template expressions.
vi.mock("../../l10n/strings", () => ({
  strings: {
    en: { hero_skill: "Hero", in_stock: "${amount} of ${what} left", online: "${hero_skill}" },
    ru: { hero_skill: "Герой", clans_join: "Только" },
  },
}));

beforeEach(() => {
  startTestGame();
});

// "clans_join" exists only in Russian, so the English reading shows the key and does not borrow
// the other table's text. "toString" is a name that each object inherits: only the own-property
// check in getString keeps it from being found. The amount 0 must appear as "0" and not count as
// absent. `<string>` opens the key type where the key is not in the real tables.
test.each([
  [new LocalizedString("hero_skill"), "Hero"],
  [new LocalizedString("clans_join"), "l clans_join"],
  [new LocalizedString<string>("toString"), "l toString"],
  [new RawString("${hero_skill}"), "${hero_skill}"],
  [new ContextAwareString("${hero_skill} 12, ${clans_join}"), "Hero 12, l clans_join"],
  [
    new LocalizedVariableString("in_stock", { amount: 0, what: new LocalizedString("hero_skill") }),
    "0 of Hero left",
  ],
  // What is put in is not looked through again.
  [new LocalizedVariableString("online", { hero_skill: "${hero_skill}" }), "${hero_skill}"],
  [new LocalizedVariableString<string>("missing", { amount: 1 }), "l missing"],
])("%j reads %s", (text, expected) => {
  expect(String(text)).toBe(expected);
});

// The stored setting goes before the page's language, and that before the device's. A stored "de"
// has no table and reads English at once, although page and device both say "ru".
test.each([
  { stored: "ru", page: "en", device: "en", reads: "Герой" },
  { stored: "de", page: "ru", device: "ru", reads: "Hero" },
  { stored: "", page: "ru", device: "en", reads: "Герой" },
  { stored: "", page: "", device: "ru", reads: "Герой" },
  { stored: "", page: "", device: "fr", reads: "Hero" },
])("setting $stored, page $page, device $device: $reads", ({ stored, page, device, reads }) => {
  const { platform } = startTestGame();
  // One object is read before and after the settings change, which shows that the language is
  // looked up at each reading and not kept from construction.
  const text = new LocalizedString("hero_skill");
  expect(String(text)).toBe("Hero");
  platform.storage.setItem("cfg.locale", stored);
  platform.host.profile!.locale = page;
  platform.deviceLanguage = () => device;
  expect(String(text)).toBe(reads);
});

// The nested `__class` entries must become objects, too: a parameter left as plain data would read
// "[object Object]".
test("layout files hold texts by their key", () => {
  const label = new ObjectSerializer().deserialize(
    {
      __class: "engine.ui.Label",
      text: {
        __class: "game.core.l10n.LocalizedVariableString",
        key: "in_stock",
        parameters: {
          amount: 3,
          what: { __class: "game.core.l10n.LocalizedString", key: "hero_skill" },
        },
      },
    },
    Label,
  );
  expect(label.getText()).toBe("3 of Hero left");
});
