/*
 * Chooses the one payment service that fits the place where the game runs. The native check comes
 * first, so on a phone the host's portal is not even looked at; otherwise the portal's `kind`
 * decides. The casts of `portal.api` check nothing at run time, so a kind must stay paired with
 * the class that expects its shape of api. Callers must be ready for `undefined`.
 */
import { platform } from "#platform/platform";
import type { PortalWithCallbacks } from "./callback_purchases_service";
import type { PurchasesService } from "./purchases_service";
import { PurchasesService_Android } from "./purchases_service_android";
import { type FacebookPortal, PurchasesService_Facebook } from "./purchases_service_facebook";
import { type KongregatePortal, PurchasesService_Kongregate } from "./purchases_service_kongregate";
import { PurchasesService_Local } from "./purchases_service_local";
import { PurchasesService_Palix } from "./purchases_service_palix";
import { PurchasesService_VK } from "./purchases_service_vk";

export class PurchasesServiceFactory {
  /** The phone's store, or the portal that the page runs in; without either nothing can be sold. */
  static create(): PurchasesService | undefined {
    if (platform.isNative) return new PurchasesService_Android();
    const { portal } = platform.host;
    switch (portal?.kind) {
      case "VK":
        return new PurchasesService_VK(portal.api as PortalWithCallbacks);
      case "FB":
        return new PurchasesService_Facebook(portal.api as FacebookPortal);
      case "kongregate":
        return new PurchasesService_Kongregate(portal.api as KongregatePortal);
      case "portal": {
        const api = portal.api as PortalWithCallbacks;
        // The kind alone does not settle it here: the api's own `isLocal` does.
        return api.isLocal ? new PurchasesService_Local(api) : new PurchasesService_Palix(api);
      }
      default:
        return undefined;
    }
  }
}
