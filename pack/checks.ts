// What must hold for every build of the pack. An area may add rules of its own: a `check.ts` beside its
// `files.ts` that exports `check`.
import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { ABILITY_TABLES } from "#game_core/balance/abilities";
import { EFFECTS } from "#game_core/balance/effects";
import { HERO_LOOKS } from "#game_core/balance/hero_looks";
import { MOB_LOOKS } from "#game_core/visuals/mob_looks";
import { areaNames, filesOf } from "./areas";
import type { BuiltPack } from "./built_pack";
import { addressOf, BUNDLES } from "./bundles";
import { namedAssets as namedByData } from "./data/named_assets";

type Check = (pack: BuiltPack) => string[] | Promise<string[]>;

const PACK = import.meta.dirname;
/** Where the game's own code and records lie; the layers below only know made-up names. */
const SOURCES = ["game", "game_core"].map((layer) => join(PACK, "..", "src", layer));

const manifests: Check = (pack) =>
  BUNDLES.flatMap(({ id, manifest, basePath }) => {
    const found = pack.manifests.get(id);
    if (!found) return [`${manifest} is missing`];
    if (found.id !== id || found.base_path !== basePath)
      return [`${manifest} names another bundle`];
    return found.assets.flatMap((asset) => {
      const address = addressOf(id, asset);
      // The loader takes the kind of a file from what follows the first full stop.
      if (address.split(".").length !== 2) return [`${address} needs exactly one full stop`];
      return pack.sizeOf(id, asset) > 0 ? [] : [`${address} is missing or empty`];
    });
  });

/** Every file that an area promises stands in its bundle's manifest under its exact name. */
const promisedFiles: Check = async (pack) => {
  const problems: string[] = [];
  for (const area of areaNames()) {
    for (const { bundle, path } of await filesOf(area)) {
      if (!pack.assetsOf(bundle).includes(path))
        problems.push(`${bundle}:${path} of ${area} was not built`);
    }
  }
  return problems;
};

const ID = new RegExp(`["'\`]((?:${BUNDLES.map(({ id }) => id).join("|")}):[^"'\`$]+)["'\`]`, "g");

/** Asked for on purpose although they are not there: the code that asks does without. */
const NEVER_THERE = new Set(["common:particles/ps_crystal_t"]);

/** Tables that put names together, such as the numbered frames of an explosion. */
const RECORDS = { ABILITY_TABLES, EFFECTS, HERO_LOOKS, MOB_LOOKS };

/** Follows each name that the compiler cannot see: in code, in records, in layouts. */
const namedAssets: Check = (pack) => {
  const texts = [
    ...SOURCES.flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: "utf8" })
        .filter((name) => /(?<!\.test|\.scene)\.ts$/.test(name) && !/^testing[\\/]/.test(name))
        .map((name) => [name, codeOf(readFileSync(join(folder, name), "utf8"))] as const),
    ),
    ...Object.entries(RECORDS).map(([name, table]) => [name, JSON.stringify(table)] as const),
    ...pack.assetsOf("ui").map((name) => [name, pack.read("ui", name).toString()] as const),
  ];
  const askers = new Map<string, string>();
  for (const [name, text] of texts) {
    for (const match of text.matchAll(ID)) askers.set(match[1]!, name);
  }
  const named = [...[...askers].map(([id, asker]) => ({ asker, ids: [id] })), ...namedByData()];
  const problems = named
    .filter(
      ({ ids }) => !ids.some((id) => NEVER_THERE.has(id) || pack.has(id) || pack.hasFolder(id)),
    )
    .map(({ ids, asker }) => `${ids[0]} is asked for in ${asker} and not in the pack`);
  return [...new Set(problems)];
};

/** The text without its comments, which may name examples. */
const codeOf = (text: string) => text.replace(/^\s*(\/\/|\/?\*).*$/gm, "");

/** A new player waits for 16 MB at most before his first fight; program and data files take the rest. */
const MOST_MEGABYTES = 15;
const BEFORE_THE_FIRST_FIGHT =
  /^(ui|fonts|common|textures.*|sounds_ui|arcs_arc00_.*|arcs_.*_ui|fight|audio|music)$/;

const weight: Check = (pack) => {
  const megabytes =
    pack.weightOf(BUNDLES.filter(({ id }) => BEFORE_THE_FIRST_FIGHT.test(id))) / 1e6;
  return megabytes <= MOST_MEGABYTES
    ? []
    : [
        `the way to the first fight weighs ${megabytes.toFixed(1)} MB, allowed are ${MOST_MEGABYTES}`,
      ];
};

const areaChecks: Check = async (pack) => {
  const problems: string[] = [];
  for (const area of areaNames().filter((name) => existsSync(join(PACK, name, "check.ts")))) {
    const { check } = (await import(`./${area}/check.ts`)) as { check: Check };
    problems.push(...(await check(pack)));
  }
  return problems;
};

export const CHECKS: Record<string, Check> = {
  manifests,
  promisedFiles,
  namedAssets,
  weight,
  areaChecks,
};
