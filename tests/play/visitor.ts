// What a player sees and does. He has only real touches, and waits for what he wants to tap as a person would.
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import type { WidgetClass } from "#engine/ui/widget_lookup";
import type { ScreenName } from "#game/core/client_classes";
import { game } from "#game/globals";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import type { Point } from "#platform/geometry";
import { ScreenTouch, type TouchPhase } from "#platform/input/input";
import type { Scene } from "#platform/nodes/scene";
import { platform } from "#platform/platform";
import { TextBox } from "#platform/text/text_box";
import { findFlaws } from "./sight/flaws";
import {
  centreOf,
  type Shown,
  screenBox,
  shownNodes,
  shownTexts,
  shownWidgets,
  textOfWidget,
} from "./sight/on_show";
import { isEnabled, isTooSoon, obstacleTo, topLayer } from "./sight/reach";
import { buttonAround, describeTarget, findShown, hasText, type Target } from "./sight/target";
import { FRAME_S, Visit } from "./visit";

const SKIP_STORY = "skip_dialog_button";
const GUIDE_HINT = "tap_instruction";
const WHEEL_NOTCH = 30;
const LONGEST_SEARCH_S = 10;

/** A point is px from the upper left corner. */
export type Place = Target | Point;
type SceneClass<Made> = abstract new (...args: never[]) => Made;

export class Visitor extends Visit {
  // ───────── eyes: these answer at once ─────────

  texts(inside?: Target): string[] {
    if (inside === undefined) return shownTexts();
    const found = [...findShown(inside), ...findShown({ in: inside })];
    return found.map(({ widget }) => textOfWidget(widget)).filter(Boolean);
  }

  shows(target: Target): boolean {
    return findShown(target).length > 0;
  }

  findAll(target: Target): Widget[] {
    return findShown(target).map(({ widget }) => widget);
  }

  /** The first; throws when there is none. */
  find<Found extends Widget = Widget>(target: Target, type?: WidgetClass<Found>): Found {
    const found = this.findAll(target).find((widget) => widget instanceof (type ?? Widget));
    if (!found) throw new Error(`No ${describeTarget(target)} on show\n${this.describe()}`);
    return found as Found;
  }

  // ───────── eyes: these wait ─────────

  /** Returns the screen. */
  isOn(screen: ScreenName): Promise<Scene>;
  isOn<Made extends Scene>(screen: SceneClass<Made>): Promise<Made>;
  isOn(screen: ScreenName | SceneClass<Scene>): Promise<Scene> {
    const type: SceneClass<unknown> = typeof screen === "string" ? game.classes[screen] : screen;
    return this.until(() => {
      const scene = platform.director.getRunningScene();
      return scene instanceof type ? scene : undefined;
    }, `${type.name} never came`);
  }

  async sees(target: Target): Promise<void> {
    await this.until(() => this.shows(target), `No ${describeTarget(target)} came`);
  }

  /** A text key, or a part of a text. */
  async reads(text: string | RegExp): Promise<void> {
    await this.until(
      () => shownTexts().some((shown) => hasText(shown, text)),
      `No text "${text}" came`,
    );
  }

  async doesNotRead(text: string | RegExp): Promise<void> {
    await this.until(() => !shownTexts().some((shown) => hasText(shown, text)), `"${text}" stays`);
  }

  /** Of what is on show once it stands still, and of the log; `allowed` are patterns of flaws that are meant. */
  async flaws(...allowed: RegExp[]): Promise<string[]> {
    await this.rest();
    const flaws = [...findFlaws(), ...this.takeErrors().map((text) => `log: ${text}`)];
    return flaws.filter((flaw) => !allowed.some((pattern) => pattern.test(flaw)));
  }

  /** Throws when there are flaws. */
  async check(...allowed: RegExp[]): Promise<void> {
    const flaws = await this.flaws(...allowed);
    if (flaws.length > 0) throw new Error(`Flaws of what is on show:\n${flaws.join("\n")}`);
  }

  // ───────── fingers ─────────

  /** Waits until a tap on its centre reaches it. A point is tapped whatever lies there, once that has been looked at. */
  tap(place: Place): Promise<void> {
    return this.hold(place, FRAME_S);
  }

  async tapAll(...places: Place[]): Promise<void> {
    for (const place of places) await this.tap(place);
  }

  /** Unless they are some seconds apart, both taps fall before any answer of the server. */
  async doubleTap(place: Place, apartS = 0): Promise<void> {
    const point = await this.aim(place);
    for (const pauseS of [apartS, 0]) {
      for (const phase of ["began", "ended"] as const) touch(phase, point);
      await this.wait(pauseS);
    }
    await this.settle();
  }

  /** Two thumbs that overlap: each is lifted from where it came down, the first one first. */
  async tapBoth(one: Place, other: Place): Promise<void> {
    const thumbs = [await this.aim(one), await this.aim(other)];
    for (const phase of ["began", "ended"] as const) {
      for (const [index, point] of thumbs.entries()) touch(phase, point, point, index + 1);
      await this.wait(FRAME_S);
    }
    await this.settle();
  }

  /** `meanwhile` runs before the finger is lifted. */
  async hold(place: Place, seconds: number, meanwhile?: () => unknown): Promise<void> {
    const point = await this.aim(place);
    touch("began", point);
    await this.wait(seconds);
    await meanwhile?.();
    touch("ended", point);
    await this.settle();
  }

  /** Where it is drawn, for tapping what is disabled or covered. */
  centreOf(target: Target): Point {
    return centreOf(findShown(this.find(target))[0]!.box);
  }

  /** By so many px; the finger rests before it is lifted. */
  drag(from: Place, by: Partial<Point>): Promise<void> {
    return this.stroke(from, by, 12, true);
  }

  /** Fast, and lifted while it moves. */
  fling(from: Place, by: Partial<Point>): Promise<void> {
    return this.stroke(from, by, 5, false);
  }

  /** Notches downwards; up is negative. */
  async wheel(notches: number): Promise<void> {
    for (let done = 0; done < Math.abs(notches); done++) {
      platform.input.dispatchWheel(0, -Math.sign(notches) * WHEEL_NOTCH);
      await this.wait(FRAME_S);
    }
    await this.settle();
  }

  /** For a list that makes only the cells in sight: turns the wheel down, then up, until it is there. */
  async wheelTo(target: Target): Promise<void> {
    for (const notch of [1, -1]) {
      for (let turns = 0; turns < 20 && !this.shows(target); turns++) await this.wheel(notch);
    }
    await this.scrollTo(target);
  }

  /** Drags the list or map that holds it until it is in the middle, or as near as it comes. */
  async scrollTo(target: Target): Promise<void> {
    await this.sees(target);
    for (let before = "", strokes = 0; strokes < 100; strokes++) {
      const { box, window, scroller } = findShown(target)[0] ?? {};
      if (!box || !window || !scroller || JSON.stringify(box) === before) return;
      before = JSON.stringify(box);
      const [from, at] = [centreOf(window), centreOf(box)];
      const within = (way: number, room: number) => Math.max(-room, Math.min(way, room));
      const x = scroller.x ? within(from.x - at.x, window.width * 0.45) : 0;
      const y = scroller.y ? within(from.y - at.y, window.height * 0.45) : 0;
      if (Math.hypot(x, y) < 20) return;
      await this.drag(from, { x, y });
    }
  }

  /** In place of what the newest text box on show holds, or the nth. */
  async type(text: string, { enter = false, nth = -1 } = {}): Promise<void> {
    const box = await this.until(
      () =>
        shownNodes()
          .filter((node) => node instanceof TextBox)
          .filter(({ enabled }) => enabled)
          .at(nth),
      "No text box came",
    );
    box.type(text);
    if (enter) box.onReturn?.(box.text);
    await this.settle();
  }

  // ───────── short cuts ─────────

  /** Waits for a story dialogue, and skips it and those that follow at once. */
  async skipStory(): Promise<void> {
    do await this.tap(SKIP_STORY);
    while (this.shows(SKIP_STORY));
  }

  /** Waits for a fight and ends it, skipping its stories; returns when its screen has gone or a dialog is up. */
  winFight(): Promise<void> {
    return this.endFight("victory");
  }

  loseFight(): Promise<void> {
    return this.endFight("defeat");
  }

  /** Waits for a fight, through its opening story, and returns its screen. */
  async enterFight(): Promise<FightScene> {
    const isFight = () => {
      const scene = platform.director.getRunningScene();
      // The field of the last fight stays on show until the next one comes.
      return scene instanceof FightScene && scene.state !== FightScene.StateFinished;
    };
    await this.pressOn(isFight, "No fight came");
    return this.isOn(FightScene);
  }

  private async endFight(end: "victory" | "defeat"): Promise<void> {
    const scene = await this.enterFight();
    scene.calculator[end]();
    let isOver = false;
    scene.animationFinished.connect(() => {
      isOver = true;
    });
    await this.pressOn(() => isOver, "The fight does not end");
    await this.settle();
    if (this.shows(SKIP_STORY)) await this.skipStory();
  }

  /** Through stories, the announcements of enemies and what the guide says. */
  async pressOn(isThere: () => boolean, what: string): Promise<void> {
    const obstacle = () => {
      if (this.shows(SKIP_STORY)) return SKIP_STORY;
      const scene = platform.director.getRunningScene();
      const isHeld = scene instanceof FightScene && scene.isPaused();
      return isHeld ? ["btn_next", GUIDE_HINT].find((name) => this.shows(name)) : undefined;
    };
    for (;;) {
      await this.until(() => obstacle() ?? isThere(), what);
      const button = obstacle();
      if (!button) return;
      await this.tap(button === GUIDE_HINT ? this.centreOf(button) : button);
    }
  }

  private async aim(place: Place): Promise<Point> {
    if (isPoint(place)) {
      await this.until(() => !isTooSoon(place));
      return place;
    }
    let problem = "";
    const search = () => {
      const all = shownWidgets();
      const found = findShown(place, all);
      const obstacles = found.map((shown) => obstacleToTap(shown, all));
      problem = obstacles[0] ?? "is not on show";
      const reached = found[obstacles.indexOf(undefined)];
      return reached && centreOf(reached.box);
    };
    return this.until(search, () => `${describeTarget(place)} ${problem}`, LONGEST_SEARCH_S);
  }

  private async stroke(
    from: Place,
    { x = 0, y = 0 }: Partial<Point>,
    moves: number,
    rests: boolean,
  ): Promise<void> {
    if (!isPoint(from)) await this.sees(from);
    const start = isPoint(from) ? from : this.centreOf(from);
    let last = start;
    touch("began", start);
    for (let move = 1; move <= moves; move++) {
      await this.wait(FRAME_S);
      const next = { x: start.x + (x * move) / moves, y: start.y + (y * move) / moves };
      touch("moved", next, last);
      last = next;
    }
    if (rests) {
      await this.wait(0.2);
      touch("moved", last);
    }
    touch("ended", last);
    await this.settle();
  }
}

/** What is no button may lie beneath its own touch area: a picture or a caption is tapped where it is. */
function obstacleToTap(shown: Shown, all: readonly Shown[]): string | undefined {
  const point = centreOf(shown.box);
  const obstacle = obstacleTo(buttonAround(shown) ?? shown, point);
  if (shown.widget instanceof Button || !obstacle?.startsWith("loses")) return obstacle;
  return isEnabled(shown) && topLayer(all).includes(shown) ? undefined : obstacle;
}

function isPoint(place: Place): place is Point {
  return typeof place === "object" && !(place instanceof Widget) && "x" in place;
}

/** One event of one finger, and no time after it. */
export function touch(phase: TouchPhase, at: Point, before = at, finger = 1): void {
  const up = ({ x, y }: Point) => ({ x, y: screenBox().height - y });
  platform.input.dispatchTouch(phase, [new ScreenTouch(finger, up(at), up(before))]);
}
