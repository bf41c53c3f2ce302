// What a won mission has brought, as a container in the treasury that the player opens with a tap.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import type { FightResultRewards } from "../../../client/meta/mission_result_data";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { giveRoot, rootOf } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { type Loot, OpenContainersController } from "./open_containers_controller";

const TUTORIAL = "exp_sphere_loot";

export class OpenContainersScene extends Scene {
  /** The player has seen the loot. */
  readonly finished = new Event("open_containers.finished");
  private readonly loot: Loot;

  constructor({ items, consumables, hard }: FightResultRewards) {
    super();
    // Kinds that the result lacks become an empty list or 0, so the log can read lengths without
    // checks. This must stand before `buildUi`, which hands the loot to the controller and to the
    // tutorial's condition.
    this.loot = { items: items ?? [], consumables: consumables ?? [], hard: hard ?? 0 };
    Scene.attachBackground(this, "textures_ui:mission_result/bg_collectloot");
    this.buildUi();
  }

  override onEnter(): void {
    super.onEnter();
    // The next screen could not be had, and the container has gone.
    if (this.__initialized) addBackButton(rootOf(this), () => Navigator.navigateBack());
    // Set only after the check above, so that an entry does not find the mark it makes itself.
    this.__initialized = true;
    const { items, consumables, hard } = this.loot;
    // `hard` is an amount already, while the other two are lists and give their lengths.
    const counts = `items: ${items.length} consumables: ${consumables.length} hard: ${hard}`;
    game.LogService.addEntry(TransitionLog.OpenContainers, counts);
  }

  override onExit(): void {
    super.onExit();
    // Listeners last for one stay on the screen: whoever wants `finished` after the scene is
    // entered again has to connect anew.
    this.finished.disconnectAll();
  }

  /**
   * The scene goes along as the tutorial's context.
   */
  startTutorial(): void {
    game.services.tutorialService.startTutorial(TUTORIAL, { scene: this });
  }

  /**
   * Wires the controller to the widgets: opening hides the container and its header, and closing
   * the modal ends in `finished`.
   */
  private buildUi(): void {
    const root = new Widget();
    const pane = new Widget(root);
    pane.setName("pane");
    const container = loadLayout("ui:campaign/mission_result/container.json");
    const header = loadLayout("ui:campaign/mission_result/header.json");
    for (const part of [container, header]) pane.addChild(part);

    const btn_chest = container.requireChild("btn_chest", Button);
    const controller = new OpenContainersController(this.loot, { btn_chest });
    pane.addComponent(controller);
    // Both parts are hidden rather than removed, and nothing here shows them again, so an opened
    // chest cannot be tapped a second time.
    controller.chestIsOpened.connect(() => {
      for (const part of [container, header]) part.setHidden(true);
    });
    controller.rewardsViewed.connect(() => this.finished.notify());
    // Whether the tutorial is needed is settled now, while the scene is built, but it starts only
    // at the opening. Connected after the listener that hides the chest, and notified after the
    // modal is requested.
    if (this.isTutorialNeeded()) controller.chestIsOpened.connect(() => this.startTutorial());
    giveRoot(this, 0, root);
  }

  private isTutorialNeeded(): boolean {
    // The condition is given the consumables alone; items and hard currency have no part in the
    // question.
    const context = { lootConsumables: this.loot.consumables };
    return game.services.tutorialService.isTutorialNeeded(TUTORIAL, context);
  }
}
