// `npm start`: installs what is missing, builds what has changed, starts the local server.
import { ensurePackages, runTool } from "./install.mjs";

ensurePackages();
const steps = [
  ["tsx", ["pack/build.ts"]],
  ["vite", ["build", "--logLevel", "warn"]],
  ["tsx", ["server/main.ts", ...process.argv.slice(2)]],
];
for (const [tool, args] of steps) {
  const status = runTool(tool, args);
  if (status !== 0) process.exit(status);
}
