// Fingers that wait for nothing. They like what they have seldom tapped, and what led to where they have seldom been.
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import { TextBox } from "#platform/text/text_box";
import { screenBox, shownNodes } from "../play/sight/on_show";
import { FRAME_S } from "../play/visit";
import { touch } from "../play/visitor";
import type { Chance } from "./chance";
import { findSpots, placeName, type Spot } from "./places";

const TEXTS = [
  "",
  "   ",
  "a",
  "Grey Wolves",
  "Ёжики в тумане",
  "Company",
  "🐉🐉🐉🐉",
  "<b>%s</b> '; --",
  "$& ${name} \\",
  "W".repeat(400),
] as const;

/**
 * Some gestures take note and step off this object and call them bare, so neither may rely on its
 * own "this".
 */
interface Surroundings {
  chance: Chance;
  /** One frame. */
  step(seconds: number): Promise<void>;
  note(text: string): void;
}

/** Against 0.5 for a button that was never tapped. */
const WHIM_WEIGHT = 6;

export class Hands {
  /** The buttons that they are drawn to for now. */
  whim: RegExp | undefined;
  /** Taps on each button of each place, and where the last of them led. */
  private readonly habits = new Map<string, { taps: number; ledTo?: string }>();
  /**
   * Gestures begun in each place, not arrivals: a place where the fingers linger becomes well
   * known too.
   */
  private readonly stays = new Map<string, number>();
  /**
   * The habit behind the latest button taken from favourite. It is the very object kept in habits,
   * so the next gesture can write into it where the tap has led.
   */
  private last: { ledTo?: string } | undefined;

  constructor(private readonly around: Surroundings) {}

  /** One gesture. */
  async fidget(): Promise<void> {
    const { chance } = this.around;
    const place = placeName();
    this.stays.set(place, (this.stays.get(place) ?? 0) + 1);
    if (this.last) this.last.ledTo = place;
    // Cleared before the new gesture, so that a place reached by typing or by a tap elsewhere is
    // not put down to an older button.
    this.last = undefined;
    if (chance.happens(0.2) && this.type()) return;
    const { buttons, others } = findSpots();
    // A function, since favourite counts a tap as soon as it is called: only the gesture that is
    // drawn may choose its buttons.
    const button = () => this.favourite(place, buttons) ?? anything();
    const anything = () => (chance.happens(0.7) && chance.oneOf(others)) || this.anywhere();
    const gestures: [weight: number, () => Promise<void>][] = [
      [56, () => this.tap(button())],
      [12, () => this.tap(anything())],
      [10, () => this.tapTwice(button())],
      [4, () => this.tapTwice(button(), button())],
      [6, () => this.pressBoth(button(), button())],
      [3, () => this.tap(button(), 1.2)],
      [
        9,
        () => this.drag(chance.happens(0.6) ? (chance.oneOf(buttons) ?? anything()) : anything()),
      ],
      [2, async () => this.turnWheel()],
    ];
    await chance.weighted(gestures, ([weight]) => weight)![1]();
  }

  /**
   * A long press is cut into short steps, so 1.2 s passes as four of 0.25 and a last one of about
   * 0.2, with the finger down throughout.
   */
  async tap({ name, at }: Spot, seconds = FRAME_S): Promise<void> {
    this.around.note(`${seconds > FRAME_S ? "hold" : "tap"} ${name} ${written(at)}`);
    touch("began", at);
    for (let left = seconds; left > 0; left -= 0.25) await this.around.step(Math.min(left, 0.25));
    touch("ended", at);
  }

  anywhere(): Spot {
    const { chance } = this.around;
    const { width, height } = screenBox();
    return { name: "anywhere", at: { x: chance.between(0, width), y: chance.between(0, height) } };
  }

  /**
   * Draws a name first and then one of the spots that bear it, so a long row of buttons with the
   * same name weighs no more than a single one. The choice is counted as a tap here, before any
   * touch is sent.
   */
  private favourite(place: string, buttons: readonly Spot[]): Spot | undefined {
    const { chance } = this.around;
    const named = buttons.map((spot) => ({ spot, key: `${place} ${spot.name}` }));
    const key = chance.weighted([...new Set(named.map(({ key }) => key))], (key) => {
      // A button whose last tap has no known outcome is taken to lead back to the present place.
      const { taps = 0, ledTo = place } = this.habits.get(key) ?? {};
      const stays = taps > 0 ? (this.stays.get(ledTo) ?? 0) : 0;
      // Never tapped gives 1 / √(1 × 4) = 0.5; three taps that led to a place with 12 stays give 1
      // / √(4 × 16) = 0.125.
      const curiosity = 1 / Math.sqrt((1 + taps) * (4 + stays));
      // The key holds the place as well as the name, so a whim can match either. It must not have
      // the g flag, with which test would go on from its last match.
      return this.whim?.test(key) ? WHIM_WEIGHT : curiosity;
    });
    if (key === undefined) return undefined;
    const habit = this.habits.get(key) ?? { taps: 0 };
    habit.taps += 1;
    this.habits.set(key, habit);
    this.last = habit;
    return chance.oneOf(named.filter((one) => one.key === key))?.spot;
  }

  /** Within one frame, or as fast as people do it. */
  private async tapTwice(first: Spot, second = first): Promise<void> {
    // The doubled zero makes two taps without a frame between them twice as likely as each other
    // pause.
    const pauseS = this.around.chance.oneOf([0, 0, FRAME_S, 0.1, 0.2]);
    for (const spot of [first, second]) {
      this.around.note(`quick tap ${spot.name} ${written(spot.at)}, then ${pauseS.toFixed(2)} s`);
      touch("began", spot.at);
      touch("ended", spot.at);
      if (pauseS > 0) await this.around.step(pauseS);
    }
  }

  /** The second finger comes before the first has gone, and may go before it. */
  private async pressBoth(one: Spot, other: Spot): Promise<void> {
    const { chance, note, step } = this.around;
    const fingers = [one, other].map(({ name, at }, index) => ({ name, at, id: index + 1 }));
    // A reversed copy, because fingers itself must keep the order in which they come down.
    const lifted = chance.happens(0.5) ? fingers : fingers.toReversed();
    for (const [phase, order] of [
      ["began", fingers],
      ["ended", lifted],
    ] as const) {
      for (const { name, at, id } of order) {
        note(`finger ${id} ${phase} on ${name} ${written(at)}`);
        touch(phase, at, at, id);
        if (chance.happens(0.5)) await step(chance.oneOf([FRAME_S, 0.1]));
      }
    }
  }

  private async drag({ name, at }: Spot): Promise<void> {
    const to = this.anywhere().at;
    this.around.note(`drag ${name} ${written(at)} to ${written(to)}`);
    const seconds = this.around.chance.oneOf([FRAME_S, 0.15]);
    let last = at;
    touch("began", at);
    // From x 100 to x 300 the finger passes 120 and 200. Each move also hands over the point
    // before it, and the finger lifts where the last move ended.
    for (const share of [0.1, 0.5, 1]) {
      await this.around.step(seconds);
      const next = { x: at.x + (to.x - at.x) * share, y: at.y + (to.y - at.y) * share };
      touch("moved", next, last);
      last = next;
    }
    touch("ended", last);
  }

  private turnWheel(): void {
    const by = this.around.chance.oneOf([-300, -30, 30, 300]);
    this.around.note(`wheel by ${by}`);
    platform.input.dispatchWheel(0, by);
  }

  /** False where there is nothing to type in. */
  private type(): boolean {
    const { chance, note } = this.around;
    const boxes = shownNodes().filter((node) => node instanceof TextBox);
    const box = chance.oneOf(boxes.filter(({ enabled }) => enabled));
    if (!box) return false;
    const text = chance.oneOf(TEXTS);
    const returns = chance.oneOf([0, 0, 1, 2]);
    note(`type "${text.slice(0, 20)}" and ${returns} times Enter`);
    box.type(text);
    // Enter may close the box, so it is asked before each one whether it still runs.
    for (let done = 0; done < returns && box.isRunning(); done++) box.onReturn?.(box.text);
    return true;
  }
}

function written({ x, y }: Point): string {
  return `(${Math.round(x)}, ${Math.round(y)})`;
}
