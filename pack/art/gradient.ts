// Colours along a gradient, as SVG wants them.

/** Evenly spread unless a place from 0 to 1 stands beside them; two more digits give an opacity. */
export type Stops = readonly (string | readonly [colour: string, place: number])[];

export function stopTags(stops: Stops): string {
  return stops
    .map((stop, i) => {
      const [colour, place] = typeof stop === "string" ? [stop, i / (stops.length - 1)] : stop;
      return `<stop offset="${place}" stop-color="${colour.slice(0, 7)}"${opacityOf(colour)}/>`;
    })
    .join("");
}

/** An attribute of its own: not every renderer reads the two digits. */
function opacityOf(colour: string): string {
  if (colour.length < 9) return "";
  return ` stop-opacity="${(Number.parseInt(colour.slice(7), 16) / 255).toFixed(3)}"`;
}
