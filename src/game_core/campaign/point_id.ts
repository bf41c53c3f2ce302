/** A point and its arc. */
export class PointId {
  constructor(
    public arcUid: string,
    public pointUid: string,
  ) {}
}
