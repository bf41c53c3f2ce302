// How far a player is in each tutorial, and which ones he will not see again.
import type { TutorialId } from "#game_core/tutorial/tutorial_ids";
import { FIRST_HERO } from "../player/new_player";
import type { PlayerState } from "../player/player_state";
import type { Turn } from "../player/turn";
import { Refusal } from "../request/refusal";

const passedPoints = ({ arcs }: PlayerState) => Object.values(arcs).flat().length;
const isFinal = (status: string | undefined) => status === "Completed" || status === "Skipped";

/** Every tutorial, and when one that was left half-way counts as done. */
const LEARNED_BY: Readonly<Record<TutorialId, (player: PlayerState) => boolean>> = {
  fight: (player) => passedPoints(player) >= 1,
  campaign: (player) => passedPoints(player) >= 2,
  hero_training: ({ heroes }) =>
    heroes.some(({ heroId, level }) => heroId === FIRST_HERO && level > 1),
  // It belongs to the dialog of level 2, which comes only once.
  consumable_buy: ({ level, tutorials }) => level >= 3 || tutorials.consumable_buy !== undefined,
  // It needs exactly one open slot.
  consumable_equip: ({ level }) => level >= 6,
  consumables_usage: () => false,
  exp_sphere_loot: () => false,
  exp_sphere_apply: () => false,
};

export function updateTutorial(
  { player }: Turn,
  { id, state }: { id: string; state: { status: string } },
): object {
  if (!Object.hasOwn(LEARNED_BY, id)) throw new Refusal("NOT_FOUND");
  // Requests are sent without waiting: an earlier one may come late.
  if (!isFinal(player.tutorials[id])) player.tutorials[id] = state.status;
  return {};
}

export function completedTutorials(player: PlayerState): string[] {
  return Object.entries(LEARNED_BY)
    .filter(([id, isLearned]) => isFinal(player.tutorials[id]) || isLearned(player))
    .map(([id]) => id);
}
