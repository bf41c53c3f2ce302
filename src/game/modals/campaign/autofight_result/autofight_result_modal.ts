// What an automatic fight has brought, with the offer to fight it again.
import { Event } from "#engine/events/event";
import { Widget } from "#engine/ui/widget";
import type { MissionResultData } from "../../../client/meta/mission_result_data";
import { Modal } from "../../../core/navigation/modal";
import { game } from "../../../globals";
import { AutofightResultController } from "./autofight_result_controller";
import { AutofightResultView } from "./autofight_result_view";

export class AutofightResultModal extends Modal {
  /** Both after `closed`. */
  readonly backPressed = new Event("AutofightResultModal.back");
  readonly repeatPressed = new Event("AutofightResultModal.repeat");
  protected override rootWidget = new Widget();

  /**
   * The view hangs its layout under the root widget, and the controller fills it at once, so the
   * modal keeps no reference to either.
   */
  constructor(data: MissionResultData) {
    super();
    const view = new AutofightResultView(this.rootWidget);
    new AutofightResultController(view, data);
    // Both names exist on the view and on the modal, so one loop forwards them. `closed` comes
    // first, so whoever hears a press finds the closing already announced.
    for (const signal of ["backPressed", "repeatPressed"] as const) {
      view[signal].connect(() => {
        this.closed.notify(this);
        this[signal].notify();
      });
    }
  }

  override onEnter(): void {
    game.services.gameEvents.containerOpened();
  }
}
