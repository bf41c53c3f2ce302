// Says over whatever is on show that the player waits for a lost connection. It needs no files, nor a scene.
import { platform } from "../globals";
import { earlyFont, texts } from "./preload_picture";

export class LineNotice {
  private readonly box = document.createElement("p");

  constructor(holder: HTMLElement) {
    this.box.className = "line_notice";
    this.box.hidden = true;
    holder.append(this.box);
  }

  /** Called every frame. */
  update(): void {
    const { isHeldUp } = platform.loader;
    if (this.box.hidden !== isHeldUp) return;
    this.box.textContent = texts().lineLost;
    Object.assign(this.box.style, earlyFont());
    this.box.hidden = !isHeldUp;
  }
}
