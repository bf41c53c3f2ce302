// Where the visitor is, and what he could tap there.
import { Button } from "#engine/ui/button";
import { DefaultTouchesInterceptionStrategy } from "#engine/ui/default_touches_interception_strategy";
import type { Widget } from "#engine/ui/widget";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import { PurchaseWaitingModal } from "#game/modals/purchase_waiting_modal";
import { CampaignMapScene } from "#game/scenes/campaign/map/campaign_map_scene";
import { contains, type Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import { centreOf, intersection, pathOf, type Shown, shownWidgets } from "../play/sight/on_show";
import { isEnabled, topLayer } from "../play/sight/reach";

const DIALOGS_BY_FIRST_WIDGET: Record<string, string> = {
  "": "waiting for files",
  shade: "connecting dialog",
  header: "rename dialog",
  top_block: "message",
  text: "question",
};

export interface Spot {
  /** The same for all tiles of a list. */
  name: string;
  at: Point;
}

export function screenName(): string {
  return platform.director.getRunningScene()?.constructor.name ?? "no screen";
}

/** The class of the topmost dialog; those that the navigator doesn't hold go by their widgets. */
export function dialogName(): string | undefined {
  const scene = platform.director.getRunningScene();
  // These two lie over the screen's interface, not in it.
  if (scene && Reflect.get(scene, "delayReport")) return "LoginErrorModal";
  const nodes = scene?.getChildren() ?? [];
  if (nodes.some((node) => node instanceof PurchaseWaitingModal)) return "PurchaseWaitingModal";
  const root = DefaultTouchesInterceptionStrategy.getInstance().getCurrentModal();
  if (!root) return undefined;
  const modal = Navigator.currentModals.find((one) => one.getRootWidget() === root);
  if (modal) return modal.constructor.name;
  const [first = ""] = namesIn(root);
  return DIALOGS_BY_FIRST_WIDGET[first] ?? `dialog with ${first}`;
}

export function placeName(): string {
  return dialogName() ?? screenName();
}

/** Of the top layer, and in sight. `buttons` are all that is made to be tapped. */
export function findSpots(): { buttons: Spot[]; others: Spot[] } {
  const points = mapPoints();
  const inSight = topLayer(shownWidgets()).filter(({ box, window }) => {
    const seen = intersection(box, window);
    return seen.width > 4 && seen.height > 4 && contains(window, centreOf(seen));
  });
  const isButton = (shown: Shown) =>
    (shown.widget instanceof Button && isEnabled(shown)) || points.has(shown.widget);
  const spotOf = ({ widget, box, window }: Shown): Spot => ({
    get name() {
      return points.get(widget) ?? pathOf(widget).replace(/\d+/g, "");
    },
    at: centreOf(intersection(box, window)),
  });
  return {
    buttons: inSight.filter(isButton).map(spotOf),
    others: inSight.filter((shown) => !isButton(shown)).map(spotOf),
  };
}

/** They are pictures: the map takes their taps. */
function mapPoints(): Map<Widget, string> {
  const map = platform.director.getRunningScene();
  if (!(map instanceof CampaignMapScene)) return new Map();
  const vertices = game.PointsDatabase.getPoints(map.__arcId).flatMap(
    ({ uid }) => map.findPointByUid(uid) ?? [],
  );
  const nameOf = ({ visited, available }: (typeof vertices)[number]) =>
    visited ? "passed point" : available ? "next point" : "closed point";
  return new Map(vertices.flatMap((one) => (one.bitmap ? [[one.bitmap, nameOf(one)]] : [])));
}

function namesIn(widget: Widget): string[] {
  return widget.getChildren().flatMap((child) => [child.getName() || [], namesIn(child)].flat());
}
