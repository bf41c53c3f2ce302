// Purchases for real money. An order is open until it is paid for and done once its goods are delivered.
import type { GameDatabase } from "./database";
import { hashOf } from "./hash_of";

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

  /** Whoever has a receipt can pay with it: just its hash is kept. */
  addReceipt(receipt: string, packUid: string): void {
    this.database.run(
      "INSERT INTO receipts (hash, pack_uid) VALUES (?, ?)",
      hashOf(receipt),
      packUid,
    );
  }

  /** False for a receipt that is unknown, used, or for another pack than the order's. */
  useReceipt(receipt: string, id: string): boolean {
    const used = this.database.get(
      `UPDATE receipts SET order_id = ?2
       WHERE hash = ?1 AND order_id IS NULL AND pack_uid = (SELECT pack_uid FROM orders WHERE id = ?2)
       RETURNING hash`,
      hashOf(receipt),
      id,
    );
    return used !== undefined;
  }

  setState(id: string, state: Order["state"]): void {
    this.database.run("UPDATE orders SET state = ? WHERE id = ?", state, id);
  }
}
