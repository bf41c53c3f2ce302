// The three pictures that repeat behind and before the map, each passing at a speed of its own.
import { Assets } from "#engine/resources/assets";
import type { Texture } from "#platform/drawing/texture";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";

/** Only the tiles on the screen exist. */
export class ParallaxLayer {
  readonly layer = new SceneNode();
  /** The layer's width in tiles: so far it moves while the map moves by its own width. */
  amount = 0;
  private readonly tiles = new Map<number, Sprite>();

  constructor(
    private readonly scene: SceneNode,
    private readonly texture: Texture,
    private readonly scale: number,
  ) {}

  get spriteWidth(): number {
    return this.texture.width * this.scale;
  }

  get spriteHeight(): number {
    return this.texture.height * this.scale;
  }

  /** At least so many px wide, with its middle in that of the screen. */
  setWidth(width: number): void {
    this.amount = Math.ceil(width / this.spriteWidth);
    this.layer.setContentSize({ width: this.amount * this.spriteWidth, height: this.spriteHeight });
    this.layer.setPosition((this.scene.width - this.layer.width) / 2, 0);
  }

  /** By a share of its own width. */
  move(fraction: number): void {
    const { layer, tiles, spriteWidth } = this;
    layer.x += layer.width * fraction;
    const first = Math.floor(-layer.x / spriteWidth);
    const last = Math.floor((this.scene.width - layer.x) / spriteWidth);
    for (const [index, tile] of tiles) {
      if (index >= first && index <= last) continue;
      tile.removeFromParent();
      tiles.delete(index);
    }
    for (let index = first; index <= last; index++) if (!tiles.has(index)) this.addTile(index);
  }

  private addTile(index: number): void {
    const tile = new Sprite(this.texture);
    tile.setAnchor(0, 0);
    tile.setScale(this.scale);
    tile.setPosition(index * this.spriteWidth, 0);
    this.layer.addChild(tile);
    this.tiles.set(index, tile);
  }
}

export type Background = readonly [far: ParallaxLayer, middle: ParallaxLayer, near: ParallaxLayer];

/** The near layer lies above the scene's interface of z-order 0. */
export function buildBackground(scene: SceneNode): Background {
  const textureOf = (name: string) => Assets.loadTexture(`textures:ui/campaign_map/${name}`);
  const sky = textureOf("bg_map_3");
  const add = (texture: Texture, zOrder: number) => {
    const parallax = new ParallaxLayer(scene, texture, scene.height / sky.height);
    scene.addChild(parallax.layer, zOrder);
    return parallax;
  };
  return [add(sky, -1), add(textureOf("bg_map_2"), -1), add(textureOf("bg_map_1"), 1)];
}
