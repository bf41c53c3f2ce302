// From the first visit on, and whatever may happen to the connection.
import { expect, test } from "vitest";
import { game } from "#game/globals";
import { play } from "../play/play";

test("a guest lands in his first fight, is known when he comes back, and keeps what he wins", async () => {
  const visitor = await play();
  await visitor.tap("btn_guest");
  await visitor.skipStory();
  await visitor.isOn("FightScene");
  const playerId = game.PlayerEntity.getId();

  await visitor.reload();
  visitor.network.drop("campaign/finishFight");
  await visitor.winFight();
  await visitor.tap("btn_try_again");
  await visitor.isOn("FightResultScene");

  await visitor.reload();
  await visitor.isOn("DashboardScene");
  expect(game.PlayerEntity.getId()).toBe(playerId);
  expect(game.PlayerEntity.playerHeroes[0]).toMatchObject({ heroId: "korvald_base", exp: 100 });
  expect(game.Profile.getResources()).toMatchObject({ softCurrency: 600 });
});
