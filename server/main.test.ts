// The server as a program of its own: what it says when it cannot start.
import { execFile } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { type AddressInfo, createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { promisify } from "node:util";
import { expect, onTestFinished, test } from "vitest";

const MAIN = join(import.meta.dirname, "main.ts");

/**
 * Each test gets a folder of its own, which is deleted when the test is over.
 */
function makeFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), "norvale-data-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  return folder;
}

/**
 * Runs the server in a process of its own, with the given settings laid over the present
 * environment. The promise settles only when that process ends.
 */
const start = (settings: NodeJS.ProcessEnv) =>
  promisify(execFile)(process.execPath, ["--import", "tsx", MAIN], {
    env: { ...process.env, ...settings },
  });

/**
 * Turns a failed start into text such as "1: Port 80 is taken", with the exit code in front. A
 * program that ends without an error fails the test.
 */
const outcomeOf = (program: Promise<unknown>): Promise<string> =>
  program.then(
    () => expect.fail("It runs"),
    ({ code, stderr }) => `${code}: ${stderr}`,
  );

test("each reason that keeps the server from starting fits a line, and costs no data", async () => {
  const folder = makeFolder();
  const file = join(folder, "norvale.db");
  // The data file's name is taken by something that is no database, and it must survive every
  // start below.
  writeFileSync(file, "Somebody's letter");
  const other = createServer().listen(0, "127.0.0.1");
  await once(other, "listening");
  onTestFinished(() => void other.close());
  const { port } = other.address() as AddressInfo;

  // Each entry spoils one setting. The file given as data folder leads to a path inside a file.
  // The empty entry keeps the defaults below and so meets the letter in norvale.db.
  const outcomes = [
    { NORVALE_PORT: "80808" },
    { NORVALE_MAINTENANCE: "onn" },
    { NORVALE_LOWEST_CLIENT: "latest" },
    { NORVALE_PORT: `${port}` },
    // An address that is nobody's.
    { NORVALE_HOST: "203.0.113.1" },
    { NORVALE_DATA: file },
    {},
  ].map((settings) => outcomeOf(start({ NORVALE_PORT: "0", NORVALE_DATA: folder, ...settings })));
  // A dot matches no line break, so each pattern allows exactly one line of output, without a
  // stack trace.
  expect(await Promise.all(outcomes)).toEqual([
    expect.stringMatching(/^1: NORVALE_PORT is "80808".*\n$/),
    expect.stringMatching(/^1: NORVALE_MAINTENANCE is "onn".*\n$/),
    expect.stringMatching(/^1: NORVALE_LOWEST_CLIENT is "latest".*\n$/),
    expect.stringMatching(/^1: Port \d+ is taken.*\n$/),
    expect.stringMatching(/^1: NORVALE_HOST is "203.0.113.1".*\n$/),
    expect.stringMatching(/^1: .*norvale\.db\/norvale\.db .*\n$/),
    expect.stringMatching(/^1: .*norvale\.db \(file is not a database\).*\n$/),
  ]);
  expect([readdirSync(folder), readFileSync(file, "utf8")]).toEqual([
    ["norvale.db"],
    "Somebody's letter",
  ]);
}, 60_000);

test("of two servers started on one port in the same moment the second says so in a line", async () => {
  const folder = makeFolder();
  // Port 0 lets the system choose a free port. The probe is closed again so that the servers can
  // compete for it.
  const probe = createServer().listen(0, "127.0.0.1");
  await once(probe, "listening");
  const { port } = probe.address() as AddressInfo;
  probe.close();
  const settings = { NORVALE_PORT: `${port}`, NORVALE_DATA: folder };
  const servers = [start(settings), start(settings)];
  onTestFinished(async () => {
    // The winner would run on forever, so both are stopped and waited for. The loser's promise has
    // rejected, hence allSettled.
    for (const { child } of servers) child.kill();
    await Promise.allSettled(servers);
  });
  // The server that gets the port keeps running and its promise stays open, so the first to settle
  // is the one that was turned away.
  expect(await Promise.race(servers.map(outcomeOf))).toMatch(/^1: Port \d+ is taken.*\n$/);
}, 60_000);
