/*
 * Paints tiny plates and reads single pixels back, to pin down what ink lines, averaged edges and
 * opacity leave in the final bytes.
 */
import { describe, expect, it } from "vitest";
import { Plate } from "./plate";

/** "rrggbb alpha" of a pixel. */
function pixel(plate: Plate, x: number, y: number): string {
  const { width, data } = plate.pixels();
  const at = (y * width + x) * 4;
  const colour = [...data.subarray(at, at + 3)].map((c) => c.toString(16).padStart(2, "0"));
  return `${colour.join("")} ${data[at + 3]}`;
}

const leftOf = (edge: number) => (x: number) => (x < edge ? "#ff8800" : undefined);

describe("Plate", () => {
  it("draws its line outside the shape", () => {
    // A width of 2 fills pixels 4 and 5, so 6 is the first empty one.
    const plate = new Plate(8, 8, 2).paint(leftOf(4), { colour: "#102030", width: 2 });
    expect(pixel(plate, 3, 4)).toBe("ff8800 255");
    expect(pixel(plate, 4, 4)).toBe("102030 255");
    expect(pixel(plate, 6, 4)).toBe("000000 0");
  });

  it("fades at an edge that cuts a pixel, without darkening it", () => {
    // Half of the pixel's points are covered: 127.5 rounds to 128.
    expect(pixel(new Plate(8, 8, 2).paint(leftOf(3.5)), 3, 4)).toBe("ff8800 128");
  });

  it("lets what lies below shine through by the layer's opacity", () => {
    // White at 0.4 over black is 102, or 66 in hex.
    const plate = new Plate(8, 8, 2).paint(() => "#000000").paint(() => "#ffffff", undefined, 0.4);
    expect(pixel(plate, 2, 2)).toBe("666666 255");
  });
});
