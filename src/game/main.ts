// Starts the client in the host page.
import { platform, startPlatform } from "#platform/platform";
import { startClient } from "./start_client";

const holder = document.getElementById("gameCanvas");
if (!holder) throw new Error('The page has no element "gameCanvas" to play in');
await startPlatform(holder);
platform.log.level = import.meta.env.DEV ? "log" : "warn";
startClient();
