import { CampaignWorkflow } from "#game/client/meta/campaign/campaign_workflow";
import { Navigator } from "#game/core/navigation/navigator";
import type { CampaignMapScene } from "#game/scenes/campaign/map/campaign_map_scene";
import { platform } from "#platform/platform";
import type { Visitor } from "./visitor";

/** A short cut to the map of an act: at that point or scroll offset, or at its beginning. */
export function openMap(
  visitor: Visitor,
  arcId: string,
  place: string | number = "",
): Promise<CampaignMapScene> {
  let map: CampaignMapScene | undefined;
  Navigator.navigateToCampaignMap(arcId, place, false, false, (built) => {
    map = built;
    new CampaignWorkflow().attachTo(built);
  });
  return visitor.until(
    () => (platform.director.getRunningScene() === map ? map : undefined),
    `The map of ${arcId} never came`,
  );
}
