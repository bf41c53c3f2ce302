// A mission from its start to its last fight. At most one is under way; another one ends it.

import type { Mission } from "#game_core/campaign/mission";
import type * as api from "#game_core/proto/api";
import type { PointAddress } from "../player/player_state";
import { chooseSlots } from "../player/stock";
import { chooseTeam } from "../player/team";
import type { Turn } from "../player/turn";
import type { Fields } from "../request/endpoint";
import { Refusal } from "../request/refusal";
import { playablePoint } from "./map";

type SlotsWanted = Parameters<typeof chooseSlots>[1];

export interface FightStart extends PointAddress {
  fightUid: string;
  equippedConsumables: SlotsWanted;
}

export function missionAt(turn: Turn, address: PointAddress): Mission {
  const point = playablePoint(turn, address);
  // A mission has the uid of its point.
  const mission = turn.world.missions.getMission(point.uid);
  if (!mission) throw new Refusal("NOT_FOUND");
  return mission;
}

export function startMission(
  turn: Turn,
  { team, fight: { arcUid, pointUid, equippedConsumables } }: { team: string[]; fight: FightStart },
): Fields<api.StartMissionAnswer> {
  const { player, store } = turn;
  const mission = missionAt(turn, { arcUid, pointUid });
  const running = player.run;
  // The answer to the first request may have been lost: the mission has been paid for.
  const isRepeat = running?.pointUid === pointUid && running.finishedFights.length === 0;
  if (!isRepeat) endRun(turn);
  chooseTeam(turn, team, mission.uid);
  if (!isRepeat) spendEnergy(turn, mission);
  // A new one also for a repeat: the word that the first was left may still be on its way.
  const id = store.nextId("run");
  player.run = { id, arcUid, pointUid, team, finishedFights: [], stars: 0 };
  player.currentPoint = { arcUid, pointUid };
  const fightUid = mission.fights[0]!.uid;
  return {
    mission: { id },
    fight: { id: openFight(turn, fightUid, equippedConsumables), fightUid },
  };
}

/** Of a fight that has no place in the mission under way the client learns at its end. */
export function startFight(
  turn: Turn,
  { pointUid, fightUid, equippedConsumables }: FightStart,
): Fields<api.StartFightAnswer> {
  const run = turn.player.run;
  const mission = run && turn.world.missions.getMission(run.pointUid);
  const isNext =
    run?.pointUid === pointUid && mission?.fights[run.finishedFights.length]?.uid === fightUid;
  const id = isNext ? openFight(turn, fightUid, equippedConsumables) : turn.store.nextId("fight");
  return { id, fightUid };
}

/** Without a way back: the energy is spent. */
export function abortMission(turn: Turn, { missionId }: { missionId: number }): object {
  if (missionId === -1 || missionId === turn.player.run?.id) endRun(turn);
  return {};
}

/** A guest leaves when he has not come to stay. */
export function endRun(turn: Turn): void {
  const { player } = turn;
  const guestId = player.run?.guest?.heroId;
  if (guestId !== undefined && !turn.hero(guestId)) {
    player.team = player.team.map((heroId) => (heroId === guestId ? null : heroId));
  }
  player.run = undefined;
  player.fight = undefined;
}

/** After a change of the data a mission may have no next fight: the team must not wait for it. */
export function endOutdatedRun(turn: Turn): void {
  const { run } = turn.player;
  if (!run) return;
  const mission = turn.world.missions.getMission(run.pointUid);
  if (!mission?.fights[run.finishedFights.length]) endRun(turn);
}

export function spendEnergy({ player }: Turn, { energyCost }: Mission): void {
  if (player.energy.pve.value < energyCost) throw new Refusal("NOT_ENOUGH_ENERGY");
  player.energy.pve.value -= energyCost;
}

/** The same fight started again keeps its id. */
function openFight(turn: Turn, fightUid: string, wanted: SlotsWanted): number {
  const { player, store } = turn;
  const open = player.fight;
  const isSame = open?.fightUid === fightUid;
  const id = isSame ? open.id : store.nextId("fight");
  player.fight = { id, fightUid, slots: chooseSlots(turn, wanted) };
  return id;
}
