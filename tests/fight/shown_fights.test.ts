// Whole fights on the field, with a restless player. `npm run fight:shown` does the same for longer.
import { expect, test } from "vitest";
import { FightPitch } from "#game/player/testing/fight_pitch";
import { HERO_IDS, MOB_IDS } from "./arena";
import { openArena } from "./open_arena";
import { showMany } from "./show_many";

test("no fight hangs, fails or leaves anything behind, whatever is shown and pressed", async () => {
  // Seeds 1 to 90 are shown in any case, later ones only while something is still unused. A name
  // that no fight reaches therefore costs all 500 fights before it is reported.
  const report = await showMany(openArena(), 1, { count: 90, most: 500 });
  expect(report).toEqual({ failures: [], unused: [] });
}, 120_000);

test("whoever falls is shown whole, with his weapons; only what comes up from the ground is cut off there", () => {
  const platform = openArena();
  const cutOff = [...HERO_IDS, ...MOB_IDS].filter((id) => {
    const pitch = new FightPitch();
    platform.director.runScene(pitch);
    platform.step();
    pitch.start([id], []);
    const node = pitch.putUnit(0, 0, id).getUnitNode()!;
    const model = node.getSkeleton();
    // A model with this animation is the exception that the title grants.
    if (model.hasAnimation("in")) return false;
    const picture = node.getRenderObject();
    // The picture's lower edge, measured from its anchor with y upwards: a height of 200 and an
    // anchorY of 0.75 give -50.
    const lowest = -picture.height * (1 - picture.anchorY);
    pitch.queue.push("left0", "on_death", { weapon_type: "default" });
    // At most 30 steps of 1/20 s, so 1.5 s of falling.
    for (let frame = 0; frame < 30 && node.isAlive(); frame++) {
      platform.step(1 / 20);
      if (model.getCover().y < lowest) return true;
    }
    return false;
  });
  expect(cutOff).toEqual([]);
}, 60_000);
