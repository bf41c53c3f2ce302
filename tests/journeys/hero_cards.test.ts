// The level-up card, the replacement of a hero, and the line-up that leads to it.
import { expect, test, vi } from "vitest";
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import { CreateAvatarWidget } from "#game/client/ui/heroes/avatar_widget";
import { PLAIN_PODIUM } from "#game/client/ui/heroes/character_node";
import { NumberFormatter } from "#game/client/ui/numbers/number_formatter";
import { Navigator } from "#game/core/navigation/navigator";
import { giveRoot } from "#game/core/navigation/root_of";
import { runningScene } from "#game/core/navigation/running_scene";
import { Scene } from "#game/core/navigation/scene";
import { serverNow } from "#game/core/profile/server_time";
import { game } from "#game/globals";
import { CharacterNodesController } from "#game/scenes/shared/character_node/character_nodes_controller";
import { platform } from "#platform/platform";
import type { PlayerState } from "#server/player/player_state";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const LEVEL_UP = "heroes/levelup";
const CARD = "HeroLevelUpModal";
const hero = (name: string) => game.PlayerEntity.getPlayerHeroById(`${name}_base`)!;
/**
 * An empty place in the team stays undefined instead of failing, and so shows up in a comparison.
 */
const names = (team: readonly ({ heroId: string } | undefined)[]) =>
  team.map((member) => member?.heroId.replace("_base", ""));

/**
 * The array given to the scene is also the one returned, so a test can read from it whom the
 * player has chosen. The spy counts how often the scene reports a replacement.
 */
async function openReplacement(visitor: Visitor, position = 0, disabledHeroesUids: string[] = []) {
  const team = game.Profile.getTeam();
  const replaced = vi.fn();
  const playerHeroData = { playerHero: team[position], position, disabledHeroesUids };
  Navigator.navigateToHeroSelection({ team, playerHeroData }, (scene) =>
    scene.replaceCharacter.connect(replaced),
  );
  await visitor.isOn("TeamReplaceScene");
  return { team, replaced };
}

/** Korvald is of level 3, and his training ends while the player looks at his team. */
async function train(visitor: Visitor) {
  // The level is read before the training starts, because both the price and the duration depend
  // on the level he trains from.
  const { instanceId: id, levelId } = hero("korvald");
  const price = { soft: game.TrainingService.getTrainCost(levelId), hard: 0 };
  // The request goes to the server without the client's screens, so the client learns of the
  // training from the reload.
  await (await visitor.me()).post("heroes/train", { id, price });
  await visitor.reload();
  await visitor.isOn("DashboardScene");
  await openReplacement(visitor);
  // The card must be absent before the time has passed; otherwise seeing it below would not prove
  // that the end of the training brought it.
  expect(visitor.shows(CARD)).toBe(false);
  await visitor.passTime(game.HeroLevelProgression.getTrainingTimeInSeconds(levelId) * 1000);
  await visitor.sees(CARD);
}

const fillExperience = (player: PlayerState) => {
  // Korvald is the first hero of the account, so this is the experience that his training needs.
  player.heroes[0]!.exp = 1_000_000;
};

async function playUntilCard(): Promise<Visitor> {
  const visitor = await play({
    act: 2,
    heroLevel: 3,
    rich: true,
    edit: fillExperience,
  });
  await train(visitor);
  return visitor;
}

test("the card confirms once, raises the hero on the screen beneath and marks his new slot", async () => {
  const visitor = await playUntilCard();
  // The number is taken out now, since the hero is looked up again after the level-up and then has
  // his new power.
  const { power } = hero("korvald");
  await visitor.sees("new_slot_block");
  await visitor.check();
  // The power that the card promises must be read while the card is open; it is compared with the
  // real one after the level-up.
  const promised = visitor.texts({ name: "power_lbl", in: CARD });
  await visitor.tap("ability_btn");
  // With the ability's description open, a tap on the place of the OK button must not reach the
  // button, so no request may leave.
  await visitor.tap(visitor.centreOf("btn_ok"));
  expect(visitor.network.sent(LEVEL_UP)).toHaveLength(0);

  // Two quick taps must still send a single request, or the level could be asked for twice.
  await visitor.doubleTap("btn_ok");
  await visitor.wait(2);
  expect(visitor.network.sent(LEVEL_UP)).toHaveLength(1);
  expect(visitor.shows(CARD)).toBe(false);
  expect(hero("korvald").levelId).toBe(4);
  expect(hero("korvald").power).toBeGreaterThan(power);
  // One space is taken out, which is enough for a number with one group separator: "1 234" becomes
  // "1234".
  expect(visitor.texts("power_lbl")[0]?.replace(" ", "")).toBe(`${hero("korvald").power}`);
  expect(promised).toEqual([NumberFormatter.numberToStringWithSpace(hero("korvald").power)]);
  expect(game.Profile.__heroNewSlot.get("korvald_base")).toBe(3);
});

test("the card leads to the equipment, which shows the new slot, and does not come again", async () => {
  const visitor = await playUntilCard();
  // The search is limited to the card, so that a button of the same name on the scene beneath is
  // not taken instead.
  await visitor.tap({ name: "btn_inventory", in: CARD });
  await visitor.isOn("InventoryScene");
  await visitor.wait(3);
  expect(visitor.shows(CARD)).toBe(false);
  expect(hero("korvald").availableSlotsNumber).toBe(3);
  // The mark that the level-up leaves for the new slot is used up by the visit to the equipment.
  expect(game.Profile.__heroNewSlot.has("korvald_base")).toBe(false);
});

// Each mishap must end in a state from which the card comes back by itself, as the shared part
// waits for the card and confirms it there.
test.each<{ mishap: string; befall(visitor: Visitor): Promise<void> }>([
  {
    mishap: "a lost answer",
    async befall(visitor) {
      // The answer is dropped after the server has handled the request, so the server may be a
      // level ahead of the client when the card is confirmed again.
      visitor.network.drop(LEVEL_UP, "after");
      await visitor.tap("btn_ok");
      await visitor.reads("dialog_server_fail");
      await visitor.tap("btn_close");
    },
  },
  {
    mishap: "a refusal",
    async befall(visitor) {
      visitor.network.refuse(LEVEL_UP);
      await visitor.tap("btn_ok");
      await visitor.reads("dialog_server_success_false");
      await visitor.tap("btn_close");
      await visitor.wait(2);
      // A refused card is not shown again at once. It returns after a pause, which the passing of
      // 30 seconds covers.
      expect(visitor.shows(CARD)).toBe(false);
      await visitor.passTime(30_000);
    },
  },
  {
    mishap: "a change of screen",
    async befall(visitor) {
      await openReplacement(visitor);
    },
  },
  {
    mishap: "a reload",
    async befall(visitor) {
      await visitor.reload();
      await visitor.isOn("DashboardScene");
      await openReplacement(visitor);
    },
  },
])("after $mishap the level can still be taken, and only once", async ({ befall }) => {
  const visitor = await playUntilCard();
  await befall(visitor);
  await visitor.sees(CARD);
  expect(hero("korvald").levelId).toBe(3);
  await visitor.tap("btn_ok");
  await visitor.wait(2);
  expect(visitor.shows(CARD)).toBe(false);
  expect(hero("korvald").levelId).toBe(4);
  // The server's own level is checked as well: if the repeated confirmation had counted twice, it
  // would be 5 here while the client might still show 4.
  expect((await (await visitor.me()).state()).heroes[0]?.level).toBe(4);
});

test("a card that goes while its answer is on the way does not come again", async () => {
  const visitor = await playUntilCard();
  // The answer is held back until `release` is called, so the scene can change between the request
  // and its answer.
  const release = visitor.network.delay(LEVEL_UP);
  await visitor.tap("btn_ok");
  await openReplacement(visitor);
  // This wait gives the new scene time to bring the card back while the request is still open; the
  // check after the release would find such a card.
  await visitor.wait(2);
  release();
  await visitor.wait(2);
  expect(visitor.shows(CARD)).toBe(false);
  expect(hero("korvald").levelId).toBe(4);
});

test("a hero at the account's cap earns nothing, and is not called to training", async () => {
  // At act 0, level 5 is already the cap, so the fight that is won must leave the experience at 0
  // and no call to training may follow.
  const visitor = await play({ act: 0, heroLevel: 5 });
  await visitor.winFight();
  await visitor.reads("hero_training_lvl_cap");
  await visitor.wait(3);
  expect(visitor.shows("hero_training_exp_full")).toBe(false);
  expect((await (await visitor.me()).state()).heroes[0]).toMatchObject({ level: 5, exp: 0 });
});

test("a tile follows its hero through a training, which tells its caller of a failure", async () => {
  const visitor = await play({ rich: true, edit: fillExperience });
  const playerHero = hero("korvald");
  const widget = runningScene()!.getRootWidget()!;
  const tile = CreateAvatarWidget(playerHero, { indicators: true, size: { height: 46 } });
  const marks = () => {
    // The tile is never put on a scene, so nothing else updates it; its marks are brought up to
    // date by hand before they are read.
    tile.update(0);
    const all = ["indicator_green", "indicator_yellow", "training_block"];
    return all.filter((name) => !tile.parts.require(name, Widget).isHidden());
  };
  // The avatar is taken as dark when its vertical scale is negative.
  const isDark = () => tile.parts.require("ico_avatar", Widget).getScaleY() < 0;
  expect(tile.getWidth()).toBe(93.5);
  expect(marks()).toEqual(["indicator_green"]);

  const failureHandler = vi.fn();
  // The refusal meets the first training and not the second, so the handler must have been called
  // exactly once after both.
  visitor.network.refuse("heroes/train");
  game.TrainingService.startTraining(playerHero, { widget, playerHero, failureHandler });
  await visitor.reads("dialog_server_success_false");
  await visitor.tap("btn_close");
  game.TrainingService.startTraining(playerHero, { widget, playerHero, failureHandler });
  await visitor.settle();
  expect(failureHandler).toHaveBeenCalledOnce();
  expect([marks(), isDark()]).toEqual([["training_block"], true]);

  // The remaining time is counted from the server's clock, which the completion time is compared
  // with, and not from the local one.
  await visitor.passTime(playerHero.trainingState!.completionTime.getTime() - serverNow());
  await visitor.wait(1.5);
  expect([marks(), isDark()]).toEqual([[], false]);
});

// Choosing the hero who already stands there changes nothing and is not reported. A hero from
// another place of the team swaps with the one replaced: Ombrin goes to 0 and Korvald to 1. A hero
// from outside pushes the old one out, as Vorrel does Tessk.
test.each([
  { position: 0, chosen: "korvald", team: ["korvald", "ombrin", "tessk"], told: 0 },
  { position: 0, chosen: "ombrin", team: ["ombrin", "korvald", "tessk"], told: 1 },
  { position: 2, chosen: "vorrel", team: ["korvald", "ombrin", "vorrel"], told: 1 },
])("$chosen is put at place $position", async ({ position, chosen, ...expected }) => {
  const visitor = await play({ act: 2, heroes: "all" });
  const { team, replaced } = await openReplacement(visitor, position, ["cindra_base"]);
  // This hero was passed as disabled, so a tap on her must not bring up the button that puts a
  // hero in the team.
  await visitor.tap("cindra_base");
  expect(visitor.shows("btn_in_team")).toBe(false);
  await visitor.wheelTo(`${chosen}_base`);
  await visitor.tap(`${chosen}_base`);
  await visitor.tap("btn_in_team");
  await visitor.isOn("DashboardScene");
  expect({ team: names(team), told: replaced.mock.calls.length }).toEqual(expected);
});

test("a line-up opens a hero's menu by figure or button, and shows who has replaced him", async () => {
  const visitor = await play({ act: 2, heroes: "all" });
  // The line-up is tried on a bare scene of its own, with nothing but a pane. The pane has to be
  // the scene's root before the controller fills it.
  const scene = new Scene();
  platform.director.pushScene(scene);
  const pane = new Widget();
  giveRoot(scene, 1, pane);
  const lineUp = new CharacterNodesController(scene, pane);
  lineUp.addCharacters(game.Profile.getTeam(), PLAIN_PODIUM);
  lineUp.setReplaceCharacterButtons(true);
  lineUp.showPower();
  // The line-up does not have its figures redrawn by anyone else here, so this connection is what
  // lets the new hero appear after the replacement.
  lineUp.replaceCharacter.connect(() => lineUp.refreshTeam());
  await visitor.rest();

  await visitor.tap("btn_figure");
  await visitor.sees("btn_replace");
  await visitor.tap("team_cancel");
  expect(visitor.shows("btn_replace")).toBe(false);
  // The menu was closed again above, so this proves the second way in: the button opens it as the
  // figure did.
  await visitor.tap("btn_edit");
  await visitor.tap("btn_replace");
  await visitor.wheelTo("vorrel_base");
  await visitor.tap("vorrel_base");
  await visitor.tap("btn_in_team");
  await visitor.sees("btn_figure");
  expect(visitor.shows("btn_replace")).toBe(false);
  expect(visitor.findAll("btn_figure")).toHaveLength(3);
  // The tag carries the hero and his place, so it shows that the figure itself now stands for the
  // new hero and not just that it was drawn anew.
  expect(visitor.find("btn_figure", Button).getTag()).toEqual({
    playerHero: hero("vorrel"),
    position: 0,
  });
});
