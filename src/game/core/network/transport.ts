// Carries one request to the game service. What every answer brings along (clock, resources, events,
// offers, missions) is applied before its caller hears of it.
import type { Event } from "#game_core/events/event";
import type { Envelope } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { describeError } from "#platform/describe_error";
import type { HttpRequest } from "#platform/host/http_request";
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { Config } from "../config";
import type { SecuritySession } from "../login/security_session";
import { Navigator } from "../navigation/navigator";

export type OnAnswer<Answer, Context> = ((answer: Answer, context: Context) => void) | null;
export type OnFailure<Context> = ((context: Context) => void) | null;

let requestCount = 0;

/**
 * Exactly one of the two callbacks runs, later; neither when the session has ended, since the login that
 * follows starts the game afresh. A request without an answer fails after a while.
 */
export function call<Answer, Context>(
  path: string,
  method: "GET" | "POST",
  data: object,
  context: Context,
  onAnswer?: OnAnswer<Answer, Context>,
  onFailure?: OnFailure<Context>,
  silent = false,
): void {
  const session = game.has("session") ? game.session : undefined;
  platform.log.log(`Server: ${method} ${path}`);
  const releaseLoader = silent ? undefined : Navigator.holdLoader();
  const requestNumber = ++requestCount;
  const request = platform.http();
  request.timeoutMs = Config.REQUEST_TIMEOUT_MS;
  const query = method === "GET" ? formatParams(data) : "";
  request.open(method, Config.SERVER_API_URL + path + query);
  setHeaders(request, session);
  if (session) {
    session.sentRequests += 1;
    session.openRequests += 1;
  }
  request.onDone = () => {
    if (session) {
      session.openRequests -= 1;
      session.lastStatus = request.status;
    }
    releaseLoader?.();
    if (session?.isOver()) {
      platform.log.log(`Server: ${path} is answered too late`);
      return;
    }
    const answer = request.status === 200 ? parseAnswer(request.responseText) : undefined;
    // A refusal may come of a change that went unseen. So may no answer, whatever was asked: every answer brings
    // news that the server tells only once.
    if (session && !answer?.success) game.isBehindServer = true;
    if (answer) {
      guarded(`${path}: what the answer brings along`, () =>
        generalSuccessHandler(answer, requestNumber),
      );
      guarded(path, () => onAnswer?.(answer as Answer, context));
      return;
    }
    platform.log.error(`Server: error invoking ${method} ${path}`);
    platform.log.error(`Server: status ${request.status}`);
    if (request.status === 401 && session?.endedByServer()) return;
    onFailure?.(context);
  };
  request.send(method === "GET" ? undefined : JSON.stringify(data));
}

export function formatParams(params: object): string {
  const pairs = Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join("="));
  return `?${pairs.join("&")}`;
}

/** Also of a refusal: time, resources and events count whatever became of the request. */
export function generalSuccessHandler(answer: Envelope, requestNumber?: number): void {
  const { serverTime, resources, clanId, updates } = answer;
  const { services } = game;
  const isNews =
    !game.has("Profile") ||
    game.Profile.updateState({ serverTime, resources, clanId, requestNumber });
  if (!updates) return;
  if (game.has("eventsQueue")) {
    for (const text of updates.events ?? []) {
      game.eventsQueue.enqueueEvent(SerializationService.deserialize<Event>(text));
    }
  }
  if (services.has("offerService")) {
    for (const offer of updates.specialEvents ?? []) {
      if (offer.status === "new") services.offerService.start(offer);
      else if (offer.status === "purchased" && offer.rewards) {
        services.offerService.finish(offer.uid);
        services.offerService.showRewards(offer.rewards.account);
      }
    }
  }
  if (isNews && updates.dailyMissions && services.has("dailyMissionsService")) {
    services.dailyMissionsService.updateState(updates.dailyMissions);
  }
}

function setHeaders(request: HttpRequest, session: SecuritySession | undefined): void {
  request.setRequestHeader("Content-Type", "application/json;charset=UTF-8");
  if (session) request.setRequestHeader("X-TN-SESSION", session.getUid());
  if (!game.has("Profile")) return;
  request.setRequestHeader("X-TN-PROFILE", String(game.Profile.getId()));
  if (game.services.has("sessionLog")) game.services.sessionLog.dump(request);
}

function parseAnswer(text: string): Envelope | undefined {
  try {
    const answer: unknown = JSON.parse(text);
    if (typeof answer === "object" && answer !== null) return answer as Envelope;
  } catch {
    // Reported below, like a bare number or a list.
  }
  platform.log.error(`Server: "${text.slice(0, 200)}" is not valid JSON`);
  return undefined;
}

function guarded(what: string, step: () => void): void {
  try {
    step();
  } catch (error) {
    platform.log.error(`Server: ${what} failed: ${describeError(error)}`);
  }
}
