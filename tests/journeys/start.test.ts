// What the first screens wait for, and what becomes of files that do not come.
import { expect, test } from "vitest";
import { Button } from "#engine/ui/button";
import { PreloadScene } from "#platform/loading/preload_scene";
import { platform } from "#platform/platform";
import { inNode } from "../play/in_node";
import { play } from "../play/play";
import { Visitor } from "../play/visitor";

const LOST_FILE = /^(File|Archive) ".*" (cannot be loaded|is of no use)/;

/** A new visitor, who gets only those files that `isSent` lets through. */
function newVisitor(isSent: (url: string) => boolean): Visitor {
  const file = async (url: string) => (isSent(url) ? inNode.file(url) : undefined);
  const visitor = new Visitor({ ...inNode, file }, {});
  visitor.expectError(LOST_FILE);
  return visitor;
}

const isPreloading = () => platform.director.getRunningScene() instanceof PreloadScene;

test("the login screens stand on their early files alone, and the login waits for the others", async () => {
  let isLineOpen = true;
  const visitor = newVisitor((url) => {
    // The first archive of pictures is asked for when the early files are there.
    if (url.endsWith("_768.bin")) isLineOpen = false;
    return isLineOpen;
  });
  await visitor.begin(undefined);
  await visitor.check();
  // A tap would wait until the offer to try again has run out.
  const guest = visitor.find("btn_guest", Button);
  guest.onClicked.notify(guest);
  await visitor.until(isPreloading);
  expect(visitor.network.sent("auth")).toEqual([]);
  // Here would be told of every picture that was shown without being there.
  expect(visitor.takeErrors()).toEqual([]);
});

test.each([
  { lost: "a manifest", address: /arc00_map_768\.json$/ },
  { lost: "a later picture", address: /items_768\.bin$|textures_ui_items\/.*_01\./ },
])("without $lost he is offered to try again, and then goes on", async ({ address }) => {
  const visitor = newVisitor((url) => !address.test(url));
  await visitor.begin(undefined);
  await visitor.tap("btn_guest");
  await visitor.until(() => visitor.network.sent("profile/load").length > 0);
  await visitor.settle();
  expect(visitor.network.sent("auth")).toHaveLength(1);
});

test("the way to a screen that is not loaded yet waits for a lost line, says so, and then goes on", async () => {
  const visitor = await play({ act: 2 });
  visitor.network.isDown = true;
  await visitor.tap("btn_continue");
  await visitor.until(() => platform.loader.isHeldUp);
  await visitor.isOn("DashboardScene");
  visitor.network.mend();
  await visitor.isOn("CampaignMapScene");
  expect(platform.loader.isHeldUp).toBe(false);
});

test("nobody waits for music on the way to the first fight", async () => {
  const asked: string[] = [];
  const visitor = newVisitor((url) => asked.push(url) > 0);
  await visitor.begin(undefined);
  await visitor.tap("btn_guest");
  await visitor.skipStory();
  await visitor.isOn("FightScene");
  expect(asked.filter((url) => /_theme_|music_mp3\.bin/.test(url))).toEqual([]);
});
