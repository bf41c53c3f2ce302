// One mission from its preview to its result: the server's leave or an automatic fight, one fight after
// another with a rest between them, the way back into it after a restart, and the way out.
import { Event } from "#engine/events/event";
import type { Mission } from "#game_core/campaign/mission";
import type { MissionState } from "#game_core/campaign/mission_state";
import { HeroStatus } from "#game_core/model/enums";
import type * as api from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Lifetime } from "../../../core/navigation/lifetime";
import { Navigator } from "../../../core/navigation/navigator";
import { rootOf } from "../../../core/navigation/root_of";
import { runningScene } from "../../../core/navigation/running_scene";
import { Server } from "../../../core/network/server";
import { keepUnheard } from "../../../core/network/unheard_messages";
import { game } from "../../../globals";
import type { TextKey } from "../../../l10n/strings";
import { AutofightResultModal } from "../../../modals/campaign/autofight_result/autofight_result_modal";
import { MissionAbortModal } from "../../../modals/campaign/mission_abort_modal";
import { MissionInfoController } from "../../../scenes/campaign/mission_info/mission_info_controller";
import { MissionProgressFightScene } from "../../../scenes/fight/fight_scene/mission_progress_fight_scene";
import { tellAccountLevel } from "../../events/tell_account_level";
import { askServer } from "../../ui/dialogs/ask_server";
import { ShowSuccessFalseModal } from "../../ui/dialogs/show_success_false_modal";
import { serializeEquippedConsumables } from "../fight/fight_report";
import { type FightContext, type FightResultRecord, FightWorkflow } from "../fight/fight_workflow";
import { rereadPlayer } from "../reread_player";
import { EnergyRequest, hasEnergy } from "./energy_request";
import { FightsDatabase } from "./fights_database";
import { leaveMission, showMissionEnd, takeMissionEnd, takeVictory } from "./mission_end";
import { connectHeroActions, connectRuneActions } from "./preparation";

/** From the start of the walk-in to its panel. */
const WALK_IN_MS = 500;

/**
 * CampaignWorkflow fills vertexUid and missionUid with the same string. The start request sends
 * missionUid as its pointUid, while the fight's context sends vertexUid, so the two have to name
 * the same point.
 */
export interface MissionInfo {
  arcId: string;
  /** The point on the map. */
  vertexUid: string;
  missionUid: string;
}

/**
 * Whoever makes a mission connects to its two events, calls run() once and calls cleanup() when
 * either event has arrived. In between, __currentFightIndex, the last entry of __workflows and
 * __state.visual together tell which fight is due, whether the server has answered for it and
 * whether the player has agreed to it.
 */
export class CampaignMissionWorkflow {
  static readonly STATE_ANNOUNCE = "announce";
  static readonly STATE_BETWEEN_FIGHTS = "between_fights";
  static readonly STATE_IN_FIGHT = "in_fight";
  /** The one that was run last. */
  static current: CampaignMissionWorkflow | undefined;

  readonly missionResultViewed = new Event<
    [unlockedHero: api.UnlockedHeroAnswer | undefined, pointsOpened: boolean, workflow: this]
  >("mission_workflow.finished");
  readonly missionAborted = new Event<[workflow: this]>("mission_workflow.abort");
  readonly __mission: Mission;
  /**
   * Only "between_fights" holds a ready fight back. Unset, as it stays for a new player's first
   * fight, it counts as leave to start, just as "announce" and "in_fight" do.
   */
  readonly __state: { visual?: "announce" | "between_fights" | "in_fight" } = {};
  /** Of the next fight to play. */
  __currentFightIndex = 0;
  pointsOpened = false;
  /**
   * It stays -1 until the server grants the start or resume() reads the number from the saved
   * state. An abort names the mission by it.
   */
  private __currentMissionServerId: api.Id = -1;
  private __unlockedHero: api.UnlockedHeroAnswer | undefined;
  private __missionInfoController: MissionInfoController | undefined;
  /** The last one is the present fight. */
  private readonly __workflows: FightWorkflow<CampaignMissionWorkflow>[] = [];
  /** Of the panel between two fights, while that is on show. */
  private panel: MissionInfoController | undefined;
  /**
   * Set when a start fails and cleared by makeFight(). The panel's fight button reads it to decide
   * whether a new FightWorkflow must be prepared before it can start anything.
   */
  private hasNextFightFailed = false;
  private readonly lifetime = new Lifetime();

  /**
   * The body is built anew at each send, so a try repeated after a refusal carries the team and
   * the consumables as they are then. No FightWorkflow exists until the server has granted the
   * start.
   */
  private readonly startRequest = new EnergyRequest({
    name: "startMission",
    endpoint: Server.startMission,
    deadline: "__repeatFightStartFail",
    body: () => ({ team: teamIds(), fight: this.describeFirstFight() }),
    onGranted: ({ mission, fight }) => {
      // This mark lets handleFightPressed skip the energy check. The granted start uses it up, so
      // that it cannot cover another start of the same mission.
      game.Profile.paidMissionUid = undefined;
      this.__currentMissionServerId = mission.id;
      // The uid is the one from the answer, not the one that was asked for: the server may have
      // put a random encounter in its place, which FightsDatabase then looks up.
      this.makeFight().run_first(fight.fightUid, fight.id, this.fightContext());
    },
  });

  private readonly autofightRequest = new EnergyRequest({
    name: "startAutofight",
    endpoint: Server.startCampaignAutofight,
    deadline: "__repeatAutoFightFail",
    body: () => ({ missionUid: this.__missionInfo.missionUid, team: teamIds() }),
    // This runs for a refusal too, and before onGranted. An answer without an account counts as
    // level 0.
    onAnswer: ({ account }) => tellAccountLevel(account?.level ?? 0),
    onGranted: ({ rewards }) => {
      // The server ends whatever mission was under way.
      game.Profile.paidMissionUid = undefined;
      this.showAutofightResult(rewards);
    },
  });

  constructor(private readonly __missionInfo: MissionInfo) {
    const mission = game.MissionsDatabase.getMission(__missionInfo.missionUid);
    if (!mission) throw new Error(`There is no mission "${__missionInfo.missionUid}"`);
    this.__mission = mission;
  }

  getMissionInfo(): MissionInfo {
    return this.__missionInfo;
  }

  /** `shouldContinue`: the mission is under way, and goes on after the last fight that its state names. */
  run(state?: MissionState, shouldContinue = false): void {
    CampaignMissionWorkflow.current = this;
    const preview = this.makeController();
    this.__missionInfoController = preview;
    // Both buttons are connected ahead of the branches below because the preview serves a resumed
    // mission as well. The back button is left to the branches, since it closes an unstarted
    // mission but asks to abort one under way.
    preview.onFight.connect(() => this.handleFightPressed());
    preview.onAutofight.connect(() => this.handleAutofightPressed());
    connectHeroActions(preview);
    if (shouldContinue && state) this.resume(state, preview);
    else if (game.CampaignProgressService.isPlayerNew()) {
      // A new player sees no preview. The first fight is requested directly, past the checks of
      // energy and team that handleFightPressed makes.
      runningScene()?.lifetime.after(1, () => this.startFight());
    } else {
      preview.onBack.connect(() => preview.hideAnnouncement());
      connectRuneActions(preview);
      this.__state.visual = CampaignMissionWorkflow.STATE_ANNOUNCE;
      preview.announce();
    }
  }

  cleanup(): void {
    this.lifetime.end();
    // splice(0) empties the list before the fights are cleaned up, so a second call finds none of
    // them again.
    for (const workflow of this.__workflows.splice(0)) workflow.cleanup();
    this.missionResultViewed.disconnectAll();
    this.missionAborted.disconnectAll();
  }

  private makeController(): MissionInfoController {
    return new MissionInfoController({ mission: this.__mission, team: game.Profile.getTeam() });
  }

  // ── Start ──

  private handleFightPressed(): void {
    // A mission under way was paid for at its start.
    const { uid, energyCost } = this.__mission;
    const isPaid = this.__currentFightIndex > 0 || game.Profile.paidMissionUid === uid;
    // Energy equal to the cost is enough: at a cost of 6, a player with 5 is offered a refill and
    // one with 6 goes on to the check of the team.
    if (!isPaid && !hasEnergy(energyCost)) this.startRequest.sendAfterRefill(this);
    else if (isTeamAvailable()) this.startFight();
  }

  private startFight(): void {
    // Only the first fight needs the paid start request. A higher index gets here after resume(),
    // when the mission already has its number and the fight can be made at once. Between fights of
    // a running session the panel uses prepareNextFight() instead.
    if (this.__currentFightIndex === 0) this.startRequest.send();
    else this.makeFight().run_continue(this.nextFightUid(), this.fightContext());
  }

  private describeFirstFight() {
    return {
      arcUid: this.__missionInfo.arcId,
      pointUid: this.__missionInfo.missionUid,
      fightUid: this.nextFightUid(),
      equippedConsumables: serializeEquippedConsumables(),
    };
  }

  /**
   * The result's repeat button comes back here, so team and energy are checked again for each
   * repetition.
   */
  private handleAutofightPressed(): void {
    if (!isTeamAvailable()) return;
    if (hasEnergy(this.__mission.energyCost)) {
      this.__missionInfoController?.hideAnnouncement();
      this.autofightRequest.send();
    } else this.autofightRequest.sendAfterRefill(this);
  }

  private showAutofightResult(rewards: api.MissionRewardsAnswer): void {
    // It is still there when a refill came first.
    this.__missionInfoController?.hideAnnouncement();
    const repeatCost = this.__mission.energyCost;
    // takeVictory is more than a conversion: it also clears the current mission state and the
    // temporary heroes. It must therefore run once for each granted answer, even if the modal is
    // changed.
    const modal = new AutofightResultModal({ ...takeVictory(rewards), repeatCost });
    modal.repeatPressed.connect(() => this.handleAutofightPressed());
    Navigator.showModal(modal);
  }

  private resume(state: MissionState, controller: MissionInfoController): void {
    const { fights } = this.__mission;
    const isFinished = ({ uid }: { uid: string }) => state.finishedFightsUids.includes(uid);
    // With fights a, b and c, of which a and b are finished, lastIndex is 1 and the next fight is
    // number 2, which is c. CampaignWorkflow.run comes this way only when at least one fight is
    // finished.
    const lastIndex = Math.max(0, fights.findLastIndex(isFinished));
    this.__currentFightIndex = lastIndex + 1;
    this.__currentMissionServerId = state.missionId;
    controller.onBack.connect(() => this.askToAbort());
    const fight = fights[lastIndex];
    if (!fight) throw new Error(`Mission "${this.__mission.uid}" has no fights`);
    const scene = new MissionProgressFightScene(
      FightWorkflow.makeFightSceneConstructionInfo(fight),
    );
    // Connected before the scene is run, so that its initialisation is not missed. The preview
    // made by run() then takes the panel's role, and a failed start is reported on it.
    scene.onInit.connect(() =>
      scene.whileShown.after(WALK_IN_MS, () => {
        this.__state.visual = CampaignMissionWorkflow.STATE_BETWEEN_FIGHTS;
        this.panel = controller;
        controller.showProgress(rootOf(scene), lastIndex, false, false);
      }),
    );
    Navigator.__runScene(scene);
  }

  // ── From fight to fight ──

  private nextFightUid(): string {
    return this.__mission.fights[this.__currentFightIndex]?.uid ?? "";
  }

  /**
   * The index is copied when the fight is set going. handleFightFinished raises the field later,
   * and the fight that is over keeps its own number.
   */
  private fightContext(): FightContext {
    const { arcId: arcUid, vertexUid: pointUid } = this.__missionInfo;
    return {
      missionId: { arcUid, pointUid },
      missionRewards: this.__mission.rewards,
      fightIndex: this.__currentFightIndex,
    };
  }

  /**
   * The index must already point at the fight to be played, because FightsDatabase takes it by
   * value here. Callers start the fight only after this returns, when its events are connected and
   * it is the last in the list.
   */
  private makeFight(): FightWorkflow<CampaignMissionWorkflow> {
    const fight = new FightWorkflow<CampaignMissionWorkflow>(
      this,
      this.lifetime.guard(() => this.tellStartFailed("dialog_server_fail")),
      new FightsDatabase(this.__currentFightIndex, this.__mission, game.MissionsDatabase),
    );
    fight.eventFailed.connect(() => {
      // A result means that the fight was played and only its report failed, so the mission is
      // aborted. Without one the fight never began, and the player can try again.
      if (fight.getResult()) this.giveUp();
      else this.tellStartFailed("dialog_server_success_false");
    });
    fight.eventReady.connect(() => this.startNextFightIfDue());
    fight.eventWillNavigateToFightScene.connect(() => {
      // Both are dropped as the fight scene takes over. A failure told after this finds no panel
      // and is shown as a dialog.
      for (const controller of [this.__missionInfoController, this.panel]) controller?.cleanup();
      this.__missionInfoController = this.panel = undefined;
    });
    fight.eventQuitRequest.connect(() => this.askToAbort());
    fight.eventFinished.connect(() => this.handleFightFinished(fight.getResult()));
    this.hasNextFightFailed = false;
    this.__workflows.push(fight);
    return fight;
  }

  private handleFightFinished(result: FightResultRecord | undefined): void {
    if (!result) return;
    const { campaignState } = game.CampaignProgressService;
    // Read before the new state replaces the old one. Going from 1 star to 2 shows a star on the
    // panel; an answer without a mission state leaves both numbers equal and shows none.
    const starsBefore = campaignState.currentMissionState?.earnedStarsAmount ?? 0;
    if (result.missionState) {
      const state = SerializationService.deserialize<MissionState>(result.missionState);
      campaignState.currentMissionState = state;
    }
    // A victory without a record of the mission's end is the only case that goes on. A defeat ends
    // the mission even when the record is absent.
    if (!result.victory || result.finishMissionResult) {
      this.end(result.finishMissionResult);
      return;
    }
    // This has to come before the index is raised, because lendHero() compares it with the fight
    // just won.
    this.lendHero();
    this.__currentFightIndex += 1;
    // The server counts it: a guest's health tells nothing of the team that has fought.
    this.showPanel((campaignState.currentMissionState?.earnedStarsAmount ?? 0) > starsBefore);
    // The panel comes first: it sets the state that makes a ready fight wait for the player, and
    // it is where a failed preparation is told. The request then runs while the player looks at
    // the panel.
    this.prepareNextFight();
  }

  /** Who joined in the fight that was just won stays for the rest of the mission. */
  private lendHero(): void {
    const hero = this.__mission.rewards?.account?.unlockedHero;
    const heroes = game.Profile.getHeroes();
    if (!hero || heroes.getByUid(hero.uid)) return;
    // fightId counts from 1 and the index from 0: after the fight at index 1 is won, only a hero
    // with fightId 2 joins.
    if (hero.unlockType?.fightId !== this.__currentFightIndex + 1) return;
    heroes.addTemporary(hero.instanceId, hero.uid, hero.level);
  }

  private showPanel(hasStar: boolean): void {
    this.__state.visual = CampaignMissionWorkflow.STATE_BETWEEN_FIGHTS;
    const root = runningScene()?.getRootWidget();
    if (!root) return;
    this.panel = this.makeController();
    this.panel.onBack.connect(() => this.askToAbort());
    this.panel.onFight.connect(() => {
      // The state changes first, or startNextFightIfDue() would return at once. After a failure a
      // new fight is prepared, and the loader shows until its eventReady calls the same method
      // again.
      this.__state.visual = CampaignMissionWorkflow.STATE_IN_FIGHT;
      if (this.hasNextFightFailed) this.prepareNextFight();
      this.startNextFightIfDue();
    });
    root.findChildByName("pane", true)?.removeFromParent();
    // The index was already raised, so the fight just won is one below it: after the first victory
    // it is 1 and the panel gets 0.
    this.panel.showProgress(root, this.__currentFightIndex - 1, true, hasStar);
  }

  private prepareNextFight(): void {
    this.makeFight().run_manual(this.nextFightUid(), this.fightContext());
  }

  /** It takes both the server's answer and the player's word, whichever comes last. */
  private startNextFightIfDue(): void {
    // If the answer comes first, this return leaves the fight waiting and the button starts it. If
    // the button comes first, the loader is shown and eventReady starts it.
    if (this.__state.visual === CampaignMissionWorkflow.STATE_BETWEEN_FIGHTS) return;
    const fight = this.__workflows.at(-1);
    if (fight?.isReady()) {
      runningScene()?.hideLoader();
      fight.continue();
    } else runningScene()?.showLoader();
  }

  private tellStartFailed(reason: TextKey): void {
    this.hasNextFightFailed = true;
    const scene = runningScene();
    if (this.panel) {
      // Back to waiting, so that only another press of the button can start a fight.
      this.__state.visual = CampaignMissionWorkflow.STATE_BETWEEN_FIGHTS;
      this.panel.showProgressFailure(reason);
    } else if (scene) ShowSuccessFalseModal(rootOf(scene), null, new LocalizedString(reason));
  }

  // ── End ──

  private end(record: FightResultRecord["finishMissionResult"]): void {
    // The rewards and progress are taken before any screen opens. What the listener will need is
    // kept in fields, because handleResultViewed() runs only after the player has closed the
    // screens.
    const { result, pointsOpened, unlockedHero } = takeMissionEnd(this.__missionInfo, record);
    this.pointsOpened = pointsOpened;
    this.__unlockedHero = unlockedHero;
    showMissionEnd(result, () => this.handleResultViewed());
  }

  handleResultViewed(): void {
    // Asked again when the next screen could not be had: nobody listens any more.
    if (this.lifetime.isOver) Navigator.navigateBack();
    else this.missionResultViewed.notify(this.__unlockedHero, this.pointsOpened, this);
  }

  private askToAbort(): void {
    const modal = new MissionAbortModal();
    modal.okPressed.connect(() => {
      const scene = runningScene();
      if (!scene) return;
      MissionInfoController.instance = undefined;
      // Taken once, so that the request and the message kept after a failure name the same run. It
      // reads the current progress and must precede leaving the mission.
      const run = this.describeRun();
      askServer(Server.abortMission, run, {
        name: "abortMission",
        host: rootOf(scene),
        onGranted: () => this.leave(),
        // A refusal is passed back and the player stays in the mission. Only a failure without one
        // leads out, with the abort kept for later.
        onFailed: (refusal) => refusal || this.leaveUnheard(run),
      });
    });
    Navigator.showModal(modal);
  }

  /** The end of a fight could not be reported. */
  private giveUp(): void {
    const run = this.describeRun();
    Server.abortMission(
      run,
      undefined,
      () => this.leave(),
      () => this.leaveUnheard(run),
    );
  }

  /** The player is free at once, and the mission does not come back to him at the next login. */
  private leaveUnheard(run: api.AbortMissionRequest): void {
    keepUnheard({ path: "campaign/abortMission", data: run });
    this.returnToMap();
  }

  private describeRun(): api.AbortMissionRequest {
    const { arcId, vertexUid } = this.__missionInfo;
    const pointUid = game.CampaignProgressService.getCurrentPoint()?.pointUid ?? vertexUid;
    return { arcUid: arcId, pointUid, missionId: this.__currentMissionServerId };
  }

  /** The server never hears of runes thrown in a fight that has no end, and may have paid for an end it has heard of. */
  private leave(): void {
    rereadPlayer(() => this.returnToMap());
  }

  private returnToMap(): void {
    // The state is cleared before the event, since the listener opens the map and then cleans this
    // workflow up.
    leaveMission();
    this.missionAborted.notify(this);
  }
}

function teamIds(): string[] {
  return game.Profile.getTeam().map(({ heroId }) => heroId);
}

function isTeamAvailable(): boolean {
  // An empty team passes, as every() is true when there is nothing to test.
  return game.Profile.getTeam().every(({ status }) => status === HeroStatus.Available);
}
