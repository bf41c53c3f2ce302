// The screen of one fight that the player plays by hand. Each frame the command player shows what the
// simulation has queued; only when nothing is left to show does the simulation go on.
import { Event } from "#engine/events/event";
import { engine } from "#engine/globals";
import type { Mission } from "#game_core/campaign/mission";
import type { Calculator } from "#game_core/fight/calculator";
import { Sound } from "#game_core/model/enums";
import { getHeapKb } from "#platform/host/heap";
import { SceneNode } from "#platform/nodes/scene_node";
import { platform } from "#platform/platform";
import { runStory } from "../../../client/fight/run_story";
import { attachPlace, continueBeyondEdges } from "../../../client/ui/attach_place";
import { Utils } from "../../../client/ui/utils";
import { Config } from "../../../core/config";
import { error, log } from "../../../core/log/client_log";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import { FightErrorModal } from "../../../modals/fight_error_modal";
import type { FightResult } from "../../../player/fight_stage";
import type { UnitObject } from "../../../player/objects/unit_object";
import { Player } from "../../../player/player";
import type { SelectionStage, SelectTargetWorkflow } from "../../../player/select_target_workflow";
import { fightBundles } from "./fight_bundles";
import type { FightSceneConstructionInfo } from "./fight_scene_construction_info";
import { FightSceneNode } from "./fight_scene_node";
import { FightScreen } from "./fight_screen";
import { FightWarmUp } from "./fight_warm_up";
import { Portal } from "./portal";
import { SlotPresses } from "./slot_presses";
import { TargetIndicators } from "./target_indicators";
import { UnitAnnouncementController } from "./unit_announcement_controller";

const RESULT_DELAY_SECONDS = 1;

export class FightScene extends FightScreen implements SelectionStage {
  static readonly StateLoading = "loading";
  static readonly StateFight = "fight";
  static readonly StatePause = "pause";
  static readonly StateFinished = "finished";

  /** At once; with the heroes' health by slot. */
  readonly fightIsFinished = new Event<[heroesStates: FightResult, isVictory: boolean]>(
    "fight.finished",
  );
  /** When the last blow has been seen. */
  readonly animationFinished = new Event<[isVictory: boolean]>("fight.finished_animation");
  readonly btnRestartFightPressed = new Event();
  readonly targetSelected = new Event();
  readonly leaveScene = new Event("fight.leave");

  state: "loading" | "fight" | "pause" | "finished" = FightScene.StateLoading;
  calculator!: Calculator;
  player!: Player;
  readonly targetIndicatorsLayer = new TargetIndicators();
  fightStartTime: number | undefined;
  private readonly __sceneLayer = new SceneNode();
  private readonly __fightSceneNode = new FightSceneNode();
  private readonly presses = new SlotPresses(this);
  private readonly warmUp = new FightWarmUp();
  private __shouldDrawPortal = false;
  private portal: Portal | undefined;
  private errorModal: FightErrorModal | undefined;

  private __paused = false;
  /** How many hold the fight. */
  private __pauseConter = 0;
  /** After an error the simulation never goes on. */
  private __calculatorPaused = false;
  /** Seconds of frames since the simulation's last step: a page in the background stands still, too. */
  private standstill = 0;
  private heapAtStart = 0;

  constructor(private readonly __constructionInfo: FightSceneConstructionInfo) {
    super();
  }

  override getRequiredBundles(): string[] {
    return fightBundles();
  }

  // ── Beginning and end of the screen ──

  override onEnter(): void {
    super.onEnter();
    if (this.__initialized) {
      // The next screen could not be had: the menu is the way out of a fight that is over.
      this.setPauseButtonEnabled(true);
      return;
    }
    this.__initialized = true;
    game.LogService.addEntry(TransitionLog.FightScene, this.__constructionInfo.__fightInfo.uid);
    engine.musicPlayer.play(Sound.MusicFight, true);
    this.startFight();
    this.onInit.notify();
    if (this.__shouldDrawPortal) this.portal = new Portal(this.__fightSceneNode);
    this.startTutorial();
    platform.phone?.collectGarbage();
    this.heapAtStart = getHeapKb()?.used ?? 0;
  }

  /** Once; later calls change nothing. */
  startFight(): void {
    if (this.fightStartTime !== undefined) return;
    const info = this.__constructionInfo;
    this.__sceneLayer.setContentSize(this.getContentSize());
    this.addChild(this.__sceneLayer, 0);
    const place = attachPlace(this.__sceneLayer, Utils.getFightBackgroundImage(info.__fightInfo));
    if (place) continueBeyondEdges(place);
    log(`Starting fight ${info.__fightInfo.uid}`);
    const leftTeam = info.getLeftTeam();
    const rightTeam = info.getRightTeam();
    this.__fightSceneNode.setContentSize(this.getContentSize());
    this.__sceneLayer.addChild(this.__fightSceneNode, 0);
    this.addChild(this.targetIndicatorsLayer, 1);
    const hud = this.__buildUi(info.__playerConsumableSlotsNumber);
    hud.abilityPressed.connect((index) => this.presses.__handleAbilitySlotPressed(index));
    hud.consumablePressed.connect((index) => this.presses.__handleConsumableSlotPressed(index));
    this.showConsumables(leftTeam);
    this.calculator = info.__makeCalculator();
    try {
      const { Balance, PlayerEntity, services } = game;
      this.calculator.init(Balance, services.statistics, PlayerEntity, leftTeam, rightTeam);
    } catch (problem) {
      error(problem, "calculator_init");
      this.__paused = true;
      this.showErrorModal();
    }
    this.player = new Player(this, leftTeam, rightTeam);
    this.scheduleUpdate();
    this.showLoader();
    this.warmUp.loadCachedResources([leftTeam, rightTeam], () => this.hideLoader());
    this.state = FightScene.StateFight;
    this.fightStartTime = platform.now();
  }

  /** At most one of the two. */
  private startTutorial(): void {
    const { tutorialService } = game.services;
    const id = ["fight", "consumables_usage"].find((candidate) =>
      tutorialService.isTutorialNeeded(candidate),
    );
    if (id) tutorialService.startTutorial(id, { scene: this });
  }

  override onExit(): void {
    this.leaveScene.notify();
    super.onExit();
  }

  override cleanup(): void {
    this.player?.cleanup();
    platform.phone?.collectGarbage();
    const heap = getHeapKb();
    if (heap) {
      log(`Memory: ${heap.used} / ${heap.total}`);
      log(`Memory: ${heap.used - this.heapAtStart} diff`);
    }
    super.cleanup();
  }

  // ── Every frame ──

  override update(dt: number): void {
    if (!this.__paused && this.warmUp.__cachedImagesLoadingCompleted) {
      try {
        if (!this.player.process(this.calculator.cmd)) this.advanceCalculator(dt);
      } catch (problem) {
        error(problem, "calculator");
        this.showErrorModal();
      }
      this.watchForStandstill(dt);
    }
    this.__fightUIController.update(dt);
  }

  private advanceCalculator(dt: number): void {
    if (this.__calculatorPaused) return;
    const fightSeconds = this.calculator.update(dt);
    this.standstill = 0;
    for (const slot of [...this.__abilities, ...this.__consumables]) {
      slot.updateTimer(fightSeconds);
      // The last blow may still have to be shown.
      if (this.calculator.finished) slot.setWaiting(true);
    }
  }

  /** Such as a wait for something that never happens. */
  private watchForStandstill(dt: number): void {
    if (this.state !== FightScene.StateFight || this.errorModal) return;
    this.standstill += dt;
    if (this.standstill * 1000 <= Config.FIGHT_SCENE_WAIT_TIMEOUT) return;
    error("Too long wait", "player");
    this.showErrorModal();
    this.__paused = true;
  }

  // ── Pause ──

  /** Counts: every true needs its false. */
  setPause(paused: boolean): void {
    this.__pauseConter = Math.max(0, this.__pauseConter + (paused ? 1 : -1));
    const isHeld = this.__pauseConter > 0;
    if (isHeld === this.__paused) return;
    this.__fightSceneNode.setPause(isHeld);
    this.__paused = isHeld;
    this.setStatePause(isHeld);
  }

  isPaused(): boolean {
    return this.__paused;
  }

  /** While true, standing still counts as no failure. */
  setStatePause(paused: boolean): void {
    this.state = paused ? FightScene.StatePause : FightScene.StateFight;
    if (!paused) this.standstill = 0;
  }

  isSelectionActive(): boolean {
    return this.presses.selection !== undefined;
  }

  getSelectTargetWorkflow(): SelectTargetWorkflow | undefined {
    return this.presses.selection;
  }

  /** Of a target or between abilities, if one is open. */
  cancelChoice(): void {
    this.presses.cancelChoice();
  }

  // ── Result ──

  onVictory(heroesStates: FightResult): void {
    this.finish(heroesStates, true);
  }

  onDefeat(heroesStates: FightResult): void {
    this.finish(heroesStates, false);
  }

  private finish(heroesStates: FightResult, isVictory: boolean): void {
    const name = isVictory ? "victory" : "defeat";
    log(`Finished fight ${this.__constructionInfo.__fightInfo.uid}: ${name}`);
    this.state = FightScene.StateFinished;
    this.setPauseButtonEnabled(false);
    this.portal?.close();
    this.portal = undefined;
    this.fightIsFinished.notify(heroesStates, isVictory);
    this.scheduleOnce(
      () => {
        this.__constructionInfo.__fightHandler(isVictory);
        this.animationFinished.notify(isVictory);
      },
      RESULT_DELAY_SECONDS,
      name,
    );
  }

  hasBrokenOff(): boolean {
    return this.errorModal !== undefined;
  }

  /** The simulation stops for good; what it has told already is still shown. */
  showErrorModal(): void {
    this.__calculatorPaused = true;
    if (this.errorModal) return;
    const modal = new FightErrorModal(this.__constructionInfo.__fightInfo.uid);
    this.errorModal = modal;
    modal.restartFightPressed.connect(() => this.btnRestartFightPressed.notify());
    modal.leaveFightPressed.connect(() => this.btnQuitPressed.notify());
    Navigator.showModal(modal);
  }

  // ── What the played objects need ──

  /** Before the screen enters: whether the enemies come through a portal. */
  shouldDrawPortal(isDrawn: boolean): void {
    this.__shouldDrawPortal = isDrawn;
  }

  getGameObjectsLayer(): SceneNode {
    return this.__sceneLayer;
  }

  getGameObjectsRootNode(): FightSceneNode {
    return this.__fightSceneNode;
  }

  getCampaignMission(): Mission | undefined {
    return this.__constructionInfo.__mission;
  }

  /** Once the fight goes on: whatever holds it, such as the menu, wants the player's answer first. */
  announceMob(unit: UnitObject): void {
    const root = this.getRootWidget();
    if (this.__paused) this.whileShown.after(1, () => this.announceMob(unit));
    else if (root) new UnitAnnouncementController(root, unit, this);
  }

  runDialogue(dialogueId: string, onEnd: () => void): void {
    runStory(this, dialogueId, onEnd);
  }
}
