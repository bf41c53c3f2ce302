// The screen on which the player chooses an arc of the story.
import { Event } from "#engine/events/event";
import { Context } from "#engine/ui/context";
import { Widget } from "#engine/ui/widget";
import { PlayerPanelController } from "../../../client/ui/menu/player_panel_controller";
import { TransitionLog } from "../../../core/log/transition_log";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { ArcSelectionController } from "./arc_selection_controller";

/**
 * Builds its interface once, on the first entry, and reports the player's choice through
 * arcSelected without navigating anywhere itself. The controller works on the pane and its event
 * is passed on by the scene's own, so listeners need to know only the scene.
 */
export class ArcSelectionScene extends Scene {
  readonly arcSelected = new Event<[arcId: string]>("arc_selection_scene.selected");

  /** The arc that stands in the centre at first. */
  constructor(private readonly selectedArcId?: string) {
    super();
  }

  override onEnter(): void {
    super.onEnter();
    game.LogService.addEntry(TransitionLog.ArcSelection, this.selectedArcId);
    // The entry above is logged even when the player returns to the screen. What follows must run
    // once, or a second context with its own controller would be added over the first.
    if (this.__initialized) return;
    Scene.attachBackground(this, "textures_ui:arc_selection/bg_center");
    this.buildUi();
    this.__initialized = true;
  }

  private buildUi(): void {
    const context = new Context();
    this.addChild(context);
    const root = new Widget();
    const pane = new Widget(root);
    pane.setName("pane");
    const controller = new ArcSelectionController(pane, this.selectedArcId, this.lifetime);
    controller.arcSelected.connect((arcId) => this.arcSelected.notify(arcId));
    pane.addComponent(controller);
    this.lifetime.onEnd(() => controller.__removeUI());
    new PlayerPanelController(pane);
    this.setRootWidget(root);
    context.show(root);
  }
}
