// The small and the large container of one level, side by side under a line that says whom they suit.
import { loadLayout } from "#engine/reflect/load_layout";
import { Bitmap } from "#engine/ui/bitmap";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";

/** Between all cards of the shelf, and before the first. */
export const CARD_GAP = "0.012vw";
/** Where the eyes are along the width of a hero's icon. */
const EYES = 0.56;

export class ShopContainersGroupWidget {
  private readonly __widget = new Widget();
  private readonly __line = loadLayout("ui:shop/container_line.json", Image);

  constructor(left: Widget, right: Widget) {
    const root = this.__widget;
    root.setSize(left.getWidth() + units.map(CARD_GAP) + right.getWidth(), left.getHeight());
    root.setSizePolicy(SizePolicy.Fixed);
    left.setAnchor({ x: 0, y: 0.5 }, { x: 0, y: 0.5 });
    right.setAnchor({ x: 1, y: 0.5 }, { x: 1, y: 0.5 });
    for (const child of [left, right, this.__line]) root.addChild(child);
  }

  getRootWidget(): Widget {
    return this.__widget;
  }

  setLevels(from: number, to: number): void {
    this.__line.requireChild("lvls", Label).setText(`${from}-${to}`);
  }

  setHeroesIcons(assetIds: readonly string[]): void {
    const block = this.__line.requireChild("heroes_block", Widget);
    for (const assetId of assetIds) {
      const tile = loadLayout("ui:shop/hero_face.json");
      tile.requireChild("face", Image).setBitmap(faceOf(assetId));
      block.addChild(tile);
    }
  }

  /** The player has no hero of this level. */
  setNotAvailableLabel(): void {
    const line = this.__line;
    for (const name of ["lvl_block", "heroes_block"])
      line.requireChild(name, Widget).setHidden(true);
    line.setBitmap("textures_ui:fr_lvl_no_active");
    line.requireChild("unsuitable_lbl", Label).setHidden(false);
  }
}

/** The square around the face; the icon itself is twice as wide as high. */
function faceOf(assetId: string): Bitmap {
  const icon = new Bitmap(assetId);
  const { width, height } = icon;
  return icon.croped({ x: Math.round(width * EYES - height / 2), y: 0, width: height, height });
}
