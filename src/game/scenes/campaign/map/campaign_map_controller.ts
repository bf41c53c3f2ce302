// Between the map and its screen: lets the background follow the map, points to an open gate out of sight, and
// makes a chosen point the campaign's current one.
import { Event } from "#engine/events/event";
import { Button } from "#engine/ui/button";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { Arc } from "#game_core/campaign/arc";
import type { SceneNode } from "#platform/nodes/scene_node";
import { game } from "../../../globals";
import type { CampaignMapVertex } from "./campaign_map_vertex";
import type { CampaignMapWidget } from "./campaign_map_widget";
import type { Background, ParallaxLayer } from "./parallax_layer";

/**
 * Joins the map widget to the background layers, the gate arrow and the stored progress. setArc
 * has to come first: it builds the layers and lets the map make its points, and until then the
 * parallax methods find no layers and do nothing. Scrolling arrives in __handleMapScroll as a
 * share of the map's width, moves the layers by it and judges the arrow anew.
 */
export class CampaignMapController {
  readonly pointIsSelected = new Event<[vertex: CampaignMapVertex]>("map.point_selected");
  /** The arrow towards a gate; the scene hands it over. */
  __gateNotification: Widget | undefined;
  private __parallax: Background | undefined;

  constructor(
    private readonly __mapWidget: CampaignMapWidget,
    private readonly buildBackground: (scene: SceneNode, arcId: string) => Background,
    private readonly __arcId: string,
    private readonly __selectedPointUid: string | undefined,
    private readonly __scene: SceneNode,
  ) {
    __mapWidget.onVertexSelected.connect(this, this.__onVertexSelected);
    __mapWidget.onMapScroll.connect(this, this.__handleMapScroll);
  }

  setArc(arc: Arc, openAnimation: boolean): void {
    const { __mapWidget: map, __selectedPointUid: uid } = this;
    this.__parallax = this.buildBackground(this.__scene, arc.id);
    map.setArc(arc, openAnimation);
    // The map has just made its points and selected the campaign's current one. This overrides
    // that choice with the point asked for, or with the arc's first point if none was.
    map.__selectVertex(uid ? map.__findVertex(uid) : map.__vertices[0]);
    this.setParallaxSettings();
  }

  setParallaxSettings(): void {
    const [far, middle, near, horizon] = this.__parallax ?? [];
    far?.setWidth(this.__scene.width * 2);
    horizon?.setWidth(this.__scene.width * 2);
    middle?.setWidth(this.__scene.width * 4);
    // The map knows its size only once its points are made, so this has to run after the map's
    // setArc.
    near?.setWidth(this.__mapWidget.__minimumSize().width * 1.5);
  }

  /** As if the map had been moved from its middle by this share of its width. */
  setParallaxSetStartOffset(fraction: number): void {
    for (const layer of this.__parallax ?? []) this.parallaxLayerChangeOffset(layer, fraction);
  }

  parallaxLayerChangeOffset(layer: ParallaxLayer, fraction: number): void {
    layer.move(fraction);
  }

  __handleMapScroll(fraction: number): void {
    for (const layer of this.__parallax ?? []) this.parallaxLayerChangeOffset(layer, fraction);
    this.updateNotification();
  }

  updateNotification(): void {
    const arrow = this.__gateNotification;
    if (!arrow) return;
    const gate = this.nearestGateOutOfSight();
    arrow.setHidden(!gate);
    if (!gate) return;
    const isLeft = this.fromScreenMiddle(gate) < 0;
    arrow.setScale(isLeft ? 1 : -1, 1);
    arrow.setAnchor({ parent: { x: isLeft ? 0.97 : 0.986, y: 1 }, self: { x: 1, y: 1 } });
    const { onClicked } = arrow.requireChild("btn", Button);
    // The arrow is refreshed at every scroll, so the old handler must go first, or one click would
    // start a glide for each earlier refresh. The distance is worked out at the click, from where
    // the map stands then.
    onClicked.disconnectAll();
    onClicked.connect(() => this.__mapWidget.glideBy(-this.fromScreenMiddle(gate)));
  }

  __onVertexSelected(vertex: CampaignMapVertex): void {
    game.CampaignProgressService.setCurrentPoint(this.__arcId, vertex.uid);
    this.pointIsSelected.notify(vertex);
  }

  cleanup(): void {
    this.__mapWidget.onVertexSelected.disconnect(this, this.__onVertexSelected);
    this.__mapWidget.onMapScroll.disconnect(this, this.__handleMapScroll);
  }

  /**
   * A gate counts as out of sight when it is further from the screen's middle than half the screen
   * plus its own full width. The filter makes a new array, so the sorting leaves the map's own
   * list in its order.
   */
  private nearestGateOutOfSight(): CampaignMapVertex | undefined {
    const distanceOf = (gate: CampaignMapVertex) => Math.abs(this.fromScreenMiddle(gate));
    return this.__mapWidget.__availableGates
      .filter((gate) => distanceOf(gate) > units.map("0.5vw") + (gate.bitmap?.getWidth() ?? 0))
      .sort((one, other) => distanceOf(one) - distanceOf(other))[0];
  }

  /** px; negative to the left. */
  private fromScreenMiddle({ position }: CampaignMapVertex): number {
    // On a screen 1000 px wide, a gate at 1800 on a map scrolled to -600 gives 1800 - 600 - 500 =
    // 700: it lies to the right, and a glide by -700 brings it to the middle.
    return position.x + this.__mapWidget.scrollX - units.map("0.5vw");
  }
}
