// In which state a hero's tile shows him. Screens with rules of their own derive from the default source.
import { HeroStatus } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { game } from "../../../globals";
import type { TextKey } from "../../../l10n/strings";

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

/** For a hero at the cap: what would raise it, if anything does. */
export function levelCapText(): TextKey {
  const canRise = game.UnlockFeatureInfoService.canHeroesMaxLevelRise();
  return canRise ? "hero_training_info_lvl_cap" : "hero_training_lvl_cap";
}

/** His equipment must stay as it is until the mission is over. */
export function isOnMission({ heroId }: PlayerHero): boolean {
  const isInTeam = game.Profile.getTeam().some((member) => member.heroId === heroId);
  return isInTeam && game.services.campaignProgressService.teamIsLocked();
}
