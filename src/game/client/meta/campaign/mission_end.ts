// What the end of a mission changes for the player, and the screens that tell him.
import { Mission } from "#game_core/campaign/mission";
import type { MissionRewardsAnswer, UnlockedHeroAnswer } from "#game_core/proto/api";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import type { FightResultRecord } from "../fight/fight_workflow";
import type { FightResultRewards, MissionResultData } from "../mission_result_data";
import { takeAccountRewards, takeHeroesRewards } from "../take_rewards";
import type { MissionInfo } from "./campaign_mission_workflow";
import { openNextArc } from "./open_next_arc";

interface MissionOutcome {
  result: MissionResultData;
  /** The campaign's progress has grown. */
  pointsOpened: boolean;
  unlockedHero?: UnlockedHeroAnswer | undefined;
}

/** The team is free again, and who was lent to it goes. */
export function leaveMission(): void {
  game.CampaignProgressService.clearCurrentMissionState();
  game.Profile.getHeroes().clearTemporary();
}

/** Without the server's record of the end it is a defeat that brings nothing. */
export function takeMissionEnd(
  { arcId, vertexUid }: MissionInfo,
  end: FightResultRecord["finishMissionResult"],
): MissionOutcome {
  if (!end?.victory) return { result: takeDefeat(end?.rewards), pointsOpened: false };
  const progress = game.CampaignProgressService;
  // The stars are read from the mission's state: it must still be there.
  const state = progress.getCurrentMissionState();
  const pointsOpened = progress.markPointPassed(arcId, vertexUid);
  openNextArc(end.nextArcUid);
  const result: MissionResultData = {
    ...takeVictory(end.rewards),
    shouldShowStars: true,
    earnedStars: state?.earnedStarsAmount,
    maxStars: Math.min(state?.finishedFightsUids.length ?? 0, Mission.MaxStars),
  };
  return { result, pointsOpened, unlockedHero: end.rewards.account?.unlockedHero ?? undefined };
}

/** Of a mission that was fought, or won automatically. */
export function takeVictory({ heroes, account }: MissionRewardsAnswer): MissionResultData {
  const team = takeHeroesRewards(heroes.units);
  leaveMission();
  return {
    ...team,
    ...(account && takeAccountRewards(account)),
    victory: true,
    softCurrency: account?.softCurrency,
    reputation: account?.reputation,
    hard: account?.hard,
    earnedPvpRate: 0,
  };
}

function takeDefeat(rewards: MissionRewardsAnswer | undefined): MissionResultData {
  const { team, earnedTeamXp, initialTeamState } = rewards
    ? takeHeroesRewards(rewards.heroes.units)
    : unchangedTeam();
  leaveMission();
  const nothing = { softCurrency: 0, reputation: 0, earnedPvpRate: 0, shouldShowStars: false };
  return { victory: false, team, earnedTeamXp, initialTeamState, ...nothing };
}

function unchangedTeam() {
  const team = game.Profile.getTeam();
  const initialTeamState = team.map(({ levelId, exp }) => ({ level: levelId, exp }));
  return { team, earnedTeamXp: team.map(() => 0), initialTeamState };
}

/** The result, and after it the container if there is anything to put into one. */
export function showMissionEnd(result: MissionResultData, onViewed: () => void): void {
  const showLoot = (rewards: FightResultRewards) =>
    Navigator.showLootContainers(rewards, (scene) => scene.finished.connect(onViewed));
  const { items, consumables, hard = 0 } = result;
  const hasLoot = items?.length || consumables?.length || hard > 0;
  Navigator.showMissionResult({ ...result, endsMission: true }, (scene) =>
    scene.closed.connect(hasLoot ? showLoot : onViewed),
  );
}
