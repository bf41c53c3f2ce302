/** A gate of the campaign and the account level that opens it. */
export class GateUnlockInfo {
  constructor(
    public lvl: number,
    public arcUid: string,
    public pointUid: string,
  ) {}
}
