/*
 * Plays clan life from both sides: the Visitor uses the screens, while other players, and at times
 * his own account, post straight to the server. The client hears of such changes only when it next
 * asks, so waits of about 16 s stand between a post and what it should show. `openClans` brings a
 * guest to the search and a member or admin to his clan, and `accept` lets in somebody who has
 * already asked. Faults are set on `visitor.network` just before the step that is to meet them.
 */
import { expect, test, vi } from "vitest";
import type { Image } from "#engine/ui/image";
import type { Label } from "#engine/ui/label";
import { ClansWorkflow } from "#game/client/meta/clans/clans_workflow";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import type { ClanDetails } from "#game_core/clans/clan_details";
import type { ClanInvitation } from "#game_core/clans/clan_invitation";
import { TextBox } from "#platform/text/text_box";
import { read } from "#server/testing/test_player";
import type { Account } from "../play/account";
import { play } from "../play/play";
import type { ServerPlayer } from "../play/server_side";
import { shownNodes } from "../play/sight/on_show";
import type { Visitor } from "../play/visitor";

/**
 * A base to spread first: keys given after it win, so `{ ...GUEST, name: "Bob" }` changes the name
 * and keeps act and level.
 */
const GUEST = { act: 2, level: 8, name: "Ann" };
const OK = { text: "OK" };

async function openClans(account: Account = {}): Promise<Visitor> {
  const visitor = await play({ ...GUEST, ...account });
  ClansWorkflow.shared().run();
  // An account with a clan lands on that clan's screen and one without lands on the search, so a
  // wrong start fails here and not later in a test.
  await visitor.isOn(account.clan ? "ClanInfoScene" : "ClanSearchScene");
  await visitor.rest();
  return visitor;
}

/**
 * Looks afresh at each call and takes the first text box on show. It gives undefined while there
 * is none, which differs from the empty string of an empty box.
 */
const typed = () => shownNodes().find((node) => node instanceof TextBox)?.text;
const labels = (visitor: Visitor, name: string) =>
  visitor.findAll(name).map((label) => (label as Label).getText());

async function accept(admin: ServerPlayer, clanId: number, playerId: number): Promise<void> {
  // The invitations arrive as texts and have to be read before they can be searched. The answer
  // needs the id of the request, not of the player, and the player must have asked beforehand or
  // there is nothing to find.
  const { invitations } = await admin.get("clans/invitations", { id: String(clanId) });
  const { id } = invitations
    .map((text) => read<ClanInvitation>(text))
    .find((request) => request.playerId === playerId)!;
  await admin.post("clans/update_invitation", { clanId, id, accept: true });
}

test("clans differ in their emblems, and each keeps its own from the list to its screen", async () => {
  const visitor = await openClans();
  const emblems = () => visitor.findAll("emblem").map((one) => (one as Image).getBitmap()?.getId());
  const listed = emblems();
  // A set drops duplicates, so two clans with the same emblem would bring the number below six.
  expect(new Set(listed).size).toBe(6);
  await visitor.tap({ name: "emblem", nth: 2 });
  await visitor.isOn("ClanInfoScene");
  expect(emblems()).toEqual([listed[2]]);
});

test("two guests: one asks, is accepted, chats, is kicked and asks elsewhere, without a reload", async () => {
  const visitor = await openClans();
  const bob = await visitor.server.addPlayer({ ...GUEST, name: "Bob" });
  const { id: clanId } = read<ClanDetails>(
    (await bob.post("clans/create", { name: "Owls" })).details,
  );
  // Part of the name in small letters must be enough to find Owls.
  await visitor.type("owl", { enter: true });
  await visitor.tap("Owls");
  await visitor.tap("btn_join");
  await visitor.sees("submitted");
  await visitor.tap("Owls");
  await visitor.isOn("ClanInfoScene");
  // A request is already waiting, so the clan must not offer to take another.
  expect(visitor.shows("btn_join")).toBe(false);
  Navigator.navigateBack();

  const playerId = game.PlayerEntity.id;
  await accept(bob, clanId, playerId);
  // An ordinary string, not a template: the text looks like a placeholder and like markup, and has
  // to appear in the chat exactly as written. It is sent before the wait, so that the chat's badge
  // counts one unread message.
  await bob.post("clans/send_message", { clanId, text: "${online} <b>" });
  await visitor.wait(6);
  await visitor.reads("clans_now_member");
  await visitor.tap(OK);
  await visitor.sees({ name: "lbl_notif", text: "1", in: "chat_bookmark" });
  expect(visitor.shows("invited_bookmark")).toBe(false);
  await visitor.tap("chat_bookmark");
  await visitor.type("online", { enter: true });
  expect(labels(visitor, "text")).toEqual(["${online} <b>", "online"]);
  // Opening the chat counts as reading it, which brings the badge's 1 down to 0.
  expect(game.Profile.getNotifications().getCount("chat")).toBe(0);

  await bob.post("clans/kick", { clanId, playerId });
  await visitor.wait(16);
  await visitor.reads("clans_no_longer_member");
  // Requests of somebody who was kicked can no longer succeed. He must be told that he is out of
  // the clan, not that the server failed.
  expect(visitor.shows("dialog_server_success_false")).toBe(false);
  await visitor.tap(OK);
  await visitor.tap("Lanterns of Norvale");
  await visitor.tap("btn_join");
  await visitor.sees("submitted");
});

test("a guest alone is let in and greeted, leaves, founds a clan and answers two requests", async () => {
  const visitor = await openClans();
  await visitor.tap("Lanterns of Norvale");
  await visitor.tap("btn_join");
  // The request has to outlive the reload, since he is let in without asking a second time.
  await visitor.reload();
  await visitor.isOn("DashboardScene");
  ClansWorkflow.shared().run();
  await visitor.wait(16);
  await visitor.tap(OK);
  await visitor.tap("chat_bookmark");
  await visitor.sees({ name: "text", text: /Ann/ });
  await visitor.tap("info_bookmark");
  await visitor.tap("btn_leave");
  await visitor.rest();
  // The question whether to leave is still open. The tap goes to the spot where the bookmark lies,
  // and must not reach through to open the chat behind it.
  await visitor.tap(visitor.centreOf("chat_bookmark"));
  expect(visitor.shows("button_enter")).toBe(false);
  await visitor.tap("btn_right");

  await visitor.tap("btn_create");
  await visitor.type("   ", { enter: true });
  // A name of nothing but spaces is stopped before any request is sent.
  expect(visitor.network.sent("clans/create")).toEqual([]);
  await visitor.type("the ninth watch");
  await visitor.tap("btn_ok");
  await visitor.reads("dialog_clan_same_name");
  await visitor.tap(OK);
  // Lost on the way to the server, so no clan comes of it. The name stays in the box, and `btn_ok`
  // alone sends it again.
  visitor.network.drop("clans/create", "before");
  await visitor.type("Owls", { enter: true });
  await visitor.tap(OK);
  await visitor.tap("btn_ok");

  await visitor.tap("invited_bookmark");
  for (const answer of ["btn_accept", "btn_deny", "btn_deny"]) {
    // An answered request leaves the list, so the first button belongs to the next one each time.
    await visitor.tap({ name: answer, nth: 0 });
  }
  await visitor.reads("leaderboard_empty_rating");
  await visitor.tap("info_bookmark");
  // The founder and the one who was accepted. Those denied do not count.
  await visitor.reads("2/30");
  // The admin first, whatever his rank.
  expect(labels(visitor, "name").slice(0, 2)).toEqual(["Owls", "Ann"]);
  Navigator.navigateBack();
  await visitor.isOn("DashboardScene");
  await visitor.reads("Owls");
});

test("a clan whose founding was never answered is found all the same", async () => {
  const visitor = await openClans();
  await visitor.tap("btn_create");
  // Here the server founds the clan and only its answer is lost. The player is first told of a
  // failure, and then learns that the clan exists.
  visitor.network.drop("clans/create", "after");
  await visitor.type("Owls", { enter: true });
  await visitor.tap(OK);
  await visitor.reads("clans_now_member");
  await visitor.tap(OK);
  await visitor.sees("invited_bookmark");
});

test("a search without a result brings the full list back; a failed one is told", async () => {
  const visitor = await openClans();
  const all = labels(visitor, "name");
  await visitor.type("Nobody", { enter: true });
  await visitor.tap("btn_left");
  // Two requests, one for the opening and one for the search: the full list comes back from what
  // was loaded, without a third.
  expect([labels(visitor, "name"), visitor.network.sent("clans/list").length]).toEqual([all, 2]);
  visitor.network.drop("clans/list", "before");
  await visitor.tap("btn_search");
  await visitor.reads("dialog_server_success_false");
  // A failed search leaves the list as it stood.
  expect(labels(visitor, "name")).toEqual(all);
});

test("the chat loses nothing that was typed, and tells a row of refusals once", async () => {
  const visitor = await openClans({ clan: "member" });
  // Holds the messages back, so that the typing happens while the chat is still loading. Their
  // arrival must not empty the box.
  const release = visitor.network.delay("clans/messages");
  await visitor.tap("chat_bookmark");
  await visitor.type("a ".repeat(300));
  release();
  await visitor.reads("Take a healer along.");
  // Of the 600 characters typed, 500 stay.
  expect(typed()).toHaveLength(500);

  visitor.network.drop("clans/send_message", "before");
  await visitor.type("Hi", { enter: true });
  await visitor.tap(OK);
  // The lost message is still in the box, so it is sent again without being typed. Only once it
  // gets through does the box empty.
  await visitor.tap("button_enter");
  expect([labels(visitor, "text").at(-1), typed()]).toEqual(["Hi", ""]);

  // Each round refuses the load that falls within its 15 s. The first refusal opens a dialog, and
  // the next one in the row passes silently.
  for (const isTold of [true, false]) {
    visitor.network.refuse("clans/messages");
    await visitor.wait(15);
    expect(visitor.shows("dialog_server_success_false")).toBe(isTold);
    if (isTold) await visitor.tap(OK);
  }
  await visitor.tap("info_bookmark");
  const loads = visitor.network.sent("clans/messages").length;
  await visitor.wait(20);
  // Twenty seconds are more than one round of loading, so an unchanged count shows that the
  // loading ends when the chat is left.
  expect(visitor.network.sent("clans/messages")).toHaveLength(loads);
});

test("only who opens the chat or sends is taken to its text box, not who reads on", async () => {
  const visitor = await openClans({ clan: "member" });
  // Spying on the prototype counts the focus calls of every text box, including those created
  // later.
  const focus = vi.spyOn(TextBox.prototype, "focus");
  const count = () => focus.mock.calls.length;
  await visitor.tap("chat_bookmark");
  expect(count()).toBe(1);
  await visitor.wait(31);
  // One load on opening and two more after 15 and 30 s. None of them may take the reader to the
  // text box.
  expect([visitor.network.sent("clans/messages").length, count()]).toEqual([3, 1]);
  await visitor.type("Hi", { enter: true });
  expect(count()).toBe(2);
  await visitor.tapAll("info_bookmark", "chat_bookmark");
  expect(count()).toBe(3);
});

test("a new member's message is shown, and the way back from a profile shows the clan as it is", async () => {
  const visitor = await openClans({ clan: "admin" });
  // The visitor is the admin here, so his own account on the server can accept newcomers while his
  // screen stays where it is.
  const [me, clanId] = [await visitor.me(), game.PlayerEntity.clanId!];
  const join = async (name: string) => {
    const newcomer = await visitor.server.addPlayer({ ...GUEST, name });
    await newcomer.post("clans/join", { id: clanId });
    await accept(me, clanId, newcomer.id);
    return newcomer;
  };
  await visitor.tap("chat_bookmark");
  const bob = await join("Bob");
  await bob.post("clans/send_message", { clanId, text: "I am new" });
  await visitor.wait(16);
  await visitor.reads("I am new");
  await visitor.tap("info_bookmark");
  await visitor.reads("14/30");

  await visitor.tap({ name: "last_seen_lbl", nth: 2 });
  // Carl joins while a profile covers the clan. The count of 15 on the return shows that the
  // screen is brought up to date, not merely uncovered.
  await join("Carl");
  await visitor.tap("btn_back");
  await visitor.reads("15/30");
  await visitor.tapAll({ name: "last_seen_lbl", nth: 2 }, "btn_kick", "btn_right");
  await visitor.reads("14/30");
  await visitor.tap("btn_back");
  await visitor.isOn("DashboardScene");
});

test("who is let into a clan as he opens another one hears of it on his way back", async () => {
  const visitor = await openClans();
  const bob = await visitor.server.addPlayer({ ...GUEST, name: "Bob", clan: "admin" });
  const [me, clanId] = [await visitor.me(), (await bob.clanId())!];
  await me.post("clans/join", { id: clanId });
  // He becomes a member on the server while his client still shows him the search, and he opens
  // another clan before it has heard.
  await accept(bob, clanId, me.id);
  await visitor.tap({ name: "emblem", nth: 2 });
  await visitor.isOn("ClanInfoScene");
  await visitor.tap("btn_back");
  await visitor.reads("You are in a clan now");
});

test("the admin of a full clan can only deny, and nobody can ask to join it", async () => {
  const visitor = await play({ ...GUEST, clan: "admin" });
  const [me, clanId] = [await visitor.me(), game.PlayerEntity.clanId!];
  // The clan starts with 13 members, so 17 newcomers, for 13 to 29, fill it to 30.
  for (let members = 13; members < 30; members++) {
    const newcomer = await visitor.server.addPlayer(GUEST);
    await newcomer.post("clans/join", { id: clanId });
    await accept(me, clanId, newcomer.id);
  }
  ClansWorkflow.shared().run();
  await visitor.reads("30/30");
  await visitor.tap("invited_bookmark");
  // Waiting for the deny button first makes sure that the list is there. Otherwise the accept
  // button could be missing merely because nothing had loaded.
  await visitor.sees("btn_deny");
  expect(visitor.shows("btn_accept")).toBe(false);

  // Fetched while the clan is full. The admin then leaves, which frees a place, but the screen
  // opened below shows the details it is handed and still reads 30/30.
  const full = read<ClanDetails>((await me.get("clans/get", { id: String(clanId) })).clan);
  await visitor.tapAll("info_bookmark", "btn_leave", "btn_right");
  await visitor.isOn("ClanSearchScene");
  Navigator.showClanInfo(full);
  await visitor.reads("30/30");
  expect(visitor.shows("btn_join")).toBe(false);
});

test("who was let in is counted, also when the answer is lost, and on the dashboard", async () => {
  const visitor = await play({ ...GUEST, clan: "admin" });
  await visitor.reads("13/30");
  const clanId = game.PlayerEntity.clanId!;
  for (const name of ["Bob", "Cid"]) {
    const newcomer = await visitor.server.addPlayer({ ...GUEST, name });
    await newcomer.post("clans/join", { id: clanId });
  }
  await visitor.tap("clan_widget");
  await visitor.tapAll("invited_bookmark", "btn_accept", "info_bookmark");
  await visitor.reads("14/30");
  // The server lets the second one in and only the answer is lost, so the count must still reach
  // 13 + 2 = 15.
  visitor.network.drop("clans/update_invitation", "after");
  await visitor.tapAll("invited_bookmark", "btn_accept", OK, "info_bookmark");
  await visitor.reads("15/30");
  await visitor.tap("btn_back");
  await visitor.isOn("DashboardScene");
  await visitor.reads("15/30");
});

test("an answer to a request that does not get through is told once", async () => {
  const visitor = await openClans({ clan: "admin" });
  await visitor.tap("invited_bookmark");
  visitor.network.isDown = true;
  await visitor.tapAll("btn_accept", OK);
  await visitor.rest();
  // A second dialog for the same failure would show its OK by now.
  expect(visitor.shows(OK)).toBe(false);
  visitor.network.mend();
  // The failed answer must leave the request in the list, so that it can be accepted once the
  // network is back.
  await visitor.tap("btn_accept");
  await visitor.tap("info_bookmark");
  await visitor.reads("14/30");
});

test("a clan that a hundred and one ask to join answers them, one with each double tap", async () => {
  const visitor = await openClans({ clan: "admin" });
  // Runs from 0 to 100 inclusive, which makes 101 requests.
  for (let asked = 0; asked <= 100; asked++) {
    const newcomer = await visitor.server.addPlayer(GUEST);
    await newcomer.post("clans/join", { id: game.PlayerEntity.clanId! });
  }
  await visitor.tap("invited_bookmark");
  await visitor.sees("btn_deny");
  // A fixed point, not a button: when the first tap removes a row, the next one may move up under
  // the finger, and the second tap must not answer that one too.
  const place = visitor.centreOf({ name: "btn_deny", nth: 0 });
  await visitor.doubleTap(place, 0.2);
  expect(visitor.network.sent("clans/update_invitation")).toHaveLength(1);
  await visitor.check();
});

test("a reader who has scrolled up stays there; one at the end follows the talk", async () => {
  const visitor = await openClans({ clan: "member" });
  const bob = await visitor.server.addPlayer({ ...GUEST, name: "Bob", clan: "member" });
  const say = (text: string) => bob.post("clans/send_message", { clanId: 1, text });
  // Each message is awaited before the next is sent, which keeps them in order.
  for (let line = 1; line <= 20; line++) await say(`Line ${line}`);
  await visitor.tap("chat_bookmark");
  await visitor.reads("Line 20");
  await say("Line 21");
  await visitor.wait(16);
  await visitor.reads("Line 21");
  // Dragging the talk downwards scrolls it up, away from the end, so that new messages no longer
  // carry the reader along.
  await visitor.drag("Line 17", { y: 200 });
  await visitor.rest();
  const before = labels(visitor, "text").sort();
  await say("Line 22");
  await visitor.wait(16);
  expect(labels(visitor, "text").sort()).toEqual(before);
});
