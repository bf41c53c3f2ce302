// What stands on the field can be seen whole and told apart, on the narrowest screen and on the widest.
import { describe, expect, test } from "vitest";
import { RawString } from "#game/core/l10n/raw_string";
import { TentacleUnitObject } from "#game/player/objects/special/tentacle_unit_object";
import type { UnitObject } from "#game/player/objects/unit_object";
import { CharacterStatePanel } from "#game/player/objects/visuals/character_state_panel";
import { MaxRage } from "#game_core/fight/fight_constants";
import { Target } from "#game_core/model/enums";
import type { Rect } from "#platform/geometry";
import { boxAround } from "#platform/skeleton/reach";
import { BOSS_FIGHTS, FULL_FIGHT, openFight, unitsOf, VETERAN } from "../play/fights";
import { play } from "../play/play";
import { intersection, mapBox, screenBox } from "../play/sight/on_show";
import { findShown } from "../play/sight/target";

const TIMEOUT_MS = 120_000;
/** px around a mark in which a tap chooses it. */
const TAP_REACH = 50;

const meet = (one: Rect, other: Rect) => {
  const { width, height } = intersection(one, other);
  return width > 0 && height > 0;
};

const isOnScreen = ({ x, y, width, height }: Rect) =>
  x >= 0 && y >= 0 && x + width <= screenBox().width && y + height <= screenBox().height;

const pairsOf = <Item>(items: Item[]) =>
  items.flatMap((one, index) => items.slice(index + 1).map((other) => [one, other] as const));

/** Each with its badge. */
function barsOf(unit: UnitObject): Rect[] {
  const panels = unit.getUnitNode()!.getChildren();
  return panels
    .filter((panel) => panel instanceof CharacterStatePanel && panel.visible)
    .map((panel) =>
      boxAround(
        panel.getChildren().flatMap((part) => {
          const { x, y, width, height } = part.getBoundingBoxToWorld();
          return [
            { x, y },
            { x: x + width, y: y + height },
          ];
        }),
      ),
    );
}

function flawsOf(units: UnitObject[]): string[] {
  const nameOf = (unit: UnitObject) => unit.getUnitNode()!.getSkeleton().name;
  const bars = units.flatMap((unit) => barsOf(unit).map((box) => ({ name: nameOf(unit), box })));
  const cut = units.filter((unit) => {
    const node = unit.getUnitNode()!;
    const box = mapBox(node.getNodeToWorldTransform(), node.getSkeleton().getCover());
    return !(unit instanceof TentacleUnitObject || isOnScreen(box));
  });
  const faces = units.map((unit) => {
    const { x, y } = unit.getBonePosition("ch_attach_head");
    return { name: nameOf(unit), box: { x: x - 25, y: y - 20, width: 50, height: 40 } };
  });
  return [
    ...cut.map((unit) => `${nameOf(unit)} is cut`),
    ...bars.filter(({ box }) => !isOnScreen(box)).map(({ name }) => `the bar of ${name} is cut`),
    ...pairsOf(bars)
      .filter(([one, other]) => meet(one.box, other.box))
      .map(([one, other]) => `the bars of ${one.name} and ${other.name} meet`),
    ...bars.flatMap((bar) =>
      faces
        .filter(({ box }) => meet(box, bar.box))
        .map(({ name }) => `the bar of ${bar.name} crosses the face of ${name}`),
    ),
  ];
}

describe.each([1024, 1366])("%i px wide", (width) => {
  test(
    "figures and bars are on the screen, and bars and marks stand apart",
    async () => {
      const visitor = await play(VETERAN, { width });
      for (const [name, fight] of Object.entries({ ...BOSS_FIGHTS, full: FULL_FIGHT })) {
        const scene = await openFight(visitor, fight);
        expect.soft(flawsOf(unitsOf(scene)), name).toEqual([]);
        const targets = scene.player.getPossibleUnitsForTarget(Target.Hero)!;
        const marks = targets.map((target) => target.getPosition());
        expect
          .soft(
            marks.filter(({ x }) => x < TAP_REACH || x > width - TAP_REACH),
            name,
          )
          .toEqual([]);
        for (const [one, other] of pairsOf(marks)) {
          const apart = Math.max(Math.abs(one.x - other.x), Math.abs(one.y - other.y));
          expect.soft(apart, name).toBeGreaterThan(TAP_REACH * 1.5);
        }
      }
    },
    TIMEOUT_MS,
  );

  test("a word that rises at the edge stays on the screen", async () => {
    const visitor = await play(VETERAN, { width });
    const scene = await openFight(visitor, FULL_FIGHT);
    scene.showDamage({ x: width - 20, y: 760 }, new RawString("DEVASTATING!"), "critical");
    await visitor.wait(0.5);
    expect(isOnScreen(findShown("DEVASTATING!")[0]!.box)).toBe(true);
  });
});

test("the foremother's body is offered as a target only once it can be hit", async () => {
  const visitor = await play(VETERAN);
  const scene = await openFight(visitor, BOSS_FIGHTS.foremother);
  const offered = () =>
    scene.player.getPossibleUnitsForTarget(Target.EnemyHero)!.map((target) => target.getIndex());
  expect(offered()).toEqual([0, 1]);
  scene.calculator.field.right.addRage(MaxRage);
  await visitor.until(() => offered().includes(2), "Her body is never offered");
});
