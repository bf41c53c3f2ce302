/*
 * Reports the hero `quor_base` as disabled when the mission is `arc04_step010_point003`. Both ids
 * must match; for other heroes, and for this one in other missions, the default source answers.
 */
import type { Mission } from "#game_core/campaign/mission";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import {
  type AvatarState,
  AvatarStateDisabled,
  DefaultHeroStateDataSource,
} from "../../../client/ui/heroes/hero_state";

/** The story keeps Quor out of the team in one mission. */
export class QuorFinalFightHeroStateDataSource extends DefaultHeroStateDataSource {
  constructor(private readonly mission: Mission) {
    super();
  }

  override query(hero: PlayerHero): AvatarState {
    const isKeptOut = this.mission.uid === "arc04_step010_point003" && hero.heroId === "quor_base";
    return isKeptOut ? AvatarStateDisabled : super.query(hero);
  }
}
