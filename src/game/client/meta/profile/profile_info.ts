import type { Id } from "#game_core/proto/api";

/** What a row of a list hands to the profile screen. */
export interface ProfileInfo {
  profile: { id: Id; name: string; rating: number; avatarUrl?: string | null };
  /** "kick": the viewer is the admin of this player's clan; "accept_deny": the player asks to join it. */
  action?: "kick" | "accept_deny" | undefined;
}
