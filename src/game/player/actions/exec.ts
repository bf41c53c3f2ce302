import type { IAction } from "./action";

/** Calls a function, which takes one frame. */
export class Exec implements IAction {
  constructor(private readonly __fn: () => void) {}

  update(): boolean {
    const run = this.__fn;
    run();
    return false;
  }

  finish(): void {}
}

export const exec = (fn: () => void) => new Exec(fn);
