// The panel with the player's items: tabs above a grid. What a tab lists is its screen's matter.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { SizePolicy } from "#engine/ui/size_policy";
import type { WheelScroll } from "#engine/ui/touch";
import { Widget } from "#engine/ui/widget";
import { Navigator } from "../../../core/navigation/navigator";
import { Tabs } from "../tabs/tabs";
import { InventoryList } from "./inventory_list";

/** By the screen that the panel stands on. */
const TABS = {
  inventory: ["unequipped", "all"],
  itemsCollection: ["unequipped", "all", "heroes"],
  itemsUpgrade: ["unequipped"],
} as const;

export type InventoryEnvironment = keyof typeof TABS;
export type InventoryTab = (typeof TABS)[InventoryEnvironment][number];

/** As high as a screen has room below the player's panel; it takes any other height too. */
export class InventoryWidget extends Widget {
  readonly __list = new InventoryList();
  readonly __withHeroeslist = new InventoryList(true);
  readonly __inventoryScroll = this.__list.scroll;
  /** Hidden until the screen shows it in place of the other. */
  readonly __withHeroesScroll = this.__withHeroeslist.scroll;
  /** They change their own looks and tell by `selected`. */
  readonly tabs: Tabs<InventoryTab>;
  readonly __btnUnequipped: Button;
  readonly __btnAll: Button | undefined;
  readonly __btnHeroes: Button | undefined;

  constructor(environment: InventoryEnvironment = "inventory") {
    super();
    const ids: readonly InventoryTab[] = TABS[environment];
    const panel = loadLayout(`ui:items/${ids.length > 1 ? "inventory" : "titled"}_panel.json`);
    this.setSize(panel.getSize());
    this.setSizePolicy(SizePolicy.Fixed);
    panel.setSizePolicy(SizePolicy.Expanding);
    this.addChild(panel);

    const place = panel.requireChild("tabs_place", Widget);
    this.tabs = new Tabs(
      ids.map((id) => ({ id, caption: `equipment_${id}` as const, name: `tab_${id}` })),
      place.getWidth(),
    );
    place.addChild(this.tabs.root);
    const button = (id: InventoryTab) => (ids.includes(id) ? this.tabs.getButton(id) : undefined);
    this.__btnUnequipped = this.tabs.getButton("unequipped");
    this.__btnAll = button("all");
    this.__btnHeroes = button("heroes");
    if (this.__btnAll) this.tabs.setActive("all");

    const grids = panel.requireChild("grid_place", Widget);
    grids.addChild(this.__inventoryScroll);
    grids.addChild(this.__withHeroesScroll);
    this.__withHeroesScroll.setHidden(true);
  }

  override __handleMouseScroll(wheel: WheelScroll): boolean {
    const showsHeroes = !this.__withHeroesScroll.isHidden();
    (showsHeroes ? this.__withHeroesScroll : this.__inventoryScroll).__handleMouseScroll(wheel);
    return true;
  }
}

/** For the end of a grid: the way to more items. */
export function makeShopLink(): Widget {
  const link = loadLayout("ui:shop/transfer_widget.json");
  link
    .requireChild("transfer_btn", Button)
    .onClicked.connect(() => Navigator.showShop("containers"));
  return link;
}
