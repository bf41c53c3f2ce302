// The client's own runtime against the real server, over HTTP.

import type { FastifyInstance } from "fastify";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { LoginWorkflow } from "#game/core/login/login_workflow";
import { Server } from "#game/core/network/server";
import { game } from "#game/globals";
import { BALANCE_FILES, CAMPAIGN_FILES } from "#game/testing/test_data_files";
import { startTestGame, TestScene } from "#game/testing/test_game";
import { FetchRequest } from "#platform/host/http_request";
import { fightEnd, startTestServer, TestPlayer } from "#server/testing/test_player";

let server: FastifyInstance;
let origin = "";

// Port 0 lets the system pick a free one, so the address is known only after listen has returned.
// The requests below read it when they are sent.
beforeAll(async () => {
  ({ server } = startTestServer());
  origin = await server.listen({ port: 0 });
});
afterAll(() => server.close());

/**
 * Puts the server's address before the path that the client asks for, so the client's own code can
 * stay with paths.
 */
class RequestToServer extends FetchRequest {
  override open(method: "GET" | "POST", url: string): void {
    super.open(method, origin + url);
  }
}

/** The same files as the server has them; those that only the client reads stay as they are. */
async function served(files: object): Promise<Record<string, object>> {
  // An answer that is not ok means the server does not have the file, and the one passed in is
  // kept under the same name.
  const answers = Object.entries(files).map(async ([name, file]) => {
    const answer = await fetch(`${origin}/game/bundles/get/${name}?v=1.4.12`);
    return [name, answer.ok ? await answer.json() : file];
  });
  return Object.fromEntries(await Promise.all(answers));
}

// A TestPlayer first makes an account and wins a mission by plain requests. Then the real client
// logs in with the same client_id, so what it finds must have come from the server. At the end it
// plays the same mission through its own network code.
test("the client comes back to the player it was, and wins a fight", async () => {
  const pointUid = "arc00_step001_point002";
  const player = await new TestPlayer(server).logIn();
  await player.win(pointUid);

  const { stage, platform, run } = startTestGame();
  // The requests and the stored id have to be in place before the login workflow runs, as the
  // login depends on both.
  platform.http = () => new RequestToServer();
  platform.storage.setItem("client_id", player.clientId);
  // A bare scene stands in for the dashboard, and its arrival is the sign that the login is
  // through.
  Object.assign(game.classes, { DashboardScene: TestScene });
  stage.mount("balance", await served(BALANCE_FILES));
  stage.mount("campaign", await served(CAMPAIGN_FILES));
  /** Answers come in real time, frames when the test makes them. */
  const until = (isDone: () => boolean) =>
    vi.waitFor(() => {
      // Each attempt makes one frame and then looks; the throw is what makes waitFor try again.
      run(1);
      if (!isDone()) throw new Error("Still waiting");
    });

  new LoginWorkflow({ showMessage: () => {} }).run();
  await until(
    () => platform.director.getRunningScene() instanceof TestScene && game.has("Profile"),
  );
  expect(game.PlayerEntity.playerHeroes[0]).toMatchObject({ heroId: "korvald_base", exp: 100 });
  expect(game.CampaignProgressService.getCurrentPoint()).toMatchObject({ pointUid });

  const fight = { arcUid: "arc00", pointUid, fightUid: "", equippedConsumables: "ah" };
  const heard: unknown[] = [];
  // The fight's id exists only in the answer to the start, so the finish is sent from within that
  // callback. If the start fails, nothing is heard and the wait below runs out.
  Server.startMission({ team: ["korvald_base"], fight }, undefined, (start) => {
    if (!start.success) return;
    Server.finishCampaignFight(fightEnd(pointUid, Number(start.fight.id)), undefined, (end) => {
      heard.push(end.finishMissionResult?.victory);
    });
  });
  await until(() => heard.length > 0);
  expect(heard).toEqual([true]);
  expect(game.Profile.getResources()).toMatchObject({ softCurrency: 700, pveEnergy: 18 });
});
