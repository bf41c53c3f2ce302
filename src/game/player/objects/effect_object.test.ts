/*
 * Plays status effects through the command queue and looks at what appears on the units. The
 * player creates the effect object, which then receives commands under its own id until it is
 * deleted. Pushed commands wait in the queue until a platform step or player.process handles them,
 * so the checks always follow one of the two.
 */
import { beforeEach, expect, test } from "vitest";
import { Dictionary } from "#game_core/fight/dictionary";
import { toValueArray } from "#game_core/fight/player_utils";
import { ParticleSystem } from "#platform/particles/particle_system";
import { HERO, MOB, startTestPitch, type TestPitch } from "../testing/test_pitch";

let stage: TestPitch;

beforeEach(() => {
  stage = startTestPitch();
  stage.pitch.start([HERO], [MOB]);
  stage.pitch.putUnit(0, 0, HERO);
  stage.pitch.putUnit(1, 0, MOB);
});

/**
 * Each frame lasts 0.1 s, so five of them make half a second.
 */
const pass = (frames: number) => {
  for (let i = 0; i < frames; i++) stage.platform.step(0.1);
};

/** Of the unit's particles, those at the head: whether they live. */
function sparksOn(id: string): (boolean | undefined)[] {
  const node = stage.pitch.player.getUnit(id).getUnitNode()!;
  // The particles are recognized by lying at exactly the height of the head bone, which leaves out
  // those placed at another height.
  const { y } = node.getBonePosition("ch_attach_head", true);
  return node
    .getChildren()
    .filter((child) => child instanceof ParticleSystem && child.y === y)
    .map((child) => !(child as ParticleSystem).simulation?.isFinished);
}

// The first burst is over after 0.6 s for both kinds. A tick then starts it anew for "tick" and
// changes nothing for "loop".
test.each([
  { template: "tick", afterTick: [true] },
  { template: "loop", afterTick: [false] },
])("particles of kind $template", ({ template, afterTick }) => {
  const { queue, player } = stage.pitch;
  queue.push("player", "add_effect", { object_id: "9" });
  queue.push("9", "apply", {
    effect_id: "eff_stun",
    caster_id: "left0",
    targets: toValueArray([Dictionary.fromMap({ objectId: "right0", uid: MOB })]),
    visuals: Dictionary.fromMap({
      icon_id: "fight:icons/stun",
      template,
      bone_id: "ch_attach_head",
      particles_id: "common:particles/ps_stun_t",
    }),
  });
  pass(1);
  expect(sparksOn("right0")).toEqual([true]);
  // The caster is no target and gets no particles.
  expect(sparksOn("left0")).toEqual([]);
  pass(5);
  expect(sparksOn("right0")).toEqual([false]);
  queue.push("9", "tick");
  // Handles the queue without letting time pass, so the tick's result is seen before the new burst
  // can run out.
  player.process(queue);
  expect(sparksOn("right0")).toEqual(afterTick);
  queue.push("9", "remove");
  queue.push("player", "delete_object", { object_id: "9" });
  // Addressed to an object that is deleted by then: it must be dropped without an error.
  queue.push("9", "tick");
  pass(5);
  // Empty, not false: the stopped particles have also removed themselves from the node.
  expect(sparksOn("right0")).toEqual([]);
  expect(player.getObject("9")).toBeUndefined();
  expect(stage.errors).toEqual([]);
});

test("equal effects on a unit share an icon until the last of them ends, whatever its form", () => {
  const { queue, player } = stage.pitch;
  const panel = player.getUnit("right0").getStatusBar()!;
  // The panel has children of its own, so icons are counted as the surplus over this number.
  const bare = panel.getChildren().length;
  // Both effects lie on right0 and differ only in the uid of the target.
  for (const [id, uid] of Object.entries({ 8: MOB, 9: "another form" })) {
    queue.push("player", "add_effect", { object_id: id });
    queue.push(id, "apply", {
      effect_id: "eff_buff_speed",
      caster_id: "left0",
      targets: toValueArray([Dictionary.fromMap({ objectId: "right0", uid })]),
      visuals: Dictionary.fromMap({ icon_id: "fight:icons/speed" }),
    });
  }
  const icons = ["8", "9"].map((id) => {
    queue.push(id, "remove");
    queue.push("player", "delete_object", { object_id: id });
    player.process(queue);
    return panel.getChildren().length - bare;
  });
  // When 8 ends, 9 still holds the icon; when 9 ends, nobody does.
  expect(icons).toEqual([1, 0]);
});
