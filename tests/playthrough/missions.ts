// From the map to a point of any act, and through what waits there.
import { game } from "#game/globals";
import type { Mission } from "#game_core/campaign/mission";
import type { Point } from "#game_core/campaign/point";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { arcOf } from "../campaign/career";
import { chooseHeroes, type Taste } from "../campaign/teams";
import type { Guest } from "./guest";

/** To either side of the middle, in widths of the screen: no panel lies over the map there. */
const CLEAR = 0.2;
const MOST_STROKES = 40;

export const isPassed = (uid: string) =>
  game.CampaignProgressService.campaignState.isPointPassed(arcOf(uid), uid);

/** In all open acts; gates only once his rank opens them. */
export function openPoints(): Point[] {
  const progress = game.CampaignProgressService;
  return progress.getOpenedArcsUids().flatMap((arcId) => {
    const ahead = progress.getArcAvailablePoints(arcId) ?? [];
    return game.PointsDatabase.getPoints(arcId).filter(
      ({ uid, conditions }, index) =>
        (index === 0 ? !isPassed(uid) : ahead.includes(uid)) &&
        (conditions?.accountLvl ?? 0) <= game.Profile.getAccountLvl(),
    );
  });
}

export function teamFor(taste: Taste, mission: Mission): PlayerHero[] {
  const joined = game.PlayerEntity.getPlayerHeroes();
  const known = joined.map((hero) => ({ heroId: hero.heroId, level: hero.levelId, hero }));
  return chooseHeroes(taste, known, mission).map(({ hero }) => hero);
}

export async function tapPoint(guest: Guest, uid: string): Promise<void> {
  const { visitor } = guest;
  await goToAct(guest, arcOf(uid));
  const map = guest.map();
  const { width, height } = visitor.tab.size;
  const offMiddle = () =>
    (map.findPointByUid(uid)!.position.x + map.__mapWidget.scrollX) / width - 0.5;
  for (let strokes = 0; strokes < MOST_STROKES && Math.abs(offMiddle()) > CLEAR; strokes++) {
    const way = Math.max(-2 * CLEAR, Math.min(offMiddle(), 2 * CLEAR));
    await visitor.drag({ x: (0.5 + way / 2) * width, y: height / 2 }, { x: -way * width });
  }
  await visitor.tap(visitor.centreOf(uid));
}

/** To its end; whether it was won. */
export async function playMission(
  guest: Guest,
  { uid, energyCost }: Mission,
  team: readonly PlayerHero[],
): Promise<boolean> {
  const { visitor } = guest;
  await waitForEnergy(guest, energyCost);
  await tapPoint(guest, uid);
  await visitor.sees("mission_name");
  await guest.carryOn();
  await lineUp(guest, team);
  await guest.look();
  const ends = () => visitor.network.sent("campaign/finishFight");
  const before = ends().length;
  await visitor.tap("btn_fight");
  await guest.carryOn();
  if (ends().length === before) throw new Error(`No fight came\n${visitor.describe()}`);
  await guest.toMap();
  return ends().at(-1)?.victory === true;
}

/** The next act by the card at the map's end, any other by the carousel. */
async function goToAct(guest: Guest, arcId: string): Promise<void> {
  const { visitor } = guest;
  const arcIds = game.ArcDatabase.getArcs().map(({ id }) => id);
  const steps = arcIds.indexOf(arcId) - arcIds.indexOf(guest.map().__arcId);
  if (steps === 0) return;
  if (steps === 1) await guest.reach("btn_next_arc");
  else {
    await guest.open("btn_arcs");
    for (let step = 0; step < Math.abs(steps); step++) {
      await guest.open(steps > 0 ? "btn_right" : "btn_left");
    }
    const { width, height } = visitor.tab.size;
    await visitor.tap({ x: width / 2, y: height / 2 });
  }
  if ((await guest.toMap()).__arcId !== arcId) throw new Error(`The map of ${arcId} did not come`);
  await guest.look();
}

/** On the preview: those who are missing take the places of those who stay behind. */
async function lineUp(guest: Guest, team: readonly PlayerHero[]): Promise<void> {
  for (const hero of team) {
    const present = game.Profile.getTeam();
    if (present.includes(hero)) continue;
    await guest.open(`avatar${present.findIndex((one) => !team.includes(one))}`, "btn_replace");
    await guest.visitor.wheelTo(hero.heroId);
    await guest.visitor.tap(hero.heroId);
    await guest.open("btn_in_team");
    guest.count("heroes replaced");
  }
}

/** Who has run out comes back when the bar is full. */
async function waitForEnergy(guest: Guest, cost: number): Promise<void> {
  const { pveEnergy, pveEnergyMaxValue, pveEnergyRestoreTime } = game.Profile.getResources();
  if (pveEnergy >= cost) return;
  await guest.visitor.passTime((pveEnergyMaxValue - pveEnergy) * pveEnergyRestoreTime);
  await guest.toMap();
  guest.count("waits for energy");
}
