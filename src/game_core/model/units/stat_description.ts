/** One row of the stats table: a stat's default and whether screens list it. */
export class StatDescription {
  constructor(
    readonly uid: string,
    readonly value = 0,
    readonly uiVisibility = true,
  ) {}
}
