import { platform } from "#platform/platform";
import type { Modal } from "./modal";
import { rootOf } from "./root_of";
import type { Scene } from "./scene";

/** Holds a dialog that stands outside the navigator's stack, and only once at a time. */
export class LoneModal {
  private modal: Modal | undefined;

  constructor(
    /** As the log calls it. */
    private readonly name: string,
    private readonly kind: string,
    private readonly takeOff: (modal: Modal) => void,
  ) {}

  /** Gives the dialog once it is on the scene; nothing when it stands there already. */
  show(scene: Scene | undefined, make: () => Modal): Modal | undefined {
    scene?.useOwnSize();
    if (this.modal && this.modal.getScene() === scene) {
      platform.log.log(`navigator: show${this.name} called but ${this.kind} was already shown`);
      return undefined;
    }
    if (!scene) return undefined;
    // One that was left behind on another screen is not seen any more.
    if (this.modal) this.hide();
    platform.log.log(`navigator: show${this.name}`);
    const modal = make();
    this.modal = modal;
    rootOf(scene);
    modal.addToScene(scene);
    modal.onEnter();
    return modal;
  }

  hide(): void {
    const { modal } = this;
    if (!modal) {
      platform.log.log(`navigator: hide${this.name} called but ${this.kind} is hidden`);
      return;
    }
    platform.log.log(`navigator: hide${this.name}`);
    this.modal = undefined;
    this.takeOff(modal);
  }

  /** Forgets the dialog without touching its scene. */
  reset(): void {
    this.modal = undefined;
  }
}
