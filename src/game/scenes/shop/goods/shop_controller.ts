// The shop's tabs: loads what they sell, has the list show it, and carries out the purchases. The balances come
// with every answer; what was bought is entered into the player's records here.

import type { Widget } from "#engine/ui/widget";
import type { Length } from "#engine/units";
import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import type { ConsumableInventory } from "#game_core/model/items/consumable_inventory";
import type * as api from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { SpendMoneyCommand } from "../../../client/meta/money/spend_money_command";
import { tellOfNewStock } from "../../../client/meta/stock";
import { takeAccountRewards } from "../../../client/meta/take_rewards";
import { askServer } from "../../../client/ui/dialogs/ask_server";
import { ShowSuccessFalseModal } from "../../../client/ui/dialogs/show_success_false_modal";
import { compareIds } from "../../../client/ui/items/item_order";
import type { Loot } from "../../../client/ui/rewards/loot_entry";
import { Tabs } from "../../../client/ui/tabs/tabs";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { TransitionLog } from "../../../core/log/transition_log";
import { Lifetime } from "../../../core/navigation/lifetime";
import { Navigator } from "../../../core/navigation/navigator";
import { runningRoot } from "../../../core/navigation/root_of";
import { type Endpoint, Server } from "../../../core/network/server";
import { game } from "../../../globals";
import type { TextKey } from "../../../l10n/strings";
import { DisappearingModal } from "../../../modals/disappearing_modal";
import type { ShopScrollWidget } from "./shop_scroll_widget";

/** The tabs on the bar, from left to right. That of the gifts is not open yet. */
const TABS = [
  { id: "hard", caption: "shop_hard", logged: "currencyTab" },
  { id: "xpSpheres", caption: "shop_exp_spheres", logged: "spheresTab" },
  { id: "runes", caption: "shop_consumables", logged: "runesTab" },
  { id: "containers", caption: "shop_containers", logged: "containersTab" },
  { id: "gifts", caption: "shop_gifts", isHidden: true },
] as const;

export type ShopTab = (typeof TABS)[number]["id"];

/** Each kind is missing until it has come. */
interface ShopInfo {
  hardPacks?: api.PremiumPack[];
  spheres?: api.SpherePackAnswer[];
  consumables?: ConsumableDescription[];
  containers?: api.ContainerAnswer[];
}

/** Names the request of a purchase, of which one is under way at a time. */
const PURCHASE = "shopPurchase";

export class ShopController {
  static readonly TAB_HARD_PACKS = "hard";
  static readonly TAB_XP_SPHERES = "xpSpheres";
  static readonly TAB_RUNES = "runes";
  static readonly TAB_CONTAINERS = "containers";
  static readonly TAB_GIFTS = "gifts";

  private readonly lifetime = new Lifetime();
  /** Missing on a page that offers no way to pay. */
  private readonly __purchasesService = game.services.has("purchasesService")
    ? game.services.purchasesService
    : undefined;
  private readonly __shopInfo: ShopInfo = {};
  /** The tabs whose goods are on their way. */
  private readonly loading = new Set<ShopTab>();
  /** The tab for whose goods the connecting dialog is up. */
  private __waiting: ShopTab | undefined;
  private __activeTab: ShopTab | undefined;
  private shownFor = "";
  private tabs: Tabs<ShopTab> | undefined;

  constructor(private readonly __scrollWidget: ShopScrollWidget) {
    __scrollWidget.currencyPackSelected.connect(this, this.__buyCurrencyPack);
    __scrollWidget.spherePackSelected.connect(this, this.__buySpherePack);
    __scrollWidget.consumableSelected.connect(this, this.__buyConsumable);
    __scrollWidget.containerSelected.connect(this, this.__buyContainer);
    this.__loadShopInfo();
  }

  /** The first tab is marked; no goods are shown yet. */
  buildBookmarks(width: Length = "1vw"): Widget {
    const tabs = new Tabs<ShopTab>(TABS, width);
    // Also the active one: it shows its goods anew, or asks for them again.
    for (const { id } of TABS) tabs.getButton(id).onClicked.connect(() => this.openTab(id));
    this.tabs = tabs;
    this.__selectTab(ShopController.TAB_HARD_PACKS);
    return tabs.root;
  }

  showTab(id: ShopTab): void {
    const tab = TABS.find((tab) => tab.id === id);
    if (!tab || tab.id === ShopController.TAB_GIFTS) return;
    game.LogService.addEntry(TransitionLog.Shop, tab.logged);
    this.openTab(tab.id);
  }

  /** After the player has changed; the shelf stays where it stands. */
  refresh(): void {
    const { __activeTab: tab, __scrollWidget: list } = this;
    if (tab && this.shownFor !== describeLevels()) {
      const { scrolled } = list;
      this.showGoods(tab);
      list.scrollTo(scrolled);
    } else list.refresh();
  }

  cleanup(): void {
    this.lifetime.end();
  }

  // ───────── tabs and their goods ─────────

  private __loadShopInfo(): void {
    const purchases = this.__purchasesService;
    this.__shopInfo.hardPacks = purchases?.getPacks();
    if (purchases) {
      this.lifetime.listen(purchases.onPacksLoaded, (packs) => {
        this.__shopInfo.hardPacks = packs;
        this.loadEnded("hard");
      });
      this.lifetime.listen(purchases.onPricesChanged, () => {
        if (this.__activeTab === "hard") this.showGoods("hard");
      });
    }
    this.__shopInfo.consumables = [...game.ConsumablesDatabase.getConsumables()].sort(
      this.__sortByRequiredLevel,
    );
    this.load("xpSpheres");
    this.load("containers");
    this.lifetime.listen(game.Profile.changed, () => this.refresh());
  }

  private __sortByRequiredLevel(a: ConsumableDescription, b: ConsumableDescription): number {
    return a.requiredAccLvl - b.requiredAccLvl || compareIds(a.id, b.id);
  }

  private __selectTab(id: ShopTab): void {
    this.__activeTab = id;
    this.tabs?.setActive(id);
  }

  private openTab(id: ShopTab): void {
    this.__selectTab(id);
    if (this.showGoods(id)) return;
    this.__scrollWidget.showNothing();
    this.__waiting = id;
    Navigator.showLoader();
    if (!this.loading.has(id)) this.load(id);
  }

  /** False when they have not come. */
  private showGoods(id: ShopTab): boolean {
    const { hardPacks, spheres, consumables, containers } = this.__shopInfo;
    const list = this.__scrollWidget;
    const purchases = this.__purchasesService;
    this.shownFor = describeLevels();
    if (id === "hard" && hardPacks && purchases) list.showCurrencyPacks(hardPacks, purchases);
    else if (id === "xpSpheres" && spheres) list.showSpheresPack(spheres);
    else if (id === "runes" && consumables) list.showConsumables(consumables);
    else if (id === "containers" && containers) list.showContainers(containers);
    else if (id === "gifts") list.showGifts();
    else return false;
    return true;
  }

  private load(id: ShopTab): void {
    const info = this.__shopInfo;
    const purchases = this.__purchasesService;
    const ended = this.lifetime.guard(() => this.loadEnded(id));
    const ask = <Pack>(
      request: Endpoint<object, api.Answer<{ packs: Pack[] }>>,
      keep: (packs: Pack[]) => void,
    ) => {
      const onAnswer = (answer: api.Answer<{ packs: Pack[] }>) => {
        if (answer.success) keep(answer.packs);
        ended();
      };
      request({}, undefined, onAnswer, ended);
    };
    this.loading.add(id);
    if (id === "xpSpheres") ask(Server.getSpherePacks, (packs) => (info.spheres = packs));
    else if (id === "containers") ask(Server.getContainers, (packs) => (info.containers = packs));
    // The packs themselves come through `onPacksLoaded`.
    else if (purchases) purchases.loadPacks(() => {}, ended, undefined);
    else ended();
  }

  /** With or without the goods. A failure is told only to a player who waits for them. */
  private loadEnded(id: ShopTab): void {
    this.loading.delete(id);
    if (this.__waiting !== id) return;
    this.__waiting = undefined;
    Navigator.hideLoader();
    if (this.__activeTab !== id || this.showGoods(id)) return;
    this.__scrollWidget.showNotice("shop_goods_missing");
    this.__failureHandler();
  }

  // ───────── buying ─────────

  private __buyCurrencyPack({ uid }: api.PremiumPack): void {
    const renewBalances = () => Server.loadResources(undefined);
    this.__purchasesService?.buy(uid, renewBalances, () => this.__failureHandler(), this);
  }

  private __buySpherePack({ uid, price }: api.SpherePackAnswer): void {
    spend(price, (split) =>
      askServer(
        Server.buySpherePack,
        { uid, price: split },
        {
          name: PURCHASE,
          host: runningRoot(),
          onGranted: (answer) => this.__handleBuySpheresSuccess(answer),
        },
      ),
    );
  }

  private __buyConsumable(order: api.BuyConsumableRequest): void {
    spend({ type: "hard", count: order.hard }, () =>
      askServer(Server.buyConsumable, order, {
        name: PURCHASE,
        host: runningRoot(),
        // The stock is the answer's only sign of success.
        isGranted: ({ consumablesInventoryState: stock }) => Boolean(stock),
        onGranted: (answer) => this.__handleBuyConsumableSuccess(answer),
      }),
    );
  }

  private __buyContainer(container: api.ContainerAnswer): void {
    spend(container.price, (price) =>
      askServer(
        Server.buyContainer,
        { uid: container.uid, price },
        {
          name: PURCHASE,
          host: runningRoot(),
          onGranted: ({ rewards }) => this.__handleBuyContainerSuccess(rewards.account, container),
        },
      ),
    );
  }

  private __handleBuySpheresSuccess(answer: { consumablesInventoryState: string }): void {
    this.takeStock(answer.consumablesInventoryState, "shop_sphere_bought");
  }

  private __handleBuyConsumableSuccess(answer: api.StockAnswer): void {
    this.takeStock(answer.consumablesInventoryState, "shop_consumable_bought");
  }

  private __handleBuyContainerSuccess(
    account: api.AccountRewardsAnswer,
    container: api.ContainerAnswer,
  ): void {
    const loot = this.__collectAccountRewards(account);
    this.__scrollWidget.showOpenedContainer(loot, container);
  }

  private __collectAccountRewards(account: api.AccountRewardsAnswer): Required<Loot> {
    const { items, consumables } = takeAccountRewards(account);
    return { items: items ?? [], consumables, hard: account.hard, soft: account.softCurrency };
  }

  private takeStock(serialized: string, toast: TextKey): void {
    const stock = SerializationService.deserialize<ConsumableInventory>(serialized);
    game.PlayerEntity.setConsumableInventory(stock);
    tellOfNewStock();
    Navigator.showModal(new DisappearingModal(new LocalizedString(toast)));
  }

  private __failureHandler(): void {
    ShowSuccessFalseModal(runningRoot());
  }
}

/** They decide for whom the containers are, and which runes can be bought. */
function describeLevels(): string {
  const heroes = game.Profile.getHeroes().getAll();
  return [game.Profile.getAccountLvl(), ...heroes.map(({ levelId }) => levelId)].join();
}

/** `onAgreed` gets what the player will pay of each currency, and does not come when he can't or won't. */
function spend({ type, count }: api.ShopPrice, onAgreed: (price: api.Price) => void): void {
  const price = type === "hard" ? { hard: count, soft: 0 } : { hard: 0, soft: count };
  new SpendMoneyCommand(price, onAgreed, undefined).execute();
}
