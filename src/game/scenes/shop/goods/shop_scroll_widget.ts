// The row of goods of one tab. It tells which of them the player wants to buy; the buying is the controller's.

import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { ConsumableDescription } from "#game_core/model/items/consumable_description";
import type * as api from "#game_core/proto/api";
import type { PurchasesService } from "../../../client/meta/purchases/purchases_service";
import { spheresInStock, stockOf } from "../../../client/meta/stock";
import { heroRecord } from "../../../client/ui/heroes/hero_records";
import { BAR_BREADTH, ScrollArea } from "../../../client/ui/lists/scroll_area";
import { EffectChangeNumber } from "../../../client/ui/numbers/effect_change_number";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import type { Loot } from "../../../client/ui/rewards/loot_entry";
import {
  CARD_GAP,
  ShopContainersGroupWidget,
} from "../../../client/ui/shop/shop_containers_group_widget";
import { ShopItemWidget } from "../../../client/ui/shop/shop_item_widget";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import type { TextKey } from "../../../l10n/strings";
import { OpenedContainerModal } from "../../../modals/rewards/opened_container_modal";
import { containerLevels } from "./container_levels";
import { containerCard, currencyCard, runeCard, sphereCard } from "./goods_cards";

/**
 * Shows the goods of one tab as a horizontal row and reports what the player buys from it. The
 * methods that show a tab build its cards and hand them to `fill`, which clears the old row, hides
 * the darkening and the info block, returns to the start and lays out at once; what belongs to one
 * tab is therefore switched on after it. A buy in a dialog comes back through a callback as one of
 * the events. `refresh` renews stock on the cards in place, without a new row.
 */
const FACES_SHOWN = 3;

/**
 * The least that `fill` needs, so single cards, groups of containers and a bare notice can all
 * stand in the row.
 */
interface Card {
  getRootWidget(): Widget;
}

export class ShopScrollWidget extends ScrollArea {
  // Each comes when its dialog has closed.
  readonly currencyPackSelected = new Event<[pack: api.PremiumPack]>("shop.currencyPack");
  readonly spherePackSelected = new Event<[pack: api.SpherePackAnswer]>("shop.spherePack");
  readonly consumableSelected = new Event<[order: api.BuyConsumableRequest]>("shop.consumable");
  readonly containerSelected = new Event<[pack: api.ContainerAnswer]>("shop.container");
  private readonly __list = this.content;
  /**
   * Kept beside the list's children because `refresh` needs the card objects, not just their root
   * widgets. `fill` replaces both together, and they must match.
   */
  private __widgets: readonly Card[] = [];
  /** What the info block shows or is counting towards. */
  private __spheresAmount = 0;
  private readonly spacing = units.map(CARD_GAP);

  /** The darkening shows with the containers, the info block with the spheres. */
  constructor(
    private readonly __sceneDarkening: Widget,
    private readonly __infoBlock: Widget,
  ) {
    super("horizontal");
  }

  showCurrencyPacks(packs: readonly api.PremiumPack[], purchases: PurchasesService): void {
    const buy = (pack: api.PremiumPack) => this.currencyPackSelected.notify(pack);
    this.fill(
      packs
        .filter(({ hardCurrency }) => hardCurrency > 0)
        .map((pack) => currencyCard(pack, purchases, buy)),
    );
  }

  showSpheresPack(packs: readonly api.SpherePackAnswer[]): void {
    this.fill(packs.map((pack) => sphereCard(pack, () => this.spherePackSelected.notify(pack))));
    // Set without counting up, as the tab has just opened; later changes count from this number.
    // The block is shown last because `fill` has hidden it.
    this.__spheresAmount = spheresInStock();
    this.spheresLabel.setText(NumberFormatter.numberToStringWithSpace(this.__spheresAmount));
    this.__infoBlock.setHidden(false);
  }

  showConsumables(consumables: readonly ConsumableDescription[]): void {
    this.fill(
      consumables
        .filter(({ consumableClassName }) => consumableClassName !== "SphereExp")
        .map((rune) => runeCard(rune, (order) => this.consumableSelected.notify(order))),
    );
  }

  /** Glides to the first that suit one of the player's heroes. */
  showContainers(containers: readonly api.ContainerAnswer[]): void {
    const levels = containerLevels(containers, game.Profile.getHeroes().getAll());
    const groups = levels.map(({ from, to, small, large, heroes }, index) => {
      const card = (pack: api.ContainerAnswer) =>
        containerCard(pack, index + 1, () => this.containerSelected.notify(pack)).getRootWidget();
      const group = new ShopContainersGroupWidget(card(small), card(large));
      group.setLevels(from, to);
      // A hero without an icon adds nothing to the faces: of five heroes with one icon missing,
      // four faces remain and three are shown.
      const faces = heroes.flatMap(({ heroId }) => heroRecord(heroId).iconResourceId ?? []);
      // Asks for heroes, not faces, so a group whose heroes all lack icons still does not count as
      // unavailable.
      if (heroes.length > 0) group.setHeroesIcons(faces.slice(0, FACES_SHOWN));
      else group.setNotAvailableLabel();
      return group;
    });
    this.fill(groups);
    this.__sceneDarkening.setHidden(false);
    // When no group has a hero, the index is -1, `first` is undefined and the row stays at its
    // start.
    const first = groups[levels.findIndex(({ heroes }) => heroes.length > 0)];
    // One gap is left before the group: at an origin of 820 with a spacing of 20, the row glides
    // to 800.
    if (first) this.glideTo(() => first.getRootWidget().getOrigin().x - this.spacing, true);
  }

  showGifts(): void {
    this.showNotice("coming_soon");
  }

  /** A few words in place of the goods. */
  showNotice(text: TextKey): void {
    const notice = loadLayout("ui:shop/notice.json");
    notice.requireChild("notice_lbl", Label).setText(new LocalizedString(text));
    this.fill([{ getRootWidget: () => notice }]);
  }

  showNothing(): void {
    this.fill([]);
  }

  showOpenedContainer(loot: Loot, { imageId }: api.ContainerAnswer): void {
    const containerIcon = `textures_ui:${imageId}_open`;
    Navigator.showModal(new OpenedContainerModal({ ...loot, withDarkening: true, containerIcon }));
  }

  /** Renews the player's stock, of runes on their cards and of spheres in the info block. */
  refresh(): void {
    this.__consumablesStateChanged();
    for (const card of this.__widgets) {
      // Groups of containers and notices show no stock and are passed over. Packs drop out at the
      // next check, as their user data is no `ConsumableDescription`.
      if (!(card instanceof ShopItemWidget)) continue;
      const rune = card.getUserData();
      if (rune instanceof ConsumableDescription) card.setInventoryAmount(stockOf(rune.id));
    }
  }

  /** The card of that rune, while the runes are shown. */
  getItemWidget(uid: string): Button | undefined {
    const card = this.__list.getChildren().find((card) => {
      const goods = card.getTag();
      return goods instanceof ConsumableDescription && goods.id === uid;
    });
    return card instanceof Button ? card : undefined;
  }

  /** Glides on, or back, by the cards that are wholly in sight. */
  turnPage(direction: 1 | -1): void {
    // One card and its gap, measured on the first child, so the cards of a row are taken to be
    // equally wide. In an empty row the step is the gap alone.
    const step = (this.__list.getChildAt(0)?.getWidth() ?? 0) + this.spacing;
    // At least one card, or a view narrower than a card would not move at all.
    const cards = Math.max(1, Math.floor(this.getWidth() / step));
    // Rounds to a whole card first, so the glide ends on a card's edge. With cards of 300, a gap
    // of 20 and a view of 1000, a page is 3 cards; from 330 it goes on to (1 + 3) * 320 = 1280.
    this.scrollTo((Math.round(this.scrolled / step) + direction * cards) * step, true);
  }

  /** Puts the cards in their places on the way; a short row stands in the middle. */
  protected override measureContent(): number {
    const cards = this.__list.getChildren();
    // Starts at minus one gap, because there is one gap fewer than cards: three of 300 with gaps
    // of 20 make 940.
    const row = cards.reduce((sum, card) => sum + card.getWidth() + this.spacing, -this.spacing);
    // A view of 1200 leaves 130 on each side of a row of 940. In a view of 800 the half would be
    // negative, so one gap is kept instead.
    const margin = Math.max(this.spacing, (this.getWidth() - row) / 2);
    let x = margin;
    for (const card of cards) {
      // Centred in the height above the scroll bar, so the cards keep clear of it.
      card.setOrigin(x, (this.getHeight() - BAR_BREADTH - card.getHeight()) / 2);
      x += card.getWidth() + this.spacing;
    }
    // The margins count too: the row of 940 gives 1200 in the wide view, which it just fills, and
    // 980 in the narrow one, which scrolls.
    return row + 2 * margin;
  }

  private get spheresLabel(): Label {
    return this.__infoBlock.requireChild("amount", Label);
  }

  private fill(cards: readonly Card[]): void {
    this.__sceneDarkening.setHidden(true);
    this.__infoBlock.setHidden(true);
    // Walks over a copy, since removing a card changes the list of children during the loop.
    for (const old of [...this.__list.getChildren()]) {
      old.removeFromParent();
      old.cleanup(true);
    }
    this.__widgets = cards;
    for (const card of cards) this.__list.addChild(card.getRootWidget());
    // A new row starts at its beginning. The controller's `refresh` therefore notes the offset
    // before it fills the row and restores it afterwards.
    this.scrollTo(0);
    // At once: a tutorial asks for a card's place before the first drawing.
    this.__markLayoutDirty();
    this.__updateLayout();
  }

  private __consumablesStateChanged(): void {
    const amount = spheresInStock();
    // While the block is hidden the change can wait: `showSpheresPack` reads the stock anew.
    if (this.__infoBlock.isHidden() || amount === this.__spheresAmount) return;
    const format = NumberFormatter.numberToStringWithSpace;
    new EffectChangeNumber(this.spheresLabel, this.__spheresAmount, amount, format).start();
    // Notes the goal at once, not when the counting ends. A second refresh during a count from 5
    // to 8 then finds 8 and starts no other effect.
    this.__spheresAmount = amount;
  }
}
