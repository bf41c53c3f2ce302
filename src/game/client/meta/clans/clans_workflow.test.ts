/*
 * Runs the clan workflow against a test server to check where the clans' button leads and that
 * founding a clan cannot be doubled. The navigator's screens are replaced by spies that note what
 * would open, while a refusal is recognised by the dialog's buttons. Requests and answers move on
 * when `run()` is called, so a test can act before an answer arrives.
 */
import { expect, test, vi } from "vitest";
import { ClanDetails } from "#game_core/clans/clan_details";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { Navigator } from "../../../core/navigation/navigator";
import { startTestGame } from "../../../testing/test_game";
import { ClansWorkflow } from "./clans_workflow";

const CLAN = Object.assign(new ClanDetails(), { id: "12", name: "Owls" });
const FOUND = { success: true, clan: SerializationService.serialize(CLAN) };

// A refusal and a failed request take different callbacks in `getClanInfo` but must look the same
// to the player.
test.each([
  { clanId: undefined, answer: FOUND, sees: "search" },
  { clanId: 12, answer: FOUND, sees: "Owls" },
  { clanId: 12, answer: { success: false }, sees: "refusal" },
  { clanId: 12, answer: 500, sees: "refusal" },
])("with clan $clanId the clans' button leads to: $sees", ({ clanId, answer, sees }) => {
  const { server, platform, run, logIn, shows } = startTestGame();
  platform.log.level = "off";
  logIn().clanId = clanId;
  server.set("clans/get", answer);
  const seen: string[] = [];
  vi.spyOn(Navigator, "showClansList").mockImplementation(() => seen.push("search"));
  vi.spyOn(Navigator, "showClanInfo").mockImplementation(({ name }) => seen.push(name));
  new ClansWorkflow().run();
  run();
  if (shows("btn_block")) seen.push("refusal");
  expect(seen).toEqual([sees]);
  // Without a clan the workflow goes straight to the search, so no request may leave.
  expect(server.sentTo("clans/get").map(({ query }) => query)).toEqual(clanId ? ["id=12"] : []);
});

test("a clan is founded once, however often the button is pressed", () => {
  const { server, run, logIn } = startTestGame();
  logIn();
  const onAnswer = vi.fn();
  // Both calls come before `run()`, so the first is still unanswered when the second is made. The
  // second is dropped together with its handler.
  for (const _ of [1, 2]) ClansWorkflow.shared().createClan("Owls", "", "context", onAnswer);
  run();
  expect(server.sentTo("clans/create")).toHaveLength(1);
  expect(onAnswer.mock.calls).toEqual([[{ success: true }, "context"]]);
});
