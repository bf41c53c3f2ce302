// Builds the asset pack into build/: `npm run pack` for everything that changed,
// `npm run pack -- figures/korvald` for the files of one area whose names contain a text.
import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, rmSync, statSync } from "node:fs";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { packArchive } from "#platform/loading/archive";
import { areaNames, filesOf } from "./areas";
import { BuiltPack } from "./built_pack";
import { noteSources } from "./built_sources";
import { addressOf, archiveOf, BUNDLES, type Bundle } from "./bundles";
import { apartFromArchive } from "./delivery";
import { makeAll } from "./maker_pool";
import { showProgress } from "./progress";
import { writeProjectManifest } from "./project_manifest";
import { sourceHash } from "./source_hash";
import { isWritten, writeWhole } from "./write_whole";

const PACK = import.meta.dirname;
const OUTPUT = join(PACK, "..", "build");
const CACHE = join(OUTPUT, "cache");
/**
 * One hour.
 */
const CACHE_KEPT_MS = 3_600_000;

/**
 * `cached` is the file's place in the cache, named by a hash of what it is made from; `area` is
 * there for messages.
 */
interface PlannedFile {
  area: string;
  bundle: string;
  path: string;
  cached: string;
}

/**
 * Plans the files of the chosen areas, has those absent from the cache made there, then copies
 * from the cache into the bundles. One instance serves one run, since the plan and the problems
 * pile up in its fields.
 */
class PackBuild {
  /**
   * A single entry is enough to stop the deletion of outdated files, the clearing of the cache and
   * the noting of sources, and to make the process exit with 1.
   */
  private readonly problems: string[] = [];
  private readonly planned = new Map<string, PlannedFile>();
  private readonly sources: Record<string, string> = {};

  constructor(
    private readonly area: string | undefined,
    private readonly nameContains: string,
  ) {}

  async run(): Promise<void> {
    const startMs = Date.now();
    for (const area of this.areas()) await this.plan(area);
    const missing = [...this.planned.values()].filter((file) => !isWritten(file.cached));
    const countOne = showProgress(missing.length);
    await makeAll(
      missing.map((file) => ({ ...file, target: file.cached })),
      ({ bundle, path }, error) => {
        if (error) this.problems.push(`${bundle}:${path}: ${error}`);
        countOne();
      },
    );
    // Read only now: another build may have ended meanwhile.
    const last = new BuiltPack(OUTPUT);
    const bytes = BUNDLES.reduce((sum, bundle) => sum + this.writeBundle(bundle, last), 0);
    writeProjectManifest(OUTPUT);
    if (this.isWhole()) this.clearCache();
    // A run for one area may note its hash, as noteSources merges it with the others. A run
    // narrowed by name may not: isOutdated would then take the area's remaining files for current.
    if (this.problems.length === 0 && !this.nameContains) noteSources(OUTPUT, this.sources);
    for (const problem of this.problems) console.error(`pack: ${problem}`);
    const seconds = ((Date.now() - startMs) / 1000).toFixed(1);
    console.log(
      `pack: ${this.planned.size} files, ${missing.length} of them made anew, ` +
        `${(bytes / 1e6).toFixed(1)} MB, ${this.problems.length} problems, ${seconds} s`,
    );
    if (this.problems.length > 0) process.exitCode = 1;
  }

  private areas(): string[] {
    const areas = areaNames();
    if (this.area === undefined) return areas;
    // Thrown before anything is planned or written, so a mistyped area ends the run and leaves the
    // build as it was.
    if (!areas.includes(this.area)) throw new Error(`No area "${this.area}" in pack/: ${areas}`);
    return [this.area];
  }

  /** A broken area is reported and its files of the last build stay; the others go on. */
  private async plan(area: string): Promise<void> {
    try {
      const files = await filesOf(area);
      const sources = sourceHash(join(PACK, area));
      this.sources[area] = sources;
      for (const { bundle, path, key } of files) {
        const address = addressOf(bundle, path);
        if (!`${bundle}/${path}`.includes(this.nameContains)) continue;
        // Addresses are compared rather than bundle and path, because bundles without a base path
        // share one folder. The later file replaces the earlier in the plan, and the problem is
        // reported.
        const other = this.planned.get(address);
        if (other) this.problems.push(`${address} is made twice, by ${other.area} and ${area}`);
        // Any change to an area's source hash gives all its files new cache names, so they are
        // made anew. JSON keeps the three parts distinct, where plain joining could let different
        // parts run together into the same text.
        const hash = createHash("sha256").update(JSON.stringify([sources, address, key]));
        const cached = join(CACHE, hash.digest("hex"));
        this.planned.set(address, { area, bundle, path, cached });
      }
    } catch (error) {
      this.problems.push(`area ${area}: ${error instanceof Error ? error.stack : error}`);
    }
  }

  /** True when everything was planned and made, so that what is not in the plan is outdated. */
  private isWhole(): boolean {
    return this.area === undefined && this.problems.length === 0;
  }

  /** Writes a bundle's files, manifest and archive where they changed; returns its size in bytes. */
  private writeBundle(bundle: Bundle, last: BuiltPack): number {
    const made = [...this.planned.values()].filter((file) => file.bundle === bundle.id);
    for (const { path, cached } of made) {
      // A file that failed to be made isn't in the cache; its copy from the last build then stays
      // in place.
      if (isWritten(cached)) writeChanged(addressOf(bundle.id, path), readFileSync(cached));
    }
    const names = new Set(made.map((file) => file.path));
    for (const name of last.assetsOf(bundle.id).filter((name) => !names.has(name))) {
      // Files of the last manifest that this run didn't plan are deleted only after a whole build.
      // After a partial or failed one they stay listed, or building one area would drop the others
      // from the bundle.
      if (this.isWhole()) rmSync(join(OUTPUT, addressOf(bundle.id, name)), { force: true });
      else names.add(name);
    }
    // Sorting makes the manifest independent of the order of planning, so an unchanged bundle
    // gives the same bytes and isn't rewritten.
    const files = [...names]
      .sort()
      .map((name) => ({ name, path: join(OUTPUT, addressOf(bundle.id, name)) }))
      .filter((file) => existsSync(file.path))
      .map(({ name, path }) => ({ name, bytes: readFileSync(path) }));
    const assets = files.map((file) => file.name);
    const apart = apartFromArchive(bundle.id, assets);
    const manifest = { assets, id: bundle.id, base_path: bundle.basePath, version: 1, ...apart };
    writeChanged(bundle.manifest, Buffer.from(JSON.stringify(manifest)));
    // Files named here stay in the manifest but are left out of the archive.
    const single = new Set(Object.values(apart).flat());
    const archived = files.filter(({ name }) => !single.has(name));
    if (bundle.basePath) writeArchive(archiveOf(bundle), packArchive(archived));
    // Counts the files themselves, uncompressed, not the archive.
    return files.reduce((sum, file) => sum + file.bytes.length, 0);
  }

  /** Recent leftovers stay: they may belong to a build that runs beside this one. */
  private clearCache(): void {
    if (!existsSync(CACHE)) return;
    const used = new Set([...this.planned.values()].map((file) => file.cached));
    for (const name of readdirSync(CACHE)) {
      const path = join(CACHE, name);
      if (used.has(path)) continue;
      // An entry that another build has removed meanwhile counts as modified at time 0; it then
      // looks old, and `force` lets the removal pass without an error.
      const ageMs = Date.now() - (statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0);
      if (ageMs > CACHE_KEPT_MS) rmSync(path, { force: true });
    }
  }
}

function holds(path: string, content: Uint8Array): boolean {
  return existsSync(path) && readFileSync(path).equals(content);
}

function writeChanged(address: string, content: Uint8Array): void {
  const path = join(OUTPUT, address);
  if (!holds(path, content)) writeWhole(path, content);
}

/** With a compressed copy for the server to send; that first, so that a broken-off build leaves no old one. */
function writeArchive(address: string, content: Uint8Array): void {
  const path = join(OUTPUT, address);
  // The plain archive is written last, so if a run breaks off between the two writes, the content
  // still differs here and the next run writes both again.
  if (holds(path, content) && isWritten(`${path}.gz`)) return;
  writeWhole(`${path}.gz`, gzipSync(content));
  writeWhole(path, content);
}

const wanted = process.argv[2];
/**
 * Only the first slash divides: "figures/korvald" gives area "figures" and text "korvald", while
 * "figures" alone gives an empty text, which matches every path. Without an argument the area is
 * undefined, meaning all areas.
 */
const slash = wanted?.indexOf("/") ?? -1;
await new PackBuild(
  slash < 0 ? wanted : wanted?.slice(0, slash),
  slash < 0 ? "" : (wanted?.slice(slash + 1) ?? ""),
).run();
