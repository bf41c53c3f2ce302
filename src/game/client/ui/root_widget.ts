// The top of a hub screen's interface: a pane for the screen's own widgets, with the player panel and the back
// button when asked for.
import { loadLayout } from "#engine/reflect/load_layout";
import { Context } from "#engine/ui/context";
import { ImageButton } from "#engine/ui/image_button";
import { Widget } from "#engine/ui/widget";
import { platform } from "#platform/platform";
import type { ClientClasses } from "../../core/client_classes";
import type { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";

export class RootWidget {
  playerPanelController: InstanceType<ClientClasses["PlayerPanelController"]> | undefined;
  private readonly root = new Widget();
  private readonly pane = new Widget();

  constructor() {
    this.pane.setName("pane");
    this.root.addChild(this.pane);
  }

  /** The scene has its context already. */
  addToScene(scene: Scene): void {
    const context = scene.getChildren().find((node) => node instanceof Context);
    if (context) this.root.setCurrentContext(context);
    else platform.log.warn("RootWidget: engine.ui.Context not found for scene");
    scene.setRootWidget(this.root);
  }

  /** What is added later lies above and is touched first. */
  addChild(widget: Widget): void {
    this.pane.addChild(widget);
  }

  showPlayerPanel(): void {
    this.playerPanelController = new game.classes.PlayerPanelController(this.pane);
  }

  /** `onConstruct` gets the button first, to place it. */
  showBackButton(onClick: () => void, onConstruct?: (button: ImageButton) => void): void {
    const button = loadLayout("ui:shared/btn_back.json", ImageButton);
    onConstruct?.(button);
    button.onClicked.connect(onClick);
    this.pane.addChild(button);
  }

  onPause(): void {
    this.playerPanelController?.onPause();
  }

  onResume(): void {
    this.playerPanelController?.onResume();
  }

  getRootWidget(): Widget {
    return this.root;
  }
}
