// Our own phone's store: products and receipts come from our server, and no money is taken.
import { platform } from "../../globals";
import type { Product, Store, StoreListener } from "../store";
import { askTestService } from "./ask_test_service";
import type { Device } from "./device";

const TEXTS = {
  en: { title: "Store", text: "This phone is a stand-in: no money is taken.", pay: "Pay" },
  ru: { title: "Магазин", text: "Это ненастоящий телефон: деньги не спишутся.", pay: "Оплатить" },
};
/**
 * Exactly 32 lower-case hexadecimal digits from start to end; 31 digits or a capital letter do not
 * match.
 */
const RECEIPT = /^[0-9a-f]{32}$/;

/**
 * `refresh` has to succeed before `purchase` can find a product. The listener is looked up when an
 * answer arrives, so one set in the meantime receives it, and with none set the event is lost.
 */
export class OwnStore implements Store {
  private listener: StoreListener | undefined;
  /**
   * Empty until the first successful `refresh`; a failed one leaves the earlier list in place.
   */
  private products: Product[] = [];
  private isDebug = false;
  private verifies = false;

  constructor(private readonly device: Device) {}

  setDebug(isOn: boolean): void {
    this.isDebug = isOn;
  }

  /**
   * There is nothing to prepare. The line is logged only if `setDebug` was turned on before.
   */
  init(): void {
    this.debug(`ready on ${this.device.system}`);
  }

  setListener(listener: StoreListener): void {
    this.listener = listener;
  }

  enableUserSideVerification(isOn: boolean): void {
    this.verifies = isOn;
  }

  refresh(): void {
    askTestService<{ products: Product[] }>("store/products", undefined, (answer) => {
      if (!answer) {
        this.listener?.onProductRequestFailure("The store cannot be reached");
        return;
      }
      this.products = answer.products;
      this.listener?.onProductRequestSuccess(answer.products);
    });
  }

  purchase(name: string): void {
    this.debug(`purchase of ${name}`);
    const product = this.products.find((product) => product.name === name);
    if (!product) {
      const unknown = { id: "", name, price: "" };
      platform.timers.setTimeout(() => this.listener?.onFailure(unknown, "No such product"), 0);
      return;
    }
    const { title, text, pay } = TEXTS[this.device.language];
    const agree = `${pay} ${product.price}`;
    // Nothing is sent to the server until the sheet is agreed to. Any answer other than "agree"
    // and "cancel" is reported as a declined payment.
    this.device.sheets.show({ kind: "pay", title, text, agree }, (answer) => {
      if (answer === "agree") this.pay(product);
      else if (answer === "cancel") this.listener?.onCanceled(product);
      else this.listener?.onFailure(product, "The payment was declined");
    });
  }

  private pay(product: Product): void {
    askTestService<{ receipt: string }>("store/buy", { id: product.id }, (answer) => {
      // No answer covers a timeout, a status other than 200 and a reply without `success: true`,
      // so all of them reach the listener with the same text.
      if (!answer) {
        this.listener?.onFailure(product, "The store cannot be reached");
      } else if (this.verifies && !RECEIPT.test(answer.receipt)) {
        this.listener?.onFailure(product, "The receipt is not the store's");
      } else {
        // A copy, so the product kept in `products` does not take on the receipt of one purchase.
        const bought = { ...product, receipt: answer.receipt };
        this.listener?.onSuccess(bought);
      }
    });
  }

  private debug(text: string): void {
    if (this.isDebug) platform.log.log(`Store: ${text}`);
  }
}
