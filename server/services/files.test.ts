// What the server hands out of its folders and data files, and what it spares a second visit.
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { gunzipSync, gzipSync } from "node:zlib";
import { afterAll, expect, test } from "vitest";
import { startTestServer } from "../testing/test_player";

/**
 * Ten characters 500 times over, so 5000 bytes of very repetitive text.
 */
const LONG_TEXT = "once more ".repeat(500);
const folder = mkdtempSync(join(tmpdir(), "norvale-files-"));
// "secret.txt" lies beside "res", not in it: a path that climbs out of "res" would find a real
// file, so a 404 for it means something. "ui.bin" has its gzip twin next to it, as the pack's
// archives do.
for (const [path, content] of Object.entries({
  "secret.txt": "secret",
  "res/.hidden": "secret",
  "res/Звук (1).mp3": "sound",
  "res/ui.bin": LONG_TEXT,
  "res/ui.bin.gz": gzipSync(LONG_TEXT),
  "page/index.html": LONG_TEXT,
  "page/assets/index-1a2b3c.js": LONG_TEXT,
})) {
  mkdirSync(dirname(join(folder, path)), { recursive: true });
  writeFileSync(join(folder, path), content);
}
afterAll(() => rmSync(folder, { recursive: true }));

const { server } = startTestServer({ packFolder: folder, clientFolder: join(folder, "page") });
const get = (url: string, headers = {}) => server.inject({ url, headers });

test.each([
  { url: "/", caching: "no-cache" },
  { url: "/assets/index-1a2b3c.js", caching: "immutable" },
  { url: "/res/ui.bin", caching: "no-cache" },
  { url: "/game/bundles/get/HeroDatabase.json?v=1", caching: "no-cache" },
])("$url travels compressed, and only once", async ({ url, caching }) => {
  const accepted = { "accept-encoding": "gzip" };
  const first = await get(url, accepted);
  // gunzipSync throws on anything that isn't gzip, so this line also proves that the first answer
  // came compressed. The plain answer is what it must unpack to.
  expect(gunzipSync(first.rawPayload).toString()).toBe((await get(url)).body);
  expect(first.headers["cache-control"]).toContain(caching);
  const again = await get(url, { ...accepted, "if-none-match": first.headers.etag });
  expect([again.statusCode, again.body]).toEqual([304, ""]);
  // A tag that doesn't match has to bring the whole file; without this check, a server that
  // answered 304 to every tag would pass.
  expect((await get(url, { "if-none-match": 'W/"older"' })).statusCode).toBe(200);
});

test("a name may hold blanks, brackets and any letters", async () => {
  // encodeURI escapes the blank and the Cyrillic letters but leaves the brackets as they are.
  expect((await get(encodeURI("/res/Звук (1).mp3"))).body).toBe("sound");
});

// "%2f" and "%5c" are a slash and a backslash that get past the splitting of the URL, "%00" is a
// zero byte. "ui.bin/below" treats a file as a folder, and the repeated "long" makes a name of 400
// characters.
test.each([
  "/res/missing.png",
  "/res/.hidden",
  "/res/..%2fsecret.txt",
  "/res/..%5csecret.txt",
  "/res/ui.bin/below",
  "/res/ui%00.bin",
  `/res/${"long".repeat(100)}`,
  "/assets/",
  "/game/bundles/get/..%2fsecret.txt",
])("%s is not there", async (url) => {
  expect((await get(url, { "accept-encoding": "gzip" })).statusCode).toBe(404);
});
