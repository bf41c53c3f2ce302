// Holds the layers: who may import whom, no import cycles, and a core without clock, chance or page.
import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative, resolve, sep } from "node:path";
import { expect, test } from "vitest";

const MAY_IMPORT: Readonly<Record<string, readonly string[]>> = {
  platform: [],
  engine: ["platform"],
  game_core: [],
  game: ["platform", "engine", "game_core"],
  tools: ["platform", "engine", "game_core", "game"],
  server: ["game_core"],
  pack: ["platform", "engine", "game_core"],
};

/** What the core is handed instead of asking for it. */
const FORBIDDEN_IN_CORE: readonly (readonly [RegExp, string])[] = [
  [/\bMath\.random\b/, "Math.random"],
  [/\bDate\.now\b/, "Date.now"],
  [/\bnew Date\(\s*\)/, "new Date()"],
  [/\bset(Timeout|Interval)\b/, "a timer"],
  [/\bfetch\(/, "fetch"],
  [/\bdocument\b[.[]/, "document"],
];

interface SourceFile {
  readonly path: string;
  readonly layer: string;
  readonly code: string;
  /** Files imported when this one is loaded; `import type` leaves no trace then. */
  readonly imports: readonly string[];
  readonly lazyImports: readonly string[];
}

const root = resolve(import.meta.dirname, "..");
const files = new Map(
  ["src", "server", "pack"].flatMap(sourcePaths).map((path) => [path, readSource(path)]),
);

function sourcePaths(folder: string): string[] {
  return readdirSync(join(root, folder), { recursive: true, encoding: "utf8" })
    .filter((path) => path.endsWith(".ts"))
    .map((path) => join(folder, path).split(sep).join("/"));
}

function readSource(path: string): SourceFile {
  const code = withoutComments(readFileSync(join(root, path), "utf8"));
  const [top = "", second = ""] = path.split("/");
  const find = (pattern: RegExp) =>
    [...code.matchAll(pattern)]
      .map((match) => match[1]!)
      .filter((name) => name.startsWith("."))
      .map(
        (name) =>
          `${relative(root, resolve(root, dirname(path), name))
            .split(sep)
            .join("/")}.ts`,
      );
  return {
    path,
    layer: top === "src" ? second : top,
    code,
    imports: find(/^(?:import|export)\s+(?!type\b)(?:[^"';]*?\sfrom\s*)?"([^"]+)"/gm),
    lazyImports: find(/\bimport\(\s*"([^"]+)"/g),
  };
}

function withoutComments(code: string): string {
  const textOrComment = /("(?:[^"\\\n]|\\.)*"|`(?:[^`\\]|\\.)*`)|\/\*[\s\S]*?\*\/|\/\/.*/g;
  return code.replace(textOrComment, (_, text?: string) => text ?? "");
}

/** Every file closes at most one cycle: the first that is met on the way down from it. */
function importCycles(): string[] {
  const cycles: string[] = [];
  const done = new Set<string>();
  const way: string[] = [];
  const visit = (path: string) => {
    const start = way.indexOf(path);
    if (start >= 0) cycles.push([...way.slice(start), path].join("\n  -> "));
    if (start >= 0 || done.has(path)) return;
    way.push(path);
    for (const imported of files.get(path)?.imports ?? []) visit(imported);
    way.pop();
    done.add(path);
  };
  for (const path of files.keys()) visit(path);
  return cycles;
}

test("imports look down only", () => {
  const wrong = [...files.values()].flatMap(({ path, layer, imports, lazyImports }) => {
    const allowed = MAY_IMPORT[layer];
    if (!allowed) return [];
    return [...imports, ...lazyImports].flatMap((imported) => {
      const other = files.get(imported)?.layer;
      if (!other || other === layer || allowed.includes(other)) return [];
      return `${path} imports ${imported}: ${layer} may import ${allowed.join(", ") || "nothing"}`;
    });
  });
  expect(wrong).toEqual([]);
});

test("no file imports itself through others", () => {
  expect(importCycles()).toEqual([]);
});

test("the core has no clock, no chance, no network and no page of its own", () => {
  const wrong = [...files.values()]
    .filter(({ path, layer }) => layer === "game_core" && !path.endsWith(".test.ts"))
    .flatMap(({ path, code }) =>
      FORBIDDEN_IN_CORE.filter(([pattern]) => pattern.test(code)).map(
        ([, name]) => `${path} uses ${name}: have it handed in`,
      ),
    );
  expect(wrong).toEqual([]);
});
