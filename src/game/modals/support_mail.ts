import { platform } from "#platform/platform";
import { Config } from "../core/config";
import { LocalizedString } from "../core/l10n/localized_string";
import { LocalizedVariableString } from "../core/l10n/localized_variable_string";
import { Platform } from "../core/platform/platform";
import type { TextKey } from "../l10n/strings";

/** Opens a prepared mail. The texts of the tables are written for a link: "%0D%0A" ends a line. */
export function openSupportMail(
  titleKey: TextKey,
  textKey: TextKey,
  details: Record<string, string> = {},
): void {
  const text = new LocalizedVariableString(textKey, {
    clientId: Platform.getStoredClientId(),
    deviceId: Platform.getDeviceId(),
    ...details,
  });
  const subject = new LocalizedString(titleKey);
  platform.host.openUrl(`mailto:${Config.SUPPORT_MAIL}?subject=${subject}&body=${text}`);
}
