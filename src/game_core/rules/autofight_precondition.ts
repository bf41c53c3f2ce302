import type { CampaignProgressService } from "../campaign/campaign_progress_service";
import type { Mission } from "../campaign/mission";
import { AutofightCheckResult } from "../model/enums";
import type { PlayerHero } from "../model/player/player_hero";
import type { IMissionsProvider, IMobProvider } from "../model/providers";
import type { IPowerCalculator } from "./i_power_calculator";

/** How far below the mission's level a hero may be. */
const LEVELS_BELOW = 2;

/** Whether the mission of the campaign's current point may be fought automatically. */
export class AutofightPrecondition {
  check(
    team: readonly PlayerHero[],
    missions: IMissionsProvider,
    _powerCalculator: IPowerCalculator,
    _mobs: IMobProvider,
    progress: CampaignProgressService,
  ): AutofightCheckResult {
    const point = progress.getCurrentPoint();
    const passed =
      point && progress.campaignState.getPassedPointState(point.arcUid, point.pointUid);
    // A mission has the uid of its point.
    const mission = point && missions.getMission(point.pointUid);
    if (!passed || !mission) return AutofightCheckResult.UncompletedMission;
    if ((passed.earnedStarsAmount ?? 0) < mission.fights.length) {
      return AutofightCheckResult.NotEnoughStars;
    }
    const hasWeakHero = team.some((hero) => this.isWeakHero(mission, hero));
    return hasWeakHero ? AutofightCheckResult.WeakHero : AutofightCheckResult.Ok;
  }

  isWeakHero(mission: Mission, hero: PlayerHero): boolean {
    return hero.levelId < mission.level - LEVELS_BELOW;
  }
}
