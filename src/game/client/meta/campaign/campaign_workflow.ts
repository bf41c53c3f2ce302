// Leads through the story: what the player picks among an arc's points is fought, heard or opened, and
// afterwards he is back among them.
import { DialogTriggerType, PointType } from "#game_core/model/enums";
import { PlayerHero } from "#game_core/model/player/player_hero";
import type { PassPointAnswer, UnlockedHeroAnswer } from "#game_core/proto/api";
import type { CampaignMap, CampaignMapPoint } from "../../../core/client_classes";
import { Navigator } from "../../../core/navigation/navigator";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { tellAccountLevel } from "../../events/tell_account_level";
import { runStory } from "../../fight/run_story";
import { ServerRequestWithModal } from "../../ui/dialogs/server_request_with_modal";
import { ShowSuccessFalseModal } from "../../ui/dialogs/show_success_false_modal";
import { CampaignMissionWorkflow } from "./campaign_mission_workflow";
import { openNextArc } from "./open_next_arc";

export class CampaignWorkflow {
  readonly __state: { currentArcId: string | null } = { currentArcId: null };
  __scene: CampaignMap | undefined;

  /** Goes on with a mission under way, else opens the arc, by default the one where the player was last. */
  run(arcId: string | null): void {
    const progress = game.CampaignProgressService;
    const state = progress.getCurrentMissionState();
    const current = progress.getCurrentPoint();
    if (state && state.finishedFightsUids.length > 0 && current) {
      this.__state.currentArcId = current.arcUid;
      this.startMission(state.missionUid);
    } else {
      const arc = arcId ?? current?.arcUid ?? progress.getOpenedArcsUids()[0];
      if (arc) this.__handleArcIsSelected(arc);
    }
  }

  runAndGoToMap(): void {
    const { arcUid, mapOffset } = game.CampaignProgressService.getCurrentMapState();
    const arc = arcUid ?? game.CampaignProgressService.getCurrentPoint()?.arcUid;
    if (arc) this.__handleArcIsSelected(arc, mapOffset ?? 0);
  }

  attachTo(map: CampaignMap): void {
    this.__scene = map;
    map.pointIsSelected.connect(this, this.__handlePointIsSelected);
    map.arcSelected.connect(this, this.__handleArcIsSelected);
  }

  __handleArcIsSelected(arcId: string, mapOffset = 0): void {
    this.__state.currentArcId = arcId;
    const place = mapOffset || (game.CampaignProgressService.currentPointInArc(arcId) ?? "");
    this.openMap(arcId, place);
  }

  __handlePointIsSelected(point: CampaignMapPoint): void {
    if (point.type === PointType.Mission && point.missionUid) {
      this.startMission(point.missionUid);
      return;
    }
    const map = this.__scene;
    const isPassed = game.CampaignProgressService.campaignState.isPointPassed(
      this.arcId,
      point.uid,
    );
    const pass = () => (isPassed ? this.returnToMap() : this.passPoint(point));
    const story = point.dialogues?.findLast(
      ({ type }) => type === DialogTriggerType.POINT_ON_CLICK,
    );
    if (story && map) runStory(map, story.dialogueId, pass);
    else pass();
  }

  private get arcId(): string {
    return this.__state.currentArcId ?? "";
  }

  private startMission(missionUid: string): void {
    const { arcId } = this;
    const mission = new CampaignMissionWorkflow({ arcId, vertexUid: missionUid, missionUid });
    mission.missionResultViewed.connect((hero, pointsOpened) => {
      if (hero) this.welcome(hero);
      this.returnToMap(pointsOpened);
      mission.cleanup();
    });
    mission.missionAborted.connect(() => {
      this.returnToMap();
      mission.cleanup();
    });
    const state = game.CampaignProgressService.getCurrentMissionState();
    mission.run(state?.missionUid === missionUid ? state : undefined);
  }

  private passPoint({ uid: pointUid }: CampaignMapPoint): void {
    const host = this.__scene?.getRootWidget();
    if (!host) return;
    ServerRequestWithModal(
      "passCampaignPoint",
      Server.passCampaignPoint,
      { arcUid: this.arcId, pointUid },
      this,
      (answer) => {
        // Also a refusal names it.
        tellAccountLevel(answer.account.level);
        if (answer.success) this.takePassed(pointUid, answer);
        else ShowSuccessFalseModal(host);
      },
      undefined,
      host,
    );
  }

  private takePassed(pointUid: string, { rewards, nextArcUid }: PassPointAnswer): void {
    game.CampaignProgressService.markPointPassed(this.arcId, pointUid);
    openNextArc(nextArcUid);
    const hero = rewards?.account?.unlockedHero;
    if (hero) this.welcome(hero);
    this.returnToMap();
  }

  private welcome({ id, level, power, xp, slots, instanceId }: UnlockedHeroAnswer): void {
    if (game.PlayerEntity.getPlayerHeroById(id)) return;
    const hero = new PlayerHero(id, level);
    Object.assign(hero, { power, exp: xp, availableSlotsNumber: slots, instanceId });
    game.Profile.getHeroes().add(hero);
  }

  private returnToMap(pointsOpened = false): void {
    const point = game.CampaignProgressService.getCurrentPoint();
    this.__state.currentArcId = point?.arcUid ?? this.__state.currentArcId;
    this.openMap(this.arcId, point?.pointUid ?? "", pointsOpened);
  }

  private openMap(arcId: string, place: string | number, openAnimation = false): void {
    Navigator.navigateToCampaignMap(arcId, place, openAnimation, false, (map) =>
      this.attachTo(map),
    );
  }
}
