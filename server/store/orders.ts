// Purchases for real money. An order is open until it is paid for and done once its goods are delivered.
import type { GameDatabase } from "./database";

export interface Order {
  playerId: number;
  packUid: string;
  state: "open" | "paid" | "done";
}

export class Orders {
  constructor(private readonly database: GameDatabase) {}

  add(id: string, playerId: number, packUid: string): void {
    this.database.run(
      "INSERT INTO orders (id, player_id, pack_uid, state) VALUES (?, ?, ?, 'open')",
      id,
      playerId,
      packUid,
    );
  }

  get(id: string): Order | undefined {
    return this.database.get<Order>(
      "SELECT player_id AS playerId, pack_uid AS packUid, state FROM orders WHERE id = ?",
      id,
    );
  }

  /** Those that still wait for their goods, oldest first. */
  paidBy(playerId: number): (Order & { id: string })[] {
    return this.database.all<Order & { id: string }>(
      `SELECT id, player_id AS playerId, pack_uid AS packUid, state FROM orders
       WHERE player_id = ? AND state = 'paid' ORDER BY rowid`,
      playerId,
    );
  }

  setState(id: string, state: Order["state"]): void {
    this.database.run("UPDATE orders SET state = ? WHERE id = ?", state, id);
  }
}
