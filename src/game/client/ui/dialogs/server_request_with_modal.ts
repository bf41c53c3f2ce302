// Runs a call to the server so that a second tap does not send it again, and tells the player when the
// server cannot be reached.
import { Widget } from "#engine/ui/widget";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { Endpoint } from "../../../core/network/server";
import type { OnAnswer, OnFailure } from "../../../core/network/transport";
import type { TextKey } from "../../../l10n/strings";
import { UserDialog } from "./user_dialog";

interface Call<Data, Answer, Context> {
  name: string;
  request: Endpoint<Data, Answer>;
  data: Data;
  context: Context;
  onSucceed: OnAnswer<Answer, Context> | undefined;
  onFailed: OnFailure<Context> | undefined;
  host: Widget;
  failureText: TextKey;
}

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
  failureText: TextKey = "dialog_server_fail",
): void {
  if (host.findChildByName(name, true)) return;
  const call = { name, request, data, context, onSucceed, onFailed, host, failureText };
  new ServerRequestModal(call).start();
}

/** One call, from its start to its answer or failure. */
class ServerRequestModal<Data, Answer, Context> {
  /** Never seen: it only bears the call's name under the host. */
  private readonly marker = new Widget();

  constructor(private readonly call: Call<Data, Answer, Context>) {
    this.marker.setName(call.name);
    this.marker.setHidden(true);
  }

  start(): void {
    const { request, data, context, onSucceed, host } = this.call;
    host.addChild(this.marker);
    request(
      data,
      context,
      (answer) => {
        this.close();
        onSucceed?.(answer, context);
      },
      () => {
        this.close();
        this.tellFailure();
      },
    );
  }

  close(): void {
    this.marker.removeFromParent();
  }

  /** The dialog bears the call's name until the player has closed it. */
  private tellFailure(): void {
    const { name, context, onFailed, host, failureText } = this.call;
    const dialog = new UserDialog(new LocalizedString(failureText));
    dialog.ui.require("root", Widget).setName(name);
    dialog.tell(host, () => onFailed?.(context));
  }
}
