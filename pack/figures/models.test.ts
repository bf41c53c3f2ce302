// Reads every model as the game does and looks up all that the game will ask of it.

import { expect, test } from "vitest";
import { HEROES } from "#game_core/balance/heroes";
import { readAtlas } from "#platform/skeleton/atlas";
import { cornersOf } from "#platform/skeleton/reach";
import { readSkeleton, type SkeletonJson } from "#platform/skeleton/read_skeleton";
import type { SkeletonAnimation, SkeletonData } from "#platform/skeleton/skeleton_data";
import { SkeletonPose } from "#platform/skeleton/skeleton_pose";
import { type ListedModel, MODELS } from "./models";
import { atlasText, layOutPage } from "./rig/picture_page";
import { picturesOf, skeletonFile } from "./rig/skeleton_file";

/**
 * Takes the same steps as modelFiles, but in memory and without drawing the page: one figure gives
 * the layout, the skeleton and the atlas, which the game's own readers then parse. The 1024 and
 * the page name repeat the constants in model_files.ts, so a change there must be made here too.
 */
function read(model: ListedModel): SkeletonData {
  const figure = model.figure();
  const page = layOutPage(picturesOf(figure), model.sharpness, 1024);
  // Going through text matters: JSON drops undefined fields and turns NaN into null, so the reader
  // meets what a written file would hold.
  const json = JSON.stringify(skeletonFile(figure, page, figure.rest, figure.drags));
  const regions = readAtlas(atlasText(page, "skeleton.png"));
  return readSkeleton(JSON.parse(json) as SkeletonJson, regions, 1, (name) => name);
}

/**
 * Returns the absent names rather than a yes or no, so a failed comparison with [] prints them.
 * Names found but not wanted are ignored.
 */
const missing = (wanted: readonly string[], found: Iterable<string>) => {
  const names = new Set(found);
  return wanted.filter((name) => !names.has(name));
};

/** A fight waits for the last shot and for the damage, and the shot must be seen before it lands. */
function blowFault(animation: SkeletonAnimation): string | undefined {
  // Shots with another number than 1 are not counted, so a burst may have many as long as a single
  // one is marked as its end.
  const last = animation.events.filter(
    ({ event }) => event.name === "ch_event_animate_weapon" && event.intValue === 1,
  );
  const damages = animation.events.filter(({ event }) => event.name === "ch_event_deal_damage");
  if (last.length !== 1 || !last[0]!.event.stringValue)
    return "needs one last shot that names its weapon";
  if (damages.length !== 1) return "needs one blow that deals damage";
  // A shot at 0.5 s with damage at 0.7 s waits 0.2 s and fails; damage at 0.8 s passes. Damage
  // before the shot gives a negative wait and fails as well.
  const wait = damages[0]!.time - last[0]!.time;
  // Here damage is timed from the start of the clip, not from the shot.
  if (animation.name === "attack_finish")
    return damages[0]!.time > 0.2 ? "lands too late" : undefined;
  return wait < 0.29 ? "lands too soon after the shot" : undefined;
}

/** Pictures are cut where the game's canvas for a unit ends. */
function reach(data: SkeletonData): { side: number; above: number } {
  // A figure 300 wide gives 117.6, cut to 117 and raised to 128; with the margin that is 256 px,
  // half of it 128, or about 914 art units to each side.
  const scale = 0.14;
  // Next power of two, where exact powers stay as they are; the floor of 1 keeps the logarithm
  // from going below zero.
  const upTo = (size: number) => 2 ** Math.ceil(Math.log2(Math.max(1, Math.floor(size))));
  return {
    side: (upTo(data.width * scale * 2.8) + 128) / 2 / scale,
    above: (upTo(data.height * scale * 1.5) * (11 / 12)) / scale,
  };
}

/** How far a picture jumps, in heights of the figure, when one clip follows another; 0 when it lacks one of them. */
function jump(data: SkeletonData, from: string, to: string): number {
  const [ending, starting] = [data.animations.get(from), data.animations.get(to)];
  if (!ending || !starting) return 0;
  // A new pose for each moment, so nothing set by one clip carries over into the other.
  const cornersAt = (animation: SkeletonAnimation, time: number) => {
    const pose = new SkeletonPose(data);
    pose.apply(animation, time);
    pose.updateWorld();
    return cornersOf(pose);
  };
  const after = cornersAt(starting, 0);
  const before = cornersAt(ending, ending.duration);
  // Corners are paired by index, and the one that moves farthest decides: for a figure 420 high, a
  // result of 0.01 means 4.2 units.
  return (
    Math.max(...before.map(({ x, y }, i) => Math.hypot(x - after[i]!.x, y - after[i]!.y))) /
    data.height
  );
}

test("no two models share a folder, and two of each hero and 72 others are there", () => {
  // A repeated path shrinks the set. The 72 covers guides, enemies and weapons together, so adding
  // one of these means raising it.
  const folders = new Set(MODELS.map(({ bundle, folder }) => `${bundle}/${folder}`));
  expect(folders.size).toBe(2 * Object.keys(HEROES).length + 72);
});

test.each(MODELS.map((model) => ({ id: `${model.bundle}:${model.folder}`, model })))(
  "$id",
  ({ model }) => {
    const data = read(model);
    const { clips, bones, slots, skins } = model.needs;
    expect(missing(clips, data.animations.keys())).toEqual([]);
    expect(
      missing(
        bones,
        data.bones.map((bone) => bone.name),
      ),
    ).toEqual([]);
    expect(
      missing(
        slots,
        data.slots.map((slot) => slot.name),
      ),
    ).toEqual([]);
    expect(missing(skins, data.skins.keys())).toEqual([]);

    // The pattern is tied to the start of the name, so the wp_attack clips of weapons are not held
    // to these timings.
    const blows = [...data.animations.values()].filter(
      ({ name }) => /^(attack|ability|aim_out)/.test(name) && name !== "attack_ready",
    );
    const faults = blows.flatMap((animation) => blowFault(animation) ?? []);
    expect(faults).toEqual([]);
    const death = data.animations.get("death");
    if (death) expect(death.duration).toBeGreaterThanOrEqual(2.3);

    // Compares the last frame of each clip with the first of the idle. A model with both idles
    // must suit both; clips it lacks count as 0.
    const jumps = ["idle", "idle_phase2"].flatMap((idle) =>
      ["in", "attack", "ability", "hit"].filter((clip) => jump(data, clip, idle) > 0.01),
    );
    expect(jumps).toEqual([]);

    if (model.folder.startsWith("weapons/")) return;
    const pose = new SkeletonPose(data);
    const room = reach(data);
    // No clip is applied, so what bones do during an animation is not measured.
    for (const bone of pose.bones) {
      expect(Math.abs(bone.worldX), `${bone.name} stands outside the unit's canvas`).toBeLessThan(
        room.side,
      );
      expect(bone.worldY, `${bone.name} stands above the unit's canvas`).toBeLessThan(room.above);
    }
  },
);

test("the foremother stays where she stands when her second phase begins, and beaten", () => {
  const data = read(MODELS.find(({ folder }) => folder === "models/cx_foremother")!);
  // Starting the second phase may shift her by up to a tenth of her height, ten times what the
  // return to idle allows.
  expect(jump(data, "idle", "in")).toBeLessThan(0.1);
  expect(jump(data, "out", "idle")).toBeLessThan(0.01);
});
