/*
 * Drives a test fight through its slots and reads back the decals, the shown rage, the pause and
 * the orders that the calculator recorded. Each test starts from the `fight` that beforeEach
 * builds anew, and the helpers read that variable when called, so they work only inside a test.
 * What the simulation would tell is pushed to `calculator.cmd` and needs a `run` afterwards to
 * reach the scene. Taps on a target are played by notifying the indicators layer directly, without
 * real touches.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { ImageButton } from "#engine/ui/image_button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { Value } from "#game_core/fight/value";
import { ValueArray } from "#game_core/fight/value_array";
import { Target as TargetType } from "#game_core/model/enums";
import { game } from "../../../globals";
import { HERO, MOB } from "../../../player/testing/test_pitch";
import { startTestFight, type TestFight } from "../testing/start_test_fight";
import { AbilitySelectionController } from "./ability_selection_controller";

let fight: TestFight;

/** The hero stands against two mobs, with 50 rage; his ability costs 20 of 100. */
beforeEach(() => {
  fight = startTestFight();
  const { calculator, run } = fight;
  const [abilityId] = game.CharactersDatabase.getHero(HERO)!.getCharacter("default")!.abilitiesIds;
  const ability = game.AbilityDatabase.getAbilityDescription(abilityId!)!;
  // Patched before the hero enters, so the sums below hold whatever the game's data says: 50 rage
  // less 20 shows 30.
  Object.assign(ability, { requiredRage: 20, target: TargetType.EnemyHero });
  calculator.enter(0, 0, HERO);
  calculator.enter(1, 0, MOB);
  calculator.enter(1, 1, MOB);
  setRage(50);
  run(0.1, 5);
});

/**
 * Runs on for a few steps after the command, because the bar moves to its new value over time. A
 * test that needs the bar in motion pushes the command itself.
 */
function setRage(value: number): void {
  fight.calculator.cmd.push("player", "update_rage", { party_id: 0, value, max: 100 });
  fight.run(0.1, 4);
}

function button(name: string): ImageButton {
  return fight.scene.getRootWidget()!.requireChild(name, ImageButton);
}

/** As the player does: a disabled button takes no touch. */
function press(name: string): void {
  if (button(name).isEnabled()) button(name).onClicked.notify(button(name));
}

/**
 * Looks at the decal's own flag only; a hidden parent would not be noticed.
 */
const isShown = (decal: string, of = "btn_ability_1") =>
  !button(of).requireChild(decal, Widget).isHidden();
const timer = () => button("btn_ability_1").requireChild("lbl_timer", Label).getText();
/**
 * The bar's value is a fraction, so 0.3 reads as 30. Rounding keeps floating-point remainders out
 * of the comparisons.
 */
const shownRage = () => Math.round(100 * fight.scene.__fightUIController.getRageValue(0));
const slot = () => fight.scene.__abilities[0]!;

/** Everything that a press may leave behind. */
const isAtRest = () =>
  !fight.scene.isSelectionActive() && !fight.scene.isPaused() && fight.scene.state === "fight";

test("an ability is ready with enough rage, after its cooldown, and unless it is disabled", () => {
  expect(slot().isEnabled()).toBe(true);
  // One below the price of 20 darkens the slot; exactly 20 is enough, so further down only the
  // cooldown can hold it back.
  setRage(19);
  expect([slot().isEnabled(), isShown("img_inactive_decal")]).toEqual([false, true]);
  setRage(20);
  slot().startCooldown(2.5);
  // The timer shows whole seconds: 2.5 reads "3", and after 0.6 the remaining 1.9 reads "2".
  expect([slot().isEnabled(), isShown("lbl_timer"), timer()]).toEqual([false, true, "3"]);
  slot().updateTimer(0.6);
  expect(timer()).toBe("2");
  slot().setLocked(true);
  // Time doesn't count while the slot is locked: 60 seconds pass and 1.9 are still left, which the
  // last update then uses up exactly.
  slot().updateTimer(60);
  slot().setLocked(false);
  expect(slot().isEnabled()).toBe(false);
  slot().updateTimer(1.9);
  expect([slot().isEnabled(), isShown("lbl_timer")]).toEqual([true, false]);
});

test("the slot of a fallen hero stays dark, until another hero takes his place", () => {
  const { scene } = fight;
  // Taken before the slot is emptied, to be handed back further down as the next hero's abilities.
  const abilities = [slot().getAbility()!];
  slot().startCooldown(5);
  scene.setAbilityToSlot(undefined, 0);
  // His stun ends with him.
  scene.enableAbility(0, 0, true);
  setRage(100);
  // An ended stun, full rage and a general enabling could each light the slot up; without an
  // ability none of them may.
  scene.setAbilitiesSlotsEnabled(true);
  expect([slot().isEnabled(), isShown("img_dead_decal")]).toEqual([false, true]);
  expect(isShown("lbl_timer")).toBe(false);
  scene.setAbilityToSlot(abilities, 0);
  setRage(100);
  expect([slot().isEnabled(), isShown("img_dead_decal")]).toEqual([true, false]);
});

test("an ability goes to the target that is tapped, and its price shows before it is paid", () => {
  const { scene, calculator } = fight;
  press("btn_ability_1");
  expect([shownRage(), scene.isPaused(), isShown("img_selected_decal")]).toEqual([30, true, true]);
  // The second of the two mobs is chosen, so the order must carry party 1, index 1, and not merely
  // the first target of the list.
  const [, second] = scene.getSelectTargetWorkflow()!.getTargets();
  scene.targetIndicatorsLayer.onTargetSelected.notify(second!);
  // The sequence counts too: old targets are cleared, the new one is added, and only then is the
  // ability used.
  expect(calculator.orders).toEqual([
    ["clearTargets"],
    ["addTarget", 1, 1],
    ["useAbility", 0, 0, slot().getAbility()!.getId()],
  ]);
  expect([isAtRest(), isShown("img_selected_decal")]).toEqual([true, false]);
});

test("an ordered ability can't be pressed again before the fight tells what became of it", () => {
  const { scene, calculator, run } = fight;
  const order = () => {
    press("btn_ability_1");
    const [target] = scene.getSelectTargetWorkflow()!.getTargets();
    scene.targetIndicatorsLayer.onTargetSelected.notify(target!);
  };
  order();
  // 60 rage would pay the price of 20 easily, so only the unanswered order can keep the slot
  // disabled.
  setRage(60);
  expect(slot().isEnabled()).toBe(false);
  calculator.cmd.push("left0", "on_ability_rejected");
  run();
  expect(slot().isEnabled()).toBe(true);
  order();
  // The second order shows its price again, 60 - 20 = 40, and the rejection brings the 60 back.
  expect(shownRage()).toBe(40);
  calculator.cmd.push("left0", "on_ability_rejected");
  run();
  expect(shownRage()).toBe(60);
  order();
  // This time the order is accepted. The answer ends the waiting but starts a cooldown of 0.5, so
  // the slot stays disabled.
  calculator.cmd.push("player", "on_ability_used", {
    ability_id: "",
    is_enemy_party: "false",
    attacker_id: "left0",
    cooldown: 0.5,
  });
  run();
  expect(slot().isEnabled()).toBe(false);
  // Six steps of 0.1 make 0.6, just past the cooldown of 0.5.
  run(0.1, 6);
  expect(slot().isEnabled()).toBe(true);
});

test("the price is taken off the rage that there is, also while the bar still moves", () => {
  fight.calculator.cmd.push("player", "update_rage", { party_id: 0, value: 80, max: 100 });
  // A single step, so the bar is still on its way from 50 to 80 when the ability is pressed.
  fight.run(0.1);
  press("btn_ability_1");
  // 80 - 20 = 60: the price comes off the rage reported last, not off the value that the bar has
  // reached so far.
  expect(shownRage()).toBe(60);
  fight.run(0.1, 4);
  expect(shownRage()).toBe(60);
});

test("the prices of two orders are shown together, and given back together when neither counts", () => {
  const bars = fight.scene.__fightUIController;
  bars.showPrice(0.3, 0);
  bars.showPrice(0.4, 0);
  // 0.3 and 0.4 together exceed the 0.5 that is there, and the bar stops at zero instead of going
  // below.
  expect(shownRage()).toBe(0);
  // One call takes back both prices: the bar returns to 50, not to the 10 that would be left
  // beside the 0.4.
  fight.scene.takeBackAbility(0, 0);
  expect(shownRage()).toBe(50);
});

test("no slot can be pressed once the fight is decided", () => {
  const heal = game.ConsumablesDatabase.getConsumable("cons_heal_1")!;
  fight.scene.setConsumableToSlot(0, heal, 1);
  fight.calculator.finished = true;
  fight.run();
  // Full rage rules out the price as the reason why the ability can't be pressed.
  setRage(100);
  for (const name of ["btn_ability_1", "btn_consumable"]) {
    press(name);
    expect(fight.scene.isSelectionActive()).toBe(false);
  }
});

// The second press must only cancel, also when it lands on the other kind of slot. No order may be
// recorded, and the full 50 rage has to show again.
test.each([
  { first: "btn_ability_1", second: "btn_ability_1" },
  { first: "btn_ability_1", second: "btn_consumable" },
  { first: "btn_consumable", second: "btn_consumable" },
])("$second after $first takes the press back", ({ first, second }) => {
  const heal = game.ConsumablesDatabase.getConsumable("cons_heal_1")!;
  fight.scene.setConsumableToSlot(0, heal, 1);
  press(first);
  expect(fight.scene.isSelectionActive()).toBe(true);
  press(second);
  expect([isAtRest(), shownRage(), fight.calculator.orders]).toEqual([true, 50, []]);
  // Two slots have no hero.
  expect(fight.scene.__abilities.map((one) => one.isEnabled())).toEqual([true, false, false]);
});

test("a press that finds nobody to aim at leaves nothing behind", () => {
  // An empty list sends the press down the path where the fight is already paused and the price
  // shown, so both must be undone.
  vi.spyOn(fight.scene.player, "getPossibleUnitsForTarget").mockReturnValue([]);
  press("btn_ability_1");
  expect([isAtRest(), shownRage()]).toEqual([true, 50]);
});

test("a consumable is used once a fight, and one that has run out never", () => {
  const { scene, calculator } = fight;
  const heal = game.ConsumablesDatabase.getConsumable("cons_heal_1")!;
  // The slot is filled, but with a count of 0, so the press must not start a selection.
  scene.setConsumableToSlot(0, heal, 0);
  press("btn_consumable");
  expect(isAtRest()).toBe(true);
  scene.setConsumableToSlot(1, heal, 2);
  const second = scene.getRootWidget()!.requireChild("consumable_block_2", Widget);
  // The button has the same name in each block, so it is looked up inside the second one; `press`
  // searches from the root.
  const rune = second.requireChild("btn_consumable", ImageButton);
  rune.onClicked.notify(rune);
  // Meanwhile the abilities rest.
  expect(slot().isEnabled()).toBe(false);
  const [target] = scene.getSelectTargetWorkflow()!.getTargets();
  scene.targetIndicatorsLayer.onTargetSelected.notify(target!);
  expect(calculator.orders.at(-1)).toEqual(["useConsumable", 0, 1, false]);
  // After the order the abilities are back, while the rune waits for an answer. It is not marked
  // as used until the simulation says so.
  expect([isAtRest(), slot().isEnabled(), rune.isEnabled()]).toEqual([true, true, false]);
  const isUsed = () => !second.requireChild("used_decal", Widget).isHidden();
  expect(isUsed()).toBe(false);
  calculator.cmd.push("player", "set_consumable", { index: 1, id: "cons_heal_1", number: 2 });
  fight.run();
  expect([rune.isEnabled(), isUsed()]).toEqual([true, false]);
  // One piece is left, yet the slot closes: a use ends it for this fight whatever the number.
  calculator.cmd.push("player", "on_consumable_used", { index: 1, number: 1 });
  fight.run();
  expect([rune.isEnabled(), isUsed()]).toEqual([false, true]);
});

test("only the open consumable slots lose their lock", () => {
  const locks = [1, 2, 3].map((index) => {
    const block = fight.scene.getRootWidget()!.requireChild(`consumable_block_${index}`, Widget);
    return !block.requireChild("locked_decal", Widget).isHidden();
  });
  expect(locks).toEqual([false, true, true]);
});

test("a slot with several abilities lets the player pick one first", () => {
  const { scene, calculator } = fight;
  const ability = slot().getAbility()!;
  const uids = new ValueArray();
  // The only choice is the hero's own ability, so its price and targets stay the same as in the
  // other tests.
  uids.push(new Value(ability.getId()));
  ability.abilityClassName = "MultipleCasting";
  ability.getProperties().put("uids", uids);
  const picker = () =>
    scene.getChildren().find((node) => node instanceof AbilitySelectionController);
  press("btn_ability_1");
  expect([picker() !== undefined, scene.isPaused(), shownRage()]).toEqual([true, true, 30]);
  // With the picker open, a second press closes it and gives the price back: 30 becomes 50 again.
  press("btn_ability_1");
  expect([picker(), isAtRest(), shownRage()]).toEqual([undefined, true, 50]);
  press("btn_ability_1");
  picker()!.onAbilitySelected.notify(ability.getId());
  // Picking replaces the picker by the choice of targets; nothing has been ordered yet.
  expect([picker(), scene.isSelectionActive()]).toEqual([undefined, true]);
  scene.targetIndicatorsLayer.onTargetSelected.notify(
    scene.getSelectTargetWorkflow()!.getTargets()[0]!,
  );
  expect([isAtRest(), calculator.orders.at(-1)?.[0]]).toEqual([true, "useAbility"]);
});

test("runes that were taken along lie in their slots before the enemies have come", () => {
  const { scene } = startTestFight((info) => {
    info.__playerConsumables = [{ id: "cons_heal_1", number: 1 }];
  });
  const block = scene.getRootWidget()!.requireChild("consumable_block_1", Widget);
  const rune = block.requireChild("btn_consumable", ImageButton);
  // The fight starts anew here without units entering, so the rune is visible but can't be pressed
  // yet.
  expect([rune.isHidden(), rune.isEnabled()]).toEqual([false, false]);
});
