// Sells packs of hard currency for real money: the server opens an order, the page's portal or the phone's store
// takes the payment, the server confirms the order by their proof. Each of them has a subclass of its own.
import { Event } from "#engine/events/event";
import type { PremiumPack } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { Server } from "../../../core/network/server";
import { PurchaseWaitingModal } from "../../../modals/purchase_waiting_modal";

const MOST_RETRIES = 3;

export interface Order {
  packUid: string;
  orderId: string;
}

/** How a payment ends: exactly one of them is called, later. */
export interface PaymentOutcome {
  /** `payload`: the portal's proof for the server. */
  success(payload: string): void;
  failure(): void;
  canceled(): void;
}

interface PacksRequest {
  success(packs: PremiumPack[]): void;
  failure(): void;
}

export abstract class PurchasesService {
  readonly onPacksLoaded = new Event<[packs: PremiumPack[]]>("PurchasesService: pack_loaded");
  private __cachedPacks: PremiumPack[] | undefined;
  private __attemptCount = 0;

  /** What the pack costs, as the player reads it; undefined for a pack that is not on the list. */
  abstract getPackPrice(packUid: string): string | undefined;

  protected abstract __purchase(order: Order, outcome: PaymentOutcome): void;

  /** Prepares the portal before the packs are asked for. */
  protected __init(ready: () => void, _failed: () => void): void {
    ready();
  }

  /** The server has accepted or refused the order's payment. */
  protected paymentAnswered(_orderId: string): void {}

  loadPacks<Context>(
    success: (packs: PremiumPack[], context: Context) => void,
    failure: (context: Context) => void,
    context: Context,
  ): void {
    const request: PacksRequest = {
      success: (packs) => success(packs, context),
      failure: () => failure(context),
    };
    const failed = () => this.__onPremiumPacksLoadFailure(request);
    const answered = ({ premiumPackList: packs }: { premiumPackList?: PremiumPack[] }) =>
      packs ? this.__onPremiumPacksLoadSuccess(packs, request) : failed();
    this.__init(() => Server.getPremiumPacks(undefined, answered, failed), failed);
  }

  private __onPremiumPacksLoadSuccess(packs: PremiumPack[], { success }: PacksRequest): void {
    this.__cachedPacks = packs;
    success(packs);
    this.onPacksLoaded.notify(packs);
  }

  private __onPremiumPacksLoadFailure({ success, failure }: PacksRequest): void {
    if (this.__attemptCount >= MOST_RETRIES) {
      failure();
      return;
    }
    this.__attemptCount += 1;
    this.loadPacks(success, failure, undefined);
  }

  /** The packs of the last successful load. */
  getPacks(): PremiumPack[] | undefined {
    return this.__cachedPacks;
  }

  protected findPack(packUid: string): PremiumPack | undefined {
    return this.__cachedPacks?.find(({ uid }) => uid === packUid);
  }

  /** A player who changes his mind while paying hears of neither callback. */
  buy<Context>(
    packUid: string,
    success: ((context: Context) => void) | undefined,
    failure: ((context: Context) => void) | undefined,
    context: Context,
  ): void {
    const fail = () => failure?.(context);
    Server.startTransaction(
      { packUid },
      undefined,
      (answer) => {
        if (!answer.success) {
          platform.log.error(`Purchase of ${packUid} was refused: ${answer.errorMessage}`);
          fail();
          return;
        }
        const { orderId } = answer;
        const endWaiting = PurchaseWaitingModal.showSoon();
        const failPayment = () => {
          endWaiting();
          fail();
        };
        this.__purchase(
          { packUid, orderId },
          {
            success: (payload) =>
              this.confirm({ orderId, payload }, endWaiting, () => success?.(context), fail),
            failure: failPayment,
            canceled: endWaiting,
          },
        );
      },
      fail,
    );
  }

  private confirm(
    payment: { orderId: string; payload: string },
    endWaiting: () => void,
    success: () => void,
    failure: () => void,
  ): void {
    Server.completeTransaction(
      payment,
      undefined,
      (answer) => {
        this.paymentAnswered(payment.orderId);
        if (!answer.success) platform.log.error(`Payment was refused: ${answer.errorMessage}`);
        try {
          if (answer.success) success();
          else failure();
        } finally {
          endWaiting();
        }
      },
      () => {
        endWaiting();
        failure();
      },
    );
  }
}
