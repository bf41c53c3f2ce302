// In which state a hero's tile shows him. Screens with rules of their own derive from the default source.
import { HeroStatus } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { game } from "../../../globals";

export const AvatarStateTraining = "training";
export const AvatarStateReadyForTrainig = "ready_for_training";
export const AvatarStateLevelCap = "level_cap";
export const AvatarStateNormal = "normal";
export const AvatarStateDisabled = "disabled";

export type AvatarState =
  | typeof AvatarStateTraining
  | typeof AvatarStateReadyForTrainig
  | typeof AvatarStateLevelCap
  | typeof AvatarStateNormal
  | typeof AvatarStateDisabled;

export class DefaultHeroStateDataSource {
  query(hero: PlayerHero): AvatarState {
    if (hero.status === HeroStatus.Training) return AvatarStateTraining;
    if (isAtLevelCap(hero)) return AvatarStateLevelCap;
    const isReady = game.TrainingService.isHeroReadyForTraining(hero);
    return isReady ? AvatarStateReadyForTrainig : AvatarStateNormal;
  }
}

/** Whatever his experience, he cannot train before the account has risen. */
export function isAtLevelCap({ levelId }: PlayerHero): boolean {
  return levelId >= game.UnlockFeatureInfoService.getHeroesMaxLevel();
}

/** His equipment must stay as it is until the mission is over. */
export function isOnMission({ heroId }: PlayerHero): boolean {
  const isInTeam = game.Profile.getTeam().some((member) => member.heroId === heroId);
  return isInTeam && game.services.campaignProgressService.teamIsLocked();
}
