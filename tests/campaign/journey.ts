// A player's way through the campaign, from the first mission to the last or to where he gives up.
import type { Mission } from "#game_core/campaign/mission";
import type { Point } from "#game_core/campaign/point";
import { PointType } from "#game_core/model/enums";
import { seededRandom } from "#game_core/random";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { passPoint } from "#server/campaign/pass_point";
import type { HeroState } from "#server/player/player_state";
import { World } from "#server/world/world";
import { buildData } from "../server/build_data";
import { arcOf, Career, type Spent } from "./career";
import type { FightOutcome } from "./expedition";
import { goodHand, type Hand, idleHand } from "./hands";
import {
  DEFEATS_TO_GO_BACK,
  easiest,
  hasBoss,
  isByway,
  isGoodForPractice,
  MOST_TRIES,
} from "./road";
import { chooseHeroes, type Taste } from "./teams";

const SECONDS_A_PHRASE = 3;

export interface Habits {
  taste: Taste;
  /** Leaves out the branches and side roads. */
  isHasty?: boolean;
  seed?: number;
  /** How often each mission is rehearsed on arrival, idle and with good play. */
  rehearsals?: number;
  /** Sees the account on arrival at each mission. */
  onArrival?(career: Career, mission: Mission, team: readonly HeroState[]): void;
}

export interface Visit {
  mission: Mission;
  hasBoss: boolean;
  /** Of the team's heroes and of the account, on arrival. */
  levels: number[];
  rank: number;
  /** Each a whole mission: with good play, and by the same team when nothing is pressed. */
  good: FightOutcome[][];
  idle: FightOutcome[][];
  /** Until it was won. */
  tries: number;
  /**
   * Running totals of the whole journey up to the end of this visit, dialogues included. The time
   * of a single visit is the difference from the one before.
   */
  spent: Spent;
}

export interface Journey {
  visits: Visit[];
  stops: Career["stops"];
  isFinished: boolean;
}

/**
 * True of an empty list as well.
 */
export const isWon = (outcomes: readonly FightOutcome[]) => outcomes.every(({ isWon }) => isWon);

/** With the length of each dialogue. */
export async function readWorld(): Promise<{ world: World; phrases: Map<string, number> }> {
  const data = await buildData();
  // The file is JSON around a string that is itself serialized, hence two steps of reading.
  const { content } = JSON.parse(data.textOf("DialogDatabase.json")!) as { content: string };
  const dialogs = SerializationService.deserialize<{ map: Map<string, { phrases: [] }> }>(content);
  const phrases = new Map([...dialogs.map].map(([id, { phrases }]) => [id, phrases.length]));
  return { world: new World(data), phrases };
}

export type Setting = Awaited<ReturnType<typeof readWorld>>;

/**
 * Keeps a list of open points, takes the easiest that is wanted, and adds what it leads to. The
 * journey ends when no open point is wanted or the player gives up.
 */
export function travel({ world, phrases }: Setting, habits: Habits): Journey {
  const career = new Career(world, seededRandom(habits.seed ?? 1));
  const visits: Visit[] = [];
  const open = world.points.getPoints("arc00").slice(0, 1);
  // Judged anew in each round, against the level of that moment. A point that asks for a higher
  // account level stays open and gets its turn later.
  const isWanted = ({ uid, conditions }: Point) =>
    (conditions?.accountLvl ?? 0) <= career.turn.player.level && !(habits.isHasty && isByway(uid));
  let isFinished = true;

  while (isFinished) {
    const point = easiest(open.filter(isWanted), world.missions);
    if (!point) break;
    // `filter` made a new list, so the point has to be taken out of `open` itself, or it would be
    // chosen again.
    open.splice(open.indexOf(point), 1);
    const arcUid = arcOf(point.uid);
    const mission = world.missions.getMission(point.uid);
    if (point.type === PointType.Mission && mission) {
      visits.push(
        visit(
          career,
          mission,
          habits,
          visits.findLast(({ mission }) => isGoodForPractice(mission)),
        ),
      );
      isFinished = visits.at(-1)!.tries < MOST_TRIES;
    } else passPoint(career.turn, { arcUid, pointUid: point.uid });

    // Dialogues of the point and of its fights are counted once, however many tries the mission
    // took.
    const talks = [point, ...(mission?.fights ?? [])].flatMap(({ dialogues }) => dialogues ?? []);
    for (const { dialogueId } of talks) {
      // A dialogue of 10 phrases takes 30 seconds, an unknown one none.
      career.pass("play", (phrases.get(dialogueId) ?? 0) * SECONDS_A_PHRASE);
    }
    // Copied, because the career goes on adding to its own object. Points without a fight add
    // their time to the latest visit, so the journey has to begin with a mission.
    visits.at(-1)!.spent = { ...career.spent };
    const points = world.points.getPoints(arcUid);
    open.push(...points.filter(({ uid }) => point.nextPointsUids.includes(uid)));
    // Some points open another arc, which is entered at its first point.
    const nextArc = world.arcOpenedBy.get(point.uid);
    if (nextArc) open.push(world.points.getPoints(nextArc)[0]!);
  }
  career.close();
  return { visits, stops: career.stops, isFinished };
}

function visit(career: Career, mission: Mission, habits: Habits, last: Visit | undefined): Visit {
  const { taste, rehearsals = 1 } = habits;
  // Chosen once: all tries and the practice in between are made by these heroes.
  const team = chooseHeroes(taste, career.turn.player.heroes, mission);
  const attempt = (chosen: Mission) => {
    career.prepare(team, chosen);
    return isWon(career.attempt(team, chosen, goodHand));
  };
  const rehearse = (hand: Hand) =>
    Array.from({ length: rehearsals }, () => career.rehearse(team, mission, hand));

  // Comes before anything is recorded, so `levels` and `rank` already include the trainings
  // finished on arrival.
  career.prepare(team, mission);
  habits.onArrival?.(career, mission, team);
  const made: Visit = {
    mission,
    hasBoss: hasBoss(mission),
    levels: team.map(({ level }) => level),
    rank: career.turn.player.level,
    good: rehearse(goodHand),
    idle: rehearse(idleHand),
    tries: 1,
    spent: career.spent,
  };
  // Needs no second `prepare`, as rehearsals take nothing from the account.
  if (isWon(career.attempt(team, mission, goodHand))) return made;
  do {
    // Here `tries` equals the defeats so far. If `DEFEATS_TO_GO_BACK` were 3, practice would come
    // after the 3rd and the 6th. Its result is ignored and does not count as a try.
    if (last && made.tries % DEFEATS_TO_GO_BACK === 0) attempt(last.mission);
    // Runes are bought only after a defeat, so the first try makes do with what the account holds.
    career.buyRunes();
    made.tries++;
  } while (!attempt(mission) && made.tries < MOST_TRIES);
  return made;
}
