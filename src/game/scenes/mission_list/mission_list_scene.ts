// A plain list of what the player can do next in the story. It stands in for the dashboard and for the
// campaign's map, and offers the same calls as the map.
import { Event } from "#engine/events/event";
import { engine } from "#engine/globals";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { ScrollWidget } from "#engine/ui/scroll_widget";
import { Widget } from "#engine/ui/widget";
import { Sound } from "#game_core/model/enums";
import { CampaignWorkflow } from "../../client/meta/campaign/campaign_workflow";
import { attachPlace } from "../../client/ui/attach_place";
import type { CampaignMapData, CampaignMapPoint } from "../../core/client_classes";
import { textOf } from "../../core/l10n/get_string";
import { RawString } from "../../core/l10n/raw_string";
import { giveRoot } from "../../core/navigation/root_of";
import { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";
import { fightBundles } from "../fight/fight_scene/fight_bundles";
import { listPoints } from "./list_points";
import { makePointRow } from "./make_point_row";

export class MissionListScene extends Scene {
  readonly pointIsSelected = new Event<[point: CampaignMapPoint]>("campaign_map.point_selected");
  readonly arcSelected = new Event<[arcId: string, mapOffset?: number]>(
    "campaign_map.arc_selected",
  );
  readonly __mapWidget = {
    __findVertex: (uid: string) => game.PointsDatabase.getParticularPoint(this.arcId, uid),
  };
  readonly __controller = {
    __onVertexSelected: (point: CampaignMapPoint) => {
      game.CampaignProgressService.setCurrentPoint(this.arcId, point.uid);
      this.pointIsSelected.notify(point);
    },
  };
  private readonly arcId: string;

  constructor(data: CampaignMapData | boolean) {
    super();
    if (typeof data === "object") {
      this.arcId = data.arcId;
      return;
    }
    // As the dashboard it has nobody yet who listens to it.
    const progress = game.CampaignProgressService;
    this.arcId = progress.getCurrentPoint()?.arcUid ?? progress.getOpenedArcsUids()[0] ?? "";
    const workflow = new CampaignWorkflow();
    workflow.__state.currentArcId = this.arcId;
    workflow.attachTo(this);
  }

  /** The story before a fight plays here, in front of the fight's place. */
  override getRequiredBundles(): string[] {
    return fightBundles();
  }

  override onEnter(): void {
    super.onEnter();
    if (this.__initialized) return;
    this.__initialized = true;
    attachPlace(this, "textures_ui:bg_dark");
    engine.musicPlayer.play(Sound.MusicMenu, true);
    const root = new Widget();
    root.addChild(this.buildList());
    giveRoot(this, 0, root);
    this.onInit.notify();
  }

  private buildList(): Widget {
    const page = loadLayout("ui:campaign/mission_list.json");
    page.requireChild("arc_name", Label).setText(new RawString(textOf(`name_${this.arcId}`)));
    const { pveEnergy, pveEnergyMaxValue } = game.Profile.getResources();
    page.requireChild("energy", Label).setText(`${pveEnergy} / ${pveEnergyMaxValue}`);
    this.linkArcs(page);

    const rows = page.requireChild("rows", Widget);
    for (const listed of listPoints(this.arcId)) {
      const row = makePointRow(listed);
      row.onClicked.connect(() => this.__controller.__onVertexSelected(listed.point));
      rows.addChild(row);
    }
    const list = page.requireChild("list", ScrollWidget);
    const height = rows.getMinimumSize()?.height ?? 0;
    rows.setHeight(height);
    list.setVerticalScrollBar();
    list.setRange(0, Math.max(0, height - list.getSize().height));
    list.__handleMouseScroll = ({ scrollY }) => {
      list.setOffset(0, list.__offset.y + scrollY);
      return true;
    };
    return page;
  }

  private linkArcs(page: Widget): void {
    const open = new Set(game.CampaignProgressService.getOpenedArcsUids());
    const arcs = game.ArcDatabase.getArcs().filter(({ id }) => open.has(id));
    const index = arcs.findIndex(({ id }) => id === this.arcId);
    for (const [name, neighbour] of [
      ["btn_previous_arc", arcs[index - 1]],
      ["btn_next_arc", arcs[index + 1]],
    ] as const) {
      if (!neighbour) continue;
      const button = page.requireChild(name, Button);
      button.setHidden(false);
      button.onClicked.connect(() => this.arcSelected.notify(neighbour.id));
    }
  }
}
