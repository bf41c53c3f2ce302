// The card of each kind of goods, and the dialog that a tap on it opens. `onBuy` hears of the dialog's buy button.

import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import type * as api from "#game_core/proto/api";
import type { PurchasesService } from "../../../client/meta/purchases/purchases_service";
import { spheresInStock, stockOf } from "../../../client/meta/stock";
import { ShopItemWidget } from "../../../client/ui/shop/shop_item_widget";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import { ShopItemModal } from "../../../modals/shop/shop_item_modal";

/**
 * Turns each kind of goods into a card and, at each tap, into a dialog built anew. `cardOf` and
 * `dialogOf` do the part that the kinds share; the builders add texts, prices and amounts. Stock
 * and locks are therefore read again when a dialog opens, while a card keeps what it was built
 * with until the list renews or replaces it. The object given to `dialogOf` is the one that
 * `onBuy` gets: the goods themselves, or for a rune an order whose amount the dialog changes. No
 * money is spent here.
 */
const SPHERE_ICON = "textures_ui:ico_sphere_small";

type OnBuy<Goods> = (goods: Goods) => void;

export function currencyCard(
  pack: api.PremiumPack,
  purchases: PurchasesService,
  onBuy: OnBuy<api.PremiumPack>,
): ShopItemWidget {
  const icon = `textures_ui:shop/${pack.iconResId}`;
  // A function, since a price can come or change after the card is built. A price that is still
  // missing shows as empty text.
  const price = () => purchases.getPackPrice(pack.uid) ?? "";
  const card = cardOf(pack, icon, true);
  card.setTitle(pack.nameKey);
  card.setPrice(price());
  card.setAmountInPack(pack.hardCurrency);
  if (pack.tag) card.setAdditionalText(pack.tag);
  card.clicked.connect(() => {
    const modal = dialogOf(pack, pack.nameKey, icon, onBuy);
    modal.setInventoryAmount(game.Profile.getResources().hardCurrency);
    modal.setAmountInPack(pack.hardCurrency, "textures_ui:ico_hard");
    modal.setDescription(pack.descriptionKey);
    modal.setPrice(price());
    // Bound to the dialog's lifetime, so the listener goes with it. The card has no listener of
    // its own: the controller builds the tab's cards anew on the same event.
    modal.lifetime.listen(purchases.onPricesChanged, () => modal.setPrice(price()));
    Navigator.showModal(modal);
  });
  return card;
}

export function sphereCard(
  pack: api.SpherePackAnswer,
  onBuy: OnBuy<api.SpherePackAnswer>,
): ShopItemWidget {
  const icon = `textures_ui:${pack.imageId}`;
  // Only the first item counts: a pack with items of 5 and 2 shows 5, and one without items shows
  // 0.
  const count = pack.items[0]?.count ?? 0;
  const card = cardOf(pack, icon);
  card.setTitle(pack.name);
  card.setAmountInPack(count);
  card.setIconForAmount(SPHERE_ICON);
  card.setPrice(pack.price.count, pack.price.type);
  card.clicked.connect(() => {
    const modal = dialogOf(pack, pack.name, icon, onBuy);
    modal.setInventoryAmount(spheresInStock());
    modal.setAmountInPack(count, SPHERE_ICON);
    modal.setDescription("cons_sphere_exp_200_desc");
    modal.setPrice(pack.price.count, pack.price.type);
    Navigator.showModal(modal);
  });
  return card;
}

/** Its look alone: a tap does nothing yet. */
export function runeCardFace(rune: ConsumableDescription): ShopItemWidget {
  const card = cardOf(rune, rune.bigIconResourceId);
  card.setTitle(rune.consumableName);
  card.setDescription(rune.description);
  card.setInventoryAmount(stockOf(rune.id));
  // A locked rune shows the level it needs in place of its price. This is settled when the card is
  // built, so a new account level needs a new card; the controller's `refresh` sees to that.
  if (isLocked(rune)) card.setUnlockLvl(rune.requiredAccLvl);
  else card.setPrice(rune.cost, "hard");
  return card;
}

export function runeCard(
  rune: ConsumableDescription,
  onBuy: OnBuy<api.BuyConsumableRequest>,
): ShopItemWidget {
  const card = runeCardFace(rune);
  // The dialog is made at the tap, not with the card, so each one starts with a fresh order for
  // one rune.
  card.clicked.connect(() => Navigator.showModal(runeDialog(rune, onBuy)));
  return card;
}

/** `group` counts the levels from 1; each has a background of its own. */
export function containerCard(
  container: api.ContainerAnswer,
  group: number,
  onBuy: OnBuy<api.ContainerAnswer>,
): ShopItemWidget {
  const { uid, imageId, price } = container;
  const icon = `textures_ui:${imageId}`;
  const card = cardOf(container, icon);
  // The first group gets `fr_cont_1`, the second `fr_cont_2`, and so on; a texture of that name
  // must exist for each group.
  card.setBackground(`textures_ui:fr_cont_${group}`);
  card.noTitle();
  card.setDescription(`${uid}_description`);
  card.setPrice(price.count, price.type);
  card.clicked.connect(() => {
    const modal = dialogOf(container, `${uid}_name`, icon, onBuy);
    modal.setDescription(`${uid}_description`);
    modal.setPrice(price.count, price.type);
    Navigator.showModal(modal);
  });
  return card;
}

function isLocked(rune: ConsumableDescription): boolean {
  // Reaching the level is enough: a rune that needs 5 is locked at 4 and open at 5.
  return rune.requiredAccLvl > game.Profile.getAccountLvl();
}

function runeDialog(rune: ConsumableDescription, onBuy: OnBuy<api.BuyConsumableRequest>) {
  const { id, cost } = rune;
  // `cost` stays the price of one rune, while `hard` is the price of the whole order, which the
  // controller spends.
  const order = { consumableUid: id, amount: 1, cost, hard: cost };
  const modal = dialogOf(order, rune.consumableName, rune.bigIconResourceId, onBuy);
  modal.setIconBacklight();
  modal.setDescription(rune.description);
  modal.setPrice(cost, "hard");
  // A locked rune's dialog ends here: it shows the price of one, without the amount buttons or the
  // stock.
  if (isLocked(rune)) {
    modal.setLockedState(rune.requiredAccLvl);
    return modal;
  }
  const setAmount = (amount: number) => {
    // Changes the order in place, because the buy handler in `dialogOf` already holds this object;
    // a new one would leave the purchase at one rune. With a cost of 20 and an amount of 3, `hard`
    // becomes 60.
    Object.assign(order, { amount, hard: amount * cost });
    modal.setBtnMinusEnabled(amount > 1);
    modal.setAmountInPack(amount);
    modal.setPrice(order.hard, "hard");
  };
  modal.setChangeAmountBlock();
  modal.setInventoryAmount(stockOf(id));
  // Brings the buttons, the amount and the price in line with the order before the first press.
  setAmount(1);
  modal.onPlusPressed.connect(() => setAmount(order.amount + 1));
  modal.onMinusPressed.connect(() => setAmount(order.amount - 1));
  return modal;
}

function cardOf(goods: object, icon: string, isCurrency = false): ShopItemWidget {
  const card = new ShopItemWidget(isCurrency);
  // The list's `refresh` reads this back to find the rune whose stock a card shows.
  card.setUserData(goods);
  card.setBigIcon(icon);
  return card;
}

function dialogOf<Goods>(goods: Goods, title: string, icon: string, onBuy: OnBuy<Goods>) {
  const modal = new ShopItemModal<Goods>();
  modal.setUserData(goods);
  modal.setTitle(title);
  modal.setBigIcon(icon);
  modal.onBuyPressed.connect(() => onBuy(goods));
  return modal;
}
