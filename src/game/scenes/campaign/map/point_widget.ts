// The look of one point in its present state. A point whose state changes gets a new widget.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { Mission } from "#game_core/campaign/mission";
import { PointType } from "#game_core/model/enums";
import { repeatForever, rotateBy, scaleTo, sequence } from "#platform/actions/actions";
import type { Color } from "#platform/geometry";
import { Utils } from "../../../client/ui/utils";
import { game } from "../../../globals";
import type { CampaignMapVertex } from "./campaign_map_vertex";

const STAR_SIZE = "0.0257vw";
/** Over islands that the road has not reached. */
const DUSK: Color = { r: 140, g: 132, b: 190, a: 255 };

/** Centred on the point. */
export function makePointWidget(vertex: CampaignMapVertex, arcId: string): Widget {
  const widget = loadLayout("ui:campaign/map/map_point.json");
  const { x, y } = vertex.position;
  widget.setName(vertex.uid);
  widget.setOrigin(x - widget.getWidth() / 2, y - widget.getHeight() / 2);
  const island = widget.requireChild("island", Image);
  island.setBitmap(vertex.islandRes);
  if (!vertex.isReached) {
    island.setColor(DUSK);
    return widget;
  }
  if (vertex.isGate) {
    showGate(widget, vertex);
    return widget;
  }
  show(widget, "available_block");
  if (vertex.type === PointType.Mission) {
    showPower(widget, vertex, game.Profile.getTeamPower());
    showStars(widget, vertex, arcId);
  } else show(widget, "ico_dialog");
  if (vertex.visited) {
    hide(widget, "vortex_yellow");
    widget.requireChild("point_icon", Image).setBitmap(vertex.iconRes);
  }
  return widget;
}

/** The enemies' power, in the colour of the team's chances. */
export function showPower(widget: Widget, vertex: CampaignMapVertex, teamPower: number): void {
  show(widget, "power_block");
  Utils.formatPowerLabel(widget.requireChild("power_lbl", Label), teamPower, vertex.power, true);
}

function showGate(widget: Widget, { visited, locked }: CampaignMapVertex): void {
  hide(widget, "vortex_black");
  hide(widget, "point_black");
  const state = visited ? "visited" : locked ? "locked" : "available";
  show(widget, `${state}_gate`);
  widget.requireChild(`${state}_gate_circle`, Widget).runAction(repeatForever(rotateBy(20, 180)));
  if (state !== "available") return;
  const breathing = repeatForever(sequence(scaleTo(1, 0.9), scaleTo(1, 1)));
  widget.requireChild("available_gate_point", Widget).runAction(breathing);
}

function showStars(widget: Widget, { uid }: CampaignMapVertex, arcId: string): void {
  const row = show(widget, "stars");
  const fights = game.MissionsDatabase.getMission(uid)?.fights.length ?? 0;
  const passed = game.CampaignProgressService.campaignState.getPassedPointState(arcId, uid);
  const earned = passed?.earnedStarsAmount ?? 0;
  for (let number = 1; number <= Math.min(fights, Mission.MaxStars); number++) {
    const star = new Image();
    star.setBitmap(`textures_ui:ico_map_mission_star_${number <= earned ? "on" : "off"}`);
    star.setStyle(Image.StyleFit);
    star.setSizePolicy(SizePolicy.Fixed);
    star.setSize(STAR_SIZE, STAR_SIZE);
    row.addChild(star);
  }
}

function show(widget: Widget, name: string): Widget {
  const part = widget.requireChild(name, Widget);
  part.setHidden(false);
  return part;
}

function hide(widget: Widget, name: string): void {
  widget.requireChild(name, Widget).setHidden(true);
}
