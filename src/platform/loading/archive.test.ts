/*
 * Packs files and unpacks them again, with an empty file and a non-ASCII name among them, then
 * checks both refusals.
 */
import { expect, test } from "vitest";
import { packArchive, unpackArchive } from "./archive";

const files = [
  { name: "a b (1).json", bytes: new Uint8Array([1, 2, 3]) },
  { name: "Звук.mp3", bytes: new Uint8Array(0) },
  { name: "c.png", bytes: new Uint8Array([9]) },
];

test("an archive gives back what was packed", () => {
  expect(unpackArchive(packArchive(files))).toEqual(files);
});

test("an archive that is cut off or something else is refused", () => {
  // The missing byte is the only one of c.png: size 1, found 0.
  expect(() => unpackArchive(packArchive(files).subarray(0, -1))).toThrow("cut off");
  expect(() => unpackArchive(new TextEncoder().encode("<html>not found"))).toThrow("Not a bundle");
});
