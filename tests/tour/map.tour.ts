import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { CampaignMapScene } from "#game/scenes/campaign/map/campaign_map_scene";
import { platform } from "#platform/platform";
import type { Route } from "../play/tour/route";
import type { Visitor } from "../play/visitor";

const GATE = "arc01_step200_point001";

/** Opens the map at that point, or at its beginning. */
async function openMap(visitor: Visitor, arcId: string, uid = ""): Promise<CampaignMapScene> {
  Navigator.navigateToCampaignMap(arcId, uid);
  await visitor.wait(0.1);
  return visitor.until(() => {
    const scene = platform.director.getRunningScene();
    return scene instanceof CampaignMapScene && scene.__arcId === arcId ? scene : undefined;
  }, `The map of ${arcId} never came`);
}

export const routes: Route[] = [
  {
    name: "the prologue's map",
    account: {},
    async walk(visitor, stop) {
      await openMap(visitor, "arc00");
      await stop("prologue");
      await visitor.wheel(40);
      await stop("closed_act");
    },
  },
  {
    name: "the carousel and a gate",
    account: { act: 2, level: 7 },
    async walk(visitor, stop) {
      Navigator.startOrContinueCampaign("arc01");
      await visitor.isOn("ArcSelectionScene");
      await stop("carousel");
      await visitor.tap("btn_right");
      await visitor.wait(1);
      await visitor.tap("btn_right");
      await stop("carousel_closed");
      await openMap(visitor, "arc01");
      await stop("story");
      const map = await openMap(visitor, "arc01", GATE);
      await stop("gate");
      map.scrollWidget.__scrollToEnd();
      await stop("next_act");
    },
  },
  {
    name: "the roads of the later acts",
    account: { at: "arc07_step003_point002" },
    async walk(visitor, stop) {
      for (const { id, pointsUids } of game.ArcDatabase.getArcs().slice(2)) {
        await openMap(visitor, id, pointsUids[id === "arc07" ? 12 : 30]);
        await stop(id);
      }
    },
  },
];
