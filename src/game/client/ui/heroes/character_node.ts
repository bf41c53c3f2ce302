// A hero in large, standing on a podium. `HeroFigure` puts one among widgets, the line-up three on a screen.
import type { Point, Rect, Size } from "#platform/geometry";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { loadAnimationSet } from "../../../player/load_animation_controller";
import { Skeleton } from "../../../player/skeleton";
import { loadPicture } from "../../effects/fight_assets";
import { Utils } from "../utils";
import { characterOf, type HeroIdentity } from "./hero_records";

/** Pictures of the "textures" bundle; a light that is undefined is not there. */
export interface PodiumPictures {
  podium: string;
  frontParticles?: string | undefined;
  backHighlight?: string | undefined;
  backParticles?: string | undefined;
}

export const PLAIN_PODIUM: PodiumPictures = { podium: "ui/team_select/new/hl_slot_podium.png" };

/** Sizes and the height of the middle above the ground in shares of the podium's width and the shadow's height. */
const LIGHTS = [
  { name: "backHighlight", width: 0.974, height: 6.21, above: 2.721, order: 0 },
  { name: "backParticles", width: 0.829, height: 5.586, above: 2.94, order: 1 },
  { name: "frontParticles", width: 0.94, height: 1.909, above: 0.564, order: 4 },
] as const;
/** In shares of the hero's shadow: room for both feet, and the step's edge below them. */
const PODIUM = { width: 1.5, height: 1.66, below: 0.12 };
const PODIUM_ORDER = 2;
const HERO_ORDER = 3;
const MODEL_SCALE = 0.14;
/** Of a grown hero with his podium, before the node's scale: a smaller one is not blown up to fill a box. */
const USUAL_HEIGHT = 290;

export class CharacterNode extends SceneNode {
  private readonly __skeleton: Skeleton;
  private readonly __podium: Sprite | undefined;
  /** What hero and podium cover while he stands and breathes, before the node's scale. */
  private readonly reach: Rect;
  private __scale = 1;

  /** `characterHeight`: px from the ground to the top of the figure. */
  constructor(
    hero: HeroIdentity,
    private readonly __characterHeight: number,
    pictures?: PodiumPictures,
  ) {
    super();
    this.__skeleton = loadModel(hero);
    this.addChild(this.__skeleton, HERO_ORDER);
    this.__podium = pictures && this.addPodium(pictures);
    const figure = this.__skeleton.getReach("idle");
    this.reach = this.__podium ? unite(figure, this.__podium.getBoundingBoxToWorld()) : figure;
    this.setCharacterScale(1);
  }

  private addPodium(pictures: PodiumPictures): Sprite {
    const ground = this.boneOf("ch_attach_shadow");
    // The podium goes by the shadow that the hero has in fights.
    const shadow = loadPicture("textures_ui:shadow.png");
    const size = {
      width: ground.worldScaleX * shadow.width * PODIUM.width,
      height: ground.worldScaleY * shadow.height,
    };
    const place = { x: ground.worldX, y: ground.worldY };
    for (const { name, width, height, above, order } of LIGHTS) {
      const picture = pictures[name];
      if (!picture) continue;
      const lightSize = { width: width * size.width, height: height * size.height };
      this.addPicture(picture, lightSize, { x: place.x, y: place.y + above * size.height }, order);
    }
    const step = { width: size.width, height: size.height * PODIUM.height };
    place.y -= size.height * PODIUM.below;
    return this.addPicture(pictures.podium, step, place, PODIUM_ORDER);
  }

  private boneOf(name: string) {
    const bone = this.__skeleton.findBone(name);
    if (!bone) throw new Error(`Model "${this.__skeleton.name}" has no bone "${name}"`);
    return bone;
  }

  private addPicture(name: string, size: Size, place: Point, order: number): Sprite {
    const sprite = new Sprite(loadPicture(`textures:${name}`));
    sprite.setScale(size.width / (sprite.width || 1), size.height / (sprite.height || 1));
    sprite.setPosition(place);
    this.addChild(sprite, order);
    return sprite;
  }

  /** Of the figure before the node's scale. */
  getCharacterHeight(): number {
    return this.boneOf("ch_attach_statusbar").worldY;
  }

  /** 1 gives the figure the height that the node was made for. */
  setCharacterScale(scale: number): void {
    this.__scale = (scale * this.__characterHeight) / this.getCharacterHeight();
    this.setScale(this.__scale);
  }

  /** Of the node: times `getCharacterHeight` it is the height on the screen. */
  getCharacterScale(): number {
    return this.__scale;
  }

  /** On the screen. */
  getPodiumSize(): Size {
    const { width, height } = this.__podium?.getBoundingBoxToWorld() ?? { width: 0, height: 0 };
    return { width, height };
  }

  /** The middle of the podium's lower edge comes to stand there. Call it when the scale is final. */
  setCharacterPosition({ x, y }: Point): void {
    this.setPosition(this.x + x - this.getPodiumX(), this.y + y - this.getReach().y);
  }

  /** The largest scale of the node at which all of him fits such a box. */
  getFittingScale({ width, height }: Size): number {
    return Math.min(width / this.reach.width, height / Math.max(this.reach.height, USUAL_HEIGHT));
  }

  /**
   * He stands on the lower edge of the box, which is given in the parent's coordinates; his feet in its
   * middle, as far as his weapon allows.
   */
  fitInto(box: Rect, scale = this.getFittingScale(box)): void {
    const { x, y, width } = this.reach;
    this.setCharacterScale((scale * this.getCharacterHeight()) / this.__characterHeight);
    const centred = box.width / 2 - this.boneOf("ch_attach_shadow").worldX * scale;
    const left = Math.max(-x * scale, Math.min(centred, box.width - (x + width) * scale));
    this.setPosition(box.x + left, box.y - y * scale);
  }

  /** What hero and podium cover, in the parent's coordinates; the lights do not count. */
  getReach(): Rect {
    const { x, y, width, height } = this.reach;
    const scale = this.scaleX;
    return {
      x: this.x + x * scale,
      y: this.y + y * scale,
      width: width * scale,
      height: height * scale,
    };
  }

  /** Of its middle, in the parent's coordinates. */
  getPodiumX(): number {
    return this.x + this.boneOf("ch_attach_shadow").worldX * this.scaleX;
  }

  /** For a node that lies in no scene. */
  animate(dt: number): void {
    this.__skeleton.update(dt);
  }
}

function unite(one: Rect, other: Rect): Rect {
  const [x, y] = [Math.min(one.x, other.x), Math.min(one.y, other.y)];
  const right = Math.max(one.x + one.width, other.x + other.width);
  const top = Math.max(one.y + one.height, other.y + other.height);
  return { x, y, width: right - x, height: top - y };
}

function loadModel(hero: HeroIdentity): Skeleton {
  const character = characterOf(hero);
  const model = Utils.getHeroModelResId(character.getMeshResourceId() ?? "");
  const skeleton = Skeleton.load(model, MODEL_SCALE);
  skeleton.setSkin(character.getSkinId() || "default");
  skeleton.updateWorldTransform();
  skeleton.setAnimationController(loadAnimationSet(character.getAnimationSetId()));
  skeleton.step(0);
  return skeleton;
}
