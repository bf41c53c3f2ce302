// The special offers of one login: holds those that run, opens their dialog, buys them and shows what they gave.
import { Event } from "#engine/events/event";
import type { Widget } from "#engine/ui/widget";
import { EventType } from "#game_core/model/enums";
import type { AccountRewardsAnswer, SpecialOfferRecord } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { Config } from "../../../core/config";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Lifetime } from "../../../core/navigation/lifetime";
import { Navigator } from "../../../core/navigation/navigator";
import { runningRoot } from "../../../core/navigation/root_of";
import { runningScene } from "../../../core/navigation/running_scene";
import type { Scene } from "../../../core/navigation/scene";
import { Server } from "../../../core/network/server";
import { serverNow } from "../../../core/profile/server_time";
import { game } from "../../../globals";
import { SpecialOfferModal } from "../../../modals/offers/special_offer_modal";
import type { ContainerData } from "../../../modals/rewards/opened_container_modal";
import { newLocalEvent } from "../../events/new_local_event";
import { ShowSuccessFalseModal } from "../../ui/dialogs/show_success_false_modal";
import { OfferEntry } from "../../ui/offers/offer_entry";
import { hasFailed, tryOfferLayout } from "../../ui/offers/offer_picture";
import type { PurchasesService } from "../purchases/purchases_service";
import { takeAccountRewards } from "../take_rewards";

/** Holds the server's time at which the dashboard last looked for an offer to open. */
const SHOWN_KEY = "offer.shown";

export class SpecialOfferService {
  private readonly __widgetClickedEvent: OfferEntry["onClicked"] = new Event(
    "offerService.offerWidgetClicked",
  );
  private readonly __currentOffersData: OfferEntry[] = [];
  private __firstShow = true;
  private __scene: Scene | undefined;
  /** While the dashboard may open an offer by itself. */
  private readonly watching = new Lifetime();

  constructor(private readonly __purchasesService: PurchasesService) {
    this.__widgetClickedEvent.connect(this, this.__showModal);
    const { onNewSceneAppeared } = game.services.gameEvents;
    this.watching.listen(onNewSceneAppeared, (scene) => this.__checkScene(scene));
    // The first screen may be there before the shop's packs are. The login's offers are started meanwhile.
    this.watching.after(1, () => this.__checkScene(runningScene()));
  }

  /** When another login takes over. */
  stop(): void {
    this.watching.end();
  }

  /** A later record of an offer that is held changes nothing. */
  start(offer: SpecialOfferRecord): void {
    if (!this.__checkOfferIsNew(offer)) return;
    const entry = new OfferEntry(offer, this.__widgetClickedEvent);
    entry.timeChecker.timeIsUP.connect(this, this.__finishOffer);
    this.__currentOffersData.push(entry);
  }

  /** It was bought, perhaps before this login: a phone confirms such a payment late. */
  finish(uid: string): void {
    const entry = this.__currentOffersData.find(({ offer }) => offer.uid === uid);
    if (entry) this.withdraw(entry);
  }

  /** `running`: all that the server still offers. Another one was bought, and the answer lost. */
  keepOnly(running: readonly SpecialOfferRecord[]): void {
    for (const entry of [...this.__currentOffersData]) {
      if (!running.some(({ uid }) => uid === entry.offer.uid)) this.withdraw(entry);
    }
  }

  private withdraw(entry: OfferEntry): void {
    this.__finishOffer(entry);
    entry.sold.notify();
  }

  showRewards(rewards: AccountRewardsAnswer): void {
    const items = takeAccountRewards({ items: rewards.items ?? null }).items ?? [];
    const { hard, softCurrency: soft } = rewards;
    const data: ContainerData = { items, consumables: [], hard, soft, withDarkening: true };
    game.eventsQueue.enqueueEvent(newLocalEvent(EventType.OpenContainer, { data }));
  }

  /** The live list, in the order in which they were started. */
  getCurrentOffers(): readonly OfferEntry[] {
    // Asking ends those whose time is up.
    for (const { timeChecker } of [...this.__currentOffersData]) timeChecker.getTimeLeft();
    return this.__currentOffersData;
  }

  /** The one of the highest priority; of equals the earliest. One without a picture makes way for the next. */
  getOfferForDashboard(): OfferEntry | undefined {
    return this.getCurrentOffers()
      .filter((entry) => !hasFailed(entry, "dashboardLayout"))
      .sort((a, b) => b.offer.priority - a.offer.priority)[0];
  }

  private __checkOfferIsNew({ uid }: SpecialOfferRecord): boolean {
    return !this.__currentOffersData.some(({ offer }) => offer.uid === uid);
  }

  private __finishOffer(entry: OfferEntry): void {
    this.watching.end();
    const index = this.__currentOffersData.indexOf(entry);
    if (index >= 0) this.__currentOffersData.splice(index, 1);
  }

  private __checkScene(scene: Scene | undefined): void {
    if (scene === this.__scene) return;
    this.__scene = scene;
    if (!(scene instanceof game.classes.DashboardScene) || !this.__firstShow) return;
    if (isTutorialRunning() || wasCheckedLately() || !Navigator.canShowModal()) return;
    platform.storage.setItem(SHOWN_KEY, String(serverNow()));
    const entry = this.getOfferForDashboard();
    if (entry) this.__showModal(entry);
  }

  /** `widget`: the picture that was tapped. It is away for as long as the dialog is there. */
  private __showModal(entry: OfferEntry, widget?: Widget): void {
    this.__firstShow = false;
    const build = () => new SpecialOfferModal(entry, this.captionOf(entry.offer));
    const modal = tryOfferLayout(entry, "contentsLayout", build);
    if (!modal) return;
    const { type, param = "" } = entry.offer;
    if (type === "SHOP_OFFER") modal.btnClicked.connect(this, this.__buyOffer);
    if (type === "EVENT" && leadsToLeaderboards(param)) {
      modal.btnClicked.connect(() => Navigator.showLeaderboard());
    }
    modal.lifetime.listen(entry.sold, () => modal.closed.notify(modal));
    modal.lifetime.listen(this.__purchasesService.onPricesChanged, () =>
      modal.setBtnText(this.captionOf(entry.offer)),
    );
    widget?.setVisible(false);
    modal.lifetime.onEnd(() => widget?.setVisible(true));
    Navigator.showModal(modal);
  }

  /** Nothing where the layout's own caption stays. */
  private captionOf({ type, pack }: SpecialOfferRecord): string | undefined {
    if (type !== "SHOP_OFFER") return undefined;
    const buy = String(new LocalizedString("special_offer_buy"));
    const price = pack && this.__purchasesService.getPackPrice(pack.uid);
    return price ? `${buy} ${price}` : buy;
  }

  private __buyOffer(entry: OfferEntry): void {
    if (!this.getCurrentOffers().includes(entry)) {
      ShowSuccessFalseModal(runningRoot(), null, new LocalizedString("special_offer_over"));
      return;
    }
    const onBought = () => {
      this.__finishOffer(entry);
      Server.loadResources(undefined);
    };
    const packUid = entry.offer.pack?.uid ?? "";
    this.__purchasesService.buy(packUid, onBought, () => this.__failureHandler(), this);
  }

  private __failureHandler(): void {
    ShowSuccessFalseModal(runningRoot());
  }
}

function wasCheckedLately(): boolean {
  const shownAt = Number(platform.storage.getItem(SHOWN_KEY));
  return serverNow() - shownAt <= Config.OFFER_AUTOMATICALLY_SHOW_PERIOD * 60_000;
}

function isTutorialRunning(): boolean {
  return game.services.tutorialService.getRunningTutorialId() !== undefined;
}

function leadsToLeaderboards(param: string): boolean {
  const [, scheme, target] = /(\w+):(.+)/.exec(param) ?? [];
  return scheme === "game" && target === "//leaderboards";
}
