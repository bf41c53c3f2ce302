import { PlayerHero } from "#game_core/model/player/player_hero";
import type { UnlockedHeroAnswer } from "#game_core/proto/api";
import { game } from "../../../globals";

/** The player has him from the start, and is introduced to him all the same. */
const FIRST_HERO = "korvald_base";

/** The hero joins unless the player has him. Answers whether his screen is due. */
export function takeUnlockedHero(unlocked: UnlockedHeroAnswer): boolean {
  const { id, level, power, xp, slots, instanceId } = unlocked;
  if (game.PlayerEntity.getPlayerHeroById(id)) return id === FIRST_HERO;
  const hero = new PlayerHero(id, level);
  Object.assign(hero, { power, exp: xp, availableSlotsNumber: slots, instanceId });
  game.Profile.getHeroes().add(hero);
  return true;
}
