/** So many of one consumable. */
export class ConsumablePack {
  constructor(
    public uid: string,
    public amount: number,
  ) {}
}
