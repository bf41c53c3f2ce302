import { engine } from "#engine/globals";
import { Image } from "#engine/ui/image";
import { ImageStyle } from "#engine/ui/image_style";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { UserDialog } from "./user_dialog";

const SAD_GUIDE = "textures:ui/sad_fibbet";

/** The guide, sad, over the upper edge of a dialog. The dialog comes also where the picture is not there yet. */
export function addSadGuide(dialog: UserDialog): void {
  if (!engine.assets.getPictureUrl(SAD_GUIDE)) return;
  const picture = new Image();
  picture.setBitmap(SAD_GUIDE);
  picture.setStyle(ImageStyle.Fit);
  picture.setSizeFromParent({ width: 0.65, height: 1 });
  picture.setHorizontalSizePolicy(SizePolicy.FromParent);
  picture.setVerticalSizePolicy(SizePolicy.Minimum);
  picture.setAnchor({ parent: { x: 0.17, y: -1.25 }, self: { x: 0.5, y: 0 } });
  dialog.ui.require("top_block", Widget).addChild(picture);
}
