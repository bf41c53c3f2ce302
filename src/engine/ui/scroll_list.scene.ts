/*
 * Opens a page with a long list of buttons and a label that tells which button was clicked last.
 * The page is plain layout data; `open` finds its named widgets, sets the scroll range and
 * attaches the wheel and click handlers. Running on after a drag is added from outside, by
 * wrapping the touch handlers of that one list.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import type { LayoutFile, TextButtonRecord } from "../reflect/layout_file";
import { showLayout, textStyle } from "../testing/play_engine";
import { Label } from "./label";
import { ScrollWidget } from "./scroll_widget";
import { TextButton } from "./text_button";
import type { Touch } from "./touch";
import { Widget } from "./widget";

const WIDTH = 500;
const HEIGHT = 640;

const PAGE: LayoutFile = {
  __class: "engine.ui.Widget",
  children: [
    {
      __class: "engine.ui.Label",
      name: "clicked",
      text: "Drag or fling the list, turn the wheel, tap a button",
      text_style: textStyle(22),
      origin: { x: 640, y: 60 },
    },
    {
      __class: "engine.ui.ScrollWidget",
      name: "list",
      mode: 2,
      origin: { x: 80, y: 60 },
      size: { width: WIDTH, height: HEIGHT },
      hsize_policy: 3,
      vsize_policy: 3,
      children: [
        {
          __class: "engine.ui.Widget",
          name: "content",
          children: Array.from(
            { length: 200 },
            (_, index): TextButtonRecord => ({
              __class: "engine.ui.TextButton",
              text: `Button ${index + 1}`,
              text_style: textStyle(22, { r: 38, g: 24, b: 52, a: 255 }),
              states: { normal: "textures_ui:button", pressed: "textures_ui:button_pressed" },
              size: { width: WIDTH - 20, height: 56 },
              hsize_policy: 3,
              vsize_policy: 3,
            }),
          ),
          layout: { __class: "engine.ui.VerticalLayout", item_spacing: 6 },
        },
      ],
    },
  ],
};

/** Lets the list run on after a quick drag: scroll widgets themselves stop with the finger. */
class Fling {
  private speed = 0;

  constructor(private readonly list: ScrollWidget) {
    // The original handler is bound before it is replaced, so the wrapper can still call it and
    // return its answer.
    const begin = list.__handleTouchBegan.bind(list);
    list.__handleTouchBegan = (touch: Touch) => {
      this.speed = 0;
      return begin(touch);
    };
    const move = list.__handleTouchMoved.bind(list);
    list.__handleTouchMoved = (touch: Touch) => {
      // Only the latest movement counts, not an average over the drag.
      this.speed = touch.delta.y;
      return move(touch);
    };
  }

  /** Once a frame. */
  update(): void {
    // Nothing is added while the list has a `__focus`, but the speed below fades all the same, so
    // a pause before letting go weakens the fling. A speed of 20 falls under 0.5 after 72 frames,
    // having moved the list about 390.
    if (!this.list.__focus && Math.abs(this.speed) > 0.5) {
      this.list.setOffset(0, this.list.__offset.y + this.speed);
    }
    this.speed *= 0.95;
  }
}

export const scene: PlayScene = {
  title: "A list of 200 buttons",
  open(stage) {
    const page = showLayout(stage, PAGE);
    const list = page.requireChild("list", ScrollWidget);
    const content = page.requireChild("content", Widget);
    list.setVerticalScrollBar();
    // The range is the part of the content that does not fit the list. 200 buttons of 56 and 199
    // gaps of 6 add up to 12394, which leaves 11754 to scroll.
    list.setRange(0, (content.getMinimumSize()?.height ?? 0) - HEIGHT);
    list.addComponent(new Fling(list));
    // Replaces the list's own wheel handling. It does not touch the fling's speed, so a running
    // fling goes on.
    list.__handleMouseScroll = ({ scrollY }) => {
      list.setOffset(0, list.__offset.y + scrollY);
      return true;
    };
    const clicked = page.requireChild("clicked", Label);
    for (const button of content.getChildren()) {
      if (button instanceof TextButton) {
        button.onClicked.connect(() => clicked.setText(`Clicked: ${button.getText()}`));
      }
    }
  },
};
