// Offers the ways out of a fight that cannot go on.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Modal } from "../core/navigation/modal";
import { openSupportMail } from "./support_mail";

export class FightErrorModal extends Modal {
  readonly restartFightPressed = new Event("FightErrorModal.restartFightPressed");
  /** The dialog stays: the question whether to leave lies above it. */
  readonly leaveFightPressed = new Event("FightErrorModal.leaveFightPressed");

  /**
   * The id is kept only for the support mail; nothing is looked up by it here.
   */
  constructor(private readonly fightId: string | number) {
    super();
    this.__init();
  }

  private __init(): void {
    const root = loadLayout("ui:fight/fight_scene/error_modal.json");
    // The dialog's own centre is laid on that of its parent, so it stays in the middle at any
    // size.
    root.setAnchor({ self: { x: 0.5, y: 0.5 }, parent: { x: 0.5, y: 0.5 } });
    this.rootWidget = root;
    root.requireChild("btn_left", Button).onClicked.connect(this, this.__handleLeavePressed);
    root.requireChild("btn_middle", Button).onClicked.connect(this, this.__handleRestartPressed);
    root.requireChild("btn_right", Button).onClicked.connect(this, this.__handleSendMailPressed);
  }

  /**
   * Only tells the opener; closing is left to whoever handles the answer to the question.
   */
  private __handleLeavePressed(): void {
    this.leaveFightPressed.notify();
  }

  /**
   * The one button here that closes the dialog itself, and it does so before the restart is
   * announced.
   */
  private __handleRestartPressed(): void {
    this.closed.notify(this);
    this.restartFightPressed.notify();
  }

  /**
   * Leaves the dialog open, so the player can still restart or leave after writing. The id may be
   * a number, so it is turned into text for the mail.
   */
  private __handleSendMailPressed(): void {
    openSupportMail("fightErrorMailTitle", "fightErrorMailText", { fightId: String(this.fightId) });
  }
}
