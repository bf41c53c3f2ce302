// Sells packs of hard currency for real money: the server opens an order, the page's portal or the phone's store
// takes the payment, the server confirms the order by their proof. Each of them has a subclass of its own.
import { Event } from "#engine/events/event";
import type { PremiumPack } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { PurchaseWaitingModal } from "../../../modals/purchase_waiting_modal";
import { forgetPayment, keepPayment, type Payment, waitingPayments } from "./payments";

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
  /** They may come after the packs. */
  readonly onPricesChanged = new Event("PurchasesService: prices_changed");
  private __cachedPacks: PremiumPack[] | undefined;
  private __attemptCount = 0;

  constructor() {
    // From then on the goods of an offer can be taken, too.
    this.onPacksLoaded.connect(this, this.confirmWaitingPayments);
  }

  /** What the pack costs, as the player reads it; undefined for a pack that is not on the list. */
  abstract getPackPrice(packUid: string): string | undefined;

  protected abstract __purchase(order: Order, outcome: PaymentOutcome): void;

  /** Prepares the portal before the packs are asked for. */
  protected __init(ready: () => void, _failed: () => void): void {
    ready();
  }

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

  /**
   * A player who changes his mind while paying hears of neither callback. One who has paid for the pack already,
   * without an answer of the server, does not pay again: he gets what he has paid for.
   */
  buy<Context>(
    packUid: string,
    success: ((context: Context) => void) | undefined,
    failure: ((context: Context) => void) | undefined,
    context: Context,
  ): void {
    const succeed = () => success?.(context);
    const fail = () => failure?.(context);
    const waiting = waitingPayments().find((payment) => payment.packUid === packUid);
    if (waiting) {
      this.confirm(waiting, succeed, fail);
      return;
    }
    Server.startTransaction(
      { packUid },
      undefined,
      (answer) => {
        if (!answer.success) {
          platform.log.error(`Purchase of ${packUid} was refused: ${answer.errorMessage}`);
          fail();
          return;
        }
        const order = { packUid, orderId: answer.orderId };
        const endWaiting = PurchaseWaitingModal.showSoon();
        this.__purchase(order, {
          success: (payload) => {
            const payment = { ...order, payload };
            keepPayment(payment);
            if (canTakeGoods()) this.confirm(payment, succeed, fail, endWaiting);
            else endWaiting();
          },
          failure: () => {
            // It may have been paid for all the same, or sold elsewhere meanwhile.
            game.isBehindServer = true;
            endWaiting();
            fail();
          },
          canceled: endWaiting,
        });
      },
      fail,
    );
  }

  private confirm(
    payment: Payment,
    success?: () => void,
    failure?: () => void,
    endWaiting?: () => void,
  ): void {
    const { orderId, payload } = payment;
    Server.completeTransaction(
      { orderId, payload },
      undefined,
      (answer) => {
        forgetPayment(orderId);
        if (!answer.success) platform.log.error(`Payment was refused: ${answer.errorMessage}`);
        try {
          if (answer.success) success?.();
          else failure?.();
        } finally {
          endWaiting?.();
        }
      },
      () => {
        // What a server that was reached could not answer waits for the next login.
        if (game.session.lastStatus === 0) this.confirmOnceLineIsBack(payment);
        endWaiting?.();
        failure?.();
      },
    );
  }

  private confirmOnceLineIsBack(payment: Payment): void {
    const { readAnew } = game.Profile;
    const connection = readAnew.connect(() => {
      readAnew.disconnect(connection);
      this.confirm(payment);
    });
  }

  private confirmWaitingPayments(): void {
    for (const payment of waitingPayments()) this.confirm(payment);
  }
}

/** Not while a new login is under way: it confirms all that waits as soon as the goods can be taken. */
function canTakeGoods(): boolean {
  const isLoggedIn = game.has("Profile") && !game.session.isOver();
  return isLoggedIn && game.services.purchasesService.getPacks() !== undefined;
}
