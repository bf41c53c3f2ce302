// Counts the number on a label from an old value to a new one while the label swells and shrinks.
import { CSpline } from "#engine/math/c_spline";
import type { Label } from "#engine/ui/label";
import { platform } from "#platform/platform";
import { Config } from "../../../core/config";

const STEP_S = 0.05;
/** How much the label swells, over its pulse. */
const SWELLING = 0.25;

const counting = new WeakMap<Label, EffectChangeNumber>();

export class EffectChangeNumber {
  private readonly pulse = CSpline.through([0, 0], [0.25, 0.8], [0.5, 1], [0.75, 0.8], [1, 0]);
  private readonly step: number;
  private value: number;
  private elapsedS = 0;
  private sinceStepS = 0;
  private shown = "";

  constructor(
    private readonly label: Label,
    startValue: number,
    private readonly endValue: number,
    private readonly formatter: (value: number) => string = String,
  ) {
    this.value = startValue;
    const difference = endValue - startValue;
    const step = Math.ceil((Math.abs(difference) * STEP_S) / Config.UPDATE_NUMBER_MAX_TIME);
    const slowest = Math.ceil(STEP_S * Config.UPDATE_NUMBER_MIN_VELOCITY);
    this.step = Math.max(step, slowest) * Math.sign(difference);
  }

  /** Nobody needs to keep the effect: it ends by itself, or when the label gets another count or text. */
  start(): void {
    counting.get(this.label)?.stop();
    counting.set(this.label, this);
    this.show();
    platform.scheduler.scheduleUpdate(this);
  }

  finish(): void {
    this.value = this.endValue;
    this.show();
    this.stop();
  }

  update(dt: number): void {
    if (this.label.getText() !== this.shown) {
      this.stop();
      return;
    }
    this.elapsedS += dt;
    this.sinceStepS += dt;
    if (this.sinceStepS >= STEP_S && this.value !== this.endValue) {
      this.sinceStepS = 0;
      const next = this.value + this.step;
      const isPast = this.step > 0 ? next > this.endValue : next < this.endValue;
      this.value = isPast ? this.endValue : next;
      this.show();
    }
    const pulseS = Config.UPDATE_NUMBER_SCALE_ANIM_TIME;
    if (this.elapsedS < pulseS) {
      this.label.setScale(1 + SWELLING * this.pulse.getValue(this.elapsedS / pulseS));
    } else if (this.value === this.endValue) this.finish();
  }

  private show(): void {
    this.shown = this.formatter(this.value);
    this.label.setText(this.shown);
  }

  private stop(): void {
    platform.scheduler.unscheduleUpdate(this);
    if (counting.get(this.label) === this) counting.delete(this.label);
    this.label.setScale(1);
  }
}
