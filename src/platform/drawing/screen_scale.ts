import { platform } from "../globals";
import { graphics } from "./graphics";

/** Device pixels for a design pixel: text is drawn at this resolution. 1 without a page. */
export function screenScale(): number {
  const renderer = graphics()?.renderer;
  if (!renderer) return 1;
  const design = platform.view.getDesignSize();
  const scale = Math.min(
    renderer.canvas.width / design.width,
    renderer.canvas.height / design.height,
  );
  // Steps, so that a window dragged to its new size does not draw all texts anew each time.
  return Number.isFinite(scale) ? Math.min(4, Math.max(0.5, Math.round(scale * 32) / 32)) : 1;
}
