import type { PlayerHero } from "../player/player_hero";
import type { IHeroProvider } from "../providers";
import type { SynergyDescription } from "./synergy_description";

export class SynergyAux {
  constructor(readonly heroes: IHeroProvider) {}

  /** Each of the hero's class synergies once, however many of the team match; ids of mobs match none. */
  querySynergyOfTeamMember(
    playerHero: PlayerHero,
    teamHeroIds: readonly (string | null | undefined)[],
  ): SynergyDescription[] {
    if (!teamHeroIds.includes(playerHero.heroId)) return [];
    const character = this.heroes.getHero(playerHero.heroId)?.getCharacter(playerHero.characterId);
    const team = teamHeroIds.flatMap((id) => (id && this.heroes.getHero(id)) || []);
    const synergies = character?.clazz?.synergies ?? [];
    return synergies.filter((synergy) => team.some((hero) => synergy.isTarget(hero)));
  }
}
