// The others in a world of one's own: arena opponents, neighbours on the boards, clans to join. They are
// players like all others, but nobody can log in as them.
import { Feature } from "#game_core/model/enums";
import { pick, seededRandom } from "#game_core/random";
import { FIRST_HERO, newHero, newPlayer } from "../player/new_player";
import type { PlayerState } from "../player/player_state";
import { EXPERIENCE_SPHERE } from "../player/stock";
import type { Store } from "../store/store";
import type { World } from "./world";

const PLAYERS = 150;
const LOWEST_RATING = 900;
const HIGHEST_RATING = 2400;
/** Rating that a hero level is worth, from the lowest on. */
const RATING_PER_LEVEL = 40;
const HIGHEST_HERO_LEVEL = 40;
const CLAN_SIZE = 12;

const NAME_STARTS =
  "Ash Bright Cinder Dusk Ember Frost Gale Grim Hollow Iron Lumen Moss Night Raven Silver Storm".split(
    " ",
  );
const NAME_ENDS = "bane brook fang fell heart mane moor song thorn vale ward wolf".split(" ");
const CLAN_NAMES = [
  "Keepers of the Splinters",
  "Lanterns of Norvale",
  "The Ninth Watch",
  "Tea after Battle",
  "Wandering Blades",
  "Children of Dusk",
];
/** They are the first ones, so that this is also the id of the last. */
export const MADE_UP_CLANS = CLAN_NAMES.length;

/** Faces of the pack, as the page reaches them. */
const AVATARS = `
  alien_hamat alien_veylan animal_dog chosen cx_deepOne daemon_heavy daemon_medium daemon_small dark_brannoc
  dark_cindra dark_hallek dark_korvald dark_rilk dark_solvane dark_tamsel dark_veltran dark_wenna df_scientist
  df_soldier df_vakrin df_valkyrie galdemar lurran marit minion_small plagSolider_elite plagSolider_general`
  .trim()
  .split(/\s+/)
  .map((face) => `res/768/arcs/arc00_map/${face}.png`);

/** Once, when nobody is there yet. */
export function makeUpPlayers(store: Store, world: World, now: number): void {
  if (store.players.hasAny()) return;
  const random = seededRandom(7);
  const names = NAME_STARTS.flatMap((start) => NAME_ENDS.map((end) => start + end));
  const ids = Array.from({ length: PLAYERS }, () => {
    const name = names.splice(Math.floor(random() * names.length), 1)[0]!;
    // Many beginners, few masters.
    const range = HIGHEST_RATING - LOWEST_RATING;
    const rating = Math.round(LOWEST_RATING + range * random() ** 2);
    const seenAt = now - Math.floor(random() * 86_400_000);
    return store.players.add(makeUp(name, rating, store, world, random), seenAt);
  });
  for (const clanName of CLAN_NAMES) {
    const [admin, ...members] = ids.splice(0, CLAN_SIZE);
    const clanId = store.clans.add(clanName, admin!)!;
    for (const member of members) store.clans.addMember(clanId, member);
  }
}

function makeUp(
  name: string,
  rating: number,
  store: Store,
  world: World,
  random: () => number,
): PlayerState {
  const heroLevel = Math.min(
    HIGHEST_HERO_LEVEL,
    2 + Math.floor((rating - LOWEST_RATING) / RATING_PER_LEVEL),
  );
  const firstId = store.nextId("hero", 3);
  const player = newPlayer(name, AVATARS[Math.floor(firstId / 3) % AVATARS.length]!, firstId);
  // In the order in which the story brings them.
  const known = world.heroes.getAll().slice(0, 3 + Math.floor(heroLevel / 2));
  const others = known.map(({ id }) => id).filter((id) => id !== FIRST_HERO);
  const team = [FIRST_HERO];
  while (team.length < 3 && others.length > 0) {
    const heroId = pick(others, random)!;
    others.splice(others.indexOf(heroId), 1);
    team.push(heroId);
    player.heroes.push(newHero(firstId + player.heroes.length, heroId, heroLevel));
  }
  player.heroes[0]!.level = heroLevel;
  player.team = Array.from({ length: 3 }, (_, place) => team[place] ?? null);
  player.pvpTeam = player.team;
  player.rating = rating;
  const arenaLevel = world.unlocksAt(1).getLevelUnlock(Feature.Arena);
  player.level = Math.max(arenaLevel, Math.round(heroLevel * 0.75));
  giveRunes(player, world);
  return player;
}

/** One for each slot that his rank has opened; which ones follows from his rating. */
function giveRunes(player: PlayerState, world: World): void {
  const random = seededRandom(player.rating);
  const runes = world.consumables
    .getConsumables()
    .filter((rune) => rune.consumableClassName !== EXPERIENCE_SPHERE)
    .filter((rune) => rune.requiredAccLvl <= player.level);
  const slots = world.unlocksAt(player.level).getConsumablesSlotsNumber();
  for (let slot = 0; slot < slots && runes.length > 0; slot++) {
    const { id } = runes.splice(Math.floor(random() * runes.length), 1)[0]!;
    player.equippedConsumables[slot] = id;
    player.consumables[id] = 1;
  }
}
