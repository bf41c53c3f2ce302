/*
 * Cuts a texture into three columns and three rows and rebuilds the nine quads at each layout,
 * from the node's size and the insets. The quads go into `parts`, which one view, made at the
 * first showing, draws for every later texture too.
 */
import { makeSlices, slice } from "../drawing/nine_slice";
import { QuadPicture } from "../drawing/quad_batch";
import { QuadView } from "../drawing/quad_view";
import type { Rect } from "../geometry";
import { IDENTITY } from "../geometry";
import { Sprite } from "./sprite";

/** A picture whose middle stretches with the node's size while its corners keep theirs. */
export class NineSliceSprite extends Sprite {
  private readonly parts = new QuadPicture();
  private view: QuadView | undefined;

  /** `capInsets`: the part that stretches, in the picture's pixels, y down. */
  constructor(
    url: string,
    private readonly capInsets: Rect,
  ) {
    // The URL is set afterwards, because `parts` and `capInsets` get their values only when
    // `super()` has returned.
    super();
    this.setTexture(url);
  }

  protected override showTexture(): void {
    this.view ??= QuadView.for(this.parts);
    this.setPicture(this.view?.container);
    this.layoutPicture();
  }

  protected override layoutPicture(): void {
    const texture = this.getTexture();
    // A picture still to arrive has width 0, by which the shares below would be divided.
    if (!texture || texture.width === 0) return;
    const picture = this.getPicture();
    // The quads count y downwards, the node upwards: unflipped, the picture is mirrored and moved
    // up by the height, so its top edge lands at `height`.
    picture?.scale.set(this.flippedX ? -1 : 1, this.flippedY ? 1 : -1);
    picture?.position.set(this.flippedX ? this.width : 0, this.flippedY ? 0 : this.height);

    const { x, y, width, height } = this.capInsets;
    const columns = makeSlices();
    const rows = makeSlices();
    // The insets name the middle, `slice` wants the caps: for a width of 30 with `x` 10 and
    // `width` 8 they are 10 and 12.
    slice(columns, 0, texture.width, x, texture.width - x - width, 0, this.width);
    slice(rows, 0, texture.height, y, texture.height - y - height, 0, this.height);
    this.parts.clear();
    for (let row = 0; row < 3; row++) {
      for (let column = 0; column < 3; column++) {
        const left = columns.to[column]!;
        const top = rows.to[row]!;
        this.parts.addQuad(
          texture,
          IDENTITY,
          left,
          top,
          columns.to[column + 1]! - left,
          rows.to[row + 1]! - top,
          {
            left: columns.from[column]! / texture.width,
            right: columns.from[column + 1]! / texture.width,
            top: rows.from[row]! / texture.height,
            bottom: rows.from[row + 1]! / texture.height,
          },
          0xffffffff,
        );
      }
    }
  }
}
