// Starts the client in the host page; with "?phone=android" or "?phone=ios" as a phone's build.
import { platform, startPlatform } from "#platform/platform";
import { startClient } from "./start_client";

const holder = document.getElementById("gameCanvas");
if (!holder) throw new Error('The page has no element "gameCanvas" to play in');
const system = new URLSearchParams(window.location.search).get("phone");
if (system === "android" || system === "ios") {
  const { openPagePhone } = await import("#platform/phone/own/page_phone");
  await startPlatform(holder, await openPagePhone(system, holder));
} else {
  await startPlatform(holder);
}
platform.log.level = import.meta.env.DEV ? "log" : "warn";
startClient();
