// Particles as a node: made from a particle file's URL or its content, and emitting from then on.

import { graphics } from "../drawing/graphics";
import { packColor, QuadPicture, type TextureCorners } from "../drawing/quad_batch";
import { QuadView } from "../drawing/quad_view";
import { Texture } from "../drawing/texture";
import {
  type AffineTransform,
  DEGREE,
  IDENTITY,
  invertTransform,
  joinTransforms,
} from "../geometry";
import { platform } from "../globals";
import { SceneNode } from "../nodes/scene_node";
import type { Visited } from "../nodes/visit";
import { ParticleSimulation, readParticleRecord } from "./particle_simulation";

const WHOLE: TextureCorners = { left: 0, top: 0, right: 1, bottom: 1 };

export class ParticleSystem extends SceneNode implements Visited {
  /** Takes itself off its parent once nothing lives and nothing will be born. */
  autoRemoveOnFinish = false;
  /** Particles stay where they were born while the emitter moves. */
  free = false;

  /** Undefined for a broken file: then there are no particles. */
  readonly simulation: ParticleSimulation | undefined;
  private readonly quads = new QuadPicture();
  private readonly texture: Texture | undefined;
  private lastPlace: AffineTransform | undefined;
  private steppedFrame = -1;
  private readonly quadPlace: AffineTransform = { ...IDENTITY };

  constructor(source: string | object) {
    super();
    const content = typeof source === "string" ? platform.loader.getContent(source) : source;
    try {
      const record = readParticleRecord(content);
      this.simulation = new ParticleSimulation(record, platform.random);
      this.free = record.free;
      this.texture = pictureOf(record.texture, typeof source === "string" ? source : undefined);
      const view = QuadView.for(this.quads, () => this.write());
      if (view) view.container.blendMode = record.blend;
      this.setPicture(view?.container);
    } catch (error) {
      const name = typeof source === "string" ? ` "${source}"` : "";
      platform.log.error(`Particle file${name} cannot be shown: ${(error as Error).message}`);
    }
  }

  override onEnter(): void {
    if (this.isRunning()) return;
    super.onEnter();
    this.scheduleUpdate();
  }

  /** Living particles finish. */
  stopSystem(): void {
    this.simulation?.stop();
  }

  /** From the beginning, also after its end. */
  resetSystem(): void {
    this.simulation?.restart();
  }

  override update(dt: number): void {
    this.step(dt);
  }

  /** Below a node that is drawn by hand nobody calls `update`: being drawn moves the particles, once a frame. */
  onVisit(): void {
    if (this.isRunning()) return;
    this.step(platform.director.getLastFrameInterval());
  }

  private step(seconds: number): void {
    const frame = platform.director.getFrameNumber();
    if (frame === this.steppedFrame) return;
    this.steppedFrame = frame;
    this.leaveFreeOnesBehind();
    this.simulation?.step(seconds);
    if (this.autoRemoveOnFinish && (this.simulation?.isFinished ?? true)) this.removeFromParent();
  }

  private leaveFreeOnesBehind(): void {
    if (!this.free) {
      this.lastPlace = undefined;
      return;
    }
    const place = this.getNodeToWorldTransform();
    if (this.lastPlace && !isSame(place, this.lastPlace)) {
      this.simulation?.carry(joinTransforms(invertTransform(place), this.lastPlace));
    }
    this.lastPlace = place;
  }

  /** Right before drawing: the emitter may have moved since its step. */
  private write(): void {
    const { simulation, texture, quads, quadPlace } = this;
    if (!simulation || !texture) return;
    this.leaveFreeOnesBehind();
    quads.clear();
    const { color, endColor } = simulation.record;
    for (let index = 0; index < simulation.count; index++) {
      const particle = simulation.particles[index]!;
      const share = particle.age / particle.life;
      const size = particle.startSize + (particle.endSize - particle.startSize) * share;
      const turn = particle.spin * DEGREE;
      // The picture's rows run downwards, the node's coordinates upwards.
      quadPlace.a = Math.cos(turn);
      quadPlace.b = quadPlace.c = -Math.sin(turn);
      quadPlace.d = -quadPlace.a;
      quadPlace.tx = particle.x;
      quadPlace.ty = particle.y;
      const tint = packColor(
        color[0] + (endColor[0] - color[0]) * share,
        color[1] + (endColor[1] - color[1]) * share,
        color[2] + (endColor[2] - color[2]) * share,
        color[3] + (endColor[3] - color[3]) * share,
      );
      quads.addQuad(texture, quadPlace, -size / 2, -size / 2, size, size, WHOLE, tint);
    }
  }

  protected override layoutPicture(): void {}
}

function isSame(one: AffineTransform, other: AffineTransform): boolean {
  return (
    one.tx === other.tx &&
    one.ty === other.ty &&
    one.a === other.a &&
    one.b === other.b &&
    one.c === other.c &&
    one.d === other.d
  );
}

/** The picture lies beside the file; when only the content is known, any held picture of that name will do. */
function pictureOf(name: string | undefined, url: string | undefined): Texture {
  if (!name) return softDot();
  if (url) return platform.textures.addImage(url.replace(/[^/]*$/, name));
  const held = platform.textures.findByFileName(name);
  if (!held) platform.log.error(`Particle picture "${name}" is not loaded: a soft dot stands in`);
  return held ?? softDot();
}

let dot: Texture | undefined;

function softDot(): Texture {
  if (dot) return dot;
  const size = 64;
  const made = new Texture("soft dot", size, size);
  const pixi = graphics()?.pixi;
  if (!pixi) return made;
  const canvas = document.createElement("canvas");
  canvas.width = canvas.height = size;
  const surface = canvas.getContext("2d")!;
  const light = surface.createRadialGradient(size / 2, size / 2, 0, size / 2, size / 2, size / 2);
  light.addColorStop(0, "rgba(255, 255, 255, 1)");
  light.addColorStop(0.4, "rgba(255, 255, 255, 0.6)");
  light.addColorStop(1, "rgba(255, 255, 255, 0)");
  surface.fillStyle = light;
  surface.fillRect(0, 0, size, size);
  made.source = new pixi.CanvasSource({ resource: canvas });
  dot = made;
  return made;
}
