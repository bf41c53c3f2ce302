export class PassedPointState {
  /** Of the point. */
  declare uid: string;
  /** The best so far; mission points only. */
  declare earnedStarsAmount?: number;
}
