import type { IAction } from "./action";

/** One child after another, at most one a frame. */
export class Sequence implements IAction {
  private readonly __actionsList: IAction[];
  private __finish = false;

  constructor(actions: readonly IAction[] = []) {
    this.__actionsList = [...actions];
  }

  /** Also while it runs; without effect once it is done. */
  queue(action: IAction): void {
    this.__actionsList.push(action);
  }

  update(): boolean {
    if (this.__finish) {
      this.abandon();
      return false;
    }
    const current = this.__actionsList[0];
    if (current && !current.update()) this.__actionsList.shift();
    return this.__actionsList.length > 0;
  }

  finish(): void {
    this.__finish = true;
  }

  abandon(): void {
    for (const action of this.__actionsList.splice(0)) action.abandon?.();
  }
}

export const sequence = (actions?: readonly IAction[]) => new Sequence(actions);
