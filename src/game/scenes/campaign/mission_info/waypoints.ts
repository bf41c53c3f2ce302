// The way through a mission: a point for each fight, a line between those that are won and dots to the others.
import { Image } from "#engine/ui/image";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { type Length, units } from "#engine/units";
import { Misc } from "../../../core/misc";

const POINT = "0.044vw";
const DOT = "0.012vw";
const PULSE_FRAMES = 60;
const PULSE_SCALE = 1.3;

export class Waypoints extends Widget {
  /** On the way to the next fight. */
  private nextDots: Widget[] = [];
  private frame = 0;

  constructor(lastFightIndex: number, fightCount: number) {
    super();
    this.setSizePolicy(SizePolicy.Fixed);
    this.setSize("0.25vw", "0.08vw");
    this.setAnchor({ x: 0.5, y: 0.425 }, { x: 0.5, y: 0.5 });
    this.__buildWaypointsWidget(lastFightIndex, fightCount);
  }

  private __buildWaypointsWidget(lastFightIndex: number, fightCount: number): void {
    const share = 1 / Math.max(1, fightCount - 1);
    const length = this.getWidth() * share;
    for (let to = 1; to < fightCount; to++) {
      const way = place(new Widget(), [length, "0.014vw"], (to - 1) * share);
      const parts = to <= lastFightIndex ? [makeLine(length)] : makeDots(length);
      for (const part of parts) way.addChild(part);
      if (to === lastFightIndex + 1) this.nextDots = parts;
      this.addChild(way);
    }
    for (let fight = 0; fight < fightCount; fight++) {
      const point = picture(pointName(fight, lastFightIndex));
      this.addChild(place(point, [POINT, POINT], fight * share, 0.5));
    }
  }

  /** Counted in frames. */
  pulse(): void {
    this.frame++;
    const along = Misc.easeExponentialOut((this.frame % PULSE_FRAMES) / PULSE_FRAMES);
    const swollen = Math.round((this.nextDots.length + 1) * along);
    for (const [index, dot] of this.nextDots.entries()) {
      dot.setScale(index === swollen ? PULSE_SCALE : 1);
    }
  }
}

function pointName(fight: number, lastWon: number): string {
  if (fight > lastWon) return "incomplete";
  if (fight === lastWon) return fight === 0 ? "complete" : "complete_right";
  return fight === 0 ? "complete_left" : "complete_middle";
}

function makeLine(length: number): Widget {
  const line = place(picture("complete_line"), [length, "0.01425vw"], 0);
  line.setStyle(Image.StyleFill);
  return line;
}

/** They keep clear of the points at both ends. */
function makeDots(length: number): Widget[] {
  const steps = length / units.map(DOT) - 1;
  const dots: Widget[] = [];
  for (let step = 2; step <= steps - 2; step++) {
    dots.push(place(picture("incomplete_path"), [DOT, DOT], step / steps));
  }
  return dots;
}

function picture(name: string): Image {
  const image = new Image();
  image.setBitmap(`textures:ui/mission_progress/ico_fight_${name}`);
  image.setStyle(Image.StyleFit);
  return image;
}

/** At half the parent's height; `x` and `ownX` are shares of its and of the widget's width. */
function place<T extends Widget>(widget: T, size: [Length, Length], x: number, ownX = 0): T {
  widget.setSizePolicy(SizePolicy.Fixed);
  widget.setSize(...size);
  widget.setAnchor({ x, y: 0.5 }, { x: ownX, y: 0.5 });
  return widget;
}
