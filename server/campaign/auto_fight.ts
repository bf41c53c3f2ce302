/*
 * Pays a mission's rewards without opening a fight. The mission must be playable, the run under
 * way is ended and the team chosen, and then the game core judges the heroes and the recorded
 * progress. Energy is taken and rewards are given only after that verdict, so a refused team pays
 * nothing.
 */
import { CampaignProgressService } from "#game_core/campaign/campaign_progress_service";
import { PointId } from "#game_core/campaign/point_id";
import { AutofightCheckResult } from "#game_core/model/enums";
import type * as api from "#game_core/proto/api";
import { AutofightPrecondition } from "#game_core/rules/autofight_precondition";
import { countForDailyMissions, DailyMissionType } from "../account/daily_missions";
import { chooseTeam } from "../player/team";
import type { Turn } from "../player/turn";
import type { Fields } from "../request/endpoint";
import { Refusal } from "../request/refusal";
import { endRun, missionAt, spendEnergy } from "./missions";
import { campaignState } from "./progress_records";
import { rewardVictory } from "./rewards";

/** Gives a mission's rewards without its fights, to a team that has shown it can win them. */
export function autoFight(
  turn: Turn,
  { missionUid, team }: { missionUid: string; team: string[] },
): Omit<Fields<api.AutofightAnswer>, "account"> {
  const { player, world, records } = turn;
  // "arc00_step001_point002" gives "arc00"; split returns at least one part, so the assertion
  // holds.
  const arcUid = missionUid.split("_")[0]!;
  const mission = missionAt(turn, { arcUid, pointUid: missionUid });
  // Has to precede campaignState below, which would otherwise describe a mission under way with a
  // won fight.
  endRun(turn);
  chooseTeam(turn, team, missionUid);

  const progress = new CampaignProgressService(campaignState(player), world.points);
  // The player's own current point may be another one, while the check is about this mission.
  progress.campaignState.currentPoint = new PointId(arcUid, missionUid);
  const heroes = records.heroes().filter(({ heroId }) => team.includes(heroId));
  const { missions, powerCalculator, mobs } = world;
  const check = new AutofightPrecondition();
  const result = check.check(heroes, missions, powerCalculator, mobs, progress);
  if (result !== AutofightCheckResult.Ok) throw new Refusal("NOT_ALLOWED");
  // Throws when energy is short, so it stands before the rewards.
  spendEnergy(turn, mission);
  countForDailyMissions(turn, DailyMissionType.WinMissions, { level: mission.level });
  return { rewards: rewardVictory(turn, mission, team, false) };
}
