// The runes on the left, the selected one and its button on the right.
import { loadLayout } from "#engine/reflect/load_layout";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import { ScrollArea } from "../../../client/ui/lists/scroll_area";
import { spotlight } from "../../../client/ui/tutorial/highlight";
import { TutorialTouches } from "../../../client/ui/tutorial/tutorial_touches";
import { Utils } from "../../../client/ui/utils";
import { game } from "../../../globals";
import { ConsumableList } from "./consumable_list";
import { ConsumableShopController } from "./consumable_shop_controller";
import { ConsumableStatsWidget } from "./consumable_stats_widget";
import { ConsumableWidget } from "./consumable_widget";

export class ConsumableShopWidget extends Widget {
  private readonly look = loadLayout("ui:shop/rune_selection.json");
  readonly __btnUse = this.look.requireChild("btn_use", TextButton);
  readonly __btnBuy = this.look.requireChild("btn_store", TextButton);
  readonly __txtUsed = this.look.requireChild("in_use_lbl", Label);
  readonly stats = new ConsumableStatsWidget(this.look.requireChild("stats_place", Widget));
  readonly list = this.buildList();
  readonly controller: ConsumableShopController;

  constructor(slotIndex: number) {
    super();
    this.addChild(this.look);
    this.controller = new ConsumableShopController(this, slotIndex, game.PlayerEntity);
    this.addComponent(this.controller);
  }

  /** A twin of a listed rune's tile, placed over it, for a tutorial to add above its darkening. */
  getConsumableWidget(uid: string): ConsumableWidget {
    const tile = this.controller.getItemWidgetByUid(uid);
    const slot = this.list.slots.find(({ itemWidget }) => itemWidget === tile);
    if (!tile || !slot) throw new Error(`The rune "${uid}" is not listed`);
    const twin = new ConsumableWidget(tile.consumableItem);
    twin.setAmount(tile.consumableItem.amount);
    this.getTopmostAncestor().__updateLayout();
    twin.setOrigin(Utils.getWidgetScreenCoord(tile));
    twin.onClicked.connect(() => slot.onClicked.notify(slot));
    return twin;
  }

  /** For a tutorial: the use button alone is lit and can be tapped, until the returned function is called. */
  selectBtn(): () => void {
    const overlay = this.stats.requireChild("tutorial_selection", Widget);
    const putBack = spotlight(overlay, this.__btnUse);
    const unlock = new TutorialTouches(this.__btnUse).installOn(this.getParent() ?? this);
    return () => {
      putBack();
      unlock();
    };
  }

  /** The rows stand in the middle of their panel; more than it can hold scroll. */
  private buildList(): ConsumableList {
    const place = this.look.requireChild("list_place", Widget);
    const room = place.getHeight();
    const scroll = new ScrollArea();
    place.addChild(scroll);
    const rows = new Widget(scroll.content);
    rows.setSizePolicy(SizePolicy.Fixed);
    rows.setWidth(place.getWidth());
    const list = new ConsumableList(rows, room);
    rows.addComponent(list);
    list.onRowsCountChanged.connect(() => place.setHeight(Math.min(rows.getHeight(), room)));
    return list;
  }
}
