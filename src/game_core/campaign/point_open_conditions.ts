export class PointOpenConditions {
  /** The account level from which a gate is open. */
  declare accountLvl: number;
}
