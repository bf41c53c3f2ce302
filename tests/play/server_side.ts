// The server as a test sees it: its clock, and players who act on it without a screen.
import type { PlayerState } from "#server/player/player_state";
import type { RefusalReason } from "#server/request/refusal";
import type { AnswerTo } from "#server/testing/test_answers";
import type { Account } from "./account";
import type { Call, Reply } from "./server/backstage";
import type { Venue } from "./venue";

export class ServerSide {
  private aheadMs = 0;

  constructor(
    readonly backstage: Venue["backstage"],
    private readonly clientNow: () => number,
  ) {}

  /** ms since 1970. */
  now(): number {
    return this.clientNow() + this.aheadMs;
  }

  /** The client's clock stays. After ten minutes the session is over. */
  moveClock(ms: number): void {
    this.aheadMs += ms;
  }

  async addPlayer({ edit, ...account }: Account = {}): Promise<ServerPlayer> {
    await this.backstage.setClock(this.now());
    const { id, clientId } = await this.backstage.addPlayer(account);
    const player = new ServerPlayer(this, id, clientId);
    if (edit) await player.edit(edit);
    return player;
  }

  async request(call: Call, refusal?: RefusalReason): Promise<Reply> {
    await this.backstage.setClock(this.now());
    return this.backstage.request(call, refusal);
  }
}

/** Calls the real endpoints in a session of his own, as from another tab. */
export class ServerPlayer {
  constructor(
    private readonly server: ServerSide,
    readonly id: number,
    readonly clientId: string,
  ) {}

  /** As he is stored. */
  state(): Promise<PlayerState> {
    return this.server.backstage.readPlayer(this.id);
  }

  /** Behind the client's back. */
  async edit(change: (player: PlayerState) => void): Promise<void> {
    const state = await this.state();
    change(state);
    await this.server.backstage.writePlayer(this.id, state);
  }

  clanId(): Promise<number | undefined> {
    return this.server.backstage.clanOf(this.id);
  }

  post<Path extends string>(path: Path, data: object = {}): Promise<AnswerTo<Path>> {
    return this.send("POST", path, JSON.stringify(data));
  }

  get<Path extends string>(
    path: Path,
    query: Record<string, string> = {},
  ): Promise<AnswerTo<Path>> {
    return this.send("GET", `${path}?${new URLSearchParams(query)}`);
  }

  private async send<Answer>(method: Call["method"], path: string, body?: string): Promise<Answer> {
    const { server } = this;
    await server.backstage.setClock(server.now());
    const session = await server.backstage.startSession(this.id);
    const headers = { "Content-Type": "application/json", "X-TN-SESSION": session };
    const { status, text } = await server.request({ method, url: `/game/${path}`, headers, body });
    if (status === 400) throw new Error(`${path} cannot read what was sent: ${text}`);
    return JSON.parse(text);
  }
}
