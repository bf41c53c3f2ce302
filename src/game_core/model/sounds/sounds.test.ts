/*
 * Checks which sound a hit on a body yields, and that a sound's list of files can be replaced.
 */
import { expect, test } from "vitest";
import { Sound } from "../enums";
import { SoundMap } from "./sound_map";
import { SoundTablesDatabase } from "./sound_tables_database";

// Where a material has its own meleeUnarmed, as metal does, it wins over the body's voice.
// "constructor" is a key that plain objects inherit, so it must count as unknown just like
// "stone".
test.each([
  ["fleshDog", "meleeUnarmed", "audio:hitDog"],
  ["fleshDog", "plasma", "audio:hitEnergyOnFlesh"],
  ["metalHuman", "meleeUnarmed", "audio:hitUnarmedOnMetal v2"],
  ["metalHuman", "throwingWeapon", "audio:hitMan_3"],
  ["stone", "default", undefined],
  ["constructor", "default", undefined],
])("%s hit by %s sounds like %s", (body, attack, sound) => {
  expect(new SoundTablesDatabase().getSoundsTable(body).get(attack)).toBe(sound);
});

test("a sound has several files until it is given one", () => {
  const sounds = new SoundMap();
  expect(sounds.get(Sound.MusicFight)).toHaveLength(5);
  sounds.set(Sound.MusicFight, "music:a");
  expect(sounds.get(Sound.MusicFight)).toEqual(["music:a"]);
});
