/*
 * Checks the effect builder by what `build` returns. The first test runs each method that ties an
 * effect to a stat, the second one long chain in which some steps write the same property again.
 */
import { expect, test } from "vitest";
import { EffectTarget } from "../model/enums";
import { EffectBuilder } from "./effect_builder";

test.each([
  { kind: "increaseStat", name: "AttributeModifier", type: 1 },
  { kind: "buffStat", name: "AttributeModifier", type: 2 },
  { kind: "debuffStat", name: "AttributeModifier", type: 3 },
  { kind: "apScalingBuff", name: "ApScaling", type: 2 },
  { kind: "apScalingDebuff", name: "ApScaling", type: 3 },
] as const)("$kind makes an $name of type $type", ({ kind, name, type }) => {
  // `as const` keeps `kind` a literal method name, so this computed call is type-checked.
  const effect = EffectBuilder.withName("eff_test")[kind]("attack").build();
  expect(effect).toMatchObject({ id: "eff_test", name, removeOnCasterDeath: true });
  // Compares the whole map, so a surplus property fails as well.
  expect(Object.fromEntries(effect.properties.map)).toEqual({
    modifier_type: type,
    attribute_id: "attack",
  });
});

test("later steps replace earlier ones, the others stay", () => {
  const effect = EffectBuilder.withClass("AimTrigger")
    .id("eff_test")
    .on(EffectTarget.Caster)
    .value("n1")
    .lastsFor("n2")
    .singleton(false)
    .params({ value: "n3" })
    .onRemove()
    .aim("aim_ability_id")
    .persistent()
    .build();
  // `singleton(false)` writes only the property; the field of that name keeps its default of true.
  expect(effect).toMatchObject({
    target: EffectTarget.Caster,
    removeOnCasterDeath: false,
    singleton: true,
  });
  // "n3" has replaced "n1", since `value` and `params` write the same key.
  expect(Object.fromEntries(effect.properties.map)).toEqual({
    value: "n3",
    duration: "n2",
    singleton: false,
    run_ability_on_remove: "aim_ability_id",
    aim_anim_set_id: "anim_controller",
  });
});
