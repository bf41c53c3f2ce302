/*
 * Runs the ability builders on a test pitch with one caster and two targets, and checks when an
 * ability starts, strikes and lets its units go. `beforeEach` sets up everything afresh, `cast`
 * queues the action a builder makes, and `pass` moves the time on. Callbacks write what happens
 * into `told`, which many of the tests compare with the entries they expect.
 */
import { beforeEach, expect, test } from "vitest";
import { Dictionary } from "#game_core/fight/dictionary";
import { toValueArray } from "#game_core/fight/player_utils";
import { ParticleSystem } from "#platform/particles/particle_system";
import type { AbilityTemplate } from "../fight_tables";
import type { UnitObject } from "../objects/unit_object";
import { HERO, MOB, startTestPitch, type TestPitch } from "../testing/test_pitch";
import { ABILITY_BUILDERS } from "./ability_builders";

let stage: TestPitch;
let caster: UnitObject;
let targets: UnitObject[];
/** What happened, in order. */
let told: string[];

beforeEach(() => {
  stage = startTestPitch();
  stage.pitch.start([HERO], [MOB, MOB]);
  caster = stage.pitch.putUnit(0, 1, HERO);
  targets = [stage.pitch.putUnit(1, 0, MOB), stage.pitch.putUnit(1, 2, MOB)];
  caster.projectiles = undefined;
  caster.visuals.attack = {};
  told = [];
  caster.abilityUsed.connect((id) => told.push(`used ${id}`));
});

/**
 * Goes in steps of 0.05 s, so 0.7 s are 14 steps. The rounding keeps an inexact division from
 * adding one.
 */
const pass = (seconds: number) => {
  for (let i = 0; i < Math.round(seconds / 0.05); i++) stage.platform.step(0.05);
};
const FRAMES = toValueArray(["fight:icons/stun"]);
const FLAME = {
  scale: 1,
  delta: 0.1,
  iterations: 1,
  anchor_x: 0,
  anchor_y: 0,
  snap_to_bone: false,
};
/**
 * Only the speed differs between tests: 2000 for shots that land soon, 200 for one that is still
 * flying when the throw is over.
 */
const shot = (speed: number) =>
  Dictionary.fromMap({
    type: "sprite",
    resource_id: "fight:icons/stun",
    function: Dictionary.fromMap({ x: "t", y: "t" }),
    source_bone_id: "ch_attach_body",
    target_bone_id: "ch_attach_body",
    speed,
  });

type Parts = Readonly<Record<string, Dictionary>>;

/**
 * Queues the action without running it; that takes a `pass`. `parts` adds visuals beside "self".
 * The default id may name a constant declared further down, because it is read at the call.
 */
function cast(template: AbilityTemplate, parts: Parts = {}, id = GRENADE): void {
  const self = Dictionary.fromMap({ template, resource_id: FRAMES, ...FLAME });
  const visuals = Dictionary.fromMap({ self, ...parts });
  const aimedAt = targets.map((unit) => ({ unit, uid: MOB }));
  const onStarted = () => told.push("started");
  const action = ABILITY_BUILDERS[template].build(caster, aimedAt, visuals, id, onStarted);
  stage.pitch.player.queueAction(action);
}

/** The one grenade that the test's model has. */
const GRENADE = "abl_hero_solvane_base_flash";
const isAnyoneBusy = () => [caster, ...targets].some((unit) => unit.isBusy());

/**
 * Taken from the table itself, so a newly added builder is tested without a change here.
 */
const TEMPLATES = Object.keys(ABILITY_BUILDERS) as AbilityTemplate[];

test.each(TEMPLATES)("%s waits for its target, takes effect once and lets everybody go", (name) => {
  const target = Dictionary.fromMap({ resource_id: FRAMES, particles_id: "x", bone_id: "y" });
  // A busy target has to hold the ability back: after a second nothing may have been told.
  targets[0]!.setBusy(true);
  cast(name, { target });
  pass(1);
  expect(told).toEqual([]);
  targets[0]!.setBusy(false);
  pass(6);
  // Sorted, so the check is that each came exactly once, in whichever order.
  expect([...told].sort()).toEqual(["started", `used ${GRENADE}`]);
  expect(isAnyoneBusy()).toBe(false);
  expect(stage.pitch.player.__actions.isEmpty()).toBe(true);
  expect(caster.getPosition()).toEqual(caster.__defaultPosition);
});

test.each(["area", "attack_ranged"] as const)(
  "what an earlier attack left behind does not answer the shots of %s",
  (template) => {
    // Stands for a listener that an earlier attack left on the caster. The cast has to drop it, or
    // the signal sent below would add its line to `told`.
    caster.spawnProjectile.connect(() => told.push("an old shot"));
    cast(template, { projectiles: shot(2000) });
    pass(0.2);
    caster.spawnProjectile.notify({ weapon: "main", number: 1, last: true });
    pass(2);
    expect(told).toEqual(["started", `used ${GRENADE}`]);
  },
);

test("a hit passes, also when its particles have no end", () => {
  stage.mount("endless", { "glow.plist": { rate: 20, life: 0.05 } });
  stage.platform.step(0.05);
  const children = () => targets[0]!.getUnitNode()!.getChildren().length;
  // Counted before the cast, so the checks below see just what the hit adds.
  const bare = children();
  const target = Dictionary.fromMap({ particles_id: "endless:glow.plist", bone_id: "root" });
  cast("attack_ranged", { target });
  // It lands after 0.3 s.
  pass(0.7);
  // About 0.4 s after landing the particles are still there; 0.3 s later they must be gone, though
  // their emitter would go on.
  expect(children()).toBe(bare + 1);
  pass(0.3);
  expect(children()).toBe(bare);
});

test("an ability for a whole party shows in its middle, wherever its targets stand", () => {
  // One target remains, at the side of the party. The effect is still expected at the mean of the
  // three places, (0.61 + 0.72 + 0.89) / 3 = 0.74 of the width.
  targets.pop();
  const target = Dictionary.fromMap({ particles_id: "common:particles/ps_stun_t.plist" });
  cast("area", { target });
  pass(0.4);
  const effect = stage.pitch.getChildren().find((node) => node instanceof ParticleSystem);
  expect(effect?.getPosition()).toEqual({
    x: expect.closeTo(((0.61 + 0.72 + 0.89) / 3) * stage.pitch.width),
    y: expect.closeTo(0.405 * stage.pitch.height),
  });
});

test("a grenade that flies longer than its thrower moves strikes when it lands", () => {
  cast("area", { projectiles: shot(200) });
  caster.__abilityWithProjectilesIsUsed = true;
  pass(0.2);
  caster.spawnProjectile.notify({ weapon: "main", number: 1, last: true });
  pass(2);
  // After 2.2 s the caster is idle again but the grenade is in the air, so the ability does not
  // count as used yet.
  expect(caster.getCurrentAnimState()).toBe("idle");
  expect(told).toEqual(["started"]);
  pass(4);
  expect(told).toEqual(["started", `used ${GRENADE}`]);
});

test("a grenade is in the hand from the order until the throw is over", () => {
  const slot = caster.getUnitNode()!.getSkeleton().findSlot("wp_grenade_yellow")!;
  slot.alpha = 0;
  // Keeps the throw from beginning, which shows that the grenade appears while the order still
  // waits.
  targets[0]!.setBusy(true);
  cast("area_solvane");
  pass(0.2);
  expect(slot.alpha).toBe(1);
  targets[0]!.setBusy(false);
  pass(2);
  expect(slot.alpha).toBe(0);
});

test("a bombardment holds the fight until its last bomb, not its caster", () => {
  // Fixes whatever is drawn at random, so the times below hold on each run.
  stage.platform.random = () => 0.5;
  cast("attack_bombardment", { target: Dictionary.fromMap({ resource_id: FRAMES }) });
  // Six bombs 0.3 s apart: the last comes down 2.25 s after the first was sent.
  pass(2);
  expect(told).toEqual(["started"]);
  // Five gaps of 0.3 s make 1.5 s, and the last bomb falls for another 0.75 s. At 2 s it is still
  // on its way: the caster is free, the targets are not.
  expect([caster, ...targets].map((unit) => unit.isBusy())).toEqual([false, true, true]);
  // Now at 2.7 s, past the last strike at 2.25 s.
  pass(0.7);
  expect(told).toEqual(["started", `used ${GRENADE}`]);
});
