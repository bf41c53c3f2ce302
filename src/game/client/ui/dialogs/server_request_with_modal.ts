// Runs a call to the server so that a second tap does not send it again, and tells the player when the
// server cannot be reached.
import { Widget } from "#engine/ui/widget";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { Endpoint } from "../../../core/network/server";
import type { OnAnswer, OnFailure } from "../../../core/network/transport";
import { UserDialog } from "./user_dialog";

/**
 * Does nothing while a widget of that name lies anywhere under the host: the call is under way, or its
 * failure is still being told. A refusal is an answer, too: look at `success`.
 */
export function ServerRequestWithModal<Data, Answer, Context>(
  name: string,
  request: Endpoint<Data, Answer>,
  data: Data,
  context: Context,
  onSucceed: OnAnswer<Answer, Context> | undefined,
  onFailed: OnFailure<Context> | undefined,
  host: Widget,
): void {
  if (host.findChildByName(name, true)) return;
  const marker = new Widget();
  marker.setName(name);
  marker.setHidden(true);
  host.addChild(marker);
  request(
    data,
    context,
    (answer, context) => {
      marker.removeFromParent();
      onSucceed?.(answer, context);
    },
    (context) => {
      marker.removeFromParent();
      tellFailure(name, host, () => onFailed?.(context));
    },
  );
}

/** The dialog bears the call's name until the player has closed it. */
function tellFailure(name: string, host: Widget, onRead: () => void): void {
  const dialog = new UserDialog(new LocalizedString("dialog_server_fail"));
  dialog.ui.require("root", Widget).setName(name);
  dialog.tell(host, onRead);
}
