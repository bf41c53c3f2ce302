// The server's clock as far as the client knows it: every countdown is its end less `serverNow()`.
import { platform } from "#platform/platform";
import { game } from "../../globals";

/** ms by which the device's clock is ahead of the server's. */
export function clockOffset(): number {
  return game.has("Profile") ? game.Profile.__deltaTime : 0;
}

/** ms since 1970. */
export function serverNow(): number {
  return platform.now() - clockOffset();
}
