/*
 * Drives four of the special objects through a staged fight: commands go into the queue, the
 * platform is stepped in slices of 0.05 seconds, and the state of the objects is read afterwards.
 * A fresh pitch is started before each test. The bosses are put in slot 2 of party 1, which the
 * commands address as "right2", while the hatch is created by a command of its own and answers to
 * the id "7". Nothing pushed takes effect here until time is passed.
 */
import { beforeEach, expect, test } from "vitest";
import type { Calculator } from "#game_core/fight/calculator";
import type { UnitPresentation } from "#game_core/fight/commands_queue";
import { Dictionary } from "#game_core/fight/dictionary";
import { game } from "../../../globals";
import { describeMob, HERO, MOB, startTestPitch, type TestPitch } from "../../testing/test_pitch";
import type { ForemotherUnitObject } from "./foremother_unit_object";

let stage: TestPitch;

beforeEach(() => {
  stage = startTestPitch();
  stage.pitch.start([HERO], [MOB]);
});

/**
 * Rounding keeps the number of steps whole, since a division such as 2.3 / 0.05 need not come out
 * at exactly 46.
 */
const pass = (seconds: number) => {
  for (let i = 0; i < Math.round(seconds / 0.05); i++) stage.platform.step(0.05);
};
const place = (inheritor: UnitPresentation) => stage.pitch.putUnit(1, 2, MOB, inheritor);

// Eyes stay open for each eighth begun: 0.9 * 8 = 7.2 rounds up to 8 and closes none, 0.875 * 8 =
// 7 closes one. At 0.5 four should close, but the model has only two.
test.each([
  { health: 0.9, closed: 0 },
  { health: 0.875, closed: 1 },
  { health: 0.5, closed: 2 },
  // The killing blow has emptied the slot already.
  { health: undefined, closed: 2 },
])("at $health of her health the foremother has closed $closed of her eyes", (row) => {
  const boss = place("ForemotherUnitObject") as ForemotherUnitObject;
  for (const eye of boss.eyes) eye.alpha = 0;
  const unit = row.health === undefined ? undefined : { getNormalizedHealth: () => row.health };
  const field = { getPartyForId: () => ({ units: [undefined, undefined, unit] }) };
  stage.pitch.calculator = { field } as unknown as Calculator;
  // The 0.3 differs from the health in the table on purpose of the check: by it five eyes would
  // close, so a pass shows that the field's figure is used.
  stage.pitch.queue.push("right2", "on_damage_received", {
    health_value: 0.3,
    dodged: true,
    weapon_type: "plasma",
  });
  pass(0.05);
  expect(stage.errors).toEqual([]);
  // The test's model has two of the eight.
  expect(boss.eyes.map((eye) => eye.alpha).sort()).toEqual(
    [0, 1].map((eye) => (eye < 2 - row.closed ? 0 : 1)),
  );
});

test("a foremother that withdraws stays on the field, but is nobody's target", () => {
  const boss = place("ForemotherUnitObject");
  // A missing death_behaviour counts as true, so withdrawing takes an explicit false; the empty
  // arguments further down mean a real death.
  stage.pitch.queue.push("right2", "on_death", { death_behaviour: false });
  pass(4);
  expect([boss.hasModel(), boss.isDead()]).toEqual([true, true]);
  stage.pitch.queue.push("right2", "on_death", {});
  // The fade waits 2 seconds and lasts 0.7: at 2.3 the model is still there, at 2.8 it is gone.
  pass(2.3);
  expect(boss.hasModel()).toBe(true);
  pass(0.5);
  expect(boss.hasModel()).toBe(false);
});

test("a mech's guns are targets as long as they work, each at its own arm", () => {
  // Both mobs must be known before the boss is placed, because its gun bars are built from them.
  for (const id of ["df_grausel_machineGun", "df_grausel_plasmaGun"]) {
    game.MobDatabase.add(describeMob(id));
  }
  const boss = place("GrauselUnitObject");
  const slots = () => boss.getSelectionTargets().map((target) => target.getIndex());
  expect(slots()).toEqual([2, 0, 1]);
  stage.pitch.queue.push("right2", "on_machine_gun_death", {});
  pass(0.05);
  expect(stage.errors).toEqual([]);
  expect(slots()).toEqual([2, 1]);
  expect(boss.getStatusBar("df_grausel_machineGun")?.visible).toBe(false);
  expect(boss.getStatusBar("df_grausel")?.visible).toBe(true);
  const point = { x: 1, y: 2 };
  expect(boss.getProjectileHitPosition("df_grausel", point)).toBe(point);
  expect(boss.getProjectileHitPosition("df_grausel_plasmaGun", point)).not.toBe(point);
});

test("a head leaves its slot to fetch a minion, and comes back", () => {
  const head = place("OskeltUnitObject");
  const { queue } = stage.pitch;
  for (const [command, isSeen] of [
    ["oskelt_in", false],
    ["oskelt_out", true],
  ] as const) {
    queue.push("right2", command);
    queue.wait("right2", "oskelt_transfered");
    // Stands in the queue behind the wait, so it reaches the player only after the head has
    // announced the end of its move.
    queue.push("player", "update_rage", { party_id: 0, value: 1, max: 100 });
    pass(1.5);
    expect(head.getUnitNode()!.visible).toBe(isSeen);
  }
  expect(stage.pitch.callsOf("updateRage")).toHaveLength(2);
  expect(head.getPosition()).toEqual(head.getFieldPosition(1, 2));
});

test("a hatch lies under the units and opens once", () => {
  const info = Dictionary.fromMap({ party_id: 1, position: 0 });
  const { queue } = stage.pitch;
  queue.push("player", "add_custom_object", {
    object_id: "7",
    class_name: "HatchwayPlayerObject",
    info,
  });
  pass(0.05);
  const [hatch] = stage.pitch.getGameObjectsRootNode().getChildren();
  // The three children are ground, lid and frame; once opened, the lid's animation removes itself
  // and two remain.
  expect([hatch?.order, hatch?.getChildren().length]).toEqual([-1, 3]);
  queue.push("7", "open_hatch");
  pass(1);
  expect(hatch?.getChildren()).toHaveLength(2);
});
