// The pictures that repeat behind and before the map, each passing at a speed of its own.
import { Assets } from "#engine/resources/assets";
import type { Texture } from "#platform/drawing/texture";
import type { Color } from "#platform/geometry";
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
    private readonly colour: Color,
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
    tile.color = this.colour;
    tile.setPosition(index * this.spriteWidth, 0);
    this.layer.addChild(tile);
    this.tiles.set(index, tile);
  }
}

export type Background = readonly [
  far: ParallaxLayer,
  middle: ParallaxLayer,
  near: ParallaxLayer,
  horizon: ParallaxLayer,
];

const WHITE: Color = { r: 255, g: 255, b: 255 };
/** The three layers that all arcs share are grey and take the colour of the arc. */
const MOODS: Readonly<Record<string, Color>> = {
  arc00: { r: 255, g: 84, b: 70 },
  arc01: { r: 235, g: 80, b: 160 },
  arc02: { r: 130, g: 130, b: 255 },
  arc03: { r: 80, g: 160, b: 255 },
  arc04: { r: 70, g: 66, b: 170 },
  arc05: { r: 60, g: 190, b: 170 },
  arc06: { r: 180, g: 170, b: 84 },
  arc07: { r: 165, g: 100, b: 255 },
};

/** The arc's own horizon lies right before the sky, the near layer above the scene's interface of z-order 0. */
export function buildBackground(scene: SceneNode, arcId: string): Background {
  const shared = (name: string) => Assets.loadTexture(`textures:ui/campaign_map/${name}`);
  const sky = shared("bg_map_3");
  const add = (texture: Texture, zOrder: number, colour = MOODS[arcId] ?? WHITE) => {
    const parallax = new ParallaxLayer(scene, texture, scene.height / sky.height, colour);
    scene.addChild(parallax.layer, zOrder);
    return parallax;
  };
  const far = add(sky, -1);
  const horizon = add(Assets.loadTexture(`arcs_${arcId}_map:horizon`), -1, WHITE);
  return [far, add(shared("bg_map_2"), -1), add(shared("bg_map_1"), 1), horizon];
}
