/*
 * Pins down when a resource is kept and when it is loaded anew. `Assets.load` turns an id into a
 * URL, and the application's `ResourceManager` looks in its cache before it asks the loader of the
 * file type.
 */
import { beforeEach, expect, test } from "vitest";
import { engine } from "../globals";
import { startTestStage, type TestStage } from "../testing/test_stage";
import { Assets } from "./assets";
import { Resource } from "./resource";

let stage: TestStage;

beforeEach(() => {
  stage = startTestStage();
  stage.platform.log.level = "off";
});

test("a file that is asked for too early comes with the next call, and is then the same object", () => {
  stage.mount("balance", { "heroes.json": { gold: 5 } });
  const url = engine.assets.getUrl("balance:heroes.json")!;
  stage.platform.loader.release(url);
  // The empty resource is not cached; if it were, the later calls would get undefined too.
  expect(Assets.load("balance:heroes.json")).toBeUndefined();
  stage.platform.advanceMs(1);
  stage.platform.advanceMs(1);
  const record = Assets.load("balance:heroes.json");
  expect(record).toEqual({ gold: 5 });
  expect(Assets.load("balance:heroes.json")).toBe(record);
});

test("a resource goes with its last reference, and is loaded anew after that", () => {
  const { resources } = engine.application;
  stage.mount("ui", { "a.png": { width: 64, height: 32 } });
  const picture = resources.get("res/ui/a.png");
  // The count goes from 1 to 2 and back to 1, so the resource stays in the cache.
  picture.retain().release();
  expect(resources.get("res/ui/a.png")).toBe(picture);
  // At 0 the resource drops its data and has the manager remove it.
  picture.release();
  expect(picture.getData()).toBeUndefined();
  expect(resources.get("res/ui/a.png")).not.toBe(picture);
});

test("a loader serves the file types that it names, whatever stands behind the path", () => {
  const { resources } = engine.application;
  resources.registerLoader({
    getTypesList: () => ["csv"],
    load: (url, owner) => new Resource(url, owner, "table"),
    unload: () => {},
  });
  // The type is the ending before "?" or the end of the URL, so the dots in "1.5" and "1.4.12" do
  // not count. The second URL is a "txt", which falls to the default loader.
  const urls = ["res/1.5/levels.csv?v=1.4.12", "res/levels.csv.txt"];
  expect(urls.map((url) => resources.get(url).getData())).toEqual(["table", undefined]);
});
