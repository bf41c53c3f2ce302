// Many players at once, for what must hold or stay fast among them.
import { seededRandom } from "#game_core/random";
import { newPlayer } from "../player/new_player";
import type { Store } from "../store/store";

const DAY_MS = 86_400_000;
/** So many have no client: nobody plays them. */
const MADE_UP = 50;
const HIGHEST_LEVEL = 30;
const LARGEST_CLAN = 30;
/** Passed points for each level: they make up most of a player's state. */
const POINTS_PER_LEVEL = 4;

/** Beginners share the first rating, and many others have one in common, too. Returns the ids. */
export function addCrowd(store: Store, count: number, now: number, seed = 1): number[] {
  const random = seededRandom(seed);
  const below = (limit: number) => Math.floor(random() * limit);
  return store.transaction(() => {
    const ids = Array.from({ length: count }, (_, index) => {
      const player = newPlayer(`Player ${index}`, below(2) ? `/${index}.png` : "", index + 1);
      player.level = 1 + below(HIGHEST_LEVEL);
      player.arcs.arc00 = Array.from({ length: POINTS_PER_LEVEL * player.level }, (_, place) => ({
        uid: `arc00_step${place}_point001`,
        stars: 3,
      }));
      if (player.level > 3 && below(4)) {
        player.rating = 900 + Math.floor(random() ** 2 * 1500);
        player.lastArenaFightAt = now - below(10 * 24) * (DAY_MS / 24);
      }
      return store.players.add(
        player,
        now,
        index < MADE_UP ? undefined : `client ${seed} ${index}`,
      );
    });
    for (let first = 0; first < ids.length; first += LARGEST_CLAN) {
      const [admin, ...members] = ids.slice(first, first + 1 + below(LARGEST_CLAN));
      const clan = store.clans.add(`Clan ${seed} ${first}`, admin!)!;
      for (const member of members) store.clans.addMember(clan, member);
    }
    return ids;
  });
}
