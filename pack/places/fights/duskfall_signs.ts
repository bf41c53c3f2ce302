// What the occupiers hang up wherever they come: their setting sun on banners and posters.
import { box, path, repeated } from "../kit/shapes";

const RED = "#b82a3a";

/**
 * A half disc stands on y, with three bars below it whose half widths shrink from 1.15 to 0.8 and
 * 0.45 of the radius. The sign reaches 0.92 of the radius below y.
 */
function settingSun(x: number, y: number, radius: number, colour: string): string {
  return (
    path(`M${x - radius} ${y}a${radius} ${radius} 0 0 1 ${radius * 2} 0Z`, colour) +
    repeated(3, (i) => {
      const half = radius * (1.15 - i * 0.35);
      return box(x - half, y + radius * (0.16 + i * 0.3), half * 2, radius * 0.16, colour);
    })
  );
}

/**
 * Height is measured to the two tips; the notch between them cuts up by half the width. The shaded
 * strip stops where its inner side meets that slanting edge.
 */
export function banner(x: number, top: number, width: number, height: number): string {
  const half = width / 2;
  return (
    path(`M${x - half} ${top}h${width}v${height}l${-half} ${-half}l${-half} ${half}Z`, RED) +
    box(x + half * 0.6, top, half * 0.4, height - half * 0.4, "#1c1030", 0.2) +
    box(x - half - 4, top - 4, width + 8, 5, "#241c34") +
    settingSun(x, top + height * 0.4, width * 0.32, "#ffe8c8")
  );
}

/**
 * All measures follow from the width, so the poster keeps its shape at any size.
 */
export function poster(x: number, top: number, width: number): string {
  const left = x - width / 2;
  return (
    box(left, top, width, width * 1.35, "#f0e0c0") +
    settingSun(x, top + width * 0.45, width * 0.3, RED) +
    repeated(3, (i) =>
      box(
        left + width * 0.15,
        top + width * (0.88 + i * 0.14),
        width * 0.7,
        width * 0.06,
        "#3a2838",
      ),
    )
  );
}
