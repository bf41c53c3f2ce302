// What happens before the first blow: the teams, the warm-up.
import { expect, test } from "vitest";
import { Value } from "#game_core/fight/value";
import { ValueArray } from "#game_core/fight/value_array";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { CharacterLevel } from "#game_core/model/units/character_level";
import type { VisualMap } from "#game_core/model/units/visual_map";
import { VisualsConfiguration } from "#game_core/model/units/visuals_configuration";
import { platform } from "#platform/platform";
import { TeamMember } from "../../../client/fight/team_member";
import { game } from "../../../globals";
import { HERO, MOB } from "../../../player/testing/test_pitch";
import { startFightData, startTestFight } from "../testing/start_test_fight";
import { FightSceneConstructionInfo } from "./fight_scene_construction_info";
import { FightWarmUp } from "./fight_warm_up";

/**
 * Without stats of his own, a member's attributes have to come from his level.
 */
const member = (id: string, level = 5, stats: CharacterLevel | null = null) =>
  new TeamMember(id, level, 0, id === MOB || id === "nobody", "", stats);

test("an owned hero fights as he is, a lent one as the mission says, and who is unknown stays away", () => {
  const { errors } = startFightData();
  // Level and power differ from what the mission's record says, level 3 for everyone, so the
  // result shows which source was used.
  const owned = new PlayerHero(HERO, 12);
  owned.setPower(700);
  game.PlayerEntity.playerHeroes.push(owned);
  const info = new FightSceneConstructionInfo();
  // One hero whom the player owns, one who is lent, and two ids that no database knows.
  info.__playerTeamMembers = [HERO, "nobody", "zerethan_base", "no_hero"].map((id) =>
    member(id, 3),
  );
  const team = info.getLeftTeam();
  expect(team.characters.map(({ id, levelId, power }) => [id, levelId, power])).toEqual([
    [HERO, 12, 700],
    ["zerethan_base", 3, 0],
  ]);
  // The two unknown ones are reported, not thrown: the rest of the team still comes out, in its
  // order.
  expect(errors).toHaveLength(2);
  // Each call builds a new team. Whoever needs the same units in several places has to keep the
  // one he got, as the scene does when it starts.
  expect(info.getLeftTeam()).not.toBe(team);
});

test("another player's hero has the stats that the server sent, or those of his level", () => {
  startFightData();
  const info = new FightSceneConstructionInfo();
  const stats = new CharacterLevel(5, new Map([["health", 777]]));
  // The same hero at the same level twice; only the stats that were sent tell them apart.
  info.__enemiesTeamMembers = [member(HERO, 5, stats), member(HERO, 5)];
  const [sent, computed] = info
    .getRightTeam()
    .characters.map((unit) => unit.getAttribute("health")?.eval());
  expect(sent).toBe(777);
  // Above 777, so the sent value cannot have leaked into the second unit.
  expect(computed).toBeGreaterThan(777);
});

test("consumables keep their places", () => {
  startFightData();
  const info = new FightSceneConstructionInfo();
  info.__playerConsumables = [{ id: "a", number: 2 }, undefined, { id: null, number: 4 }];
  const slots = info.getLeftTeam().getConsumableSlots();
  // The gap in the middle becomes an empty slot instead of moving the third one up, and a number
  // without an id counts as nothing: 4 turns into 0.
  expect(slots.map(({ id, number }) => [id, number])).toEqual([
    ["a", 2],
    [null, 0],
    [null, 0],
  ]);
});

const frames = (...ids: string[]) => {
  const list = new ValueArray();
  for (const id of ids) list.push(new Value(id));
  return list;
};

// In the second case the frames keep their order and their repeats, so stun is listed twice, and
// the two other keys together add only one picture. In the last case nothing is fetched:
// resource_id is a number, and the other name lacks the .png.
test.each<{ what: string; map: VisualMap; urls: string[] }>([
  {
    what: "one picture",
    map: new Map([["resource_id", "fight:ui/pause"]]),
    urls: ["ui/pause.png"],
  },
  {
    what: "frames, and keys that speak of a picture",
    map: new Map<string, string | ValueArray>([
      ["resource_id", frames("fight:icons/stun", "fight:icons/level", "fight:icons/stun")],
      ["sound_res_id", "fight:icons/bleed"],
      ["crash_resource_id", "fight:icons/bleed.png"],
    ]),
    urls: ["icons/stun.png", "icons/level.png", "icons/stun.png", "icons/bleed.png"],
  },
  {
    what: "a picture that no bundle holds",
    map: new Map([["resource_id", "fight:gone"]]),
    urls: [],
  },
  {
    what: "a record that is something else",
    map: new Map<string, string | number>([
      ["resource_id", 4],
      ["crash_resource_id", "fight:icons/bleed"],
    ]),
    urls: [],
  },
])("the warm-up fetches $what", ({ map, urls }) => {
  startFightData();
  const warmUp = new FightWarmUp();
  // Called directly, without starting a load: the test looks only at the list of names collected.
  warmUp.__cacheResourcesFromMap(map);
  expect(warmUp.__cachedImagesFilenames).toEqual(urls.map((name) => `res/fight/${name}`));
});

// Both cases must end with the fight running; they differ in how the picture fails and in how long
// that may take.
test.each([
  { picture: "is lost", breakLine: () => {}, waitS: 0.2 },
  {
    picture: "waits for the line",
    breakLine: () => {
      // Never answers, neither with a picture nor with a failure, so only a time limit can release
      // the fight.
      platform.textures.loadImage = () => {};
    },
    waitS: 11,
  },
])("the fight waits for its pictures, but not for one that $picture", ({ breakLine, waitS }) => {
  // The setup has to be done before the scene starts, since starting it begins the warm-up.
  const { calculator, run } = startTestFight(() => {
    breakLine();
    // A texture that is still held would need no loading, and the fight would have nothing to wait
    // for.
    platform.textures.removeTextureForKey("res/fight/icons/stun.png");
    const visuals = new VisualsConfiguration();
    visuals.attack.target = new Map([["resource_id", "fight:icons/stun"]]);
    game.MobDatabase.getMob(MOB)!.visuals = visuals;
  });
  // The scene leaves the simulation alone until the warm-up reports that it is complete.
  expect(calculator.steps).toBe(0);
  // 0.2 s makes 10 frames and 11 s makes 550, so the limit for a silent picture has to lie below
  // 11 s.
  run(0.02, waitS / 0.02);
  expect(calculator.steps).toBeGreaterThan(0);
});
