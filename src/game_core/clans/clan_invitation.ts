/** A player's request to join a clan. */
export class ClanInvitation {
  declare id: string;
  declare clanId: string;
  declare playerId: string;
}
