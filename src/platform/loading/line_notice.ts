// Says over whatever is on show that the player waits for a lost connection, or for a lost graphics card. It needs no
// files, nor a scene.
import { platform } from "../globals";
import { earlyFont, texts } from "./preload_picture";

export class LineNotice {
  private readonly box = document.createElement("p");
  private shown: "pictureLost" | "lineLost" | undefined;

  constructor(holder: HTMLElement) {
    this.box.className = "line_notice";
    this.box.hidden = true;
    holder.append(this.box);
  }

  /** Called every frame. */
  update(isPictureLost: boolean): void {
    const text = isPictureLost ? "pictureLost" : platform.loader.isHeldUp ? "lineLost" : undefined;
    if (text === this.shown) return;
    this.shown = text;
    this.box.hidden = !text;
    if (!text) return;
    this.box.textContent = texts()[text];
    Object.assign(this.box.style, earlyFont());
  }
}
