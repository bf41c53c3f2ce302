// `npm start`: installs what is missing, builds what has changed, starts the local server.
import { buildWhatChanged } from "./build.mjs";
import { ensurePackages, run } from "./install.mjs";

ensurePackages();
buildWhatChanged();
process.exit(run("node", ["--import", "tsx", "server/main.ts", ...process.argv.slice(2)]));
