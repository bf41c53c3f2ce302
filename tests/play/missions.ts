// Ways into a mission, for journeys and tours.
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { CampaignMapScene } from "#game/scenes/campaign/map/campaign_map_scene";
import type { Visitor } from "./visitor";

/** Opens the map at the mission's point and taps it. */
export async function openPreview(visitor: Visitor, uid: string): Promise<void> {
  game.CampaignProgressService.setCurrentPoint(uid.split("_")[0]!, uid);
  Navigator.startOrContinueCampaignFromMap();
  await visitor.wait(0.1);
  const map = await visitor.isOn(CampaignMapScene);
  await visitor.rest();
  await visitor.tap(visitor.centreOf(map.findPointByUid(uid)!.bitmap!));
  await visitor.sees("mission_name");
}
