// `npm test`: installs what is missing, then runs every check there is and adds up the results.
import { existsSync, mkdirSync, readFileSync, rmSync } from "node:fs";
import { ensureBrowser } from "./browser.mjs";
import { ensurePackages, root, runTool } from "./install.mjs";

await ensurePackages();
const results = [];

function check(name, isGood) {
  results.push({ name, passed: isGood ? 1 : 0, failed: isGood ? 0 : 1 });
}

/** Vitest's own report counts the cases; a run that ends badly without a failed case counts as one failure. */
function runCases(name, args, env = {}) {
  const report = `${root}build/tests/${name}.json`;
  rmSync(report, { force: true });
  const status = runTool(
    "vitest",
    ["run", ...args, "--reporter=dot", "--reporter=json", `--outputFile.json=${report}`],
    { env: { ...process.env, ...env } },
  );
  const counted = existsSync(report) ? JSON.parse(readFileSync(report, "utf8")) : undefined;
  const failed = counted?.numFailedTests ?? 0;
  results.push({
    name,
    passed: counted?.numPassedTests ?? 0,
    failed: status !== 0 && failed === 0 ? 1 : failed,
  });
}

mkdirSync(`${root}build/tests`, { recursive: true });
check("format and lint", runTool("biome", ["check", "."]) === 0);
check("types", runTool("tsc", ["--noEmit"]) === 0);
check("asset pack", runTool("tsx", ["pack/build.ts"]) === 0);
runCases("unit", []);
const browser = ensureBrowser();
if (browser)
  runCases("browser", ["--config", "vitest.browser.config.ts"], { CHROMIUM_PATH: browser });
else check("browser", false);

console.log("");
for (const { name, passed, failed } of results) {
  console.log(
    `${failed ? "FAILED" : "ok    "} ${name}: ${passed} passed${failed ? `, ${failed} failed` : ""}`,
  );
}
const sum = (key) => results.reduce((total, result) => total + result[key], 0);
console.log(`\n${sum("passed")} passed, ${sum("failed")} failed`);
process.exit(sum("failed") ? 1 : 0);
