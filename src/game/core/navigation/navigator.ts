// The only way between screens and the only way to show a dialog. Screens are made by name, from the
// classes that the start code enters, since all of them import the navigator.
import { AutoreleasePool } from "#engine/resources/autorelease_pool";
import { describeError } from "#platform/describe_error";
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { LoadingModal } from "../../modals/loading_modal";
import type { Made, MadeFrom, ScreenName } from "../client_classes";
import { Lifetime } from "./lifetime";
import { LoneModal } from "./lone_modal";
import type { Modal } from "./modal";
import { rootOf } from "./root_of";
import { runningScene } from "./running_scene";
import type { Scene } from "./scene";
import { cutCircle, keepScenes, shutOutTouches } from "./scene_stack";

type OnBuilt<Name extends ScreenName> = ((scene: Made<Name>) => void) | null;
type First<Name extends ScreenName> = MadeFrom<Name>[0];

export class Navigator {
  /** Newest last. Only the navigator changes it. */
  static readonly currentModals: Modal[] = [];
  private static readonly connecting = new LoneModal("Loader", "loader", takeOff);
  private static readonly sceneError = new LoneModal("BuildingSceneErrorModal", "modal", takeOff);

  /** Requests under way that have shown the connecting dialog. */
  private static readonly waitingRequests = new Set<object>();

  /** Changes of screen that wait for their bundles. */
  private static readonly waitingChanges = new Set<Lifetime>();

  /** For tests, which start afresh. */
  static reset(): void {
    Navigator.currentModals.length = 0;
    Navigator.waitingRequests.clear();
    Navigator.waitingChanges.clear();
    Navigator.connecting.reset();
    Navigator.sceneError.reset();
  }

  // ───────── dialogs ─────────

  /** Also on a screen without an interface of its own; nothing is shown over the preload screen. */
  static showModal(modal: Modal): void {
    platform.log.log("navigator: showModal");
    const scene = runningScene();
    if (!scene) return;
    modal.closed.connect(Navigator.__handleModalClosed);
    const host = rootOf(scene);
    modal.addToScene(scene);
    host.getTouchesHandler().setCurrentModal(modal.getRootWidget());
    scene.onPause();
    // First, since it may open another one as it enters.
    Navigator.currentModals.push(modal);
    modal.onEnter();
  }

  /** Not once another screen was asked for, until it stands: the dialog would stay behind, unseen. */
  static canShowModal(): boolean {
    return Navigator.waitingChanges.size === 0 && !platform.director.isChanging();
  }

  static __handleModalClosed(this: void, modal: Modal): void {
    platform.log.log("navigator: __handleModalClosed");
    const { currentModals } = Navigator;
    const index = currentModals.indexOf(modal);
    if (index < 0) {
      platform.log.log("navigator: __handleModalClosed called on unknown modal");
      return;
    }
    currentModals.splice(index, 1);
    takeOff(modal);
    if (currentModals.length === 0) modal.getScene()?.onResume();
  }

  /** The connecting dialog. */
  static showLoader(): void {
    const scene = runningScene();
    const modal = Navigator.connecting.show(
      scene,
      () =>
        new LoadingModal({
          title: "service_connecting_modal_header",
          text: "service_connecting_modal_text",
          withLoadIco: true,
        }),
    );
    if (scene && modal) rootOf(scene).getTouchesHandler().setCurrentModal(modal.getRootWidget());
  }

  static hideLoader(): void {
    Navigator.connecting.hide();
  }

  /** Shows the connecting dialog until every caller has called what he gets back. */
  static holdLoader(): () => void {
    const { waitingRequests } = Navigator;
    const request = {};
    waitingRequests.add(request);
    Navigator.showLoader();
    return () => {
      if (waitingRequests.delete(request) && waitingRequests.size === 0) Navigator.hideLoader();
    };
  }

  /** At the end of a session: whoever still waits for one of its answers will never hear it. */
  static freeLoader(): void {
    Navigator.waitingRequests.clear();
    Navigator.hideLoader();
  }

  /** Says on the given screen that another one could not be opened; that one stays usable. */
  static showBuildingSceneErrorModal(scene = runningScene()): void {
    const shown = Navigator.sceneError.show(scene, () => {
      const modal = new LoadingModal({
        title: "client_error_scene_modal_header",
        text: "client_error_scene_modal_text",
        withBtn: true,
        btnText: "client_error_scene_modal_btn",
      });
      modal.btnClicked.connect(() => Navigator.hideBuildingSceneErrorModal());
      return modal;
    });
    if (!scene || !shown) return;
    // An open dialog would keep every tap from it.
    const touches = rootOf(scene).getTouchesHandler();
    if (touches.getCurrentModal()) touches.setCurrentModal(shown.getRootWidget());
  }

  static hideBuildingSceneErrorModal(): void {
    Navigator.sceneError.hide();
  }

  // ───────── changing screens ─────────

  /** Puts the scene in place of the running one, once its bundles are there. */
  static __runScene(scene: Scene): void {
    Navigator.change(scene, () => {
      cutCircle(scene);
      platform.director.runScene(scene);
    });
  }

  /** Puts the scene on top of the running one, once its bundles are there. */
  static __pushScene(scene: Scene): void {
    Navigator.change(scene, (wasDownloaded) => {
      // The download's own screen lies on top of the one that was running.
      if (wasDownloaded) platform.director.popScene();
      if (cutCircle(scene)) platform.director.runScene(scene);
      else platform.director.pushScene(scene);
    });
  }

  /** To the screen beneath; from the last one to the dashboard. */
  static navigateBack(): void {
    if (isHeld()) return;
    closeAllModals();
    if (platform.director.getSceneCount() > 1) platform.director.popScene();
    else Navigator.showDashboard(true);
  }

  /** Puts the scene in place of all others, also of those beneath the running one. */
  static leaveAll(scene: Scene): void {
    closeAllModals();
    keepScenes(1);
    platform.director.runScene(scene);
  }

  private static change(scene: Scene, show: (wasDownloaded: boolean) => void): void {
    const left = runningScene();
    closeAllModals();
    const bundles = scene.getRequiredBundles();
    if (bundles.length === 0 || !game.services.has("assets")) {
      show(false);
      return;
    }
    const waiting = new Lifetime();
    Navigator.waitingChanges.add(waiting);
    waiting.onEnd(() => Navigator.waitingChanges.delete(waiting));
    game.services.assets.loadBundles(bundles, (result) => {
      waiting.end();
      if (result !== "failed") {
        show(result === "downloaded");
        return;
      }
      platform.log.error(`navigator: bundles ${bundles.join(", ")} could not be loaded`);
      platform.director.popScene();
      Navigator.showBuildingSceneErrorModal(left);
    });
    if (left && !waiting.isOver) waiting.onEnd(shutOutTouches(left));
  }

  /** Nothing but an error dialog when the scene cannot be built. `alone`: no screen stays beneath it. */
  private static open<Name extends ScreenName>(
    name: Name,
    data: MadeFrom<Name>,
    { push, alone, onBuilt }: { push: boolean; alone?: boolean; onBuilt?: OnBuilt<Name> },
  ): void {
    if (isHeld()) return;
    const scene = buildScene(name, data);
    if (!scene) {
      Navigator.showBuildingSceneErrorModal();
      return;
    }
    onBuilt?.(scene);
    if (push) Navigator.__pushScene(scene);
    else if (alone) Navigator.change(scene, () => Navigator.leaveAll(scene));
    else Navigator.__runScene(scene);
  }

  // ───────── one operation a screen; `onBuilt` gets the scene before it is shown ─────────

  static showLeaderboard(onBack?: () => void): void {
    Navigator.open("LeaderboardScene", [onBack], { push: true });
  }

  /** `justLeft`: in place of the clan's screen. */
  static showClansList(justLeft = false): void {
    Navigator.open("ClanSearchScene", [], { push: !justLeft });
  }

  static showClanInfo(clan: First<"ClanInfoScene">, submitted = false, isNew = false): void {
    Navigator.open("ClanInfoScene", [clan, submitted, isNew], { push: !isNew });
  }

  static showProfileInfo(profile: First<"ProfileScene">): void {
    Navigator.open("ProfileScene", [profile], { push: true });
  }

  static showHeroesCollection(
    data?: First<"HeroesCollectionScene">,
    onBuilt?: OnBuilt<"HeroesCollectionScene">,
    { inPlace = false } = {},
  ): void {
    Navigator.open("HeroesCollectionScene", [data], { push: !inPlace, onBuilt });
  }

  static showHeroInventory(
    data: First<"InventoryScene">,
    onBuilt?: OnBuilt<"InventoryScene">,
  ): void {
    Navigator.open("InventoryScene", [data], { push: true, onBuilt });
  }

  static showShop(tab?: First<"ShopScene">): void {
    Navigator.open("ShopScene", [tab], { push: true });
  }

  static showEquip(): void {
    Navigator.open("ItemsCollectionScene", [], { push: true });
  }

  static showItemUpgrade(...data: MadeFrom<"ItemUpgradeScene">): void {
    Navigator.open("ItemUpgradeScene", data, { push: true });
  }

  static navigateToConsumableSelection(
    slotIndex: number,
    onBuilt?: OnBuilt<"ShopSelectionScene">,
  ): void {
    Navigator.open("ShopSelectionScene", [slotIndex], { push: true, onBuilt });
  }

  static navigateToHeroSelection(
    data: First<"TeamReplaceScene">,
    onBuilt?: OnBuilt<"TeamReplaceScene">,
  ): void {
    Navigator.open("TeamReplaceScene", [data], { push: true, onBuilt });
  }

  /** `stashScene`: the running screen stays beneath. */
  static navigateToTeamSelection(
    team: First<"TeamSelectionScene">,
    title: MadeFrom<"TeamSelectionScene">[1],
    power: number,
    isPvP: boolean,
    stashScene: boolean,
    onBuilt?: OnBuilt<"TeamSelectionScene">,
  ): void {
    const data: MadeFrom<"TeamSelectionScene"> = [team, title, power, isPvP];
    Navigator.open("TeamSelectionScene", data, { push: stashScene, onBuilt });
  }

  /** `start`: in place of all screens, for it leads back to none. */
  static showDashboard(start = false): void {
    Navigator.open("DashboardScene", [start], { push: !start, alone: start });
  }

  static navigateToArcsList(
    onBuilt?: OnBuilt<"ArcSelectionScene">,
    selectedArcId?: string | null,
  ): void {
    Navigator.open("ArcSelectionScene", [selectedArcId ?? undefined], { push: true, onBuilt });
  }

  /** A text selects that point ("" none); a number restores that place of the map. */
  static navigateToCampaignMap(
    arcId: string,
    vertexUidOrMapOffsetX: string | number,
    openAnimation = false,
    scrollAnimation = false,
    onBuilt?: OnBuilt<"CampaignMapScene">,
  ): void {
    const place =
      typeof vertexUidOrMapOffsetX === "string"
        ? { vertexId: vertexUidOrMapOffsetX }
        : { mapOffset: vertexUidOrMapOffsetX };
    const data = { arcId, openAnimation, scrollAnimation, ...place };
    Navigator.open("CampaignMapScene", [data], { push: false, alone: true, onBuilt });
  }

  static startFight(fight: First<"FightScene">, onBuilt?: OnBuilt<"FightScene">): void {
    Navigator.open("FightScene", [fight], {
      push: false,
      onBuilt: (scene) => {
        onBuilt?.(scene);
        scene.btnRestartFightPressed.connect(() => Navigator.startFight(fight, onBuilt));
      },
    });
  }

  static showMissionResult(
    rewards: First<"FightResultScene">,
    onBuilt?: OnBuilt<"FightResultScene">,
  ): void {
    Navigator.open("FightResultScene", [rewards], { push: false, onBuilt });
  }

  static showLootContainers(
    rewards: First<"OpenContainersScene">,
    onBuilt?: OnBuilt<"OpenContainersScene">,
  ): void {
    Navigator.open("OpenContainersScene", [rewards], { push: false, onBuilt });
  }

  static showUnlockedHeroNotification(
    hero: First<"HeroUnlockScene">,
    onFinished?: (() => void) | null,
  ): void {
    Navigator.open("HeroUnlockScene", [hero], {
      push: false,
      onBuilt: (scene) => onFinished && scene.finished.connect(onFinished),
    });
  }

  // ───────── workflows ─────────

  static startPvP(onBack?: () => void): void {
    new game.classes.PvPWorkflow().run(onBack);
  }

  static startOrContinueCampaign(arcId?: string | null): void {
    new game.classes.CampaignWorkflow().run(typeof arcId === "string" ? arcId : null);
  }

  static startOrContinueCampaignFromMap(): void {
    new game.classes.CampaignWorkflow().runAndGoToMap();
  }

  /** The first navigation after a login. */
  static startGame(): void {
    const progress = game.CampaignProgressService;
    const finishedFights = progress.getCurrentMissionState()?.finishedFightsUids ?? [];
    if (progress.isPlayerNew()) startFirstMission();
    else if (finishedFights.length > 0) {
      Navigator.startOrContinueCampaign(progress.getCurrentPoint()?.arcUid);
    } else Navigator.showDashboard(true);
  }
}

/** A story or a timer of the screen that lost its session must not lead away from the new login's dialogs. */
function isHeld(): boolean {
  const isHeld = game.has("isReloggingIn");
  if (isHeld) platform.log.log("navigator: no other screen before the login is over");
  return isHeld;
}

/** Opens the first arc's map and chooses its first point as if the player had tapped it. */
function startFirstMission(): void {
  const arc = game.ArcDatabase.getArcs()[0];
  const pointUid = arc && game.PointsDatabase.getPoints(arc.id)[0]?.uid;
  if (!arc || !pointUid) throw new Error("The campaign has no first point");
  const workflow = new game.classes.CampaignWorkflow();
  Navigator.navigateToCampaignMap(arc.id, pointUid, false, false, (map) => {
    workflow.attachTo(map);
    const connection = map.onInit.connect(() => {
      // Only at the first entry: he may come back from a screen on top of the map.
      map.onInit.disconnect(connection);
      const vertex = map.findPointByUid(pointUid);
      if (vertex) map.__controller.__onVertexSelected(vertex);
      else platform.log.error("Failed to start first fight");
    });
  });
}

function buildScene<Name extends ScreenName>(
  name: Name,
  data: MadeFrom<Name>,
): Made<Name> | undefined {
  const poolBefore = AutoreleasePool.current();
  try {
    const SceneClass = game.classes[name] as unknown as new (...data: MadeFrom<Name>) => Made<Name>;
    return new SceneClass(...data);
  } catch (error) {
    platform.log.error(`navigator: ${name} cannot be built: ${describeError(error)}`);
    // The half-built scene's pool would go on collecting.
    if (AutoreleasePool.current() !== poolBefore) AutoreleasePool.current().release();
    return undefined;
  }
}

function takeOff(modal: Modal): void {
  modal.onExit();
  modal.removeFromScene();
}

/** Without their `closed`: who listens to it learns nothing. */
function closeAllModals(): void {
  for (const modal of [...Navigator.currentModals].reverse()) Navigator.__handleModalClosed(modal);
}
