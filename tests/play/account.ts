// What a test may ask of the account that it plays with.
import type { TutorialId } from "#game_core/tutorial/tutorial_ids";
import type { PlayerState } from "#server/player/player_state";

/** Without `act` or `at` the first mission is won and no more. */
export interface Account {
  name?: string;
  /** At its first point, 0 to 7, with all that the acts before it have brought. 8: the story is over. */
  act?: number;
  /** Uid of the point that comes next; all before it is passed. */
  at?: string;
  /** Of the account; otherwise what the story has brought. */
  level?: number;
  /** A million of both kinds of money. */
  rich?: boolean;
  /** Ids of those who join besides the story's. */
  heroes?: "all" | readonly string[];
  /** Otherwise that of the last mission won. */
  heroLevel?: number;
  /** So many more in the inventory, of all kinds and ranks. */
  items?: number;
  /** So many of every rune and orb. */
  consumables?: number;
  /** In a clan of thirteen that has talked; its admin has three requests to answer. */
  clan?: "member" | "admin";
  /** The special offers begin as his level allows; otherwise they are all behind him. */
  offers?: boolean;
  /** Those that he has not seen yet, as if he had no record of them; otherwise all are completed. */
  tutorials?: "all" | readonly TutorialId[];
  /** Comes last, and may change anything. */
  edit?(player: PlayerState): void;
}
