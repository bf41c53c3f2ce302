/*
 * Sends requests of the headless platform to a real local server and checks that each completes
 * once with the expected status, text and header. All cases share one platform and one server, and
 * the path picks how the server behaves. A case without a path goes to an address of its own
 * instead.
 */
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll, beforeAll, expect, test } from "vitest";
import { type HeadlessPlatform, startHeadlessPlatform } from "../platform";
import type { HttpRequest } from "./http_request";

let server: Server;
let address: string;
let game: HeadlessPlatform;

beforeAll(async () => {
  game = startHeadlessPlatform();
  server = createServer((request, response) => {
    // The response stays open, so only the timeout can end this request.
    if (request.url === "/silent") return;
    let body = "";
    request.on("data", (part) => {
      body += part;
    });
    request.on("end", () => {
      response.writeHead(request.url === "/refused" ? 403 : 200, { "X-Session": "s1" });
      response.end(`${request.method} ${request.headers["x-token"]} ${body}`);
    });
  });
  // Port 0 lets the system pick a free port, which is read back below.
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  server.closeAllConnections();
  server.close();
});

test.each([
  { answer: "an answer", path: "/", status: 200, text: "POST t1 привет", session: "s1" },
  { answer: "a refusal", path: "/refused", status: 403, text: "POST t1 привет", session: "s1" },
  { answer: "silence", path: "/silent", status: 0, text: "", session: null },
  { answer: "no server", path: undefined, status: 0, text: "", session: null },
])("$answer completes the request once", async ({ path, status, text, session }) => {
  let completions = 0;
  const request: HttpRequest = game.http();
  const done = new Promise<void>((resolve) => {
    request.onDone = () => {
      completions += 1;
      resolve();
    };
  });
  request.open("POST", path ? address + path : "http://127.0.0.1:1/");
  request.setRequestHeader("X-Token", "t1");
  request.timeoutMs = 5000;
  request.send("привет");
  expect(completions).toBe(0);
  // The timer starts in `send`, so the clock may be moved only after it.
  if (path === "/silent") game.advanceMs(5000);
  await done;
  // Aborting a finished request must not call `onDone` again; the short wait gives a late call
  // time to show up.
  request.abort();
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(completions).toBe(1);
  expect([request.status, request.responseText, request.getResponseHeader("X-Session")]).toEqual([
    status,
    text,
    session,
  ]);
});
