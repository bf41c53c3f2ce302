/*
 * Opens the page of a player, another's or the visitor's own, and checks what it shows and which
 * requests its buttons send. The tests open it through one helper, with a name and rating at hand,
 * while clan and team of another player come from a request that may fail or bring odd data.
 * Renaming and kicking are followed from the tap to the answer, including refused and lost ones.
 */
import { expect, test } from "vitest";
import { Image } from "#engine/ui/image";
import type { ProfileInfo } from "#game/client/meta/profile/profile_info";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import type { ClanDetails } from "#game_core/clans/clan_details";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { play } from "../play/play";
import type { Visitor } from "../play/visitor";

const FAILED = "dialog_server_success_false";
/**
 * The backslash keeps the placeholder as plain characters. The name thus looks like both markup
 * and a template, and has to appear exactly as typed.
 */
const ODD_NAME = `<b>\${lvl}`;

async function open(visitor: Visitor, id: number, more: Partial<ProfileInfo> = {}): Promise<void> {
  // The name equals that of a button, so a page that looked names up as text keys would not show
  // it as written. What is in "more" comes last and replaces the whole profile if it has one.
  Navigator.showProfileInfo({ profile: { id, name: "btn_ok", rating: 1284 }, ...more });
  await visitor.isOn("ProfileScene");
  await visitor.rest();
}

/** A made-up player of the visitor's clan. */
async function clanMate(visitor: Visitor): Promise<number> {
  const me = await visitor.me();
  const { clan } = await me.get("clans/get", { id: String(await me.clanId()) });
  const { membersList } = SerializationService.deserialize<ClanDetails>(clan);
  // The list holds ids, the visitor's own among them, so the first other one is taken. A clan
  // without a second member would break the callers.
  return membersList.find((id) => id !== me.id)!;
}

test("another player is shown with his name as written, his clan and his team", async () => {
  const visitor = await play({ act: 4, clan: "member" });
  await open(visitor, await clanMate(visitor), { action: "accept_deny" });
  expect(visitor.texts()).toEqual(expect.arrayContaining(["btn_ok", "1 284"]));
  await visitor.reads(/^\[.+\]$/);
  expect(visitor.findAll("ico_avatar").length).toBe(3);
  expect(["btn_kick", "btn_edit_name", "lbl_id"].filter((name) => visitor.shows(name))).toEqual([]);
});

test("an unknown hero and a lost picture cost nothing else", async () => {
  const visitor = await play({ act: 2 });
  // The first hero has a uid that the game does not know, the second is one the player owns. The 7
  // among the texts below shows that the list goes on past the stranger.
  const heroes = [
    { uid: "stranger", level: 3 },
    { uid: game.PlayerEntity.getPlayerHeroes()[0]!.heroId, level: 7 },
  ];
  const profile = { team: { power: 12345, heroes }, clan: "Owls" };
  visitor.network.answer("players/get", { success: true, profile });
  visitor.expectError(/gone\.png/);
  await open(visitor, 1, { profile: { id: 1, name: "Ann", rating: 5, avatarUrl: "gone.png" } });
  expect(visitor.texts()).toEqual(expect.arrayContaining(["[Owls]", "12 345", "7"]));
  expect(visitor.find("avatar", Image).getBitmap()?.getId()).toMatch(/ico_avatar_empty/);
});

test("details that don't come are left out without a word", async () => {
  const visitor = await play({ act: 2 });
  visitor.network.drop("players/get", "before");
  await open(visitor, 1);
  // The lost request must not raise the failure dialog either: the page is usable with the name
  // and rating it was given.
  expect(["heroes_power_lbl", "lbl_clan", FAILED].filter((it) => visitor.shows(it))).toEqual([]);
});

test("the player's own profile renames him, and shows the name that was kept", async () => {
  const visitor = await play({ act: 4, clan: "admin", name: "Ann" });
  const me = await visitor.me();
  await open(visitor, me.id, { action: "kick" });
  // The action asked for is a kick, but nobody can kick himself, so the own page ignores it.
  expect(visitor.shows("btn_kick")).toBe(false);
  expect(visitor.texts("id_block")).toContain(String(me.id));
  expect(visitor.network.sent("players/get").length).toBe(0);
  const rename = async (name: string) => {
    await visitor.tap("btn_edit_name");
    await visitor.type(name);
    await visitor.tap("btn_ok");
  };

  visitor.network.refuse("profile/update");
  await rename("Bea");
  await visitor.reads(FAILED);
  await visitor.tap("btn_ok");
  expect(visitor.texts("lbl_name")).toEqual(["Ann"]);

  // The name is sent with blanks around it and a zero-width space, which an ordinary trim leaves
  // in place. Page and account must both end with the bare name.
  await rename(` ${ODD_NAME}\u200b `);
  expect(visitor.texts("lbl_name")).toEqual([ODD_NAME]);
  expect((await me.state()).name).toBe(ODD_NAME);
});

test("the question of a kick lets no tap through, and stays when the kick goes wrong", async () => {
  const visitor = await play({ act: 4, clan: "admin" });
  await open(visitor, await clanMate(visitor), { action: "kick" });
  await visitor.tap("btn_kick");
  // Taps the place of the back button, not the button itself, as the question lies over it. Had
  // the tap gone through, the page would have closed and the next steps would fail.
  await visitor.tap(visitor.centreOf("btn_back"));
  await visitor.tap("btn_left");
  expect(visitor.network.sent("clans/kick").length).toBe(0);

  await visitor.tap("btn_kick");
  const { network } = visitor;
  for (const plan of [
    () => network.refuse("clans/kick"),
    () => network.drop("clans/kick", "before"),
  ]) {
    // Each plan is set just before its tap, one a refusal and one a lost request. The question has
    // to be open again after the error, since the next round taps its button without a new start.
    plan();
    await visitor.tap("btn_right");
    await visitor.reads(FAILED);
    await visitor.tap("btn_ok");
    await visitor.reads("clans_kick_text");
  }
  await visitor.tap("btn_close");
  await visitor.tap("btn_back");
  await visitor.isOn("DashboardScene");
});
