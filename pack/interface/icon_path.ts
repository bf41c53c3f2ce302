// Takes icons of the icon package apart: each has one path of several outlines, holes among them.
import { createRequire } from "node:module";

interface IconSet {
  icons: Record<string, { body: string }>;
}

let icons: IconSet["icons"] | undefined;

/** Things that the package lacks, in the same square. */
const OWN_ICONS: Record<string, string> = {
  "arrow-left": "M232 72L48 256l184 184v-112h224v-144h-224z",
  cross:
    "M132 64L256 188L380 64L448 132L324 256L448 380L380 448L256 324L132 448L64 380L188 256L64 132z",
  minus:
    "M100 196h312a24 24 0 0 1 24 24v72a24 24 0 0 1-24 24h-312a24 24 0 0 1-24-24v-72a24 24 0 0 1 24-24z",
  "tuning-fork":
    "M150 40a32 32 0 0 1 64 0v180a42 42 0 0 0 84 0v-180a32 32 0 0 1 64 0v190c0 48-32 86-76 98v118a30 30 0 0 1-60 0v-118c-44-12-76-50-76-98z",
};

/** Path data of an icon in a square of 512 units. */
export function iconPath(name: string): string {
  const own = OWN_ICONS[name];
  if (own) return own;
  icons ??= (createRequire(import.meta.url)("@iconify-json/game-icons/icons.json") as IconSet)
    .icons;
  const icon = icons[name];
  if (!icon) throw new Error(`The icon package has no "${name}"`);
  return [...icon.body.matchAll(/\sd="([^"]+)"/g)].map((match) => match[1]).join("");
}

const NUMBERS_OF: Record<string, number> = { m: 2, l: 2, h: 1, v: 1, c: 6, s: 4, q: 4, t: 2, a: 7 };
const TOKEN = /[a-zA-Z]|-?(?:\d+\.\d*|\.\d+|\d+)(?:e-?\d+)?/g;

/**
 * The closed outlines of a path, each beginning at an absolute point: drawn one by one they fill the
 * icon's holes.
 */
export function outlinesOf(path: string): string[] {
  return new PathSplitter(path).split();
}

class PathSplitter {
  private readonly tokens: string[];
  private readonly outlines: string[] = [];
  private next = 0;
  private outline = "";
  private at: [number, number] = [0, 0];
  private start: [number, number] = [0, 0];

  constructor(path: string) {
    this.tokens = path.match(TOKEN) ?? [];
  }

  split(): string[] {
    let command = "";
    while (this.next < this.tokens.length) {
      if (/[a-zA-Z]/.test(this.tokens[this.next]!)) command = this.tokens[this.next++]!;
      command = this.take(command);
    }
    this.finish();
    return this.outlines;
  }

  /** Takes one command with its numbers; returns the command that further numbers would repeat. */
  private take(command: string): string {
    const kind = command.toLowerCase();
    if (kind === "z") {
      this.outline += "z";
      this.at = [...this.start];
      return command;
    }
    const numbers = kind === "a" ? this.arcNumbers() : this.numbers(NUMBERS_OF[kind]!);
    const before = this.at;
    this.at = pointAfter(kind, command === kind ? before : [0, 0], before, numbers);
    if (kind === "m") {
      this.begin(this.at);
      return command === kind ? "l" : "L";
    }
    if (!this.outline || this.outline.endsWith("z")) this.begin(before);
    this.outline += command + numbers.join(" ");
    return command;
  }

  private begin(point: [number, number]): void {
    this.finish();
    this.start = [...point];
    this.outline = `M${point[0]} ${point[1]}`;
  }

  private finish(): void {
    if (this.outline) this.outlines.push(this.outline);
    this.outline = "";
  }

  private numbers(count: number): number[] {
    return Array.from({ length: count }, () => Number(this.tokens[this.next++]));
  }

  /** The two flags of an arc may be written without a gap before the next number. */
  private arcNumbers(): number[] {
    const flags = () => {
      const token = this.tokens[this.next]!;
      if (token.length === 1) this.next++;
      else this.tokens[this.next] = token.slice(1);
      return Number(token[0]);
    };
    return [...this.numbers(3), flags(), flags(), ...this.numbers(2)];
  }
}

function pointAfter(
  kind: string,
  origin: readonly [number, number],
  before: readonly [number, number],
  numbers: readonly number[],
): [number, number] {
  if (kind === "h") return [origin[0] + numbers[0]!, before[1]];
  if (kind === "v") return [before[0], origin[1] + numbers[0]!];
  return [origin[0] + numbers.at(-2)!, origin[1] + numbers.at(-1)!];
}
