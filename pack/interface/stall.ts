// What makes the shop a stall: the awning behind its tabs and the counter that its shelf stands on.
import { INK } from "../art/ink";
import { type Draw, type Picture, picturesOf } from "./picture";
import { GOLD } from "./theme";

const ui = picturesOf("textures_ui");
/** A little more than the widest screen. */
const WIDTH = 1380;
/**
 * Stripe and board must both divide WIDTH: 1380 gives 46 stripes and 10 boards. `Array.from` drops
 * a fraction, so another width would leave a bare strip at the right.
 */
const STRIPE = 30;
const BOARD = 138;

const awning: Draw = (pen, width, height) => {
  // With a height of 116 the hem is at 88 and the scallops hang 16 below it, to 104. The shadow,
  // painted first, shows beneath them.
  const hem = height - 28;
  const stripes = Array.from({ length: width / STRIPE }, (_, i) => {
    const cloth = i % 2 ? ["#240a28", "#6a1438", "#8a1c40"] : ["#2c0a2a", "#9c1c44", "#c42a50"];
    const outline = `M${i * STRIPE} -4h${STRIPE}V${hem}a${STRIPE / 2} 16 0 0 1 ${-STRIPE} 0Z`;
    return (
      pen.inked(outline, pen.down(cloth), 1) +
      pen.rect(i * STRIPE, hem - 6, STRIPE, 4, 0, "#f0a52c")
    );
  });
  return pen.rect(0, hem, width, 28, 0, pen.down(["#0a0620c0", "#0a062000"])) + stripes.join("");
};

const counter: Draw = (pen, width, height) => {
  const boards = Array.from({ length: width / BOARD }, (_, i) => {
    // Each panel is 120 wide with 9 free on both sides, so neighbours stand 18 apart.
    const x = i * BOARD + 9;
    return (
      pen.rect(x, 52, BOARD - 18, height - 60, 8, INK, 0.75) +
      pen.rect(x + 3, 55, BOARD - 24, height - 66, 6, pen.down(["#4a2420", "#6e3a26"])) +
      pen.inked(`M${x + BOARD / 2 - 9} 73l8 8l-8 8l-8 -8Z`, pen.down(GOLD), 1.4)
    );
  });
  // The ink at the bottom of the pile stays visible where the bands leave gaps, at 0 to 3 and 38
  // to 41, and so draws the dark lines between them.
  return (
    pen.rect(0, 0, width, height, 0, INK) +
    pen.rect(0, 3, width, 26, 0, pen.down(["#7a4226", "#c4803e"])) +
    pen.rect(0, 29, width, 9, 0, pen.down(["#e8ac5c", "#8a4c26"])) +
    pen.rect(0, 41, width, height - 41, 0, pen.down(["#3a1c1c", ["#7a4226", 0.2], "#55291e"])) +
    boards.join("")
  );
};

export const stall: readonly Picture[] = [
  ui("shop/awning", [WIDTH, 116], awning),
  ui("shop/counter", [WIDTH, 118], counter),
];
