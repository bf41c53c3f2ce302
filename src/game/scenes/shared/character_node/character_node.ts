// A hero in large, standing on a podium. Screens put their widgets around it.

import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Point, Size } from "#platform/geometry";
import { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { loadPicture } from "../../../client/effects/fight_assets";
import { Utils } from "../../../client/ui/utils";
import { game } from "../../../globals";
import { loadAnimationSet } from "../../../player/load_animation_controller";
import { Skeleton } from "../../../player/skeleton";

/** Pictures of the "textures" bundle; a light that is undefined is not there. */
export interface PodiumPictures {
  podium: string;
  frontParticles?: string | undefined;
  backHighlight?: string | undefined;
  backParticles?: string | undefined;
}

/** Sizes and the height of the middle above the ground in shares of the podium's size. */
const LIGHTS = [
  { name: "backHighlight", width: 0.974, height: 6.21, above: 2.721, order: 0 },
  { name: "backParticles", width: 0.829, height: 5.586, above: 2.94, order: 1 },
  { name: "frontParticles", width: 0.94, height: 1.909, above: 0.564, order: 4 },
] as const;
const PODIUM_ORDER = 2;
const HERO_ORDER = 3;
const MODEL_SCALE = 0.14;

export class CharacterNode extends SceneNode {
  private readonly __skeleton: Skeleton;
  private readonly __podium: Sprite;
  private __scale = 1;

  /** `characterHeight`: px from the ground to the top of the figure. */
  constructor(
    hero: PlayerHero,
    private readonly __characterHeight: number,
    pictures: PodiumPictures,
  ) {
    super();
    this.__skeleton = loadModel(hero);
    const ground = this.boneOf("ch_attach_shadow");
    // The podium takes the place and the size of the shadow that the hero has in fights.
    const shadow = loadPicture("textures_ui:shadow.png");
    const size = {
      width: ground.worldScaleX * shadow.width,
      height: ground.worldScaleY * shadow.height,
    };
    const place = { x: ground.worldX, y: ground.worldY };
    this.__podium = this.addPicture(pictures.podium, size, place, PODIUM_ORDER);
    for (const { name, width, height, above, order } of LIGHTS) {
      const picture = pictures[name];
      if (!picture) continue;
      const lightSize = { width: width * size.width, height: height * size.height };
      this.addPicture(picture, lightSize, { x: place.x, y: place.y + above * size.height }, order);
    }
    this.addChild(this.__skeleton, HERO_ORDER);
    this.setCharacterScale(1);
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
    this.__scale = scale;
    this.setScale((scale * this.__characterHeight) / this.getCharacterHeight());
  }

  getCharacterScale(): number {
    return this.__scale;
  }

  /** On the screen. */
  getPodiumSize(): Size {
    const { width, height } = this.__podium.getBoundingBoxToWorld();
    return { width, height };
  }

  /** The middle of the podium's lower edge comes to stand there. Call it when the scale is final. */
  setCharacterPosition({ x, y }: Point): void {
    const { worldX, worldY } = this.boneOf("ch_attach_shadow");
    this.setPosition(x - worldX, y - worldY + this.getPodiumSize().height / 2);
  }
}

function loadModel(hero: PlayerHero): Skeleton {
  const character = game.CharactersDatabase.getHero(hero.heroId)?.getCharacter(hero.characterId);
  if (!character) throw new Error(`Hero "${hero.heroId}" has no character "${hero.characterId}"`);
  const model = Utils.getHeroModelResId(character.getMeshResourceId() ?? "");
  const skeleton = Skeleton.load(model, MODEL_SCALE);
  skeleton.setSkin(character.getSkinId() || "default");
  skeleton.updateWorldTransform();
  skeleton.setAnimationController(loadAnimationSet(character.getAnimationSetId()));
  return skeleton;
}
