// The real server with the built pack, in this process and without a port, and the doors that only tests have.
// All that goes in and out is plain data, so that a page can call it as well.
import type { FastifyInstance } from "fastify";
import { seededRandom } from "#game_core/random";
import { createServer } from "#server/create_server";
import { ENDPOINTS } from "#server/endpoints";
import { newPlayer } from "#server/player/new_player";
import type { PlayerState } from "#server/player/player_state";
import { Turn } from "#server/player/turn";
import { Refusal, type RefusalReason } from "#server/request/refusal";
import { readSettings, type Settings } from "#server/settings";
import { Store } from "#server/store/store";
import { DataFiles } from "#server/world/data_files";
import { World } from "#server/world/world";
import type { Account } from "../account";
import { prepareAccount } from "./prepare_account";

/**
 * Runs the server inside the test's process and gives tests two ways into it. request and file
 * send calls through the app by inject, so routing and endpoints do their usual work, while the
 * methods for players, sessions and clans go straight to the store. Both ways share the store, the
 * settings, the seeded random numbers and a clock that stands still until setClock or open moves
 * it.
 */
export const PACK_FOLDER = "build";

export interface Call {
  method: "GET" | "POST";
  url: string;
  headers: Record<string, string>;
  body?: string | undefined;
}

export interface Reply {
  status: number;
  type: string;
  text: string;
}

/** Read once for all servers: they change nothing of it. */
let data: { dataFiles: DataFiles; world: World } | undefined;

/**
 * open has to finish before any other method that needs the app, the store or the world, for these
 * fields are empty until then.
 */
export class Backstage {
  private app!: FastifyInstance;
  private store!: Store;
  private world!: World;
  private settings = readSettings({});
  private random = seededRandom(0);
  private nowMs = 0;
  /**
   * Shared by client and session ids and not reset by open, so no number comes twice in one
   * Backstage: client-1, session-2, client-3.
   */
  private count = 0;
  private log: string[] = [];

  /** A new world without players, in place of the one before. */
  async open(nowMs: number, seed: number, settings: Partial<Settings> = {}): Promise<void> {
    await this.app?.close();
    if (!data) {
      const dataFiles = DataFiles.ofPack(PACK_FOLDER);
      data = { dataFiles, world: new World(dataFiles) };
    }
    this.world = data.world;
    this.store = new Store();
    this.settings = { ...readSettings({}), ...settings };
    this.random = seededRandom(seed);
    this.nowMs = nowMs;
    this.log = [];
    this.app = createServer({
      ...data,
      packFolder: PACK_FOLDER,
      store: this.store,
      settings,
      random: this.random,
      // A function and not a number, so that setClock also reaches the server that is already
      // running.
      now: () => this.nowMs,
      // Looks up this.log at each line, since request puts a new array there.
      log: (line) => this.log.push(line),
    });
  }

  async setClock(nowMs: number): Promise<void> {
    this.nowMs = nowMs;
  }

  /** With a reason the endpoint refuses as if its own rules had said so. */
  async request({ body, ...call }: Call, reason?: RefusalReason): Promise<Reply> {
    // The query is cut off first: "/game/x?a=1" is matched against the path "x".
    const endpoint = ENDPOINTS.find(
      ({ method, path }) => method === call.method && `/game/${path}` === call.url.split("?")[0],
    );
    if (reason && !endpoint) throw new Error(`${call.url} is no endpoint that could refuse`);
    const run = endpoint?.run;
    const refuse = () => {
      throw new Refusal(reason!);
    };
    // Changes the shared entry in ENDPOINTS, not a copy. The finally block must put the old run
    // back, or later calls and other servers would go on refusing.
    if (reason) Object.assign(endpoint!, { run: refuse });
    try {
      const answer = await this.app.inject({ ...call, payload: body });
      // A failed reply carries the server's last log line, so the test's error tells the cause.
      // Emptying the log afterwards keeps that line out of the next reply.
      if (answer.statusCode >= 400 && this.log.length > 0) answer.body += `\n${this.log.at(-1)}`;
      this.log = [];
      const type = String(answer.headers["content-type"]);
      return { status: answer.statusCode, type, text: answer.body };
    } finally {
      if (reason) Object.assign(endpoint!, { run });
    }
  }

  /** Nothing when there is no such file. */
  async file(url: string): Promise<Uint8Array | undefined> {
    // rawPayload holds the bytes as they are; the body as text would spoil images and fonts.
    const answer = await this.app.inject({ url });
    return answer.statusCode === 200 ? new Uint8Array(answer.rawPayload) : undefined;
  }

  async addPlayer(account: Omit<Account, "edit">): Promise<{ id: number; clientId: string }> {
    const { store, world, settings, random, nowMs } = this;
    const clientId = `client-${++this.count}`;
    // The player is added first because the Turn needs his id, then prepared and saved again with
    // the changes, all in one transaction.
    return store.transaction(() => {
      const player = newPlayer(account.name ?? "Player", "", store.nextId("hero"));
      const id = store.players.add(player, nowMs, clientId);
      const surroundings = { store, world, settings, random, now: () => nowMs };
      prepareAccount(new Turn(surroundings, id, player, nowMs), account);
      store.players.save(id, player);
      return { id, clientId };
    });
  }

  async findPlayer(clientId: string): Promise<number | undefined> {
    return this.store.players.findByClientId(clientId)?.id;
  }

  async readPlayer(id: number): Promise<PlayerState> {
    return this.store.players.get(id)!.state;
  }

  async writePlayer(id: number, state: PlayerState): Promise<void> {
    this.store.transaction(() => this.store.players.save(id, state));
  }

  async startSession(id: number): Promise<string> {
    // The session starts at nowMs, so a caller who has moved the time sets the clock first.
    const sessionId = `session-${++this.count}`;
    this.store.transaction(() => this.store.players.startSession(id, sessionId, this.nowMs));
    return sessionId;
  }

  async clanOf(id: number): Promise<number | undefined> {
    return this.store.clans.clanOf(id);
  }
}
