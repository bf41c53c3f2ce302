// The player's tasks of the day as the server last named them. Only the server counts their progress.

import { EventType } from "#game_core/model/enums";
import type { DailyMissionRecord, Id } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { runningRoot } from "../../../core/navigation/root_of";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { newLocalEvent } from "../../events/new_local_event";
import { ShowSuccessFalseModal } from "../../ui/dialogs/show_success_false_modal";
import { EXP_SPHERE } from "../stock";
import { takeAccountRewards } from "../take_rewards";

/** Changed in place by later answers. */
export interface DailyMission extends Omit<DailyMissionRecord, "expiresAt"> {
  /** On the server's clock. */
  expiresAt: Date;
}

export interface RewardInfo {
  icon?: string;
  amount?: number;
}

export class DailyMissionsService {
  static readonly MissionStatusActive = 0;
  static readonly MissionStatusCompleted = 1;
  static readonly MissionStatusCollected = 3;

  /** In the order of their first coming. */
  private missions: DailyMission[] = [];
  private readonly beingCollected = new Set<Id>();

  /** Takes the whole list: a mission that it lacks is gone. */
  updateState(records: readonly DailyMissionRecord[]): void {
    for (const record of records) this.merge(record);
    const listed = new Set(records.map(({ id }) => id));
    this.missions = this.missions.filter(({ id }) => listed.has(id));
  }

  getCurrentMissions(): readonly DailyMission[] {
    return this.missions;
  }

  getMissionById(id: Id): DailyMission | undefined {
    return this.missions.find((mission) => mission.id === id);
  }

  /** The one part of the reward that stands for all of it. */
  getMissionRewardInfo(id: Id): RewardInfo {
    const reward = this.getMissionById(id)?.rewards.account ?? {};
    const { hard = 0, reputation = 0, softCurrency = 0, consumables } = reward;
    if (hard > 0) return { icon: "textures_ui:ico_hard", amount: hard };
    if (reputation > 0) return { icon: "textures_ui:ico_reputation", amount: reputation };
    if (softCurrency > 0) return { icon: "textures_ui:ico_soft", amount: softCurrency };
    const [first] = consumables ?? [];
    if (!first) return {};
    const isSphere = first.consumableUid === EXP_SPHERE;
    return { icon: isSphere ? "textures_ui:ico_sphere_small" : undefined, amount: first.amount };
  }

  /** Money and the mission's new status come with the answer as they do with any other. */
  collectMissionReward(id: Id): void {
    if (this.beingCollected.has(id)) return;
    this.beingCollected.add(id);
    const tellFailure = () => {
      this.beingCollected.delete(id);
      ShowSuccessFalseModal(runningRoot());
    };
    Server.collectDailyMission(
      { id },
      undefined,
      (answer) => {
        if (!answer.success) return tellFailure();
        this.beingCollected.delete(id);
        takeAccountRewards(answer.rewards.account);
      },
      tellFailure,
    );
  }

  private merge(record: DailyMissionRecord): void {
    const { id, status, progress } = record;
    const expiresAt = SerializationService.deserialize<Date>(record.expiresAt);
    const held = this.getMissionById(id);
    if (!held) {
      this.missions.push({ ...record, expiresAt });
      return;
    }
    const isJustDone =
      status === DailyMissionsService.MissionStatusCompleted && held.status !== status;
    Object.assign(held, { status, progress, expiresAt });
    if (!isJustDone) return;
    game.eventsQueue.enqueueEvent(
      newLocalEvent(EventType.DailyMissionComplete, { objectId: id, data: held }),
    );
  }
}
