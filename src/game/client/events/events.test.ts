/*
 * Checks how events travel from the queue through the dispatcher to their handlers, and when those
 * that open dialogs may do so. The first test builds a queue and dispatcher of its own with a
 * handler that records ids. The others start a test game, put events into its queue with `raise`
 * and let frames pass with `run`, then look at the profile and the open modals. Dialog classes are
 * replaced in `game.classes`, where the handlers look them up at the moment of opening.
 */
import { expect, test, vi } from "vitest";
import { Widget } from "#engine/ui/widget";
import { Event } from "#game_core/events/event";
import { EventType, HeroStatus } from "#game_core/model/enums";
import { platform } from "#platform/platform";
import { Modal } from "../../core/navigation/modal";
import { Navigator } from "../../core/navigation/navigator";
import { AssetsService } from "../../core/platform/assets_service";
import { game } from "../../globals";
import { startTestGame, TestScene } from "../../testing/test_game";
import type { EventHandler } from "./event_handler";
import { EventsDispatcher } from "./events_dispatcher";
import { EventsQueue } from "./events_queue";
import { newLocalEvent } from "./new_local_event";

class TestModal extends Modal {
  /**
   * The default is the widget name that the hero level-up handler searches for, so one such modal
   * on the screen holds back the next.
   */
  constructor(name = "hero_levelup_modal") {
    super();
    this.rootWidget = new Widget();
    this.rootWidget.setName(name);
  }
}

function raise(type: EventType, objectId?: string | number, data?: object): void {
  game.eventsQueue.enqueueEvent(newLocalEvent(type, { objectId, data }));
}

test("events keep their order, urgent ones go first, and a refused or broken one holds up nobody", () => {
  const { logIn } = startTestGame();
  logIn();
  platform.log.level = "off";
  const queue = new EventsQueue();
  const seen: string[] = [];
  const handler: EventHandler = {
    handle({ id }) {
      seen.push(id);
      if (id === "broken") throw new Error("no such hero");
      // Queued while the dispatcher is at work: the child must wait for the next update and not
      // slip into this one.
      if (id === "parent") queue.enqueueEvent(new Event("child", EventType.NewItem, new Date(0)));
      return id !== "refused";
    },
  };
  const dispatcher = new EventsDispatcher(queue, new Map([[EventType.NewItem, handler]]));
  for (const id of ["broken", "refused", "parent", "last"]) {
    queue.enqueueEvent(new Event(id, EventType.NewItem, new Date(0)));
  }
  // The map has no handler for this type; the event must vanish without holding up the others.
  queue.enqueueEvent(new Event("lost", EventType.LostConnection, new Date(0)));
  // Queued last, yet seen first because of its priority.
  queue.enqueueEvent(new Event("urgent", EventType.NewItem, new Date(0)), 99);
  dispatcher.update();
  // `splice(0)` also empties the list, so the check below sees the second update alone. There the
  // refused event is offered again, while the broken one is gone.
  expect(seen.splice(0)).toEqual(["urgent", "broken", "refused", "parent", "last"]);
  dispatcher.update();
  expect(seen).toEqual(["refused", "child"]);
});

test("while nobody is logged in, events wait for the player", () => {
  const { run, logIn } = startTestGame();
  // Raised before the login. The first `run` must leave it in the queue, since there is no player
  // yet to note it for.
  raise(EventType.NewItem, 5);
  run();
  logIn();
  run();
  expect(game.Profile.getNotifications().getNotificationList("inventory")).toEqual([5]);
});

test("a finished training frees the hero and then shows his level-up, one hero after another", () => {
  const { run, logIn, scene } = startTestGame();
  const player = logIn("a", "b");
  const shown: string[] = [];
  // Keeps the default widget name, which is what makes the second hero's dialog wait for the
  // first.
  game.classes.HeroesLevelUpModal = class extends TestModal {
    constructor(heroId: string) {
      super();
      shown.push(heroId);
    }
  } as never;
  for (const hero of player.playerHeroes) {
    hero.status = HeroStatus.Training;
    hero.exp = 50;
    raise(EventType.HeroTrainingCompleted, hero.heroId);
  }
  // The player has no such hero; the event must not disturb the two that are his.
  raise(EventType.HeroTrainingCompleted, "sold");
  // One frame is enough to free both heroes and use up their experience.
  run(1);
  expect(player.playerHeroes).toMatchObject([
    { status: HeroStatus.Available, exp: 0 },
    { status: HeroStatus.Available, exp: 0 },
  ]);
  run();
  expect([shown, game.Profile.getNotifications().getCount("heroes")]).toEqual([["a"], 2]);
  const [modal] = Navigator.currentModals;
  // Reports the closing by hand. With the first widget gone from the scene the waiting event is
  // accepted, and the root holds one child again, not two.
  modal!.closed.notify(modal!);
  run();
  expect([shown, scene.root.getChildrenCount()]).toEqual([["a", "b"], 1]);
});

// The question to rate the game waits for a screen without any dialog.
test.each([
  { on: "a plain screen", tutorialId: null, shown: ["level", "container", "hero"] },
  { on: "the dashboard", tutorialId: null, shown: ["container"] },
  { on: "a fight", tutorialId: null, shown: [] },
  { on: "a plain screen", tutorialId: "campaign", shown: [] },
  { on: "a plain screen", tutorialId: "hero_training", shown: ["hero"] },
])("on $on, in the tutorial $tutorialId, come $shown", ({ on, tutorialId, shown }) => {
  const { run, logIn } = startTestGame();
  logIn("korvald_base");
  const seen: string[] = [];
  const modal = (name: string) =>
    class extends TestModal {
      constructor() {
        super(name);
        seen.push(name);
      }
    };
  class Dashboard extends TestScene {}
  class Fight extends TestScene {}
  // The handlers compare the running scene with the classes in this table, so the two screens must
  // be entered here to be recognised as forbidden.
  Object.assign(game.classes, {
    DashboardScene: Dashboard,
    FightScene: Fight,
    AccountLvlUpModal: modal("level"),
    OpenedContainerModal: modal("container"),
    HeroesLevelUpModal: modal("hero"),
    RateUsModal: modal("rate"),
  });
  const nextStep = vi.fn();
  Object.assign(game.services.tutorialService, {
    getRunningTutorialId: () => tutorialId,
    nextStep,
  });
  if (on === "the dashboard") Navigator.__runScene(new Dashboard());
  if (on === "a fight") Navigator.__runScene(new Fight());
  // Gives the screen that was asked for a frame to come on before any event is raised.
  run(1);
  // Two answers name the same rank.
  raise(EventType.AccountLvlUp, 7);
  // Once the first has raised the level to 7, this one meets 7 <= 7 and is done with, without a
  // dialog.
  raise(EventType.AccountLvlUp, 7);
  raise(EventType.OpenContainer, undefined, { hard: 5 });
  // Without this entry the handler would take the level-up for one already dealt with and drop it.
  game.Profile.levelUpsToSee.add("korvald_base");
  raise(EventType.HeroLvlUpModal, "korvald_base");
  raise(EventType.RateUs);
  run();
  expect(seen).toEqual(shown);
  // The level is written when the dialog is opened, so it stays 0 wherever the dialog is kept
  // waiting.
  expect(game.Profile.getAccountLvl()).toBe(shown.includes("level") ? 7 : 0);
  const hero = Navigator.currentModals.find((open) => open.getRootWidget()?.getName() === "hero");
  if (hero) hero.closed.notify(hero);
  // In the hero's training the tutorial moves on twice, once when his dialog opens and once when
  // it closes. Elsewhere the dialog leaves it alone.
  expect(nextStep).toHaveBeenCalledTimes(tutorialId === "hero_training" ? 2 : 0);
});

test("a dialog waits for the screen that was asked for, and for that one's files", () => {
  const { platform, run, logIn } = startTestGame();
  platform.log.level = "off";
  logIn();
  game.classes.OpenedContainerModal = TestModal as never;
  // Takes the place of the test game's service, so that the bundle named below is loaded from the
  // files set here.
  game.services.assets = new AssetsService();
  const manifest = { id: "arc", assets: [], base_path: "res/arc/", version: 1 };
  platform.files.set("res/arc.json", JSON.stringify(manifest));
  class ArcScene extends TestScene {
    override getRequiredBundles = () => ["res/arc.json"];
  }
  const next = new ArcScene();
  Navigator.__pushScene(next);
  // Raised straight after the push, while the new scene still lacks its bundle.
  raise(EventType.OpenContainer, undefined, { hard: 5 });
  run(100);
  // One entry that is true says two things: a single dialog came, and it lies on the new scene,
  // not on the one before.
  expect(Navigator.currentModals.map((modal) => modal.getScene() === next)).toEqual([true]);
});

test("a new account level counts, also when its dialog cannot be built", () => {
  const { run, logIn, platform } = startTestGame();
  platform.log.level = "off";
  logIn();
  raise(EventType.AccountLvlUp, 7);
  run();
  // The handler writes the level in a `finally`, so it counts although the constructor throws. The
  // empty queue shows that the failed event is not offered again.
  expect([game.Profile.getAccountLvl(), game.eventsQueue.getCount()]).toEqual([7, 0]);
});

test("messages of another clan leave no mark, and 0 names no object", () => {
  const { run, logIn } = startTestGame();
  logIn().clanId = 12;
  raise(EventType.IncomingMessage, 12);
  raise(EventType.IncomingMessage, 13);
  raise(EventType.NewItem, 0);
  run();
  const notifications = game.Profile.getNotifications();
  // Only the message of clan 12, the player's own, is counted; clan 13 and the item 0 add nothing.
  expect([notifications.getCount("chat"), notifications.getCount("inventory")]).toEqual([1, 0]);
});
