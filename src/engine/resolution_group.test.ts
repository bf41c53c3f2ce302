/*
 * Checks which group a frame gets when the groups are listed in rising size.
 */
import { expect, test } from "vitest";
import { ResolutionGroup } from "./resolution_group";

const group = (name: string, width: number, height: number) =>
  new ResolutionGroup({ name, width, height });

// A frame of 4000 x 767 is one pixel too low for "middle", so its width does not help.
test.each([
  { width: 100, height: 100, name: "small" },
  { width: 4000, height: 767, name: "small" },
  { width: 1366, height: 768, name: "middle" },
  { width: 4000, height: 2000, name: "large" },
])("a frame of $width x $height gets the $name pictures", ({ name, ...frame }) => {
  const groups = [
    group("small", 800, 480),
    group("middle", 1366, 768),
    group("large", 2732, 1536),
  ] as const;
  expect(ResolutionGroup.match(groups, frame).name).toBe(name);
});
