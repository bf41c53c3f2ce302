// Whom players take along.
import { HEROES, type HeroName } from "#game_core/balance/heroes";
import type { Mission } from "#game_core/campaign/mission";
import { AttackType } from "#game_core/model/enums";
import type { HeroState } from "#server/player/player_state";
import { HERO_AGAINST_HIMSELF } from "#server/player/team";

export const TEAM_SIZE = 3;

type Joined = Pick<HeroState, "heroId" | "level">;

/** Orders the heroes, who are given as they joined: the dearest first. */
export type Taste = <Hero extends Joined>(joined: readonly Hero[]) => readonly Hero[];

const nameOf = ({ heroId }: Joined) => heroId.replace(/_base$/, "") as HeroName;

/** These as soon as they have joined; until then the oldest. */
export const favouring =
  (...names: readonly string[]): Taste =>
  (joined) =>
    joined.toSorted((one, other) => +names.includes(nameOf(other)) - +names.includes(nameOf(one)));

export const TASTES = {
  first: favouring(),
  newest: (joined) => joined.toReversed(),
  gunners: favouring("korvald", "marit", "wenna"),
  blades: favouring("tessk", "nimra", "galdemar"),
  guarded: favouring("brannoc", "ferrin", "tamsel"),
} as const satisfies Record<string, Taste>;

/** One of those, or heroes' names with commas between them. */
export const tasteNamed = (name: string): Taste =>
  (TASTES as Record<string, Taste>)[name] ?? favouring(...name.split(","));

export const meetsForemother = ({ fights }: Mission) =>
  fights.some(({ enemies }) => enemies?.some(({ id }) => id.startsWith("cx_foremother")));

/** Follows the talks, which ask for heroes who shoot at the foremother; gaps are filled with the most seasoned. */
export function chooseHeroes<Hero extends Joined>(
  taste: Taste,
  joined: readonly Hero[],
  mission: Mission,
) {
  const { missionUid, heroId } = HERO_AGAINST_HIMSELF;
  const isFit = (hero: Hero) =>
    !(mission.uid === missionUid && hero.heroId === heroId) &&
    !(meetsForemother(mission) && HEROES[nameOf(hero)].attack === AttackType.Melee);
  const dearest = taste(joined).slice(0, TEAM_SIZE);
  const seasoned = joined.toSorted((one, other) => other.level - one.level);
  return [...new Set([...dearest, ...seasoned])].filter(isFit).slice(0, TEAM_SIZE);
}
