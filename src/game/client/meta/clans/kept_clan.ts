// What the dashboard shows of the player's clan. It lies on the device, so that it is there before the server has
// answered, and follows what the clan's own screen learns.
import type { ClanDetails } from "#game_core/clans/clan_details";
import { platform } from "#platform/platform";

type Field = "id" | "name" | "rating" | "members" | "membersMax";

const keyOf = (field: Field) => `clan.${field}`;

export function keepClan({ id, name, rating, membersList, membersMax }: ClanDetails): void {
  const fields = { id, name, rating, members: membersList.length, membersMax };
  for (const field of Object.keys(fields) as Field[]) {
    platform.storage.setItem(keyOf(field), String(fields[field]));
  }
}

/** "" when none is kept. */
export function kept(field: Field): string {
  return platform.storage.getItem(keyOf(field)) ?? "";
}
