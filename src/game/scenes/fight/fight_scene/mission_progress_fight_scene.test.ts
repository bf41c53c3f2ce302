/*
 * Runs the scene with three mobs on the left and moves the clock by hand, comparing rounded x
 * positions. The units must first wait 200 px outside the left edge, then stand in their slots, no
 * longer busy and each in its layer. At last one jumps away and has to end up in the right half.
 */
import { expect, test } from "vitest";
import { FightInfo } from "#game_core/campaign/fight_info";
import { TeamMember } from "../../../client/fight/team_member";
import { Navigator } from "../../../core/navigation/navigator";
import { MOB } from "../../../player/testing/test_pitch";
import { startFightData } from "../testing/start_test_fight";
import { FightSceneConstructionInfo } from "./fight_scene_construction_info";
import { MissionProgressFightScene } from "./mission_progress_fight_scene";

test("the team comes from beyond the edge and stands in its places after half a second", () => {
  const { platform } = startFightData();
  const info = new FightSceneConstructionInfo();
  info.__fightInfo = new FightInfo();
  info.__playerTeamMembers = [1, 2, 3].map(() => new TeamMember(MOB, 5, 0, true, ""));
  const scene = new MissionProgressFightScene(info);
  Navigator.__runScene(scene);
  // Far shorter than the delay of 0.3 seconds, so nobody has set off yet.
  platform.step(0.02);
  const places = () => scene.__units.map((unit) => Math.round(unit.getPosition().x));
  expect(places()).toEqual([-200, -200, -200]);
  // Brings the clock to 0.82 seconds, past both the delay and the walk.
  for (let i = 0; i < 8; i++) platform.step(0.1);
  const slots = [0.11, 0.28, 0.39].map((x) => Math.round(x * scene.width));
  expect(places()).toEqual(slots);
  expect(scene.__units.map((unit) => [unit.isBusy(), unit.__layer])).toEqual([
    [false, 1],
    [false, 2],
    [false, 0],
  ]);
  scene.__units[0]!.jumpAway(scene.player);
  for (let i = 0; i < 8; i++) platform.step(0.1);
  expect(places()[0]).toBeGreaterThan(scene.width / 2);
});
