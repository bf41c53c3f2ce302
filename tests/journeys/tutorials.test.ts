// The first quarter of an hour, and that no tutorial ever locks a player in.
import { describe, expect, test } from "vitest";
import { rereadPlayer } from "#game/client/meta/reread_player";
import { FibbetModal } from "#game/client/ui/tutorial/fibbet_modal";
import { Navigator } from "#game/core/navigation/navigator";
import { runningRoot } from "#game/core/navigation/root_of";
import { runningScene } from "#game/core/navigation/running_scene";
import { game } from "#game/globals";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { TUTORIAL_IDS, type TutorialId } from "#game_core/tutorial/tutorial_ids";
import { platform } from "#platform/platform";
import { reputationToRankUp } from "#server/world/account_levels";
import type { Account } from "../play/account";
import { findOpponent, openArena, startArenaFight } from "../play/arena";
import { askForAnything } from "../play/ask_for_anything";
import { unitsOf } from "../play/fights";
import { play } from "../play/play";
import { LESSONS, Pupil } from "../play/pupil";
import type { Visitor } from "../play/visitor";

/**
 * Passed to vitest as the time limit of the tests that play through whole missions. It bounds real
 * time, not the time inside the game.
 */
const LONG_MS = 300_000;
const HOUR_MS = 3_600_000;
/**
 * The step names that each tutorial reports when it is played to its end undisturbed, in order.
 * The test joins the reported steps with commas and compares the whole string, so order and
 * repeats count: "fibbet_told_about_skip" stands twice in hero_training on purpose. The Record
 * type makes the compiler ask for an entry when a tutorial id is added.
 */
const STEPS: Record<TutorialId, string> = {
  fight:
    "wait_parties_spawn,ololo,wait_3_attacks,tip_02_shown,select_ability,lol,ability_selected,target_selected,ready_for_ability",
  hero_training:
    "korvald_is_ready_for_training,go_to_campaign_map,way_to_HeroesCollection,fibbet_shows_training_btn,train_btn_selected,fibbet_told_about_skip,fibbet_told_about_skip2,training_in_progress,hero_lvl_up_modal,fibbet_told_about_skip,way_to_HeroesCollection",
  campaign: "fibbet_calls to move on,tip",
  consumable_buy:
    "acc_lvlup_modal,go_to_shop,shop_screen_shown,select_rune,fibbet,choosing_rune_amount,fibbet: confirm_buy_consumable,confirm_buy_consumable,fibbet: confirm_buy_consumable,fibbet: confirm_buy_consumable",
  consumable_equip:
    "fibbet_talks_about_runes,slot_highlighted,btn_shop_highlighted,equip_screen_shown,equip_consumable,fibbet: equip_consumable",
  consumables_usage:
    "player_hero_attacked,fibbet_first_tip,select_consumable,consumable_used,fibbet_last_spich",
  exp_sphere_loot: "apply_exp_sphere_btn_highlighted,apply_exp_sphere_btn_clicked",
  exp_sphere_apply:
    "fibbet_talk_about_training,apply_exp_sphere_btn_highlighted,apply_exp_sphere_btn_highlighted",
};
/** The screen is the player's own there. */
const FREE_STEPS = ["hero_training_11", "campaign_2", "consumables_usage_4", "exp_sphere_loot_2"];

/**
 * With a step, the pupil plays from the given account up to that step before the test takes over.
 * Without one, the test gets the visitor at the start and finds its own way. A step is named by
 * its tutorial's id and a number, such as "hero_training_7".
 */
async function begin(account: Account, step?: string) {
  const visitor = await play(account);
  const pupil = new Pupil(visitor);
  if (step) await pupil.playTo(step);
  return { visitor, pupil };
}

/**
 * Asks for the account's state anew at each call, apart from what the client holds under `game`,
 * so a test can see what was really stored.
 */
const stateOf = async (visitor: Visitor) => (await visitor.me()).state();
/**
 * Adds up the progress entries of all arcs. An arc without progress gives nothing and counts as
 * empty, so the sum can be compared before and after a mission.
 */
const passedPoints = () =>
  game.ArcDatabase.getArcs().flatMap(
    ({ id }) => game.CampaignProgressService.getArcProgress(id) ?? [],
  ).length;

/** The game is playable when one more point can be passed. */
async function playOn(pupil: Pupil): Promise<void> {
  // Must be counted before playing on, since the condition below asks for growth. It also asks
  // that no step is active, so a lesson that begins on the way has to be over too.
  const before = passedPoints();
  await pupil.playUntil(() => passedPoints() > before && !pupil.step());
}

/** Everywhere but near what is pointed at, or at the field's targets. */
async function tapAround(visitor: Visitor, pupil: Pupil): Promise<void> {
  // Read once, before the first tap. The taps are meant to change nothing, so the place stays
  // valid for the whole grid.
  const meant = pupil.pointedAt()!;
  for (const x of [45, 300, 560, 683, 820, 1100, 1320]) {
    for (const y of [35, 150, 560, 725]) {
      // Leaves out a box of 310 to either side and 230 up and down. If the guide points at (683,
      // 560), the columns 560, 683 and 820 fall inside for the rows 560 and 725, so 6 of the 28
      // points are skipped and 22 are tapped.
      if (Math.abs(x - meant.x) > 310 || Math.abs(y - meant.y) > 230) await visitor.tap({ x, y });
    }
  }
  // Scrolling has to be as harmless as the taps, so it comes before the caller looks again.
  await visitor.wheel(3);
}

test(
  "a new guest meets all eight in six missions, and taps beside them change nothing",
  async () => {
    // No account is given here, so this visitor starts at the login and has to enter as a guest
    // below.
    const visitor = await play();
    const pupil = new Pupil(visitor);
    pupil.fightsItOut = true;
    await visitor.tap("btn_guest");
    await pupil.playThrough("exp_sphere_apply", async (step) => {
      // On the free steps a stray tap may rightly open something, and while the tap instruction
      // shows, the field itself may take it. Comparing before and after would prove nothing there.
      if (FREE_STEPS.includes(step) || visitor.shows("tap_instruction")) return;
      // Step, scene and number of open modals together show whether a tap got through: it could
      // move the lesson on, change the screen or open a window. The step is handed to `expect` as
      // its message, so a failure names the place.
      const look = () => [pupil.step(), runningScene(), Navigator.currentModals.length];
      const before = look();
      await tapAround(visitor, pupil);
      expect(look(), step).toEqual(before);
    });
    await visitor.settle();

    // Reports under way are dropped and the endings stay. The comparison then fails if a tutorial
    // ends twice, out of the order of TUTORIAL_IDS, or with other steps than STEPS lists.
    const ends = pupil.reports().filter(({ status }) => status !== "InProgress");
    expect(ends.map(({ id, steps, status }) => [id, steps.join(), status])).toEqual(
      TUTORIAL_IDS.map((id) => [id, STEPS[id], "Completed"]),
    );
    // Counts the reports of any status, so one sent too often fails here although the endings
    // above would not show it.
    expect(pupil.reports().filter(({ id }) => id === "fight")).toHaveLength(11);
    expect(visitor.network.sent("campaign/startMission")).toHaveLength(6);
    const { tutorials, consumables } = await stateOf(visitor);
    // One "Completed" for each id: a tutorial that is missing from the stored state, or one too
    // many, changes the length of the list.
    expect(Object.values(tutorials)).toEqual(TUTORIAL_IDS.map(() => "Completed"));
    expect(consumables.cons_heal_1).toBe(2);

    // The container's screen has gone, and the way back leads to the map.
    expect(platform.director.getSceneCount()).toBe(1);
    await visitor.tap("btn_back");
    await visitor.isOn("CampaignMapScene");
  },
  LONG_MS,
);

describe.each([
  { mishap: "a reload", strike: (visitor: Visitor) => visitor.reload() },
  {
    mishap: "a lost session",
    // The service is remembered before the session is lost, because the wait compares by identity:
    // a new object tells that the game has started anew. Taken later, it might already be the new
    // one, and the wait would never end. The loss is noticed by a request, which is why something
    // is asked for.
    async strike(visitor: Visitor) {
      const { tutorialService } = game.services;
      visitor.network.loseSession();
      askForAnything();
      await visitor.until(() => game.services.tutorialService !== tutorialService);
      await visitor.wait(1);
    },
  },
])("after $mishap the game goes on, and nothing is paid twice", ({ strike }) => {
  // Turns a list of numbers into rows for `test.each`: at("orbs", "exp_sphere_loot", [2]) gives
  // the lesson "orbs" with the step "exp_sphere_loot_2". The lesson is the account to start from
  // and may serve several tutorials, as "training" does for hero_training and campaign.
  const at = (lesson: keyof typeof LESSONS, id: TutorialId, steps: number[]) =>
    steps.map((step) => ({ lesson, step: `${id}_${step}` }));
  test.each([
    ...at("fight", "fight", [2, 4, 6, 7, 8, 9]),
    ...at("training", "hero_training", [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]),
    ...at("training", "campaign", [1, 2]),
    ...at("buying", "consumable_buy", [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]),
    ...at("runes", "consumable_equip", [1, 2, 3, 4, 5, 6]),
    ...at("runes", "consumables_usage", [2, 3, 4, 5]),
    ...at("orbs", "exp_sphere_loot", [2]),
    ...at("orbs", "exp_sphere_apply", [1, 2, 3]),
  ])(
    "in $step",
    async ({ lesson, step }) => {
      const { visitor, pupil } = await begin(LESSONS[lesson], step);
      await strike(visitor);
      // Playing on comes before the counting, so that a request repeated after the mishap is
      // counted too.
      await playOn(pupil);
      for (const path of ["heroes/train", "heroes/skipTraining", "shop/buyConsumable"]) {
        // None is fine, since a lesson about runes need not train a hero. Two would mean that the
        // player paid again for what he had already got.
        expect(visitor.network.sent(path).length, path).toBeLessThan(2);
      }
    },
    LONG_MS,
  );
});

/**
 * Two ways to lose a request. A refused one is turned down, while an unanswered one is dropped
 * "after", when it has done its work and just the answer is missing. The client has to cope with
 * both without knowing which it was.
 */
const mishaps = {
  refused: ({ network }: Visitor, path: string) => network.refuse(path),
  unanswered: ({ network }: Visitor, path: string) => network.drop(path, "after"),
};

// The columns are lesson, step, mishap, path, tutorial and final status, in the order in which the
// title takes them. The status depends on the request: a refused heroes/train skips hero_training,
// but a refused heroes/levelup at step 9 still leaves it completed.
test.each<[keyof typeof LESSONS, string, keyof typeof mishaps, string, TutorialId, string]>([
  ["training", "hero_training_7", "refused", "heroes/train", "hero_training", "Skipped"],
  ["training", "hero_training_7", "unanswered", "heroes/train", "hero_training", "Skipped"],
  ["training", "hero_training_8", "unanswered", "heroes/skipTraining", "hero_training", "Skipped"],
  ["buying", "consumable_buy_8", "unanswered", "shop/buyConsumable", "consumable_buy", "Completed"],
  ["training", "hero_training_8", "refused", "heroes/skipTraining", "hero_training", "Skipped"],
  ["training", "hero_training_9", "refused", "heroes/levelup", "hero_training", "Completed"],
  ["buying", "consumable_buy_8", "refused", "shop/buyConsumable", "consumable_buy", "Skipped"],
  ["orbs", "exp_sphere_apply_3", "refused", "heroes/useSphere", "exp_sphere_apply", "Completed"],
  ["fight", "fight_2", "refused", "tutorials/update", "fight", "Completed"],
])(
  "%s: in %s the %s %s ends %s as %s",
  async (lesson, step, mishap, path, id, status) => {
    const { visitor, pupil } = await begin(LESSONS[lesson], step);
    // Set up after the step is reached, so that it strikes the request of this step and not an
    // earlier one to the same path.
    mishaps[mishap](visitor, path);
    await pupil.playThrough(id);
    // The stored status is read after another mission point is passed, so it must also last
    // through further play.
    await playOn(pupil);
    expect((await stateOf(visitor)).tutorials[id]).toBe(status);
  },
  LONG_MS,
);

describe("training", () => {
  test("one that cannot be paid ends the lesson, and the button works as ever", async () => {
    const { visitor, pupil } = await begin(LESSONS.training, "hero_training_7");
    const money = game.Profile.getResources();
    const gold = money.softCurrency;
    // The client's own purse is emptied just before the button that pays. The old sum is put back
    // below, which lets the same button work once the lesson is over.
    money.softCurrency = 0;
    await pupil.playThrough("hero_training");
    await visitor.tap("btn_close");
    money.softCurrency = gold;
    await visitor.tap("btn_train");
    // The one request comes from the last tap. Had the lesson sent one without money, there would
    // be two.
    expect(visitor.network.sent("heroes/train")).toHaveLength(1);
    expect((await stateOf(visitor)).tutorials.hero_training).toBe("Skipped");
  });

  test("the card of another hero waits for the lesson's end, and does not take it on", async () => {
    const { visitor, pupil } = await begin(
      {
        ...LESSONS.training,
        rich: true,
        heroes: ["ombrin_base"],
        // Index 1 is the added hero, behind the one whom the lesson is about. With 100 exp he can
        // be trained at the same time.
        edit(player) {
          player.heroes[1]!.exp = 100;
        },
      },
      "hero_training_4",
    );
    const other = game.PlayerEntity.getPlayerHeroById("ombrin_base")!;
    // Started through the service, not by a tap, because the guide holds the screen at this step.
    game.TrainingService.startTraining(other, { widget: runningRoot(), playerHero: other });
    await visitor.settle();
    await visitor.passTime(HOUR_MS);
    await visitor.wait(2);
    // After an hour the other hero's training is over, but his card must not appear: the lesson
    // stands at the same step and no modal is open.
    expect([pupil.step(), Navigator.currentModals.length]).toEqual(["hero_training_4", 0]);

    await pupil.playThrough("hero_training");
    const { tutorials } = await stateOf(visitor);
    // The other hero is still on level 1 when the lesson has ended, so the lesson did not take his
    // card for its own. He gets to level 2 afterwards, when the play goes on.
    expect([tutorials.hero_training, other.levelId]).toEqual(["Completed", 1]);
    await pupil.playUntil(() => other.levelId === 2);
  });

  test(
    "a rank that was reached before it is told on the screen after it, and brings the next lesson",
    async () => {
      const { pupil } = await begin(
        {
          act: 0,
          tutorials: ["hero_training", "consumable_buy"],
          edit(player) {
            // One point short of the next rank, so that the next reputation he earns lifts him to
            // it. For a threshold of 50 he would start with 49.
            player.reputation = reputationToRankUp(1) - 1;
          },
        },
        "hero_training_11",
      );
      await pupil.playThrough("consumable_buy");
      expect(pupil.reports().at(-1)?.status).toBe("Completed");
    },
    LONG_MS,
  );

  test("the result of an arena fight does not begin it", async () => {
    const { visitor, pupil } = await begin({
      act: 3,
      tutorials: ["hero_training"],
      // A hero on level 1 with 100 exp is ready for training, which makes the lesson due during
      // the whole arena fight.
      edit: (player) => Object.assign(player.heroes[0]!, { level: 1, exp: 100 }),
    });
    await openArena(visitor);
    await findOpponent(visitor);
    await startArenaFight(visitor);
    await visitor.winFight();
    await visitor.wait(5);
    // Shows that the lesson is really due. Without this, the empty list of reports at the end
    // could simply mean that there was nothing to teach.
    expect(game.services.tutorialService.isTutorialNeeded("hero_training")).toBe(true);
    await visitor.tap("btn_next");
    await visitor.isOn("LeaderboardScene");
    expect(pupil.reports()).toEqual([]);
  });

  test(
    "an old account with other heroes in front is led through all that it can still learn",
    async () => {
      const { visitor, pupil } = await begin({
        at: "arc01_step007_point001",
        tutorials: "all",
        consumables: 3,
        edit(player) {
          Object.assign(player.heroes[0]!, { level: 1, exp: 100 });
          // Moves the hero who can be trained away from the front of the team. The list of heroes
          // keeps its order, so heroes[0] is still the same hero when his level is read at the
          // end.
          player.team.reverse();
        },
      });
      await pupil.playThrough("hero_training");
      await playOn(pupil);
      const { tutorials, heroes } = await stateOf(visitor);
      expect([tutorials.hero_training, heroes[0]!.level]).toEqual(["Completed", 2]);
    },
    LONG_MS,
  );
});

describe("in a fight", () => {
  test.each([
    {
      rune: "is taken back",
      step: "consumables_usage_4",
      // The choice of a target is open at this step, and a tap on the rune's own button closes it
      // again.
      end: (visitor: Visitor) => visitor.tap("btn_consumable"),
    },
    {
      rune: "is not needed any more",
      step: "consumables_usage_4",
      async end(visitor: Visitor, pupil: Pupil) {
        await visitor.tap(pupil.pointedAt()!);
        // The fight is won by hand right after the rune is used, before the guide can finish, so
        // the rest of the lesson has lost its purpose.
        (await visitor.isOn(FightScene)).calculator.victory();
        (await visitor.isOn(FightScene)).onVictory({ health_0: 9, health_1: 9, health_2: 9 });
      },
    },
  ])("when the rune $rune the lesson ends and gives the fight back", async ({ step, end }) => {
    const { visitor, pupil } = await begin(LESSONS.runes, step);
    const fight = await visitor.isOn(FightScene);
    await end(visitor, pupil);
    expect(pupil.reports().at(-1)).toMatchObject({ id: "consumables_usage", status: "Skipped" });
    // A lesson that ends early has to undo its own pause and show the button again, or the player
    // would be stuck in a standing fight.
    expect([fight.isPaused(), visitor.shows("btn_pause")]).toEqual([false, true]);
    await visitor.wait(3);
    // Asked after a while, since a speech that was already due could still come up after the end.
    expect(visitor.shows("tap_instruction")).toBe(false);
  });

  test("a double tap on the rune doesn't take it back, which would end the lesson", async () => {
    const { visitor, pupil } = await begin(LESSONS.runes, "consumables_usage_3");
    // The second tap hits the same button 0.1 later. Taken at its word, it would close the choice
    // and end the lesson as skipped, as in the case above where the rune is taken back.
    await visitor.doubleTap("btn_consumable", 0.1);
    await pupil.playThrough("consumables_usage");
    expect(pupil.reports().at(-1)?.status).toBe("Completed");
  });

  test("the first fight gives all its controls back when it breaks off", async () => {
    const { visitor, pupil } = await begin(LESSONS.fight, "fight_2");
    (await visitor.isOn(FightScene)).showErrorModal();
    await visitor.wait(0.1);
    // At the second step just the first one has been reported, so the list of steps holds a single
    // name.
    expect(pupil.reports().at(-1)).toMatchObject({
      steps: ["wait_parties_spawn"],
      status: "Skipped",
    });
    // The lesson hides or locks controls while it runs. All three must be there again once it
    // breaks off, not merely the one that it used last.
    for (const name of ["btn_pause", "btn_ability_1", "rage_bar"])
      expect(visitor.shows(name)).toBe(true);
    await visitor.tap("btn_middle");
    await playOn(pupil);
  });

  /** The healing rune is in the second slot, and the enemy who struck still stands before the hero. */
  async function beginWounded() {
    const { visitor, pupil } = await begin({
      act: 1,
      level: 7,
      consumables: 3,
      tutorials: ["consumables_usage"],
    });
    // A rune that neither heals nor is an orb, and that an account of level 7 may already use. Put
    // into the first slot, it makes sure that the guide looks for the healing one and does not
    // just take the first.
    const other = game.ConsumablesDatabase.getConsumables().find(
      ({ id, requiredAccLvl }) => !/heal|xpSphere/.test(id) && requiredAccLvl <= 7,
    )!;
    for (const [index, id] of [other.id, "cons_heal_1"].entries()) {
      game.EquipmentService.equipConsumableById(game.PlayerEntity, id, index);
    }
    await pupil.playUntil(() => pupil.step() === "consumables_usage_1");
    const fight = await visitor.isOn(FightScene);
    let isHit = false;
    // Takes the place of the hero's own display of damage to learn of a critical hit. `||=` keeps
    // the first hit remembered, so a later plain one does not reset it.
    fight.player.showDamage = (_, __, style) => {
      isHit ||= /crit/i.test(style);
    };
    await pupil.playUntil(() => isHit);
    return { visitor, pupil, fight };
  }

  test("the guide closes an open choice only to speak, and points at the healing rune", async () => {
    const { visitor, pupil, fight } = await beginWounded();
    // The button of the first slot, where the rune that does not heal lies.
    const rune = { name: "btn_consumable", nth: 0 };
    const look = () => [fight.isSelectionActive(), visitor.shows("tap_instruction")];
    await visitor.tap(rune);
    await visitor.wait(2);
    // The player's own choice is still open and the guide keeps silent: he waits for it, even
    // though his step has come.
    expect([pupil.step(), ...look()]).toEqual(["consumables_usage_2", true, false]);
    // Closes the choice again, so that the guide can speak at last.
    await visitor.tap(rune);
    const stock = () => game.PlayerEntity.getConsumableInventory().getItemAmount("cons_heal_1");
    const before = stock();
    await pupil.playUntil(() => pupil.step() === "consumables_usage_5");
    // Waits until no unit is out of its place, so that the next tap can open a choice.
    await visitor.until(() => unitsOf(fight).every((unit) => !unit.isOut()));
    await visitor.tap(rune);
    // At first the choice opens as usual. Two lines on, the guide has closed it and shows his
    // instruction, which he may do because he now has something to say.
    expect(look()).toEqual([true, false]);
    await visitor.wait(2);
    expect(look()).toEqual([false, true]);
    await pupil.playThrough("consumables_usage");
    expect(pupil.reports().at(-1)?.status).toBe("Completed");
    // Exactly one healing rune is gone: opening and closing the other one cost nothing, and the
    // guided use was not counted twice.
    expect(stock()).toBe(before - 1);
  });

  test("the guide doesn't speak of a rune that was used while he waited", async () => {
    const { visitor, pupil, fight } = await beginWounded();
    await visitor.tap({ name: "btn_consumable", nth: 1 });
    await visitor.wait(2);
    const { x, y } = fight.getSelectTargetWorkflow()!.getTargets()[0]!.getPosition();
    // The field counts y from below and a tap counts it from above. In a scene 768 high, a target
    // at y 300 is tapped at 468.
    await visitor.tap({ x, y: fight.height - y });
    // Waits for either outcome. If the guide does speak by mistake, the comparison below fails at
    // once and tells why, instead of the wait running out.
    await visitor.until(
      () => pupil.hasEnded("consumables_usage") || visitor.shows("tap_instruction"),
    );
    expect([pupil.reports().at(-1)?.status, fight.isPaused()]).toEqual(["Skipped", false]);
  });
});

test("leaving the shop without the runes ends the lesson at once", async () => {
  const { visitor, pupil } = await begin(LESSONS.buying, "consumable_buy_8");
  visitor.network.refuse("shop/buyConsumable");
  // The purchase is refused, and the player closes the window and leaves the shop. The lesson must
  // not hold him there or follow him with a popup.
  await visitor.tapAll(pupil.pointedAt()!, "btn_close", "btn_back");
  await visitor.wait(2);
  expect([pupil.reports().at(-1)?.status, visitor.shows("general_popup")]).toEqual([
    "Skipped",
    false,
  ]);
});

test("with only the rune that heals all in stock, that one is taken along", async () => {
  const { pupil } = await begin({
    ...LESSONS.runes,
    level: 5,
    edit(player) {
      // Replaces the whole stock, so that the plain healing rune is missing and the guide has no
      // other choice.
      player.consumables = { cons_healAll_1: 1 };
    },
  });
  await pupil.playThrough("consumable_equip");
  expect(game.Profile.getConsumables().getEquippedConsumablesSlots()[0]?.id).toBe("cons_healAll_1");
});

test.each(["btn_bottom", "btn_ok"])(
  "%s sends the guide away from the container",
  async (button) => {
    const { visitor, pupil } = await begin(LESSONS.orbs, "exp_sphere_loot_2");
    await visitor.tap(button);
    await playOn(pupil);
    const statuses = pupil.reports().map(({ status }) => status);
    // Exactly two reports: the one step that was under way and the skipping. The button does its
    // work and ends the lesson with the same tap.
    expect(statuses).toEqual(["InProgress", "Skipped"]);
  },
);

test("without the dialog of the orbs their lesson ends, and the screen is the player's again", async () => {
  const { visitor, pupil } = await begin({
    act: 2,
    tutorials: ["exp_sphere_apply"],
    consumables: 1,
  });
  Navigator.showHeroesCollection();
  await visitor.isOn("HeroesCollectionScene");
  await pupil.playTo("exp_sphere_apply_2");
  // The orbs vanish from the stored account first, and the client then reads it again. The lesson
  // is left with a step whose dialog cannot open any more.
  await (await visitor.me()).edit((player) => {
    player.consumables = {};
  });
  rereadPlayer(() => {});
  await visitor.settle();
  await visitor.tap("exp_sphere_block");
  await visitor.reads("no_spheres");
  expect(pupil.reports().at(-1)?.status).toBe("Skipped");
  await visitor.tapAll("btn_close", "btn_back");
  // Leaving the screen proves that the lesson has let go of it, which its status alone would not
  // show.
  await visitor.until(() => !visitor.shows("exp_sphere_block"));
});

test.each([
  {
    lesson: "training",
    step: "hero_training_3",
    id: "hero_training",
    screen: "HeroesCollectionScene",
  },
  { lesson: "buying", step: "consumable_buy_2", id: "consumable_buy", screen: "ShopScene" },
  {
    lesson: "runes",
    step: "consumable_equip_3",
    id: "consumable_equip",
    screen: "ShopSelectionScene",
  },
] as const)("$id ends when $screen cannot be built", async ({ lesson, step, id, screen }) => {
  const { visitor, pupil } = await begin(LESSONS[lesson], step);
  const classes = game.classes as unknown as Record<string, unknown>;
  const Whole = classes[screen];
  // Stands in for the real screen and fails as soon as it is built. This works because the game
  // looks the class up in `game.classes` when it opens the screen.
  classes[screen] = class {
    constructor() {
      throw new Error("Broken screen");
    }
  };
  visitor.expectError(/Broken screen/);
  await visitor.tap(pupil.pointedAt()!);
  await visitor.wait(2);
  // Has to be put back before the play goes on, since the way to the next point may lead through
  // this screen.
  classes[screen] = Whole;
  // Looks for the last report of this tutorial by its id, because another lesson may have begun
  // and reported since.
  expect(pupil.reports().findLast((report) => report.id === id)?.status).toBe("Skipped");
  await visitor.tap({ text: "client_error_scene_modal_btn" });
  await playOn(pupil);
});

test("a speech stands where it is put, with its tail low on the side that is asked for", async () => {
  await play({});
  const origin = { x: 100, y: 200 };
  const guide = new FibbetModal({
    text: "tutorial_hero_training_09_text",
    origin,
    tailSide: FibbetModal.TailRight,
    tailPosition: FibbetModal.TailPositionLastPart,
  });
  guide.show(runningScene()!);
  const popup = guide.getRootWidget();
  const tail = popup.findChildByName("tail", true)!;
  expect(popup.getOrigin()).toEqual(origin);
  // Asked for on the right, the tail has to begin in the last fifth of the speech's width.
  expect(tail.getOrigin().x).toBeGreaterThan(0.8 * popup.getWidth());
  // Here y grows downwards, so a larger value means lower. In a popup 200 high with a tail 40
  // high, the tail must begin below 80 for its middle to lie in the lower half.
  expect(tail.getOrigin().y + tail.getHeight() / 2).toBeGreaterThan(popup.getHeight() / 2);
});

test("on the server a tutorial that has ended stays so", async () => {
  const { visitor, pupil } = await begin(LESSONS.fight);
  await pupil.playThrough("fight");
  const me = await visitor.me();
  // Sends the first report of the fight once more, as if it had been held up on the way. An old
  // report must not reopen a tutorial that is completed.
  await me.post("tutorials/update", visitor.network.sent("tutorials/update")[0]!);
  expect((await me.state()).tutorials.fight).toBe("Completed");
});
