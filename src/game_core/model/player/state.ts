/** What a fight setup holds for one unit: a player's hero or a mob. */
export interface State {
  isMob(): boolean;
}
