import type { Browser } from "playwright-core";
import { afterAll, beforeAll } from "vitest";
import { openBrowser, type ServedProject, serveProject } from "./browser";

interface Opened {
  browser: Browser;
  project: ServedProject;
}

/** What all tests of a file share: there before the first of them, closed after the last. */
export function openForTests(): Opened {
  const opened = {} as Opened;
  beforeAll(async () => {
    [opened.browser, opened.project] = await Promise.all([openBrowser(), serveProject()]);
  });
  afterAll(async () => {
    await opened.browser?.close();
    await opened.project?.close();
  });
  return opened;
}
