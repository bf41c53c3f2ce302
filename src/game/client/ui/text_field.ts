// A field to type in, over a widget of a layout that gives it its place and its dark ground. It is an element of
// the page and would lie over everything, so it hides while a dialog covers its widget.
import { isInside } from "#engine/ui/default_touches_interception_strategy";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { TextBox } from "#platform/text/text_box";

const FONT = "fonts:OpenSans-Regular.ttf";
const LETTERS = { r: 255, g: 255, b: 255 };
const HINT = { r: 160, g: 166, b: 204 };

export interface TextFieldOptions {
  placeholder?: string;
  maxLength?: number;
  /** px */
  fontSize?: number;
}

/** Its owner adds it to the scene, and takes it off again. */
export class TextField extends TextBox {
  constructor(
    private readonly ground: Widget,
    { placeholder = "", maxLength = 0, fontSize = 22 }: TextFieldOptions = {},
  ) {
    super(ground.getSize());
    this.setFont(FONT, fontSize);
    this.setFontColor(LETTERS);
    this.setPlaceholder(placeholder, FONT, fontSize, HINT);
    this.maxLength = maxLength;
  }

  override onEnter(): void {
    this.update();
    super.onEnter();
    this.scheduleUpdate();
  }

  override update(): void {
    const corner = this.ground.mapToLocal({ x: 0, y: 0 });
    this.setContentSize(this.ground.getSize());
    this.setPosition(-corner.x, units.map("1vh") + corner.y);
    this.visible = isInReach(this.ground);
  }
}

function isInReach(place: Widget): boolean {
  const dialog = place.getTopmostAncestor().getTouchesHandler().getCurrentModal();
  return !!place.getCurrentContext() && isShown(place) && (!dialog || isInside(place, dialog));
}

function isShown(widget: Widget | undefined): boolean {
  return !widget || (!widget.isHidden() && isShown(widget.getParent()));
}
