// Every layout is there and holds what the program reaches for: see layout_parts.ts.
import { describe, expect, test } from "vitest";
import { LAYOUTS } from "./files";
import type { LayoutParts, Part } from "./kit/layout_parts";

type Point = { x: number; y: number };
/** Texts are lengths that depend on the screen. */
type Length = number | string;

const modules = import.meta.glob<{ parts: Record<string, LayoutParts> }>("./*/*.parts.ts", {
  eager: true,
});
const PARTS: Record<string, LayoutParts> = Object.assign(
  {},
  ...Object.values(modules).map(({ parts }) => parts),
);

/** Any record of a layout file, as far as the lists speak of it. */
interface Node {
  size?: { width: Length; height: Length };
  origin?: { x: Length; y: Length };
  anchor?: { parent: Point; self: Point };
  __class?: string;
  __method?: string;
  name?: string;
  hidden?: boolean;
  text?: unknown;
  children?: readonly Node[];
}

/** What the factory's plain buttons are. */
const TEXT_BUTTONS = /^(neutral|positive|premium|shop|user|default)Button$/;

function kindOf({ __class, __method = "" }: Node): string {
  if (__class) return __class.replace("engine.ui.", "");
  return TEXT_BUTTONS.test(__method) ? "TextButton" : __method;
}

const below = ({ children = [] }: Node): Node[] =>
  children.flatMap((child) => [child, ...below(child)]);

const textKeyOf = ({ text }: Node): unknown =>
  text && typeof text === "object" && "key" in text ? text.key : undefined;

function problemsOf(node: Node, { is, isHidden, text }: Partial<Part>): string[] {
  const problems: string[] = [];
  // Every class is a widget: where the program asks for no more, any will do.
  if (is && is !== "Widget" && kindOf(node) !== is)
    problems.push(`is a ${kindOf(node)} instead of a ${is}`);
  if (!!node.hidden !== !!isHidden)
    problems.push(node.hidden ? "is hidden" : "starts hidden in the game");
  if (text && textKeyOf(node) !== text) problems.push(`lacks the text "${text}"`);
  return problems;
}

/** The widgets in which the part must stand, each with the widgets it is looked for among. */
function placesOf(root: Node, { inside, childOf }: Part): [string, Node[]][] {
  const holders = [root, ...below(root)];
  if (!inside && !childOf) return [["the layout", holders]];
  return (inside ?? childOf ?? []).flatMap((name): [string, Node[]][] => {
    const found = name === "root" ? [root] : holders.filter((node) => node.name === name);
    if (found.length === 0) return [[name, []]];
    return found.map((node) => [name, inside ? below(node) : [...(node.children ?? [])]]);
  });
}

function check(root: Node, { root: rootPart, children, captions = [] }: LayoutParts) {
  const problems = problemsOf(root, rootPart).map((problem) => `root ${problem}`);
  if (rootPart.name && root.name !== rootPart.name) problems.push(`root is called ${root.name}`);
  for (const [name, part] of Object.entries(children)) {
    for (const [place, nodes] of placesOf(root, part)) {
      const found = nodes.filter((node) => node.name === name);
      if (found.length !== 1) problems.push(`${name} stands ${found.length} times in ${place}`);
      for (const node of found)
        problems.push(...problemsOf(node, part).map((problem) => `${name} ${problem}`));
    }
  }
  const shown = new Set(below(root).map(textKeyOf));
  problems.push(...captions.filter((key) => !shown.has(key)).map((key) => `"${key}" is missing`));
  return problems;
}

/** How much of a length lies within the whole. */
const share = (start: number, length: number, whole: number) =>
  (Math.min(start + length, whole) - Math.max(start, 0)) / length;

/** Taps reach a widget only inside what holds it. Where places aren't fixed, layouts see to that. */
function outOfReach(holder: Node): string[] {
  return (holder.children ?? []).flatMap((child) => {
    const { size, anchor, origin, name = "" } = child;
    const reached = (["x", "y"] as const).map((axis) => {
      const side = axis === "x" ? "width" : "height";
      const [length, whole] = [Number(size?.[side]), Number(holder.size?.[side])];
      const start = anchor
        ? anchor.parent[axis] * whole - anchor.self[axis] * length
        : Number(origin?.[axis]);
      return share(start, length, whole);
    });
    const isMissed = kindOf(child).endsWith("Button") && reached.some((part) => part < 0.6);
    return isMissed ? [name, ...outOfReach(child)] : outOfReach(child);
  });
}

describe("layouts", () => {
  test("no button sticks out of what holds it", () => {
    const found = Object.entries(LAYOUTS).map(([path, root]) => [path, outOfReach(root)] as const);
    expect(found.filter(([, buttons]) => buttons.length > 0)).toEqual([]);
  });

  test.each(Object.entries(PARTS))("%s holds its parts", (path, parts) => {
    const layout = LAYOUTS[path];
    expect(layout ? check(layout, parts) : ["there is no such layout"]).toEqual([]);
  });

  test("each has its list of parts", () => {
    expect(Object.keys(LAYOUTS).filter((path) => !(path in PARTS))).toEqual([]);
  });
});
