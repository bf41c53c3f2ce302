/** One clan in full. */
export class ClanDetails {
  /** Carried; screens show a fixed picture. */
  avatar = "";
  name = "";
  declare id: number;
  declare rating: number;
  /** Player ids. */
  declare membersList: number[];
  declare membersMax: number;
  declare adminId: number;
}
