// What stands at the beginning of a map: the arc's picture, its name and its story.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import type { Arc } from "#game_core/campaign/arc";
import { Utils } from "../../../client/ui/utils";
import { LocalizedString } from "../../../core/l10n/localized_string";

/** The story's upper edge, as a share of the height of what holds it. */
const STORY_TOP: Readonly<Record<string, number>> = { arc00: 0.58, arc01: 0.28, arc02: 0.28 };
const USUAL_STORY_TOP = 0.18;
/** Its right edge, as a share of the width of what holds it. */
const TEXT_RIGHT = 0.94;

export class ArcStoryWidget {
  private readonly root = loadLayout("ui:campaign/map/arc_info.json");

  setArc(arc: Arc): void {
    const { root } = this;
    const story = new LocalizedString(arc.getArcDescriptionKey());
    root.requireChild("arc_name", Label).setText(new LocalizedString(arc.getArcNameKey()));
    root.requireChild("arc_description", Label).setText(story);
    root.requireChild("arc_image", Image).setBitmap(Utils.getArcMapImage(arc.id));
    root.requireChild("description_bg", Widget).setAnchor({
      parent: { x: TEXT_RIGHT, y: STORY_TOP[arc.id] ?? USUAL_STORY_TOP },
      self: { x: 1, y: 0 },
    });
  }

  /** Where its text begins and ends: px from the map's left end. */
  getSpan(): [left: number, right: number] {
    const text = this.root.requireChild("description_bg", Widget);
    const right = TEXT_RIGHT * (text.getParent()?.getWidth() ?? 0);
    return [right - text.getWidth(), right];
  }

  getRootWidget(): Widget {
    return this.root;
  }
}
