// The look of one point in its present state. A point whose state changes gets a new widget.
import { loadLayout } from "#engine/reflect/load_layout";
import { Assets } from "#engine/resources/assets";
import type { Context } from "#engine/ui/context";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { SizeValue } from "#engine/units";
import { Mission } from "#game_core/campaign/mission";
import { PointType } from "#game_core/model/enums";
import { repeatForever, rotateBy, scaleTo, sequence } from "#platform/actions/actions";
import type { Canvas } from "#platform/drawing/canvas";
import type { Color } from "#platform/geometry";
import { Utils } from "../../../client/ui/utils";
import { game } from "../../../globals";
import type { CampaignMapVertex } from "./campaign_map_vertex";

/**
 * Gives a vertex of the campaign its widget in two steps. The constructor sets only name, size and
 * place; the first render that finds the widget visible and a player present builds the face,
 * which is then kept. makeFace starts from the layout and shows or hides its parts for an
 * unreached point, a gate or an ordinary point. A team power may come before or after that, since
 * the widget remembers it.
 */
const LAYOUT = "ui:campaign/map/map_point.json";
const STAR_SIZE = "0.0257vw";
/** Over islands that the road has not reached. */
const DUSK: Color = { r: 140, g: 132, b: 190, a: 255 };

/** Centred on the point. Its parts are made when it is first drawn: most of a road is never in sight. */
export class PointWidget extends Widget {
  /**
   * Undefined until the first drawing, which also makes it the sign that the parts still have to
   * be built.
   */
  private face: Widget | undefined;
  private teamPower: number | undefined;

  constructor(
    private readonly vertex: CampaignMapVertex,
    private readonly arcId: string,
  ) {
    super();
    const { x, y } = vertex.position;
    this.setName(vertex.uid);
    // Read straight from the layout's data, so the widget can be placed before any part of it
    // exists.
    this.setSize((Assets.load(LAYOUT) as { size: SizeValue }).size);
    this.setSizePolicy(SizePolicy.Fixed);
    // Needs the size set above: with a width of 100, a point at x = 500 gets its left edge at 450.
    this.setOrigin(x - this.getWidth() / 2, y - this.getHeight() / 2);
  }

  /** Also on a point that is not reached. */
  showPower(teamPower: number): void {
    this.teamPower = teamPower;
    // Calls the function below, not this method. Without a face the stored value waits for render.
    if (this.face) showPower(this.face, this.vertex, teamPower);
  }

  override render(canvas: Canvas, context: Context): void {
    // The map is still drawn during a new login, when there is no player.
    if (!this.face && !this.isHidden() && game.has("Profile")) {
      this.face = makeFace(this.vertex, this.arcId);
      this.addChild(this.face);
      // A power that came before the face replaces the one makeFace took from the profile. The
      // test is against undefined, so a power of 0 counts too.
      if (this.teamPower !== undefined) this.showPower(this.teamPower);
    }
    super.render(canvas, context);
  }
}

/**
 * The order of the cases matters: a gate that is not reached gets only the dusky island, with none
 * of the gate's parts.
 */
function makeFace(vertex: CampaignMapVertex, arcId: string): Widget {
  const widget = loadLayout(LAYOUT);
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
function showPower(widget: Widget, vertex: CampaignMapVertex, teamPower: number): void {
  show(widget, "power_block");
  Utils.formatPowerLabel(widget.requireChild("power_lbl", Label), teamPower, vertex.power, true);
}

function showGate(widget: Widget, { visited, locked }: CampaignMapVertex): void {
  hide(widget, "vortex_black");
  hide(widget, "point_black");
  // A visited gate counts as visited even if it is also locked. The state is part of the names in
  // the layout, as in `locked_gate` and `locked_gate_circle`.
  const state = visited ? "visited" : locked ? "locked" : "available";
  show(widget, `${state}_gate`);
  widget.requireChild(`${state}_gate_circle`, Widget).runAction(repeatForever(rotateBy(20, 180)));
  if (state !== "available") return;
  // Shrinks to 0.9 and grows back to 1, so each round begins at the scale where the last one
  // ended.
  const breathing = repeatForever(sequence(scaleTo(1, 0.9), scaleTo(1, 1)));
  widget.requireChild("available_gate_point", Widget).runAction(breathing);
}

function showStars(widget: Widget, { uid }: CampaignMapVertex, arcId: string): void {
  const row = show(widget, "stars");
  // A mission missing from the database counts as having no fights and gets no stars.
  const fights = game.MissionsDatabase.getMission(uid)?.fights.length ?? 0;
  const passed = game.CampaignProgressService.campaignState.getPassedPointState(arcId, uid);
  const earned = passed?.earnedStarsAmount ?? 0;
  // One star for each fight, up to the maximum. With two fights and one star earned, the first is
  // on and the second off; a mission not yet passed has them all off.
  for (let number = 1; number <= Math.min(fights, Mission.MaxStars); number++) {
    const star = new Image();
    star.setBitmap(`textures_ui:ico_map_mission_star_${number <= earned ? "on" : "off"}`);
    star.setStyle(Image.StyleFit);
    star.setSizePolicy(SizePolicy.Fixed);
    star.setSize(STAR_SIZE, STAR_SIZE);
    row.addChild(star);
  }
}

/**
 * Returns the part so that the caller can go on to fill it, as showStars does with its row.
 */
function show(widget: Widget, name: string): Widget {
  const part = widget.requireChild(name, Widget);
  part.setHidden(false);
  return part;
}

function hide(widget: Widget, name: string): void {
  widget.requireChild(name, Widget).setHidden(true);
}
