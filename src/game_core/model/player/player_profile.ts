/** What others see of a player. */
export class PlayerProfile {
  name = "";
  avatarUrl = "";
  declare id: number;
  declare level: number;
  declare rating: number;
  declare lastSeenAt: Date;
}
