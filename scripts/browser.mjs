// Finds a Chromium for the browser tests; on Debian as root it installs one.
import { spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import { run } from "./install.mjs";

const NAMES = [
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
  "chrome",
  "msedge",
];
/** Where their installers put them without a word to the PATH. */
const PLACES = {
  darwin: ["Google Chrome", "Chromium", "Microsoft Edge"].map(
    (name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
  ),
  win32: ["ProgramFiles", "ProgramFiles(x86)", "LocalAppData"].flatMap((folder) =>
    ["Google/Chrome/Application/chrome.exe", "Microsoft/Edge/Application/msedge.exe"].map(
      (program) => `${process.env[folder]}/${program}`,
    ),
  ),
};

function findBrowser() {
  const setting = process.env.CHROMIUM_PATH;
  if (setting) return existsSync(setting) ? setting : undefined;
  const finder = process.platform === "win32" ? "where" : "which";
  for (const name of NAMES) {
    const found = spawnSync(finder, [name], { encoding: "utf8" });
    if (found.status === 0) return found.stdout.split(/\r?\n/)[0];
  }
  return PLACES[process.platform]?.find((path) => existsSync(path));
}

/** The path of a browser, or undefined after saying what to do. */
export function ensureBrowser() {
  const found = findBrowser();
  if (found) return found;
  if (existsSync("/etc/debian_version") && process.getuid?.() === 0 && !process.env.CHROMIUM_PATH) {
    console.log("Installing Chromium for the browser tests ...");
    const quiet = { stdio: ["ignore", "ignore", "inherit"] };
    run("apt-get", ["update", "-qq"], quiet);
    run("apt-get", ["install", "-y", "-qq", "--no-install-recommends", "chromium"], quiet);
    const installed = findBrowser();
    if (installed) return installed;
  }
  console.error(
    "No browser found for the browser tests. Install Chromium or Chrome, or set CHROMIUM_PATH to the program's full path.",
  );
  return undefined;
}
