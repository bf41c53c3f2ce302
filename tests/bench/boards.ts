// How much longer the boards and the search for an arena opponent take among many players than among few. The server
// answers one request after the other: everybody waits for them.

import { Store } from "#server/store/store";
import { addCrowd } from "#server/testing/crowd";
import { startTestServer, TestPlayer } from "#server/testing/test_player";

const FEW = 100;
const MANY = 10_000;
const MOST_TIMES = 10;

const WARM_UP = 20;
const ROUNDS = 80;
const DAYS_LATER_MS = 30 * 86_400_000;

const REQUESTS: Record<string, (player: TestPlayer) => Promise<{ success: boolean }>> = {
  "the players' board": (player) => player.post("leaderboards/players"),
  "the day's board": (player) => player.post("leaderboards/players_24h"),
  "the clans' board": (player) => player.post("leaderboards/clans"),
  "the clan list": (player) => player.post("clans/list", { query: "9" }),
  "another arena opponent": async (player) => {
    const { match } = await player.post("pvp/requestOpponent", { heroes: ["korvald_base"] });
    return player.post("pvp/repickOpponent", { matchId: match.matchId });
  },
};

export async function benchBoards(): Promise<boolean> {
  const players = [await joinCrowd(FEW), await joinCrowd(MANY)];
  const verdicts: boolean[] = [];
  for (const [name, ask] of Object.entries(REQUESTS)) {
    const times: number[][] = players.map(() => []);
    // In turns: what else the machine does slows both.
    for (let round = 0; round < WARM_UP + ROUNDS; round++) {
      for (const [index, player] of players.entries()) {
        const start = performance.now();
        const { success } = await ask(player);
        if (!success) throw new Error(`${name} is refused`);
        if (round >= WARM_UP) times[index]!.push(performance.now() - start);
      }
    }
    const [few, many] = times.map((all) => all.sort((one, other) => one - other)[ROUNDS / 2]!);
    const ratio = many! / few!;
    verdicts.push(ratio <= MOST_TIMES);
    console.log(
      `${name.padEnd(27)} ${many!.toFixed(1)} ms among ${MANY} players, ${ratio.toFixed(1)} times as long as among ${FEW}, at most ${MOST_TIMES}`,
    );
  }
  return verdicts.every(Boolean);
}

/** On a quiet day, when the best are seldom those of the day; without a disk, whose time would hide the rest. */
async function joinCrowd(count: number): Promise<TestPlayer> {
  const store = new Store();
  const { server, clock } = startTestServer({ store });
  addCrowd(store, count, clock.ms);
  clock.pass(DAYS_LATER_MS);
  const player = await new TestPlayer(server).logIn();
  const { id, state } = store.players.findByClientId(player.clientId)!;
  store.players.save(id, { ...state, level: 5, soft: 1_000_000 });
  return player;
}
