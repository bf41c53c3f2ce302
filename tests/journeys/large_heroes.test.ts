// Every hero and every enemy with the real models and texts: none may leave the room that he is given.
import { expect, test, vi } from "vitest";
import { Image } from "#engine/ui/image";
import { Widget } from "#engine/ui/widget";
import { CharacterNode, PLAIN_PODIUM } from "#game/client/ui/heroes/character_node";
import { HeroFigure } from "#game/client/ui/heroes/hero_figure";
import { TextureGreyscaleEffect } from "#game/client/ui/render_targets/texture_greyscale_effect";
import { Navigator } from "#game/core/navigation/navigator";
import { runningScene } from "#game/core/navigation/running_scene";
import { game } from "#game/globals";
import { CharacterDescriptionModal } from "#game/modals/heroes/character_description_modal";
import { HeroesLevelUpModal } from "#game/modals/heroes/heroes_level_up_modal";
import { HEROES } from "#game_core/balance/heroes";
import { RenderTexture } from "#platform/drawing/render_texture";
import { SkeletonNode } from "#platform/skeleton/skeleton_node";
import { play } from "../play/play";

const NARROW = { width: 1024, language: "ru" } as const;

test("all heroes stand whole in a low, a narrow and a square box, and fill it", async () => {
  await play({ heroes: "all" });
  const heroes = game.PlayerEntity.getPlayerHeroes();
  // The count guards the loop below: if play gave fewer heroes than the balance table lists, the
  // missing ones would go unmeasured and the test would still pass.
  expect(heroes).toHaveLength(Object.keys(HEROES).length);
  for (const hero of heroes) {
    const node = new CharacterNode(hero, 1, PLAIN_PODIUM);
    const model = node.getChildren().find((child) => child instanceof SkeletonNode)!;
    for (const [width, height] of [
      [600, 250],
      [220, 500],
      [400, 400],
    ] as const) {
      // The box starts at (100, 50) and not at the origin, so a fit that ignored the box's corner
      // would show up in the distances below.
      node.fitInto({ x: 100, y: 50, width, height });
      const reach = node.getReach();
      const [left, bottom] = [reach.x - 100, reach.y - 50];
      // The free space on the left, at the bottom, on the right and at the top. A reach 250 wide
      // that starts 175 into a box of 600 leaves 600 - 175 - 250 = 175 on the right.
      const room = [left, bottom, width - left - reach.width, height - bottom - reach.height];
      // A smallest distance of zero says two things at once: no side sticks out, which would be
      // negative, and at least one side touches the box.
      expect(Math.min(...room), hero.heroId).toBeCloseTo(0);
      expect(Math.max(reach.width / width, reach.height / height), hero.heroId).toBeGreaterThan(
        0.7,
      );
      // The bones are a witness that owes nothing to the measuring.
      for (const name of ["ch_attach_head", "ch_attach_shadow"]) {
        const { worldX, worldY } = model.findBone(name)!;
        // The bone's place is scaled and moved with the node, then turned into a share of the
        // reach: 0 is its left edge, 1 its right edge.
        const x = (node.x + worldX * node.scaleX - reach.x) / reach.width;
        const y = (node.y + worldY * node.scaleY - reach.y) / reach.height;
        // Head and shadow must lie more than 4% of the reach inside all four edges. A reach
        // measured too small or in the wrong place would push one of them out.
        expect(Math.min(x, y, 1 - x, 1 - y), `${name} of ${hero.heroId}`).toBeGreaterThan(0.04);
      }
    }
  }
});

test("a hero's height times his scale is his height on the screen", async () => {
  await play({});
  const node = new CharacterNode(game.Profile.getTeam()[0]!, 500, PLAIN_PODIUM);
  node.setCharacterScale(0.5);
  expect(node.getCharacterHeight() * node.getCharacterScale()).toBeCloseTo(250);
});

test("a figure gives back every picture: for the next hero, and when it leaves the screen", async () => {
  const visitor = await play({ heroes: "all" });
  const [first, second] = game.PlayerEntity.getPlayerHeroes();
  const box = new Widget(runningScene()?.getRootWidget());
  // The spies still call the real methods and note the picture of each call. They must be in place
  // before the figure is made, or its first retain would be missed.
  const retain = vi.spyOn(RenderTexture.prototype, "retain");
  const release = vi.spyOn(RenderTexture.prototype, "release");
  // Counts the pictures that were retained and have no release so far, after a short wait that
  // lets the figure do its work.
  const held = async () => {
    await visitor.wait(0.1);
    return retain.mock.contexts.filter((picture) => !release.mock.contexts.includes(picture))
      .length;
  };
  const figure = new HeroFigure(box);
  figure.show(first!, { effect: new TextureGreyscaleEffect() });
  // The hero with the effect takes two pictures and the one without takes one, so the next count
  // also proves that both of the first hero's are given back.
  expect(await held()).toBe(2);
  figure.show(second!);
  expect(await held()).toBe(1);
  box.removeFromParent();
  expect(await held()).toBe(0);
  vi.restoreAllMocks();
});

test("the texts of every hero fit his welcome and his level-up card", async () => {
  const visitor = await play({ heroes: "all", heroLevel: 19 }, NARROW);
  for (const hero of game.PlayerEntity.getPlayerHeroes()) {
    Navigator.showUnlockedHeroNotification(hero);
    await visitor.check();
    const card = new HeroesLevelUpModal(hero.heroId);
    card.onExit = () => {};
    Navigator.showModal(card);
    await visitor.check();
    await visitor.tap("ability_btn");
    await visitor.check();
  }
}, 120_000);

test("the card of every enemy has his portrait and holds his texts", async () => {
  const visitor = await play({}, NARROW);
  for (const mob of game.MobDatabase.map.values()) {
    // A record without a name only holds figures for a boss's script.
    if (!mob.nameKey) continue;
    // The enemy is shown at the highest level he has: with the level keys 1, 2 and 3 the card
    // opens at 3.
    Navigator.showModal(new CharacterDescriptionModal(mob, Math.max(...mob.levels.keys())));
    expect(await visitor.flaws(), mob.id).toEqual([]);
    expect(visitor.find("portrait", Image).getBitmapSize().width, mob.id).toBeGreaterThanOrEqual(
      186,
    );
    // Closed before the next enemy's card opens, so that the search for the portrait meets one
    // card at a time.
    await visitor.tap("btn_close");
  }
}, 120_000);
