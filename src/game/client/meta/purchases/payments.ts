// Payments that the server has not answered yet. It may learn of them from this client alone, so they are kept
// until then, also when the program ends.
import { platform } from "#platform/platform";
import type { Order } from "./purchases_service";

const KEY = "store.unconfirmed";

export interface Payment extends Order {
  /** The portal's or store's proof for the server. */
  payload: string;
}

/** Oldest first. */
export function waitingPayments(): Payment[] {
  try {
    const kept: unknown = JSON.parse(platform.storage.getItem(KEY) ?? "[]");
    return Array.isArray(kept) ? kept : fromEarlierVersion(kept as Record<string, string>);
  } catch {
    return [];
  }
}

export function keepPayment(payment: Payment): void {
  store([...waitingPayments(), payment]);
}

export function forgetPayment(orderId: string): void {
  store(waitingPayments().filter((payment) => payment.orderId !== orderId));
}

function store(payments: Payment[]): void {
  platform.storage.setItem(KEY, JSON.stringify(payments));
}

/** It kept the records of the phone's store by order; a product's id is its pack's. */
function fromEarlierVersion(payloads: Record<string, string>): Payment[] {
  return Object.entries(payloads).map(([orderId, payload]) => ({
    packUid: JSON.parse(payload).id,
    orderId,
    payload,
  }));
}
