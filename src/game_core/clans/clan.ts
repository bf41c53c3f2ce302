/** One entry of the clan list. */
export class Clan {
  name = "";
  declare id: number;
  declare rating: number;
  declare membersNumber: number;
  declare membersMax: number;
}
