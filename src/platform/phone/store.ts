// The phone's store. All its reports come later, never inside a call.

/** It may hold more; that of a purchase holds the proof of payment, which belongs in no log. */
export interface Product {
  /** The store's id: the uid of a pack. */
  id: string;
  /** By which it is bought. */
  name: string;
  /** As the player reads it. */
  price: string;
}

export interface StoreListener {
  onSuccess(product: Product): void;
  onFailure(product: Product, message: string): void;
  onCanceled(product: Product): void;
  /** An earlier purchase that the store still knows of. */
  onRestored(product: Product): void;
  onProductRequestSuccess(products: Product[]): void;
  onProductRequestFailure(message: string): void;
}

export interface Store {
  setDebug(isOn: boolean): void;
  init(): void;
  /** In place of the one before. */
  setListener(listener: StoreListener): void;
  /** Asks for the list of products. */
  refresh(): void;
  /** Whether the phone checks a receipt itself before it reports a success. */
  enableUserSideVerification(isOn: boolean): void;
  purchase(name: string): void;
}
