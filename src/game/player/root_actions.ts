// All actions that run in a fight. It knows which units each of them keeps busy, so that one that fails
// or is cut off leaves nobody waiting.
import { game } from "../globals";
import type { IAction } from "./actions/action";
import { Parallel } from "./actions/parallel";

interface Holdable {
  setBusy(busy: boolean): void;
}

export class RootActions extends Parallel {
  private readonly holders = new Map<Holdable, IAction>();
  private running: IAction | undefined;

  noteBusy(unit: Holdable, isBusy: boolean, holder = this.running): void {
    if (isBusy && holder) this.holders.set(unit, holder);
    else this.holders.delete(unit);
  }

  override remove(action: IAction): void {
    super.remove(action);
    this.free(action);
  }

  protected override updateChild(action: IAction): boolean {
    this.running = action;
    try {
      return action.update();
    } catch (error) {
      const text = error instanceof Error ? error.message : String(error);
      game.log.error(`An action of the fight failed: ${text}`, "player");
      action.abandon?.();
      this.free(action);
      return false;
    } finally {
      this.running = undefined;
    }
  }

  private free(action: IAction): void {
    for (const [unit, holder] of [...this.holders]) if (holder === action) unit.setBusy(false);
  }
}
