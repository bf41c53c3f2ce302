// What every screen on which units stand needs: its bundles and its background.

import type { FightInfo } from "../../../../game_core/campaign/fight_info";
import { ColorLayer } from "../../../../platform/color_layer";
import type { SceneNode } from "../../../../platform/scene_node";
import { Utils } from "../../../client/ui/utils";
import { Scene } from "../../../core/scene";
import { game } from "../../../globals";

const DUSK = { r: 42, g: 30, b: 66 };

export function fightBundles(): string[] {
  const { services } = game;
  const arcs = services.has("campaignProgressService")
    ? services.campaignProgressService.getOpenedArcsUids()
    : [];
  return [
    "res/fight_768.json",
    "res/audio_web.json",
    "res/music_mp3.json",
    ...arcs.flatMap((arc) => [`res/arcs_${arc}_ui_768.json`, `res/arcs_${arc}_fight_768.json`]),
  ];
}

/** A fight whose place has no picture is fought in the dusk. */
export function attachFightBackground(parent: SceneNode, fight: FightInfo): void {
  const background = Utils.getFightBackgroundImage(fight);
  if (background) Scene.attachBackground(parent, background);
  else parent.addChild(new ColorLayer(DUSK));
}
