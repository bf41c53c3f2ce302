/*
 * Fills a playground stage with sample emitters, each built from a plain record instead of a
 * particle file. The fire and the fountain emit where they stand, two trails sway side by side to
 * show what `free` changes, and a burst is restarted by its own timer.
 */
import type { PlayScene } from "#tools/playground/play_scene";
import { moveBy, repeatForever, sequence } from "../actions/actions";
import { easeSineInOut } from "../actions/easing";
import { LabelNode } from "../text/label_node";
import { ParticleSystem } from "./particle_system";

const FIRE = {
  rate: 80,
  max: 120,
  life: [0.9, 0.3],
  angle: [90, 12],
  speed: [130, 40],
  size: [46, 12],
  endSize: 6,
  color: [255, 150, 40, 220],
  endColor: [200, 30, 20, 0],
  area: { x: 26, y: 4 },
  blend: "add",
};

/**
 * Shot straight up at 420 against a pull of 500, a drop peaks after 0.84 s and is nearly back at
 * its starting height when its 1.6 s end.
 */
const FOUNTAIN = {
  rate: 120,
  max: 300,
  life: 1.6,
  angle: [90, 14],
  speed: [420, 60],
  gravity: { x: 0, y: -500 },
  size: [14, 6],
  color: [120, 200, 255, 255],
};

const TRAIL = { rate: 60, life: 1.2, speed: [20, 20], angle: [0, 180], size: 24, endSize: 2 };
const BURST = {
  duration: 0.05,
  burst: 40,
  rate: 0,
  life: [0.8, 0.3],
  angle: [0, 180],
  speed: [180, 80],
  size: 20,
  endSize: 4,
  color: [243, 193, 74, 255],
};

export const scene: PlayScene = {
  title: "Particles: fire, fountain, trails that stay and that follow, bursts",
  open(stage) {
    stage.add(new ParticleSystem(FIRE), 200, 150);
    stage.add(new ParticleSystem(FOUNTAIN), 500, 150);
    // A function, so that each trail runs an action of its own.
    const sway = () =>
      repeatForever(sequence(easeSineInOut(moveBy(1, 300, 0)), easeSineInOut(moveBy(1, -300, 0))));
    [true, false].forEach((free, row) => {
      const trail = new ParticleSystem({ ...TRAIL, free, color: [90, free ? 255 : 120, 200, 255] });
      stage.add(trail, 800, 250 + row * 150);
      trail.runAction(sway());
      stage.add(new LabelNode(free ? "free" : "following", "Arial", 24), 720, 250 + row * 150);
    });
    const burst = new ParticleSystem(BURST);
    stage.add(burst, 1000, 620);
    // The burst does not remove itself when finished, so the node and its timer are still there to
    // start it again each second.
    burst.schedule(() => burst.resetSystem(), 1);
  },
};
