/*
 * Checks how Utils picks a model's bundle and how it finds the middle of a party, both on a test
 * pitch.
 */
import { expect, test } from "vitest";
import { MOB, startTestPitch } from "../../player/testing/test_pitch";
import { Utils } from "./utils";

test.each([
  { model: "models/both", of: "mob", found: "arcs_arc02_fight:models/both" },
  { model: "models/nowhere", of: "mob", found: "fight:models/nowhere" },
  { model: "models/both", of: "hero", found: undefined },
  { model: "models/knight", of: "hero", found: "arcs_arc05_fight:models/knight_sd" },
])("the model $model of a $of is $found", ({ model, of, found }) => {
  const { mount } = startTestPitch();
  const files = { "models/both/skeleton.json": {}, "models/knight_sd/skeleton.json": {} };
  // Mounted before arc02 on purpose: "models/both" is still found in arc02, since the search
  // follows the arc numbers and not the order of mounting.
  mount("arcs_arc05_fight", files);
  mount("arcs_arc02_fight", { "models/both/skeleton.json": {} });
  const find = of === "mob" ? Utils.getMobModelResId : Utils.getHeroModelResId;
  expect(find(model)).toBe(found);
});

test("a party's middle doesn't depend on who stands where", () => {
  const { pitch } = startTestPitch();
  pitch.start([], [MOB]);
  const unit = pitch.putUnit(1, 1, MOB);
  // The empty first target is skipped, and the mean is taken over all slots of the unit's party,
  // not over the unit's own place.
  expect(Utils.getPartyCenter([undefined, unit])).toEqual({
    x: expect.closeTo(0.74),
    y: expect.closeTo(0.305),
  });
});
