// Lets players in. A guest's client id is his only proof, so it is long, random and told to him alone.
import { randomBytes } from "node:crypto";
import type { FastifyInstance } from "fastify";
import type { LoginAnswer } from "#game_core/proto/login";
import { TEXT_LENGTHS } from "#game_core/rules/text_lengths";
import { newPlayer } from "../player/new_player";
import type { Surroundings } from "../player/turn";
import { cutText, ignored, object, optional, type Read, shownText, text } from "../request/shape";

const loginRequest = object({
  clientVersion: text(40),
  clientId: text(100),
  name: optional(shownText(1000)),
  avatarUrl: optional(text(2000)),
  platform: optional(text(100)),
  locale: optional(text(100)),
  // The local page has no network that could vouch for a player: everyone is a guest.
  socialNetworkProfile: ignored,
});

const OUTDATED_CLIENT = 4;
const MAINTENANCE = 7;

export function registerLoginService(app: FastifyInstance, surroundings: Surroundings): void {
  const { settings } = surroundings;
  app.post("/game-login/auth", { bodyLimit: 64 * 1024 }, (request, reply) => {
    const login = loginRequest(request.body, "");
    const answer = settings.isMaintenance
      ? refused(MAINTENANCE)
      : isOlder(login.clientVersion, settings.lowestClientVersion)
        ? refused(OUTDATED_CLIENT)
        : logIn(login, surroundings);
    // The client wants the type without a charset; only bytes are sent as they are.
    return reply.type("application/json").send(Buffer.from(JSON.stringify(answer)));
  });
}

function logIn(
  { clientId, name, avatarUrl, platform, locale }: Read<typeof loginRequest>,
  { store, now }: Surroundings,
): LoginAnswer {
  const sessionId = newSecret();
  return store.transaction(() => {
    const known = clientId === "" ? undefined : store.players.findByClientId(clientId);
    const avatar = safeAddress(avatarUrl);
    const ownClientId = known ? clientId : newSecret();
    if (known)
      store.players.save(known.id, { ...known.state, avatarUrl: avatar, platform, locale });
    const playerId =
      known?.id ??
      store.players.add(
        { ...newPlayer(playerName(name), avatar, store.nextId("hero")), platform, locale },
        now(),
        ownClientId,
      );
    store.players.startSession(playerId, sessionId, now());
    return { success: true, clientId: ownClientId, sessionId, redirectUrl: "" };
  });
}

function refused(code: number): LoginAnswer {
  return { success: false, error: { code } };
}

/** 192 bits as letters and digits. */
function newSecret(): string {
  return randomBytes(24).toString("hex");
}

function playerName(name = ""): string {
  return cutText(name, TEXT_LENGTHS.playerName) || "Player";
}

/** Other players' clients load it as a picture: another origin would learn who they are and when they play. */
function safeAddress(address = ""): string {
  return /^\/(?!\/)[^\s\\\p{Control}]+$/u.test(address) ? address : "";
}

function isOlder(version: string, lowest: string): boolean {
  const [own, least] = [version, lowest].map((text) => text.split(".").map(Number));
  const place = least!.findIndex((number, index) => number !== (own![index] || 0));
  return place >= 0 && (own![place] || 0) < least![place]!;
}
