// The client without a page: globals, events, a server that answers what the test sets, and a first screen on
// show. For tests of the runtime, of workflows, dialogs and screens.

import { startTestStage } from "#engine/testing/test_stage";
import { Button } from "#engine/ui/button";
import type { Widget } from "#engine/ui/widget";
import { CampaignProgressService } from "#game_core/campaign/campaign_progress_service";
import { CampaignState } from "#game_core/campaign/campaign_state";
import { ArcDatabase } from "#game_core/model/databases/arc_database";
import { PointsDatabase } from "#game_core/model/databases/points_database";
import { Player } from "#game_core/model/player/player";
import { PlayerHero } from "#game_core/model/player/player_hero";
import { CLASS_LIST } from "../class_list";
import { initEventsQueue } from "../client/events/init_events_queue";
import { TutorialService } from "../client/meta/tutorials/tutorial_service";
import { registerClientClasses } from "../client/ui/layout_classes";
import { TransitionLog } from "../core/log/transition_log";
import { SecuritySession } from "../core/login/security_session";
import { Navigator } from "../core/navigation/navigator";
import { giveRoot } from "../core/navigation/root_of";
import { Scene } from "../core/navigation/scene";
import { Profile } from "../core/profile/profile";
import { game, resetGame } from "../globals";
import { DIALOG_LAYOUTS, PICTURES } from "./test_layouts";
import { TestServer } from "./test_server";

/** An empty screen with an interface. */
export class TestScene extends Scene {
  readonly root = giveRoot(this);
  /** Calls of the hooks, in order. */
  readonly calls: string[] = [];

  /**
   * The base hook runs first, so the scene is entered before the call is noted.
   */
  override onEnter(): void {
    super.onEnter();
    this.calls.push("enter");
  }

  override onPause(): void {
    this.calls.push("pause");
  }

  override onResume(): void {
    this.calls.push("resume");
  }
}

/**
 * Builds a fresh client for one test and returns the handles to drive it. The steps depend on
 * their order: the old navigation and globals are cleared first, and the log, classes and services
 * are then put on the new `game`. A reset any later would wipe them out. Nobody is logged in yet;
 * tests that need a player call logIn().
 */
export function startTestGame() {
  const stage = startTestStage();
  const { platform } = stage;
  Navigator.reset();
  resetGame();
  registerClientClasses();
  stage.mount("ui", DIALOG_LAYOUTS);
  stage.mount("textures_ui", PICTURES);
  // Built on this test's own platform, so its answers belong to this game alone.
  const server = new TestServer(platform);
  platform.host.profile = {
    platform: "local",
    name: "Ann",
    uid: "",
    token: "",
    avatar_url: "",
    locale: "en",
  };
  game.LogService = game.services.sessionLog = new TransitionLog();
  Object.assign(game.classes, CLASS_LIST);
  game.services.tutorialService = new TutorialService();
  initEventsQueue();
  const scene = new TestScene();
  platform.director.runScene(scene);
  // One frame passes before the test gets the game, so that it starts with the scene already
  // running.
  platform.step();

  return {
    stage,
    platform,
    server,
    scene,
    /** So many frames, so that answers and events arrive. */
    run(frames = 3): void {
      // Three frames of 0.02 by default, 0.06 in all; a test that waits for something longer
      // passes a higher count.
      for (let i = 0; i < frames; i++) platform.step(0.02);
    },
    /** The button of that name on the running screen or its dialogs. */
    press(name: string, root: Widget | undefined = runningRoot()): void {
      // Tells the button's listeners directly, without a touch at a position. The default root is
      // looked up at each call, so it follows a change of screen; with no root nothing is pressed.
      const button = root?.requireChild(name, Button);
      button?.onClicked.notify(button);
    },
    // Searches the whole tree below the root, and is false when there is no running root.
    shows: (name: string) => runningRoot()?.findChildByName(name, true) !== undefined,
    /** A player with these heroes, a profile and a running session. */
    logIn: (...heroIds: string[]) => logIn(heroIds),
  };

  function runningRoot(): Widget | undefined {
    const running = platform.director.getRunningScene();
    // A running scene that is not one of the game's own has no root widget to offer.
    return running instanceof Scene ? running.getRootWidget() : undefined;
  }
}

export type TestGame = ReturnType<typeof startTestGame>;

/**
 * Puts a new player and what belongs to him into the globals, without asking the server. A second
 * call replaces the earlier player, profile, progress and session. Without hero ids the player has
 * no heroes.
 */
function logIn(heroIds: readonly string[]): Player {
  const player = new Player(1001);
  heroIds.forEach((heroId, index) => {
    const hero = new PlayerHero(heroId, 1);
    // Numbered from 1 in the order of the ids given, so each hero gets a different one, even if an
    // id is repeated.
    hero.instanceId = index + 1;
    player.playerHeroes.push(hero);
  });
  game.PlayerEntity = player;
  game.Profile = new Profile(player.getId());
  // The arcs come before the points and the points before the progress service, because each is
  // handed to the next. They are empty, so a test that needs a campaign has to fill them itself.
  game.ArcDatabase = new ArcDatabase();
  game.PointsDatabase = new PointsDatabase([], game.ArcDatabase);
  game.CampaignProgressService = new CampaignProgressService(
    new CampaignState(),
    game.PointsDatabase,
  );
  game.session = new SecuritySession("session-1");
  // Started here, so the test receives a session that is already running.
  game.session.start();
  return player;
}
