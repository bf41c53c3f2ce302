// One new guest from the welcome screen to the end of an act, by taps alone. He reads the client's state to
// decide, and decides as the campaign's simulator does.
import type { Language } from "#game/core/platform/platform";
import { game } from "#game/globals";
import type { Mission } from "#game_core/campaign/mission";
import type { Point } from "#game_core/campaign/point";
import { PointType } from "#game_core/model/enums";
import { arcOf } from "../campaign/career";
import {
  DEFEATS_TO_GO_BACK,
  easiest,
  isByway,
  isGoodForPractice,
  MOST_TRIES,
} from "../campaign/road";
import { meetsForemother, type Taste } from "../campaign/teams";
import { inNode } from "../play/in_node";
import { findDifferences } from "../play/same_player";
import { FIRST_VISIT_MS } from "../play/tab";
import { FRAME_S } from "../play/visit";
import { Visitor } from "../play/visitor";
import { dress, sellSpare, upgradeOne } from "./equipment";
import { Guest } from "./guest";
import { isPassed, openPoints, playMission, tapPoint, teamFor } from "./missions";
import { buyRunes, collectDailyRewards, fightInArena, goShopping, visitClan } from "./town";
import { train } from "./training";

const HOUR_MS = 3_600_000;
/** After each act, with the game left open. */
const NIGHT_MS = 10 * HOUR_MS;
/** A gate, the story behind it and its first mission. */
const BEHIND_A_GATE = /step200_point00[1-3]$/;

/** The deeds that the server hears of. */
const REQUESTS = {
  fights: "campaign/finishFight",
  "levels gained": "heroes/levelup",
  "gifts of orbs": "heroes/useSphere",
  upgrades: "items/upgrade",
  sales: "items/sell",
  "runes bought": "shop/buyConsumable",
  "packs of orbs": "POST shop/xpSpheres",
  containers: "POST shop/containers",
  "arena fights": "pvp/finishFight",
  "words to the clan": "clans/send_message",
  "daily rewards": "commands/collect_daily_mission",
};

export interface Plan {
  seed: number;
  language: Language;
  /** 0 is the prologue. */
  lastAct: number;
  taste: Taste;
  /** Leaves out the branches, and of each side road all but its beginning. */
  isHasty: boolean;
  framesPerSecond: number;
  tell(line: string): void;
}

/**
 * The last character of the arc's id is the act: `arc02` gives 2. This holds only while acts have
 * a single digit.
 */
const actOf = (uid: string) => Number(arcOf(uid).slice(-1));

/**
 * Drives one run: `run` takes point after point, `pass` deals with one of them, `win` repeats
 * `attempt` until the mission is won, and `endAct` settles what remains before the next act.
 */
export class Playthrough {
  readonly visitor: Visitor;
  readonly guest: Guest;
  /** The point that he is at, or on his way to. */
  place = "the first mission";
  /**
   * The latest mission won that is good for practice; `win` goes back to it after defeats.
   * Undefined until there is one.
   */
  private practice: Mission | undefined;

  constructor(private readonly plan: Plan) {
    const { seed, language, tell } = plan;
    this.visitor = new Visitor(inNode, { seed, language, width: language === "ru" ? 1024 : 1366 });
    this.guest = new Guest(this.visitor, tell);
  }

  /** Throws where he cannot go on; what is only wrong to look at gathers in the guest's flaws. */
  async run(): Promise<void> {
    const { visitor, guest, plan } = this;
    this.setPace();
    await visitor.begin(undefined);
    await guest.look();
    await visitor.tap("btn_guest");
    await guest.toMap();
    for (let act = 0; act <= plan.lastAct; act++) {
      // Asked anew after each point, because passing one can open others and a higher rank can
      // open gates.
      for (let point = this.nextPoint(act); point; point = this.nextPoint(act)) {
        await this.pass(point);
      }
      await this.endAct(act);
    }
  }

  /** How often he has done what. */
  deeds(): Map<string, number> {
    const asked = Object.entries(REQUESTS).map(
      ([deed, path]) => [deed, this.visitor.network.sent(path).length] as const,
    );
    // The requests come last and so would win over a guest's count of the same name. One never
    // sent stands at 0.
    return new Map([...this.guest.deeds, ...asked]);
  }

  private nextPoint(act: number): Point | undefined {
    // Points of earlier acts stay wanted, since a gate there may open only later. In haste a byway
    // is dropped unless `BEHIND_A_GATE` matches: one ending in `step200_point002` stays, one in
    // `step200_point004` goes.
    const isWanted = ({ uid }: Point) =>
      actOf(uid) <= act && (!this.plan.isHasty || !isByway(uid) || BEHIND_A_GATE.test(uid));
    return easiest(openPoints().filter(isWanted), game.MissionsDatabase);
  }

  private async pass(point: Point): Promise<void> {
    const { guest } = this;
    const { uid, type } = point;
    // Set before the first tap, so that an error on the way is reported with this point.
    this.place = uid;
    if (type === PointType.Mission) await this.win(game.MissionsDatabase.getMission(uid)!);
    else {
      await tapPoint(guest, uid);
      await guest.toMap();
      guest.count(type === PointType.Gate ? "gates" : "stories on the map");
    }
    // Without this check `nextPoint` could choose the same point again and again, and `run` would
    // not end.
    if (openPoints().includes(point)) throw new Error(`It stays open\n${this.visitor.describe()}`);
    await guest.look();
    await this.compare();
  }

  private async win(mission: Mission): Promise<void> {
    let tries = 1;
    // `tries` grows only after the body, so inside it equals the defeats so far: two defeats and a
    // win report try 3. The outcome of a practice run is ignored and not counted.
    for (; !(await this.attempt(mission)); tries++) {
      this.guest.count("defeats");
      if (tries >= MOST_TRIES) throw new Error(`He gives up after ${tries} defeats`);
      if (this.practice && tries % DEFEATS_TO_GO_BACK === 0) await this.attempt(this.practice);
      await buyRunes(this.guest);
    }
    if (isGoodForPractice(mission)) this.practice = mission;
    this.guest.count("missions");
    const levels = game.Profile.getTeam().map(({ levelId }) => levelId);
    // Hours on the tab's clock since the first visit, nights included, not the time the run takes.
    const hours = (this.visitor.tab.now() - FIRST_VISIT_MS) / HOUR_MS;
    this.plan.tell(
      `${mission.uid.padEnd(24)} try ${tries}  heroes ${levels.join(" ")}` +
        `  rank ${game.Profile.getAccountLvl()}  hour ${hours.toFixed(1)}`,
    );
  }

  private async attempt(mission: Mission): Promise<boolean> {
    const { guest } = this;
    const team = teamFor(this.plan.taste, mission);
    await collectDailyRewards(guest);
    // The order matters: `upgradeOne` starts from what the team wears, so it follows `dress`, and
    // `sellSpare` comes last because the upgrade draws its material from the same spare items.
    await train(guest, team);
    await dress(guest, team);
    await upgradeOne(guest, team);
    await sellSpare(guest, team);
    // The mission's own pace lasts for the fight alone; the second call brings back the plan's.
    this.setPace(mission);
    const isWon = await playMission(guest, mission, team);
    this.setPace();
    return isWon;
  }

  private async endAct(act: number): Promise<void> {
    const { guest, visitor } = this;
    this.place = `the end of act ${act}`;
    // The act's number serves as index into the arcs, so both must keep the same order. Byways may
    // stay unpassed, but a point of the main road left over ends the run.
    const road = game.ArcDatabase.getArcs()[act]!.pointsUids.filter((uid) => !isByway(uid));
    const left = road.filter((uid) => !isPassed(uid));
    if (left.length > 0) throw new Error(`No way leads to ${left.join(", ")}`);
    const team = game.Profile.getTeam();
    await sellSpare(guest, team, 2);
    await goShopping(guest, team);
    await buyRunes(guest);
    await fightInArena(guest);
    await visitClan(guest);
    await collectDailyRewards(guest);
    // Compared before the night and again after it, so that a difference can be put down to the
    // errands or to the passing of time.
    await this.compare();
    await visitor.passTime(NIGHT_MS);
    await guest.toMap();
    await guest.look();
    await this.compare();
    this.plan.tell(`act ${act} is over`);
  }

  private async compare(): Promise<void> {
    // Differences count as flaws: they are noted, and the run goes on.
    this.guest.note(await findDifferences(this.visitor, true));
  }

  /** The foremother's fog counts frames: longer ones would spare him. */
  private setPace(mission?: Mission): void {
    // At 10 frames per second a frame lasts 0.1 s; a mission with the foremother gets `FRAME_S`
    // whatever the plan says.
    const isExact = mission && meetsForemother(mission);
    this.visitor.frameS = isExact ? FRAME_S : 1 / this.plan.framesPerSecond;
  }
}
