// The base of every dialog. A dialog builds its root widget in its constructor, is shown with
// Navigator.showModal and asks to go by notifying `closed` with itself.

import { Event } from "#engine/events/event";
import type { Widget } from "#engine/ui/widget";
import { Lifetime } from "./lifetime";
import type { Scene } from "./scene";

export class Modal {
  readonly closed = new Event<[modal: Modal]>("game.Modal.closed");
  /** Until the dialog is taken off its screen. */
  readonly lifetime = new Lifetime();
  /** Set by the subclass. */
  protected rootWidget: Widget | undefined;
  private scene: Scene | undefined;
  private host: Widget | undefined;

  /** Called every frame while the dialog is on a screen that is not paused. */
  update?(dt: number): void;

  addToScene(scene: Scene): void {
    this.scene = scene;
    this.host = scene.getRootWidget();
    if (!this.host || !this.rootWidget) return;
    this.host.addChild(this.rootWidget);
    this.host.addComponent(this);
  }

  /** For good: what still moves in it stops, and its drawn pictures are given back. */
  removeFromScene(): void {
    this.lifetime.end();
    this.rootWidget?.cleanup(true);
    if (!this.host || !this.rootWidget) return;
    this.host.removeChild(this.rootWidget);
    this.host.removeComponent(this);
  }

  getRootWidget(): Widget | undefined {
    return this.rootWidget;
  }

  /** The scene it was last added to. */
  getScene(): Scene | undefined {
    return this.scene;
  }

  /** Called by the navigator right after the dialog was added. */
  onEnter(): void {}

  /** Called by the navigator right before the dialog is taken away, also when the screen changes. */
  onExit(): void {}
}
