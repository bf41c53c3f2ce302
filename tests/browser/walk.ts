// `npm run walk`: plays the campaign's fights in a browser, for hours if need be, and prints their results.
import { parseArgs } from "node:util";
import { openBrowser, serveProject } from "./browser";
import { walkCampaign } from "./walk_campaign";

/**
 * The numbers in brackets are written by hand and have to agree with the defaults below.
 */
const USAGE = `npm run walk -- [options]
  --only a,b    fights whose uids begin so, such as arc04 or arc00_step003_point001_fight02
  --speed N     times faster than the clock (16)
  --hours N     for how long at most (12)`;

/**
 * Throws at an option it does not know. All values arrive as text and are made numbers below; 12
 * hours become 43,200,000 ms.
 */
const { values } = parseArgs({
  options: {
    only: { type: "string" },
    speed: { type: "string", default: "16" },
    hours: { type: "string", default: "12" },
    help: { type: "boolean" },
  },
});

if (values.help) {
  console.log(USAGE);
} else {
  const [browser, project] = await Promise.all([openBrowser(), serveProject()]);
  const { lines, problems } = await walkCampaign(browser, project.address, {
    only: values.only,
    speed: Number(values.speed),
    timeoutMs: Number(values.hours) * 3_600_000,
  });
  await browser.close();
  await project.close();
  console.log(lines.join("\n"));
  // The semicolons on both sides make sure that the result is counted, not a piece of a name.
  const won = lines.filter((line) => line.includes(";victory;")).length;
  console.log(`\n${lines.length} fights, ${won} won, ${problems.length} problems`);
  if (problems.length > 0) console.log(problems.join("\n"));
  // A lost fight is no problem and leaves the code at 0. Setting it, rather than exiting, lets the
  // output be written to its end.
  process.exitCode = problems.length > 0 ? 1 : 0;
}
