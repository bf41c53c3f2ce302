// Stands where the page's own box to pay in would: a test presses its buttons.
import type { PortalWithCallbacks } from "#game/client/meta/purchases/callback_purchases_service";

export class PayBox implements PortalWithCallbacks {
  readonly isLocal = true;
  /** While the box is open. */
  order: { id: string; price: string } | undefined;
  /**
   * By name: a callback added under a name already taken replaces the earlier one.
   */
  private readonly callbacks = new Map<string, (orderId: string) => void>();

  constructor(
    private readonly tellServer: (orderId: string) => Promise<boolean>,
    private readonly settle: () => Promise<void>,
  ) {}

  addCallback(name: string, callback: (orderId: string) => void): void {
    this.callbacks.set(name, callback);
  }

  /**
   * Other method names are ignored. A second order replaces one that is still open.
   */
  callMethod(name: string, ...[id, price]: unknown[]): void {
    if (name === "showOrderBox") this.order = { id: String(id), price: String(price) };
  }

  /**
   * The server hears of the payment while the order is still open, and its answer picks the
   * callback. Without an open order this throws before the server is told.
   */
  async pay(): Promise<void> {
    const isPaid = await this.tellServer(this.openOrder());
    await this.close(isPaid ? "onOrderSuccess" : "onOrderFailure");
  }

  cancel(): Promise<void> {
    return this.close("onOrderCancel");
  }

  fail(): Promise<void> {
    return this.close("onOrderFailure");
  }

  private openOrder(): string {
    if (!this.order) throw new Error("The pay box is not open");
    return this.order.id;
  }

  /**
   * The order is cleared before the callback runs, so a callback that opens the box again keeps
   * its new order.
   */
  private close(callback: string): Promise<void> {
    const orderId = this.openOrder();
    this.order = undefined;
    this.callbacks.get(callback)?.(orderId);
    return this.settle();
  }
}
