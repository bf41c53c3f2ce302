// Text as a node of the scene, centred on its position. Widgets draw theirs through Canvas.

import { packColor, QuadPicture } from "../drawing/quad_batch";
import { QuadView } from "../drawing/quad_view";
import { screenScale } from "../drawing/screen_scale";
import { type Color, IDENTITY, type Size } from "../geometry";
import { listenToTouchesOn } from "../input/touch_area";
import { SceneNode } from "../nodes/scene_node";
import { textImage } from "./text_atlas";
import { layoutText, type TextLayout } from "./text_layout";
import { LINE_HEIGHT } from "./text_measure";

type TextAlignment = "left" | "center" | "right";

/**
 * Share of a line's free width that goes to its left. With 80 px free the line moves by 0, 40 or
 * 80.
 */
const ALIGNMENT: Readonly<Record<TextAlignment, number>> = { left: 0, center: 0.5, right: 1 };

export class LabelNode extends SceneNode {
  private readonly letters = new QuadPicture();
  private outline: { color: Color; width: number } | undefined;
  private box: Size | undefined;
  private alignment: TextAlignment = "center";

  constructor(
    private ownText: string,
    private readonly font: string,
    private readonly fontSize: number,
    color: Color = { r: 255, g: 255, b: 255 },
  ) {
    super();
    this.setAnchor(0.5, 0.5);
    this.setPicture(QuadView.for(this.letters)?.container);
    this.color = color;
    this.showText();
  }

  get text(): string {
    return this.ownText;
  }

  set text(text: string) {
    // An unchanged text leaves its quads as they are, so a caller may set it again and again
    // without a new layout.
    if (text === this.ownText) return;
    this.ownText = text;
    this.showText();
  }

  enableOutline(color: Color, width: number): void {
    this.outline = { color, width };
    this.showText();
  }

  /** The text is broken at the box's width and begins at its upper edge. */
  setDimensions(size: Size, alignment: TextAlignment = "center"): void {
    // A copy, so that the caller may go on changing its own object without moving the text.
    this.box = { ...size };
    this.alignment = alignment;
    this.showText();
  }

  /** Called when a touch that began on the text ends on it. */
  onTouchEnded(callback: () => void): void {
    listenToTouchesOn(this, { onEnded: callback });
  }

  /** Letters and outline have colours of their own, so both are written anew. */
  protected override refreshLook(): void {
    const picture = this.getPicture();
    // The node's opacity fades the picture as a whole, while the alpha of each colour goes into
    // the quads in writeLines.
    if (picture) picture.alpha = this.opacity / 255;
    this.writeLetters();
  }

  private layout(): TextLayout {
    // Without a box the width is undefined, and the text breaks at line feeds only.
    return layoutText(this.font, this.fontSize, this.ownText, this.box?.width);
  }

  private showText(): void {
    const { width, height } = this.layout();
    // A box set by setDimensions fixes the node's size even when the text needs more or less;
    // otherwise the node is as large as its text.
    this.setContentSize(this.box ?? { width, height });
    this.writeLetters();
  }

  private writeLetters(): void {
    this.letters.clear();
    // Comes after the clearing, so that a size of 0 shows nothing rather than the old letters. The
    // layout takes a negative size as 0, but textImage would be given it unchanged.
    if (this.fontSize <= 0) return;
    const layout = this.layout();
    // The outline goes first: its stroke covers both sides of a letter's edge, and the letters
    // written over it hide the inner half.
    if (this.outline) this.writeLines(layout, this.outline.color, this.outline.width);
    this.writeLines(layout, this.color, 0);
  }

  private writeLines(layout: TextLayout, color: Color, outlineWidth: number): void {
    const alpha = color.a ?? 255;
    const packed = packColor(color.r, color.g, color.b, alpha);
    // A painted line brings its own colours, so its quad is white and adds alpha alone.
    const painted = packColor(255, 255, 255, alpha);
    // The outline is asked for without a colour, so it is a white picture that takes the outline's
    // colour even where the line has emoji.
    const ink = outlineWidth === 0 ? color : undefined;
    const scale = screenScale();
    layout.lines.forEach((line, index) => {
      // An empty line needs no picture, yet its index still counts, so the lines after it stay one
      // line lower.
      if (line.begin === line.end) return;
      const image = textImage(line, this.font, this.fontSize, scale, outlineWidth, ink);
      // The picture reaches beyond the line, so its overhang is taken off to put the letters
      // themselves in place. In a box 300 wide, a centred line of 180 at size 50 has 120 free: 60
      // to the left, less an overhang of 11, gives x = 49.
      const free = (this.box?.width ?? layout.width) - line.width;
      const x = free * ALIGNMENT[this.alignment] - image.overhangX;
      const y = index * LINE_HEIGHT * this.fontSize - image.overhangY;
      const { texture, width, height, paint } = image;
      const tint = paint ? painted : packed;
      this.letters.addQuad(texture, IDENTITY, x, y, width, height, image, tint);
    });
  }
}
