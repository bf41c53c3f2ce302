import { expect, test } from "vitest";
import { ANIMATION_SETS } from "./controllers";

test.each(Object.entries(ANIMATION_SETS))("%s leads only to states it has", (_name, states) => {
  const next = Object.values(states).flatMap(({ exit, leadsTo = [] }) => [
    ...leadsTo,
    exit ?? "idle",
  ]);
  for (const name of next) expect(states).toHaveProperty(name);
  // Whatever the fight enters by itself must be there in every set.
  for (const name of ["idle", "attack", "ability", "hit", "death"]) {
    expect(states).toHaveProperty(name);
  }
});
