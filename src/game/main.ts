// Starts the client in the host page; with "?phone=android" or "?phone=ios" as a phone's build.
import { NoWebGLError } from "#platform/drawing/screen";
import { platform, startPlatform } from "#platform/platform";
import { textOf } from "./core/l10n/get_string";
import { startClient } from "./start_client";

const holder = document.getElementById("gameCanvas");
if (!holder) throw new Error('The page has no element "gameCanvas" to play in');
const system = new URLSearchParams(window.location.search).get("phone");
try {
  if (system === "android" || system === "ios") {
    const { openPagePhone } = await import("#platform/phone/own/page_phone");
    await startPlatform(holder, await openPagePhone(system, holder));
  } else {
    await startPlatform(holder);
  }
} catch (problem) {
  if (problem instanceof NoWebGLError) {
    const notice = document.createElement("p");
    notice.className = "notice";
    notice.textContent = textOf("webgl_needed");
    holder.replaceChildren(notice);
  }
  // Of a part that was only asked for here the browser does not say that it is ours.
  document.getElementById("loading")?.dispatchEvent(new Event("error"));
  throw problem;
}
platform.log.level = import.meta.env.DEV ? "log" : "warn";
startClient();
clearPage();

/** What the page has shown in place of the game goes with the first frame that draws something. */
function clearPage(): void {
  if (platform.director.getRunningScene()) document.getElementById("loading")?.remove();
  else requestAnimationFrame(clearPage);
}
