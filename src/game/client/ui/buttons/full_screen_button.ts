// Takes the page into full screen and out of it. The application fits itself to every such change on its own.
import type { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { platform } from "#platform/platform";
import { TransitionLog } from "../../../core/log/transition_log";
import { game } from "../../../globals";

/** Its child "img_fullscreen" follows the page, which may change by its own key or on another screen. */
export function connectFullScreenButton(button: Button): void {
  const { host } = platform;
  button.setHidden(platform.isNative || !host.canBeFullScreen());
  button.onClicked.connect(() => {
    if (host.isFullScreen()) host.exitFullScreen();
    else host.requestFullScreen(logChange);
  });
  const sign = button.requireChild("img_fullscreen", Image);
  const update = () => {
    const picture = `textures_ui:icons/ico_${host.isFullScreen() ? "normal" : "full"}_scr`;
    if (sign.getBitmap()?.getId() !== picture) sign.setBitmap(picture);
  };
  update();
  button.addComponent({ update });
}

function logChange(): void {
  const { Fullscreen, Windowed } = TransitionLog;
  game.LogService.addEntry(platform.host.isFullScreen() ? Fullscreen : Windowed);
}
