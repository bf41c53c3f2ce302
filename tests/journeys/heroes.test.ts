// The heroes screen against the real server: training, orbs, the level cap and heroes still to come.
import { expect, test } from "vitest";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { Widget } from "#engine/ui/widget";
import { NumberFormatter } from "#game/client/ui/numbers/number_formatter";
import { InfoPopup } from "#game/client/ui/popups/info_popup";
import { Navigator } from "#game/core/navigation/navigator";
import { runningScene } from "#game/core/navigation/running_scene";
import { game } from "#game/globals";
import { HeroLockedModal } from "#game/modals/heroes/hero_locked_modal";
import type { HeroesCollectionScene } from "#game/scenes/team/heroes_collection/heroes_collection_scene";
import type { PlayerState } from "#server/player/player_state";
import type { Account } from "../play/account";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const LEVEL = 5;
const ORB = "xpSphere_200";
/**
 * The order matters: `offers` filters this list, so its results come in this order whatever the
 * layout, and can be compared as whole arrays.
 */
const OFFERS = ["btn_train", "btn_complete", "exp_sphere_block", "lvl_cap_block"];

async function open(visitor: Visitor, activeHeroId?: string): Promise<void> {
  Navigator.showHeroesCollection(activeHeroId === undefined ? undefined : { activeHeroId });
  await visitor.isOn("HeroesCollectionScene");
  // Waiting for the scene to come to rest keeps the first taps from landing while things still
  // move.
  await visitor.rest();
}

/** The first two heroes are ready for training. */
async function visit(edit?: (player: PlayerState) => void, account: Account = {}) {
  const visitor = await play({
    act: 2,
    level: 12,
    heroLevel: LEVEL,
    rich: true,
    ...account,
    // The experience is filled first and the test's own edit runs after it, so a test can take it
    // away again, for example by setting `exp` to 0. An `edit` inside `account` would be
    // overridden, hence the separate parameter.
    edit(player) {
      for (const hero of player.heroes.slice(0, 2)) hero.exp = 1_000_000;
      edit?.(player);
    },
  });
  await open(visitor);
  return visitor;
}

/**
 * The cast is not checked, so this may be used only while the heroes screen is the running scene.
 */
const scene = () => runningScene() as HeroesCollectionScene;
/**
 * This reads the client's profile, whereas `saved` asks the server. Tests that use both show that
 * the two agree.
 */
const hero = (index: number) => game.Profile.getHeroes().getByIndex(index)!;
const offers = (visitor: Visitor) => OFFERS.filter((name) => visitor.shows(name));
const saved = async (visitor: Visitor) => (await visitor.me()).state();
const textOf = (visitor: Visitor, name: string, inside = "pane") =>
  visitor.find({ name, in: inside }, Label).getText();
/**
 * The level's label is found through the label of the highest level beside it, as its name alone
 * does not say which level is meant.
 */
const shownLevel = (visitor: Visitor) =>
  visitor.find("max_lvl_lbl", Label).getParent()?.requireChild("level_lbl", Label).getText();
const skipPrice = (visitor: Visitor) => Number(textOf(visitor, "text2", "btn_complete"));
const trainingMs = () => game.HeroLevelProgression.getTrainingTimeInSeconds(LEVEL) * 1000;

test.each([false, true])(
  "a training ends with a new level (reload before OK: %s)",
  async (reloads) => {
    const visitor = await visit();
    const { power } = hero(0);
    const gold = (await saved(visitor)).soft;
    expect(offers(visitor)).toEqual(["btn_train"]);
    await visitor.tap("btn_train");
    expect(offers(visitor)).toEqual(["btn_complete"]);
    await visitor.passTime(trainingMs() / 2);
    expect(visitor.find("train_progress", ProgressBar).getValue()).toBeCloseTo(0.5, 1);
    await visitor.passTime(trainingMs() / 2);
    await visitor.sees("btn_ok");
    // A new level that has not been confirmed must survive a reload: the card is expected to come
    // again and to be confirmed as usual.
    if (reloads) {
      await visitor.reload();
      await open(visitor);
    }
    await visitor.tap("btn_ok");

    expect(shownLevel(visitor)).toBe(String(LEVEL + 1));
    expect(hero(0).power).toBeGreaterThan(power);
    expect(textOf(visitor, "power_lbl")).toBe(
      NumberFormatter.numberToStringWithSpace(hero(0).power),
    );
    // The training has used up the experience, so orbs are offered next in place of another
    // training.
    expect(offers(visitor)).toEqual(["exp_sphere_block"]);
    const state = await saved(visitor);
    expect(state.heroes[0]?.level).toBe(LEVEL + 1);
    // One training cost in all has gone, so neither the confirmation nor the reload was charged
    // for.
    expect(state.soft).toBe(gold - game.TrainingService.getTrainCost(LEVEL));
  },
);

test("a training is finished early at the price shown, and is not offered again meanwhile", async () => {
  const visitor = await visit();
  const crystals = (await saved(visitor)).hard;
  await visitor.tap("btn_train");
  const fullPrice = skipPrice(visitor);
  await visitor.passTime(trainingMs() / 2);
  // The price falls as the training runs, so it is read again right before the tap; this later
  // price, not the full one, must be what the server takes.
  const price = skipPrice(visitor);
  expect(price).toBeLessThan(fullPrice);
  await visitor.tap("btn_complete");
  // The expectation stands inside the condition, so it is tested at every check while the answer
  // is awaited, and a brief return of the training button fails the test.
  await visitor.until(() => {
    expect(offers(visitor)).not.toContain("btn_train");
    return visitor.shows("btn_ok");
  });
  await visitor.tap("btn_ok");
  const state = await saved(visitor);
  expect([state.hard, state.heroes[0]?.level]).toEqual([crystals - price, LEVEL + 1]);
});

test("missing gold is made up with crystals", async () => {
  // Ten gold do not cover the training. Nothing may be sent until the purchase is confirmed; then
  // all the gold is spent and crystals pay for the rest.
  const visitor = await visit((player) => Object.assign(player, { soft: 10, hard: 500 }));
  await visitor.tap("btn_train");
  expect(visitor.network.sent("heroes/train")).toEqual([]);
  await visitor.tap("btn_buy_with_cost");
  expect(offers(visitor)).toEqual(["btn_complete"]);
  const { soft, hard } = await saved(visitor);
  expect([soft, hard < 500]).toEqual([0, true]);
});

test.each(["refused", "lost"])(
  "a %s training ends up under way, and is paid once",
  async (mishap) => {
    const visitor = await visit();
    const gold = (await saved(visitor)).soft;
    // A refused request starts nothing, so the player has to tap again below. A lost answer comes
    // after the server has begun the training, so there a second tap would be one too many.
    if (mishap === "refused") visitor.network.refuse("heroes/train");
    else visitor.network.drop("heroes/train", "after");
    await visitor.tap("btn_train");
    await visitor.sees(mishap === "refused" ? "dialog_server_success_false" : "dialog_server_fail");
    await visitor.tap({ where: (widget) => widget instanceof Button });
    if (mishap === "refused") await visitor.tap("btn_train");
    await visitor.wait(1);
    expect(offers(visitor)).toEqual(["btn_complete"]);
    // Exactly one cost is missing in both cases, which shows that the repeated attempt or the
    // recovery did not pay again.
    expect((await saved(visitor)).soft).toBe(gold - game.TrainingService.getTrainCost(LEVEL));
  },
);

test("a training that was finished early brings its card although the answer is lost", async () => {
  const visitor = await visit();
  await visitor.tap("btn_train");
  visitor.network.drop("heroes/skipTraining", "after");
  await visitor.tap("btn_complete");
  // The first tap closes the message about the lost answer, the second confirms the card that
  // comes in spite of it.
  await visitor.tapAll("OK", "btn_ok");
  expect(hero(0).levelId).toBe(LEVEL + 1);
});

test("two heroes who end together get a card each", async () => {
  const visitor = await visit();
  // The second avatar has to be chosen in between, because the training button acts on the active
  // hero.
  for (const target of ["btn_train", "avatar1", "btn_train"]) await visitor.tap(target);
  await visitor.passTime(trainingMs());
  await visitor.tap("btn_ok");
  await visitor.tap("btn_ok");
  const levels = (await saved(visitor)).heroes.map(({ level }) => level);
  // The third hero was not trained and serves as the control: his level must stay as it was.
  expect(levels.slice(0, 3)).toEqual([LEVEL + 1, LEVEL + 1, LEVEL]);
  expect(shownLevel(visitor)).toBe(String(LEVEL + 1));
  expect(visitor.shows("bg_locked")).toBe(false);
});

test("the second card comes although the first one leads to the equipment", async () => {
  const visitor = await visit();
  for (const target of ["btn_train", "avatar1", "btn_train"]) await visitor.tap(target);
  await visitor.passTime(trainingMs());
  await visitor.tap({ name: "btn_inventory", in: "HeroLevelUpModal" });
  await visitor.isOn("InventoryScene");
  // This card belongs to the second hero and opens over the equipment, so the cards are not tied
  // to the heroes screen.
  await visitor.tap({ name: "btn_ok", in: "HeroLevelUpModal" });
  expect([hero(0).levelId, hero(1).levelId]).toEqual([LEVEL + 1, LEVEL + 1]);
});

test("orbs are chosen up to the next level and no further, and the bar climbs", async () => {
  const visitor = await visit((player) => {
    player.consumables[ORB] = 3;
  });
  const needed = game.HeroLevelProgression.getExperience(LEVEL + 1);
  // The experience needed is known only once the game runs, so the account is changed on the
  // server afterwards, and the reload brings it to the client.
  await (await visitor.me()).edit((player) => {
    player.heroes[0]!.exp = needed - 300;
  });
  await visitor.reload();
  await open(visitor);
  await visitor.tap("exp_sphere_block");
  const choice = () => ["number_label", "sum"].map((name) => visitor.find(name, Label).getText());
  // One orb is the least that can be chosen, so there is no minus button yet.
  expect([...choice(), visitor.shows("btn_minus")]).toEqual(["1", "+200", false]);
  await visitor.tap("btn_plus");
  await visitor.tap("btn_plus");
  // Two orbs are worth 400, but 300 are missing to the next level, so the sum stops at 300.
  expect(choice()).toEqual(["2", "+300"]);
  const warning = visitor.find("warning", Label);
  // After two seconds the warning is invisible, so the alpha measured after the next tap can come
  // from that tap alone.
  await visitor.wait(2);
  expect(warning.getAlpha()).toBe(0);
  await visitor.tap("btn_plus");
  expect(warning.getAlpha()).toBeGreaterThan(128);

  // The label reads like "1 200 / 1 500". All white space goes first, since it also separates the
  // groups of digits, and the slash then parts the two numbers.
  const [has, needs] = visitor.find("exp_lbl", Label).getText().replaceAll(/\s/g, "").split("/");
  expect(Number(needs) - Number(has)).toBe(300);
  await visitor.tap("btn_apply");
  const bar = visitor.find("exp_progress_bar", ProgressBar);
  // The bar is read twice: still short of full right after the tap, and full a second later, so it
  // climbs instead of jumping.
  expect(bar.getValue()).toBeLessThan(1);
  await visitor.wait(1);
  expect([bar.getValue(), offers(visitor)]).toEqual([1, ["btn_train"]]);
  // Of three orbs two were spent, so the third tap on plus added none.
  expect((await saved(visitor)).consumables[ORB]).toBe(1);
});

test("orbs whose answer is lost are on the bar all the same", async () => {
  const visitor = await visit((player) => {
    player.consumables[ORB] = 3;
    // Starting from 0 makes the result plain: one orb of 200 must put exactly 200 on the bar,
    // though its answer never came.
    player.heroes[0]!.exp = 0;
  });
  visitor.network.drop("heroes/useSphere", "after");
  await visitor.tapAll("exp_sphere_block", "btn_apply", "OK");
  await visitor.wait(2);
  expect(textOf(visitor, "exp_lbl")).toMatch(/^200 /);
});

test("the last orb's late answer leaves the next hero's panel alone; then the shop is offered", async () => {
  const visitor = await visit((player) => {
    player.consumables[ORB] = 1;
  });
  await visitor.tap("avatar2");
  await visitor.tap("exp_sphere_block");
  expect(visitor.shows("btn_plus")).toBe(false);
  const release = visitor.network.delay("heroes/useSphere");
  await visitor.tap("btn_apply");
  // The active hero changes while the answer is held back. When it arrives, its 200 points must go
  // to the third hero, and the panel must go on showing the first.
  scene().setActiveHero(hero(0).heroId);
  release();
  await visitor.wait(1);
  expect([textOf(visitor, "name_lbl"), hero(2).exp]).toEqual(["Korvald", 200]);

  await visitor.tap("avatar2");
  await visitor.tap("exp_sphere_block");
  // The last orb is gone, so the same block now opens a message that leads to the shop instead of
  // the choice of orbs.
  await visitor.sees("no_spheres");
  await visitor.tap("btn_right");
  await visitor.tapAll("spherePack_10", "btn_buy_with_cost");
  await visitor.wait(3);
  await visitor.tapAll("btn_back", "exp_sphere_block");
  await visitor.sees("btn_apply");
});

test("a hero at the cap is offered no training, whatever his experience", async () => {
  // `visit` still fills the experience, so the missing training and the missing green mark are due
  // to the cap and not to a lack of experience.
  const visitor = await visit(undefined, { heroLevel: 15 });
  expect(offers(visitor)).toEqual(["lvl_cap_block"]);
  expect(visitor.shows("indicator_green")).toBe(false);
  await visitor.tap("lvl_cap_block");
  await visitor.sees("hero_training_info_lvl_cap");
  // A tap on a free spot of the screen closes the note.
  await visitor.tap({ x: 200, y: 300 });
  expect(visitor.shows("hero_training_info_lvl_cap")).toBe(false);
});

test("once no rank brings higher levels, none is promised", async () => {
  const withoutExperience = (player: PlayerState) => {
    player.heroes[0]!.exp = 0;
  };
  // At this level no further cap lies ahead, so the label of the experience is empty and a tap
  // must not open the note that tells how to raise the cap.
  const visitor = await visit(withoutExperience, { heroLevel: 40, level: 27 });
  expect(textOf(visitor, "exp_lbl")).toBe("");
  await visitor.tap("lvl_cap_block");
  expect(visitor.findAll("hero_training_lvl_cap")).toHaveLength(2);
  expect(visitor.shows("hero_training_info_lvl_cap")).toBe(false);
});

test("a lock names the act that brings its hero; a lent hero has no tile", async () => {
  const visitor = await play({ act: 2 });
  const missing = game.CharactersDatabase.getAll().filter(
    ({ id }) => !game.Profile.getHeroes().getByUid(id),
  );
  // The first missing hero is lent to the profile. He is then neither owned nor locked in the
  // list, so the locks expected below begin with the second missing one.
  game.Profile.getHeroes().addTemporary(999, missing[0]!.id, 1);
  await open(visitor, missing[0]!.id);
  // A lent hero can't be opened here: the request for him falls back to the first hero.
  expect(scene().__controller?.getActiveHero()?.heroId).toBe(hero(0).heroId);
  const list = visitor.find("list", Widget).getChildren();
  // Places without a lock give an empty array, which `flatMap` drops, so only the locks remain, in
  // the order of the list.
  const locks = list.flatMap((place) => place.findChildByName("lock") ?? []) as Button[];
  expect(locks.map((lock) => lock.getTag())).toEqual(missing.slice(1).map(({ id }) => id));

  await visitor.wheel(400);
  await visitor.tap(locks.at(-1)!);
  await visitor.reads('Complete "Act 6: Masks Off" to unlock this hero');
  await visitor.tap("btn_ok");
  // The lent hero has no lock to tap, so his message is opened directly; it has no act to name and
  // falls back to a general text.
  Navigator.showModal(new HeroLockedModal({ hero_id: missing[0]!.id }));
  await visitor.sees("hero_collect_unlock_unknown");
});

test.each(["en", "ru"] as const)(
  "every hero's panel and ability can be read in %s",
  async (language) => {
    const visitor = await play({ heroes: "all" }, { language, width: 1024 });
    await open(visitor);
    for (const [index, { heroId }] of game.Profile.getHeroes().getAll().entries()) {
      scene().setActiveHero(heroId);
      // The tiles are numbered in the order of the profile, so the index of a hero also names his
      // tile.
      await visitor.tap(`avatar${index}`);
      await visitor.check();
      await visitor.tap("ability_btn");
      await visitor.check();
      await visitor.tap({ x: 200, y: 300 });
    }
  },
);

test("a tap on his ability counts also when news of the player comes under the finger", async () => {
  const visitor = await visit();
  // The profile reports a change while the finger is still down. If that rebuilt the button, the
  // release would miss it, so exactly one popup proves that the tap survived.
  await visitor.hold("ability_btn", 0.1, () => game.Profile.changed.notify());
  expect(visitor.findAll({ where: (widget) => widget instanceof InfoPopup })).toHaveLength(1);
});

test("the choice outlasts a visit to the equipment, the badges do not", async () => {
  const visitor = await play({ act: 2 });
  game.Profile.getNotifications().addNotification("heroes", hero(2).heroId);
  await open(visitor, hero(1).heroId);
  expect(visitor.shows({ name: "notification", in: "avatar2" })).toBe(true);
  await visitor.tap("btn_inventory");
  await visitor.isOn("InventoryScene");
  // The badge was still there when the screen opened; leaving the screen is what clears it.
  expect(game.Profile.getNotifications().getCount("heroes")).toBe(0);
  await visitor.tap("btn_back");
  await visitor.isOn("HeroesCollectionScene");
  expect(visitor.shows({ name: "selected_background", in: "avatar1" })).toBe(true);
  await visitor.tap("btn_back");
  await visitor.isOn("DashboardScene");
});

test("a tutorial can show a training that was not sent, and lead through the orbs", async () => {
  const visitor = await visit((player) => {
    player.consumables[ORB] = 2;
  });
  const controller = scene().__controller!;
  controller.__trainingTutorial = true;
  await visitor.wait(0.1);
  // The flag makes the panel look as though a training were under way, with a price to end it,
  // although no request was made. It is cleared again before the part with the orbs.
  expect([offers(visitor), skipPrice(visitor)]).toEqual([["btn_complete"], 2]);
  controller.__trainingTutorial = false;

  scene().setActiveHero(hero(2).heroId);
  scene().selectExpSphereButton();
  // While the orb button is singled out, a tap on another hero's tile must do nothing. The
  // experience checked at the end belongs to the third hero, which proves that the choice held.
  await visitor.tap(visitor.centreOf("avatar0"));
  await visitor.tap("exp_sphere_block");
  scene().unselectExpSphereButton();
  scene().selectApplySphereButton();
  await visitor.rest();
  // The plus button must be dead as well while the apply button is singled out. Two orbs are in
  // stock, so a tap that counted would give 400 instead of 200.
  await visitor.tap(visitor.centreOf("btn_plus"));
  await visitor.tap("btn_apply");
  expect((await saved(visitor)).heroes[2]?.exp).toBe(200);
});
