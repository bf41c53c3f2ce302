import { game } from "../../../globals";
import { fightBundles } from "../../fight/fight_scene/fight_bundles";

/** It leads through the places of all the others. */
const LAST_ARC = "arc07";

/** With those of the fights: the story before a fight plays on the map, in front of the fight's place. */
export function mapBundles(arcId: string): string[] {
  const opened = game.CampaignProgressService.getOpenedArcsUids();
  const own = opened.flatMap((uid) => [
    `res/arcs_${uid}_ui_768.json`,
    ...(uid === arcId || arcId === LAST_ARC ? [`res/arcs_${uid}_map_768.json`] : []),
  ]);
  if (opened.some((uid) => uid !== "arc00")) own.push("res/textures_ui_items_768.json");
  return [...new Set([...own, ...fightBundles()])];
}
