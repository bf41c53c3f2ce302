// Brings the end of a fight to the server while its last blows are shown. What was won must not be lost with
// the connection: a report that fails is sent again as it was, for as long as the player wants, also after a new login.
import { Widget } from "#engine/ui/widget";
import type { Envelope } from "#game_core/proto/api";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { rootOf } from "../../../core/navigation/root_of";
import type { Scene } from "../../../core/navigation/scene";
import { forgetUnheard, keepUnheard, type Message } from "../../../core/network/unheard_messages";
import type { TextKey } from "../../../l10n/strings";
import { UserDialog } from "../../ui/dialogs/user_dialog";

interface Errand<Answer> {
  message: Message;
  /** Called for each try, and sends the same message each time: the server then answers alike and pays once. */
  send(onAnswer: (answer: Answer) => void, onFailure: () => void): void;
  /** The server has granted it, and all has been seen. */
  onDone(answer: Answer & { success: true }): void;
  /** The player would rather leave than try again. */
  onGivenUp(): void;
}

export class FightEndReport<Answer extends Envelope> {
  readonly waiting = { server: true, visuals: true };
  /** What the last try has led to, until the player is free to see it. */
  private outcome: (() => void) | undefined;

  constructor(
    private readonly scene: Scene,
    private readonly errand: Errand<Answer>,
  ) {}

  send(): void {
    // Before it leaves: when the session ends meanwhile, nobody hears of it here.
    keepUnheard(this.errand.message);
    this.errand.send(
      (answer) => {
        forgetUnheard(this.errand.message);
        this.waiting.server = !answer.success;
        if (answer.success) this.settle(() => this.errand.onDone({ ...answer, success: true }));
        else this.settle(() => this.offerAnotherTry("dialog_server_success_false"));
      },
      () => this.settle(() => this.offerAnotherTry("fight_end_not_sent")),
    );
  }

  /** The last blow and the closing story are over: nothing would lie above a dialog now. */
  visualsEnded(): void {
    this.waiting.visuals = false;
    if (this.outcome) this.settle(this.outcome);
    else this.scene.showLoader();
  }

  private settle(outcome: () => void): void {
    this.outcome = this.waiting.visuals ? outcome : undefined;
    if (this.waiting.visuals) return;
    this.scene.hideLoader();
    outcome();
  }

  private offerAnotherTry(reason: TextKey): void {
    const dialog = new UserDialog(new LocalizedString(reason), [
      { text: new LocalizedString("btn_leave"), value: UserDialog.ResultCancel },
      { text: new LocalizedString("btn_try_again"), value: UserDialog.ResultOk },
    ]);
    // It would give the fight up without saying so.
    dialog.ui.require("btn_close", Widget).setHidden(true);
    dialog.finished.connect(() => {
      dialog.close();
      if (dialog.getResult() === UserDialog.ResultOk) {
        this.scene.showLoader();
        this.send();
      } else {
        forgetUnheard(this.errand.message);
        this.errand.onGivenUp();
      }
    });
    dialog.show(rootOf(this.scene));
  }
}
