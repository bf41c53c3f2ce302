/** Where the player left the campaign map; kept in memory only. */
export class MapState {
  declare arcUid?: string;
  declare mapOffset?: number;
}
