// A plain list of what the player can do next in the story. It stands in for the dashboard.
import { engine } from "#engine/globals";
import { loadLayout } from "#engine/reflect/load_layout";
import { Label } from "#engine/ui/label";
import { ScrollWidget } from "#engine/ui/scroll_widget";
import { Widget } from "#engine/ui/widget";
import { Sound } from "#game_core/model/enums";
import { CampaignWorkflow } from "../../client/meta/campaign/campaign_workflow";
import { attachPlace } from "../../client/ui/attach_place";
import { textOf } from "../../core/l10n/get_string";
import { RawString } from "../../core/l10n/raw_string";
import { giveRoot } from "../../core/navigation/root_of";
import { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";
import { fightBundles } from "../fight/fight_scene/fight_bundles";
import { listPoints } from "./list_points";
import { makePointRow } from "./make_point_row";

export class MissionListScene extends Scene {
  /**
   * Read once when the scene is made, so the title, the rows and the workflow all use the same
   * arc. Without a current point it is "arc00".
   */
  private readonly arcId = game.CampaignProgressService.getCurrentPoint()?.arcUid ?? "arc00";

  /** The story before a fight plays here, in front of the fight's place. */
  override getRequiredBundles(): string[] {
    return fightBundles();
  }

  override onEnter(): void {
    super.onEnter();
    // The base class hears of each entry, but the widgets are built and their handlers connected
    // at the first one only. A second pass would add another list.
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

    const rows = page.requireChild("rows", Widget);
    for (const listed of listPoints(this.arcId)) {
      const row = makePointRow(listed);
      // The workflow gets the arc and not the row's point, so every row is connected to the same
      // run.
      row.onClicked.connect(() => new CampaignWorkflow().run(this.arcId));
      rows.addChild(row);
    }
    const list = page.requireChild("list", ScrollWidget);
    // Measured after the loop, because the height depends on the rows added there. No minimum size
    // counts as 0.
    const height = rows.getMinimumSize()?.height ?? 0;
    rows.setHeight(height);
    list.setVerticalScrollBar();
    // The range is the part that sticks out: rows 900 high in a list of 600 scroll by 300, while
    // rows of 400 give 0 instead of -200.
    list.setRange(0, Math.max(0, height - list.getSize().height));
    // Each wheel step is added to the present offset, and the horizontal offset stays 0.
    list.__handleMouseScroll = ({ scrollY }) => {
      list.setOffset(0, list.__offset.y + scrollY);
      return true;
    };
    return page;
  }
}
