// Keeps the three leaderboards for some minutes, so that changing tabs asks the server nothing.
import type { LeaderboardAnswer } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { Config } from "../../../core/config";
import { type BareEndpoint, Server } from "../../../core/network/server";
import { game } from "../../../globals";

const KEPT_MS = Config.LEADERBOARD_REFRESH * 60_000;

type Board = BareEndpoint<LeaderboardAnswer>;

/** A kept board is handed over at once. A refusal is an answer, too: look at `success`. */
type Handlers<Context> = [
  context: Context,
  onAnswer: (answer: LeaderboardAnswer, context: Context) => void,
  onFailure?: (answer: undefined, context: Context) => void,
];

interface KeptBoard {
  answer: LeaderboardAnswer;
  /** Local ms. */
  fetchedAt: number;
  /** The boards show the player's name and clan: they are outdated when either changes. */
  playerName: string;
  clanId: number | undefined;
}

export class LeaderboardService {
  private readonly kept = new Map<Board, KeptBoard>();

  getPlayerLeaderbordData<Context>(...handlers: Handlers<Context>): void {
    this.get(Server.getPlayersLeaderboard, ...handlers);
  }

  get24hPlayerLeaderboardData<Context>(...handlers: Handlers<Context>): void {
    this.get(Server.get24hPlayersLeaderboard, ...handlers);
  }

  getClansLeaderbordData<Context>(...handlers: Handlers<Context>): void {
    this.get(Server.getClansLeaderboard, ...handlers);
  }

  /** Each board is fetched anew when it is next wanted. */
  resetUpdatingTime(): void {
    this.kept.clear();
  }

  private get<Context>(board: Board, ...[context, onAnswer, onFailure]: Handlers<Context>): void {
    const kept = this.kept.get(board);
    if (kept && isFresh(kept)) {
      onAnswer(kept.answer, context);
      return;
    }
    const keepAndTell = (answer: LeaderboardAnswer) => {
      if (answer.success && Array.isArray(answer.top100)) {
        this.kept.set(board, { answer, fetchedAt: platform.now(), ...whoPlays() });
      }
      onAnswer(answer, context);
    };
    board(context, keepAndTell, () => onFailure?.(undefined, context));
  }
}

function whoPlays(): Pick<KeptBoard, "playerName" | "clanId"> {
  const { playerName, clanId } = game.PlayerEntity;
  return { playerName, clanId: clanId || undefined };
}

function isFresh(kept: KeptBoard): boolean {
  const { playerName, clanId } = whoPlays();
  const isSamePlayer = kept.playerName === playerName && kept.clanId === clanId;
  return isSamePlayer && platform.now() - kept.fetchedAt <= KEPT_MS;
}
