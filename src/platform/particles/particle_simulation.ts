// Birth, flight and death of particles; no picture and no clock. Coordinates are y-up, angles in degrees.

import { type AffineTransform, DEGREE, type Point } from "../geometry";

/** A number, or one that varies: [v, s] is v plus or minus s. */
export type Spread = number | readonly [number, number];
type ColorChannels = readonly [number, number, number, number];

/** What a particle file holds; unknown keys are ignored. */
export interface ParticleRecord {
  /** Seconds of emission; -1 is endless. */
  duration: number;
  /** Born at once at each start. */
  burst: number;
  /** Particles a second. */
  rate: number;
  max: number;
  life: Spread;
  /** 0 right, 90 up. */
  angle: Spread;
  speed: Spread;
  gravity: Point;
  size: Spread;
  endSize: Spread;
  /** Clockwise. */
  spin: Spread;
  spinSpeed: Spread;
  color: ColorChannels;
  endColor: ColorChannels;
  /** Half the size of the place of birth. */
  area: Point;
  texture: string | undefined;
  blend: "normal" | "add";
  free: boolean;
}

/** Fills in what the file leaves out; throws when it is no record at all. */
export function readParticleRecord(content: unknown): ParticleRecord {
  if (typeof content !== "object" || content === null || Array.isArray(content)) {
    throw new Error("not a particle record");
  }
  const given = content as Partial<ParticleRecord>;
  const size = given.size ?? 16;
  const color = given.color ?? [255, 255, 255, 255];
  const record: ParticleRecord = {
    duration: given.duration ?? -1,
    burst: given.burst ?? 0,
    rate: given.rate ?? 30,
    max: given.max ?? 100,
    life: given.life ?? 1,
    angle: given.angle ?? 90,
    speed: given.speed ?? 60,
    gravity: given.gravity ?? { x: 0, y: 0 },
    size,
    endSize: given.endSize ?? size,
    spin: given.spin ?? 0,
    spinSpeed: given.spinSpeed ?? 0,
    color,
    endColor: given.endColor ?? [color[0], color[1], color[2], 0],
    area: given.area ?? { x: 0, y: 0 },
    texture: given.texture,
    blend: given.blend === "add" ? "add" : "normal",
    free: given.free ?? false,
  };
  for (const key of ["life", "angle", "speed", "size", "endSize", "spin", "spinSpeed"] as const) {
    const value = record[key];
    const numbers = typeof value === "number" ? [value] : value;
    if (!Array.isArray(numbers) || !numbers.every(Number.isFinite)) {
      throw new Error(`"${key}" is neither a number nor a pair of numbers`);
    }
  }
  return record;
}

export interface Particle {
  x: number;
  y: number;
  velocityX: number;
  velocityY: number;
  age: number;
  life: number;
  startSize: number;
  endSize: number;
  spin: number;
  spinSpeed: number;
}

export class ParticleSimulation {
  /** The first `count` live; the others wait for their next birth. */
  readonly particles: Particle[] = [];
  count = 0;
  private emissionTime = 0;
  /** Particles owed by the rate, with their fraction. */
  private owed = 0;
  private owedBurst = 0;
  private isEmitting = true;

  constructor(
    readonly record: ParticleRecord,
    private readonly random: () => number,
  ) {
    this.restart();
  }

  /** Nothing lives and nothing will be born. */
  get isFinished(): boolean {
    return !this.isEmitting && this.count === 0;
  }

  /** From the beginning; the burst comes with the next step, when the emitter is in its place. */
  restart(): void {
    this.count = 0;
    this.emissionTime = 0;
    this.owed = 0;
    this.owedBurst = this.record.burst;
    this.isEmitting = true;
  }

  /** Living particles finish. */
  stop(): void {
    this.isEmitting = false;
  }

  step(seconds: number): void {
    this.age(seconds);
    if (this.isEmitting) this.emit(seconds);
  }

  /** The emitter has moved: particles that stay behind get new places in its coordinates. */
  carry(t: AffineTransform): void {
    for (let index = 0; index < this.count; index++) {
      const particle = this.particles[index]!;
      const { x, y, velocityX, velocityY } = particle;
      particle.x = t.a * x + t.c * y + t.tx;
      particle.y = t.b * x + t.d * y + t.ty;
      particle.velocityX = t.a * velocityX + t.c * velocityY;
      particle.velocityY = t.b * velocityX + t.d * velocityY;
    }
  }

  private age(seconds: number): void {
    const { gravity } = this.record;
    for (let index = this.count - 1; index >= 0; index--) {
      const particle = this.particles[index]!;
      particle.age += seconds;
      if (particle.age >= particle.life) {
        this.count -= 1;
        this.particles[index] = this.particles[this.count]!;
        this.particles[this.count] = particle;
        continue;
      }
      particle.velocityX += gravity.x * seconds;
      particle.velocityY += gravity.y * seconds;
      particle.x += particle.velocityX * seconds;
      particle.y += particle.velocityY * seconds;
      particle.spin += particle.spinSpeed * seconds;
    }
  }

  private emit(seconds: number): void {
    const { duration, rate } = this.record;
    const left = duration < 0 ? seconds : Math.min(seconds, duration - this.emissionTime);
    this.emissionTime += seconds;
    this.owed += rate * Math.max(0, left);
    const births = Math.floor(this.owed);
    this.owed -= births;
    for (let born = 0; born < births + this.owedBurst; born++) this.bear();
    this.owedBurst = 0;
    if (duration >= 0 && this.emissionTime >= duration) this.isEmitting = false;
  }

  private bear(): void {
    const { record } = this;
    if (this.count >= record.max) return;
    let particle = this.particles[this.count];
    if (!particle) {
      particle = { x: 0, y: 0, velocityX: 0, velocityY: 0, age: 0, life: 0 } as Particle;
      this.particles.push(particle);
    }
    this.count += 1;
    const direction = this.pick(record.angle) * DEGREE;
    const speed = this.pick(record.speed);
    particle.x = record.area.x * (this.random() * 2 - 1);
    particle.y = record.area.y * (this.random() * 2 - 1);
    particle.velocityX = Math.cos(direction) * speed;
    particle.velocityY = Math.sin(direction) * speed;
    particle.age = 0;
    particle.life = Math.max(0.01, this.pick(record.life));
    particle.startSize = Math.max(0, this.pick(record.size));
    particle.endSize =
      record.endSize === record.size ? particle.startSize : Math.max(0, this.pick(record.endSize));
    particle.spin = this.pick(record.spin);
    particle.spinSpeed = this.pick(record.spinSpeed);
  }

  private pick(value: Spread): number {
    if (typeof value === "number") return value;
    return value[0] + value[1] * (this.random() * 2 - 1);
  }
}
