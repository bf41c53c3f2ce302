// The layer's one global object. Files inside this folder import it from here; everybody else takes it
// from platform.ts, which fills it.
import type { Platform } from "./platform";

/** Empty until startPlatform or startHeadlessPlatform has run. */
export const platform = {} as Platform;
