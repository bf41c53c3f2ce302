import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { IHeroProvider } from "#game_core/model/providers";
import type { CharacterLevel } from "#game_core/model/units/character_level";

/** A hero or mob as workflows hand it to the fight and to its lobby; the simulation has its own record. */
export class TeamMember {
  constructor(
    readonly id: string,
    readonly level: number,
    readonly power: number,
    readonly isMob: boolean,
    readonly iconId: string | null | undefined,
    /** Of another player's hero, as the server sent them; else they are computed. */
    readonly stats: CharacterLevel | null = null,
  ) {}

  static fromPlayerHero(hero: PlayerHero, heroes: IHeroProvider): TeamMember {
    const iconId = heroes.getHero(hero.getHeroId())?.getIconResourceId();
    return new TeamMember(hero.getHeroId(), hero.getLevelId(), hero.getPower(), false, iconId);
  }
}
