/** A player's request to join a clan. */
export class ClanInvitation {
  declare id: number;
  declare clanId: number;
  declare playerId: number;
}
