/*
 * Drives the static Navigator through dialogs, screen changes and the first navigation after a
 * login, and checks which widget holds the touches, what the running scene shows and which calls
 * the scene received. The Navigator's state and the touch strategy are shared by the whole
 * process, so each test calls startTestGame before it touches either. Screens are looked up by
 * name in `game.classes`, which lets a test put its own class there before it navigates. Where a
 * test reads the director after a change of screen, it calls `run` first.
 */
import { expect, test, vi } from "vitest";
import { DefaultTouchesInterceptionStrategy } from "#engine/ui/default_touches_interception_strategy";
import { Widget } from "#engine/ui/widget";
import { MissionState } from "#game_core/campaign/mission_state";
import { PassedPointState } from "#game_core/campaign/passed_point_state";
import { record } from "#game_core/model/record";
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { PurchaseWaitingModal } from "../../modals/purchase_waiting_modal";
import { startTestGame, TestScene } from "../../testing/test_game";
import type { ClientClasses } from "../client_classes";
import { Server } from "../network/server";
import { AssetsService } from "../platform/assets_service";
import { Modal } from "./modal";
import { Navigator } from "./navigator";

/**
 * The name goes on the root widget because that widget, not the dialog, is what the navigator
 * hands to the touch handler.
 */
class TestModal extends Modal {
  constructor(name: string) {
    super();
    this.rootWidget = new Widget();
    this.rootWidget.setName(name);
  }
  /**
   * Takes the route of a real dialog: showModal has connected the navigator to `closed`. A second
   * call reaches it too, but finds the dialog gone from currentModals and changes nothing.
   */
  close(): void {
    this.closed.notify(this);
  }
}

/** Name of the dialog that takes all touches. */
function focus(): string | undefined {
  return DefaultTouchesInterceptionStrategy.getInstance().getCurrentModal()?.getName();
}

/**
 * Opens them in the given order, so the last name lies on top and the result has the same indexes
 * as the names.
 */
function showModals(...names: string[]): TestModal[] {
  return names.map((name) => {
    const modal = new TestModal(name);
    Navigator.showModal(modal);
    return modal;
  });
}

// In [0, 2, 1], closing "a" from beneath leaves the touches with "c"; then "c" hands them to "b",
// and after "b" nobody is left. In [2, 2, 1, 0] the repeated close of "c" must not take the
// touches from "b".
test.each([
  { closing: [2, 1, 0], focuses: ["b", "a", undefined] },
  { closing: [0, 2, 1], focuses: ["c", "b", undefined] },
  { closing: [2, 2, 1, 0], focuses: ["b", "b", "a", undefined] },
])("dialogs closed in the order $closing hand on the touches", ({ closing, focuses }) => {
  const { scene } = startTestGame();
  const modals = showModals("a", "b", "c");
  const seen = closing.map((index) => {
    modals[index]!.close();
    return focus();
  });
  expect(seen).toEqual(focuses);
  // One pause for each dialog opened, but a single resume, since that waits until currentModals is
  // empty.
  expect(scene.calls).toEqual(["enter", "pause", "pause", "pause", "resume"]);
  expect(scene.root.getChildrenCount()).toBe(0);
});

test("the connecting dialog comes once and gives the touches back", () => {
  const { scene, shows } = startTestGame();
  showModals("a");
  Navigator.showLoader();
  Navigator.showLoader();
  // Two children are the root of "a" and one connecting dialog: the second showLoader finds it on
  // the same scene and adds nothing.
  expect([focus(), scene.root.getChildrenCount()]).toEqual(["loading_block", 2]);
  Navigator.hideLoader();
  Navigator.hideLoader();
  expect([focus(), shows("loading_block")]).toEqual(["a", false]);
});

test("the spinner of a connecting dialog that has gone turns no more", () => {
  const { scene } = startTestGame();
  Navigator.showLoader();
  // Fetched while the dialog is still in the tree; after hideLoader it could not be found by name.
  const spinner = scene.root.requireChild("ico_loading", Widget);
  const turns = () => platform.actions.getNumberOfRunningActionsInTarget(spinner);
  expect(turns()).toBe(1);
  Navigator.hideLoader();
  expect(turns()).toBe(0);
});

test("the connecting dialog stays until the last request is answered", () => {
  const { server, run, shows, logIn } = startTestGame();
  logIn();
  // One request stays open, so the set behind holdLoader must not run empty when the other is
  // answered.
  server.set("profile/get", "never");
  Server.getProfiles({ id: [] }, undefined);
  Server.editProfile({ name: "Bo" }, undefined);
  run();
  expect(shows("loading_block")).toBe(true);
});

test("a dialog that opens another as it enters lies beneath it", () => {
  startTestGame();
  const first = new TestModal("a");
  // Has to be replaced before showModal, which calls it. "a" is at index 0 because the navigator
  // lists a dialog before it lets it enter; the other way round "b" would come first.
  first.onEnter = () => void showModals("b");
  Navigator.showModal(first);
  expect([focus(), Navigator.currentModals[0]]).toEqual(["b", first]);
  showModals("c")[0]!.close();
  expect(focus()).toBe("b");
});

test("after the purchase overlay the touches belong to the dialog on top", () => {
  const { run, stage } = startTestGame();
  const size = { width: 80, height: 80 };
  stage.mount("textures", {
    "ui/frames/frame_darkening_75.png": size,
    "ui/frames/fr_modal_service.png": size,
  });
  const [, second] = showModals("a", "b");
  const hide = PurchaseWaitingModal.showSoon();
  run();
  // "b" closes before the overlay is hidden, so the touches must not return to it later: after "c"
  // they go to "a".
  second!.close();
  const [late] = showModals("c");
  hide();
  expect(focus()).toBe("c");
  late!.close();
  expect(focus()).toBe("a");
});

test("another screen leaves no dialog, no touches and no connecting dialog behind", () => {
  const { run, scene } = startTestGame();
  const [modal] = showModals("a");
  const closed = vi.fn();
  modal!.closed.connect(closed);
  Navigator.showLoader();
  const next = new TestScene();
  Navigator.__runScene(next);
  run(1);
  expect([focus(), Navigator.currentModals, scene.calls.at(-1)]).toEqual([undefined, [], "resume"]);
  // A change of screen takes dialogs off directly, without notifying `closed`.
  expect(closed).not.toHaveBeenCalled();
  showModals("b");
  // The earlier connecting dialog belongs to the old scene, so it does not count as already shown
  // here.
  Navigator.showLoader();
  expect(focus()).toBe("loading_block");
  Navigator.hideLoader();
  expect(focus()).toBe("b");
});

test("a screen that cannot be built leaves the running one usable, and says so on each screen", () => {
  const { platform, run, press, shows, scene } = startTestGame();
  platform.log.level = "off";
  game.classes.ShopScene = class extends TestScene {
    constructor() {
      super();
      throw new Error("no such tab");
    }
  } as never;
  Navigator.showShop();
  Navigator.showShop();
  // Two failures give one error dialog. It takes no touches because no other dialog held them, so
  // the screen beneath stays usable.
  expect([scene.root.getChildrenCount(), focus()]).toEqual([1, undefined]);
  press("btn");
  expect(shows("loading_block")).toBe(false);
  // Leaves an error dialog on the screen about to be covered; the next failure must still show one
  // on the new screen.
  Navigator.showShop();
  Navigator.__pushScene(new TestScene());
  run(1);
  expect(shows("loading_block")).toBe(false);
  Navigator.showShop();
  expect(shows("loading_block")).toBe(true);
});

test("going back ends at the dashboard, not at nothing", () => {
  const { platform, run, scene } = startTestGame();
  class Dashboard extends TestScene {}
  Object.assign(game.classes, { DashboardScene: Dashboard });
  Navigator.__pushScene(new TestScene());
  run(1);
  Navigator.navigateBack();
  run(1);
  expect(platform.director.getRunningScene()).toBe(scene);
  // With one scene left there is nothing to pop, so the navigator opens the dashboard in place of
  // it.
  Navigator.navigateBack();
  run(1);
  expect(platform.director.getRunningScene()).toBeInstanceOf(Dashboard);
});

test.each([
  { manifest: { id: "arc", assets: [], base_path: "res/arc/", version: 1 }, opens: true },
  { manifest: undefined, opens: false },
])("a screen whose bundle is $manifest opens: $opens", ({ manifest, opens }) => {
  const { platform, run, shows, scene } = startTestGame();
  platform.log.level = "off";
  game.services.assets = new AssetsService();
  if (manifest) platform.files.set("res/arc.json", JSON.stringify(manifest));
  class ArcScene extends TestScene {
    override getRequiredBundles = () => ["res/arc.json"];
  }
  const next = new ArcScene();
  Navigator.__pushScene(next);
  run(100);
  expect(platform.director.getRunningScene()).toBe(opens ? next : scene);
  // Success leaves the starting screen and the new one. Failure leaves the starting screen alone,
  // with the error dialog on it.
  expect([platform.director.getSceneCount(), shows("loading_block")]).toEqual([
    opens ? 2 : 1,
    !opens,
  ]);
});

test.each([
  {
    rule: "a new player goes to his first mission",
    passed: [],
    fights: [],
    goes: ["map arc00 p1"],
  },
  { rule: "a mission under way goes on", passed: ["p1"], fights: ["f1"], goes: ["run arc00"] },
  { rule: "a mission without a won fight is forgotten", passed: ["p1"], fights: [], goes: ["hub"] },
])("$rule", ({ passed, fights, goes }) => {
  const { logIn } = startTestGame();
  logIn("a");
  const went: string[] = [];
  const { campaignState } = game.CampaignProgressService;
  campaignState.openedArcsPassedPoints.set(
    "arc00",
    passed.map((uid) => record(PassedPointState, { uid })),
  );
  // Set in all three cases, so a current point alone does not continue a mission: that takes a
  // finished fight.
  campaignState.currentPoint = { arcUid: "arc00", pointUid: "p1" };
  campaignState.currentMissionState = record(MissionState, { finishedFightsUids: fights });
  vi.spyOn(game.ArcDatabase, "getArcs").mockReturnValue([{ id: "arc00" } as never]);
  vi.spyOn(game.PointsDatabase, "getPoints").mockReturnValue([{ uid: "p1" } as never]);
  const classes: Partial<Record<keyof ClientClasses, unknown>> = {
    DashboardScene: class extends TestScene {
      /**
       * The field initialiser runs as the scene is built, which records the visit; the number it
       * stores is of no use.
       */
      label = went.push("hub");
    },
    CampaignMapScene: class extends TestScene {
      constructor({ arcId, vertexId }: { arcId: string; vertexId: string }) {
        super();
        went.push(`map ${arcId} ${vertexId}`);
      }
    },
    CampaignWorkflow: class {
      __state = {};
      attachTo = () => {};
      run = (arcId: string) => went.push(`run ${arcId}`);
    },
  };
  Object.assign(game.classes, classes);
  Navigator.startGame();
  // Needs no `run` before it, since the entries are made while startGame builds the scene or
  // starts the workflow.
  expect(went).toEqual(goes);
});
