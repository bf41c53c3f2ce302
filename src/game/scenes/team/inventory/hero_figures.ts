// A hero's numbers with what he wears.
import { StatsDatabase } from "#game_core/model/databases/stats_database";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { equippedAttributesAt, powerAt } from "../../../client/ui/heroes/hero_records";
import { game } from "../../../globals";

/** Every stat by its id, and "damage" and "power". */
export type HeroFigures = Readonly<Record<string, number>>;

export function figuresOf(hero: PlayerHero): HeroFigures {
  const attributes = equippedAttributesAt(hero, hero.levelId);
  const stat = (id: string) => attributes.get(id)?.eval() ?? 0;
  return {
    ...Object.fromEntries(StatsDatabase.getAll().map(({ uid }) => [uid, stat(uid)])),
    damage: stat(StatsDatabase.StatAttack) * stat(StatsDatabase.StatAttackSpeed),
    power: hero.power,
  };
}

/** For a hero who has lost an item to another: the server's answer tells only the taker's power. */
export function reckonPowerAnew(hero: PlayerHero): void {
  hero.setPower(powerAt(hero, hero.levelId));
  game.Profile.getHeroes().stateChangedNotify(hero.heroId);
}
