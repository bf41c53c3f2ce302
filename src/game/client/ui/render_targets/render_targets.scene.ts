/*
 * A playground page with two rows of samples: a hero drawn live along the bottom, and an icon
 * drawn once along the top. Both helpers get a render target from a service, wrap it in a sprite
 * turned upright and hand it to `add`, which places it with its caption. The heroes are redrawn by
 * a scheduled call into the same target, so their sprites need no replacing.
 */
import { PlayerHero } from "#game_core/model/player/player_hero";
import type { RenderTexture } from "#platform/drawing/render_texture";
import { Sprite } from "#platform/nodes/sprite";
import { LabelNode } from "#platform/text/label_node";
import type { PlayScene } from "#tools/playground/play_scene";
import { describeUnit } from "../../../player/objects/unit_object_visuals";
import { openPitch } from "../../../player/testing/open_pitch";
import { Utils } from "../../fight/utils";
import { ImageRenderTargetService } from "./image_render_target_service";
import type { TextureEffect } from "./texture_effect";
import { TextureFlatColorEffect } from "./texture_flat_color_effect";
import { TextureGreyscaleEffect } from "./texture_greyscale_effect";
import { TextureOutlineEffect } from "./texture_outline_effect";
import { TextureShadingEffect } from "./texture_shading_effect";
import { UnitRenderTargetService } from "./unit_render_target_service";

const HERO = "korvald_base";

export const scene: PlayScene = {
  title: "Heroes and icons drawn off the screen, plain and through effects",
  async open() {
    const pitch = await openPitch();
    const add = (node: Sprite, x: number, y: number, text: string, below = 70) => {
      node.setPosition(x, y);
      pitch.addChild(node);
      const label = new LabelNode(text, "Arimo-BoldItalic", 20);
      label.setPosition(x, y - below);
      pitch.addChild(label);
    };
    const character = describeUnit(new PlayerHero(HERO, 1));
    const modelId = Utils.getHeroModelResId(character.getMeshResourceId()!)!;
    const animationId = character.getAnimationSetId()!;

    // A bust: the model centred, its root half its height below the lower edge.
    const show = (x: number, text: string, effect?: TextureEffect) => {
      const service = new UnitRenderTargetService();
      const loadScale = 0.35 * Utils.getScaleFactor();
      service.init({ modelId, animationId, skinId: "default", loadScale });
      const { width, height } = service.getTargetSize();
      service.setSekeltonX(width / 2);
      // Overrides the height that `init` chose from the texture: a skeleton 400 high gets its root
      // at -200, so the lower edge cuts it at the middle.
      service.setSekeltonY(-service.getSkeletonHeight() / 2);
      // After `init`, which makes the texture the effect attaches to, and before `render`, so that
      // `getTarget` gives the effect's picture and not the plain one.
      if (effect) service.useEffect(effect);
      service.render();
      const sprite = upright(service.getTarget()!);
      pitch.schedule(() => service.render());
      // Keeps the lower edge at 90 and the caption at 60 for any height: at 256 the centre is 218,
      // and 158 below it is 60.
      add(sprite, x, 90 + height / 2, text, height / 2 + 30);
    };
    show(230, "plain");
    show(620, "flat colour", new TextureFlatColorEffect({ r: 0, g: 0, b: 0, a: 1 }));

    const icon = (x: number, text: string, effect: TextureEffect) => {
      const picture = new ImageRenderTargetService().renderFromFile("fight:icons/fire", effect);
      const sprite = upright(picture);
      // Replaces the scale set by `upright`, so the minus has to be repeated.
      sprite.setScale(3, -3);
      add(sprite, x, 600, text);
    };
    icon(900, "grey", new TextureGreyscaleEffect());
    icon(1040, "shaded", new TextureShadingEffect({ r: 1, g: 0, b: 0, a: 0.7 }));
    icon(1180, "outlined", new TextureOutlineEffect({ r: 12, g: 255, b: 13 }, 3));
  },
};

function upright(target: RenderTexture): Sprite {
  const sprite = new Sprite(target.getTexture());
  sprite.setScale(1, -1);
  return sprite;
}
