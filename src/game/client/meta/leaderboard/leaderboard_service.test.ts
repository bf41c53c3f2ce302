/*
 * Asks one LeaderboardService twice for the clans board and counts the requests that reach the
 * test server. Between the two calls a row may move the clock, change the player or empty the
 * store; other rows spoil the first answer instead. A count of 1 means that the second call was
 * served from the kept board.
 */
import { expect, test, vi } from "vitest";
import { game } from "../../../globals";
import { startTestGame } from "../../../testing/test_game";
import type { TestAnswer } from "../../../testing/test_server";
import { LeaderboardService } from "./leaderboard_service";

const PATH = "leaderboards/clans";
const BOARD = { success: true, top100: [], toparound: [] };

interface Case {
  when: string;
  first?: TestAnswer;
  minutes?: number;
  between?: (boards: LeaderboardService) => unknown;
  requests: number;
}

test.each<Case>([
  { when: "5 minutes later", minutes: 5, requests: 1 },
  { when: "11 minutes later", minutes: 11, requests: 2 },
  { when: "after an arena fight", between: (boards) => boards.resetUpdatingTime(), requests: 2 },
  { when: "after a rename", between: () => (game.PlayerEntity.playerName = "Bo"), requests: 2 },
  { when: "in a new clan", between: () => (game.PlayerEntity.clanId = 7), requests: 2 },
  { when: "after a refusal", first: { ...BOARD, success: false }, requests: 2 },
  { when: "after an answer without rows", first: { success: true }, requests: 2 },
  { when: "after a failure", first: 500, requests: 2 },
])("a board that is wanted again $when costs $requests requests", (row) => {
  const { server, platform, run, logIn } = startTestGame();
  platform.log.level = "off";
  logIn();
  const boards = new LeaderboardService();
  const told = vi.fn();
  server.set(PATH, row.first ?? BOARD);
  boards.getClansLeaderbordData("first", told, told);
  run();
  // Read after the first answer is in, so the minutes count from there; 5 and 11 lie on either
  // side of the limit.
  const later = platform.now() + (row.minutes ?? 0) * 60_000;
  vi.spyOn(platform, "now").mockReturnValue(later);
  row.between?.(boards);
  server.set(PATH, BOARD);
  boards.getClansLeaderbordData("second", told);
  run();
  expect(server.sentTo(PATH)).toHaveLength(row.requests);
  // A 500 reaches onFailure with undefined, while a refusal reaches onAnswer unchanged, though it
  // is not kept.
  expect(told.mock.calls).toEqual([
    [row.first === 500 ? undefined : (row.first ?? BOARD), "first"],
    [BOARD, "second"],
  ]);
});
