// All that outlives the server. Every change belongs into one `transaction`.
import { Clans } from "./clans";
import { GameDatabase } from "./database";
import { Orders } from "./orders";
import { Players } from "./players";
import { Ranking } from "./ranking";

export type IdKind = "hero" | "item" | "run" | "fight" | "match" | "dailyMission" | "event";

export class Store {
  readonly players: Players;
  readonly orders: Orders;
  readonly clans: Clans;
  readonly ranking: Ranking;
  private readonly database: GameDatabase;

  constructor(folder?: string) {
    this.database = new GameDatabase(folder);
    this.players = new Players(this.database);
    this.orders = new Orders(this.database);
    this.clans = new Clans(this.database);
    this.ranking = new Ranking(this.database);
  }

  transaction<T>(change: () => T): T {
    return this.database.transaction(change);
  }

  /** A part of a transaction that is undone alone when it throws. */
  attempt<T>(change: () => T): T {
    return this.database.attempt(change);
  }

  /** Whole numbers from 1 up, never given twice. Of several it returns the first. */
  nextId(kind: IdKind, count = 1): number {
    const { value } = this.database.get<{ value: number }>(
      `INSERT INTO counters (kind, value) VALUES (?1, ?2)
       ON CONFLICT (kind) DO UPDATE SET value = value + ?2 RETURNING value`,
      kind,
      count,
    )!;
    return value - count + 1;
  }

  close(): void {
    this.database.close();
  }
}
