// One fight of a mission: from the server's leave to start it, through its stories and its screen, to the
// server's word on its end. The mission makes one for each fight and decides what follows.
import { Event } from "#engine/events/event";
import type { FightInfo } from "#game_core/campaign/fight_info";
import type { Mission } from "#game_core/campaign/mission";
import type { Rewards } from "#game_core/campaign/rewards";
import type { UnlockedHero } from "#game_core/campaign/unlocked_hero";
import { DialogTriggerType } from "#game_core/model/enums";
import type { FinishFightAnswer, Id, PointRequest, StartFightAnswer } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { error } from "../../../core/log/client_log";
import { Navigator } from "../../../core/navigation/navigator";
import { runningScene } from "../../../core/navigation/running_scene";
import type { CommandResult } from "../../../core/network/commands_processor";
import { FinishFightCommand } from "../../../core/network/finish_fight_command";
import { StartFightCommand } from "../../../core/network/start_fight_command";
import { game } from "../../../globals";
import type { FightResult } from "../../../player/fight_stage";
import type { FightScene } from "../../../scenes/fight/fight_scene/fight_scene";
import type { FightSceneConstructionInfo } from "../../../scenes/fight/fight_scene/fight_scene_construction_info";
import { tellAccountLevel } from "../../events/tell_account_level";
import { runStory } from "../../fight/run_story";
import { Utils } from "../../ui/utils";
import { FightEndReport } from "./fight_end_report";
import {
  serializeEquippedConsumables,
  serializeHeroesStates,
  serializeMissionState,
} from "./fight_report";
import { HeroUnlockInFightService } from "./hero_unlock_in_fight_service";
import { beginWithUnlockedHero, hasPortal, makeFightSceneConstructionInfo } from "./make_fight";

/** Where the fight belongs. */
export interface FightContext {
  /**
   * With fightIndex this says which fight of which mission is meant: its ids go into the start
   * request and the end report, and findMission looks the mission up by them.
   */
  missionId: PointRequest;
  missionRewards: Rewards;
  /** Within the mission, from 0. */
  fightIndex: number;
}

export interface FightResultRecord {
  victory: boolean;
  heroesStates: FightResult;
  /** From the server's answer on, as it came. */
  missionState?: string;
  /**
   * Set together with missionState in onDone. It is still undefined while eventFightIsFinished is
   * told, so read it from eventFinished on.
   */
  finishMissionResult?: Extract<FinishFightAnswer, { success: true }>["finishMissionResult"];
}

/**
 * "normal" or "manual" while the start request is out, "ready" once takeFight knows the fight,
 * "fight" from startFight on. A direct run_first begins at "ready".
 */
type State = "normal" | "manual" | "ready" | "fight";

/**
 * The three ways in, run_first, run_continue and run_manual, pass through takeFight and meet in
 * startFight, which has the scene wired up by connect. From there the scene's own events drive the
 * end: handleFightEnd records and reports the result, handleVisualsEnd plays the closing story,
 * and the report leads to eventFinished or eventFailed. Connect listeners before calling a run
 * method, since run_first can fail within the call.
 */
export class FightWorkflow<Owner = unknown> {
  static readonly STATE_NORMAL_START = "normal";
  static readonly STATE_MANUAL_START = "manual";
  static readonly STATE_READY = "ready";
  static readonly STATE_FIGHT = "fight";
  static readonly makeFightSceneConstructionInfo = makeFightSceneConstructionInfo;

  /** The fight is unknown, the server refused its start, or the player gave up reporting its end. */
  readonly eventFailed = new Event<[workflow: this]>("fight_workflow.failed");
  /** After `run_manual`: `continue` starts the fight. */
  readonly eventReady = new Event<[workflow: this]>("fight_workflow.ready");
  /**
   * Told when the record for the scene is complete and before navigation begins. A restart of the
   * scene only runs connect again and does not tell this.
   */
  readonly eventWillNavigateToFightScene = new Event("fight_workflow.will_navigate.fight_scene");
  /**
   * Told before the end is reported to the server. The record is the one that getResult returns
   * and onDone later completes, so a listener that keeps it will see the server's fields appear.
   */
  readonly eventFightIsFinished = new Event<[result: FightResultRecord]>(
    "fight_workflow.fight_is_finished",
  );
  /** The server has answered, and all has been seen. */
  readonly eventFinished = new Event<[workflow: this]>("fight_workflow.finished");
  readonly eventQuitRequest = new Event("fight_workflow.quit_request");

  readonly __state: {
    state?: State;
    playerFightId?: Id;
    unlockHeroInFight?: UnlockedHero;
    result?: FightResultRecord;
    /** What the end of the fight still waits for. */
    waiting?: { server: boolean; visuals: boolean };
  } = {};
  private report: FightEndReport<FinishFightAnswer> | undefined;
  __fight: FightInfo | undefined;
  __additionalData: FightContext | undefined;

  /** `onFailure` is called when the request for a start did not get through. */
  constructor(
    private readonly owner: Owner,
    private readonly onFailure: (owner: Owner) => void,
    private readonly fights: { get(fightUid: string): FightInfo | null | undefined },
  ) {}

  // ── Start ──

  /** For a fight that the server has started already, as it does with a mission's first. */
  run_first(fightUid: string, serverFightId: Id, context?: FightContext): void {
    // run_continue passes no context on, so the one that requestStart has stored stays in force.
    // The copy is shallow: missionRewards is still shared with the caller.
    if (context) this.__additionalData = { ...context };
    const fight = this.takeFight(fightUid, serverFightId);
    if (!fight) return;
    const story = fight.getDialogWithType(DialogTriggerType.FIGHT_START);
    this.playStory(story?.dialogueId, () => this.startFight(fight));
  }

  /** Asks the server and starts at once. */
  run_continue(fightUid: string, context: FightContext): void {
    this.requestStart(fightUid, context, "normal", (answer) =>
      this.run_first(answer.fightUid, answer.id),
    );
  }

  /** Asks the server and waits for `continue`. */
  run_manual(fightUid: string, context: FightContext): void {
    this.requestStart(fightUid, context, "manual", (answer) => {
      // No opening story is played on this path: the fight rests in "ready" until continue()
      // starts it directly.
      if (this.takeFight(answer.fightUid, answer.id)) this.eventReady.notify(this);
    });
  }

  isReady(): boolean {
    return this.__state.state === FightWorkflow.STATE_READY;
  }

  continue(): void {
    // Does nothing before the server's answer, when the state is still "manual", nor once it has
    // become "fight", so a repeated call does not start the fight again.
    if (this.isReady() && this.__fight) this.startFight(this.__fight);
  }

  getResult(): FightResultRecord | undefined {
    return this.__state.result;
  }

  cleanup(): void {
    // Only the listeners go. A start request under way is not cancelled here: its answer can still
    // move the state, and onFailure can still be called.
    this.eventFailed.disconnectAll();
    this.eventReady.disconnectAll();
    this.eventWillNavigateToFightScene.disconnectAll();
    this.eventFightIsFinished.disconnectAll();
    this.eventFinished.disconnectAll();
    this.eventQuitRequest.disconnectAll();
  }

  private requestStart(
    fightUid: string,
    context: FightContext,
    state: State,
    onStarted: (answer: Extract<StartFightAnswer, { success: true }>) => void,
  ): void {
    // Stored before the command goes out, because the steps that follow the answer read it:
    // findMission needs the ids, findJoiningHero the rewards and the index.
    this.__additionalData = { ...context };
    this.__state.state = state;
    new StartFightCommand({
      ...context.missionId,
      fightUid,
      equippedConsumables: serializeEquippedConsumables(),
    }).execute(
      this,
      (answer) => {
        if (answer.success) onStarted(answer);
        else this.eventFailed.notify(this);
      },
      () => this.onFailure(this.owner),
    );
  }

  /** The server may have chosen another fight than the one asked for. */
  private takeFight(fightUid: string, serverFightId: Id): FightInfo | undefined {
    const fight = this.fights.get(fightUid) ?? undefined;
    if (fight) {
      this.__fight = fight;
      this.__state.playerFightId = serverFightId;
      // Set only together with the fight and the server's id for it, so whoever finds isReady()
      // true also finds __fight, and handleFightEnd has an id to report.
      this.__state.state = FightWorkflow.STATE_READY;
    } else this.eventFailed.notify(this);
    return fight;
  }

  private playStory(dialogueId: string | undefined, onEnd: () => void): void {
    const scene = runningScene();
    // A story that cannot be shown is skipped and onEnd runs at once, within this call. Both the
    // start and the end of a fight hang on onEnd, so each path has to reach it.
    if (!dialogueId || !scene || !this.__fight) onEnd();
    else runStory(scene, dialogueId, onEnd, Utils.getFightBackgroundImage(this.__fight));
  }

  // ── The fight's screen ──

  private startFight(fight: FightInfo): void {
    if (!this.isReady()) {
      error(`FightWorkflow: incorrect state: ${this.__state.state}, expected: ready`);
    }
    const info = makeFightSceneConstructionInfo(fight);
    info.__mission = this.findMission();
    // Looked up once and kept, so that connect finds the same hero for each restart of the scene.
    this.__state.unlockHeroInFight = this.findJoiningHero();
    if (this.__state.unlockHeroInFight) {
      beginWithUnlockedHero(info, this.__state.unlockHeroInFight);
    }
    this.eventWillNavigateToFightScene.notify();
    this.__state.state = FightWorkflow.STATE_FIGHT;
    // Again for each restart after an error.
    Navigator.startFight(info, (scene) => this.connect(scene, info));
  }

  private findMission(): Mission | undefined {
    const { arcUid, pointUid } = this.__additionalData?.missionId ?? {};
    if (!arcUid || !pointUid) return undefined;
    // A point may name its mission in missionUid. If it names none, or the arc has no such point,
    // the point's own uid serves as the mission's.
    const point = game.PointsDatabase.getPoints(arcUid).find(({ uid }) => uid === pointUid);
    return game.MissionsDatabase.getMission(point?.missionUid ?? pointUid);
  }

  /** Who joins in this very fight and is not with the player yet. */
  private findJoiningHero(): UnlockedHero | undefined {
    const { missionRewards, fightIndex = 0 } = this.__additionalData ?? {};
    const hero = missionRewards?.account?.unlockedHero;
    if (!hero || game.Profile.getHeroes().getByUid(hero.uid)) return undefined;
    // fightId counts from 1 and fightIndex from 0: a hero with fightId 3 joins where fightIndex is
    // 2, since 2 + 1 is 3.
    return hero.unlockType?.fightId === fightIndex + 1 ? hero : undefined;
  }

  private connect(scene: FightScene, { __fightInfo: fight }: FightSceneConstructionInfo): void {
    // What an attempt that broke off has left must not count.
    game.services.statistics.flushData();
    scene.fightIsFinished.connect((heroesStates, victory) =>
      this.handleFightEnd(scene, heroesStates, victory),
    );
    scene.animationFinished.connect((victory) => this.handleVisualsEnd(victory));
    scene.btnQuitPressed.connect(() => this.eventQuitRequest.notify());
    scene.shouldDrawPortal(hasPortal(fight));
    const hero = this.__state.unlockHeroInFight;
    if (!hero) return;
    // The service is made anew for every scene, so a restarted attempt watches the first hero's
    // health from the beginning, with no triggers left over.
    scene.onInit.connect(() => {
      const service = new HeroUnlockInFightService(scene);
      service.unlockHeroInFight(hero, Utils.getFightBackgroundImage(fight));
      scene.getRootWidget()?.addComponent(service);
    });
  }

  // ── End ──

  private handleFightEnd(scene: FightScene, heroesStates: FightResult, victory: boolean): void {
    const { statistics } = game.services;
    // Serialized before flushData: the other way round, the report would lose what this fight has
    // gathered.
    const facts = SerializationService.serialize(statistics.getData());
    statistics.flushData();
    const result: FightResultRecord = { victory, heroesStates };
    this.__state.result = result;
    this.eventFightIsFinished.notify(result);
    const data = {
      ...(this.__additionalData?.missionId ?? { arcUid: "", pointUid: "" }),
      id: this.__state.playerFightId ?? -1,
      victory,
      consumableInventory: SerializationService.serialize(
        game.PlayerEntity.getConsumableInventory(),
      ),
      missionState: serializeMissionState(scene.calculator),
      heroesStates: serializeHeroesStates(heroesStates),
      statistics: facts,
    };
    // Built once, outside the report's send function, so that sending again carries the same data,
    // as it stood when the fight ended.
    const command = new FinishFightCommand(data);
    this.report = new FightEndReport<FinishFightAnswer>(scene, {
      message: { path: "campaign/finishFight", data },
      send: (onAnswer, onFailure) => sendEnd(command, onAnswer, onFailure),
      onDone: ({ missionState, finishMissionResult }) => {
        // Writes into the record already handed out instead of replacing it, and before
        // eventFinished, whose listeners can then read it whole.
        Object.assign(result, { missionState, finishMissionResult });
        this.eventFinished.notify(this);
      },
      onGivenUp: () => this.eventFailed.notify(this),
    });
    this.__state.waiting = this.report.waiting;
    this.report.send();
  }

  private handleVisualsEnd(victory: boolean): void {
    // Asked before the story: if the server has already answered, no loader is shown.
    if (this.__state.waiting?.server) runningScene()?.showLoader();
    const story = victory
      ? this.__fight?.getDialogWithType(DialogTriggerType.FIGHT_OVER)
      : undefined;
    // After a defeat, or a victory without a story, the report hears at once that the visuals are
    // over; otherwise only when the story ends.
    this.playStory(story?.dialogueId, () => this.report?.visualsEnded());
  }
}

/**
 * Splits the processor's one handler into answer and failure. The profile is updated before
 * onAnswer, so listeners of eventFinished find the new state there. A failed result leaves the
 * profile alone.
 */
function sendEnd(
  command: FinishFightCommand,
  onAnswer: (answer: FinishFightAnswer) => void,
  onFailure: () => void,
): void {
  const handle = (_: unknown, result: CommandResult<FinishFightAnswer>) => {
    if (!result.success) return onFailure();
    tellAccountLevel(result.payload.account?.level ?? 0);
    game.Profile.updateState(result.payload);
    onAnswer(result.payload);
  };
  game.services.commandsProcessor.process(command, handle, undefined);
}
