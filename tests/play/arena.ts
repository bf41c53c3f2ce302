// The way into the arena, for journeys and the tour.
import { Navigator } from "#game/core/navigation/navigator";
import type { Visitor } from "./visitor";

export const inLobby = (name: string) => ({ name, in: "PvpLobby" });

/** From the map, as a player goes. */
export async function openArena(visitor: Visitor): Promise<void> {
  Navigator.startOrContinueCampaignFromMap();
  await visitor.isOn("CampaignMapScene");
  await visitor.tap("btn_arena");
  await visitor.isOn("TeamSelectionScene");
}

export async function findOpponent(visitor: Visitor): Promise<void> {
  await visitor.tap("btn_fight");
  await visitor.sees("PvpLobby");
  await visitor.wait(0.5);
}

export async function startArenaFight(visitor: Visitor): Promise<void> {
  await visitor.tap(inLobby("btn_fight"));
  await visitor.isOn("FightScene");
}
