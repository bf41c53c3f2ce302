// The player's heroes, with those that a mission lends him for its remaining fights.
import { Player } from "#game_core/model/player/player";
import { PlayerHero } from "#game_core/model/player/player_hero";
import type { Id } from "#game_core/proto/api";
import { game } from "../../globals";
import { ProfileView } from "./profile_view";

/** Listeners are told the hero's id. */
export class ProfileHeroes extends ProfileView<[heroId: string]> {
  constructor() {
    super("profile.heroStateChanged");
  }

  /** An owned hero, else a lent one. */
  getByUid(heroId: string): PlayerHero | undefined {
    if (!game.has("PlayerEntity")) return undefined;
    const player = game.PlayerEntity;
    return (
      player.getPlayerHeroById(heroId) ??
      player.tempPlayerHeroes.find((hero) => hero.heroId === heroId)
    );
  }

  getByIndex(index: number): PlayerHero | undefined {
    return game.PlayerEntity.getPlayerHero(index);
  }

  getAmount(): number {
    return this.getAll().length;
  }

  getAll(): PlayerHero[] {
    return game.PlayerEntity.getPlayerHeroes();
  }

  /** Copies the hero's state onto the owned one of the same id. */
  assign(hero: PlayerHero): void {
    game.PlayerEntity.assignPlayerHero(hero);
  }

  /** A new hero for good, who takes the first free place of the team. */
  add(hero: PlayerHero): void {
    game.PlayerEntity.playerHeroes.push(hero);
    takeFreePlace(hero);
  }

  /** Lends a hero, who takes the first free place of the team. */
  addTemporary(instanceId: Id, heroId: string, level: number): void {
    const player = game.PlayerEntity;
    if (player.tempPlayerHeroes.some((hero) => hero.heroId === heroId)) return;
    const hero = new PlayerHero(heroId, level);
    hero.instanceId = instanceId;
    player.tempPlayerHeroes.push(hero);
    takeFreePlace(hero);
  }

  /** The team keeps only heroes that the player owns. */
  clearTemporary(): void {
    const player = game.PlayerEntity;
    player.tempPlayerHeroes = [];
    player.team = places().map((place) => {
      const heroId = player.team[place];
      return heroId && player.getPlayerHeroById(heroId) ? heroId : null;
    });
  }
}

function takeFreePlace(hero: PlayerHero): void {
  const player = game.PlayerEntity;
  // He may have been lent before he joins for good.
  if (player.team.includes(hero.heroId)) return;
  const free = places().find((place) => !player.team[place]);
  if (free !== undefined) player.addPlayerToTeam(hero, free);
}

function places(): number[] {
  return Array.from({ length: Player.teamSize }, (_, place) => place);
}
