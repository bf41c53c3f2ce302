// What the clan screens have in common: background, player panel, the way back and a panel to stand on.
import { loadLayout } from "#engine/reflect/load_layout";
import type { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import type { Envelope } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import type { Scene as StageScene } from "#platform/nodes/scene";
import { platform } from "#platform/platform";
import { ClansWorkflow } from "../../client/meta/clans/clans_workflow";
import { addBackButton, sideMargin } from "../../client/ui/buttons/back_button";
import { ButtonsFactory } from "../../client/ui/buttons/buttons_factory";
import { ShowSuccessFalseModal } from "../../client/ui/dialogs/show_success_false_modal";
import { UserDialog } from "../../client/ui/dialogs/user_dialog";
import { PlayerPanelController } from "../../client/ui/menu/player_panel_controller";
import { LocalizedString } from "../../core/l10n/localized_string";
import { Navigator } from "../../core/navigation/navigator";
import { giveRoot } from "../../core/navigation/root_of";
import { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";
import type { TextKey } from "../../l10n/strings";

export class ClanScreen extends Scene {
  protected readonly __workflow = ClansWorkflow.shared();
  protected readonly root: Widget;
  protected readonly pane = new Widget();
  /** The player's, as the screen was built. */
  private readonly ownClanId = game.PlayerEntity.clanId || undefined;

  /** `hasTabs`: the panel leaves room for them. */
  constructor(hasTabs: boolean) {
    super();
    Scene.attachBackground(this, "textures:ui/leaderboard/bg_platform_horizon");
    this.root = giveRoot(this);
    this.pane.setName("pane");
    this.root.addChild(this.pane);
    this.pane.addChild(loadLayout(`ui:clans/${hasTabs ? "panel_under_tabs" : "panel"}.json`));
    addBackButton(this.pane, () => Navigator.navigateBack());
    new PlayerPanelController(this.root);
  }

  /** What was built before he joined or left a clan offers what he can't do any more. */
  override outdates(beneath: StageScene): boolean {
    return beneath instanceof ClanScreen && beneath.ownClanId !== this.ownClanId;
  }

  /** `top` as a share of the screen's height; `edge` 1 puts the widget's lower edge there. */
  protected addCentred(widget: Widget, top: number, edge = 0): void {
    widget.setAnchor({ parent: { x: 0.5, y: top }, self: { x: 0.5, y: edge } });
    this.pane.addChild(widget);
  }

  /** In the lower right corner. */
  protected addMainButton(name: string, caption: TextKey, onClick: () => void): Button {
    const text = new LocalizedString(caption);
    const button = new ButtonsFactory().positiveButton({ name, text, font_size: 20 });
    button.setAnchor({ parent: { x: 1 - sideMargin(), y: 0.984 }, self: { x: 1, y: 1 } });
    button.onClicked.connect(() => onClick());
    this.pane.addChild(button);
    return button;
  }

  protected tell(text: TextKey, onRead?: () => void): void {
    new UserDialog(new LocalizedString(text)).tell(this.root, onRead);
  }

  /** Without an answer when none came. */
  protected tellRefusal(answer?: Envelope, text?: TextKey): void {
    if (answer) platform.log.log(`Clans: refused with ${answer.errorMessage}`);
    ShowSuccessFalseModal(this.root, undefined, text && new LocalizedString(text));
  }
}

export function readAll<Held>(texts: readonly string[]): Held[] {
  return texts.map((text) => SerializationService.deserialize<Held>(text));
}
