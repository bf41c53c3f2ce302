import { platform } from "#platform/platform";
import type { IAction } from "./actions/action";
import type { Parallel } from "./actions/parallel";
import type { UnitObject } from "./objects/unit_object";

/** Seconds that an attacker may stand idle, with nothing in the air, before its volley counts as over. */
const PATIENCE = 1;

/**
 * Keeps a volley's group alive from before the first shot until the last has landed. A last shot that
 * never comes, for want of a picture or because the model does not report it, must not hold up the fight.
 */
export class VolleyWait implements IAction {
  private hasLanded = false;
  private idleSeconds = 0;

  constructor(
    private readonly attacker: UnitObject,
    private readonly group: Parallel,
  ) {}

  /** What the attacker fires from now on belongs to something else. */
  get isOver(): boolean {
    return this.hasLanded;
  }

  /** The damage of the whole volley. */
  land(): void {
    this.hasLanded = true;
    this.attacker.dealDamage.notify();
  }

  update(): boolean {
    if (this.hasLanded) return false;
    const { attacker, group } = this;
    const isIdle = !attacker.hasModel() || attacker.getCurrentAnimState() === "idle";
    if (!isIdle || group.getActionsLength() > 1) this.idleSeconds = 0;
    else this.idleSeconds += platform.director.getLastFrameInterval();
    if (this.idleSeconds < PATIENCE) return true;
    platform.log.error(`Unit #${attacker.__objectId} never fired its last shot`);
    this.land();
    return false;
  }

  finish(): void {
    this.hasLanded = true;
  }
}
