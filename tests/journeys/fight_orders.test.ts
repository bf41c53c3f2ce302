// Orders that are given while the screen still shows a blow that the simulation has behind it, and taps that order
// nothing.
import { expect, test } from "vitest";
import { game } from "#game/globals";
import type { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { AttackAction } from "#game_core/fight/attack_action";
import { MaxRage, PartyLeft } from "#game_core/fight/fight_constants";
import { FULL_FIGHT, openFight, VETERAN } from "../play/fights";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const HEAL = "cons_heal_1";

/** The first enemy's blow at the first hero begins to be shown. */
async function beginBlow(visitor: Visitor, { calculator, player }: FightScene): Promise<void> {
  // The queue of commands and the hero's running actions must both be empty first, or an earlier
  // blow could still be on the screen when the new one begins.
  await visitor.until(() => calculator.cmd.length === 0 && player.__actions.isEmpty());
  const [enemy] = calculator.field.right.getUnits()!;
  const [hero] = calculator.field.left.getUnits()!;
  // The action is executed on the calculator directly, so its outcome is in the simulation as soon
  // as this returns, while the screen has yet to show it. The callers give their orders in that
  // gap.
  new AttackAction(enemy!, hero!).execute(calculator);
}

async function aimAt(visitor: Visitor, scene: FightScene, index: number): Promise<void> {
  // The index counts the targets on offer at this moment, not the heroes of the team, so index 0
  // can mean another hero once the first has fallen.
  const { x, y } = scene.getSelectTargetWorkflow()!.getTargets()[index]!.getPosition();
  // Targets measure their height from the opposite edge to taps, so y is turned over: at a scene
  // height of 640, a target at 200 is tapped at 440.
  await visitor.tap({ x, y: scene.height - y });
}

test("a rune for a hero whose last blow is still shown is kept, and heals another", async () => {
  const visitor = await play(VETERAN);
  game.PlayerEntity.equipConsumableItem(HEAL, 1, 0);
  const scene = await openFight(visitor, FULL_FIGHT);
  const stock = () => game.PlayerEntity.getConsumableInventory().getItemAmount(HEAL);
  const before = stock();
  const { left } = scene.calculator.field;
  const [hero, other] = left.getUnits()!;
  const rune = visitor.find({ name: "btn_consumable", nth: 0 });
  // With one point of health the blow is sure to kill the first hero if it hurts him at all, and
  // any healing of the other shows as a value above 1.
  hero!.health = 1;
  other!.health = 1;
  await beginBlow(visitor, scene);
  expect([hero!.isDead(), scene.__consumables[0]?.getConsumableId()]).toEqual([true, HEAL]);
  await visitor.tap(rune);
  await aimAt(visitor, scene, 0);
  // The order locks the rune's button. As its target is already dead in the simulation, the order
  // comes to nothing: the button must open again with the stock whole and the rune unused.
  expect(rune.isEnabled()).toBe(false);
  await visitor.until(() => rune.isEnabled(), "The rune is lost");
  expect([stock(), left.consumables[0]!.isUsed]).toEqual([before, false]);
  await visitor.tap(rune);
  await aimAt(visitor, scene, 0);
  await visitor.until(() => stock() === before - 1, "The rune is not used");
  expect(other!.health).toBeGreaterThan(1);
});

test("an ability that is ordered while a blow is shown can't be ordered twice", async () => {
  const visitor = await play(VETERAN);
  const scene = await openFight(visitor, FULL_FIGHT);
  // The rage is set on both sides, in the simulation's party and on the scene, so that the ability
  // can be ordered and its button shows it.
  scene.calculator.field.left.addRage(MaxRage);
  scene.updateRage(PartyLeft, MaxRage, MaxRage);
  await beginBlow(visitor, scene);
  // The second tap goes to a bare point, so whatever lies there receives it, even if the button no
  // longer takes taps.
  const button = visitor.centreOf("btn_ability_1");
  await visitor.tap("btn_ability_1");
  await aimAt(visitor, scene, 0);
  await visitor.tap(button);
  expect(scene.isSelectionActive()).toBe(false);
});

// A case without a place taps the rune's own slot twice. Otherwise x and y are offsets from the
// centre of the named widget, and slot says where the rune is equipped.
test.each([
  { what: "the second tap on its slot", rune: "cons_damageAll_1" },
  { what: "a dark slot", rune: "cons_healAll_1", place: "btn_ability_3" },
  { what: "the rim", rune: "cons_healAll_1", place: "ability_widgets_block", x: 100, y: -55 },
  { what: "an empty slot", rune: "cons_damageAll_1", slot: 1, place: "consumable_block_1" },
  { what: "Continue", rune: "cons_healAll_1", place: "btn_back", x: -130 },
])("$what chooses none of a rune's targets", async ({ rune, slot = 0, place, x = 0, y = 0 }) => {
  const visitor = await play(VETERAN);
  game.PlayerEntity.equipConsumableItem(rune, 1, slot);
  const scene = await openFight(visitor, FULL_FIGHT);
  if (place) {
    await visitor.tap("btn_consumable");
    // The button of this case is reached through the pause menu, which is therefore opened while
    // the choice of a target is still pending.
    if (place === "btn_back") await visitor.tap("btn_pause");
    const centre = visitor.centreOf(place);
    await visitor.tap({ x: centre.x + x, y: centre.y + y });
  } else await visitor.doubleTap("btn_consumable");
  expect(scene.isSelectionActive()).toBe(true);
});
