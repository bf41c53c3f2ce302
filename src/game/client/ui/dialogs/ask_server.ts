// How a screen asks the server: one call at a time, and whatever goes wrong is told to the player.
import type { TextValue } from "#engine/ui/text_style";
import type { Widget } from "#engine/ui/widget";
import type { Envelope } from "#game_core/proto/api";
import type { Endpoint } from "../../../core/network/server";
import type { TextKey } from "../../../l10n/strings";
import { ServerRequestWithModal } from "./server_request_with_modal";
import { ShowSuccessFalseModal } from "./show_success_false_modal";

export interface Question<Answer> {
  /** Nothing is sent while a call of this name is under way on the host. */
  name: string;
  /** The dialogs are laid on it: mostly the screen's root widget. */
  host: Widget;
  /** For an answer that tells it otherwise than by its `success`. */
  isGranted?: (answer: Answer) => boolean;
  onGranted?: (answer: Answer & { success: true }) => void;
  /** Once the player has read that it was refused (with the answer) or got no answer (without). */
  onFailed?: (refusal?: Answer) => void;
  /** In place of the usual words for a refusal. */
  refusalText?: (refusal: Answer) => TextValue | undefined;
  /** In place of the usual words when there is no answer. */
  failureText?: TextKey;
}

export function askServer<Data, Answer extends Envelope>(
  request: Endpoint<Data, Answer>,
  data: NoInfer<Data>,
  {
    name,
    host,
    isGranted = ({ success }) => success,
    onGranted,
    onFailed,
    refusalText,
    failureText,
  }: NoInfer<Question<Answer>>,
): void {
  const onAnswer = (answer: Answer) => {
    if (isGranted(answer)) onGranted?.(answer as Answer & { success: true });
    else ShowSuccessFalseModal(host, () => onFailed?.(answer), refusalText?.(answer));
  };
  const onFailure = () => onFailed?.();
  ServerRequestWithModal(name, request, data, undefined, onAnswer, onFailure, host, failureText);
}
