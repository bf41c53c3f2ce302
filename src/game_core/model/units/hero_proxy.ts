import type { PlayerHero } from "../player/player_hero";
import type { IHeroProvider } from "../providers";
import type { Hero } from "./hero";

/** Reaches the description of a fight unit's hero when it is first asked for, and keeps it. */
export class HeroProxy {
  private hero: Hero | undefined;

  constructor(
    readonly loader: IHeroProvider,
    readonly playerHero: PlayerHero,
  ) {}

  getPlayerHero(): PlayerHero {
    return this.playerHero;
  }

  get_hero(): Hero | undefined {
    this.hero ??= this.loader.getHero(this.playerHero.heroId);
    return this.hero;
  }
}
