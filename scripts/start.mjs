// `npm start`: installs what is missing, builds what has changed, starts the local server.
import { buildWhatChanged } from "./build.mjs";
import { ensurePackages } from "./install.mjs";

const parent = process.ppid;
await ensurePackages();
await buildWhatChanged();
if (process.env.npm_lifecycle_event) endWithParent();
// In this process, so that signals reach the server itself.
const { register } = await import("tsx/esm/api");
register();
await import("../server/main.ts");

/** npm hands a signal on to its shell alone, which ends without a word to us. */
function endWithParent() {
  const watch = setInterval(() => {
    if (process.ppid === parent) return;
    clearInterval(watch);
    process.kill(process.pid, "SIGTERM");
  }, 200);
  watch.unref();
}
