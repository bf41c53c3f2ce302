// Turns a touch into a click. Draws nothing itself: alone it is a touch area over other widgets.
import { AudioPlayer } from "../audio/audio_player";
import { Event } from "../events/event";
import { engine } from "../globals";
import { isHit } from "./default_touches_interception_strategy";
import type { Touch } from "./touch";
import { Widget } from "./widget";

export const ButtonState = { Normal: 0, Pressed: 1, Disabled: 2 } as const;
export type ButtonState = (typeof ButtonState)[keyof typeof ButtonState];

export class Button extends Widget {
  static readonly StateNormal = ButtonState.Normal;
  static readonly StatePressed = ButtonState.Pressed;
  static readonly StateDisabled = ButtonState.Disabled;

  /** Notified with the button itself when a touch began and ended on it. */
  readonly onClicked = new Event<[button: Button]>("button.clicked");
  #state: ButtonState = ButtonState.Normal;
  /** A touch that began here is being followed. */
  #focus = false;
  #trigger = false;
  #guarded = false;
  /** When the touch that it took last began. */
  #touchedAt: number | undefined;
  #clickSound: { play(): void } | undefined = new AudioPlayer(engine.client.clickSound);

  /** Called by setState when the state changes. */
  __stateChanged(_state: ButtonState): void {}

  setState(state: ButtonState): void {
    if (state === this.#state) return;
    this.#state = state;
    this.__stateChanged(state);
  }

  getState(): ButtonState {
    return this.#state;
  }

  /** Shows the normal or the disabled state at once, without an animation. */
  override setEnabled(enabled: boolean): void {
    super.setEnabled(enabled);
    this.#state = enabled ? ButtonState.Normal : ButtonState.Disabled;
  }

  /** Played after each click; none for silence. */
  setSound(player: { play(): void } | null | undefined): void {
    this.#clickSound = player ?? undefined;
  }

  /** A trigger button stays pressed after a click until its owner sets another state. */
  setTrigger(trigger: boolean): void {
    this.#trigger = trigger;
  }

  isTrigger(): boolean {
    return this.#trigger;
  }

  /**
   * For a button that spends: it swallows the second touch of a double tap that began on something else. What has
   * just come up in the place of that was not meant.
   */
  setGuarded(guarded: boolean): void {
    this.#guarded = guarded;
  }

  isGuarded(): boolean {
    return this.#guarded;
  }

  override __handleTouchBegan({ timestamp, follows }: Touch): boolean {
    if (this.#trigger && this.#state === ButtonState.Pressed) return true;
    if (this.#guarded && follows !== undefined && follows !== this.#touchedAt) return true;
    this.#touchedAt = timestamp;
    this.#focus = true;
    this.setState(ButtonState.Pressed);
    return true;
  }

  override __handleTouchMoved(touch: Touch): boolean {
    if (!this.#focus) return false;
    this.setState(isHit(this, touch) ? ButtonState.Pressed : ButtonState.Normal);
    return true;
  }

  override __handleTouchEnded(touch: Touch): boolean {
    if (!this.#release()) return false;
    if (isHit(this, touch)) {
      this.onClicked.notify(this);
      // After the handlers: one of them may silence this very click.
      this.#clickSound?.play();
    }
    return true;
  }

  override __handleTouchCanceled(_touch: Touch): boolean {
    return this.#release();
  }

  #release(): boolean {
    if (!this.#focus) return false;
    this.#focus = false;
    if (!this.#trigger) this.setState(ButtonState.Normal);
    return true;
  }
}
