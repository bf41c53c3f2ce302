// Portals that open their order box at a call and tell of its end through callbacks of the whole page.
import { type PaymentOutcome, PurchasesService } from "./purchases_service";

export interface PortalWithCallbacks {
  /** No portal, but the local page's pay box in its place. */
  isLocal?: boolean;
  addCallback(name: string, callback: (orderId: string) => void): void;
  callMethod(name: string, ...data: unknown[]): void;
}

export abstract class CallbackPurchasesService extends PurchasesService {
  /** Of the purchase under way. The order box may outlast the login that has opened it, and its service. */
  static __context: PaymentOutcome | undefined;

  constructor(protected readonly portal: PortalWithCallbacks) {
    super();
  }

  protected waitFor(outcome: PaymentOutcome): void {
    CallbackPurchasesService.__context = outcome;
  }

  /** A portal that reports twice is heard once. */
  protected report(name: string, tell: (outcome: PaymentOutcome, orderId: string) => void): void {
    this.portal.addCallback(name, (orderId) => {
      const outcome = CallbackPurchasesService.__context;
      CallbackPurchasesService.__context = undefined;
      if (outcome) tell(outcome, orderId);
    });
  }
}
