/*
 * Checks on real files that answered changes outlive a killed process, that storage which can't be
 * written ends in a SetupError, and that two programs can set up one folder. Child processes play
 * the server that dies or waits. Where a test changes the whole process, its user or its file size
 * limit, a finally puts that back for the code that runs afterwards.
 */
import { execFileSync, spawn } from "node:child_process";
import { once } from "node:events";
import { chmodSync, mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createInterface } from "node:readline";
import { setTimeout as pause } from "node:timers/promises";
import Database from "libsql";
import { expect, onTestFinished, test } from "vitest";
import { SetupError } from "../setup_error";
import { startTestServer, TestPlayer } from "../testing/test_player";
import { GameDatabase } from "./database";
import { MIGRATIONS } from "./migrations";

const BUSY_SERVER = join(import.meta.dirname, "../testing/busy_server.ts");
const START_CRYSTALS = 50;
const CRYSTALS_A_PACK = 100;

function newFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), "norvale-data-"));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true, maxRetries: 3 }));
  return folder;
}

/** Returns the crystals of the last answer that the player got. */
async function killWhileBuying(folder: string, clientId: string, afterMs: number): Promise<number> {
  const server = spawn(process.execPath, ["--import", "tsx", BUSY_SERVER, folder, clientId], {
    stdio: ["ignore", "pipe", "inherit"],
  });
  let answered = Number.NaN;
  for await (const line of createInterface(server.stdout)) {
    // The clock starts with the first answer, so that starting and logging in don't use up the
    // time. Later lines find a number and set no second timer.
    if (Number.isNaN(answered)) setTimeout(() => server.kill("SIGKILL"), afterMs);
    answered = Number(line);
  }
  return answered;
}

test("a server that is killed amid its commits loses nothing that it has answered", async () => {
  const dataFolder = newFolder();
  const first = startTestServer({ dataFolder }).server;
  const player = await new TestPlayer(first).logIn();
  await first.close();

  for (const afterMs of [7, 40, 150]) {
    const answered = await killWhileBuying(dataFolder, player.clientId, afterMs);
    const { server } = startTestServer({ dataFolder });
    const { currencyHard } = (await player.on(server).get("profile/resources")).resources;
    await server.close();
    // One more purchase may have been stored, but not answered any more.
    expect([answered, answered + CRYSTALS_A_PACK]).toContain(currencyHard);

    const database = new GameDatabase(dataFolder);
    expect(database.all("PRAGMA integrity_check")).toEqual([{ integrity_check: "ok" }]);
    // Crystals and finished orders must agree: 350 crystals are (350 - 50) / 100 = 3 orders done,
    // counted over all rounds, as the folder stays the same.
    expect(database.get("SELECT count(*) AS done FROM orders WHERE state = 'done'")).toEqual({
      done: (currencyHard - START_CRYSTALS) / CRYSTALS_A_PACK,
    });
    database.close();
  }
}, 120_000);

/** Also for root, who may write whatever its mode says. */
function asGuest<Result>(run: () => Result): Result {
  const isRoot = process.geteuid?.() === 0;
  if (isRoot) process.seteuid?.(65534);
  try {
    // Must finish before it returns: a promise would go on after the finally, as root again.
    return run();
  } finally {
    if (isRoot) process.seteuid?.(0);
  }
}

test("data that can be read but not written are refused at the start", () => {
  const folder = newFolder();
  new GameDatabase(folder).close();
  // The new folder lets in its owner alone: without this the guest would fail there, not at the
  // file's own mode.
  chmodSync(folder, 0o777);
  chmodSync(join(folder, "norvale.db"), 0o444);
  expect(() => asGuest(() => new GameDatabase(folder))).toThrow(SetupError);
});

test.runIf(process.platform === "linux")(
  "an end on a full disk is told in a line, and loses nothing",
  () => {
    const folder = newFolder();
    const database = new GameDatabase(folder);
    database.run("INSERT INTO counters (kind, value) VALUES ('hero', 7)");
    // Sets the soft limit alone: the hard one stays as it is, so that the soft one can be raised
    // again.
    const limitFiles = (size: string) =>
      execFileSync("prlimit", ["--pid", `${process.pid}`, `--fsize=${size}:`]);
    limitFiles("8192");
    try {
      // The checkpoint has to write the database file past 8192 bytes and fails. The row stays in
      // the log, from which the next opening reads it.
      expect(() => database.close()).toThrow(SetupError);
    } finally {
      limitFiles("unlimited");
    }
    const next = new GameDatabase(folder);
    expect(next.get("SELECT value FROM counters")).toEqual({ value: 7 });
    next.close();
  },
);

test("a server that starts while another one sets up the same folder waits for it", async () => {
  const folder = newFolder();
  const other = new Database(join(folder, "norvale.db"));
  // The journal mode comes first, since it can't change within a transaction.
  other.exec("PRAGMA journal_mode = WAL; BEGIN IMMEDIATE");
  const program = `
    const { GameDatabase } = await import(${JSON.stringify(join(import.meta.dirname, "database.ts"))});
    console.log("opening");
    new GameDatabase(${JSON.stringify(folder)}).close();
  `;
  const server = spawn(
    process.execPath,
    ["--import", "tsx", "--input-type", "module", "-e", program],
    { stdio: ["ignore", "pipe", "inherit"] },
  );
  const ended = once(server, "exit");
  await once(server.stdout, "data");
  await pause(500);
  // The waiting program reads the version only once it has the lock, so no migration is left for
  // it. With a version of 0 read earlier, it would create tables that exist.
  for (const sql of MIGRATIONS) other.exec(sql);
  other.exec(`PRAGMA user_version = ${MIGRATIONS.length}; COMMIT`);
  expect(await ended).toEqual([0, null]);
  other.close();
}, 60_000);

test("commits go through a log that is on the disk before they return", () => {
  const database = new GameDatabase(newFolder());
  // 2 is FULL, which syncs the log at every commit. The kill test can't show this: what a killed
  // process has written stays with the system.
  expect(database.get("SELECT * FROM pragma_journal_mode, pragma_synchronous")).toEqual({
    journal_mode: "wal",
    synchronous: 2,
  });
  database.close();
});
