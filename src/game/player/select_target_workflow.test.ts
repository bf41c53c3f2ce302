/*
 * Runs a target choice on a small test field: two heroes on the left, the first of them the
 * caster, and one mob on the right. Before each test the field is given stub markers, and these
 * write into `told` just as the callbacks of the choice do, so the order of its entries is the
 * order of the steps. A test opens a choice with `select`, picks with `tap` and lets time go by
 * with `pass`, because fades and tints need frames to finish.
 */
import { beforeEach, expect, test } from "vitest";
import { Event } from "#engine/events/event";
import { Target as TargetType } from "#game_core/model/enums";
import { ScreenTouch } from "#platform/input/input";
import { LabelNode } from "#platform/text/label_node";
import type { UnitObject } from "./objects/unit_object";
import {
  makeSelectionStyle,
  type SelectionStage,
  SelectTargetWorkflow,
} from "./select_target_workflow";
import type { Target } from "./target";
import { HERO, MOB, startTestPitch, type TestPitch } from "./testing/test_pitch";

let stage: TestPitch;
let scene: SelectionStage;
let caster: UnitObject;
let targets: Target[];
let told: unknown[];
let isMenuOpen: boolean;

beforeEach(() => {
  stage = startTestPitch();
  const { pitch } = stage;
  pitch.start([HERO, HERO], [MOB]);
  caster = pitch.putUnit(0, 0, HERO);
  pitch.putUnit(0, 1, HERO);
  pitch.putUnit(1, 0, MOB);
  told = [];
  isMenuOpen = false;
  // Changes the pitch itself rather than a copy, so `scene` and `stage.pitch` are one object and
  // its pause can be checked through either. The own `isPauseMenuActive` hides the method of the
  // class, which is always false.
  scene = Object.assign(pitch, {
    targetSelected: new Event("selected"),
    targetIndicatorsLayer: {
      onTargetSelected: new Event<[target: Target]>("tapped"),
      markTargets: (_: unknown, isAimVisible: boolean) =>
        told.push(isAimVisible ? "aims" : "zones"),
      unmarkTargets: () => told.push("unmarked"),
    },
    isPauseMenuActive: () => isMenuOpen,
  });
  // Asked for only now, as the units have to be in their slots first.
  targets = pitch.player.getPossibleUnitsForTarget(TargetType.AllyHero) ?? [];
});

function select(isArea: boolean): SelectTargetWorkflow {
  const style = makeSelectionStyle(true, "fight:icons/stun.png");
  const onSelected = (chosen: readonly Target[]) =>
    told.push(chosen.map((target) => target.getObjectId()));
  const onFinish = () => told.push("finished");
  const workflow = new SelectTargetWorkflow(
    targets,
    scene,
    style,
    caster,
    isArea,
    onSelected,
    onFinish,
  );
  workflow.run();
  return workflow;
}

/**
 * Five frames make 0.5 s, longer than the 0.25 s that darkening and tint take.
 */
const pass = (frames: number) => {
  for (let i = 0; i < frames; i++) stage.platform.step(0.1);
};
/**
 * Goes straight to the event, past the markers and their tap zones.
 */
const tap = (index: number) => scene.targetIndicatorsLayer.onTargetSelected.notify(targets[index]!);
const tints = () =>
  stage.pitch.player
    .selectCharacters((unit) => unit !== undefined)
    .map((unit) => unit!.getUnitNode()!.getRenderObject().color.r);

test("the field stands still and dark while a target is picked, and is as before afterwards", () => {
  const root = stage.pitch.getGameObjectsRootNode();
  const before = root.getChildren().length;
  select(false);
  pass(5);
  expect(stage.pitch.isPaused()).toBe(true);
  expect(root.getChildren()).toHaveLength(before + 1);
  // Neither the caster nor what is offered turns grey.
  expect(tints()).toEqual([255, 255, 128]);
  tap(1);
  expect(told).toEqual(["aims", ["left1"], "unmarked", "finished"]);
  pass(5);
  expect([stage.pitch.isPaused(), ...tints()]).toEqual([false, 255, 255, 255]);
  expect(root.getChildren()).toHaveLength(before);
  // The choice has let go of the event, so a late tap adds no fifth entry.
  tap(1);
  expect(told).toHaveLength(4);
});

test("a tap under the open pause menu chooses nobody", () => {
  select(false);
  isMenuOpen = true;
  tap(0);
  expect(told).toEqual(["aims"]);
  isMenuOpen = false;
  tap(0);
  expect(told).toContainEqual(["left0"]);
});

test.each(["a member", "the text"] as const)("a tap on %s of a group chooses all of it", (what) => {
  select(true);
  pass(1);
  if (what === "a member") {
    tap(1);
  } else {
    // The label is a grandchild of the scene: the area text hangs on the scene and holds it.
    const text = stage.pitch.getChildren().flatMap((node) => [...node.getChildren()]);
    const label = text.find((node) => node instanceof LabelNode)!;
    const touch = new ScreenTouch(1, label.convertToWorldSpace({ x: 0, y: 0 }));
    stage.platform.input.dispatchTouch("began", [touch]);
    stage.platform.input.dispatchTouch("ended", [touch]);
  }
  expect(told).toEqual(["zones", ["left0", "left1"], "unmarked", "finished"]);
});

test("the caster keeps its mark until the ability starts, but not when the player turns back", () => {
  const marks = () => caster.getStatusBar()!.getChildren().length;
  const before = marks();
  // Ends without `used`, which is how a choice is taken back.
  select(false).end();
  pass(5);
  expect(marks()).toBe(before);
  select(false);
  tap(0);
  pass(5);
  expect(marks()).toBe(before + 1);
});

test("who is about to use an ability has his ring again after another one has aimed at him", () => {
  const waiting = stage.pitch.player.getUnit("left1");
  const ring = () => waiting.getUnitNode()!.getShadow()!.getTexture()!.url;
  waiting.addPendingAbility("fight:icons/stun.png");
  const own = ring();
  const choice = select(false);
  expect(ring()).not.toBe(own);
  choice.end();
  expect(ring()).toBe(own);
});
