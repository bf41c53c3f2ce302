// A server for tests with players who call it as the client does, without a connection.
import type { FastifyInstance } from "fastify";
import { Value } from "#game_core/fight/value";
import { ConsumableInventory } from "#game_core/model/items/consumable_inventory";
import { ConsumableSlot } from "#game_core/model/items/consumable_slot";
import type { Player } from "#game_core/model/player/player";
import type { Id, MissionRewardsAnswer } from "#game_core/proto/api";
import type { LoginAnswer } from "#game_core/proto/login";
import { seededRandom } from "#game_core/random";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { createServer, type ServerOptions } from "../create_server";
import type { AnswerTo } from "./test_answers";
import { TEST_DATA } from "./test_world";

/** A record out of an answer, as the client reads it. */
export const read = <Held>(text: string) => SerializationService.deserialize<Held>(text);

/**
 * Time stands still until a test calls pass, so waiting costs nothing and is exact to the
 * millisecond.
 */
export class TestClock {
  ms = 1_500_000_000_000;
  pass(ms: number): void {
    this.ms += ms;
  }
}

/**
 * Each call builds a server of its own. The random seed is fixed, so the draws repeat from run to
 * run unless the options bring another source.
 */
export function startTestServer(options: Partial<ServerOptions> & { clock?: TestClock } = {}) {
  const { clock = new TestClock(), ...others } = options;
  const log: string[] = [];
  // The options are spread last and replace a default of the same name. A test that passes its own
  // now or log therefore cuts the returned clock or log array off from the server.
  const server = createServer({
    packFolder: "no pictures here",
    dataFiles: TEST_DATA,
    // Asks the clock at every call, so that a later pass is seen; a number taken here would freeze
    // the time.
    now: () => clock.ms,
    random: seededRandom(1),
    log: (line) => log.push(line),
    ...others,
  });
  return { server, clock, log };
}

/**
 * Keeps what a client keeps between calls. logIn has to come first, since it fills the session
 * that send puts into the header of each game request. Answers come back parsed whatever their
 * status, so a test of a refusal looks at lastStatus.
 */
export class TestPlayer {
  clientId = "";
  sessionId = "";
  /**
   * Status of the latest game request, 0 before the first. A login leaves it as it is, because
   * logIn doesn't go through send.
   */
  lastStatus = 0;

  constructor(
    private readonly server: FastifyInstance,
    readonly name = "Ann",
  ) {}

  /** Again with the same client id when there is one. */
  async logIn(locale?: string): Promise<this> {
    const answer = await this.server.inject({
      method: "POST",
      url: "/game-login/auth",
      payload: { clientVersion: "1.4.12", clientId: this.clientId, name: this.name, locale },
    });
    const login = answer.json<LoginAnswer>();
    if (!login.success) throw new Error(`Login refused: ${answer.body}`);
    this.clientId = String(login.clientId);
    this.sessionId = login.sessionId;
    return this;
  }

  /** The same tab, whose server has been replaced. */
  on(server: FastifyInstance): TestPlayer {
    const { clientId, sessionId } = this;
    // The new player takes over both ids but starts with a lastStatus of 0; this one stays tied to
    // the old server.
    return Object.assign(new TestPlayer(server, this.name), { clientId, sessionId });
  }

  post<Path extends string>(path: Path, payload: object = {}): Promise<AnswerTo<Path>> {
    return this.send({ method: "POST", url: `/game/${path}`, payload });
  }

  get<Path extends string>(
    path: Path,
    query: Record<string, string> = {},
  ): Promise<AnswerTo<Path>> {
    return this.send({ method: "GET", url: `/game/${path}`, query });
  }

  /** The player's record as the client would hold it after a login. */
  async load(): Promise<Player> {
    const { state } = await this.get("profile/load", { clientId: this.clientId });
    return read<Player>(state);
  }

  startMission(pointUid: string, team = ["korvald_base"], slots: string[] = []) {
    const equippedConsumables = consumableSlots(slots);
    // The arc is the part of the uid before the first underscore: "arc00_step001_point002" lies in
    // "arc00".
    const fight = { arcUid: pointUid.split("_")[0], pointUid, fightUid: "", equippedConsumables };
    return this.post("campaign/startMission", { team, fight });
  }

  /**
   * The id is the one answered at the start of this very fight; win takes a new one for each
   * fight.
   */
  finishFight(pointUid: string, id: Id, end: FightEnd = {}) {
    return this.post("campaign/finishFight", fightEnd(pointUid, id, end));
  }

  /** Plays a mission from its start to its end; returns the last answer. */
  async win(pointUid: string, team?: string[]): Promise<MissionEnd> {
    const start = await this.startMission(pointUid, team);
    let { id } = start.fight;
    // The loop has no bound of its own and ends with the answer that carries finishMissionResult.
    // With three fights it finishes the first, then starts and finishes the second and the third.
    for (let number = 1; ; number++) {
      const end = await this.finishFight(pointUid, id);
      if (end.finishMissionResult) return end as MissionEnd;
      // Has to match the uids that the test world gives its fights: after number 1 comes
      // "_fight02".
      const fightUid = `${pointUid}_fight0${number + 1}`;
      const next = { arcUid: pointUid.split("_")[0], pointUid, fightUid };
      // The parentheses make this an assignment to the outer id; without them the brace would open
      // a block.
      ({ id } = await this.post("campaign/startFight", {
        ...next,
        equippedConsumables: consumableSlots([]),
      }));
    }
  }

  /** Wins the first mission until the account has that level; energy comes back meanwhile. */
  async reachLevel(level: number, clock: TestClock): Promise<this> {
    // The clock must be the one that the server reads. Each round passes 300,000 ms, enough for 6
    // energy points at 45,000 ms each, while the mission costs 1. Level 1 plays nothing; any
    // higher level plays at least one mission, as reached starts at 1 whatever the account has.
    for (let reached = 1; reached < level; clock.pass(300_000)) {
      reached = (await this.win("arc00_step001_point002")).account.level;
    }
    return this;
  }

  private async send<Answer>(request: object): Promise<Answer> {
    const headers = { "x-tn-session": this.sessionId };
    const answer = await this.server.inject({ ...request, headers });
    // Set before the body is parsed, so it holds even when json() throws.
    this.lastStatus = answer.statusCode;
    return answer.json();
  }
}

/** Of a mission's last fight. */
type MissionEnd = AnswerTo<"campaign/finishFight"> & {
  /**
   * The check in win covers finishMissionResult itself; that its rewards are complete is declared
   * here and not checked.
   */
  finishMissionResult: { rewards: Required<MissionRewardsAnswer> };
};

interface FightEnd {
  victory?: boolean;
  stock?: Record<string, number>;
  /**
   * Health left by place in the team: the first entry is sent as health_0.
   */
  health?: number[];
  enemies?: object;
}

/**
 * Builds the body without sending it. By default the fight is won, three heroes have 1000 health
 * left and the inventory is empty. The records go through the serialization service, while enemies
 * are plain JSON in base64.
 */
export function fightEnd(pointUid: string, id: Id, end: FightEnd = {}) {
  const { victory = true, stock = {}, health = [1000, 1000, 1000], enemies } = end;
  const inventory = new ConsumableInventory();
  for (const [consumable, amount] of Object.entries(stock)) inventory.addItem(consumable, amount);
  return {
    arcUid: pointUid.split("_")[0],
    pointUid,
    id,
    victory,
    consumableInventory: SerializationService.serialize(inventory),
    missionState: enemies ? Buffer.from(JSON.stringify(enemies)).toString("base64") : "",
    heroesStates: SerializationService.serialize(
      new Map(health.map((left, place) => [`health_${place}`, new Value(left)])),
    ),
    statistics: "",
  };
}

/**
 * Each id gets the slot of its place in the list with an amount of 1. An empty list still gives a
 * serialized array.
 */
export function consumableSlots(ids: string[]): string {
  const slots = ids.map((id, index) => {
    const slot = new ConsumableSlot(index);
    slot.setConsumables(id, 1);
    return slot;
  });
  return SerializationService.serialize(slots);
}
