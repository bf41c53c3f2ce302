// Rage bars, popup texts, introductions.
import { expect, test } from "vitest";
import { Button } from "#engine/ui/button";
import { DefaultTouchesInterceptionStrategy } from "#engine/ui/default_touches_interception_strategy";
import type { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { RawString } from "../../../core/l10n/raw_string";
import { MOB } from "../../../player/testing/test_pitch";
import { startTestFight } from "../testing/start_test_fight";

test("new rage ends a preview and moves on from what there really is, also while the fight is paused", () => {
  const { scene, run } = startTestFight();
  const bars = scene.__fightUIController;
  const shown = () => Math.round(100 * bars.getRageValue(0));
  scene.updateRage(0, 60, 100);
  run(0.2);
  bars.setRageTargetValue(0.25, 0);
  expect(shown()).toBe(25);
  // The scene updates the bars outside its check for the pause, so they go on moving from here.
  scene.setPause(true);
  scene.updateRage(0, 10, 100);
  scene.updateRage(0, 80, 100);
  // The previewed 25 is dropped for the real 60. No frame ran between the two updates, so the 10
  // leaves no trace.
  expect(shown()).toBe(60);
  run(0.1);
  // Halfway from 60 to 80 after 0.1 s; the move starts at the real value, not at the preview.
  expect(shown()).toBe(70);
  run(0.5);
  expect(shown()).toBe(80);
});

test("a number rises over its unit and is gone after a second; others keep their colour", () => {
  const { scene, run } = startTestFight();
  const texts = () =>
    scene.getRootWidget()!.requireChild("popups", Widget).getChildren() as readonly Label[];
  scene.showDamage({ x: 512, y: 384 }, new RawString("-120"), "critical");
  run(0.1, 5);
  const [first] = texts();
  expect(first!.getText()).toBe("-120");
  // 512 comes out as 0.5, the middle of the screen's width; the height has to be less than where
  // the text began, as y runs down.
  expect(first!.getAnchor()!.parent.x).toBe(0.5);
  expect(first!.getAnchor()!.parent.y).toBeLessThan(0.45);
  scene.showDamage({ x: 512, y: 384 }, new RawString("-7"), "critical");
  run(0.09, 5);
  // The first text is 0.95 s old here and the second 0.45 s. Both use the style "critical", so
  // fading one must not touch the other.
  expect(first!.getAlpha()).toBeLessThan(200);
  expect(texts()[1]!.getAlpha()).toBe(255);
  run(0.1);
  // At 1.05 s the first has been removed, while the second is only 0.55 s old.
  expect(texts().map((label) => label.getText())).toEqual(["-7"]);
  run(0.1, 10);
  expect(texts()).toEqual([]);
});

test("texts that come at once don't cover each other", () => {
  const { scene, run } = startTestFight();
  const texts = () =>
    scene.getRootWidget()!.requireChild("popups", Widget).getChildren() as readonly Label[];
  // The first two places nearly coincide; the third is far to the side and needs no shift.
  const places = [
    { x: 512, y: 384 },
    { x: 520, y: 380 },
    { x: 800, y: 384 },
  ];
  places.forEach((place, i) => void scene.showDamage(place, new RawString(`${i}`), "critical"));
  run(0.1);
  // Sorted by text, so that each name matches its place whatever the order of the children.
  const [first, second, third] = texts()
    .toSorted((one, other) => (one.getText() < other.getText() ? -1 : 1))
    .map((label) => label.getAnchor()!.parent.y);
  // The later text moves up by 0.05 of the height, checked to within 0.005.
  expect(first! - second!).toBeCloseTo(0.05, 2);
  expect(third).toBeCloseTo(first!);
  run(0.1, 10);
  for (const name of ["Storm", "Shield"]) {
    scene.showAbilityName(new RawString(name));
    run(0.1);
  }
  // Names replace each other, unlike numbers: the first goes as soon as the second comes, long
  // before its time is up.
  expect(texts().map((label) => label.getText())).toEqual(["Shield"]);
});

test("an introduction takes all touches, holds the fight, and lets both go", () => {
  const { scene, calculator, run } = startTestFight();
  const id = calculator.enter(1, 0, MOB);
  run(0.1, 3);
  const unit = scene.player.getUnit(id);
  let announced = 0;
  unit.mobAnnounced.connect(() => {
    announced += 1;
  });
  const root = scene.getRootWidget()!;
  const nodes = scene.getChildren().length;
  // Nothing holds the fight yet, so the introduction opens at once; announceMob would otherwise
  // put it off and try again.
  scene.announceMob(unit);
  run(0.1, 5);
  const next = root.requireChild("btn_next", Button);
  expect([scene.isPaused(), scene.getChildren().length]).toEqual([true, nodes + 1]);
  expect(root.getTouchesHandler()).not.toBe(DefaultTouchesInterceptionStrategy.getInstance());
  next.onClicked.notify(next);
  // One click has to undo everything: the hold on the fight, the added node and, below, the touch
  // handler. The unit's event fires exactly once.
  expect([scene.isPaused(), announced, scene.getChildren().length]).toEqual([false, 1, nodes]);
  expect(root.getTouchesHandler()).toBe(DefaultTouchesInterceptionStrategy.getInstance());
  expect(root.findChildByName("btn_next", true)).toBeUndefined();
});
