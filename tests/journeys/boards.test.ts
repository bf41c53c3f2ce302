/*
 * Plays the leaderboard scene through a Visitor, who taps, scrolls and reads as a player does.
 * Opening the scene sends the request for the day's board, so a test scripts answers and faults on
 * `visitor.network` and writes former places to `platform.storage` before it calls `openBoards`.
 * The other boards are requested by their tabs, and their answers can be set later. `places`
 * builds the lists to answer with, and `ownPlace` reads back where the own row stands, which lets
 * a test follow the row's move from its stored place to its new one.
 */
import { expect, test } from "vitest";
import { Image } from "#engine/ui/image";
import { Widget } from "#engine/ui/widget";
import { Navigator } from "#game/core/navigation/navigator";
import { runningRoot } from "#game/core/navigation/root_of";
import { game } from "#game/globals";
import type { LeaderboardEntry } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { findOpponent, startArenaFight } from "../play/arena";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const DAY = "leaderboards/players_24h";
const FAILED = "dialog_server_success_false";

/** The places from `first` to `last`, held by "P4", "P5" and so on, and by "Me". */
function places(first: number, last: number, own?: number): LeaderboardEntry[] {
  // Both ends count: places(1, 40) gives 40 entries, and places(78, 85) gives 8. When `last` is
  // one below `first` the length is 0 and the list is empty.
  return Array.from({ length: last - first + 1 }, (_, index) => {
    const position = first + index;
    // The own entry carries the real player's id, so `play` must have run before this is called
    // with `own`. The others get ids from their places, such as 1004 for P4, so no two of them are
    // alike.
    const id = position === own ? game.PlayerEntity.id : 1000 + position;
    const name = position === own ? "Me" : `P${position}`;
    // The rating falls by one with each place, from 2999 at the first to 2960 at the fortieth, so
    // the order by rating agrees with the order by position.
    return { id, name, pvpRating: 3000 - position, avatar: null, position };
  });
}

async function openBoards(visitor: Visitor): Promise<void> {
  Navigator.showLeaderboard();
  await visitor.isOn("LeaderboardScene");
  await visitor.settle();
}

/** The day's board of forty. */
async function visitAt(own: number, before?: number): Promise<Visitor> {
  // The order matters: `places` needs the id of the player whom `play` creates, and both the
  // stored place and the answer must be there before the scene opens and asks. Without `before`
  // nothing is stored, as on a first visit.
  const visitor = await play({ act: 2, name: "Me" });
  if (before) platform.storage.setItem("leaderboard.position24", String(before));
  visitor.network.answer(DAY, { success: true, top100: places(1, 40, own) });
  await openBoards(visitor);
  return visitor;
}

/** Where the own row stands among the rows of the best hundred, also out of sight; 0 while it is hidden. */
function ownPlace(page = 0): number {
  // A page counts only if it holds a list, so `page` is an index among the boards that have
  // loaded. The day's board, which opens first, is 0, and a board chosen after it is 1.
  const pages = runningRoot().requireChild("pane", Widget).getChildren();
  const columns = pages.flatMap((it) => it.findChildByName("top100_container", true) ?? []);
  // Rows without height take no room on the board, and counting them would shift the place worked
  // out below.
  const rows = columns[page]!.getChildren().filter((row) => row.getHeight() > 0);
  const index = rows.findIndex((slot) => {
    const plate = slot.findChildByName("background_player", true);
    // The plate is looked for in every row, but it marks the own one only where both it and the
    // node that holds it are visible.
    return plate?.visible && plate.getParent()?.visible;
  });
  // The first three stand outside this list, so index 0 is place 4, and a row found at index 6 is
  // tenth.
  return index < 0 ? 0 : index + 4;
}

test("each board is asked for once, and leads to its first player with his picture", async () => {
  const visitor = await play({ act: 2 });
  await openBoards(visitor);
  // The rating tab comes twice, so that the second tap would show up in the count of requests if a
  // loaded board were asked for again.
  await visitor.tapAll(
    "leaderboard_rating",
    "leaderboard_clans",
    "leaderboard_24h",
    "leaderboard_rating",
  );
  expect(visitor.findAll("leaderboard_scroll").length).toBe(1);
  await visitor.tap("btn_back");
  await openBoards(visitor);
  await visitor.tap("leaderboard_rating");
  // One request for each path, although the scene was closed and opened again in between: what was
  // loaded outlives the scene.
  const asked = ["players", "players_24h", "clans"].map((it) => `leaderboards/${it}`);
  expect(asked.map((path) => visitor.network.sent(path).length)).toEqual([1, 1, 1]);

  // The expected name and picture come from the server's own list, so the test doesn't depend on
  // who happens to lead it.
  const [first] = (await (await visitor.me()).post("leaderboards/players")).top100;
  await visitor.wait(0.6);
  await visitor.scrollTo("top_1");
  await visitor.tap("top_1");
  await visitor.sees("heroes_power_lbl");
  expect(visitor.texts("lbl_name")).toEqual([first!.name]);
  expect(visitor.find("avatar", Image).getBitmap()?.getTexture()?.url).toBe(first!.avatar);
});

// An answer that reports success but brings no list has to be treated like a refusal. Each plan
// spoils a single request, which is why the second one succeeds with nothing restored in between.
test.each([
  { what: "refused", plan: ({ network }: Visitor) => network.refuse(DAY) },
  { what: "lost", plan: ({ network }: Visitor) => network.drop(DAY, "after") },
  { what: "no list", plan: ({ network }: Visitor) => network.answer(DAY, { success: true }) },
])("a board that fails ($what) is told, and asked for again by its tab", async ({ plan }) => {
  const visitor = await play({ act: 2 });
  // This has to come before the scene opens, since opening it sends the request that is to fail.
  plan(visitor);
  await openBoards(visitor);
  await visitor.reads(FAILED);
  await visitor.tap("btn_ok");
  expect(visitor.shows("top_1")).toBe(false);
  // This board is already the chosen one, so the tap doesn't switch boards. It has to ask again
  // because there is nothing to show.
  await visitor.tap("leaderboard_24h");
  await visitor.sees("top_1");
});

test("the day's board, fetched late on a return, does not cover the chosen one", async () => {
  const visitor = await play({ act: 4 });
  visitor.network.drop(DAY);
  await openBoards(visitor);
  await visitor.tapAll("btn_ok", "leaderboard_rating");
  await visitor.wait(0.6);
  await visitor.scrollTo("top_1");
  await visitor.tap("top_1");
  await visitor.isOn("ProfileScene");
  await visitor.tap("btn_back");
  // Coming back from the profile asks for the failed board a second time. Without waiting for that
  // request and then for rest, the check below could pass before the late board had any chance to
  // appear.
  await visitor.until(() => visitor.network.sent(DAY).length === 2);
  await visitor.rest();
  expect(visitor.findAll("leaderboard_scroll").length).toBe(1);
});

// A move needs a former place within the list. With none stored, with the same place, or with one
// of the first three such as 2, the row stands at its new place from the start. From 10 to 7 and
// from 37 to 40 it first waits at the old one.
test.each([
  { before: undefined, own: 10, waitsAt: 10 },
  { before: 10, own: 10, waitsAt: 10 },
  { before: 2, own: 10, waitsAt: 10 },
  { before: 10, own: 7, waitsAt: 10 },
  { before: 37, own: 40, waitsAt: 37 },
])("from place $before to $own the row waits at $waitsAt", async ({ before, own, waitsAt }) => {
  const visitor = await visitAt(own, before);
  // Three moments of one move: after 0.8 s the row still stands at the old place, after 1.4 s it
  // is hidden on its way, and after 2.2 s it stands at the new place. A row that has nowhere to go
  // is visible at all three.
  await visitor.wait(0.8);
  expect(ownPlace()).toBe(waitsAt);
  await visitor.wait(0.6);
  expect(ownPlace()).toBe(waitsAt === own ? own : 0);
  await visitor.wait(0.8);
  expect(ownPlace()).toBe(own);
  expect(visitor.shows("pointer")).toBe(false);
  // The new place replaces the stored one, and so becomes the start of the next move.
  expect(platform.storage.getItem("leaderboard.position24")).toBe(String(own));
  await visitor.tap("background_player");
  await visitor.sees("btn_edit_name");
});

test("a fight begun on the board and won moves the own row up", async () => {
  const visitor = await play({ act: 3, edit: (player) => Object.assign(player, { rating: 1300 }) });
  const openGlobalBoard = async () => {
    await visitor.tap("leaderboard_rating");
    await visitor.wait(0.6);
  };
  await openBoards(visitor);
  await openGlobalBoard();
  // Page 1, because the day's board was loaded first and keeps page 0.
  const before = ownPlace(1);
  await visitor.tap("btn_fight");
  await visitor.isOn("TeamSelectionScene");
  await findOpponent(visitor);
  await startArenaFight(visitor);
  await visitor.winFight();
  await visitor.tap("btn_next");
  await visitor.isOn("LeaderboardScene");
  await visitor.settle();
  expect(ownPlace(0)).toBeGreaterThan(0);
  await openGlobalBoard();
  // The freshly opened board must still show the place from before the fight, or the player would
  // never see the row climb.
  expect(ownPlace(1)).toBe(before);
  await visitor.wait(2);
  // A smaller number is a higher place.
  expect(ownPlace(1)).toBeLessThan(before);
  expect(String(ownPlace(1))).toBe(platform.storage.getItem("leaderboard.position"));
});

test("one of the first three has no marker and no gap, and his former place is kept", async () => {
  const visitor = await visitAt(2, 10);
  await visitor.wait(1);
  expect(visitor.shows("pointer")).toBe(false);
  // Forty entries less the first three leave 37 rows. A gap kept open for the former place 10
  // would make it 38.
  expect(visitor.find("top100_container").getChildrenCount()).toBe(37);
  expect(platform.storage.getItem("leaderboard.position24")).toBe("10");
});

test("a move that another board's replaces, or that is covered, is complete on the return", async () => {
  const visitor = await visitAt(7, 10);
  platform.storage.setItem("leaderboard.position", "5");
  visitor.network.answer("leaderboards/players", { success: true, top100: places(1, 40, 9) });
  await visitor.tap("leaderboard_rating");
  // Nothing is waited for here: changing the board cuts the move from 10 to 7 short and must put
  // the row at its end at once.
  expect(ownPlace(0)).toBe(7);

  // Zero means that the row is hidden, halfway from 5 to 9, which is the moment to cover the board
  // with a profile.
  await visitor.until(() => ownPlace(1) === 0);
  Navigator.showProfileInfo({ profile: { id: 1, name: "Ann", rating: 1 } });
  await visitor.wait(2);
  await visitor.tap("btn_back");
  // Far shorter than a move takes, so a row found at 9 cannot have started its move anew on the
  // return.
  await visitor.wait(0.1);
  expect(ownPlace(1)).toBe(9);
});

test("the marker points to the own row and leads back to it; rows out of sight are not drawn", async () => {
  const visitor = await visitAt(20);
  await visitor.wait(0.6);
  for (const [y, direction] of [
    [-400, -1],
    [400, 1],
  ] as const) {
    await visitor.drag("leaderboard_scroll", { y });
    expect(visitor.find("pointer").getScale().y).toBe(direction);
    // Besides being checked itself, the way back brings the own row into view again, so the second
    // drag starts from the same position as the first.
    await visitor.tap("pointer");
    await visitor.wait(0.6);
    expect(visitor.shows("pointer")).toBe(false);
  }
  const rows = visitor.find("top100_container").getChildren();
  const window = visitor.find("leaderboard_scroll");
  const windowTop = window.getParent()!.mapToRoot(window.getOrigin()).y;
  const isInSight = (row: Widget) => {
    const top = row.getParent()!.mapToRoot(row.getOrigin()).y - windowTop;
    // A row that only touches the edge is out of sight: with a top of -60 and a height of 60 the
    // sum is 0.
    return top + row.getHeight() > 0 && top < window.getHeight();
  };
  expect(rows.map((row) => row.isDoRender())).toEqual(rows.map(isInSight));
});

test.each([
  { own: 80, divider: "Rivals" },
  { own: 81, divider: "More rivals" },
  { own: 120, divider: "Rivals" },
])("at place $own the page scrolls to the rivals under $divider", async ({ own, divider }) => {
  const visitor = await play({ act: 2 });
  // Two places above the own one and five below, so 78 to 85 for place 80. At 80 and 81 the player
  // is in both lists, which is why the row is looked up within its container further down.
  const toparound = places(own - 2, own + 5, own);
  visitor.network.answer(DAY, { success: true, top100: places(1, 100, own), toparound });
  await openBoards(visitor);
  await visitor.wait(0.6);
  expect(visitor.texts("divider_label")).toEqual([divider]);
  const row = visitor.centreOf({ name: "background_player", in: "toparound_container" });
  expect(Math.abs(row.y - 300)).toBeLessThan(40);
});

test("a new name stands on the open board and on the next one", async () => {
  const visitor = await play({
    act: 2,
    name: "Ann",
    edit: (player) => Object.assign(player, { rating: 1700 }),
  });
  await openBoards(visitor);
  await visitor.tap("leaderboard_rating");
  await visitor.wait(0.6);
  await visitor.tapAll("background_player", "btn_edit_name");
  await visitor.type("Bea");
  await visitor.tapAll("btn_ok", "btn_back");
  await visitor.isOn("LeaderboardScene");
  // The board was open beneath the profile while the name changed. After the reload below, the
  // name has to come from the server's list instead.
  expect(visitor.texts("top100_container")).toContain("Bea");

  await visitor.reload();
  await openBoards(visitor);
  await visitor.tap("leaderboard_rating");
  await visitor.wait(0.6);
  expect(visitor.texts("top100_container")).toContain("Bea");
});

test("the own clan is marked among the clans, and every clan opens from its place", async () => {
  const visitor = await play({ act: 4, clan: "member" });
  const me = await visitor.me();
  const { top100 } = await me.post("leaderboards/clans");
  const others = top100.filter(({ id }) => id !== game.PlayerEntity.clanId);
  const own = top100.find((clan) => !others.includes(clan))!;
  // The padding fills the others up to 30 whatever their number: five others get places 6 to 30.
  // The own clan then comes last, as the 31st entry.
  const padding = places(others.length + 1, 30);
  const board = [...others, ...padding, { ...own, position: 30 }];
  visitor.network.answer("leaderboards/clans", { success: true, top100: board });
  await openBoards(visitor);
  await visitor.tap("leaderboard_clans");
  await visitor.wait(0.6);
  for (const [place, { name }] of [
    ["top_1", others[0]!],
    [others[3]!.name, others[3]!],
  ] as const) {
    await visitor.tap(place);
    await visitor.isOn("ClanInfoScene");
    await visitor.reads(name);
    await visitor.tap("btn_back");
    await visitor.isOn("LeaderboardScene");
  }
  const marker = visitor.find("pointer").getParent()!;
  // The own clan was sent with position 30, the same as P30. The marker says 31, so its number
  // follows the order of the list and not that field.
  expect(visitor.texts(marker)).toEqual(["31"]);
  await visitor.tap(marker);
  await visitor.wait(0.6);
  expect(visitor.texts(visitor.find("background_player").getParent())).toContain(own.name);
});

test("before clans open there are two tabs; a back function replaces the step back", async () => {
  const visitor = await play({});
  // With this function given, the back button runs it and leads to the campaign map.
  Navigator.showLeaderboard(() => Navigator.startOrContinueCampaignFromMap());
  await visitor.sees("top_1");
  expect(visitor.shows("leaderboard_clans")).toBe(false);
  await visitor.tap("btn_back");
  await visitor.isOn("CampaignMapScene");
});
