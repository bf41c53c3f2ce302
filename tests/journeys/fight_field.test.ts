// What stands on the field can be seen whole and told apart, on the narrowest screen and on the widest.
import { describe, expect, test } from "vitest";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { Utils } from "#game/client/fight/utils";
import { RawString } from "#game/core/l10n/raw_string";
import { ForemotherUnitObject } from "#game/player/objects/special/foremother_unit_object";
import { TentacleUnitObject } from "#game/player/objects/special/tentacle_unit_object";
import type { UnitObject } from "#game/player/objects/unit_object";
import { CharacterStatePanel } from "#game/player/objects/visuals/character_state_panel";
import { MaxRage, PartyRight } from "#game_core/fight/fight_constants";
import { Target } from "#game_core/model/enums";
import type { Point, Rect } from "#platform/geometry";
import { boxAround } from "#platform/skeleton/reach";
import { BOSS_FIGHTS, FULL_FIGHT, openFight, unitsOf, VETERAN } from "../play/fights";
import { play } from "../play/play";
import { intersection, mapBox, screenBox } from "../play/sight/on_show";
import { findShown } from "../play/sight/target";

/**
 * The longest test here opens every boss fight and the full one in turn, once for each width.
 */
const TIMEOUT_MS = 120_000;
/** px around a mark in which a tap chooses it. */
const TAP_REACH = 50;
/** Of the box around the smaller figure; weapons and capes make the boxes larger than the bodies. */
const MOST_SHARED = 0.2;

const BODY = "ch_attach_body";
/** px from the mech's middle to that of whoever stands free of its legs. */
const MECH_REACH = 210;

/**
 * Boxes that merely touch share a width or height of 0 and do not meet.
 */
const meet = (one: Rect, other: Rect) => {
  const { width, height } = intersection(one, other);
  return width > 0 && height > 0;
};

const isOnScreen = ({ x, y, width, height }: Rect) =>
  x >= 0 && y >= 0 && x + width <= screenBox().width && y + height <= screenBox().height;

/**
 * Each pair comes once and nothing is paired with itself: a, b and c give ab, ac and bc.
 */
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
          // Two opposite corners of each part are enough to find the box around them all. Parts
          // from (0, 0) to (10, 5) and from (8, 3) to (14, 9) give one from (0, 0) to (14, 9).
          const { x, y, width, height } = part.getBoundingBoxToWorld();
          return [
            { x, y },
            { x: x + width, y: y + height },
          ];
        }),
      ),
    );
}

const coverOf = (unit: UnitObject) => {
  const node = unit.getUnitNode()!;
  // The skeleton gives its cover in its own coordinates. The node's transform brings it to those
  // of the world, where it can be compared with the screen and with other figures.
  return mapBox(node.getNodeToWorldTransform(), node.getSkeleton().getCover());
};

/**
 * Each side is held at 0 or more before multiplying, because two negative sides, -10 by -5, would
 * otherwise make an area of 50.
 */
const areaOf = ({ width, height }: Rect) => Math.max(0, width) * Math.max(0, height);

/**
 * Measured against the smaller box, so a small figure wholly behind a large one gives 1. Boxes of
 * 400 and 1000 that share 100 give 0.25, which is above the limit.
 */
const sharedBy = (one: Rect, other: Rect) =>
  areaOf(intersection(one, other)) / Math.min(areaOf(one), areaOf(other));

/**
 * Zero for a point inside the box. For a box from (100, 100) to (150, 120), the point (180, 110)
 * is 30 to the right and level with it, so the distance is 30.
 */
const distanceTo = (box: Rect, { x, y }: Point) =>
  Math.hypot(
    Math.max(box.x - x, 0, x - box.x - box.width),
    Math.max(box.y - y, 0, y - box.y - box.height),
  );

/**
 * Returns one sentence for each flaw, so a failed comparison with the empty list says what is
 * wrong and with whom. The units need their nodes already, since names and boxes are read from
 * them.
 */
function flawsOf(units: UnitObject[], marks: Point[]): string[] {
  const nameOf = (unit: UnitObject) => unit.getUnitNode()!.getSkeleton().name;
  const bars = units.flatMap((unit) => barsOf(unit).map((box) => ({ name: nameOf(unit), box })));
  // Figures are drawn smaller in a crowd, and faces and tap reach shrink with them: at 0.8 a face
  // is 40 by 32 and the reach is 40.
  const size = Utils.getCrowdFactor();
  // Tentacles may be cut or overlap others, but their bars and faces are still checked, since
  // those are taken from `units`.
  const standing = units.filter((unit) => !(unit instanceof TentacleUnitObject));
  const cut = standing.filter((unit) => !isOnScreen(coverOf(unit)));
  const faces = units.map((unit) => {
    const { x, y } = unit.getBonePosition("ch_attach_head");
    return {
      name: nameOf(unit),
      box: { x: x - 25 * size, y: y - 20 * size, width: 50 * size, height: 40 * size },
    };
  });
  // Bars are compared with every face, including that of the unit they belong to.
  return [
    ...cut.map((unit) => `${nameOf(unit)} is cut`),
    // Her feelers, which lie on the ground, fill most of her box.
    ...pairsOf(standing.filter((unit) => !(unit instanceof ForemotherUnitObject)))
      .filter(([one, other]) => sharedBy(coverOf(one), coverOf(other)) > MOST_SHARED)
      .map(([one, other]) => `${nameOf(one)} and ${nameOf(other)} cover each other`),
    ...bars
      .filter(({ box }) => marks.some((mark) => distanceTo(box, mark) < TAP_REACH * size))
      .map(({ name }) => `the bar of ${name} lies under a mark`),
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
    "figures and bars are on the screen, and stand apart from each other and from the marks",
    async () => {
      const visitor = await play(VETERAN, { width });
      for (const [name, fight] of Object.entries({ ...BOSS_FIGHTS, full: FULL_FIGHT })) {
        const scene = await openFight(visitor, fight);
        const targets = scene.player.getPossibleUnitsForTarget(Target.Hero)!;
        const marks = targets.map((target) => target.getPosition());
        // Soft checks let the loop go on to the remaining fights, and `name` tells which of them
        // failed.
        expect.soft(flawsOf(unitsOf(scene), marks), name).toEqual([]);
        expect
          .soft(
            marks.filter(({ x }) => x < TAP_REACH || x > width - TAP_REACH),
            name,
          )
          .toEqual([]);
        for (const [one, other] of pairsOf(marks)) {
          // The larger of the two distances counts, and must exceed 75. Marks 80 apart in a row
          // pass, while marks 70 apart both across and down do not.
          const apart = Math.max(Math.abs(one.x - other.x), Math.abs(one.y - other.y));
          expect.soft(apart, name).toBeGreaterThan(TAP_REACH * 1.5);
        }
      }
    },
    TIMEOUT_MS,
  );

  test("soldiers stand clear of the mech whose fallen guns they replace", async () => {
    const visitor = await play(VETERAN, { width });
    const uid = "arc03_step010_point003_fight03";
    // The `uid` stands after the spread, so it replaces the one that the boss fight brings.
    const scene = await openFight(visitor, { ...BOSS_FIGHTS.grausel, uid });
    const { calculator, player } = scene;
    // The guns hold the first two places on the right. Their deaths are called directly, without
    // playing the fight until they fall.
    for (const gun of calculator.field.right.units.slice(0, 2)) {
      gun?.handleDeath(calculator, undefined, {});
    }
    const unitIn = (slot: number) => player.getSlot(PartyRight, slot).character;
    // Having a model is not enough: a soldier who is still busy may not have reached his place,
    // and his position would be measured too early.
    const isThere = (unit: UnitObject | undefined) => unit?.hasModel() && !unit.isBusy();
    await visitor.until(() => isThere(unitIn(0)) && isThere(unitIn(1)), "The soldiers do not come");
    const [first, second, mech] = [0, 1, 2].map((slot) => unitIn(slot)!.getBonePosition(BODY).x);
    // The soldier nearest to the mech decides, so the larger x of the two is taken. The required
    // distance shrinks with the figures, to 168 at a factor of 0.8.
    expect(mech! - Math.max(first!, second!)).toBeGreaterThan(MECH_REACH * Utils.getCrowdFactor());
  });

  test("a word that rises at the edge stays on the screen", async () => {
    const visitor = await play(VETERAN, { width });
    const scene = await openFight(visitor, FULL_FIGHT);
    // Only 20 px from the right edge, so a word this long would run off the screen if it were
    // simply centred there.
    scene.showDamage({ x: width - 20, y: 760 }, new RawString("DEVASTATING!"), "critical");
    await visitor.wait(0.5);
    expect(isOnScreen(findShown("DEVASTATING!")[0]!.box)).toBe(true);
  });
});

test("a long name of a new enemy stands beside his picture, not under it", async () => {
  const visitor = await play(VETERAN, { width: 1024, language: "ru" });
  const fight = { uid: "arc04_step200_point003_fight02", heroes: ["korvald_base"] };
  const scene = await openFight(visitor, fight);
  scene.announceMob(unitsOf(scene).find(({ partyId }) => partyId === PartyRight)!);
  await visitor.reads("Кристальный паук с винтовкой");
  const name = visitor.find("character_name", Label);
  const room = visitor.find("info_block", Widget).getWidth();
  expect(name.getWidth()).toBeLessThanOrEqual(room);
  // The width alone could be one that the layout forced on the label. Its minimum has to fit into
  // the block as well.
  expect(name.getMinimumSize()!.width).toBeLessThanOrEqual(room);
});

test("the foremother's body is offered as a target only once it can be hit", async () => {
  const visitor = await play(VETERAN);
  const scene = await openFight(visitor, BOSS_FIGHTS.foremother);
  const offered = () =>
    scene.player.getPossibleUnitsForTarget(Target.EnemyHero)!.map((target) => target.getIndex());
  // At first only the units at 0 and 1 can be chosen. The full rage given below leads to her body,
  // at 2, being offered, though not at once, hence the wait.
  expect(offered()).toEqual([0, 1]);
  scene.calculator.field.right.addRage(MaxRage);
  await visitor.until(() => offered().includes(2), "Her body is never offered");
});
