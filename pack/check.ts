// `npm run pack:check`: says what is wrong with the last build of the pack.
import { join } from "node:path";
import { BuiltPack } from "./built_pack";
import { CHECKS } from "./checks";

const pack = new BuiltPack(join(import.meta.dirname, "..", "build"));
const problems: string[] = [];
for (const check of Object.values(CHECKS)) problems.push(...(await check(pack)));
for (const problem of problems) console.error(problem);
console.log(`pack: ${problems.length} problems`);
if (problems.length > 0) process.exitCode = 1;
