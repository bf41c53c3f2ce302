// Leads through the story: from the carousel to an arc's map, from a point to its mission, its story or through its
// gate, and back to the map.
import { DialogTriggerType, PointType } from "#game_core/model/enums";
import type { UnlockedHeroAnswer } from "#game_core/proto/api";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import type { CampaignMapScene } from "../../../scenes/campaign/map/campaign_map_scene";
import type { CampaignMapVertex } from "../../../scenes/campaign/map/campaign_map_vertex";
import { runStory } from "../../fight/run_story";
import { CampaignMissionWorkflow } from "./campaign_mission_workflow";
import { takeUnlockedHero } from "./hero_unlock";
import { PointPass } from "./point_pass";

interface CampaignWorkflowState {
  /** The arc whose map the workflow serves. */
  currentArcId: string | undefined;
  /** The point that was chosen last. */
  currentVertex: CampaignMapVertex | undefined;
}

export class CampaignWorkflow {
  /** The one made last. */
  static __instance: CampaignWorkflow | undefined;
  readonly __state: CampaignWorkflowState = { currentArcId: undefined, currentVertex: undefined };
  __scene: CampaignMapScene | undefined;

  constructor() {
    CampaignWorkflow.__instance = this;
  }

  /** Goes on with a mission of which a fight is won, else opens the carousel, by default where the player was last. */
  run(arcId: string | null): void {
    const progress = game.CampaignProgressService;
    const currentArcId = progress.getCurrentPoint()?.arcUid;
    const finishedFights = progress.getCurrentMissionState()?.finishedFightsUids ?? [];
    if (finishedFights.length > 0 && currentArcId) this.continueArc(currentArcId);
    else this.begin(arcId ?? currentArcId);
  }

  /** To the map that the player left, at the place where he left it. */
  runAndGoToMap(): void {
    const progress = game.CampaignProgressService;
    const { arcUid, mapOffset } = progress.getCurrentMapState();
    const arcId = arcUid ?? progress.getCurrentPoint()?.arcUid;
    if (arcId) this.__handleArcIsSelected(arcId, mapOffset ?? 0);
    else this.begin();
  }

  /** Resumes the mission under way if it belongs to that arc and has a fight left, else opens the carousel. */
  continueArc(arcId: string): void {
    const progress = game.CampaignProgressService;
    const state = progress.getCurrentMissionState();
    const mission = state && game.MissionsDatabase.getMission(state.missionUid);
    const hasFightLeft = mission && state.finishedFightsUids.length < mission.fights.length;
    if (!hasFightLeft || progress.getCurrentPoint()?.arcUid !== arcId) {
      this.begin(arcId);
      return;
    }
    this.__state.currentArcId = arcId;
    this.startMission(state.missionUid, true);
  }

  /** Opens the carousel with that arc in the centre. */
  begin(arcId?: string): void {
    Navigator.navigateToArcsList(
      (carousel) => carousel.arcSelected.connect(this, this.__handleArcIsSelected),
      arcId,
    );
  }

  attachTo(map: CampaignMapScene): void {
    const serve = () => {
      this.__scene = map;
      this.__state.currentArcId = map.__arcId;
    };
    serve();
    // Anew with each choice: this map stays on show when the one that was to follow it cannot be loaded.
    map.pointIsSelected.connect(serve);
    map.pointIsSelected.connect(this, this.__handlePointIsSelected);
    map.arcSelected.connect(this, this.__handleArcIsSelected);
  }

  __handleArcIsSelected(arcId: string, mapOffset = 0): void {
    this.openMap(arcId, mapOffset || (game.CampaignProgressService.currentPointInArc(arcId) ?? ""));
  }

  __handlePointIsSelected(vertex: CampaignMapVertex): void {
    this.__state.currentVertex = vertex;
    if (vertex.type === PointType.Mission) this.startMission(vertex.missionUid, false);
    else if (vertex.type === PointType.Dialogue) this.__startDialogue(vertex);
    else this.makePass(vertex)?.passGate();
  }

  /** A story that was heard before is only told again. */
  __startDialogue(vertex: CampaignMapVertex): void {
    const map = this.__scene;
    const pass = vertex.visited ? undefined : this.makePass(vertex);
    pass?.beginStory();
    const story = vertex.dialogues.findLast(
      ({ type }) => type === DialogTriggerType.POINT_ON_CLICK,
    );
    if (!map || !story) {
      pass?.endStory();
      return;
    }
    map.__pane.setEnabled(false);
    runStory(map, story.dialogueId, () => {
      map.__pane.setEnabled(true);
      pass?.endStory();
    });
  }

  /** `openAnimation`: the victory passed the point or earned more stars than before. */
  __handleMissionResultViewed(
    unlockedHero?: UnlockedHeroAnswer,
    openAnimation = false,
    mission?: CampaignMissionWorkflow,
  ): void {
    if (unlockedHero && takeUnlockedHero(unlockedHero)) this.introduce(unlockedHero, openAnimation);
    else this.returnToMap(openAnimation);
    mission?.cleanup();
  }

  __handleMissionAborted(mission: CampaignMissionWorkflow): void {
    this.returnToMap(false);
    mission.cleanup();
  }

  private startMission(missionUid: string, isContinued: boolean): void {
    const arcId = this.__state.currentArcId ?? "";
    const state = game.CampaignProgressService.getCurrentMissionState();
    const mission = new CampaignMissionWorkflow({ arcId, vertexUid: missionUid, missionUid });
    mission.missionResultViewed.connect(this, this.__handleMissionResultViewed);
    mission.missionAborted.connect(this, this.__handleMissionAborted);
    mission.run(state?.missionUid === missionUid ? state : undefined, isContinued);
  }

  private makePass(vertex: CampaignMapVertex): PointPass | undefined {
    return (
      this.__scene && new PointPass(this.__scene, vertex, (hero) => this.introduce(hero, false))
    );
  }

  private introduce({ id }: UnlockedHeroAnswer, openAnimation: boolean): void {
    const hero = game.PlayerEntity.getPlayerHeroById(id);
    if (hero) Navigator.showUnlockedHeroNotification(hero, () => this.returnToMap(openAnimation));
  }

  private returnToMap(openAnimation: boolean): void {
    const point = game.CampaignProgressService.getCurrentPoint();
    if (point) this.openMap(point.arcUid, point.pointUid, openAnimation);
    else this.begin();
  }

  private openMap(arcId: string, place: string | number, openAnimation = false): void {
    Navigator.navigateToCampaignMap(arcId, place, openAnimation, false, (map) =>
      this.attachTo(map),
    );
  }
}
