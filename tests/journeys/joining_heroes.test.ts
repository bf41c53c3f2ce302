// Heroes who show themselves in the middle of a fight, in fights that really run.
import { expect, test } from "vitest";
import { game } from "#game/globals";
import { openPreview } from "../play/missions";
import { play } from "../play/play";

// `after` is the number of units on our side once the hero has joined. `fights` is the number of
// wins the point takes, and also the stars expected, since each win brings one.
test.each([
  { hero: "ombrin_base", at: "arc01_step006_point001", heroLevel: 1, after: 2, fights: 2 },
  { hero: "cindra_base", at: "arc03_step001_point006", heroLevel: 15, after: 4, fights: 3 },
])("$hero meets the team in the fight, and costs it no star", async (row) => {
  const { hero, at, heroLevel } = row;
  const visitor = await play({ at, heroLevel });
  await openPreview(visitor, at);
  await visitor.tap("btn_fight");
  const scene = await visitor.enterFight();
  const onOurSide = () => scene.calculator.fightAI.unitsLeft.length;
  expect(onOurSide()).toBe(1);
  // Gives the story up to 120 turns to begin; a turn either closes an announcement or lets one
  // second pass.
  for (let seconds = 0; seconds < 120 && !visitor.shows("skip_dialog_button"); seconds++) {
    // Enemies are announced.
    await (visitor.shows("btn_next") ? visitor.tap("btn_next") : visitor.wait(1));
  }
  await visitor.skipStory();
  await visitor.wait(2);
  expect(onOurSide()).toBe(row.after);

  await visitor.winFight();
  // Starts at 1 because the first fight is already won.
  for (let won = 1; won < row.fights; won++) {
    await visitor.tap("btn_fight");
    await visitor.winFight();
  }
  await visitor.isOn("FightResultScene");
  // The first five characters name the arc, "arc01" for the first row.
  const passed = game.CampaignProgressService.campaignState.getPassedPointState(at.slice(0, 5), at);
  expect(passed?.earnedStarsAmount).toBe(row.fights);
  await visitor.tapAll("btn_next", "btn_chest", "btn_ok");
  await visitor.isOn("HeroUnlockScene");
  // Exactly one: joining the fight and being unlocked afterwards must not add the hero twice.
  expect(game.PlayerEntity.getPlayerHeroes().filter(({ heroId }) => heroId === hero)).toHaveLength(
    1,
  );
});
