// The dashboard's field: four corners around a line.
import { ProgressBar } from "#engine/ui/progress_bar";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";

export interface CornerWidget {
  /** Of the lower left one: it has something to show, and the lower right one leaves it room. */
  readonly active?: boolean;
  getRootWidget(): Widget;
  /** `bigMode`: the lower left corner is empty. */
  updateState?(bigMode: boolean): void;
}

/** In the order in which they are updated. */
const CORNERS = {
  topLeft: { self: { x: 0, y: 1 }, parent: { x: 0.0304, y: 0.443 } },
  topRight: { self: { x: 1, y: 1 }, parent: { x: 0.9616, y: 0.443 } },
  bottomLeft: { self: { x: 0, y: 1 }, parent: { x: 0.03, y: 0.989 } },
  bottomRight: { self: { x: 1, y: 1 }, parent: { x: 0.97, y: 1 } },
};
type Corner = keyof typeof CORNERS;

export class WidgetsBlock {
  private readonly root = new Widget();
  private readonly widgets: Partial<Record<Corner, CornerWidget>> = {};

  constructor() {
    this.root.setSize("1.3vh", "0.8278vh");
    this.root.setSizePolicy(SizePolicy.Fixed);
    this.root.setAnchor({ parent: { x: 0.5, y: 0.0148 }, self: { x: 0.5, y: 0 } });
    this.root.addChild(buildSpacer());
  }

  getRootWidget(): Widget {
    return this.root;
  }

  addTopLeftWidget(widget: CornerWidget): void {
    this.place("topLeft", widget);
  }

  addTopRightWidget(widget: CornerWidget): void {
    this.place("topRight", widget);
  }

  addBottomLeftWidget(widget: CornerWidget): void {
    this.place("bottomLeft", widget);
  }

  addBottomRightWidget(widget: CornerWidget): void {
    this.place("bottomRight", widget);
  }

  updateWidgets(): void {
    for (const corner of Object.keys(CORNERS) as Corner[]) {
      this.widgets[corner]?.updateState?.(!this.widgets.bottomLeft?.active);
    }
  }

  private place(corner: Corner, widget: CornerWidget): void {
    this.widgets[corner]?.getRootWidget().removeFromParent();
    this.widgets[corner] = widget;
    widget.getRootWidget().setAnchor(CORNERS[corner]);
    this.root.addChild(widget.getRootWidget());
  }
}

/** A bar with nothing but its background. */
function buildSpacer(): Widget {
  const spacer = new ProgressBar();
  spacer.setBackgroundBitmap("textures_ui:welcome_spacer");
  spacer.setIsBackgroundNinePatch(true);
  spacer.setSize("0.001vh", "0.01vh");
  spacer.setSizeFromParent(0.9193, 0);
  spacer.setSizePolicy(SizePolicy.FromParent, SizePolicy.Minimum);
  spacer.setAnchor({ parent: { x: 0.5, y: 0.472 }, self: { x: 0.5, y: 0.5 } });
  return spacer;
}
