// What players see of each other.

import { PlayerProfile } from "#game_core/model/player/player_profile";
import { record } from "#game_core/model/record";
import type * as api from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { PlayerRecords } from "../player/player_records";
import type { Turn } from "../player/turn";
import type { Fields } from "../request/endpoint";
import { Refusal } from "../request/refusal";
import { madeUpLastSeenAt } from "./made_up_life";

/** So many can be asked for at once. */
export const MAX_PROFILES = 100;

/** Unknown ids are left out. */
export function getProfiles(
  { store, now }: Turn,
  { id: ids }: { id: number[] },
): { profiles: string[] } {
  // Profiles keep the order of the ids, and an id given twice yields two. Since unknown ones are
  // dropped, callers must match by id, not by index.
  const profiles = ids.flatMap((id) => {
    const player = store.players.get(id);
    if (!player) return [];
    const { name, avatarUrl, level, rating } = player.state;
    const isMadeUp = store.players.isMadeUp(id);
    // Made-up players seldom send anything, so their time is worked out from the clock on each
    // call and not stored.
    const seenAt = isMadeUp ? madeUpLastSeenAt(store, player, now) : player.lastSeenAt;
    // What was noted before the clock was set back lies ahead.
    const lastSeenAt = new Date(Math.min(now, seenAt));
    return SerializationService.serialize(
      record(PlayerProfile, { id, name, level, rating, lastSeenAt, avatarUrl }),
    );
  });
  return { profiles };
}

/**
 * Unlike the list above, an unknown id is refused here. Only the team, its power and the clan's
 * name are given away.
 */
export function getPlayer(
  { store, world }: Turn,
  { id }: { id: number },
): Fields<api.GetProfileInfoAnswer> {
  const player = store.players.get(id)?.state;
  if (!player) throw new Refusal("NOT_FOUND");
  const records = new PlayerRecords(player, world);
  // The heroes come in the order of the records, not in that of the team.
  const team = records.heroes().filter(({ heroId }) => player.team.includes(heroId));
  // Compared with undefined below, so that a player without a clan gets an empty name.
  const clanId = store.clans.clanOf(id);
  return {
    profile: {
      team: {
        power: world.powerCalculator.calculateTeamPower(team.map(({ power }) => power)),
        heroes: team.map(({ heroId, levelId }) => ({ uid: heroId, level: levelId })),
      },
      clan: (clanId !== undefined && store.clans.get(clanId)?.name) || "",
    },
  };
}
