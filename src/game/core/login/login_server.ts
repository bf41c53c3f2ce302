// The login service. It knows nothing of sessions; its answers carry none of what the game's answers do.

import type { LoginAnswer, LoginBody } from "#game_core/proto/login";
import { platform } from "#platform/platform";
import { Config } from "../config";
import type { OnAnswer, OnFailure } from "../network/transport";
import { Platform } from "../platform/platform";

export function makeLoginBody(clientVersion: string): LoginBody {
  const player = Platform.getAuthData();
  return {
    clientVersion,
    clientId: Platform.getStoredClientId(),
    name: player.name,
    socialNetworkType: player.platform,
    socialNetworkProfile: player.uid,
    socialNetworkAuthKey: player.token,
    avatarUrl: player.avatar_url,
    platform: Platform.getRunningPlatform(),
    osVersion: platform.operatingSystem(),
    resolution: "hd",
    locale: player.locale,
    payload: JSON.stringify({ appsFlyerId: Platform.getAppsFlyerId() }),
  };
}

export class LoginServer {
  static login<Context>(
    body: LoginBody,
    context: Context,
    onAnswer: OnAnswer<LoginAnswer, Context>,
    onFailure: OnFailure<Context>,
  ): void {
    const request = platform.http();
    request.timeoutMs = Config.REQUEST_TIMEOUT_MS;
    request.open("POST", `${Config.LOGIN_API_URL}auth`);
    request.setRequestHeader("Content-Type", "application/json;charset=UTF-8");
    request.onDone = () => {
      // A page of some proxy on the way is no answer, whatever its status.
      const isJson = request.getResponseHeader("Content-Type") === "application/json";
      const answer = request.status === 200 && isJson ? parse(request.responseText) : undefined;
      if (answer) onAnswer?.(answer, context);
      else onFailure?.(context);
    };
    request.send(JSON.stringify(body));
  }
}

/** The text itself stays out of the log: it may hold the session. */
function parse(text: string): LoginAnswer | undefined {
  try {
    const answer: unknown = JSON.parse(text);
    if (typeof answer === "object" && answer !== null) return answer as LoginAnswer;
  } catch {
    // Said below.
  }
  platform.log.error("The login service's answer is not valid JSON");
  return undefined;
}
