// The shape of each act's road. A digit is a point's height on the map, from 0 at the top to 8 at the bottom, and
// each point lies one stride on from the last: the steeper, the less far to the right. Before a digit "<" turns
// back, "|" goes straight up or down and ">" leaps a whole stride to the right. A branch stands in brackets behind
// the point where it leaves; the gate and the road behind it follow the main road. The act's story hangs over the
// first two points, so they lie low. A gate's notice hangs between it and the map's middle, so its neighbours keep
// to the edge.
export const ROADS: Readonly<Record<string, string>> = {
  // Stairs out of the pit.
  arc00: "7 8 >4 >0",
  // Over roofs and down to the throne.
  arc01: `7 8 8 5 2 2 2 6 6 6 2 0 0 4 4 0 0 1 4 4 1 1 3 3 5 5 6(2 1) 8 8 8
    7 8 5 2 0 2 5 8 8`,
  // A serpent that coils its tail.
  arc02: `8 8 7 4 1 0 1 4 7 8 8(4) 8 6 3 1 0 0 0(4) 0 2 5 7 8 8 7 5(8) 2 0 0 2 5 7 8 8 7(3) 8 8
    7 8 8 4 0 0 4 <4 <8`,
  // Pyramids and their terraces.
  arc03: `8 8 8 6 4 6 8 8 6 4 2 4 6 8 8(4) 8 6 4 2 0 2 4 6 8 8 5 5(1) 8 8 5 5 2 2 2(6 8 7) 0 0 2 2 5 5 8 8
    6 4 2(6) 0 2 4 6 8
    7 8 5 5 2 0 3 6 8`,
  // From star to star.
  arc04: `8 6 >8 >3 >6 >1 0 >4 >0 >5 8 >4 >8 7 >2(6) 0 >4 >1 >6 8(4) 8 >3 0 >5 >1 >7 8 >4 >1(5 8) 0 2 0 >5
    >2 >8 >4 >8 6 >8(4 1 0) 8 7 8 >4 >0 2(6) 0 >5 8 6(2 0 2 0) 8 7 8 8
    7 8 >3 0 >5 8 >4 >0 >6`,
  // Waves that rise and break.
  arc05: `8 8 6 3 0 0 <4 8 8(4) 8 6 3 1(5) 0 1 4 8 8(4) 8 6 3 1 0(4 6) 0 1 4 7 7(3 1 0 1 0) 8 7 8 6
    5(8 8 8) 3 1 0 0 <4 8 8 6 3 1(5) 0 0
    1 0 0 <4 8 8 6 3 0`,
  // Streets and blind alleys.
  arc06: `8 8 8 8 |4 |0 0 0 |4 4 4(|0 0) |8 8 8 8 |4(|0) 4 4 |0 0(|4 |8) 0 0 |4 4(|0 0) |8 8 8 8 |4 |0 0
    0(|4 4) 0 0 |4 |8 8 8(|4) 8 |4 4 4(|8 8) |0 0 0(|4) 0 |4 4
    4 |8 8 8 |4 |0 0 0 |4`,
  // Every branch is the road's image in a mirror; at last the mirror breaks.
  arc07: `8 7 6 5 4 4(1 0) 7 8 7 5 4 4(7 8 7) 1 0 1 3 4 4(1 0 0 1) 7 8 8 7 4(7 8 8 7) 1 0 0 1 4(1 0 1) 7 8 7
    5 4 4(7 8 8 7) 1 0 0 1 4 >8 >1 >7 >2 >5 4`,
};
