/*
 * Builds the plain state that a new account starts from, with one level 1 hero who also holds the
 * first team place. Energy carries no `restoresSince`; `refillEnergy` sets it once a value lies
 * below its maximum.
 */
import type { PlayerState } from "./player_state";

export const FIRST_HERO = "korvald_base";

/** An account as it begins. */
export function newPlayer(name: string, avatarUrl: string, heroInstanceId: number): PlayerState {
  return {
    name,
    avatarUrl,
    level: 1,
    reputation: 0,
    soft: 500,
    hard: 50,
    energy: { pve: { value: 20 }, pvp: { value: 5 } },
    rating: 1000,
    heroes: [newHero(heroInstanceId, FIRST_HERO, 1)],
    team: [FIRST_HERO, null, null],
    pvpTeam: [],
    equippedConsumables: [null, null, null],
    consumables: {},
    items: {},
    inventory: [],
    arcs: { arc00: [] },
    dailyMissions: [],
    tutorials: {},
    events: [],
  };
}

/**
 * The six places match the slot numbers 0 to 5.
 */
export function newHero(instanceId: number, heroId: string, level: number) {
  return { instanceId, heroId, level, exp: 0, slots: [null, null, null, null, null, null] };
}
