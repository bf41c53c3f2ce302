// One mission from its start to its result: the server's leave, one fight after another, what was earned.
// It goes from fight to fight by itself; a preview and a rest between the fights have no screens yet.
import { Event } from "#engine/events/event";
import type { Widget } from "#engine/ui/widget";
import type { FightInfo } from "#game_core/campaign/fight_info";
import { Mission } from "#game_core/campaign/mission";
import type { MissionState } from "#game_core/campaign/mission_state";
import type { Id, UnlockedHeroAnswer } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { platform } from "#platform/platform";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Navigator } from "../../../core/navigation/navigator";
import { runningScene } from "../../../core/navigation/running_scene";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { ServerRequestWithModal } from "../../ui/dialogs/server_request_with_modal";
import { ShowSuccessFalseModal } from "../../ui/dialogs/show_success_false_modal";
import { UserDialog } from "../../ui/dialogs/user_dialog";
import { serializeEquippedConsumables } from "../fight/fight_report";
import { type FightResultRecord, FightWorkflow } from "../fight/fight_workflow";
import type { MissionResultData } from "../mission_result_data";
import { takeAccountRewards, takeHeroesRewards } from "../take_rewards";
import { openNextArc } from "./open_next_arc";

const RANDOM_ENCOUNTER = "random_encounter";

export interface MissionInfo {
  arcId: string;
  /** The point on the map. */
  vertexUid: string;
  missionUid: string;
}

type MissionEnd = NonNullable<FightResultRecord["finishMissionResult"]>;

export class CampaignMissionWorkflow {
  readonly missionResultViewed = new Event<
    [unlockedHero: UnlockedHeroAnswer | undefined, pointsOpened: boolean, workflow: this]
  >("mission_workflow.finished");
  readonly missionAborted = new Event<[workflow: this]>("mission_workflow.abort");
  readonly __mission: Mission;
  __currentFightIndex = 0;
  private __currentMissionServerId: Id = -1;
  private readonly __workflows: FightWorkflow<CampaignMissionWorkflow>[] = [];

  constructor(private readonly __missionInfo: MissionInfo) {
    const mission = game.MissionsDatabase.getMission(__missionInfo.missionUid);
    if (!mission) throw new Error(`There is no mission "${__missionInfo.missionUid}"`);
    this.__mission = mission;
  }

  getMissionInfo(): MissionInfo {
    return this.__missionInfo;
  }

  /** With the state of a mission under way it goes on after the last fight that was won. */
  run(state?: MissionState): void {
    if (!state || state.finishedFightsUids.length === 0) {
      this.startMission();
      return;
    }
    this.__currentMissionServerId = state.missionId;
    const finished = new Set(state.finishedFightsUids);
    this.__currentFightIndex = 1 + this.fights.findLastIndex(({ uid }) => finished.has(uid));
    this.startNextFight();
  }

  cleanup(): void {
    for (const workflow of this.__workflows.splice(0)) workflow.cleanup();
    this.missionResultViewed.disconnectAll();
    this.missionAborted.disconnectAll();
  }

  private get fights(): readonly FightInfo[] {
    return this.__mission.fights;
  }

  // ── Fights ──

  private startMission(): void {
    const { arcId, missionUid } = this.__missionInfo;
    const fight = {
      arcUid: arcId,
      pointUid: missionUid,
      fightUid: this.fights[0]?.uid ?? "",
      equippedConsumables: serializeEquippedConsumables(),
    };
    ServerRequestWithModal(
      "startMission",
      Server.startMission,
      { team: game.Profile.getTeam().map(({ heroId }) => heroId), fight },
      this,
      (answer) => {
        if (!answer.success) {
          tellRefusal();
          return;
        }
        this.__currentMissionServerId = answer.mission.id;
        this.makeFight().run_first(answer.fight.fightUid, answer.fight.id, this.fightContext());
      },
      undefined,
      host(),
    );
  }

  private startNextFight(): void {
    const fight = this.fights[this.__currentFightIndex];
    if (fight) this.makeFight().run_continue(fight.uid, this.fightContext());
    else platform.log.error(`Mission "${this.__mission.uid}" has no further fight`);
  }

  private fightContext() {
    const { arcId: arcUid, vertexUid: pointUid } = this.__missionInfo;
    return {
      missionId: { arcUid, pointUid },
      missionRewards: this.__mission.rewards,
      fightIndex: this.__currentFightIndex,
    };
  }

  private makeFight(): FightWorkflow<CampaignMissionWorkflow> {
    const expected = this.fights[this.__currentFightIndex];
    const fights = { get: (uid: string) => findFight(expected, uid) };
    const workflow = new FightWorkflow<CampaignMissionWorkflow>(this, tellNoConnection, fights);
    workflow.eventFailed.connect(tellRefusal);
    workflow.eventQuitRequest.connect(() => this.askToAbort());
    workflow.eventFinished.connect(() => this.handleFightFinished(workflow.getResult()));
    this.__workflows.push(workflow);
    return workflow;
  }

  private handleFightFinished(result: FightResultRecord | undefined): void {
    if (!result?.missionState) return;
    const { campaignState } = game.CampaignProgressService;
    campaignState.currentMissionState = SerializationService.deserialize<MissionState>(
      result.missionState,
    );
    if (result.finishMissionResult) this.end(result.finishMissionResult);
    else {
      this.lendHero();
      this.__currentFightIndex += 1;
      this.startNextFight();
    }
  }

  /** Who joined in the fight that was just won stays for the rest of the mission. */
  private lendHero(): void {
    const hero = this.__mission.rewards?.account?.unlockedHero;
    const heroes = game.Profile.getHeroes();
    if (!hero || heroes.getByUid(hero.uid)) return;
    if (hero.unlockType?.fightId !== this.__currentFightIndex + 1) return;
    heroes.addTemporary(hero.instanceId, hero.uid, hero.level);
  }

  // ── End ──

  private end({ victory, rewards, nextArcUid }: MissionEnd): void {
    const { arcId, vertexUid } = this.__missionInfo;
    const progress = game.CampaignProgressService;
    const state = progress.getCurrentMissionState();
    const heroes = takeHeroesRewards(rewards.heroes.units);
    // The stars are read from the mission's state: it must still be there.
    const pointsOpened = victory && progress.markPointPassed(arcId, vertexUid);
    if (victory) openNextArc(nextArcUid);
    this.leave();
    const { account } = rewards;
    const result: MissionResultData = { ...heroes, victory, softCurrency: 0, reputation: 0 };
    if (victory && account) {
      Object.assign(result, takeAccountRewards(account), {
        softCurrency: account.softCurrency,
        reputation: account.reputation ?? 0,
        hard: account.hard,
        shouldShowStars: true,
        earnedStars: state?.earnedStarsAmount,
        maxStars: Math.min(state?.finishedFightsUids.length ?? 0, Mission.MaxStars),
      });
    }
    const unlockedHero = (victory && account?.unlockedHero) || undefined;
    Navigator.showMissionResult(result, (scene) =>
      scene.closed.connect(() => this.missionResultViewed.notify(unlockedHero, pointsOpened, this)),
    );
  }

  private leave(): void {
    game.CampaignProgressService.clearCurrentMissionState();
    game.Profile.getHeroes().clearTemporary();
  }

  private askToAbort(): void {
    const dialog = new UserDialog(new LocalizedString("chapter_leave_text"), [
      { text: new LocalizedString("chapter_leave_btn_ok"), value: UserDialog.ResultOk },
      { text: new LocalizedString("chapter_leave_btn_cancel"), value: UserDialog.ResultCancel },
    ]);
    dialog.finished.connect(() => {
      dialog.close();
      if (dialog.getResult() === UserDialog.ResultOk) this.abort();
    });
    dialog.show(host());
  }

  private abort(): void {
    const { arcId: arcUid, vertexUid: pointUid } = this.__missionInfo;
    ServerRequestWithModal(
      "abortMission",
      Server.abortMission,
      { arcUid, pointUid, missionId: this.__currentMissionServerId },
      this,
      (answer) => {
        if (!answer.success) {
          tellRefusal();
          return;
        }
        this.leave();
        this.missionAborted.notify(this);
      },
      undefined,
      host(),
    );
  }
}

/** The server may send a random encounter in place of the fight that was due. */
function findFight(expected: FightInfo | undefined, uid: string): FightInfo | undefined {
  if (!uid || uid === expected?.uid) return expected;
  const encounters = game.MissionsDatabase.getMission(RANDOM_ENCOUNTER)?.fights ?? [];
  return encounters.find((fight) => fight.uid === uid);
}

function host(): Widget {
  const root = runningScene()?.getRootWidget();
  if (!root) throw new Error("No screen is on show that could hold a dialog");
  return root;
}

/** The fight's screen leads nowhere any more: what the server knows of the mission is loaded anew. */
function tellRefusal(): void {
  ShowSuccessFalseModal(host(), returnToStart);
}

function tellNoConnection(): void {
  ShowSuccessFalseModal(host(), returnToStart, new LocalizedString("dialog_server_fail"));
}

function returnToStart(): void {
  Navigator.showDashboard(true);
}
