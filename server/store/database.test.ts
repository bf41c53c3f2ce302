import { spawn } from "node:child_process";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createInterface } from "node:readline";
import { expect, onTestFinished, test } from "vitest";
import { startTestServer, TestPlayer } from "../testing/test_player";
import { GameDatabase } from "./database";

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
    expect(database.get("SELECT count(*) AS done FROM orders WHERE state = 'done'")).toEqual({
      done: (currencyHard - START_CRYSTALS) / CRYSTALS_A_PACK,
    });
    database.close();
  }
}, 120_000);

test("commits go through a log that is on the disk before they return", () => {
  const database = new GameDatabase(newFolder());
  expect(database.get("SELECT * FROM pragma_journal_mode, pragma_synchronous")).toEqual({
    journal_mode: "wal",
    synchronous: 2,
  });
  database.close();
});
