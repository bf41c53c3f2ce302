// Turns a touch into a click. Draws nothing itself: alone it is a touch area over other widgets.
import { AudioPlayer } from "../audio/audio_player";
import { Event } from "../events/event";
import { engine } from "../globals";
import { isHit } from "./default_touches_interception_strategy";
import { ignoresTouch, noteClick } from "./double_tap";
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
  /** The latest that began here; the button follows it alone. */
  #touch: Touch | undefined;
  #trigger = false;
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

  /** Shows the normal or the disabled state at once. A press goes on, unless this disables it: then it ends as ever. */
  override setEnabled(enabled: boolean): void {
    super.setEnabled(enabled);
    if (this.#state === ButtonState.Pressed) {
      if (enabled && this.#touch) return;
      this.setState(ButtonState.Normal);
    }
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

  override __handleTouchBegan(touch: Touch): boolean {
    if (this.#trigger && this.#state === ButtonState.Pressed) return true;
    if (ignoresTouch(this, touch)) return true;
    this.#touch = touch;
    this.setState(ButtonState.Pressed);
    return true;
  }

  override __handleTouchMoved(touch: Touch): boolean {
    if (touch !== this.#touch) return false;
    this.setState(isHit(this, touch) ? ButtonState.Pressed : ButtonState.Normal);
    return true;
  }

  override __handleTouchEnded(touch: Touch): boolean {
    if (!this.#release(touch)) return false;
    if (isHit(this, touch)) {
      noteClick(this, touch);
      this.onClicked.notify(this);
      // After the handlers: one of them may silence this very click.
      this.#clickSound?.play();
    }
    return true;
  }

  override __handleTouchCanceled(touch: Touch): boolean {
    return this.#release(touch);
  }

  #release(touch: Touch): boolean {
    if (touch !== this.#touch) return false;
    this.#touch = undefined;
    if (!this.#trigger && this.isEnabled()) this.setState(ButtonState.Normal);
    return true;
  }
}
