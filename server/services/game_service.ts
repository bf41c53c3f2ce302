// The game service: finds the player by his session, lets the endpoint work, stores what it changed and only
// then answers.
import type { FastifyInstance, FastifyReply, FastifyRequest } from "fastify";
import type { Envelope } from "#game_core/proto/api";
import { dailyMissionsAnswer, settleDailyMissions } from "../account/daily_missions";
import { ENDPOINTS } from "../endpoints";
import { resourcesAnswer } from "../player/resources";
import { type Surroundings, Turn } from "../player/turn";
import type { Endpoint } from "../request/endpoint";
import { Refusal } from "../request/refusal";
import { beginDueOffers } from "../shop/offers";
import { hearFromMadeUpPlayers } from "../social/made_up_life";

/**
 * 64 KiB, for endpoints that set no limit of their own.
 */
const BODY_LIMIT = 64 * 1024;

export function registerGameService(app: FastifyInstance, surroundings: Surroundings): void {
  for (const endpoint of ENDPOINTS) {
    app.route({
      method: endpoint.method,
      url: `/game/${endpoint.path}`,
      bodyLimit: endpoint.bodyLimit ?? BODY_LIMIT,
      handler: (request, reply) => handle(endpoint, request, reply, surroundings),
    });
  }
}

/** Runs without a pause, so that the requests of two tabs never mix. */
function handle(
  endpoint: Endpoint,
  request: FastifyRequest,
  reply: FastifyReply,
  surroundings: Surroundings,
): FastifyReply {
  const { store, settings } = surroundings;
  // Read once, so that the session check, the turn and the answer's serverTime agree on the
  // moment.
  const now = surroundings.now();
  const sessionId = request.headers["x-tn-session"];
  const data = endpoint.method === "GET" ? request.query : request.body;
  // Session, endpoint and saving share this one transaction. The callback must stay synchronous:
  // an await in it would let another request in between.
  const answer = store.transaction(() => {
    // Without a session the client logs in anew, and is told of the maintenance there.
    const playerId =
      typeof sessionId === "string" && !settings.isMaintenance
        ? store.players.takeSession(sessionId, now)
        : undefined;
    if (playerId === undefined) return undefined;
    // Called again after a refusal, so that the refusing answer starts from a new Turn and the
    // state read from the store, not from the Turn the endpoint was working on.
    const open = () => {
      const turn = new Turn(surroundings, playerId, store.players.get(playerId)!.state, now);
      hearFromMadeUpPlayers(turn);
      return turn;
    };
    try {
      return store.attempt(() => {
        const turn = open();
        const fields = endpoint.run(turn, data);
        // run has finished before always is called, so always sees what the endpoint changed.
        // Where both give the same field, the endpoint's wins.
        return close(turn, { success: true, ...endpoint.always?.(turn), ...fields });
      });
    } catch (error) {
      // Only a Refusal becomes an answer; any other error leaves the transaction's callback and
      // reaches Fastify.
      if (!(error instanceof Refusal)) throw error;
      const turn = open();
      // A refusal still goes through close: the player is saved and his news are delivered. It is
      // sent with status 200, and the client tells it by success being false.
      return close(turn, {
        success: false,
        errorMessage: error.reason,
        ...endpoint.always?.(turn),
        ...error.fields,
      });
    }
  });
  // No answer means no valid session, or maintenance.
  return answer ? reply.send(answer) : reply.status(401).send({ success: false });
}

/** Stores the player and adds what every answer brings along. */
function close<Fields extends object>(turn: Turn, fields: Fields): Fields & Envelope {
  const { player, playerId, now, store } = turn;
  // These three steps come before updates is built, as beginDueOffers adds to offerNews. It also
  // compares the player's level, so it has to run after whatever may still change that.
  turn.settle();
  settleDailyMissions(turn);
  beginDueOffers(turn);
  const updates = {
    events: player.events,
    specialEvents: turn.offerNews,
    ...(turn.showsDailyMissions ? { dailyMissions: dailyMissionsAnswer(player) } : {}),
  };
  // A new array, not an emptied one: updates still holds the old array. Cleared before saving, so
  // each event is told once.
  player.events = [];
  store.players.save(playerId, player);
  return {
    ...(fields as Fields & { success: boolean }),
    serverTime: now,
    resources: resourcesAnswer(player),
    clanId: store.clans.clanOf(playerId) ?? null,
    updates,
  };
}
