import type { IAction } from "./action";

/** Goes on as long as its condition holds, whoever asks it to finish. */
export class Wait implements IAction {
  constructor(private readonly __cond: () => boolean) {}

  update(): boolean {
    const holds = this.__cond;
    return holds();
  }

  finish(): void {}
}

export const wait = (condition: () => boolean) => new Wait(condition);
