import type { IAction } from "./action";

/** All children at once, in the order in which they were added. */
export class Parallel implements IAction {
  private readonly __actionsList: IAction[];
  private __finish = false;

  constructor(actions: readonly IAction[] = []) {
    this.__actionsList = [...actions];
  }

  /** Added from inside an update, it takes part in that same update. */
  add(action: IAction): void {
    this.__actionsList.push(action);
  }

  /** Ends the action; it leaves the list at its next update. */
  remove(action: IAction): void {
    if (this.__actionsList.includes(action)) action.finish();
  }

  isEmpty(): boolean {
    return this.__actionsList.length === 0;
  }

  getActionsLength(): number {
    return this.__actionsList.length;
  }

  getActionByIndex(index: number): IAction | undefined {
    return this.__actionsList[index];
  }

  update(): boolean {
    if (this.__finish) {
      this.abandon();
      return false;
    }
    let index = 0;
    while (index < this.__actionsList.length) {
      if (this.updateChild(this.__actionsList[index]!)) index++;
      else this.__actionsList.splice(index, 1);
    }
    return this.__actionsList.length > 0;
  }

  finish(): void {
    this.__finish = true;
  }

  abandon(): void {
    for (const action of this.__actionsList.splice(0)) action.abandon?.();
  }

  protected updateChild(action: IAction): boolean {
    return action.update();
  }
}

export const parallel = (actions?: readonly IAction[]) => new Parallel(actions);
