// Loaded into the game's own page by a test that clicks for real, to tell it where things are and to take short cuts.
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { CampaignMapScene } from "#game/scenes/campaign/map/campaign_map_scene";
import { platform } from "#platform/platform";
import { centreOf } from "../play/sight/on_show";
import { obstacleTo } from "../play/sight/reach";
import { buttonAround, findShown } from "../play/sight/target";

export { shownTexts } from "../play/sight/on_show";

/** Of a button that a tap would reach, or of the map's point with that uid; px of the page. */
export function placeOf(target: string): [number, number] | undefined {
  const scene = platform.director?.getRunningScene();
  if (!scene) return undefined;
  const point = scene instanceof CampaignMapScene && scene.findPointByUid(target)?.bitmap;
  const shown = findShown(point || target).find(
    (one) => point || !obstacleTo(buttonAround(one) ?? one),
  );
  if (!shown) return undefined;
  const { x, y } = centreOf(shown.box);
  const { left, top, scale } = platform.view.getFit();
  const perPixel = window.devicePixelRatio;
  return [(left + x * scale) / perPixel, (top + y * scale) / perPixel];
}

export function showShop(): void {
  Navigator.showShop();
}

export function showMapAt(uid: string): void {
  game.CampaignProgressService.setCurrentPoint(uid.split("_")[0]!, uid);
  Navigator.startOrContinueCampaignFromMap();
}
