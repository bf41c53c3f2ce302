import { setImmediate } from "node:timers/promises";
import { type FightTables, fightTables } from "#game/player/fight_tables";
import { COMMAND_OWNERS } from "#game/player/objects/command_owners";
import type { HeadlessPlatform } from "#platform/platform";
import type { Wishes } from "./arena";
import { showFight } from "./shown_fight";

/** The tutorial's own command, and a way to attack that no record of the catalogue names. */
const OUT_OF_REACH = ["tutorial_step", "attacks oskelt_melee"];

export interface ShowReport {
  /** One line each, with what replays the fight. */
  failures: string[];
  /** Builders, classes and commands that no fight has needed. */
  unused: string[];
}

/** Shows the fights of `count` seeds, and of more, up to `most`, as long as something is unused. */
export async function showMany(
  platform: HeadlessPlatform,
  firstSeed: number,
  { count, most = count }: { count: number; most?: number },
  wishes: Wishes = {},
): Promise<ShowReport> {
  const unused = watchTables();
  for (const name of Object.keys(COMMAND_OWNERS)) unused.add(name);
  for (const name of OUT_OF_REACH) unused.delete(name);
  const failures: string[] = [];
  for (let shown = 0; shown < count || (shown < most && unused.size > 0); shown++) {
    const seed = firstSeed + shown;
    try {
      showFight(platform, seed, wishes, ({ name }) => unused.delete(name));
    } catch (error) {
      failures.push(`${error}\nReplay: npm run fight:shown -- --seed ${seed}`);
    }
    // A test that never pauses for a minute counts as lost.
    await setImmediate();
  }
  return { failures, unused: [...unused] };
}

/** Shrinks as the fight's tables are asked for their entries. */
function watchTables(): Set<string> {
  const unused = new Set<string>();
  for (const [table, entries] of Object.entries(fightTables) as [
    keyof FightTables,
    Map<string, unknown>,
  ][]) {
    for (const name of entries.keys()) unused.add(`${table} ${name}`);
    entries.get = (name) => {
      unused.delete(`${table} ${name}`);
      return Map.prototype.get.call(entries, name);
    };
  }
  return unused;
}
