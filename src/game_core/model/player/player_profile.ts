/** What others see of a player. */
export class PlayerProfile {
  name = "";
  avatarUrl = "";
  declare id: string;
  declare level: number;
  declare rating: number;
  declare lastSeenAt: Date;
}
