// One seed's visit: spells of careless hands on a bad line, and after each a quiet line and the checks.
import { Config } from "#game/core/config";
import { game } from "#game/globals";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import { describeError } from "#platform/describe_error";
import type { Size } from "#platform/geometry";
import { platform } from "#platform/platform";
import { inNode } from "../play/in_node";
import { findDifferences } from "../play/same_player";
import { FRAME_S } from "../play/visit";
import { Visitor } from "../play/visitor";
import { BadLine } from "./bad_line";
import { Campaigner } from "./campaigner";
import { Chance } from "./chance";
import { guestOf } from "./guests";
import { Hands } from "./hands";
import { findStackedScreens, findUnseenDialogs, Piles } from "./piles";
import { placeName, screenName } from "./places";
import { playElsewhere } from "./second_tab";
import { WayHome } from "./way_home";
import { WHIMS } from "./whims";

/** The game counts no frame for more. */
const LONG_FRAME_S = 0.25;
/** Wide, narrow, and a phone held upright. */
const WINDOWS: readonly [Size, ...Size[]] = [
  { width: 1366, height: 768 },
  { width: 1280, height: 800 },
  { width: 1024, height: 768 },
  { width: 412, height: 915 },
];
const PAUSES_S = [0, FRAME_S, FRAME_S, 0.1, 0.25, 0.25, 0.5, 0.5, 1] as const;
/** What the client gets to catch up in, once the line is good. */
const QUIET_S = 4;
const LONGEST_EFFECT_S = 10;
const MOST_TAPS_HOME = 400;
const LAST_ACTIONS = 40;
/** The client's own words for a refusal and for a sleep. Those for a lost answer the visitor knows. */
const MISHAP_REPORTS = [
  /^(Purchase of \S+|Payment) was refused: NOT_ALLOWED/,
  /^Session: timed out/,
];

export class CarelessVisit {
  readonly visitor: Visitor;
  /** How often each screen and dialog was come to. */
  readonly places = new Map<string, number>();
  /** Careless ones; those of the ways home come on top. */
  taps = 0;
  /** Set for one who plays his fights to the end. */
  readonly campaigner: Campaigner | undefined;
  /** Gets every line of the diary. */
  onNote: ((line: string) => void) | undefined;
  private readonly chance: Chance;
  private readonly line: BadLine;
  private readonly hands: Hands;
  private readonly diary: string[] = [];
  private piles = new Piles();
  private place = "";
  private fight: { scene: FightScene; endsMs: number } | undefined;

  constructor(readonly seed: number) {
    const note = (text: string) => this.note(text);
    this.visitor = new Visitor(inNode, guestOf(seed).options);
    this.chance = new Chance(seed);
    this.line = new BadLine(this.visitor, this.chance, note);
    const step = (seconds: number) => this.step(seconds);
    this.hands = new Hands({ chance: this.chance, note, step });
    if (guestOf(seed).isCampaigner) {
      const { visitor, chance } = this;
      const onTap = () => (this.taps += 1);
      this.campaigner = new Campaigner({ visitor, chance, note, step, onTap });
    }
    for (const report of MISHAP_REPORTS) this.visitor.expectError(report);
  }

  async begin(): Promise<this> {
    await this.visitor.begin(guestOf(this.seed).account);
    return this;
  }

  /** Whole spells, until so many taps are made. What it throws tells how to get there again. */
  async play(taps: number): Promise<void> {
    try {
      while (this.taps < taps) {
        if (this.campaigner) {
          this.piles = new Piles();
          await this.campaigner.playMission();
        } else await this.spell();
        await this.checkOnQuietLine();
        // Otherwise the next spell begins where this one has ended.
        if (this.chance.happens(0.5)) await this.checkAtHome();
      }
    } catch (error) {
      const story = [
        describeError(error),
        `\nSeed ${this.seed} (${guestOf(this.seed).title}), tap ${this.taps}. The last actions:`,
        ...this.diary.slice(-LAST_ACTIONS),
        `\n${this.visitor.describe()}`,
        `\nAgain: npm run careless -- --seed ${this.seed} --taps ${this.taps} --diary`,
      ];
      throw new Error(story.join("\n"));
    }
  }

  async checkOnQuietLine(): Promise<void> {
    this.note("the line is quiet");
    this.line.calm();
    while (await this.answerSheet());
    await this.pause(QUIET_S);
    await this.checkMoney();
  }

  async checkAtHome(): Promise<void> {
    await this.goHome();
    await this.pause(QUIET_S);
    await this.checkPlayer();
    // What ends by itself, such as a number that counts up, is no pile.
    if (this.piles.find().length > 0) await this.pause(LONGEST_EFFECT_S);
    const piles = this.piles.find();
    if (piles.length > 0) throw new Error(`Things pile up:\n${piles.join("\n")}`);
  }

  private async spell(): Promise<void> {
    const { chance } = this;
    this.hands.whim = chance.happens(0.8) ? chance.oneOf(WHIMS) : undefined;
    this.line.changeMood();
    for (let left = chance.between(30, 110); left > 0; left--) {
      this.taps += 1;
      if (chance.happens(0.06)) this.line.changeMood();
      if (chance.happens(0.01)) await this.turnToSomethingElse();
      else if (!(chance.happens(0.6) && (await this.answerSheet()))) await this.hands.fidget();
      await this.pause(chance.oneOf(PAUSES_S));
    }
  }

  private async turnToSomethingElse(): Promise<void> {
    const { visitor, chance } = this;
    const draw = chance.between(0, 1);
    if (draw < 0.5) await this.turnAway();
    else if (draw < 0.75) {
      const size = chance.oneOf(WINDOWS);
      this.note(`the window gets ${size.width} x ${size.height}`);
      visitor.tab.resize(size);
    } else if (visitor.tab.storage.getItem("client_id")) {
      await visitor.elsewhere(async (me) => {
        this.note(`in another tab he ${await playElsewhere(me, chance)}`);
      });
    }
  }

  private async turnAway(): Promise<void> {
    const { visitor, chance } = this;
    const minutes = chance.oneOf([0, 1, 5, 30, 1500]);
    if (chance.happens(0.4)) {
      this.note(`reload after ${minutes} minutes`);
      this.piles = new Piles();
      const crawls = chance.happens(0.15);
      if (crawls) this.line.crawl();
      await visitor.startLoading(minutes * 60_000);
      if (crawls) await this.pause(Config.LOGINSCENE_TIMEOUT / 1000);
    } else {
      this.note(`the machine sleeps for ${minutes} minutes`);
      // What is on its way meanwhile runs out of time.
      visitor.network.wasDisturbed = true;
      visitor.tab.sleep(minutes * 60_000);
    }
  }

  /** The page's box to pay in, or a phone's sheet. False when none is open. */
  private async answerSheet(): Promise<boolean> {
    const { visitor, chance } = this;
    const phone = platform.isNative ? visitor.phone : undefined;
    if (!(phone ? phone.sheet : visitor.payBox.order)) return false;
    const answer = chance.oneOf(["agree", "agree", "agree", "cancel", "fail"] as const);
    this.count(`sheet to ${phone?.sheet?.kind ?? "pay"}`);
    this.note(`${answer} on the sheet`);
    await (phone ? phone[answer]() : visitor.payBox[answer === "agree" ? "pay" : answer]());
    return true;
  }

  private async goHome(): Promise<void> {
    const way = new WayHome(this.visitor, this.hands, this.chance);
    for (let taps = 0, rested = 0; rested < 2; taps++) {
      if (taps > MOST_TAPS_HOME) throw new Error(`No tap leads out of ${placeName()}`);
      rested = way.isThere() ? rested + 1 : 0;
      if (rested === 0 && !(await this.answerSheet())) await this.hands.tap(way.nextSpot());
      await this.pause(0.5);
    }
  }

  private async checkMoney(): Promise<void> {
    // A login is under way, or waits for a tap; or the player is read after a fight.
    if (!game.has("Profile") || game.session.isOver() || game.has("isBehindServer")) return;
    const { soft, hard } = await (await this.visitor.me()).state();
    const { softCurrency, hardCurrency } = game.Profile.getResources();
    if (soft === softCurrency && hard === hardCurrency) return;
    throw new Error(
      `Money differs: the client has ${softCurrency} and ${hardCurrency}, the server ${soft} and ${hard}`,
    );
  }

  /** At home, where every failure has been read and every reward shown. */
  private async checkPlayer(): Promise<void> {
    const differences = await findDifferences(this.visitor);
    if (differences.length > 0) throw new Error(`The player differs:\n${differences.join("\n")}`);
  }

  private async pause(seconds: number): Promise<void> {
    for (let left = seconds; left > 0; left -= LONG_FRAME_S) {
      await this.step(Math.min(left, LONG_FRAME_S));
    }
  }

  private async step(seconds: number): Promise<void> {
    const { visitor } = this;
    this.line.deliver(visitor.tab.now());
    await visitor.tab.step(seconds);
    const errors = visitor.takeErrors();
    if (errors.length > 0) throw new Error(`Errors in the log:\n${errors.join("\n")}`);
    const stacked = findStackedScreens();
    if (stacked) throw new Error(`Screens pile up: ${stacked}`);
    const unseen = findUnseenDialogs();
    if (unseen) throw new Error(`Dialogs that nobody sees: ${unseen}`);
    this.cutFightShort();
    const place = placeName();
    if (place === this.place) return;
    this.place = place;
    this.count(place);
    this.note(`= ${place}${place === screenName() ? "" : ` on ${screenName()}`}`);
  }

  /** Most fights are decided after a few seconds: they would eat the time of all other screens. */
  private cutFightShort(): void {
    const scene = platform.director.getRunningScene();
    if (!(scene instanceof FightScene) || this.campaigner) return;
    const nowMs = this.visitor.tab.now();
    if (this.fight?.scene !== scene) {
      this.fight = { scene, endsMs: nowMs + this.chance.oneOf([1, 2, 2, 4, 8, 25]) * 1000 };
    }
    const isTaught = game.services.tutorialService.getRunningTutorialId() !== undefined;
    if (nowMs < this.fight.endsMs || scene.isPaused() || scene.calculator.finished || isTaught)
      return;
    this.fight.endsMs = Number.POSITIVE_INFINITY;
    if (this.chance.happens(0.04)) {
      this.note("the fight breaks down");
      scene.showErrorModal();
      return;
    }
    const end = this.chance.happens(0.8) ? "victory" : "defeat";
    this.note(`the fight is cut short: ${end}`);
    scene.calculator[end]();
  }

  private count(place: string): void {
    this.places.set(place, (this.places.get(place) ?? 0) + 1);
  }

  private note(text: string): void {
    const line = `${String(this.taps).padStart(5)} ${text}`;
    this.diary.push(line);
    this.onNote?.(line);
  }
}
