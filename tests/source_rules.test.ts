// Holds the layers: who may import whom, no import cycles, and a core without clock, chance or page.
import { readdirSync, readFileSync } from "node:fs";
import { join, relative, sep } from "node:path";
import { expect, test } from "vitest";
import { importedFile, PROJECT as root } from "#pack/imported_file";

const MAY_IMPORT: Readonly<Record<string, readonly string[]>> = {
  platform: [],
  engine: ["platform"],
  game_core: [],
  game: ["platform", "engine", "game_core"],
  tools: ["platform", "engine", "game_core", "game"],
  server: ["game_core"],
  pack: ["platform", "engine", "game_core"],
};

/** Only types: the pages of the playground lie beside what they show. */
const PLAYGROUND_PAGE = "#tools/playground/play_scene";

/** What the core is handed instead of asking for it. */
const FORBIDDEN_IN_CORE: readonly (readonly [RegExp, string])[] = [
  [/\bMath\.random\b/, "Math.random"],
  [/\bDate\.now\b/, "Date.now"],
  [/\bnew Date\(\s*\)/, "new Date()"],
  [/\bset(Timeout|Interval)\b/, "a timer"],
  [/\bfetch\(/, "fetch"],
  [/\bdocument\b[.[]/, "document"],
];

interface Import {
  /** As it is written. */
  readonly name: string;
  readonly path: string;
}

interface SourceFile {
  readonly path: string;
  readonly layer: string;
  readonly code: string;
  /** Files imported when this one is loaded; `import type` leaves no trace then. */
  readonly imports: readonly Import[];
  /** These, and those imported for their types or when they are needed. */
  readonly mentions: readonly Import[];
}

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
    [...code.matchAll(pattern)].flatMap(([, name = ""]) => {
      const file = importedFile(name, join(root, path));
      return file ? [{ name, path: relative(root, file).split(sep).join("/") }] : [];
    });
  return {
    path,
    layer: top === "src" ? second : top,
    code,
    imports: find(/^(?:import|export)\s+(?!type\b)(?:[^"';]*?\sfrom\s*)?"([^"]+)"/gm),
    mentions: find(/\b(?:from\s|import\s|import\(\s*)"([^"]+)"/g),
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
    for (const imported of files.get(path)?.imports ?? []) visit(imported.path);
    way.pop();
    done.add(path);
  };
  for (const path of files.keys()) visit(path);
  return cycles;
}

const allImports = [...files.values()].flatMap(({ path, layer, mentions }) =>
  mentions.flatMap(({ name, path: imported }) => {
    const other = files.get(imported)?.layer;
    return other ? [{ line: `${path} imports ${name}`, name, layer, other }] : [];
  }),
);

test("imports look down only, also those of types", () => {
  const wrong = allImports.filter(
    ({ name, layer, other }) =>
      name !== PLAYGROUND_PAGE && other !== layer && MAY_IMPORT[layer]?.includes(other) === false,
  );
  expect(wrong.map(({ line }) => line)).toEqual([]);
});

test("an import into another layer names it; within a layer it is relative", () => {
  const wrong = allImports.filter(
    ({ name, layer, other }) => name.startsWith("#") === (other === layer),
  );
  expect(wrong.map(({ line }) => line)).toEqual([]);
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
